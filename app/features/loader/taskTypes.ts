import type {
  BatchDateType,
  InwardingType,
  SkuItemType,
  SPType,
  TaskState,
  TaskType,
} from './taskVocabulary';

/** Counts of units. The task's aggregate holds the sums over its items, but for `total_quantity`. */
export interface InventoryQcMeta {
  total_quantity: number;
  received: number;
  good_to_go: number;
  damaged: number;
  expired: number;
  missing: number;
  excess: number;
  /** Units beyond what the purchase order still allows. */
  excess_pr: number;
}

export interface TaskLocation {
  /** Aisle, rack and bin joined by "-". */
  location_id: string;
  location_qr_code: string;
  /** Units of this SKU that the bin can take. */
  capacity?: number;
  rank?: number;
  location_reservation_id?: string;

  // Added on the device during a put-away.
  quantity_at_bin?: number;
  quantity_at_safety_stock?: number;
  damaged?: number;
  pilferage?: number;
  reason?: string;
  is_processed?: boolean;
  /** The bin that the loader chose in place of the suggested one. */
  user_added_putaway_location?: boolean;
}

export interface EditableFields {
  is_expiry_date_editable: boolean;
  is_invoice_price_editable: boolean;
  is_mrp_editable: boolean;
}

/** One item of a task; in item QC one batch, so that a SKU can appear several times. */
export interface LoaderTaskItem {
  sku_id: string;
  name: string;
  description?: string;
  variant: string;
  images?: string[];
  barcode?: string[];
  /** MRP of one unit. */
  price?: number;
  invoice_price?: number;
  catalog_price?: number;
  sp_type?: SPType;
  total_quantity?: number;
  /** YYYY-MM-DD, or empty while it is not known. */
  expiry_date: string;
  date_type?: BatchDateType;
  shelf_life_days?: number;
  meta?: { expiry_date_delta?: number | string };
  /** All fields are editable when absent. */
  editable_fields?: EditableFields;
  item_type?: SkuItemType;
  is_not_part_of_po?: boolean;
  perishable?: boolean;
  inventory_qc_meta?: InventoryQcMeta;
  primary_location?: TaskLocation;
  alternate_location?: TaskLocation[];
  batch_id?: string;
  sku_comb?: string;

  // Added on the device.
  /** MRPs known for the batch's expiry date. */
  price_list?: number[];
  sellable_shelf_life_days?: number;
  /** A batch that expires fewer days than this after the task's start is refused. */
  inwarding_cutoff?: number;
  overridePrimaryLocation?: boolean;
  isItemAlreadyMappedToNewLocation?: boolean;
}

export interface TaskMetaQc {
  inventory_qc_meta_aggregate?: InventoryQcMeta;
}

/** A task of the task service. `Payload` is the part that inwarding, returns, counts and replenishment define. */
export interface LoaderTask<Payload = unknown> {
  task_id: string;
  job_id: string;
  task_type: TaskType;
  task_state: TaskState;
  /** Sent back with every change, so that the service can refuse a stale one. */
  version: number;
  total_units?: number;
  created_at_time?: string | number;
  start_time?: string | number;
  updated_at_time?: string | number;
  end_time?: string | number;
  inwarding_type?: InwardingType;
  store_id?: string;
  /** Filled once the item was sent for put-away. */
  identifier?: string;
  is_not_part_of_po?: boolean;
  po_number?: string;
  invoice_id?: string;
  task_info?: { sku_info?: LoaderTaskItem[]; task_meta_qc?: TaskMetaQc };
  task_payload?: Payload;
}

/** An item as the put-away lists hold it. */
export interface ScannedPutAwayItem extends LoaderTaskItem {
  /** Bin, SKU and position in the task joined by ",", so that two batches in one bin stay apart. */
  sku_id: string;
  /** The item's own `sku_id`. */
  copyFromSkuId: string;
  originalTotalQuantity: number;
  isPlacedItem: boolean;
  primary_location: TaskLocation;
  alternate_location: TaskLocation[];
  images: string[];
  barcode: string[];
}
