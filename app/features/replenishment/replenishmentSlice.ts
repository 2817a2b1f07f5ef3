import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import { mergeAnswer } from '@/core/utils/received';
import { isSameData } from '@/core/utils/unchangedRecords';
import { TaskState } from '@/task-service/tasks/taskVocabulary';
import { isPartiallyCompletedReplenishmentTask } from './replenishmentRules';
import {
  EInventoryAdjustmentDeviationReason,
  EInventoryAdjustmentDeviationReasonMapping,
  EReplenishmentTaskState,
  type LessQtyReason,
  type OngoingReplenishmentTask,
  type ReplenishmentTask,
} from './types';

export interface ReplenishmentState {
  /**
   * The replenishment task to work on. Another one takes its place only if that opens by itself, or if the
   * active jobs list others but not this one.
   */
  ongoingTask: OngoingReplenishmentTask | null;
  /** The task that opened by itself last. It must not do so again. */
  acknowledgedTaskId: string | null;
  /** The task that opened by itself before that one. */
  previousAcknowledgedTaskId: string | null;
}

export const ReplenishmentFlowStore: ReplenishmentState = {
  ongoingTask: null,
  acknowledgedTaskId: null,
  previousAcknowledgedTaskId: null,
};

const NO_REASON = EInventoryAdjustmentDeviationReason.INVENTORY_ADJUSTMENT_DEVIATION_REASON_INVALID;

const withFreshProgress = (task: ReplenishmentTask): OngoingReplenishmentTask => ({
  ...task,
  userActions: {
    quantity: 0,
    reasonForLessQty: NO_REASON,
    state: isPartiallyCompletedReplenishmentTask(task)
      ? EReplenishmentTaskState.SOURCE_LOCATION_SCANNED
      : EReplenishmentTaskState.PENDING,
  },
});

/** The active jobs are polled while the picker works: the same task again must not undo the progress. */
function refreshed(held: OngoingReplenishmentTask | null | undefined, task: ReplenishmentTask) {
  if (held?.task_id !== task.task_id || held.version !== task.version) return withFreshProgress(task);
  const next = { ...task, userActions: held.userActions };
  return isSameData(held, next) ? held : next;
}

/** A quantity that the server has booked is never sent again, so it must not change. */
const isQuantityOpen = (task: OngoingReplenishmentTask | null): task is OngoingReplenishmentTask =>
  task !== null && !isPartiallyCompletedReplenishmentTask(task);

const replenishmentSlice = createSlice({
  name: 'Replenishment',
  initialState: ReplenishmentFlowStore,
  reducers: {
    addAcknowledgedTaskId: (state, { payload }: PayloadAction<string>) => {
      state.previousAcknowledgedTaskId = state.acknowledgedTaskId;
      state.acknowledgedTaskId = payload;
    },
    /** Stores a task of the active jobs. */
    addTask: (state, { payload }: PayloadAction<ReplenishmentTask>) => {
      state.ongoingTask = refreshed(original(state)?.ongoingTask, payload);
    },
    /** Stores the copy that came with a refusal: the picker starts again, unless the task is over. */
    restartTask: (state, { payload }: PayloadAction<ReplenishmentTask>) => {
      if (state.ongoingTask?.task_id !== payload.task_id) return;
      const task = mergeAnswer(state.ongoingTask, payload);
      state.ongoingTask = task.task_state === TaskState.TASK_STATE_COMPLETED ? null : withFreshProgress(task);
    },
    /**
     * Enters a movement that the server has booked. That may be one of an earlier try, so the server's
     * quantity counts. Only the completion of the task is left.
     */
    setInventoryMoved: (
      { ongoingTask },
      { payload }: PayloadAction<{ taskId: string; moved?: Partial<ReplenishmentTask> | null }>,
    ) => {
      if (ongoingTask?.task_id !== payload.taskId) return;
      const { version, task_payload } = payload.moved ?? {};
      ongoingTask.version = version;
      ongoingTask.userActions.quantity =
        task_payload?.inventory_movements?.[0]?.batch?.quantity ?? ongoingTask.userActions.quantity;
      ongoingTask.task_state = TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED;
    },
    setSourceLocationScanned: ({ ongoingTask }) => {
      if (ongoingTask) ongoingTask.userActions.state = EReplenishmentTaskState.SOURCE_LOCATION_SCANNED;
    },
    setSourceItemScanned: (
      { ongoingTask },
      { payload }: PayloadAction<{ quantity: number; reason: LessQtyReason }>,
    ) => {
      if (!isQuantityOpen(ongoingTask)) return;
      ongoingTask.userActions = {
        quantity: payload.quantity,
        reasonForLessQty: EInventoryAdjustmentDeviationReasonMapping[payload.reason],
        state: EReplenishmentTaskState.SOURCE_ITEM_SCANNED,
      };
    },
    undoItemScanningState: ({ ongoingTask }) => {
      if (!isQuantityOpen(ongoingTask)) return;
      ongoingTask.userActions = {
        quantity: 0,
        reasonForLessQty: NO_REASON,
        state: EReplenishmentTaskState.SOURCE_LOCATION_SCANNED,
      };
    },
    clearTask: (state) => {
      state.ongoingTask = null;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(ActionTypes.CLEAR_ALL, () => ReplenishmentFlowStore);
  },
});

export const ReplenishmentFlowSliceAction = replenishmentSlice.actions;
export default replenishmentSlice.reducer;
