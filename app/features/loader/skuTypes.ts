import type { LoaderTaskItem } from './taskTypes';

/** A SKU outside a task, as the item cards and the rack screens show it. */
export type SkuInfo = LoaderTaskItem;

/** A SKU as the lookups by barcode and by SKU id return it. */
export interface DynamicShelfLifeSku {
  id: string;
  variant: string;
  barCodes?: string[];
  images?: string[];
  price?: number;
  expiryDate?: string;
  /** Numbers come as texts. */
  attributes?: {
    productName?: string;
    productShortDescription?: string;
    quantity?: string;
    shelfLifeNumber?: string;
    inwardingCutoff?: string;
    sellableShelfLife?: string;
  };
  locations?: { qrCode: string; locationId: string }[];
  isReturnToWarehouse?: boolean;
  /** The batch of the scanned unit; only for external pharmacy orders. */
  isnToItemMapping?: { isn: string };
}

/** What the purchase order of an invoice says about one SKU. */
export interface ProcuredSkuDetails {
  remaining_qty_po: number;
  qty_inwarded_for_invoice: number;
}
