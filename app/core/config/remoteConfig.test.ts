import { getWebviewTimeout } from '@/core/webview/pageTimeout';
import { setWebViewRef } from '@/core/webview/webViewBridge';
import { webviewConfigSync } from '@/core/webview/webviewConfigSync';
import { buildConfig } from '@/platform/buildConfig';
import { remoteConfiguration } from '@/platform/remoteConfiguration';
import { store } from '@/startup/appStore';
import {
  fetchAndSaveFirebaseRemoteConfig,
  fetchMissingRemoteConfig,
  prefetchRemoteConfig,
} from './remoteConfigService';

jest.mock('@/platform/buildConfig', () => ({ buildConfig: {} }));
jest.mock('@/platform/errorMonitor', () => ({ errorMonitor: { captureException() {} } }));
jest.mock('@/platform/performanceMonitor', () => ({ performanceMonitor: { recordError() {} } }));
jest.mock('@/platform/remoteConfiguration', () => ({
  remoteConfiguration: { setDefaults() {}, setSettings() {}, fetchAndActivate: jest.fn(), getAll: jest.fn() },
}));

const kept = () => store.getState().FirebaseRemoteConfig;
const onMessage = jest.fn();

async function fetchConfig(env: string | undefined, documents: Record<string, object | string>) {
  Object.assign(buildConfig, { APP_ENV: env });
  const texts = Object.entries(documents).map(([key, value]) => [
    key,
    typeof value === 'string' ? value : JSON.stringify(value),
  ]);
  jest.mocked(remoteConfiguration.getAll).mockReturnValue(Object.fromEntries(texts));
  onMessage.mockClear();
  await fetchAndSaveFirebaseRemoteConfig();
}

/** What the web picker page received last. */
function sentToPage() {
  const detail = /"send_native_message", (.*)\)\);true;$/.exec(onMessage.mock.lastCall[0])?.[1];
  return JSON.parse(JSON.parse(detail ?? '').detail.data);
}

const flow = { panIndiaEnabled: true, enabledStores: [] };
const off = { panIndiaEnabled: false, enabledStores: [] };
const prod = { handoverSlotNativeMigration: flow, minAllowedMigrationAppVersion: '8.0' };
const uat = { postPickingFlowNativeMigration: flow, webview_loading_timeout_duration: 9000 };

beforeAll(() => {
  setWebViewRef({ current: { injectJavaScript: onMessage } });
  webviewConfigSync.setIsWebviewLoaded(true);
});

test('each build reads its own documents, and the page gets them as they are', async () => {
  const documents = {
    FORCE_UPDATE_CONFIG: { popupTitle: 'Update', minVersion: 9 },
    UAT_FORCE_UPDATE_CONFIG: { minVersion: '9.1' },
    NATIVE_WEBVIEW_CONFIG: prod,
    UAT_NATIVE_WEBVIEW_CONFIG: uat,
    CDN_CONFIG: { host: 'cdn' },
  };
  await fetchConfig(undefined, documents);
  expect(kept()).toMatchObject({
    forceUpdateConfig: { popupTitle: 'Update', minVersion: 9 },
    firebaseConfig: documents,
    handoverSlotNativeMigration: flow,
    postPickingFlowNativeMigration: off,
    minAllowedMigrationAppVersion: '8.0',
  });
  expect(getWebviewTimeout()).toBe(12000);

  await fetchConfig('UAT', documents);
  expect(kept()).toMatchObject({
    forceUpdateConfig: { popupTitle: undefined, minVersion: '9.1' },
    firebaseConfig: { ...documents, FORCE_UPDATE_CONFIG: { minVersion: '9.1' }, NATIVE_WEBVIEW_CONFIG: uat },
    handoverSlotNativeMigration: off,
    postPickingFlowNativeMigration: flow,
    minAllowedMigrationAppVersion: '7.3',
  });
  expect(getWebviewTimeout()).toBe(9000);
  expect(sentToPage()).toEqual(documents);
});

test('the first value that is no JSON ends the set, but not the reading of the documents that the app needs', async () => {
  await fetchConfig('PROD', {
    MAVLO_SDK_CONFIG: {},
    CDN_CONFIG: '',
    FORCE_UPDATE_CONFIG: { popupTitle: 'Now' },
  });
  expect(kept().forceUpdateConfig.popupTitle).toBe('Now');
  expect(kept().firebaseConfig).toEqual({ MAVLO_SDK_CONFIG: {} });
  expect(sentToPage()).toEqual({ MAVLO_SDK_CONFIG: {} });
});

test('without a usable answer the app keeps what it had', async () => {
  const before = kept();
  await fetchConfig('PROD', { FORCE_UPDATE_CONFIG: '', NATIVE_WEBVIEW_CONFIG: '' });
  expect(kept()).toBe(before);
  jest.mocked(remoteConfiguration.fetchAndActivate).mockRejectedValueOnce(new Error('offline'));
  await fetchConfig('PROD', { FORCE_UPDATE_CONFIG: { popupTitle: 'Never' } });
  expect(kept()).toBe(before);
});

test('a request sent ahead serves the next fetch, and only that one; a shift asks for nothing that has come', async () => {
  const request = jest.mocked(remoteConfiguration.fetchAndActivate).mockClear();
  expect(await fetchMissingRemoteConfig()).toBe(true);
  expect(request).not.toHaveBeenCalled();
  prefetchRemoteConfig();
  await fetchConfig('PROD', { NATIVE_WEBVIEW_CONFIG: { minAllowedMigrationAppVersion: '8.2' } });
  expect(request).toHaveBeenCalledTimes(1);
  expect(kept().minAllowedMigrationAppVersion).toBe('8.2');
  await fetchConfig('PROD', {});
  expect(request).toHaveBeenCalledTimes(2);
});
