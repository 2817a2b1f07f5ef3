import type { BatchDateType } from '@/core/texts/skuVocabulary';
import type { LoaderTask, LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import type { InputTypeKey } from '@/task-service/tasks/taskVocabulary';
import type { ItemQcBatchInput, ItemQcSubBatch } from '../qcTypes';

/** A further quantity line of a batch. */
export type SubBatchInput = ItemQcSubBatch;

export interface SkuMappingConfigEntry extends ItemQcBatchInput {
  /** Names the batch while those above it come and go. */
  key: string;
  /** The MRP of its date is being looked up. */
  isMrpPending: boolean;
  /** The lookup gave no MRP for a date that can't be changed. */
  isMrpMissing: boolean;
  /** What can be entered even where it is locked: the batch came without it, or its date was refused. */
  unlocked: Record<'date' | 'mrp' | 'cost', boolean>;
}

/** What the worker has entered: the task's batches, and a row for each at the same position. */
export interface QcForm {
  task: LoaderTask;
  rows: SkuMappingConfigEntry[];
}

/** In place of the position of the batch whose known MRPs are shown. */
export const NO_DROP_DOWN = -1;

export interface DateTypeSheetState {
  isVisible: boolean;
  value?: LoaderTaskItem['date_type'];
  /** The batch's position. */
  id: number;
}

/** What can be done to the batch at a position. `part` is the position of one of its further quantity lines. */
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
