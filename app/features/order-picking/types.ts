import type { PickedBatch, PickerOrderItem } from '@/orders/types';

/** The nudge shown before picking begins. */
export const ENudgeType = {
  REUSABLE_NUDGE: 'REUSABLE_NUDGE',
  BULK_ORDER_NUDGE: 'BULK_ORDER_NUDGE',
  NON_REUSABLE_ORDER_NUDGE: 'NON_REUSABLE_ORDER_NUDGE',
  QR_STICKER_NUDGE: 'QR_STICKER_NUDGE',
} as const;
export type ENudgeType = (typeof ENudgeType)[keyof typeof ENudgeType];

/** The sheet at the bottom of the picking screen. */
export const EBottomSheetType = {
  REPORT_ISSUE: 'REPORT_ISSUE',
  CANCEL_ORDER: 'CANCEL_ORDER',
  ITEM_ALREADY_PICKED: 'ITEM_ALREADY_PICKED',
} as const;
export type EBottomSheetType = (typeof EBottomSheetType)[keyof typeof EBottomSheetType];

/** The nudge shown after a scan of a wrong batch or an expired unit. */
export const EFEFONudgeType = {
  NEW_BATCH_NUDGE_WITH_PACKAGING_DATE: 'NEW_BATCH_NUDGE_WITH_PACKAGING_DATE',
  NEW_BATCH_NUDGE_WITHOUT_PACKAGING_DATE: 'NEW_BATCH_NUDGE_WITHOUT_PACKAGING_DATE',
  EXPIRY_NUDGE: 'EXPIRY_NUDGE',
} as const;
export type EFEFONudgeType = (typeof EFEFONudgeType)[keyof typeof EFEFONudgeType];

/** The action that the picking screen offers for its order. With `SHOW_DISABLED_BTN` it shows no button. */
export const ORDER_ACTION_BUTTONS = {
  CONFIRM_ORDER: 'CONFIRM_ORDER',
  CANCEL_ORDER_BTN: 'CANCEL_ORDER',
  SHOW_DISABLED_BTN: 'SHOW_DISABLED_BTN',
  ACK_ORDER_BTN: 'ACK_ORDER_BTN',
} as const;
export type ORDER_ACTION_BUTTONS = (typeof ORDER_ACTION_BUTTONS)[keyof typeof ORDER_ACTION_BUTTONS];

/** Why an order is cancelled. */
export const ECANCEL_REASONS = {
  DE_ISSUE: 'DE_ISSUE',
  TOO_MANY_CUSTOMERS: 'TOO_MANY_CUSTOMERS',
  TOO_MANY_DES: 'TOO_MANY_DES',
  TOO_MANY_ORDERS: 'TOO_MANY_ORDERS',
  STORE_CLOSURE: 'STORE_CLOSURE',
  ITEM_NOT_AVAILABLE: 'ITEM_NOT_AVAILABLE',
} as const;
export type ECANCEL_REASONS = (typeof ECANCEL_REASONS)[keyof typeof ECANCEL_REASONS];

/** How an item was chosen for picking. */
export const EItemPickFlow = {
  SCAN: 'SCAN',
  ENTER_MANUALLY: 'ENTER_MANUALLY',
  VARIANT_POPUP: 'VARIANT_POPUP',
} as const;
export type EItemPickFlow = (typeof EItemPickFlow)[keyof typeof EItemPickFlow];

/**
 * The word that a dated item label begins with. A plain barcode has `NONE`. `DEFAULT` names the rule for it
 * among an item's label rules.
 */
export const BarcodeInfoIdentifier = { NONE: '', DEFAULT: 'default', A: 'a', B: 'b' } as const;
export type BarcodeInfoIdentifier = (typeof BarcodeInfoIdentifier)[keyof typeof BarcodeInfoIdentifier];

export interface BottomSheetData {
  data: PickerOrderItem | null;
  type: EBottomSheetType | null;
}

/** What a scanned text says. A text that is no dated label is a plain barcode as a whole. */
export interface ScannedLabel {
  /** names the freshness rule among the item's label rules */
  identifier: string;
  userScannedBarcode: string;
  /** as printed */
  packagingDate: string;
  isNewBarcode: boolean;
  supplierSerialNumber: string;
}

/** What the matching needs of a SKU that the back end found for a scanned unit. */
export interface ScannedSku {
  id: string;
  isnToItemMapping?: PickedBatch | null;
}

/** One line of the request that confirms an order's pickup. */
export interface PickedItemUpdate {
  expiryDate: string;
  locationId: string;
  itemType: 'SELLABLE_ITEM';
  supplierSerialNumber: string;
  pickedBatches: PickedBatch[];
  itemId: string;
  isRemoved: boolean;
  isAltAvl: false;
  pickedQty?: number;
  itemIdOrg?: string;
  /** YYYY-MM-DD; only on the entry of a dated batch */
  packagingDate?: string;
}

/** A picker's report of an item that can't be picked or whose barcode doesn't scan. */
export interface ReportItemPayload {
  id: string;
  orderId: string;
  userScannedBarcode: string;
  issueType: 'REMOVE_ITEM' | 'BARCODE_ISSUE';
  skuId: string;
  primaryLocation: { locationId?: string; locationQrCode?: string };
}

/** One photo taken of a picked order. */
export interface CapturedImage {
  id: string;
  /** The path of the file, as the camera reports it. */
  dataUri: string;
  /** kilobytes */
  size: number;
}
