import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import { isSameData, keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import { isBegunAnew } from '@/task-service/tasks/taskRules';
import { createOngoingTaskInwards, getSkuInwardableQty, updateOngoingTaskLocation } from './inwardingRules';
import type {
  BatchAggregatedQc,
  InwardingLocationEntry,
  InwardingLpnSummary,
  InwardingTask,
  InwardingTaskSummary,
  OngoingLpnStatus,
} from './types';

export interface InwardingState {
  taskSummary: InwardingTaskSummary | null;
  lpnSummary: InwardingLpnSummary | null;
  ongoingTask: InwardingTask | null;
  /** The ongoing task's locations in visiting order. */
  ongoingTaskInwards: InwardingLocationEntry[];
  /** Units of the ongoing task that may still be inwarded. */
  remainingInwardableQty: number;
  pendingReview: InwardingTask[];
  pendingInwarding: InwardingTask[];
  completed: InwardingTask[];
  /** The batch whose disposition a manager has opened, by its id. */
  activeBatchDetails: Record<string, BatchAggregatedQc>;
  onGoingLPNStatus: OngoingLpnStatus | null;
}

export const inwardingInitState: InwardingState = {
  taskSummary: null,
  lpnSummary: null,
  ongoingTask: null,
  ongoingTaskInwards: [],
  remainingInwardableQty: 0,
  pendingReview: [],
  pendingInwarding: [],
  completed: [],
  activeBatchDetails: {},
  onGoingLPNStatus: null,
};

const replaceTasks =
  (list: 'pendingReview' | 'pendingInwarding' | 'completed') =>
  (state: InwardingState, { payload }: PayloadAction<InwardingTask[]>) => {
    state[list] = keepUnchangedRecords(original(state)?.[list] ?? [], payload, (task) => task.task_id);
  };

function clearTaskLists(state: InwardingState) {
  state.pendingReview = [];
  state.pendingInwarding = [];
  state.completed = [];
}

const inwardingSlice = createSlice({
  name: 'inwardingSlice',
  initialState: inwardingInitState,
  reducers: {
    addTaskSummary: (state, { payload }: PayloadAction<InwardingTaskSummary>) => {
      state.taskSummary = payload;
    },
    addLpnSummary: (state, { payload }: PayloadAction<InwardingLpnSummary>) => {
      state.lpnSummary = payload;
    },
    clearTaskSummary: (state) => {
      state.taskSummary = null;
    },
    addOngoingTask: (state, { payload }: PayloadAction<InwardingTask | null>) => {
      state.ongoingTask = payload;
      state.ongoingTaskInwards = [createOngoingTaskInwards(payload)];
      state.remainingInwardableQty = getSkuInwardableQty(payload);
    },
    /**
     * Takes over the task's new version, so that what was entered can be sent again. Not if somebody else has
     * begun the task, nor if units were booked meanwhile: these may be the ones that were entered.
     */
    takeChangedTask: (state, { payload: changed }: PayloadAction<InwardingTask>) => {
      const { ongoingTask: task } = state;
      if (task?.task_id !== changed.task_id || isBegunAnew(task, changed)) return;
      const bookedOf = ({ task_payload }: InwardingTask) => task_payload?.batch_aggregated_qc;
      if (isSameData(bookedOf(changed) ?? {}, bookedOf(task) ?? {})) task.version = changed.version;
    },
    clearOngoingTask: (state) => {
      state.ongoingTask = null;
      state.ongoingTaskInwards = [];
    },
    addPendingReviewTasks: replaceTasks('pendingReview'),
    addPendingInwardingTasks: replaceTasks('pendingInwarding'),
    addCompletedTasks: replaceTasks('completed'),
    /** The LPN summary and the remaining quantity stay. */
    clearInwardingState: (state) => {
      state.taskSummary = null;
      state.ongoingTask = null;
      state.ongoingTaskInwards = [];
      clearTaskLists(state);
      state.activeBatchDetails = {};
      state.onGoingLPNStatus = null;
    },
    clearTaskList: clearTaskLists,
    updateOngoingInwardingTaskWithQty: (
      state,
      { payload }: PayloadAction<Pick<InwardingState, 'ongoingTaskInwards' | 'remainingInwardableQty'>>,
    ) => {
      state.ongoingTaskInwards = payload.ongoingTaskInwards;
      state.remainingInwardableQty = payload.remainingInwardableQty;
    },
    /** What was entered at the former locations is dropped. */
    updateOngoingInwardingTaskLocation: (
      state,
      {
        payload,
      }: PayloadAction<{
        locationId: string;
        locationQrCode: string;
        primaryFcOperationType: string;
        isItemAlreadyMappedToNewLocation: boolean;
      }>,
    ) => {
      if (!state.ongoingTask) return;
      const task = updateOngoingTaskLocation(
        state.ongoingTask,
        payload.locationId,
        payload.locationQrCode,
        payload.primaryFcOperationType,
        payload.isItemAlreadyMappedToNewLocation,
      );
      state.ongoingTask = task;
      state.ongoingTaskInwards = [createOngoingTaskInwards(task)];
    },
    /** Remembers that the SKU is mapped to the chosen location, so that another try doesn't map it again. */
    markItemMapped: (state, { payload: taskId }: PayloadAction<string | undefined>) => {
      const { ongoingTask: task } = state;
      if (task && task.task_id === taskId) task.is_item_already_mapped_to_new_location = true;
    },
    updateActiveBatchDetails: (state, { payload }: PayloadAction<InwardingState['activeBatchDetails']>) => {
      state.activeBatchDetails = payload;
    },
    addLocation: (state, { payload }: PayloadAction<InwardingLocationEntry>) => {
      state.ongoingTaskInwards.push(payload);
    },
    markedItemPutwayOnLPN: (state, { payload }: PayloadAction<string>) => {
      state.onGoingLPNStatus = { currentScannedLPNId: payload, isPuwayComplete: true };
    },
    resetLPNScannedStatus: (state) => {
      state.onGoingLPNStatus = null;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(ActionTypes.CLEAR_ALL, () => inwardingInitState);
  },
});

export const InwardingSliceAction = inwardingSlice.actions;
export default inwardingSlice.reducer;
