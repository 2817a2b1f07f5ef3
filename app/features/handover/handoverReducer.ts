import { createAction, createReducer, original } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import type { HandoverOrder, HandoverScannedText } from './types';

export interface HandoverState {
  /** The orders of the delivery executive being served. */
  orders: HandoverOrder[];
  loading: boolean;
  /** The store takes back reusable bags. */
  isAssetScanningRequired: boolean;
  /** How that delivery executive was identified. */
  scannedText: HandoverScannedText | null;
}

export const DEFAULT_ENABLE_ASSET_SCANNING_HANDLER_FLOW = false;

export const handoverInitState: HandoverState = {
  orders: [],
  loading: false,
  isAssetScanningRequired: DEFAULT_ENABLE_ASSET_SCANNING_HANDLER_FLOW,
  scannedText: null,
};

export const addHandoverOrders = createAction<HandoverOrder[]>(ActionTypes.ADD_HANDOVER_ORDERS);
export const updateHandoverScannedText = createAction<HandoverScannedText>(
  ActionTypes.UPDATE_DE_SCANNED_TEXT,
);
export const setHandoverFetchLoader = createAction<boolean>(ActionTypes.HANDOVER_ORDERS_FETCH_LOADER);
export const addHandlerFlowConfig = createAction<Pick<HandoverState, 'isAssetScanningRequired'>>(
  ActionTypes.ADD_HANDLER_FLOW_CONFIG,
);

export default createReducer(handoverInitState, (builder) =>
  builder
    .addCase(ActionTypes.CLEAR_ALL, (state) => {
      state.orders = handoverInitState.orders;
      state.loading = false;
    })
    .addCase(ActionTypes.CLEAR_HANDOVER_STATE, (state) => {
      state.orders = handoverInitState.orders;
      state.loading = false;
      state.scannedText = null;
    })
    .addCase(setHandoverFetchLoader, (state, { payload }) => {
      state.loading = payload;
    })
    .addCase(addHandoverOrders, (state, { payload }) => {
      const held = original(state)?.orders ?? [];
      state.orders = keepUnchangedRecords(held, payload, (order) => order.order_job_id);
      state.loading = false;
    })
    .addCase(updateHandoverScannedText, (state, { payload }) => {
      state.scannedText = payload;
    })
    .addCase(addHandlerFlowConfig, (state, { payload }) => {
      state.isAssetScanningRequired = payload.isAssetScanningRequired;
    }),
);
