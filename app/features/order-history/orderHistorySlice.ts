import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import type { OrderHistoryEntry, StoredHistoryFilters } from '@/orders/types';

interface OrderHistoryState {
  orderHistory: {
    history: OrderHistoryEntry[];
    jobStates: string[];
    filters: StoredHistoryFilters;
    totalPages: number;
  };
}

export const DEFAULT_FILTERS: StoredHistoryFilters = { storeIds: [], pageSize: 10, page: 0 };

const initialState: OrderHistoryState = {
  orderHistory: { history: [], jobStates: [], filters: DEFAULT_FILTERS, totalPages: 0 },
};

const orderHistorySlice = createSlice({
  name: 'Picking',
  initialState,
  reducers: {
    updateOrderHistory: (state, { payload }: PayloadAction<Partial<OrderHistoryState['orderHistory']>>) => {
      Object.assign(state.orderHistory, payload);
    },
  },
  extraReducers: (builder) =>
    builder.addCase(ActionTypes.CLEAR_ALL, (state) => {
      Object.assign(state, initialState);
    }),
});

export const { updateOrderHistory } = orderHistorySlice.actions;
export default orderHistorySlice.reducer;
