import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type {
  FirebaseRemoteConfigStore,
  FlowMigrationConfig,
  ForceUpdateConfig,
  RemoteConfigValues,
} from './remoteConfigTypes';

const OLDEST_MIGRATED_VERSION = '7.3';
const OFF_EVERYWHERE: FlowMigrationConfig = { panIndiaEnabled: false, enabledStores: [] };
const INITIAL_POST_PICKING: FlowMigrationConfig = {
  minAllowedMigrationAppVersion: '8.3',
  panIndiaEnabled: true,
  enabledStores: ['3141'],
};

const initialRemoteConfigState: FirebaseRemoteConfigStore = {
  forceUpdateConfig: {
    ackThreshold: 5,
    forceUpdateEnabled: false,
    minMandatoryVersion: 0,
    minVersion: 0,
    popupTitle: '',
    popupSubText: '',
    popupCTA: '',
    popupSkipCTA: '',
  },
  mavloSDKConfig: { enableMavloSDKTrainingModule: false },
  currentAckThreshold: 0,
  postPickingFlowNativeMigration: INITIAL_POST_PICKING,
  handoverSlotNativeMigration: OFF_EVERYWHERE,
  webviewConfig: null,
  firebaseConfig: { NATIVE_WEBVIEW_CONFIG: { postPickingFlowNativeMigration: INITIAL_POST_PICKING } },
  minAllowedMigrationAppVersion: OLDEST_MIGRATED_VERSION,
};

const remoteConfigSlice = createSlice({
  name: 'firebaseRemoteConfig',
  initialState: initialRemoteConfigState,
  reducers: {
    addForceUpdateConfig: (state, { payload }: PayloadAction<ForceUpdateConfig>) => {
      state.forceUpdateConfig = {
        ackThreshold: payload.ackThreshold,
        forceUpdateEnabled: payload.forceUpdateEnabled,
        minMandatoryVersion: payload.minMandatoryVersion,
        minVersion: payload.minVersion,
        popupTitle: payload.popupTitle,
        popupSubText: payload.popupSubText,
        popupCTA: payload.popupCTA,
        popupSkipCTA: payload.popupSkipCTA,
      };
    },
    increaseCurrentAckThreshold: (state) => {
      state.currentAckThreshold += 1;
    },
    addConfig: (state, { payload }: PayloadAction<RemoteConfigValues>) => {
      const webview = payload.NATIVE_WEBVIEW_CONFIG;
      state.webviewConfig = JSON.stringify(payload);
      state.firebaseConfig = payload;
      state.minAllowedMigrationAppVersion = webview?.minAllowedMigrationAppVersion || OLDEST_MIGRATED_VERSION;
      state.mavloSDKConfig.enableMavloSDKTrainingModule = webview?.enableMavloSDKTrainingModule ?? false;
      state.handoverSlotNativeMigration = webview?.handoverSlotNativeMigration ?? OFF_EVERYWHERE;
      state.postPickingFlowNativeMigration = webview?.postPickingFlowNativeMigration ?? OFF_EVERYWHERE;
    },
  },
});

export const FirebaseRemoteConfigSliceAction = remoteConfigSlice.actions;
export default remoteConfigSlice.reducer;
