import { runInNewContext } from 'node:vm';
import { clearAll } from '@/core/session/sessionService';
import { getCameraPermission, requestCameraPermission } from '@/platform/CameraView';
import { store } from '@/startup/appStore';
import { handleCameraPermissionRequest } from './cameraPermission';
import {
  finishDeferredCleanup,
  getDeferredCleanupScript,
  sendCustomNativeEventToWeb,
  setWebViewRef,
  type WebViewRef,
  webEventDataToSend,
} from './webViewBridge';
import { WebviewConfigSync } from './webviewConfigSync';

jest.mock('@/platform/errorMonitor', () => ({
  errorMonitor: { captureException() {}, captureMessage() {}, addBreadcrumb() {}, setUser() {} },
}));
jest.mock('@/platform/protectedStore', () => ({ protectedStore: { removeItem: async () => {} } }));
jest.mock('@/platform/hostModules', () => ({ SessionModule: { Logout() {} } }));
jest.mock('@/platform/CameraView', () => ({
  getCameraPermission: jest.fn(),
  requestCameraPermission: jest.fn(),
}));

/** A page that runs what is injected into it. */
function openPage(stored: string[] = []) {
  const keys = new Set(stored);
  const received: unknown[] = [];
  const page = {
    CustomEvent: class {
      constructor(
        readonly type: string,
        readonly init: { detail: unknown },
      ) {}
    },
    dispatchEvent: ({ type, init }: { type: string; init: { detail: unknown } }) =>
      type === 'send_native_message' && received.push(JSON.parse(JSON.stringify(init.detail))),
    localStorage: { removeItem: (key: string) => keys.delete(key) },
  };
  const run = (script: string) => runInNewContext(script, { window: page, ...page });
  const ref: WebViewRef = { current: { injectJavaScript: run } };
  return { ref, run, received, keys };
}

const WORKERS_KEYS = ['tid', 'tid_expiresIn', 'persist:plvn_persist', 'theme'];
const logout = () => store.dispatch(clearAll());

test('a message arrives as it was sent, and a page that is gone gets none', () => {
  const { ref, received } = openPage();
  const data = JSON.stringify({ note: `"it's" </script>\u2028\n\\` });
  sendCustomNativeEventToWeb(ref, webEventDataToSend('STRING_EVENTS', data));
  expect(received).toEqual([{ res_type: 'STRING_EVENTS', data }]);

  ref.current = null;
  sendCustomNativeEventToWeb(ref, webEventDataToSend('STRING_EVENTS', ''));
  sendCustomNativeEventToWeb(undefined, webEventDataToSend('STRING_EVENTS', ''));
  expect(received).toHaveLength(1);
});

test("a logout removes the worker's data from the open page", async () => {
  const { ref, keys } = openPage(WORKERS_KEYS);
  setWebViewRef(ref);
  await logout();
  expect([...keys]).toEqual(['theme']);
  expect(ref.current).toBeNull();
});

test.each([
  ['without a web view', null],
  ['while the page has not loaded', { injectJavaScript() {} }],
])('a logout %s cleans the next page, once', async (_case, current) => {
  setWebViewRef({ current });
  await logout();
  const { run, keys } = openPage(WORKERS_KEYS);
  run(await getDeferredCleanupScript());
  await finishDeferredCleanup();
  expect([...keys]).toEqual(['theme']);
  expect(await getDeferredCleanupScript()).toBe('');
});

test('the configuration reaches the page once both are there', () => {
  const { ref, received } = openPage();
  setWebViewRef(ref);
  const sync = new WebviewConfigSync();
  sync.setWebviewConfig({ CDN_CONFIG: '{"host":"cdn"}' });
  sync.setIsWebviewLoaded(false);
  expect(received).toEqual([]);
  sync.setIsWebviewLoaded(true);
  expect(received).toEqual([
    { res_type: 'BRIDGE_CALL:FIREBASE_CONFIG', data: '{"CDN_CONFIG":{"host":"cdn"}}' },
  ]);
});

test.each([
  ['held already', async () => true, async () => false, 'SUCCESS'],
  ['granted when asked', async () => false, async () => true, 'SUCCESS'],
  ['refused', async () => false, async () => false, 'FAILURE'],
  ['out of order', async () => false, () => Promise.reject(new Error('no dialog')), 'FAILURE'],
])('the page learns that the camera is %s', async (_case, isHeld, ask, data) => {
  jest.mocked(getCameraPermission).mockImplementation(isHeld);
  jest.mocked(requestCameraPermission).mockImplementation(ask);
  const { ref, received } = openPage();
  await handleCameraPermissionRequest(ref, '12', '9000000001');
  expect(received).toEqual([{ res_type: 'CAMERA_PERMISSION', data }]);
});
