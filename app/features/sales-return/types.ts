import type { ApiResponseBody } from '@/core/network/networkTypes';
import type { ActiveOrderItemState, SALES_RETURN_STATE } from '@/orders/types';
import type {
  JobState,
  JobType,
  TaskState,
  TaskType,
  WORKFLOW_TYPE,
} from '@/task-service/tasks/taskVocabulary';

/** The two kinds of return: against the order's picking job, or as a return job of its own. */
export const ESALES_RETURN_ENABLE_FLOW = {
  PICKING_JOB: 'PICKING_JOB',
  INWARDING_JOB: 'INWARDING_JOB',
} as const;
export type ESALES_RETURN_ENABLE_FLOW =
  (typeof ESALES_RETURN_ENABLE_FLOW)[keyof typeof ESALES_RETURN_ENABLE_FLOW];

/** Answer code of the task search: no task has the barcode, `suggested_tasks` are offered instead. */
export const NO_TASK_FOUND_BY_BARCODE = 5;
export const BOTTOM_TOAST_HIDING_TIME = 3000;
export const BOTTOM_HIDING_TIME_FOR_SR = 2000;
export const PREFIX_SEQUENCE_TEXT = '0';
export const DEFAULT_VERSION = 0;
export const DEFAULT_QUANTITY = 1;

type TimeStamp = number | string;

export interface SalesReturnJob {
  job_id: string;
  job_type?: JobType | null;
  job_state?: JobState | null;
  version?: number | null;
  created_at_time?: TimeStamp | null;
  job_payload?: {
    order_id?: string | null;
    attributes?: {
      de_name?: string | null;
      /** Present once the job is completed. */
      return_otp?: string | null;
      pigeonhole_number?: number | string | null;
      packaging_bag_lpn_ids?: string[] | null;
    } | null;
  } | null;
}

export interface SalesReturnInward {
  inward_results?: { qc_result?: { accepted_quantity?: number | null } | null }[] | null;
}

export interface SalesReturnTask {
  task_id: string;
  version?: number | null;
  task_state?: TaskState | null;
  task_payload?: {
    sku_id?: string | null;
    attributes?: {
      product_name?: string | null;
      variant?: string | null;
      image?: string | null;
      is_return_to_warehouse?: boolean | null;
    } | null;
    /** Only the first batch counts. */
    requested_batches?:
      | {
          batch_id?: string | null;
          expiry_date?: string | null;
          mrp?: { units?: number | string | null } | null;
        }[]
      | null;
    inwards?: SalesReturnInward[] | null;
  } | null;
}

/** An order whose return is recorded against its picking job. */
export interface ReturnOrderJob {
  orderJobId?: string | null;
  orderJobCreateTime?: TimeStamp | null;
  job_id?: string | null;
  id?: string | null;
  metadata?: {
    salesReturnScanningEnabled?: boolean | null;
    salesReturnState?: SALES_RETURN_STATE | null;
    returnPasscode?: string | null;
  } | null;
}

export type SalesReturnJobList = ApiResponseBody<SalesReturnJob[], { pickingJobs?: ReturnOrderJob[] | null }>;

/** One return job of a delivery executive. */
export interface DeHandshakeJob {
  jobId: string;
  attributes?: {
    isOtpAvailable?: boolean | null;
    otp?: string | null;
    missingOtpReason?: string | null;
  } | null;
}

export interface OrderScanningState {
  jobType: ESALES_RETURN_ENABLE_FLOW;
  isScanningEnabled: boolean;
  inwardingJobId: string;
  orderDate: TimeStamp;
}

/** One row of the return list. */
export interface SalesReturnHandshakeItem {
  returnPasscode: string;
  salesReturnState?: SALES_RETURN_STATE;
  salesReturnScanningEnabled: boolean;
  orderJobId: string;
  isInwadingJob: boolean;
  inwardingJobId: string;
  // For return jobs only.
  deName?: string;
  version?: number;
  inwardingJobState?: JobState;
  pigeonhole_number?: number | string;
  packaging_bag_lpn_ids?: string[];
}

export interface SalesReturnBatch {
  batch_id: string;
  expiry_date: string;
}

export interface SalesReturnItemData {
  sku_id: string;
  name: string;
  variant: string;
  images: string[];
  locationId: string;
  locationQRCode: string;
  quantity: number;
  price: string;
  description: string;
  barcode: string;
  expiryDate: string;
  availableQuantity: number;
  isReturnToWarehouse: boolean;
  taskId: string;
  // From tasks only.
  version?: number;
  batch?: SalesReturnBatch;
}

/** One item on the scanning screen. */
export interface SalesReturnItem {
  index: number;
  state: ActiveOrderItemState;
  itemProccessed: boolean;
  itemData: {
    itemId: string;
    locationQRCode: string;
    locationId: string;
    variant: string;
    storePrice: string;
    description: string;
    quantity: number;
    barcode: string[];
    isReturnToWarehouse: boolean;
    imageIds: string[];
    name: string;
  };
  itemId: string;
  taskId: string;
  version: number;
  batch: SalesReturnBatch;
}

/** Confirms one returned item of a return job. */
export interface SalesReturnTaskCompletion {
  task_id: string;
  version: number;
  job_id: string;
  task_state: typeof TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED;
  workflow_type: typeof WORKFLOW_TYPE.SALES_RETURN;
  task_type: typeof TaskType.TASK_TYPE_INWARDING;
  task_payload: {
    sku_id: string;
    inwards: {
      inward_results: { qc_result: { accepted_quantity: number }; batch: SalesReturnBatch }[];
    }[];
  };
}

export interface ScanThrottleConfig {
  /** Milliseconds. */
  itemScanThrottleDuration?: number;
  isItemScanThrottleEnabled?: boolean;
}

/** An order as the analytics of the return list name it. */
export interface ReturnOrderRef {
  orderId?: string;
  type: ESALES_RETURN_ENABLE_FLOW;
  jobId?: string;
}
