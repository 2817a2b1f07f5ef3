import { keyValueStore } from '@/platform/keyValueStore';

/** The live web view of the hosted picker page, as far as the app talks to it. */
interface PageView {
  injectJavaScript(script: string): void;
}

/** The web view goes away with its screen and leaves `current` empty. */
export interface WebViewRef {
  current: PageView | null;
}

export const WebEventType = {
  CAMERA_PERMISSION: 'CAMERA_PERMISSION',
  HARDWARE_BACK_BUTTON: 'HARDWARE_BACK_BUTTON',
  BRIDGE_CALL_FIREBASE_CONFIG: 'BRIDGE_CALL:FIREBASE_CONFIG',
  BRIDGE_CALL_FAILURE_HANDOVER_SLOT: 'BRIDGE_CALL_FAILURE:HANDOVER_SLOT',
  BRIDGE_CALL_FAILURE_PACKAGING: 'BRIDGE_CALL_FAILURE:PACKAGING',
  BRIDGE_CALL_SUCCESS_PACKAGING: 'BRIDGE_CALL_SUCCESS:PACKAGING',
} as const;

export const WebEventRes = { SUCCESS: 'SUCCESS', FAILURE: 'FAILURE' } as const;

/** The form of every message from the app to the page. */
export interface WebEventMessage {
  detail: { res_type: string; data: string };
}

export const webEventDataToSend = (res_type: string, data: string): WebEventMessage => ({
  detail: { res_type, data },
});

/** Without an open page the message is lost. */
export function sendCustomNativeEventToWeb(ref: WebViewRef | null | undefined, message: WebEventMessage) {
  ref?.current?.injectJavaScript(
    `window.dispatchEvent(new CustomEvent("send_native_message", ${JSON.stringify(message)}));true;`,
  );
}

export const sendBackPressBtnEventToWeb = (ref: WebViewRef | null | undefined) =>
  sendCustomNativeEventToWeb(ref, webEventDataToSend(WebEventType.HARDWARE_BACK_BUTTON, WebEventRes.SUCCESS));

let held: WebViewRef | undefined;

export function setWebViewRef(ref: WebViewRef | null | undefined) {
  if (ref) held = ref;
}

export const getWebViewRef = () => held;

export function clearWebViewRef() {
  if (held) held.current = null;
}

/** What the page keeps about the worker, each key also with the ending "_expiresIn". */
const PAGE_KEYS = [
  'tid',
  'x-tid',
  'x-gtid',
  'userStoresInfo',
  'userInfo',
  'priceChangeEnabledForStore',
  'activeJobsSeenByPicker',
  'absoluteConfiguration',
  'plvn_bulk_order_ack_dict',
  'plvn_reusable_ack_dict',
  'plvn_non_reusable_ack_dict',
  'storeConfigurationData',
  'persist:plvn_persist',
  'pigeon-hole-migration-enabled',
  'homepage-migration-enabled',
  'packaging-migration-enabled',
  'plvn_picker_config',
  'newJobIdsNotified',
  'HANDOVER_CONFIG',
  'reporteddata',
  'aknowledgedOrder',
  'plvn_user_info',
  'analyticsInfo',
  'platform',
  'billConfirmJobIdsNotified',
];

const CLEANUP_SCRIPT = `(function () {
  try {
    ${JSON.stringify(PAGE_KEYS)}.forEach(function (key) {
      localStorage.removeItem(key);
      localStorage.removeItem(key + "_expiresIn");
    });
  } catch (error) {}
})();true;`;

/**
 * Removes the worker's data from the open page. Nothing tells whether a page was there to run the script, so
 * `deferWebviewCleanup` has the next one cleaned too.
 */
export const clearWebviewData = () => held?.current?.injectJavaScript(CLEANUP_SCRIPT);

const CLEANUP_DUE_KEY = 'WEB_PAGE_CLEANUP_DUE';

/** Remembers, also over a restart, that the next page must be cleaned before its scripts run. */
export const deferWebviewCleanup = () => keyValueStore.setItem(CLEANUP_DUE_KEY, 'true');

/** What must run before the next page is loaded: the overdue cleanup, or nothing. */
export const getDeferredCleanupScript = async (): Promise<string> =>
  (await keyValueStore.getItem(CLEANUP_DUE_KEY)) ? CLEANUP_SCRIPT : '';

/** To be called once that script has run. */
export const finishDeferredCleanup = () => keyValueStore.removeItem(CLEANUP_DUE_KEY);

/** Tells the page that something it asked for has failed. */
export const onError = (res_type: string) =>
  sendCustomNativeEventToWeb(getWebViewRef(), webEventDataToSend(res_type, ''));
