import { attempt } from '@/core/logging/attempt';
import { isLengthyString } from '@/core/utils/valueChecks';
import { buildConfig } from '@/platform/buildConfig';
import {
  getAppVersion,
  getDeviceId,
  getMacAddress,
  getManufacturer,
  getOsVersion,
  getUsedMemory,
  getUserAgent,
  isAndroid,
  isIOS,
} from '@/platform/device';

/**
 * Values of the build key `APP_ENV`. A build with another value, or with none, counts as production, but its
 * login screen still lets testers type an environment name.
 */
export const APP_ENV = { DEV: 'DEV', UAT: 'UAT', PROD: 'PROD' };
export const isDevAppEnv = () => buildConfig.APP_ENV === APP_ENV.DEV || buildConfig.APP_ENV === APP_ENV.UAT;

/** The word in a base address that the environment name replaces. */
const ENV_PLACEHOLDER = 'kesrol';
let envName = ENV_PLACEHOLDER;

/** Typed by testers on the login screen; lasts until the app is closed. */
export function setEnvName(name: unknown) {
  if (isLengthyString(name)) envName = name;
}

export function getEnvUrl(baseUrl: string | undefined, mockUrl = '', mocked = false) {
  if (mocked) return mockUrl;
  return (baseUrl ?? '').replace(ENV_PLACEHOLDER, () => envName);
}

// `isMockServerOn` and `isPickerMocked` are off in every build. Set them here to work against a mock server.
const isMockServerOn: boolean = false;
export const isMocked = isMockServerOn && isDevAppEnv();
export const isPickerMocked: boolean = false;

export const MIGRATION_VERSION = { NONE: 'NONE', V1: 'V1', V2: 'V2' };
export const pickerMigrationFlowVersion = (version = MIGRATION_VERSION.V2) => version;

/** Values of the request header `mock_type`. */
export const MOCK_ROUTE = {
  LOADER: 'LOADER',
  NEW_TASK: 'NEW_TASK',
  TASK: 'TASK',
  INWARDING: 'INWARDING',
  JOB: 'JOB',
  IMAGE_UPLOAD: 'IMAGE_UPLOAD',
  PICKING: 'PICKING',
};

export interface DeviceDetails {
  id: string;
  appVersion: string;
  osVersion: string;
}

export const getDeviceDetails = (): DeviceDetails => ({
  id: getDeviceId(),
  appVersion: getAppVersion(),
  osVersion: getOsVersion(),
});

export const isAndroidDevice = () => isAndroid;
export const isIOSDevice = () => isIOS;
export const getManufacturerName = async () => attempt(getManufacturer);
export const getMacAddressDetails = async () => attempt(getMacAddress);
export const getUserAgentDetails = async () => attempt(getUserAgent);
/** In bytes. */
export const getUsedMemoryDetails = async () => attempt(getUsedMemory);

/** The build's settings, and what follows from them. */
export const Constants = {
  getPickerServiceBaseUrl: () => getEnvUrl(buildConfig.BASE_URL, buildConfig.MOCK_URL, isPickerMocked),
  getTaskServiceBaseUrl: () => getEnvUrl(buildConfig.BASE_URL_2, buildConfig.MOCK_URL, isMocked),
  getPickerApiGatewayServiceBaseUrl: () =>
    getEnvUrl(buildConfig.PICKER_API_GATEWAY_BASE_URL, buildConfig.MOCK_URL, isMocked),
  getAppEnv: () => buildConfig.APP_ENV,
  getConfigServiceBaseUrl: () => buildConfig.CONFIG_SERVICE_BASE_URL ?? '',
  getNewRelicTokenEnv: () => buildConfig.NEWRELIC_NATIVE_TOKEN ?? '',
  getAppVersionStatic: () => getDeviceDetails().appVersion,
  getStoryBrowserConfig: () => buildConfig.STORY_BROWSER_ENABLED === 'true',
  /**
   * The app's own page asks for it before it opens the printer settings. Without one in the build, that page
   * never opens them. The web picker can open them without it.
   */
  printerSettingsPassword: buildConfig.PRINTER_SETTINGS_PASSWORD,
  /** Identifies this app's photo uploads to the picker gateway: a fixed UUID. */
  mediaUploadId: buildConfig.MEDIA_UPLOAD_ID ?? '',
  /** Stands between order id and notification type in the tag of a local notification. */
  separatorHackKeyword: '¦',
};

/**
 * Read once, before a tester can type an environment name: the name changes no back-end host of the running
 * app. The pages of the web picker do follow it.
 */
export const BASE_URLS_AT_START = {
  taskService: Constants.getTaskServiceBaseUrl(),
  pickerService: Constants.getPickerServiceBaseUrl(),
  pickerApiGateway: Constants.getPickerApiGatewayServiceBaseUrl(),
};

export const Features = {
  /** Whether Android runs animations by itself, without the app's script. A few decide that on their own. */
  isNativeDriverSupported: () => false,
};

/** The key of the upload settings in the store's configuration, and the kinds of work that have some. */
export const StoreCPConfig = {
  FILE_UPLOAD_CONFIG: 'FILE_UPLOAD_CONFIG',
  GRN_JOB: 'GRN',
  HANDLER: 'HANDLER',
} as const;
