import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import { mergeAnswer } from '@/core/utils/received';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import type { ReturnOrderJob, SalesReturnJob } from './types';

export interface SalesReturnState {
  /** Orders whose return is recorded against their picking job. */
  historyData: ReturnOrderJob[] | null;
  isLoading: boolean;
  isError: boolean;
  errorMsg: string;
  /** A load has ended at least once, well or not. */
  isLoaded: boolean;
  salesReturnInwardingJobs: SalesReturnJob[];
  /** The return job that this device completed last. The server's list may hold it no longer. */
  savedJob: SalesReturnJob | null;
}

export const salesReturnStore: SalesReturnState = {
  historyData: null,
  isLoading: false,
  isError: false,
  errorMsg: '',
  isLoaded: false,
  salesReturnInwardingJobs: [],
  savedJob: null,
};

function endLoading(state: SalesReturnState, isError: boolean) {
  state.isLoading = false;
  state.isLoaded = true;
  state.isError = isError;
}

// A logout leaves this part as it is; the setup of a manager clears the saved job.
const salesReturnSlice = createSlice({
  name: 'salesReturnSlice',
  initialState: salesReturnStore,
  reducers: {
    initializeLoading: (state) => {
      state.isLoading = true;
    },
    initializeError: (state, { payload }: PayloadAction<string>) => {
      endLoading(state, true);
      state.errorMsg = payload;
    },
    setHistoryData: (state, { payload }: PayloadAction<ReturnOrderJob[]>) => {
      const held = original(state)?.historyData ?? [];
      endLoading(state, false);
      state.historyData = keepUnchangedRecords(held, payload, (job) => job.orderJobId);
    },
    updateInwardingList: (state, { payload }: PayloadAction<SalesReturnJob[]>) => {
      const held = original(state)?.salesReturnInwardingJobs ?? [];
      endLoading(state, false);
      state.salesReturnInwardingJobs = keepUnchangedRecords(held, payload, (job) => job.job_id);
    },
    updatedSavedJob: (state, { payload }: PayloadAction<SalesReturnJob | null | undefined>) => {
      if (!payload?.job_id) return;
      const listed = state.salesReturnInwardingJobs.find(({ job_id }) => job_id === payload.job_id);
      state.savedJob = mergeAnswer(listed, payload);
    },
    removeSavedJob: (state) => {
      state.savedJob = null;
    },
  },
});

export const salesReturnSliceAction = salesReturnSlice.actions;
export default salesReturnSlice.reducer;
