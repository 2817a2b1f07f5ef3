import type { LoaderTaskItem } from '../tasks/taskTypes';

/** A SKU outside a task, as the item cards and the rack screens show it. */
export type SkuInfo = LoaderTaskItem;

/** A SKU as the lookups by barcode and by SKU id return it. */
export interface DynamicShelfLifeSku {
  id: string;
  variant: string | null;
  barCodes?: string[] | null;
  images?: string[] | null;
  price?: number | null;
  expiryDate?: string | null;
  /** Numbers come as texts. */
  attributes?: {
    productName?: string | null;
    productShortDescription?: string | null;
    quantity?: string | null;
    shelfLifeNumber?: string | null;
    inwardingCutoff?: string | null;
    sellableShelfLife?: string | null;
  } | null;
  locations?: { qrCode: string; locationId: string }[] | null;
  isReturnToWarehouse?: boolean | null;
  /** The scanned unit, by its serial number (`isn`); only for external pharmacy orders. */
  isnToItemMapping?: { isn: string } | null;
}

/** What the purchase order of an invoice says about one SKU. */
export interface ProcuredSkuDetails {
  remaining_qty_po?: number | null;
  qty_inwarded_for_invoice?: number | null;
}
