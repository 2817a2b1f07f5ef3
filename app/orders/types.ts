import type { V1PackagingItem } from '@/features/order-completion/types';
import type { ReviewOrderDetails, ReviewSku } from '@/features/reviews/types';
import type { OrderPackagingDetails, PackagingLists, PickedPackaging } from './packaging/types';

/**
 * The last four are no states of an order. They mark the picker home's tiles for sales returns, late orders,
 * the cafe's orders and replenishment tasks.
 */
export const OrderDataState = {
  NEW: 'NEW',
  UN_ASSIGNED: 'UN_ASSIGNED',
  PICKING: 'PICKING',
  DELIVERED: 'DELIVERED',
  CANCELLED: 'CANCELLED',
  DE_PICKED: 'DE_PICKED',
  DELIVERY_READY: 'DELIVERY_READY',
  BILL_CONFIRMATION_REQUESTED: 'BILL_CONFIRMATION_REQUESTED',
  SCHEDULED: 'SCHEDULED',
  PICKED: 'PICKED',
  CREATED: 'CREATED',
  ON_HOLD: 'ON_HOLD',
  ASSIGNED: 'ASSIGNED',
  UPCOMING: 'UPCOMING',
  SALES_RETURN: 'SALES_RETURN',
  DELAYED: 'DELAYED',
  CAFE_ORDER: 'CAFE_ORDER',
  REPLENISHMENT_TASK: 'REPLENISHMENT_TASK',
} as const;
export type OrderDataState = (typeof OrderDataState)[keyof typeof OrderDataState];

/** Titles of the tiles that stand for no state of an order. */
export const OrderStateDesc = {
  DELAY_STATE_DESC: 'Delayed Orders',
  CAFE_ORDERS_DESC: 'Cafe Orders',
  RETURN_ORDERS: 'Sales Return Orders',
  REPLENISHMENT_TASKS: 'Replenishment Tasks',
} as const;
export type OrderStateDesc = (typeof OrderStateDesc)[keyof typeof OrderStateDesc];

export const ActiveOrderItemState = {
  CONFIRMED: 'CONFIRMED',
  REPLACED: 'REPLACED',
  REMOVED: 'REMOVED',
  INIT: 'INIT',
} as const;
export type ActiveOrderItemState = (typeof ActiveOrderItemState)[keyof typeof ActiveOrderItemState];

/**
 * Whether an item is listed and can be scanned. `NONE`: a report to the manager hides it. `BLOCK`: it is
 * shown again, to be picked anew.
 */
export const ItemDisplay = { NONE: 'none', BLOCK: 'block' } as const;
export type ItemDisplay = (typeof ItemDisplay)[keyof typeof ItemDisplay];

export const ItemType = { INDIVIDUAL: 'INDIVIDUAL', COMBO: 'COMBO', BOTH: 'BOTH' } as const;
export type ItemType = (typeof ItemType)[keyof typeof ItemType];

export const PickerOrderVersion = { V1: 'v1', V2: 'v2' } as const;
export type PickerOrderVersion = (typeof PickerOrderVersion)[keyof typeof PickerOrderVersion];

/** Location ids, in any letter case, of items without a real location. */
export const OtherLocations = { OTHERS: 'others', NA: 'na' } as const;
export type OtherLocations = (typeof OtherLocations)[keyof typeof OtherLocations];

export const SALES_RETURN_STATE = {
  UNKNOWN: '',
  ELIGIBLE: 'SALES_RETURN_ELIGIBLE',
  IN_PROGRESS: 'SALES_RETURN_IN_PROGRESS',
  COMPLETED: 'SALES_RETURN_COMPLETED',
} as const;
export type SALES_RETURN_STATE = (typeof SALES_RETURN_STATE)[keyof typeof SALES_RETURN_STATE];

/** The programme that an order belongs to; not the "Order Program" that pays pickers an incentive. */
export const JobTypePicker = {
  TOLVARIA: 'TOLVARIA',
  ZENQORA: 'ZENQORA',
  BRAVOLUXE: 'BRAVOLUXE',
  CURAVELLE: 'CURAVELLE',
} as const;
export type JobTypePicker = (typeof JobTypePicker)[keyof typeof JobTypePicker];

export const EQUIPMENT_TYPE = { IMEI: 'IMEI' } as const;
export type EQUIPMENT_TYPE = (typeof EQUIPMENT_TYPE)[keyof typeof EQUIPMENT_TYPE];

/** Fruit and vegetables are dated by packaging date, everything else by expiry date. */
export const SP_TYPE = { FNV: 'FnV', STANDARD: 'Standard', NON_STANDARD: 'Non-Standard' } as const;
export type SP_TYPE = (typeof SP_TYPE)[keyof typeof SP_TYPE];

/** The day of an upcoming order's delivery slot. */
export const DayLabel = { TODAY: 'TODAY', TOMORROW: 'TOMORROW' } as const;
export type DayLabel = (typeof DayLabel)[keyof typeof DayLabel];

export const StoreStatusFlag = { ON: 'ON', OFF: 'OFF' } as const;
export type StoreStatusFlag = (typeof StoreStatusFlag)[keyof typeof StoreStatusFlag];

export interface EquipmentIdentifier {
  equipmentId: string;
  equipmentIdType: EQUIPMENT_TYPE;
}

/** What was picked of a line: a unit known by its serial number, or the equipment ids of its units. */
export interface PickedBatch {
  isn?: string | null;
  batchNumber?: string | null;
  expiryDate?: string | null;
  mrp?: number | null;
  pickedQty?: number | null;
  equipmentIdentifiers?: EquipmentIdentifier[] | null;
}

/** One batch at an item's location. Scans book units on it and may add batches of their own. */
export interface LocationBatch {
  /** YYYY-MM-DD; empty for units whose label carries no date. */
  packagingDate?: string | null;
  expiryDate?: string | null;
  pickedQuantity?: number | null;
  isNotPartOfOriginalBatch?: boolean | null;
  isOldBarcode?: boolean | null;
}

export interface ItemLocation {
  quantities?: LocationBatch[] | null;
}

export interface ItemCombo {
  comboSkuId: string;
  /** Units of the item in one combo. */
  comboQty: number;
  /** Combos ordered. */
  qty: number;
}

export interface BarcodeFormatRule {
  /** DD-MM-YYYY */
  minAllowedPackagingDate?: string | null;
}

export interface PickerOrderItem {
  /** The server's id. In the active jobs "-" and a UUID follow, so that lines of one product stay apart. */
  itemId: string;
  name?: string | null;
  variant?: string | null;
  description?: string | null;
  imageIds?: string[] | null;
  barcode?: string[] | null;
  /** Units ordered. */
  quantity: number;
  /** Units to pick in this line. The rest of `quantity` may lie at other locations. */
  availableQuantity?: number | null;
  /** Price of one unit. */
  storePrice?: number | null;
  perishable?: boolean | null;
  spType?: SP_TYPE | null;
  expiryDate?: string | null;
  packagingDate?: string | null;
  itemType?: ItemType | null;
  combos?: ItemCombo[] | null;
  /** The first entry holds the batches at the line's location. */
  itemLocation?: ItemLocation[] | null;
  equipmentIdRequired?: boolean | null;
  equipmentIdTypes?: EQUIPMENT_TYPE[] | null;
  /** The accepted labels, by the word that a label begins with; "default" stands for a plain barcode. */
  allowedBarcodeFormatInfo?: Record<string, BarcodeFormatRule> | null;
  /**
   * With a text the picker is steered to the oldest batch, with null he isn't. If the field is missing,
   * that is done for fruit and vegetables alone.
   */
  nudgeType?: string | null;

  /** The server's id. Only lines of the active jobs, and copies of them, have this field. */
  itemIdORG?: string | null;

  // Copied from the location by `getDefaultItemList`
  locationId?: string | null;
  locationQRCode?: string | null;
  floorLevel?: number | null;

  // Working fields of order picking
  /** In a line that a removal has just changed, the units that the picker has to put back. */
  activeQuantity?: number | null;
  /** The line's own units, as they were before any removal. */
  orgQuantity?: number | null;
  /** The units of `orgQuantity` that left with another item of their combo, by `comboSkuId`. */
  brokenCombos?: Record<string, number> | null;
  display?: ItemDisplay | null;
  expiryNudgeCount?: number | null;
  nudgeCount?: number | null;
  maxExpDate?: string | null;
  maxPkgDate?: string | null;
  shouldProcessBatches?: boolean | null;
  pickedBatches?: PickedBatch[] | null;
}

export interface PickerOrderLocation {
  locationId?: string | null;
  qrCode?: string | null;
  floorLevel?: number | null;
  rank?: number | null;
  items?: (PickerOrderItem | null)[] | null;
  /** The number of entries in `items`. Only the active jobs have this field. */
  itemCount?: number | null;
}

export interface OrderAcknowledgment {
  /** A text in which the picker's name stands between the first word and the last. */
  acknowledgeBy: string;
  acknowledgeAt?: number | null;
}

export interface PickerOrderMetadata {
  vendorVerificationRequired?: boolean | null;
  extremelyDelayed?: boolean | null;
  cafeOrder?: boolean | null;
  bulkOrder?: boolean | null;
  softSuggestionBeforeItemPickupEnabled?: boolean | null;
  orderAssignmentTimestamp?: number | null;
  pickerDetails?: { name?: string | null } | null;
  returnPasscode?: string | null;
  salesReturnState?: SALES_RETURN_STATE | null;
  showSalesReturnEligibleTag?: boolean | null;
  smartPackagingEnabled?: boolean | null;
  useReusablePackaging?: boolean | null;
  useCompostablePackaging?: boolean | null;
  giftBagPackagingEnabled?: boolean | null;
  packagingMetadata?: { packagingPickedDetails?: PickedPackaging[] | null } | null;
  otpRequired?: boolean | null;
  billGenerationDisabled?: boolean | null;
  charges?: { packagingCharge?: number | string | null } | null;
  jobType?: JobTypePicker | null;
  externalPharmaOrder?: boolean | null;
  invoiceRequiresEquipmentIds?: boolean | null;
  remainingTimeToPickJobInSeconds?: number | null;
  totalTimeToPickJobInSeconds?: number | null;
  /** In epoch seconds. */
  slotStartTime?: number | null;
  /** In epoch seconds. */
  slotEndTime?: number | null;
  salesReturnScanningEnabled?: boolean | null;
}

/** One exchange with the delivery executive about the bill; the last one counts. */
export interface DeHandshake {
  /** "DEAL" once the amount is agreed. */
  handshakeStatus?: string | null;
  request?: { requestId?: string | null; billImages?: string[] | null } | null;
  response?: { vendorBillAmount?: number | string | null } | null;
}

export interface PickerOrderJob {
  orderJobId: string;
  storeId: string;
  state: OrderDataState;
  /** The server's title of the state; tiles group by it. */
  stateDesc: string;
  /** In epoch ms. */
  orderJobCreateTime: number;
  locationMappingVersion?: PickerOrderVersion | null;
  acknowledgment?: OrderAcknowledgment | null;
  metadata?: PickerOrderMetadata | null;
  orderData?: PickerOrderLocation[] | null;
  packagingDetails?: PackagingLists | null;
  deHandshakes?: DeHandshake[] | null;
  handshakeRequested?: boolean | null;
  pigeonHole?: { pigeonHoleNumber?: string | null } | null;
  /** The vendor's bill number. */
  billNo?: string | null;
  orderJobStatus?: string | null;
  storeDetails?: { name?: string | null } | null;
}

/** One tile of the picker home. */
export interface OrderJobGroup {
  jobStateDesc: string;
  count: number;
  showNotification: boolean;
  jobState: OrderDataState;
  isDelayed: boolean;
  /** The first task of the replenishment group. */
  taskId?: string;
}

/** One line of an order being picked. */
export interface PickingItem {
  /** Position in the order's flat item list. */
  index: number;
  /** Equal to the `itemId` of `itemData`. */
  itemId: string;
  itemData: PickerOrderItem;
  state: ActiveOrderItemState;
  /** The line needs no more work. */
  itemProccessed: boolean;
  externalPharmaOrder: boolean;
  pickedBatches: PickedBatch[];
  supplierSerialNumber?: string;
  reportState?: boolean;
  itemReplaced?: boolean;
  originalItemId?: string;
  hasapprovedByManager?: boolean;
}

/** Picking progress of one order, kept on the device. */
export interface OngoingPickingJob {
  items: PickingItem[];
  /** When the time to pick the order is over, in epoch ms. */
  pickerEndTime?: number;
  /** The picking screen was reached, so no packaging recommendation comes before it any more. */
  pkgRecommAck: boolean;
}

/** Packaging and hand-off of one order, kept on the device. */
export interface OngoingJob {
  packaging?: OrderPackagingDetails;
  sentForReview?: boolean;
  isConfirmPackagingCTAClicked?: boolean;
  packagingV1?: V1PackagingItem[];
}

/** The manager's review of one order's items. */
export interface OrderReviewStatus {
  /** Goes back to the server as received. */
  orderDetails?: ReviewOrderDetails | null;
  skus?: ReviewSku[] | null;
}

export interface OngoingJobExtras {
  reviewItems?: OrderReviewStatus | null;
}

export interface PickerStoreConfig {
  autoAcknowledgementEnabled?: boolean | null;
  autoAssignmentEnabled?: boolean | null;
  cancellationEnabled?: boolean | null;
  imageCaptureEnabled?: boolean | null;
  cumulativeImageSizeThresholdKB?: number | null;
  managerInterventionEnabled?: boolean | null;
}

export interface PickerStoreStatus {
  store_status?: StoreStatusFlag | null;
  storeConfig?: PickerStoreConfig | null;
  categories?: { id: number }[] | null;
}

/** One past order, as the history lists it. */
export interface OrderHistoryEntry
  extends Omit<PickerOrderJob, 'storeId' | 'state' | 'stateDesc' | 'orderJobCreateTime'> {
  state?: OrderDataState | null;
  orderJobCreateTime?: number | null;
  /** Items, or groups of items. Missing on an order fetched by its id: there they lie in `orderData`. */
  items?: (PickerOrderItem | { items?: (PickerOrderItem | null)[] | null })[] | null;
  attachments?: { fileId: string }[] | null;
  jobCreatedTime?: string | number | null;
}

/** The list of past orders is fetched with these filters, sent in this order. */
export interface OrderHistoryFilters {
  /** YYYY-M-DD */
  toDate: string;
  /** YYYY-M-DD */
  fromDate: string;
  storeIds: string[];
  pageSize: number;
  /** Counted from 0. */
  page: number;
}

/** Without dates the filters mean yesterday and today, as of the moment of the request. */
export type StoredHistoryFilters = Omit<OrderHistoryFilters, 'toDate' | 'fromDate'> &
  Partial<Pick<OrderHistoryFilters, 'toDate' | 'fromDate'>>;
