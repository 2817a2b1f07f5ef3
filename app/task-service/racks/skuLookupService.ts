import { encodeValue, withQuery } from '@/core/network/address';
import {
  GET_LOCATION_FOR_SKU,
  GET_MRP_LOOKUP,
  GET_PROCURED_SKU_DETAILS,
  GET_SKUS_DETAILS_SCAN,
  GET_SKUS_DETAILS_SCAN_WITH_SKU_ID,
  ServiceURL,
} from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeaders, getTidHeaders } from '@/core/network/requestHeaders';
import { clientWrapper } from '@/core/network/taskServiceClients';
import type { SPType } from '../tasks/taskVocabulary';
import type { DynamicShelfLifeSku, ProcuredSkuDetails } from './skuTypes';

/** What is known of a SKU. Every call resolves with the raw answer, whose status is 0 when none came. */

const lookUpSkus = (tid: string, url: string) =>
  sendRequest<{ skus?: DynamicShelfLifeSku[] | null }>({
    host: ServiceURL.SCM_API_GATEWAY,
    url,
    method: HTTPMethod.GET,
    headers: getRequestHeaders(tid),
  });

export interface SkuLookupOptions {
  externalPharmaOrder: boolean;
  includeLocations: boolean;
  includeVirtualComboData: boolean;
  includePrice: boolean;
}

/** Several SKUs when the barcode is that of a product with variants. */
export const getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode = (
  tid: string,
  barcode: string,
  options?: SkuLookupOptions,
) => lookUpSkus(tid, withQuery(`${GET_SKUS_DETAILS_SCAN}${encodeValue(barcode)}`, { ...options }));

export const getSkuWithLocationAndDynamicShelfLifeFetailsDataFromSkuId = (tid: string, skuId: string) =>
  lookUpSkus(tid, `${GET_SKUS_DETAILS_SCAN_WITH_SKU_ID}${encodeValue(skuId)}`);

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
