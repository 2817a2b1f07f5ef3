import type { TaskState } from '@/task-service/tasks/taskVocabulary';

/** The numbers go to the server as `deviation_reason`. */
export enum EInventoryAdjustmentDeviationReason {
  INVENTORY_ADJUSTMENT_DEVIATION_REASON_INVALID = 0,
  INVENTORY_ADJUSTMENT_DEVIATION_REASON_MISSING = 1,
  INVENTORY_ADJUSTMENT_DEVIATION_REASON_NOT_FOUND = 2,
  INVENTORY_ADJUSTMENT_DEVIATION_REASON_DAMAGED = 3,
}

/** The reasons offered when fewer units are picked up than asked for. */
export const LESS_QTY_REASON = ['Sufficient qty not available', 'Items damaged/wrong batch'] as const;

/** Empty when the picked-up quantity is the one asked for. */
export type LessQtyReason = '' | (typeof LESS_QTY_REASON)[number];

export const EInventoryAdjustmentDeviationReasonMapping: Readonly<
  Record<LessQtyReason, EInventoryAdjustmentDeviationReason>
> = {
  '': EInventoryAdjustmentDeviationReason.INVENTORY_ADJUSTMENT_DEVIATION_REASON_INVALID,
  'Sufficient qty not available':
    EInventoryAdjustmentDeviationReason.INVENTORY_ADJUSTMENT_DEVIATION_REASON_MISSING,
  'Items damaged/wrong batch':
    EInventoryAdjustmentDeviationReason.INVENTORY_ADJUSTMENT_DEVIATION_REASON_DAMAGED,
};

/** Where the picker is in the flow. */
export const EReplenishmentTaskState = {
  PENDING: 'PENDING',
  SOURCE_LOCATION_SCANNED: 'SOURCE_LOCATION_SCANNED',
  SOURCE_ITEM_SCANNED: 'SOURCE_ITEM_SCANNED',
  DESTINATION_LOCATION_SCANNED: 'DESTINATION_LOCATION_SCANNED',
} as const;
export type EReplenishmentTaskState = (typeof EReplenishmentTaskState)[keyof typeof EReplenishmentTaskState];

export const EReplenishmentTaskCompleteErrorStates = { RESET_USER_FLOW: 'RESET_USER_FLOW' } as const;
export type EReplenishmentTaskCompleteErrorStates =
  (typeof EReplenishmentTaskCompleteErrorStates)[keyof typeof EReplenishmentTaskCompleteErrorStates];

interface ReplenishmentLocation {
  id?: string | null;
  qr_code?: string | null;
}

export interface InventoryMovementBatch {
  sku_id?: string | null;
  quantity?: number | null;
  expiry_date?: string | null;
  attributes?: {
    product_name?: string | null;
    variant?: string | null;
    barcodes?: string[] | null;
    image?: string | null;
  } | null;
  from_location?: ReplenishmentLocation | null;
  to_location?: ReplenishmentLocation | null;
}

/** The picker's progress on the stored task. */
export interface ReplenishmentUserActions {
  quantity: number;
  reasonForLessQty: EInventoryAdjustmentDeviationReason;
  state: EReplenishmentTaskState;
}

/** The task as the server sends it. It goes back whole, members that are not named here included. */
export interface ReplenishmentTask {
  task_id: string;
  version?: number | null;
  task_state?: TaskState | null;
  start_time?: number | string | null;
  task_payload?: {
    /** Only the first one counts. */
    requested_inventory_movement_batches?: InventoryMovementBatch[] | null;
    /** What was moved, once it is reported. */
    inventory_movements?: { batch?: InventoryMovementBatch | null }[] | null;
  } | null;
}

export interface OngoingReplenishmentTask extends ReplenishmentTask {
  userActions: ReplenishmentUserActions;
}

/** The body that reports the inventory movement of a task. */
export interface ReplenishmentTaskCompletePayload extends OngoingReplenishmentTask {
  task_payload: {
    requested_inventory_movement_batches: InventoryMovementBatch[];
    inventory_movements: {
      batch: InventoryMovementBatch & {
        quantity: number;
        deviation_reason: EInventoryAdjustmentDeviationReason;
      };
    }[];
  };
}

export interface BasicSkuDetails {
  name: string;
  image: string;
  variant: string;
  expiryDate: string;
  barcodes: string[];
}
