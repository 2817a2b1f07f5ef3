import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import { EFlexHanderSeverity, type FlexHandlerData } from './stressTypes';

export const initialFlexHandlerState: FlexHandlerData = {
  lastNotificationTime: Date.now(),
  mfrOrderCount: 0,
  severity: EFlexHanderSeverity.HIGH,
  deCount: 0,
};

const flexHandlerSlice = createSlice({
  name: 'flexHandlerSlice',
  initialState: initialFlexHandlerState,
  reducers: {
    // Always a new record, also with the same figures: the top bar's age counts from the latest alert.
    updateFlexHandlerData: (state, { payload }: PayloadAction<FlexHandlerData>) => ({ ...state, ...payload }),
  },
  extraReducers: (builder) => {
    builder.addCase(ActionTypes.CLEAR_ALL, () => initialFlexHandlerState);
  },
});

export const { updateFlexHandlerData } = flexHandlerSlice.actions;
export default flexHandlerSlice.reducer;
