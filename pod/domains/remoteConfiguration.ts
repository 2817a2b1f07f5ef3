import type {
  FlowMigrationConfig,
  ForceUpdateConfig,
  RemoteConfigValues,
  WebviewRemoteConfig,
} from '@/core/config/remoteConfigTypes';
import { optional, text } from '../checks';
import { type Domain, openRoute } from '../domain';

export const REMOTE_CONFIGURATION = '/remote-configuration';

const everywhere: FlowMigrationConfig = { panIndiaEnabled: true, enabledStores: [] };

const updatePolicy: ForceUpdateConfig = {
  ackThreshold: 3,
  forceUpdateEnabled: false,
  minVersion: '8.3.0',
  minMandatoryVersion: '8.0.0',
  popupTitle: 'A new version is here',
  popupSubText: 'Update the app to keep working without interruptions.',
  popupCTA: 'UPDATE NOW',
  popupSkipCTA: 'LATER',
};

/** Every flow runs in the app's own screens. */
const flows: WebviewRemoteConfig = {
  minAllowedMigrationAppVersion: '7.3',
  enableMavloSDKTrainingModule: true,
  handoverSlotNativeMigration: everywhere,
  postPickingFlowNativeMigration: everywhere,
  pickingOrderFlowNativeMigration: everywhere,
  orderHistoryFlowNativeMigration: everywhere,
  catalogFlowNativeMigration: everywhere,
  isPickerTimerEnabled: true,
  webview_loading_timeout_duration: 12000,
  itemScanThrottleDuration: 500,
  isItemScanThrottleEnabled: true,
};

export const remoteConfiguration: Domain<RemoteConfigValues> = {
  // The app reads the keys in this order and stops at the first value that is no JSON.
  opening: () => ({
    FORCE_UPDATE_CONFIG: updatePolicy,
    NATIVE_WEBVIEW_CONFIG: flows,
    UAT_FORCE_UPDATE_CONFIG: updatePolicy,
    UAT_NATIVE_WEBVIEW_CONFIG: flows,
    CDN_CONFIG: { quality: 'auto' },
    MAVLO_SDK_CONFIG: { enabled: true },
  }),

  routes: [
    openRoute('GET', REMOTE_CONFIGURATION, {
      headers: {},
      // A handheld adds the time to the address, so that no cache answers with an older copy.
      query: { _: optional(text) },
      // As from a plain web server: without `cache-control`, the client decides how long it keeps the answer.
      answer: ({ pod }) => ({
        status: 200,
        body: pod.state.remoteConfiguration,
        headers: { 'last-modified': 'Wed, 01 Jan 2025 06:00:00 GMT' },
      }),
    }),
  ],
};
