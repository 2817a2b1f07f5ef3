import type { IUserStatus } from '@/core/session/authTypes';
import type { V1PackagingItem } from '@/features/order-completion/types';
import type { OrderPackagingDetails, PackagingLists, PickedPackaging } from '@/features/packaging/types';
import type { ReplenishmentTask } from '@/features/replenishment/types';
import type { ReviewOrderDetails, ReviewSku } from '@/features/reviews/types';

/** The last four name no state of an order: they are the job states of the pseudo groups of the picker home. */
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

/** Titles of the pseudo groups. */
export const OrderStateDesc = {
  DELAY_STATE_DESC: 'Delayed Orders',
  CAFE_ORDERS_DESC: 'Cafe Orders',
  RETURN_ORDERS: 'Sales Return Orders',
  REPLENISHMENT_TASKS: 'Replenishment Tasks',
} as const;
export type OrderStateDesc = (typeof OrderStateDesc)[keyof typeof OrderStateDesc];

/** The order of the tiles on the picker home. */
export const JOB_GROUP_ORDERING: readonly OrderDataState[] = [
  'DELAYED',
  'SALES_RETURN',
  'UN_ASSIGNED',
  'CANCELLED',
  'SCHEDULED',
  'NEW',
  'PICKING',
  'PICKED',
  'DELIVERY_READY',
  'CAFE_ORDER',
  'REPLENISHMENT_TASK',
];

export const JobGroups = {
  NEW_ORDERS: 'New Orders',
  CONFIRMATION_IN_PROGRESS: 'Confirmation in Progress',
  BILLING_IN_PROGRESS: 'Billing in Progress',
  READY_FOR_DELIVERY: 'Ready For Delivery',
} as const;
export type JobGroups = (typeof JobGroups)[keyof typeof JobGroups];

export const ActiveOrderItemState = {
  CONFIRMED: 'CONFIRMED',
  REPLACED: 'REPLACED',
  REMOVED: 'REMOVED',
  INIT: 'INIT',
} as const;
export type ActiveOrderItemState = (typeof ActiveOrderItemState)[keyof typeof ActiveOrderItemState];

/** How an item was chosen for picking. */
export const EItemPickFlow = {
  SCAN: 'SCAN',
  ENTER_MANUALLY: 'ENTER_MANUALLY',
  VARIANT_POPUP: 'VARIANT_POPUP',
} as const;
export type EItemPickFlow = (typeof EItemPickFlow)[keyof typeof EItemPickFlow];

/** Whether an item under a manager's review is listed and can be scanned. */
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

/** The order programme. */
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

/** The identifier word of a dated item label. */
export const BarcodeInfoIdentifier = { NONE: '', DEFAULT: 'default', A: 'a', B: 'b' } as const;
export type BarcodeInfoIdentifier = (typeof BarcodeInfoIdentifier)[keyof typeof BarcodeInfoIdentifier];

/** When the slot of an upcoming order is. */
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
  isn?: string;
  batchNumber?: string;
  expiryDate?: string;
  mrp?: number;
  pickedQty?: number;
  equipmentIdentifiers?: EquipmentIdentifier[];
}

/** One batch at an item's location. Scans book units on it and may add batches of their own. */
export interface LocationBatch {
  /** YYYY-MM-DD; empty for units whose label carries no date */
  packagingDate: string;
  expiryDate?: string;
  pickedQuantity?: number;
  isNotPartOfOriginalBatch?: boolean;
  isOldBarcode?: boolean;
}

export interface ItemLocation {
  quantities?: LocationBatch[];
}

export interface ItemCombo {
  comboSkuId: string;
  /** units of the item in one combo */
  comboQty: number;
  /** combos ordered */
  qty: number;
}

export interface BarcodeFormatRule {
  /** DD-MM-YYYY */
  minAllowedPackagingDate?: string;
}

export interface PickerOrderItem {
  /** The server's id; on stored orders followed by "-" and a UUID, so that lines of one product stay apart. */
  itemId: string;
  name?: string;
  variant?: string;
  description?: string;
  imageIds?: string[];
  barcode?: string[];
  /** units ordered */
  quantity: number;
  /** units to pick at this location */
  availableQuantity?: number;
  /** price of one unit */
  storePrice?: number;
  perishable?: boolean;
  spType?: SP_TYPE;
  expiryDate?: string;
  packagingDate?: string;
  itemType?: ItemType;
  combos?: ItemCombo[];
  /** The first entry holds the batches at the line's location. */
  itemLocation?: ItemLocation[];
  equipmentIdRequired?: boolean;
  equipmentIdTypes?: EQUIPMENT_TYPE[];
  /** Label rules by identifier word; "default" admits the plain barcode. */
  allowedBarcodeFormatInfo?: Record<string, BarcodeFormatRule>;
  /** Present: decides alone whether batch nudges apply; null: they don't. */
  nudgeType?: string | null;
  skuId?: string;

  /** The server's id; set when an order is stored. */
  itemIdORG?: string;

  // copied from the location when picking begins
  locationId?: string;
  locationQRCode?: string;
  floorLevel?: number;

  // working fields of order picking
  /** units that a removal took and the picker has to put back */
  activeQuantity?: number;
  /** the quantity to return to when a removal or a scan is undone */
  orgQuantity?: number;
  display?: ItemDisplay;
  expiryNudgeCount?: number;
  nudgeCount?: number;
  maxExpDate?: string;
  maxPkgDate?: string;
  shouldProcessBatches?: boolean;
  pickedBatches?: PickedBatch[];
}

export interface PickerOrderLocation {
  locationId?: string;
  qrCode?: string;
  floorLevel?: number;
  rank?: number;
  items: (PickerOrderItem | null)[];
  /** Set when an order is stored: the number of entries in `items`. */
  itemCount?: number;
}

export interface OrderAcknowledgment {
  /** Words; those between the first and the last are the picker's name. */
  acknowledgeBy: string;
  acknowledgeAt?: number;
}

export interface PickerOrderMetadata {
  vendorVerificationRequired?: boolean;
  extremelyDelayed?: boolean;
  cafeOrder?: boolean;
  bulkOrder?: boolean;
  softSuggestionBeforeItemPickupEnabled?: boolean;
  orderAssignmentTimestamp?: number;
  pickerDetails?: { name?: string };
  returnPasscode?: string;
  salesReturnState?: SALES_RETURN_STATE;
  showSalesReturnEligibleTag?: boolean;
  smartPackagingEnabled?: boolean;
  useReusablePackaging?: boolean;
  useCompostablePackaging?: boolean;
  giftBagPackagingEnabled?: boolean;
  packagingMetadata?: { packagingPickedDetails?: PickedPackaging[] };
  otpRequired?: boolean;
  billGenerationDisabled?: boolean;
  charges?: { packagingCharge?: number | string };
  jobType?: JobTypePicker;
  externalPharmaOrder?: boolean;
  invoiceRequiresEquipmentIds?: boolean;
  remainingTimeToPickJobInSeconds?: number;
  totalTimeToPickJobInSeconds?: number;
  /** epoch seconds */
  slotStartTime?: number;
  /** epoch seconds */
  slotEndTime?: number;
  salesReturnScanningEnabled?: boolean;
}

/** One exchange with the delivery executive about the bill; the last one counts. */
export interface DeHandshake {
  /** "DEAL" once the amount is agreed */
  handshakeStatus?: string;
  request?: { requestId?: string; billImages?: string[] };
  response?: { vendorBillAmount?: number | string };
}

export interface PickerOrderJob {
  orderJobId: string;
  storeId: string;
  state: OrderDataState;
  /** The server's title of the state; tiles group by it. */
  stateDesc: string;
  /** epoch ms */
  orderJobCreateTime: number;
  locationMappingVersion?: PickerOrderVersion;
  acknowledgment?: OrderAcknowledgment;
  metadata?: PickerOrderMetadata;
  orderData?: PickerOrderLocation[];
  packagingDetails?: PackagingLists;
  deHandshakes?: DeHandshake[];
  handshakeRequested?: boolean;
  pigeonHole?: { pigeonHoleNumber?: string };
  /** The vendor's bill number. */
  billNo?: string;
  orderJobStatus?: string;
  storeDetails?: { name?: string };
}

/** The answer to the poll of the picker home; its lists stand beside the status, not under a `data` record. */
export interface ActiveJobsAnswer {
  picking_jobs?: PickerOrderJob[];
  /** The replenishment tasks in progress. */
  data?: ReplenishmentTask[];
  user_info?: { status?: IUserStatus };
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
  /** position in the order's flat item list */
  index: number;
  /** equal to the `itemId` of `itemData` */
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
  /** epoch ms */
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
  orderDetails?: ReviewOrderDetails;
  skus?: ReviewSku[];
}

export interface OngoingJobExtras {
  reviewItems?: OrderReviewStatus | null;
}

export interface PickerStoreConfig {
  autoAcknowledgementEnabled?: boolean;
  autoAssignmentEnabled?: boolean;
  cancellationEnabled?: boolean;
  imageCaptureEnabled?: boolean;
  cumulativeImageSizeThresholdKB?: number;
  managerInterventionEnabled?: boolean;
}

export interface PickerStoreStatus {
  store_status?: StoreStatusFlag;
  storeConfig?: PickerStoreConfig;
  categories?: { id: number }[];
}

/** One past order, as the history lists it. */
export interface OrderHistoryEntry
  extends Omit<PickerOrderJob, 'storeId' | 'stateDesc' | 'orderJobCreateTime'> {
  id: string | number;
  orderJobCreateTime?: number;
  /** Missing on an order fetched by its id, which carries `orderData`. */
  items?: PickerOrderItem[];
  attachments?: { fileId: string }[];
  jobCreatedTime?: string | number;
}

/** Sent with every history request, in this order. */
export interface OrderHistoryFilters {
  /** YYYY-M-DD */
  toDate: string;
  /** YYYY-M-DD */
  fromDate: string;
  storeIds: string[];
  pageSize: number;
  /** counted from 0 */
  page: number;
}

/** Filters without dates mean today and yesterday of the moment in which they are used. */
export type StoredHistoryFilters = Omit<OrderHistoryFilters, 'toDate' | 'fromDate'> &
  Partial<Pick<OrderHistoryFilters, 'toDate' | 'fromDate'>>;
