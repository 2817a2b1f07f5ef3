import type { LoaderTaskItem } from '@/task-service/tasks/taskTypes';

/** A part of a batch that was counted on its own. */
export interface ItemQcSubBatch {
  received: number;
  damaged: number;
  showDamaged: boolean;
}

/** What the item QC screen keeps beside each batch of its task, at the same position. */
export interface ItemQcBatchInput {
  /** Equal to the batch's `expiry_date`. */
  expDate: string;
  /** The batch expires too soon to be taken in. */
  isDateExpired: boolean;
  isDateInvalid: boolean;
  showDamagedInput: boolean;
  showMRPExceedError: boolean;
  showInvoicePriceExceedError: boolean;
  showDamagedExceedError: boolean;
  /** Empty when the batch was entered in one go. */
  batches: ItemQcSubBatch[];
}

/** The sections of the purchase-return summary. */
export type QcTag = 'damaged' | 'expired' | 'excess' | 'missing' | 'not_part_of_po';

export type TagWiseData = Record<QcTag, LoaderTaskItem[]>;

export interface TagWiseItems {
  /** In the order in which the sections are shown. */
  tagWiseData: TagWiseData;
  /** Every item once for each section that lists it. */
  totalSkus: LoaderTaskItem[];
}

export interface SkuMinimap {
  name: string;
  skuId: string;
  description: string;
  variant: string;
  quantity: string;
  imgUrl: string;
  /** The date on the label. */
  manufacturingDate: string;
  /** "EXP" or "PKG" */
  mrpType: string;
  isFreebieItem: boolean;
}

/** Where the units of a checked task go: back with the driver, to a manager, or into the racks. */
export interface RedOrangeGreenSummary {
  header: SkuMinimap;
  placeItems: SkuMinimap[];
  returnItems: SkuMinimap[];
  reviewItems: SkuMinimap[];
}
