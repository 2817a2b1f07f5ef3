import type {
  BatchDateType,
  EInwardingQCMetaType,
  EInwardingTaskType,
  IFilterTagKey,
  ITaskAssignBy,
  TaskState,
  TaskType,
} from '@/features/loader/taskVocabulary';

export interface SuggestedLocation {
  /** Aisle, rack and bin joined by "-". */
  id: string;
  qr_code: string;
  putaway_priority?: number;
  /** The loader chose this location. */
  user_added?: boolean;
  primary_fc_operation_type?: string;
  floor_level?: number | null;
}

/** What earlier inwards of the task recorded for one batch. */
export interface BatchAggregatedQc {
  accepted_quantity?: number;
  damaged_quantity?: number;
  excess_quantity?: number;
  expired_quantity?: number;
  missing_quantity?: number;
}

export interface RequestedBatch {
  batch_id?: string;
  /** YYYY-MM-DD */
  expiry_date?: string;
  /** Units on the invoice. */
  quantity?: number;

  // Added on the device for batches with recorded units.
  returned_qty_of_batch?: number;
  received_qty_of_batch?: number;
  tag_title?: EInwardingQCMetaType;
}

/** What one LPN should bring of the SKU, and what was inwarded from it so far. */
export interface LpnInwardingDetail {
  id: string;
  expected_quantity?: number;
  accepted_quantity?: number;
  damaged_quantity?: number;
  expired_quantity?: number;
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

export interface InwardingTaskPayload extends Partial<InwardingTotals> {
  sku_id?: string;
  attributes?: {
    image?: string;
    product_name?: string;
    variant?: string;
    /** Days. */
    effective_shelf_life?: number;
    /** Editable when absent; null means not editable. */
    expiry_date_editable?: boolean | null;
    /** A batch that expires before this day is refused. */
    inwarding_cut_off_date?: string;
    min_allowed_expiry_date?: string;
    expiry_type?: BatchDateType;
    max_allowed_input_quantity?: number;
    /** The LPN under which a resumed task was being inwarded. */
    in_progress_lpn?: string;
  };
  max_pending_inwardable_quantity?: number;
  /** In visiting order; the first is the primary location. */
  suggested_locations?: SuggestedLocation[];
  requested_batches?: RequestedBatch[];
  batch_aggregated_qc?: Record<string, BatchAggregatedQc>;
  lpn_inwarding_details?: LpnInwardingDetail[];
  /** Added on the device to tasks under review. */
  pending_review?: { tagDetails: QcTagDetails };
}

/** The inwarding of one SKU. */
export interface InwardingTask {
  task_id: string;
  job_id: string;
  version: number;
  task_type: TaskType;
  task_payload?: InwardingTaskPayload;
  /** Set when the loader replaced the location: whether the SKU was already mapped to the new one. */
  is_item_already_mapped_to_new_location?: boolean;
}

/** Tasks of one job, counted by their state. */
export type InwardingTaskSummary = Partial<Record<TaskState | 'TOTAL', number>>;

export interface LpnSummaryEntry {
  lpn_id: string;
  inwarding_started: boolean;
}

export interface InwardingLpnSummary {
  total_lpn_count?: number;
  started_lpn_count?: number;
  lpn_details?: LpnSummaryEntry[];
  /** The loader may inward item by item instead. */
  enable_item_based_inwarding?: boolean;

  /** Added on the device: the job that the summary is about. */
  job_id?: string;
}

export interface InwardingQcResult extends Required<BatchAggregatedQc> {
  /** Units counted at the location. */
  received_quantity?: number;
}

/** The input screen's settings of a batch; they travel with it to the task service. */
export interface BatchUiConfig {
  /** The date that the loader enters and sees; the stored one is always the expiry date. */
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
