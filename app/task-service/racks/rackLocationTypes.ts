export const EInventoryGranularity = { ALL: 'ALL', BATCH: 'BATCH', SKU: 'SKU' } as const;
export type EInventoryGranularity = (typeof EInventoryGranularity)[keyof typeof EInventoryGranularity];

/** The step that a location scan serves. */
export const RackMgmtPageType = {
  RACK_MANAGEMENT_ADD_LOCATION: 'RACK_MANAGEMENT_ADD_LOCATION',
  RACK_MANAGEMENT_SCAN_REMOVE_LOCATION: 'RACK_MANAGEMENT_SCAN_REMOVE_LOCATION',
  RACK_MANAGEMENT_SCAN_MOVE_INVENTORY: 'RACK_MANAGEMENT_SCAN_MOVE_INVENTORY',
  SCAN_CONFIRM_LOCATION_AND_ADD: 'SCAN_CONFIRM_LOCATION_AND_ADD',
  SCAN_CONFIRM_LOCATION_AND_MOVE: 'SCAN_CONFIRM_LOCATION_AND_MOVE',
  ERROR_MODAL: 'ERROR_MODAL',
  ERROR_SNACKBAR: 'ERROR_SNACKBAR',
  UNKNOWN: 'UNKNOWN',
} as const;
export type RackMgmtPageType = (typeof RackMgmtPageType)[keyof typeof RackMgmtPageType];

export interface RackLocation {
  aisle?: string | null;
  rack?: string | null;
  bin?: string | null;
}

/** The location behind a QR label. */
export interface StoreLocation extends RackLocation {
  storeId: string;
  locationId?: string | null;
  qrCode?: string | null;
  rank?: number | null;
  primaryFcOperationType?: string | null;
}

/** A SKU that is mapped to the looked-up location. */
export interface MappedSku {
  skuId: string;
  storeId: string;
  location?: { locationId: string; capacity?: number | null } | null;
}

export interface RackQrLookupResponse {
  /** Absent when the label names no known location. */
  storeLocation?: StoreLocation | null;
  locations?: MappedSku[] | null;
}

export interface LocationBatch {
  expiry: string;
  units: number;
  version: number;
}

export interface LocationActionConstruct {
  allowed: boolean;
  ctaEnabled: boolean;
  /** Why the action is not allowed. */
  reason?: string | null;
}

/** One location of a SKU. Inventory numbers that the store hides read "XX". */
export interface SkuLocationMapping {
  locationId: string;
  rank: number;
  capacity: number;
  physicalInventory: number | string;
  /** A number as text, "FULL" or "FREE". */
  availableSpace: string;
  overUsed?: boolean | null;
  overUsedToolTipMessage?: string | null;
  locationMappingExists?: boolean | null;
  batches?: LocationBatch[] | null;
  moveInventoryConstruct?: LocationActionConstruct | null;
  removeLocationConstruct?:
    | (LocationActionConstruct & { movementBeforeRemovalRequired?: boolean | null })
    | null;
  /** What is left to do after units were moved away to remove the location; absent when nothing is. */
  postMovementPageConstruct?: {
    showMoveInventoryButton?: boolean | null;
    showRefreshButton?: boolean | null;
    /** Why the location can't be removed now. */
    reason?: string | null;
  } | null;
}

export interface SkuMetadata {
  spinId?: string | null;
  skuId?: string | null;
  itemCode?: string | null;
  spType?: string | null;
  barcodes?: string[] | null;
  shelfLife?: number | string | null;
  inwardingCutoff?: number | string | null;
  temperatureSensitive?: boolean | string | null;
  cxCutoff?: number | string | null;
  itemType?: string | null;
}

export interface SkuLocationInventory {
  locationDetails?: {
    shouldMaskData?: boolean | null;
    maskingReason?: string | null;
    totalPhysicalInventory?: number | string | null;
    locationMappings?: SkuLocationMapping[] | null;
  } | null;
  skuMetadata?: SkuMetadata | null;
}

/** A SKU paired with one scanned location. */
export interface SkuLocationDetails {
  skuId: string;
  storeId: string;
  location: {
    aisle: string;
    rack: string;
    bin: string;
    qrCode: string;
    rank: number;
    locationId: string;
    capacity?: number | null;
    primaryFcOperationType: string;
  };
}

export interface AddRackMappingRequest {
  skuId: string;
  locationId: string;
  locationRank: number;
  qrCode: string;
  capacity: number;
  location: { aisle: string; rack: string; bin: string };
  storeId: number;
  /** Seconds since the Unix epoch. */
  updatedAt: number;
}

/** Asks whether a SKU may be mapped to a location. */
export interface RackMappingValidationRequest {
  skuId: string;
  location: { aisle: string; rack: string; bin: string };
}

export interface RemoveRackMappingRequest {
  skuId: string;
  locationId: string;
  storeId: string;
  flow: 'ChangeLocationWorkflow';
}

export interface InventoryMovementRequest {
  skuId: string;
  /** A UUID made once for a movement and sent again with every attempt of it. */
  identifier: string;
  /** One entry for each batch, with the batch's values as they were received. */
  inventoryMovementInfo: {
    newLocation: string;
    oldLocation: string;
    oldExpiry: string;
    quantityToBeMoved: number;
    version: number;
  }[];
}

/** Beside the `statusCode`: units that stay behind, since somebody is about to take them. */
export interface InventoryMovementResponse {
  pickingReserved?: number | null;
  liquidationReserved?: number | null;
  rtvReserved?: number | null;
}

/** What is wrong with a location scanned for location management. */
export const RackQrErrorCode = {
  LOCATION_ERROR_UNKNOWN_LOCATION: 'LOCATION_ERROR_UNKNOWN_LOCATION',
  LOCATION_ERROR_ANOTHER_STORE: 'LOCATION_ERROR_ANOTHER_STORE',
  LOCATION_ERROR_ID_NOT_MATCH: 'LOCATION_ERROR_ID_NOT_MATCH',
  LOCATION_ERROR_SKU_NOT_MATCH: 'LOCATION_ERROR_SKU_NOT_MATCH',
  LOCATION_ERROR_SAME_SOURCE_DESTINATION: 'LOCATION_ERROR_SAME_SOURCE_DESTINATION',
  VALIDATE_RACK_MAPPING_ERROR: 'VALIDATE_RACK_MAPPING_ERROR',
} as const;
export type RackQrErrorCode = (typeof RackQrErrorCode)[keyof typeof RackQrErrorCode];

export interface RackQrError {
  errCode: RackQrErrorCode;
  /** The scanned text. */
  locationQrCode: string;
  errMsg: string;
  errMsgTitle?: string;
}

/** What is wrong with a location scanned during a put-away or an inwarding, as an alert shows it. */
export interface RackQrAlert {
  /** The scanned text. */
  locationQrCode: string;
  errTitle: string;
  errMsg: string;
  ctaText: string;
  errMsgTitle?: string;
}

/** The panel in which a manager confirms a scanned location. */
export interface RackLocationConfirmation {
  isVisible: boolean;
  pageType: RackMgmtPageType;
  /** The physical inventory. */
  meta1: string;
  /** The available space. */
  meta2: string;
}

/** The last completed step of location management, or a removal that is still to follow. */
export interface RackNextAction {
  type:
    | 'RACK_MANAGEMENT_LOCATION_ADDED'
    | 'RACK_MANAGEMENT_LOCATION_REMOVED'
    | 'RACK_MANAGEMENT_INVENTORY_MOVED'
    | 'NEXT_ACTION_RACK_MANAGEMENT_REMOVE_LOCATION'
    | null;
  /** The location added, removed, to remove or moved from. */
  meta1?: string;
  /** The location moved to. */
  meta2?: string;
}
