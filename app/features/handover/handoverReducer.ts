import { ActionTypes } from '@/core/store/actionTypes';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import type { HandoverOrder, HandoverScannedText } from './types';

export interface HandoverState {
  /** The orders of the delivery executive being served. */
  orders: HandoverOrder[];
  loading: boolean;
  /** The pod takes back reusable bags. */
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

export type HandoverAction =
  | { type: typeof ActionTypes.CLEAR_ALL | typeof ActionTypes.CLEAR_HANDOVER_STATE }
  | { type: typeof ActionTypes.HANDOVER_ORDERS_FETCH_LOADER; payload: boolean }
  | { type: typeof ActionTypes.ADD_HANDOVER_ORDERS; payload: HandoverOrder[] }
  | { type: typeof ActionTypes.UPDATE_DE_SCANNED_TEXT; payload: HandoverScannedText }
  | {
      type: typeof ActionTypes.ADD_HANDLER_FLOW_CONFIG;
      payload: Pick<HandoverState, 'isAssetScanningRequired'>;
    };

export default function HandoverFlowReducer(
  state: HandoverState = handoverInitState,
  action: HandoverAction,
): HandoverState {
  switch (action.type) {
    case ActionTypes.CLEAR_ALL:
      return { ...state, orders: handoverInitState.orders, loading: false };
    case ActionTypes.CLEAR_HANDOVER_STATE:
      return { ...state, orders: handoverInitState.orders, loading: false, scannedText: null };
    case ActionTypes.HANDOVER_ORDERS_FETCH_LOADER:
      return { ...state, loading: action.payload };
    case ActionTypes.ADD_HANDOVER_ORDERS:
      return {
        ...state,
        orders: keepUnchangedRecords(state.orders, action.payload, (order) => order.order_job_id),
        loading: false,
      };
    case ActionTypes.UPDATE_DE_SCANNED_TEXT:
      return { ...state, scannedText: { ...action.payload } };
    case ActionTypes.ADD_HANDLER_FLOW_CONFIG:
      return { ...state, isAssetScanningRequired: action.payload.isAssetScanningRequired };
    default:
      return state;
  }
}
