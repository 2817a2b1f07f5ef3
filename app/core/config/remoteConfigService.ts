import { isDevAppEnv } from '@/core/config/constants';
import { attempt } from '@/core/logging/attempt';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { recordErrorNC } from '@/core/logging/monitorEvents';
import { store } from '@/core/store/store';
import { isLengthyObject } from '@/core/utils/valueChecks';
import { updateWebviewTimeout } from '@/core/webview/pageTimeout';
import { webviewConfigSync } from '@/core/webview/webviewConfigSync';
import { remoteConfiguration } from '@/platform/remoteConfiguration';
import { getFirebaseParsedConfig, parseFirebaseConfigs } from './remoteConfigRules';
import { FirebaseRemoteConfigSliceAction } from './remoteConfigSlice';
import { FIREBASE_REMOTE_CONFIG_KEY, type RemoteConfigTexts } from './remoteConfigTypes';

const FETCH_TIMEOUT_MS = 5000;
const MINIMUM_FETCH_INTERVAL_MS = 5000;

const DEFAULTS: RemoteConfigTexts = {
  [FIREBASE_REMOTE_CONFIG_KEY.FORCE_UPDATE_CONFIG]: '',
  [FIREBASE_REMOTE_CONFIG_KEY.CDN_CONFIG]: '',
  [FIREBASE_REMOTE_CONFIG_KEY.NATIVE_WEBVIEW_CONFIG]: '',
  [FIREBASE_REMOTE_CONFIG_KEY.UAT_FORCE_UPDATE_CONFIG]: '',
  [FIREBASE_REMOTE_CONFIG_KEY.UAT_NATIVE_WEBVIEW_CONFIG]: '',
};

export async function setRemoteConfigFetchInterval(minimumIntervalMs: number) {
  await attempt(() => remoteConfiguration.setSettings({ minimumIntervalMs }));
}

function saveValues(values: RemoteConfigTexts) {
  const isDev = isDevAppEnv();
  const forceUpdate = getFirebaseParsedConfig(
    values,
    isDev
      ? FIREBASE_REMOTE_CONFIG_KEY.UAT_FORCE_UPDATE_CONFIG
      : FIREBASE_REMOTE_CONFIG_KEY.FORCE_UPDATE_CONFIG,
  );
  const webview = getFirebaseParsedConfig(
    values,
    isDev
      ? FIREBASE_REMOTE_CONFIG_KEY.UAT_NATIVE_WEBVIEW_CONFIG
      : FIREBASE_REMOTE_CONFIG_KEY.NATIVE_WEBVIEW_CONFIG,
  );
  if (forceUpdate) store.dispatch(FirebaseRemoteConfigSliceAction.addForceUpdateConfig(forceUpdate));

  const parsed = parseFirebaseConfigs(values);
  if (isLengthyObject(parsed)) {
    const kept = isDev
      ? {
          ...parsed,
          FORCE_UPDATE_CONFIG: parsed.UAT_FORCE_UPDATE_CONFIG,
          NATIVE_WEBVIEW_CONFIG: parsed.UAT_NATIVE_WEBVIEW_CONFIG,
        }
      : parsed;
    store.dispatch(FirebaseRemoteConfigSliceAction.addConfig(kept));
  }
  if (webview) updateWebviewTimeout(webview);
  webviewConfigSync.setWebviewConfig(values);
}

async function fetchValues() {
  await remoteConfiguration.setDefaults(DEFAULTS);
  await remoteConfiguration.setSettings({ fetchTimeoutMs: FETCH_TIMEOUT_MS });
  await setRemoteConfigFetchInterval(MINIMUM_FETCH_INTERVAL_MS);
  await remoteConfiguration.fetchAndActivate();
}

let earlyFetch: Promise<void> | undefined;

/**
 * Sends the request early. The next `fetchAndSaveFirebaseRemoteConfig` waits for it, and stores the values or
 * reports the failure.
 */
export function prefetchRemoteConfig() {
  earlyFetch = fetchValues();
  // Without this, a failure before that call would count as an unhandled rejection.
  earlyFetch.catch(() => undefined);
}

/** Whether a fetch has succeeded since the app was started. */
let isFetched = false;

/**
 * Fetches the remote configuration and keeps it. Never rejects: after a failure the app runs on what it had.
 * Resolves with false if no readable answer came or the server failed: then it is worth another try.
 */
export async function fetchAndSaveFirebaseRemoteConfig() {
  try {
    const fetching = earlyFetch ?? fetchValues();
    earlyFetch = undefined;
    await fetching;
    saveValues(remoteConfiguration.getAll());
    isFetched = true;
    return true;
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    recordErrorNC(error);
    return error instanceof Error && 'status' in error && Number(error.status) < 500;
  }
}

/**
 * Fetches the configuration unless that has succeeded since the app was started. Resolves as
 * `fetchAndSaveFirebaseRemoteConfig` does.
 */
export const fetchMissingRemoteConfig = async () => isFetched || fetchAndSaveFirebaseRemoteConfig();
