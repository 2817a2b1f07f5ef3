import type { BatchDateType, SkuItemType } from '@/core/texts/skuVocabulary';
import type { InwardingType, SPType, TaskState, TaskType } from './taskVocabulary';

/** Counts of units. The task's aggregate sums up its items, but its `total_quantity` is the billed number. */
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
  capacity?: number | null;
  rank?: number | null;
  location_reservation_id?: string | null;

  // Added on the device during a put-away.
  quantity_at_bin?: number | null;
  quantity_at_safety_stock?: number | null;
  damaged?: number | null;
  pilferage?: number | null;
  reason?: string | null;
  is_processed?: boolean | null;
  /** The bin that the loader chose in place of the suggested one. */
  user_added_putaway_location?: boolean | null;
}

export interface EditableFields {
  is_expiry_date_editable: boolean;
  is_invoice_price_editable: boolean;
  is_mrp_editable: boolean;
}

/** One item of a task. In item QC and put-away it is one batch, so a SKU can appear several times. */
export interface LoaderTaskItem {
  sku_id: string;
  name: string;
  description?: string | null;
  variant: string | null;
  images?: string[] | null;
  barcode?: string[] | null;
  /** MRP of one unit. */
  price?: number | null;
  invoice_price?: number | null;
  catalog_price?: number | null;
  sp_type?: SPType | null;
  total_quantity?: number | null;
  /** YYYY-MM-DD, or empty while it is not known. */
  expiry_date: string | null;
  date_type?: BatchDateType | '' | null;
  shelf_life_days?: number | null;
  meta?: { expiry_date_delta?: number | string | null } | null;
  /** Without this record, the expiry date, the invoice price and the MRP can all be edited. */
  editable_fields?: EditableFields | null;
  item_type?: SkuItemType | null;
  is_not_part_of_po?: boolean | null;
  perishable?: boolean | null;
  inventory_qc_meta?: InventoryQcMeta | null;
  primary_location?: TaskLocation | null;
  alternate_location?: TaskLocation[] | null;
  batch_id?: string | null;
  sku_comb?: string | null;

  // Added on the device.
  /** MRPs known for the batch's expiry date. */
  price_list?: number[] | null;
  sellable_shelf_life_days?: number | null;
  /** A batch that expires fewer days than this after the task's start counts as expired. */
  inwarding_cutoff?: number | null;
  overridePrimaryLocation?: boolean | null;
  isItemAlreadyMappedToNewLocation?: boolean | null;
}

export interface TaskMetaQc {
  inventory_qc_meta_aggregate?: InventoryQcMeta | null;
}

/** A task of the task service. `Payload` is the part that inwarding, returns, counts and replenishment define. */
export interface LoaderTask<Payload = unknown> {
  task_id: string;
  job_id: string;
  task_type: TaskType;
  task_state: TaskState;
  /** Sent back with a change, so that the service can refuse it if the task has changed meanwhile. */
  version: number;
  total_units?: number | null;
  created_at_time?: string | number | null;
  start_time?: string | number | null;
  updated_at_time?: string | number | null;
  end_time?: string | number | null;
  inwarding_type?: InwardingType | null;
  store_id?: string | null;
  /** Filled once the item was sent for put-away. */
  identifier?: string | null;
  is_not_part_of_po?: boolean | null;
  po_number?: string | null;
  invoice_id?: string | null;
  task_info?: { sku_info?: LoaderTaskItem[] | null; task_meta_qc?: TaskMetaQc | null } | null;
  task_payload?: Payload | null;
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
