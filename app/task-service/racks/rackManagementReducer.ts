import { createAction, createReducer } from '@reduxjs/toolkit';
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

export const addSelectedSkuForRackManagement = createAction(
  ActionTypes.ADD_RACK_MANAGEMENT_SCANNED_SKU,
  (scannedSku: SkuInfo) => ({ payload: { scannedSku } }),
);
export const addSelectedSkuLocationsForRackManagement = createAction(
  ActionTypes.ADD_RACK_MANAGEMENT_SCANNED_SKU_LOCATIONS,
  (scannedSkuLocations: SkuLocationInventory | null, apiFailed: boolean) => ({
    payload: { scannedSkuLocations, apiFailed },
  }),
);
export const addGlobalAction = createAction(
  ActionTypes.GLOBAL_RACK_FEATURE_ACTION,
  (nextAction: RackNextAction) => ({ payload: { nextAction } }),
);
export const addSelectedSkuLocationByQRCodeForRackManagement = createAction(
  ActionTypes.ADD_RACK_MANAGEMENT_SKU_LOCATION_BY_QR_CODE,
  (selectedSkulocationByQRCode: SkuLocationDetails | null) => ({ payload: { selectedSkulocationByQRCode } }),
);
export const addAllowedRangeForAddingRacklocations = createAction(
  ActionTypes.ADD_RACK_MANAGEMENT_ALLOWED_LOCATIONS_RANGE,
  (maxAllowedAddLocationRange: number) => ({ payload: { maxAllowedAddLocationRange } }),
);

export default createReducer(rackManagementInitState, (builder) =>
  builder
    .addCase(ActionTypes.CLEAR_ALL, ({ nextAction, maxAllowedAddLocationRange }) => ({
      ...rackManagementInitState,
      nextAction,
      maxAllowedAddLocationRange,
    }))
    .addCase(ActionTypes.CLEAR_RACK_MANAGEMENT_STORE, (state) => {
      state.scannedSku = null;
      state.scannedSkuLocations = null;
      state.nextAction = null;
      state.selectedSkuLocationByQRCode = null;
    })
    .addCase(addSelectedSkuForRackManagement, (state, { payload }) => {
      state.scannedSku = payload.scannedSku;
    })
    .addCase(addSelectedSkuLocationsForRackManagement, (state, { payload }) => {
      state.scannedSkuLocations = payload.scannedSkuLocations;
      state.isScannedSkuLocationsApiFailed = payload.apiFailed;
    })
    .addCase(addSelectedSkuLocationByQRCodeForRackManagement, (state, { payload }) => {
      state.selectedSkuLocationByQRCode = payload.selectedSkulocationByQRCode;
    })
    .addCase(addAllowedRangeForAddingRacklocations, (state, { payload }) => {
      state.maxAllowedAddLocationRange = payload.maxAllowedAddLocationRange;
    })
    .addCase(addGlobalAction, (state, { payload }) => {
      state.nextAction = payload.nextAction;
    }),
);
