import { withQuery } from '@/core/network/address';
import { GET_LOCATION_FOR_SKU, GET_MRP_LOOKUP, GET_PROCURED_SKU_DETAILS } from '@/core/network/endpoints';
import { getTidHeaders } from '@/core/network/requestHeaders';
import { clientWrapper } from '@/core/network/taskServiceClients';
import type { ProcuredSkuDetails } from '@/task-service/racks/skuTypes';
import type { SPType } from '@/task-service/tasks/taskVocabulary';

/** What is known of a SKU that was delivered. Every call resolves with the raw answer, whose status is 0 when none came. */

const ask = <Data>(tid: string, path: string, query: Record<string, string | undefined>) =>
  clientWrapper(true).get<Data>(withQuery(path, query), { headers: getTidHeaders(tid) });

/** The MRPs known for one batch of a SKU. */
export const getMRPLookupForExpiry = (
  tid: string,
  storeId: string,
  skuId: string,
  expiryDate: string,
  spType?: SPType,
) => ask<{ mrp?: number[] | null }>(tid, GET_MRP_LOOKUP, { storeId, skuId, expiryDate, spType });

export const getProcuredSkuDetails = (tid: string, po: string, skuId: string, invoiceId: string) =>
  ask<ProcuredSkuDetails>(tid, GET_PROCURED_SKU_DETAILS, { po, skuId, invoiceId });

export const getLocationForSku = (tid: string, skuId: string) => ask(tid, GET_LOCATION_FOR_SKU, { skuId });
