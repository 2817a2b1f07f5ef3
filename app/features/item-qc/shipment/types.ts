import type { ItemQcBatchInput, ItemQcSubBatch } from '@/features/loader/qcTypes';
import type { LoaderTask } from '@/features/loader/taskTypes';

/** A further quantity line of a batch. */
export type SubBatchInput = ItemQcSubBatch;

export interface SkuMappingConfigEntry extends ItemQcBatchInput {
  /** Names the batch while those above it come and go. */
  key: string;
  /** A date was picked, and no MRP has come for it yet. */
  isMrpPending: boolean;
}

/** What the worker has entered: the task's batches, and a row for each at the same position. */
export interface QcForm {
  task: LoaderTask;
  rows: SkuMappingConfigEntry[];
}
