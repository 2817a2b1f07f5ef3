import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import { type CycleCountTask, EAuditTaskType } from './types';

export interface CycleCountState {
  /** The tasks of the job whose item list was fetched last. */
  taskList: CycleCountTask[];
  isCycleCountEnabled: boolean;
  /** The store lets the worker choose between batch audit and quantity audit. */
  isBatchAuditFlowEnabled: boolean;
  userSelectedAuditTaskType: EAuditTaskType;
}

export const DEFAULT_ENABLED_FOR_CYCLE_COUNT_V0 = false;
export const DEFAULT_ENABLED_FOR_BATCH_CYCLE_COUNT = false;

export const cycleCountInitState: CycleCountState = {
  taskList: [],
  isCycleCountEnabled: DEFAULT_ENABLED_FOR_CYCLE_COUNT_V0,
  isBatchAuditFlowEnabled: DEFAULT_ENABLED_FOR_BATCH_CYCLE_COUNT,
  userSelectedAuditTaskType: EAuditTaskType.NONE,
};

type CycleCountConfig = Pick<CycleCountState, 'isCycleCountEnabled' | 'isBatchAuditFlowEnabled'>;

export const cycleCountSlice = createSlice({
  name: 'cycleCount',
  initialState: cycleCountInitState,
  reducers: {
    updateTaskList: (state, { payload }: PayloadAction<CycleCountTask[]>) => {
      const held = original(state)?.taskList ?? [];
      state.taskList = keepUnchangedRecords(held, payload, (task) => task.task_id);
    },
    addCycleCountConfig: (state, { payload }: PayloadAction<CycleCountConfig>) => {
      state.isCycleCountEnabled = payload.isCycleCountEnabled;
      state.isBatchAuditFlowEnabled = payload.isBatchAuditFlowEnabled;
    },
    updateAuditTaskTypeSelection: (state, { payload }: PayloadAction<EAuditTaskType>) => {
      state.userSelectedAuditTaskType = payload;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(ActionTypes.CLEAR_ALL, () => cycleCountInitState);
  },
});

export const CycleCountSliceAction = cycleCountSlice.actions;
export default cycleCountSlice.reducer;
