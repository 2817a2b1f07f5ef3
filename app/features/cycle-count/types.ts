import type { JobType, TaskState, TaskType } from '@/task-service/tasks/taskVocabulary';

/** The audit kind that the worker chooses; shown as the title of the location list. */
export const EAuditTaskType = {
  BATCH_AUDIT: 'Batch Audit',
  QUANTITY_AUDIT: 'Quantity Audit',
  NONE: '',
} as const;
export type EAuditTaskType = (typeof EAuditTaskType)[keyof typeof EAuditTaskType];

/** The cycle-count type of jobs and tasks, as the back end tags them. */
export const ECycleCountFilterTag = {
  CYCLE_COUNT_TYPE_AGGREGATE: 'CYCLE_COUNT_TYPE_AGGREGATE',
  CYCLE_COUNT_TYPE_BATCH: 'CYCLE_COUNT_TYPE_BATCH',
  NONE: '',
} as const;
export type ECycleCountFilterTag = (typeof ECycleCountFilterTag)[keyof typeof ECycleCountFilterTag];

export const ECycleCountReason = {
  CX_ISSUE: 'CX Issues',
  SCHEDULED: 'Scheduled',
  ADHOC: 'Ad-hoc',
  HIGH_VALUE: 'High Value',
  REGULAR_AUDIT: 'Regular audit',
} as const;
export type ECycleCountReason = (typeof ECycleCountReason)[keyof typeof ECycleCountReason];

/** Card states beyond those of `TaskState`. */
export const ETaskStatus = {
  ON_HOLD: 'TASK_STATE_ON_HOLD',
  COUNTING: 'TASK_STATE_COUNTING',
  IN_CYCLE_COUNT: 'TASK_STATE_IN_CYCLE_COUNT',
} as const;
export type ETaskStatus = (typeof ETaskStatus)[keyof typeof ETaskStatus];

export const ELocationListModalType = {
  LOCATION_QR_SCAN: 'LOCATION_QR_SCAN',
  ONGOING_TASK: 'ONGOING_TASK',
  NONE: 'NONE',
} as const;
export type ELocationListModalType = (typeof ELocationListModalType)[keyof typeof ELocationListModalType];

export const ELoaderState = {
  DEFAULT: '',
  PAGE_LOADER: 'PAGE_LOADER',
  TRANSPARENT_LOADER: 'TRANSPARENT_LOADER',
  PULL_REFRESH_LOADER: 'PULL_REFRESH_LOADER',
} as const;
export type ELoaderState = (typeof ELoaderState)[keyof typeof ELoaderState];

/** Exceptional states of the item list. */
export const ENotFoundType = {
  DEFAULT: '',
  EMPTY_LIST: 'EMPTY_LIST',
  FAIL_TO_LOAD_LIST: 'FAIL_TO_LOAD_LIST',
  ITEM_ONHOLD_POPUP: 'ITEM_ONHOLD_POPUP',
  API_ERROR_COMPLETE_JOB: 'API_ERROR_COMPLETE_JOB',
  API_ERROR_PARTIAL_JOB: 'API_ERROR_PARTIAL_JOB',
} as const;
export type ENotFoundType = (typeof ENotFoundType)[keyof typeof ENotFoundType];

/** Alerts of the inventory report. */
export const EInventoryModalType = {
  DEFAULT: '',
  TIME_OVER: 'TIME_OVER',
  FAILED_PRECONDITION_CODE: 'FAILED_PRECONDITION_CODE',
  API_ERROR: 'API_ERROR',
  CX_CUTOFF_BREACHED: 'CX_CUTOFF_BREACHED',
} as const;
export type EInventoryModalType = (typeof EInventoryModalType)[keyof typeof EInventoryModalType];

export const EInventoryModalAction = { DISMISS: 'dismiss', CONFIRM: 'confirm' } as const;
export type EInventoryModalAction = (typeof EInventoryModalAction)[keyof typeof EInventoryModalAction];

/** What tapping an item card does, and the kind of item scan that it opens. */
export const EItemCardPressHandlerTypes = {
  NOT_FOUND: 'NOT_FOUND',
  START_COUNTING: 'START_COUNTING',
  SCAN_AND_COUNT_MORE_ITEMS: 'SCAN_AND_COUNT_MORE_ITEMS',
  FOUND_IT: 'FOUND_IT',
} as const;
export type EItemCardPressHandlerTypes =
  (typeof EItemCardPressHandlerTypes)[keyof typeof EItemCardPressHandlerTypes];

export enum EItemIdentifiedState {
  NONE = 0,
  NOT_FOUND = 1,
  IDENTIFIED = 2,
}

export interface CycleCountJob {
  job_id: string;
  version: number;
  job_payload?: {
    /** The one location of the job, as the QR lookup names it. */
    location_id?: string | null;
    cycle_count_reason?: string | null;
  } | null;
}

/** Jobs by their reason, the reasons in the order in which they first occur. */
export type CycleCountJobsByReason = Record<string, CycleCountJob[]>;

/** One batch of a batch audit, identified within its list by the expiry date. */
export interface InventoryReportBatch {
  /** "YYYY-MM-DD" */
  expiry_date: string | null;
  is_audit_complete?: boolean | null;
  accepted_quantity?: number | null;
  damaged_quantity?: number | null;
  ui_packaging_date?: string | null;
  ui_expiry_date?: string | null;
  /** The worker added the batch and it is not yet in the list. */
  ui_add_new_batch?: boolean | null;
  ui_batch_not_found?: boolean | null;
}

export interface CycleCountSku {
  sku_id: string;
  name?: string | null;
  variant?: string | null;
  images?: string[] | null;
}

export interface CycleCountTaskPayload {
  cycle_count_type?: ECycleCountFilterTag | null;
  /** Other work holds the SKU. */
  on_hold?: boolean | null;
  topMessage?: string | null;
  /** Time left to report the count; no countdown without it. */
  remaining_duration?: { seconds: number } | null;
  cycle_count_meta?: {
    effective_shelf_life?: number | null;
    /** How many days before its expiry a batch may be sold for the last time. */
    sellable_shelf_life?: number | null;
    max_allowed_input_quantity?: number | null;
  } | null;
  inventory_report?: InventoryReportBatch[] | null;
  // Set on the device.
  taskStatus?: TaskState | ETaskStatus | null;
  cardAction?: EItemCardPressHandlerTypes | null;
  isDisabled?: boolean | null;
  cardBodyDisabled?: boolean | null;
}

/** One SKU to count at the location of a job. */
export interface CycleCountTask {
  task_id: string;
  job_id: string;
  version: number;
  task_type: TaskType;
  task_state: TaskState | ETaskStatus;
  created_at_time?: number | string | null;
  /** Epoch milliseconds, or a date and time as text. */
  start_time?: number | string | null;
  end_time?: number | string | null;
  /** Only the first SKU counts. */
  task_info?: { sku_info?: CycleCountSku[] | null } | null;
  task_payload?: CycleCountTaskPayload | null;
}

export interface CreateCycleCountTaskRequest {
  tasks: {
    task_type: typeof TaskType.TASK_TYPE_CYCLE_COUNT;
    job_id: string;
    task_payload: { sku_id: string; cycle_count_type: ECycleCountFilterTag };
  }[];
}

export interface CompleteCycleCountJobRequest {
  job_id: string;
  version: number;
  job_type: typeof JobType.JOB_TYPE_CYCLE_COUNT;
  job_payload?: { cycle_count_types: ECycleCountFilterTag[] };
}

/** The quantities as typed. */
export interface InventoryValues {
  acceptedUnits: string;
  damagedUnits: string;
}

export interface InventoryReportPayload {
  task_id: string;
  task_type: typeof TaskType.TASK_TYPE_CYCLE_COUNT;
  version: number;
  task_payload:
    | { inventory_report: InventoryReportBatch[] }
    | { agg_count: { accepted_quantity: number; damaged_quantity: number } };
}
