import type { BatchDateType } from '@/core/texts/skuVocabulary';
import type { Received } from '@/core/utils/received';
import type {
  EInwardingQCMetaType,
  EInwardingTaskType,
  IFilterTagKey,
  ITaskAssignBy,
  TaskState,
  TaskType,
} from '@/task-service/tasks/taskVocabulary';

export interface SuggestedLocation {
  /** Aisle, rack and bin joined by "-". */
  id: string;
  qr_code: string;
  putaway_priority?: number | null;
  /** The loader chose this location. */
  user_added?: boolean | null;
  primary_fc_operation_type?: string | null;
  floor_level?: number | null;
}

/** The units of one batch that are booked so far. */
export interface BatchAggregatedQc {
  accepted_quantity?: number | null;
  damaged_quantity?: number | null;
  excess_quantity?: number | null;
  expired_quantity?: number | null;
  missing_quantity?: number | null;
}

export interface RequestedBatch {
  batch_id?: string | null;
  /** YYYY-MM-DD */
  expiry_date?: string | null;
  /** Units on the invoice. */
  quantity?: number | null;

  // Added on the device for batches with recorded units.
  returned_qty_of_batch?: number | null;
  received_qty_of_batch?: number | null;
  tag_title?: EInwardingQCMetaType | null;
}

/** What one LPN should bring of the SKU, and what was inwarded from it so far. */
export interface LpnInwardingDetail {
  id: string;
  expected_quantity?: number | null;
  accepted_quantity?: number | null;
  damaged_quantity?: number | null;
  expired_quantity?: number | null;
}

export interface QcTagDetails {
  tagTitle: EInwardingQCMetaType;
  qty: number;
}

export interface InwardingTotals {
  total_invoice_qty: number;
  total_received_qty: number;
  total_returned_qty: number;
  total_accepted_qty: number;
  total_excess_qty: number;
  total_damaged_qty: number;
  total_expired_qty: number;
  total_missing_qty: number;
}

export interface InwardingTaskPayload extends Received<Partial<InwardingTotals>> {
  sku_id?: string | null;
  attributes?: {
    image?: string | null;
    product_name?: string | null;
    variant?: string | null;
    /** Days. */
    effective_shelf_life?: number | null;
    /** Editable when absent; null means not editable. */
    expiry_date_editable?: boolean | null;
    /** The units of a batch that expires before this day are booked as expired, not as accepted. */
    inwarding_cut_off_date?: string | null;
    min_allowed_expiry_date?: string | null;
    expiry_type?: BatchDateType | null;
    max_allowed_input_quantity?: number | null;
    /** The LPN from which the task in hand is being inwarded. */
    in_progress_lpn?: string | null;
  } | null;
  max_pending_inwardable_quantity?: number | null;
  /** In visiting order; the first is the primary location. */
  suggested_locations?: SuggestedLocation[] | null;
  requested_batches?: RequestedBatch[] | null;
  batch_aggregated_qc?: Record<string, BatchAggregatedQc> | null;
  lpn_inwarding_details?: LpnInwardingDetail[] | null;
  /** Added on the device to tasks under review. */
  pending_review?: { tagDetails: QcTagDetails } | null;
}

/** The inwarding of one SKU. */
export interface InwardingTask {
  task_id: string;
  job_id: string;
  version: number;
  task_type: TaskType;
  /** Changes whenever somebody takes the task in hand. */
  start_time?: string | number | null;
  task_payload?: InwardingTaskPayload | null;
  /** Set when the loader has replaced the location: whether the SKU is mapped to the new one. */
  is_item_already_mapped_to_new_location?: boolean | null;
}

/** Tasks of one job, counted by their state. */
export type InwardingTaskSummary = Partial<Record<TaskState | 'TOTAL', number | null>>;

export interface LpnSummaryEntry {
  lpn_id: string;
  inwarding_started: boolean;
}

export interface InwardingLpnSummary {
  total_lpn_count?: number | null;
  started_lpn_count?: number | null;
  lpn_details?: LpnSummaryEntry[] | null;
  /** The loader may inward item by item instead. */
  enable_item_based_inwarding?: boolean | null;

  /** Added on the device: the job that the summary is about. */
  job_id?: string | null;
}

export interface InwardingQcResult extends Record<keyof BatchAggregatedQc, number> {
  /** Units counted at the location. */
  received_quantity?: number;
}

/** The input screen's settings of a batch; they travel with it to the task service. */
export interface BatchUiConfig {
  /** Which date the loader enters and sees. The stored one is always the expiry date. */
  date_type: BatchDateType;
  effectiveShelfLifeDays: number;
  isExpiryDateEditable: boolean;
  minAllowedExpDate: string;
  inwardingCutoffDate: string;
  isExpired: boolean;
  primaryFcOperationType: string;
  showDamage: boolean;
  showDatePicker: boolean;
  /** The input holds text, so that a 0 shows. */
  hasReceivedInputTouched: boolean;
  hasDamagedInputTouched: boolean;
  isUnCollapsed: boolean;
}

/** One batch of the ongoing task at one location: what the loader enters and what is sent. */
export interface InwardingBatch {
  batch: { batch_id: string; expiry_date: string };
  qc_result: InwardingQcResult;
  putaway_result: {
    location: { id: string; user_added: boolean };
    quantity_at_bin: number;
    quantity_at_safety_stock: number;
  };
  ui_config?: BatchUiConfig;
}

export interface InwardingLocationEntry {
  locationId: string;
  locationQrCode: string;
  unitsPlaced: number;
  unitsDamaged: number;
  /** Its input was saved. */
  isCompleted: boolean;
  userAdded: boolean;
  effectiveShelfLifeDays: number;
  isExpiryDateEditable: boolean;
  minAllowedExpDate: string;
  inwardingCutoffDate: string;
  dateType: BatchDateType;
  primaryFcOperationType: string;
  batches: InwardingBatch[];
  floor_level?: number | null;
}

/** What a manager reports of a batch: the change of each number of units. */
export interface ReviewedBatch {
  qc_result: BatchAggregatedQc;
  putaway_result: Record<string, never>;
  batch: Pick<RequestedBatch, 'batch_id' | 'expiry_date'>;
}

export interface InwardingTaskCompletePayload {
  task_id: string;
  version: number;
  task_type: EInwardingTaskType;
  task_payload: {
    sku_id: string;
    inwards: { inward_results: (InwardingBatch | ReviewedBatch)[]; lpn_id: string }[];
  };
}

export interface AssignInwardingTaskRequest {
  job_id: string;
  /** The scanned barcode or the task's id. */
  id: string;
  assign_by_type: ITaskAssignBy;
  version?: number;
  filterByTags?: Partial<Record<IFilterTagKey, string>>;
  task_type?: EInwardingTaskType;
}

/** A task inwarded under this LPN was completed. */
export interface OngoingLpnStatus {
  currentScannedLPNId: string;
  isPuwayComplete: boolean;
}

/** Units that an LPN still expects, and those entered for it. */
export interface LpnQuantityMismatch {
  expectedQuantity: number;
  currentInwardQuantity: number;
}

/** Units that go back to the vendor, by their date. */
export interface ExcessDateGroup {
  /** YYYY-MM-DD, as on the packs. */
  date: string;
  dateType: BatchDateType;
  qty: number;
  imageId: string;
}
