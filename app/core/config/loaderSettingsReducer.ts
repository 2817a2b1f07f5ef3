import { createAction, createReducer } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import type { StoreFloorConfig } from '@/core/utils/floorUtils';

export interface LoaderSettings {
  impressionsCount: number;
  isInwardingDetailsEditable?: boolean;
  qcEditThresholdvalue: number;
  /** Milliseconds. */
  inactivityThreshold: number;
  /** Milliseconds. */
  unassignTaskPopupGoToHomeCTADelay: number;
  /** The store whose configuration is in force. */
  persistedStoreId: string | null;
  enabledForPutawayLocationOverride: boolean;
  putAwayDefaultCapacity: number | null;
  disableReportItemInPutaway: boolean;
  storeFloorConfig: StoreFloorConfig;
}

// Defaults for a store whose configuration lacks the setting.
export const DEFAULT_EDITABLE_FLAG_QC = true;
export const DEFAULT_MRP_THRESHOLD_FLAG = 200;
export const DEAFULT_INACTIVITY_THRESHOLD = 10000;
export const DEFAULT_BIN_CAPACITY = 200;
export const ENABLED_FOR_PUTAWAY_LOCATION_OVERRIDE = false;
export const DEAFULT_DISABLE_REPORT_PUTAWAY = true;
export const DEFAULT_STORE_FLOOR_CONFIG: StoreFloorConfig = { multi_floor: false };

export const loaderSettingsInitState: LoaderSettings = {
  impressionsCount: 0,
  isInwardingDetailsEditable: DEFAULT_EDITABLE_FLAG_QC,
  qcEditThresholdvalue: DEFAULT_MRP_THRESHOLD_FLAG,
  inactivityThreshold: DEAFULT_INACTIVITY_THRESHOLD,
  unassignTaskPopupGoToHomeCTADelay: 0,
  persistedStoreId: null,
  enabledForPutawayLocationOverride: ENABLED_FOR_PUTAWAY_LOCATION_OVERRIDE,
  putAwayDefaultCapacity: DEFAULT_BIN_CAPACITY,
  disableReportItemInPutaway: DEAFULT_DISABLE_REPORT_PUTAWAY,
  storeFloorConfig: DEFAULT_STORE_FLOOR_CONFIG,
};

export const addLoaderConfig = createAction<Omit<LoaderSettings, 'impressionsCount' | 'inactivityThreshold'>>(
  ActionTypes.ADD_INWARDING_CONFIG,
);
export const updateUserImpressionsCount = createAction(ActionTypes.SET_USER_IMPRESSIONS_COUNT);

/** What the store has set for its loaders. */
export default createReducer(loaderSettingsInitState, (builder) =>
  builder
    .addCase(ActionTypes.CLEAR_ALL, (state) => {
      Object.assign(state, loaderSettingsInitState);
    })
    .addCase(addLoaderConfig, (state, { payload }) => {
      Object.assign(state, payload);
    })
    .addCase(updateUserImpressionsCount, (state) => {
      state.impressionsCount += 1;
    }),
);
