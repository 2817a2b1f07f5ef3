import { encodeValue, withQuery } from '@/core/network/address';
import { GET_SKUS_DETAILS_SCAN, GET_SKUS_DETAILS_SCAN_WITH_SKU_ID } from '@/core/network/endpoints';
import { getRequestHeaders } from '@/core/network/requestHeaders';
import { getFromTaskService } from '../tasks/taskServiceRequest';
import type { DynamicShelfLifeSku } from './skuTypes';

/** What is known of a SKU. Every call resolves with the raw answer, whose status is 0 when none came. */

const lookUpSkus = (tid: string, url: string) =>
  getFromTaskService<{ skus?: DynamicShelfLifeSku[] | null }>(url, getRequestHeaders(tid), { retry: false });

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
