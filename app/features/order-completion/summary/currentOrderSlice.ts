import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import { setIfChanged } from '@/core/utils/unchangedRecords';
import type { PickerOrderJob } from '@/orders/types';

interface CurrentOrderState {
  /** The order on the order summary. */
  currentOrder: PickerOrderJob | null;
}

const initialState: CurrentOrderState = { currentOrder: null };

const currentOrderSlice = createSlice({
  name: 'Picking',
  initialState,
  reducers: {
    setCurrentOrder: (state, { payload }: PayloadAction<PickerOrderJob | null>) => {
      setIfChanged(state, 'currentOrder', payload);
    },
  },
  extraReducers: (builder) =>
    builder.addCase(ActionTypes.CLEAR_ALL, (state) => {
      Object.assign(state, initialState);
    }),
});

export const { setCurrentOrder } = currentOrderSlice.actions;
export default currentOrderSlice.reducer;
