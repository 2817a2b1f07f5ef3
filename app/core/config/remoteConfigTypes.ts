/**
 * Keys of the remote configuration service. Builds whose `APP_ENV` is DEV or UAT read the two UAT documents
 * in place of those without UAT.
 */
export const FIREBASE_REMOTE_CONFIG_KEY = {
  FORCE_UPDATE_CONFIG: 'FORCE_UPDATE_CONFIG',
  UAT_FORCE_UPDATE_CONFIG: 'UAT_FORCE_UPDATE_CONFIG',
  NATIVE_WEBVIEW_CONFIG: 'NATIVE_WEBVIEW_CONFIG',
  UAT_NATIVE_WEBVIEW_CONFIG: 'UAT_NATIVE_WEBVIEW_CONFIG',
  CDN_CONFIG: 'CDN_CONFIG',
  MAVLO_SDK_CONFIG: 'MAVLO_SDK_CONFIG',
} as const;

/** A whole number or a dotted text such as "8.3". */
export type Version = number | string;

export interface ForceUpdateConfig {
  /** The update prompt can't be skipped once `currentAckThreshold` has reached this number. */
  ackThreshold?: number | null;
  forceUpdateEnabled?: boolean | null;
  minVersion?: Version | null;
  /** An app below it cannot skip the update. */
  minMandatoryVersion?: Version | null;
  popupTitle?: string | null;
  popupSubText?: string | null;
  popupCTA?: string | null;
  popupSkipCTA?: string | null;
}

/** Decides for which stores a flow runs in the app's own screens instead of the web picker. */
export interface FlowMigrationConfig {
  minAllowedMigrationAppVersion?: string | null;
  panIndiaEnabled: boolean;
  enabledStores?: string[] | null;
}

export interface WebviewRemoteConfig {
  /** For the order history and the catalogue, if their own entry names no version. */
  minAllowedMigrationAppVersion?: string | null;
  enableMavloSDKTrainingModule?: boolean | null;
  handoverSlotNativeMigration?: FlowMigrationConfig | null;
  postPickingFlowNativeMigration?: FlowMigrationConfig | null;
  pickingOrderFlowNativeMigration?: FlowMigrationConfig | null;
  orderHistoryFlowNativeMigration?: FlowMigrationConfig | null;
  catalogFlowNativeMigration?: FlowMigrationConfig | null;
  isPickerTimerEnabled?: boolean | null;
  webview_loading_timeout_duration?: number | null;
  itemScanThrottleDuration?: number | null;
  isItemScanThrottleEnabled?: boolean | null;
}

/** The texts that the service holds, by key, in its order. */
export type RemoteConfigTexts = Record<string, string>;

/** The parsed documents by key. What only the web picker page reads stays unknown here. */
export interface RemoteConfigValues {
  FORCE_UPDATE_CONFIG?: ForceUpdateConfig | null;
  UAT_FORCE_UPDATE_CONFIG?: ForceUpdateConfig | null;
  NATIVE_WEBVIEW_CONFIG?: WebviewRemoteConfig | null;
  UAT_NATIVE_WEBVIEW_CONFIG?: WebviewRemoteConfig | null;
  [key: string]: unknown;
}

export interface FirebaseRemoteConfigStore {
  forceUpdateConfig: ForceUpdateConfig;
  mavloSDKConfig: { enableMavloSDKTrainingModule: boolean };
  /**
   * How often the worker has skipped the update prompt, or followed it while he could have skipped it. It
   * survives logouts.
   */
  currentAckThreshold: number;
  postPickingFlowNativeMigration: FlowMigrationConfig;
  handoverSlotNativeMigration: FlowMigrationConfig;
  /** `firebaseConfig` as JSON text; null until the configuration has been fetched once. */
  webviewConfig: string | null;
  firebaseConfig: RemoteConfigValues;
  minAllowedMigrationAppVersion: string;
}
