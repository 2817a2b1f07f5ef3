import { ActionTypes } from '@/core/store/actionTypes';
import type { RackNextAction, SkuLocationDetails, SkuLocationInventory } from './rackLocationTypes';
import type { SkuInfo } from './skuTypes';

export const DEFAULT_MAX_ALLOWED_RACK_LOCATIONS_RANGE = 4;

export interface RackManagementState {
  /** The item whose locations are being managed. */
  scannedSku: SkuInfo | null;
  scannedSkuLocations: SkuLocationInventory | null;
  isScannedSkuLocationsApiFailed: boolean;
  nextAction: RackNextAction | null;
  /** A SKU with this many locations takes no further one. */
  maxAllowedAddLocationRange: number;
  /** What the last scan of put-away or inwarding resolved to. */
  selectedSkuLocationByQRCode: SkuLocationDetails | null;
}

const rackManagementInitState: RackManagementState = {
  scannedSku: null,
  scannedSkuLocations: null,
  isScannedSkuLocationsApiFailed: false,
  nextAction: null,
  maxAllowedAddLocationRange: DEFAULT_MAX_ALLOWED_RACK_LOCATIONS_RANGE,
  selectedSkuLocationByQRCode: null,
};

export type RackManagementAction =
  | { type: typeof ActionTypes.CLEAR_ALL | typeof ActionTypes.CLEAR_RACK_MANAGEMENT_STORE }
  | { type: typeof ActionTypes.ADD_RACK_MANAGEMENT_SCANNED_SKU; payload: { scannedSku: SkuInfo } }
  | {
      type: typeof ActionTypes.ADD_RACK_MANAGEMENT_SCANNED_SKU_LOCATIONS;
      payload: { scannedSkuLocations: SkuLocationInventory | null; apiFailed: boolean };
    }
  | {
      type: typeof ActionTypes.ADD_RACK_MANAGEMENT_SKU_LOCATION_BY_QR_CODE;
      payload: { selectedSkulocationByQRCode: SkuLocationDetails | null };
    }
  | {
      type: typeof ActionTypes.ADD_RACK_MANAGEMENT_ALLOWED_LOCATIONS_RANGE;
      payload: { maxAllowedAddLocationRange: number };
    }
  | { type: typeof ActionTypes.GLOBAL_RACK_FEATURE_ACTION; payload: { nextAction: RackNextAction } };

export default function RackManagementFlowReducer(
  state: RackManagementState = rackManagementInitState,
  action: RackManagementAction,
): RackManagementState {
  switch (action.type) {
    case ActionTypes.CLEAR_ALL:
      return {
        ...rackManagementInitState,
        nextAction: state.nextAction,
        maxAllowedAddLocationRange: state.maxAllowedAddLocationRange,
      };
    case ActionTypes.CLEAR_RACK_MANAGEMENT_STORE:
      return {
        ...state,
        scannedSku: null,
        scannedSkuLocations: null,
        nextAction: null,
        selectedSkuLocationByQRCode: null,
      };
    case ActionTypes.ADD_RACK_MANAGEMENT_SCANNED_SKU:
      return { ...state, scannedSku: action.payload.scannedSku };
    case ActionTypes.ADD_RACK_MANAGEMENT_SCANNED_SKU_LOCATIONS: {
      const { scannedSkuLocations, apiFailed } = action.payload;
      return { ...state, scannedSkuLocations, isScannedSkuLocationsApiFailed: apiFailed };
    }
    case ActionTypes.ADD_RACK_MANAGEMENT_SKU_LOCATION_BY_QR_CODE:
      return { ...state, selectedSkuLocationByQRCode: action.payload.selectedSkulocationByQRCode };
    case ActionTypes.ADD_RACK_MANAGEMENT_ALLOWED_LOCATIONS_RANGE:
      return { ...state, maxAllowedAddLocationRange: action.payload.maxAllowedAddLocationRange };
    case ActionTypes.GLOBAL_RACK_FEATURE_ACTION:
      return { ...state, nextAction: action.payload.nextAction };
    default:
      return state;
  }
}
