/**
 * The task service's fixed words, which are compared, stored and sent exactly as written here. A few words of
 * the app's own stand beside them.
 */

export const TaskType = {
  TASK_TYPE_INVALID: 'TASK_TYPE_INVALID',
  TASK_TYPE_GRIN: 'TASK_TYPE_GRIN',
  TASK_TYPE_PUT_AWAY: 'TASK_TYPE_PUT_AWAY',
  TASK_TYPE_PICKING: 'TASK_TYPE_PICKING',
  TASK_TYPE_CYCLE_COUNT: 'TASK_TYPE_CYCLE_COUNT',
  TASK_TYPE_QA: 'TASK_TYPE_QA',
  TASK_TYPE_INVENTORY_QC: 'TASK_TYPE_INVENTORY_QC',
  TASK_TYPE_INWARDING: 'TASK_TYPE_INWARDING',
  TASK_TYPE_INVENTORY_MOVEMENT: 'TASK_TYPE_INVENTORY_MOVEMENT',
} as const;
export type TaskType = (typeof TaskType)[keyof typeof TaskType];

export const TastTypeMapping: Readonly<Record<TaskType, string>> = {
  TASK_TYPE_INVALID: 'INVALID',
  TASK_TYPE_GRIN: 'GRN',
  TASK_TYPE_PUT_AWAY: 'PUT AWAY',
  TASK_TYPE_PICKING: 'PICKING',
  TASK_TYPE_CYCLE_COUNT: 'CYCLE COUNT',
  TASK_TYPE_QA: 'QA',
  TASK_TYPE_INVENTORY_QC: 'ITEM QC',
  TASK_TYPE_INWARDING: 'INWARDING',
  TASK_TYPE_INVENTORY_MOVEMENT: 'REPLENISHMENT TASK',
};

export const TaskState = {
  TASK_STATE_INVALID: 'TASK_STATE_INVALID',
  TASK_STATE_CREATED: 'TASK_STATE_CREATED',
  TASK_STATE_ASSIGNED: 'TASK_STATE_ASSIGNED',
  TASK_STATE_STARTED: 'TASK_STATE_STARTED',
  TASK_STATE_COMPLETED: 'TASK_STATE_COMPLETED',
  TASK_STATE_CANCELLED: 'TASK_STATE_CANCELLED',
  /** The worker is done with the task while its job stays open. */
  TASK_STATE_CREATED_PARTIALLY_COMPLETED: 'TASK_STATE_CREATED_PARTIALLY_COMPLETED',
  TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW: 'TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW',
} as const;
export type TaskState = (typeof TaskState)[keyof typeof TaskState];

export const JobType = {
  JOB_TYPE_INVALID: 'JOB_TYPE_INVALID',
  JOB_TYPE_INWARDING: 'JOB_TYPE_INWARDING',
  JOB_TYPE_CYCLE_COUNT: 'JOB_TYPE_CYCLE_COUNT',
  JOB_TYPE_OUTWARDING: 'JOB_TYPE_OUTWARDING',
  JOB_TYPE_INVENTORY_QC: 'JOB_TYPE_INVENTORY_QC',
  JOB_TYPE_GRN: 'JOB_TYPE_GRN',
  JOB_TYPE_PUT_AWAY: 'JOB_TYPE_PUT_AWAY',
  JOB_TYPE_PICKING: 'JOB_TYPE_PICKING',
  JOB_TYPE_INVENTORY_MOVEMENT: 'JOB_TYPE_INVENTORY_MOVEMENT',
} as const;
export type JobType = (typeof JobType)[keyof typeof JobType];

export const JobState = {
  JOB_STATE_INVALID: 'JOB_STATE_INVALID',
  JOB_STATE_CREATED: 'JOB_STATE_CREATED',
  JOB_STATE_STARTED: 'JOB_STATE_STARTED',
  JOB_STATE_COMPLETED: 'JOB_STATE_COMPLETED',
  JOB_STATE_CANCELLED: 'JOB_STATE_CANCELLED',
  JOB_STATE_PARTIALLY_COMPLETED: 'JOB_STATE_PARTIALLY_COMPLETED',
} as const;
export type JobState = (typeof JobState)[keyof typeof JobState];

export const WORKFLOW_TYPE = {
  RTV: 'WORKFLOW_TYPE_RETURN',
  SALES_RETURN: 'WORKFLOW_TYPE_SALES_RETURN',
  WORKFLOW_TYPE_INVENTORY_REPLENISHMENT: 'WORKFLOW_TYPE_INVENTORY_REPLENISHMENT',
  NONE: '',
} as const;
export type WORKFLOW_TYPE = (typeof WORKFLOW_TYPE)[keyof typeof WORKFLOW_TYPE];

export const PurchaseReturnStatus = {
  PURCHASE_RETURN_STATUS_INVALID: 'PURCHASE_RETURN_STATUS_INVALID',
  PURCHASE_RETURN_STATUS_REQUESTED: 'PURCHASE_RETURN_STATUS_REQUESTED',
  PURCHASE_RETURN_STATUS_GENERATED: 'PURCHASE_RETURN_STATUS_GENERATED',
  PURCHASE_RETURN_STATUS_FAILED: 'PURCHASE_RETURN_STATUS_FAILED',
  PURCHASE_RETURN_STATUS_NOT_REQUIRED: 'PURCHASE_RETURN_STATUS_NOT_REQUIRED',
  PURCHASE_RETURN_STATUS_EXCEED_THRESHOLD_VALUE: 'PURCHASE_RETURN_STATUS_EXCEED_THRESHOLD_VALUE',
} as const;
export type PurchaseReturnStatus = (typeof PurchaseReturnStatus)[keyof typeof PurchaseReturnStatus];

export const InwardingType = {
  INWARDING_TYPE_INVALID: 'INWARDING_TYPE_INVALID',
  /** A supplier delivers straight to the store. */
  INWARDING_TYPE_DSD: 'INWARDING_TYPE_DSD',
  INWARDING_TYPE_WAREHOUSE: 'INWARDING_TYPE_WAREHOUSE',
} as const;
export type InwardingType = (typeof InwardingType)[keyof typeof InwardingType];

export const InwardingTypeMapping: Readonly<Record<InwardingType, string>> = {
  INWARDING_TYPE_INVALID: '',
  INWARDING_TYPE_DSD: 'DSD',
  INWARDING_TYPE_WAREHOUSE: 'Warehouse',
};

/** The kind of a SKU, such as fruit and vegetables (FNV). The lookup of a batch's MRPs needs it. */
export const SPType = {
  SP_TYPE_INVALID: 'SP_TYPE_INVALID',
  SP_TYPE_FNV: 'SP_TYPE_FNV',
  SP_TYPE_STANDARD: 'SP_TYPE_STANDARD',
  SP_TYPE_NON_STANDARD: 'SP_TYPE_NON_STANDARD',
} as const;
export type SPType = (typeof SPType)[keyof typeof SPType];

export const MRPType = { EXACT: 'EXACT', REFERENCE: 'REFERENCE' } as const;
export type MRPType = (typeof MRPType)[keyof typeof MRPType];

/** What workers call the kinds of task. */
export const LoaderTaskNames = {
  ITEM_QC: 'Item QC',
  GRN: 'GRN',
  PUTAWAY: 'Putaway',
  CYCLE_COUNT: 'Cycle Count',
  INWARDING: 'Inwarding',
  RTV: 'Return to vendor',
  REPLENISHMENT: 'Replenishment Task',
} as const;
export type LoaderTaskNames = (typeof LoaderTaskNames)[keyof typeof LoaderTaskNames];

/** The field of the item QC input that a typed value goes to. */
export const InputTypeKey = {
  MRP: 'mrp',
  INVOICE_PRICE: 'invoice_price',
  RECEIVED_QTY: 'received_qty',
  DAMAGEDF_UNITS: 'damaged_units',
  MISSING_QTY: 'missing_qty',
} as const;
export type InputTypeKey = (typeof InputTypeKey)[keyof typeof InputTypeKey];

export const RejectionCriteriaState = {
  EXPIRED: 'EXPIRED',
  DAMAGED: 'DAMAGED',
  ACCEPTED: 'ACCEPTED',
} as const;
export type RejectionCriteriaState = (typeof RejectionCriteriaState)[keyof typeof RejectionCriteriaState];

/** What the id of an assignment request is. */
export const ITaskAssignBy = { BARCODE: 'BARCODE', TASK_ID: 'TASK_ID' } as const;
export type ITaskAssignBy = (typeof ITaskAssignBy)[keyof typeof ITaskAssignBy];

export const IFilterTagKey = {
  TAG_KEY_INCLUDE_GAMMA_JOBS: 'TAG_KEY_INCLUDE_GAMMA_JOBS',
  TAG_KEY_MANIFEST_NO: 'TAG_KEY_MANIFEST_NO',
  TAG_KEY_ORDER_GROUP_IDENTIFIER: 'TAG_KEY_ORDER_GROUP_IDENTIFIER',
  TAG_KEY_LPN_ID: 'TAG_KEY_LPN_ID',
} as const;
export type IFilterTagKey = (typeof IFilterTagKey)[keyof typeof IFilterTagKey];

export const EInwardingTaskType = { TASK_TYPE_INWARDING: 'TASK_TYPE_INWARDING' } as const;
export type EInwardingTaskType = (typeof EInwardingTaskType)[keyof typeof EInwardingTaskType];

export const IInwardingWorkflowType = {
  WORKFLOW_TYPE_INVALID: 'WORKFLOW_TYPE_INVALID',
  WORKFLOW_TYPE_PO_INWARDING: 'WORKFLOW_TYPE_PO_INWARDING',
  WORKFLOW_TYPE_INVENTORY_WASTAGE_MARKING: 'WORKFLOW_TYPE_INVENTORY_WASTAGE_MARKING',
} as const;
export type IInwardingWorkflowType = (typeof IInwardingWorkflowType)[keyof typeof IInwardingWorkflowType];

export const IInwardState = {
  EMPTY: '',
  INWARD_STATE_INVALID: 'INWARD_STATE_INVALID',
  INWARD_STATE_STARTED: 'INWARD_STATE_STARTED',
  INWARD_STATE_COMPLETED: 'INWARD_STATE_COMPLETED',
} as const;
export type IInwardState = (typeof IInwardState)[keyof typeof IInwardState];

/** What became of an inwarded batch; shown as its tag. */
export const EInwardingQCMetaType = {
  SHORTAGE: 'Shortage',
  DAMAGE: 'Damage',
  EXCESS: 'Excess',
  EXPIRED: 'Expired',
  ACCEPTED: 'Accepted',
  RECEIVED: 'Received',
  NONE: '',
} as const;
export type EInwardingQCMetaType = (typeof EInwardingQCMetaType)[keyof typeof EInwardingQCMetaType];
