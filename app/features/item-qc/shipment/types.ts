import type { BatchDateType } from '@/core/texts/skuVocabulary';
import type { LoaderTask, LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import type { InputTypeKey } from '@/task-service/tasks/taskVocabulary';
import type { ItemQcBatchInput, ItemQcSubBatch } from '../qcTypes';

/** A further quantity line of a batch. */
export type SubBatchInput = ItemQcSubBatch;

export interface SkuMappingConfigEntry extends ItemQcBatchInput {
  /** Identifies the batch, whose position changes when a batch above it is removed. */
  key: string;
  /** The MRP of its date is being looked up. */
  isMrpPending: boolean;
  /** The lookup gave no MRP for a date that the task locks. */
  isMrpMissing: boolean;
  /**
   * Fields that can be edited although the task or the store locks them: those that came empty, and the date
   * if it was wrong or the worker has added the batch himself. An MRP that came empty is locked again once a
   * lookup has found some.
   */
  unlocked: Record<'date' | 'mrp' | 'cost', boolean>;
}

/** What the worker has entered: the task's batches, and a row for each at the same position. */
export interface QcForm {
  task: LoaderTask;
  rows: SkuMappingConfigEntry[];
}

/** Stands for "none" where the position of the batch with an open list of MRPs is kept. */
export const NO_DROP_DOWN = -1;

export interface DateTypeSheetState {
  isVisible: boolean;
  value?: LoaderTaskItem['date_type'];
  /** The batch's position. */
  id: number;
}

/**
 * What the worker can change in one batch. `position` is the batch's place in the list, `part` the place of
 * an `ItemQcSubBatch` inside it.
 */
export interface BatchEdits {
  showDatepicker: (
    position: number,
    expiry: string,
    dateType: BatchDateType | undefined,
    shelfLife: number,
    delta: number,
  ) => void;
  setShowBottomSheetConfirmation: (sheet: DateTypeSheetState) => void;
  setMrpDropdownId: (position: number) => void;
  lookUpMrpAgain: (position: number) => void;
  setSelectedMrpFromDropdown: (mrp: number, prices: number[], position: number) => void;
  onTextInputChange: (skuId: string, position: number, input: InputTypeKey, text: string) => void;
  onShowUnitsDamagedClick: (skuId: string, position: number) => void;
  onRemoveSkuBatch: (skuId: string, position: number) => void;
  addToThisBatch: (position: number) => void;
  mergeSubBatches: (position: number) => void;
  onInputChangeWithinBatch: (position: number, part: number, text: string, isDamaged: boolean) => void;
  showDamagedInputWithinBatch: (position: number, part: number) => void;
}
