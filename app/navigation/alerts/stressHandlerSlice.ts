import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import { EStressHandlerSeverity, type PodStressData } from './stressTypes';

const initialStressHandlerState: PodStressData = {
  lastNotificationTime: Date.now(),
  severity: EStressHandlerSeverity.HIGH,
  activePickers: 0,
  stress: 0,
  storeServiceable: true,
};

const stressHandlerSlice = createSlice({
  name: 'stressHandlerSlice',
  initialState: initialStressHandlerState,
  reducers: {
    // Always a new record, also with the same figures: the top bar's age counts from the latest alert.
    updateStressHandlerData: (state, { payload }: PayloadAction<PodStressData>) => ({ ...state, ...payload }),
  },
  extraReducers: (builder) => {
    builder.addCase(ActionTypes.CLEAR_ALL, () => initialStressHandlerState);
  },
});

export const { updateStressHandlerData } = stressHandlerSlice.actions;
export default stressHandlerSlice.reducer;
