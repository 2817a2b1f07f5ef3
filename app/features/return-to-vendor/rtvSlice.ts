import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import type { RTVTask } from './types';

export interface RTVState {
  /** The task assigned to the loader and not yet recorded. */
  ongoingTask: RTVTask | null;
  rtvInvoiceGeneratedScreenTimerMs: number;
}

const rtvInitState: RTVState = { ongoingTask: null, rtvInvoiceGeneratedScreenTimerMs: 8000 };

const rtvSlice = createSlice({
  name: 'rtvSlice',
  initialState: rtvInitState,
  reducers: {
    addOnGoingTask: (state, { payload }: PayloadAction<RTVTask | null | undefined>) => {
      state.ongoingTask = payload ?? null;
    },
    clearOngoingTask: (state) => {
      state.ongoingTask = null;
    },
    addRTVInvoiceGeneratedScreenTimerMs: (state, { payload }: PayloadAction<number>) => {
      state.rtvInvoiceGeneratedScreenTimerMs = payload;
    },
  },
  extraReducers: (builder) => {
    builder.addCase(ActionTypes.CLEAR_ALL, () => rtvInitState);
  },
});

export const RTVSliceAction = rtvSlice.actions;
export default rtvSlice.reducer;
