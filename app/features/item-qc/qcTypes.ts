import type { LoaderTaskItem } from '@/task-service/tasks/taskTypes';

/** A part of a batch that was counted on its own. */
export interface ItemQcSubBatch {
  received: number;
  damaged: number;
  showDamaged: boolean;
}

/** What the item QC screen keeps beside each batch of its task, at the same position. */
export interface ItemQcBatchInput {
  /** The batch's `expiry_date`. Stays when that is emptied because a lookup found no MRP for it. */
  expDate: string;
  /** The batch expires too soon to be taken in. Says nothing while the batch has no date. */
  isDateExpired: boolean;
  isDateInvalid: boolean;
  showDamagedInput: boolean;
  showMRPExceedError: boolean;
  showInvoicePriceExceedError: boolean;
  showDamagedExceedError: boolean;
  /** Further quantity lines that the worker has added to the batch, and not yet saved into its own counts. */
  batches: ItemQcSubBatch[];
}

/** The sections of the purchase-return summary. `excess` stays empty: it needs no purchase return. */
export type QcTag = 'damaged' | 'expired' | 'excess' | 'missing' | 'not_part_of_po';

export type TagWiseData = Record<QcTag, LoaderTaskItem[]>;

export interface TagWiseItems {
  /** In the order in which the sections are shown. */
  tagWiseData: TagWiseData;
  /** The items of all sections. One that is in two sections is here twice. */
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
