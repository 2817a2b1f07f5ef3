/** Keys of the remote configuration service. Development builds read the two UAT documents. */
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
  /** After this many skips the update prompt can no longer be skipped. */
  ackThreshold?: number;
  forceUpdateEnabled?: boolean;
  minVersion?: Version;
  /** An app below it cannot skip the update. */
  minMandatoryVersion?: Version;
  popupTitle?: string;
  popupSubText?: string;
  popupCTA?: string;
  popupSkipCTA?: string;
}

/** Decides for which stores a flow runs in the app's own screens instead of the web picker. */
export interface FlowMigrationConfig {
  minAllowedMigrationAppVersion?: string;
  panIndiaEnabled: boolean;
  enabledStores: string[];
}

export interface WebviewRemoteConfig {
  /** For flows whose own entry names no version. */
  minAllowedMigrationAppVersion?: string;
  enableMavloSDKTrainingModule?: boolean;
  handoverSlotNativeMigration?: FlowMigrationConfig;
  postPickingFlowNativeMigration?: FlowMigrationConfig;
  pickingOrderFlowNativeMigration?: FlowMigrationConfig;
  orderHistoryFlowNativeMigration?: FlowMigrationConfig;
  catalogFlowNativeMigration?: FlowMigrationConfig;
  isPickerTimerEnabled?: boolean;
  webview_loading_timeout_duration?: number;
  itemScanThrottleDuration?: number;
  isItemScanThrottleEnabled?: boolean;
}

/** The texts that the service holds, by key, in its order. */
export type RemoteConfigTexts = Record<string, string>;

/** The parsed documents by key. What only the web picker page reads stays unknown here. */
export interface RemoteConfigValues {
  FORCE_UPDATE_CONFIG?: ForceUpdateConfig;
  UAT_FORCE_UPDATE_CONFIG?: ForceUpdateConfig;
  NATIVE_WEBVIEW_CONFIG?: WebviewRemoteConfig;
  UAT_NATIVE_WEBVIEW_CONFIG?: WebviewRemoteConfig;
  [key: string]: unknown;
}

export interface FirebaseRemoteConfigStore {
  forceUpdateConfig: ForceUpdateConfig;
  mavloSDKConfig: { enableMavloSDKTrainingModule: boolean };
  /** How often the update prompt was skipped. It survives logouts. */
  currentAckThreshold: number;
  postPickingFlowNativeMigration: FlowMigrationConfig;
  handoverSlotNativeMigration: FlowMigrationConfig;
  /** The kept values as JSON text. */
  webviewConfig: string | null;
  firebaseConfig: RemoteConfigValues;
  minAllowedMigrationAppVersion: string;
}
