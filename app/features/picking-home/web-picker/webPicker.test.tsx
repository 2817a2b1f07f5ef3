import { runInNewContext } from 'node:vm';
import { act, render } from '@testing-library/react-native';
import type { WebViewProps as DeviceProps } from 'react-native-webview';
import { markLogout } from '@/core/network/logouts';
import type { WebViewHandle } from '@/platform/WebView';
import { CustomizedWebView } from './CustomizedWebView';
import { getStorageScript, type PageIdentity } from './pageIdentity';
import { makeInterfaceScript } from './pageScripts';

const mockDeviceView = jest.fn((_: DeviceProps) => null);
jest.mock('react-native-webview', () => ({ WebView: (props: DeviceProps) => mockDeviceView(props) }));
jest.mock('@/platform/buildConfig', () => ({ buildConfig: { BASE_URL: 'https://pick.er/front' } }));
jest.mock('@/platform/device', () => ({
  getDeviceId: () => 'handheld',
  getAppVersion: () => '8.3.0',
  getOsVersion: () => '14',
}));

const ORDER = 'https://pick.er/front/order?orderId=7&cafeOrder="true"';

function showPage() {
  const calls = { ring: jest.fn(), setErrorMsg: jest.fn(), navigateBackToLogin: jest.fn() };
  render(
    <CustomizedWebView
      injectedJavaScript=""
      navigateBackToLogin={calls.navigateBackToLogin}
      ref={{ current: null as WebViewHandle | null }}
      renderLoading={() => <></>}
      results={{}}
      rootObj={{ ring: calls.ring }}
      setCanGoBack={() => {}}
      setErrorMsg={calls.setErrorMsg}
      source={{ uri: ORDER, headers: {} }}
      whitelistedUrls={[ORDER]}
    />,
  );
  const send = (handler: 'onLoadStart' | 'onMessage' | 'onError' | 'onHttpError', nativeEvent: object) =>
    act(() => mockDeviceView.mock.lastCall?.[0][handler]?.({ nativeEvent } as never));
  return { ...calls, send };
}

test.each([
  ['a page of the web picker', 'https://pick.er/front/order', 'https://pick.er', 1],
  ['a page of its host that is not its own', 'https://pick.er/help', 'https://pick.er', 0],
  ['a frame inside a page of the web picker', 'https://pick.er/front/order', 'https://ads.com', 0],
  ['a frame whose host is the beginning of its own', 'https://pick.er/front/order', 'https://pick.e', 0],
  ['a page that shows the web picker in a frame', 'https://ads.com/', 'https://pick.er', 0],
  ['a host whose name begins alike', 'https://pick.er.ads.com/front', 'https://pick.er.ads.com', 0],
])('calls of %s', (_case, url, sender, carriedOut) => {
  const { ring, send } = showPage();
  send('onLoadStart', { url });
  send('onMessage', { url: sender, data: '{"call":"ring","values":["now",1]}' });
  send('onMessage', { url: sender, data: '{"call":"constructor","values":[]}' });
  expect(ring.mock.calls).toEqual(carriedOut ? [['now', 1]] : []);
});

test('a page that outlives its login for a moment is not listened to', () => {
  const { ring, send } = showPage();
  markLogout();
  send('onMessage', { url: 'https://pick.er', data: '{"call":"ring","values":[]}' });
  expect(ring).not.toHaveBeenCalled();
});

const reported = ORDER.replaceAll('"', '%22');
test.each([
  ['onHttpError', { url: reported, statusCode: 500 }, 'Error Code: 500'],
  ['onError', { url: reported }, 'Please check your network connectivity and try again.'],
  ['onHttpError', { url: 'https://pick.er/front/tea.png', statusCode: 404 }, undefined],
  ['onHttpError', { url: reported, statusCode: 401 }, 'logged out'],
] as const)('%s of %j', (event, failure, outcome) => {
  const { setErrorMsg, navigateBackToLogin, send } = showPage();
  send(event, { description: 'broken', ...failure });
  const isLoggedOut = outcome === 'logged out';
  expect(navigateBackToLogin).toHaveBeenCalledTimes(isLoggedOut ? 1 : 0);
  expect(setErrorMsg.mock.calls).toEqual(outcome && !isLoggedOut ? [[outcome]] : []);
});

/** Runs a script in a page with this address, and gives what the page then holds. */
function runInPage(script: string, address: string, isStorageBroken = false) {
  const stored: Record<string, string> = {};
  const storage = (area: string) => ({
    setItem(key: string, text: string) {
      if (isStorageBroken && key === 'userStoresInfo') throw new Error('Full');
      stored[`${area} ${key}`] = text;
    },
  });
  const window: Record<string, unknown> = {
    localStorage: storage('local'),
    sessionStorage: storage('session'),
  };
  const location = { href: address, origin: new URL(address).origin };
  runInNewContext(script, { window, location });
  return { stored, window };
}

const everywhere = { panIndiaEnabled: true, enabledStores: [] };
const identity: PageIdentity = {
  tid: 't',
  isAuthorizedToPerformStoreActions: true,
  userRole: 'PICKER',
  storeId: '12',
  userStoresInfo: [{ id: '12', name: 'The "Corner"\\\n\u2028</script>', locality: '' }],
  user: { id: 1, name: "D'Arc", mobile: '9' },
  storeStatus: null,
  handoverSlotNativeMigration: { panIndiaEnabled: false, enabledStores: ['13'] },
  postPickingFlowNativeMigration: { ...everywhere, minAllowedMigrationAppVersion: '8.10' },
};

test('the page stores exactly what the app knows', () => {
  const { stored } = runInPage(getStorageScript(identity), ORDER);
  const user = JSON.stringify(identity.user);
  expect(stored).toEqual({
    'session plvn_user_info': user,
    'local plvn_user_info': user,
    'local userStoresInfo': JSON.stringify(identity.userStoresInfo),
    'local pigeon-hole-migration-enabled': 'false',
    'local homepage-migration-enabled': 'true',
    'local packaging-migration-enabled': 'true',
    // this flow alone heeds the oldest version that the switch names
    'local order-summary-migration-enabled': 'false',
  });
});

test('a page that cannot store everything still gets the store’s settings', () => {
  const script = getStorageScript({ ...identity, storeStatus: { store_status: 'ON' } });
  const { stored } = runInPage(script, ORDER, true);
  expect(Object.keys(stored)).toEqual([
    'session plvn_user_info',
    'local plvn_user_info',
    'local storeConfigurationData',
  ]);
});

test('a stranger’s page finds nothing of the app', () => {
  for (const script of [getStorageScript(identity), makeInterfaceScript(['ring'], { ring: 1 })]) {
    const { stored, window } = runInPage(script, 'https://pick.er.ads.com/front/order');
    expect([stored, window.Android]).toEqual([{}, undefined]);
  }
});
