import type { TaskLocationSummary } from '@/components/reusable/LocationList/headerText';
import type { ApiResponseBody } from '@/core/network/networkTypes';
import type { BatchDateType } from '@/core/texts/skuVocabulary';
import type {
  ITaskAssignBy,
  JobState,
  JobType,
  TaskState,
  TaskType,
  WORKFLOW_TYPE,
} from '@/task-service/tasks/taskVocabulary';

/** What a loader did with a task. */
export const ActionNames = {
  SCANNING_ITEMS: 'SCANNING_ITEMS',
  UNDO: 'UNDO',
  ENTER_BARCODE_MANUALLY: 'ENTER_BARCODE_MANUALLY',
  ITEM_NOT_FOUND: 'ITEM_NOT_FOUND',
  SELECT_VARIANT: 'SELECT_VARIANT',
  SELECT_LOCATION: 'SELECT_LOCATION',
  COMPLETE: 'COMPLETE',
  COMPLETE_NO_LATER: 'COMPLETE_NO_LATER',
  RESUME_TASK: 'RESUME_TASK',
} as const;
export type ActionNames = (typeof ActionNames)[keyof typeof ActionNames];

export const IRTVJobsInvoiceStatus = {
  INVOICE_STATUS_FAILED: 'INVOICE_STATUS_FAILED',
  INVOICE_STATUS_INVALID: 'INVOICE_STATUS_INVALID',
  INVOICE_STATUS_REQUESTED: 'INVOICE_STATUS_REQUESTED',
  INVOICE_STATUS_GENERATED: 'INVOICE_STATUS_GENERATED',
} as const;
export type IRTVJobsInvoiceStatus = (typeof IRTVJobsInvoiceStatus)[keyof typeof IRTVJobsInvoiceStatus];

/** The values of a job's `return_type`. */
export const RETURN_TYPE_LABEL = { RTV: 'RTV', LIQUIDATION: 'LIQUIDATION' } as const;

export const RETURN_TYPE = {
  RETURN_TYPE_LIQUIDATION: 'RETURN_TYPE_LIQUIDATION',
  RETURN_TYPE_RTV: 'RETURN_TYPE_RTV',
} as const;

export interface RTVJob {
  job_id: string;
  version?: number | string | null;
  job_state?: JobState | null;
  job_payload?: {
    supplier_id?: string | null;
    invoice?: { invoice_status?: IRTVJobsInvoiceStatus | null } | null;
    attributes?: {
      /** Absent counts as "RTV". */
      return_type?: string | null;
      return_id?: string | null;
      supplier_name?: string | null;
      created_at_time?: string | null;
      marking_date?: string | null;
      /** The card's action line, worded and coloured by the back end. */
      state_label_text?: string | null;
      state_label_text_color?: string | null;
      job_card_color?: string | null;
      job_card_icon?: 'warning' | 'error' | 'none' | null;
    } | null;
  } | null;
}

export interface RTVBatch {
  /** "YYYY-MM-DD" */
  expiry_date?: string | null;
  requested_quantity: number;
  /** Present also before any unit is recorded. */
  picked_result: { picked_quantity: number; not_found: boolean };
}

/** One SKU to collect at one location. */
export interface RTVTask {
  task_id: string;
  job_id: string;
  version?: number | string | null;
  /** Partially completed means that the units are recorded: the task is done here. */
  task_state: TaskState;
  task_type?: TaskType | null;
  store_id?: string | null;
  start_time?: string | number | null;
  created_at_time?: string | number | null;
  updated_at_time?: string | number | null;
  task_payload?: {
    sku_id?: string | null;
    location_id?: string | null;
    batches?: RTVBatch[] | null;
    attributes?: {
      product_name?: string | null;
      variant?: string | null;
      mrp?: number | string | null;
      /** One URL. */
      images?: string | null;
      barcode?: string | null;
      effective_shelf_life?: number | string | null;
    } | null;
  } | null;
}

export type RTVTasksAnswer = ApiResponseBody<
  RTVTask[],
  {
    task_summary?: {
      total_items: number;
      total_units: number;
      location_summary?: Record<string, TaskLocationSummary> | null;
    } | null;
  }
>;

export interface RTVLocationGroup {
  location_id: string;
  tasks: RTVTask[];
  summary?: TaskLocationSummary | null;
}

export interface RTVJobTaskList extends Omit<ApiResponseBody, 'data'> {
  statusCodeDesc?: string | null;
  errorCode?: string | null;
  requestId?: string | null;
  data: { summary: { total_items: number; total_units: number }; locations: RTVLocationGroup[] };
}

export interface BatchDescription {
  text_color: string;
  background: string;
  messages: string[];
  /** What was entered is no number, or more than was requested. */
  showInvalidquantity: boolean;
}

/** A batch prepared for the input screen. */
export interface RTVInputBatch extends RTVBatch {
  ui_config: {
    /** Says as which kind of date the batch's date is shown. */
    date_type: BatchDateType;
    hasReceivedInputTouched: boolean;
    effectiveShelfLifeDays: number;
    description: BatchDescription;
  };
  qc_result: { received_quantity: number };
}

export interface RTVItemCardData {
  imageUrl: string;
  title: string;
  qty: number;
  /** The pack; below it the places, if they tell the item from another one. */
  variant: string;
  task_id: string;
  version: number | string;
  mrp: string;
}

/** One SKU among the tasks suggested for an ambiguous scan. */
export interface RTVVariant extends RTVItemCardData {
  variants: RTVTask[];
  sku_id: string;
  presentInMultipleLocation: boolean;
}

export interface RTVVariantLocation {
  location_id: string;
  tasks: RTVTask[];
  hasMultipleItemOnSameLocation: boolean;
}

export interface RTVVariantData {
  variants: RTVVariant[];
  isSingleVariant: boolean;
  /** The locations of the single variant; empty when there are several. */
  locationData: RTVVariantLocation[];
}

export interface RTVAssignRequest {
  job_id: string;
  id: string;
  assign_by_type: ITaskAssignBy;
  version?: number | string;
}

/** Sent alone, it marks the task's item as not found. */
export interface RTVTaskCommonPayload {
  task_id: string;
  version: number | string;
  task_type: typeof TaskType.TASK_TYPE_PICKING;
  workflow_type: typeof WORKFLOW_TYPE.RTV;
}

/** Records the good units of a task. */
export interface RTVPartialCompleteRequest extends RTVTaskCommonPayload {
  task_payload: { sku_id: string; batches: RTVBatch[]; location_id: string };
}

/** Completes a job by asking for its delivery challan. */
export interface RTVInvoiceRequest {
  job_id: string;
  workflow_type: typeof WORKFLOW_TYPE.RTV;
  job_payload: { invoice: { invoice_status: typeof IRTVJobsInvoiceStatus.INVOICE_STATUS_REQUESTED } };
  job_type: typeof JobType.JOB_TYPE_PICKING;
  version: number | string;
  job_state: typeof JobState.JOB_STATE_STARTED;
}

export interface RTVJobInstrumentationData {
  create_date?: string;
  update_date?: string;
  job_id: string;
  job_details: { vendor_id?: string; vendor_name: string; category: string };
  state?: JobState;
  version?: number | string;
  metadata: { invoice_status?: IRTVJobsInvoiceStatus; returnType: string };
}

export interface RTVTaskInstrumentationData {
  created_at?: string | number;
  updated_at?: string | number;
  job_id: string;
  job_type: typeof JobType.JOB_TYPE_PICKING;
  location?: string;
  store_id?: string;
  sku_id: string;
  task_id: string;
  task_type: typeof TaskType.TASK_TYPE_PICKING;
  location_id: string;
  expiry_date?: string;
  quantity: number;
  state: TaskState;
  metadata: { batches?: RTVBatch[] };
}
