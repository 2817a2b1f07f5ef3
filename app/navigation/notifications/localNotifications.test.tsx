import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import {
  getCurrentRouteName,
  getCurrentRouteParams,
  resetNavigation,
} from '@/core/navigation/navigationService';
import { rootRoutes } from '@/core/navigation/routes';
import { ScreenNames } from '@/core/navigation/screenNames';
import { markLogin } from '@/core/network/logouts';
import type { UserRole } from '@/core/session/authTypes';
import { rehydrateAuthStore } from '@/core/session/sessionService';
import { onNotificationTap, showNotification } from '@/platform/localNotifications';
import { store } from '@/startup/appStore';
import { NavContainer } from '@/startup/NavContainer';
import { configureNativePushNotificationSetup, localTaskNotification } from './localNotifications';
import { LRUCache } from './notificationFilter';

jest.unmock('@/platform/buildConfig');
jest.mock('@/platform/errorMonitor', () => ({ errorMonitor: { captureException: jest.fn() } }));
jest.mock('@/platform/hostModules', () => ({ NativeAppMeasureModule: { endSegment() {} } }));
jest.mock('@/platform/crashReporter', () => ({ crashReporter: { log() {} } }));
jest.mock('@/platform/performanceMonitor', () => ({
  performanceMonitor: { recordRoute() {}, recordCustomEvent() {} },
}));
jest.mock('@/platform/localNotifications', () => ({
  createChannel: async () => {},
  onNotificationTap: jest.fn(),
  showNotification: jest.fn(async () => {}),
}));
jest.useFakeTimers();

const showApp = () =>
  render(
    <Provider store={store}>
      <NavContainer />
    </Provider>,
  );

function login(role: UserRole) {
  const data = { id: 1, name: 'Asha', mobile: '9000000001', role };
  const record = { statusCode: 0, data, storeInfo: [], sid: 's', tid: 't' };
  act(() => store.dispatch(rehydrateAuthStore(record, '12')));
}

const logout = () => act(() => void store.dispatch({ type: 'CLEAR_ALL' }));

const tap = async (tag: string) => {
  const [handler] = jest.mocked(onNotificationTap).mock.lastCall ?? [];
  await act(async () =>
    handler?.({ id: 1, channelId: '', title: '', message: '', sound: '', vibrationMs: 0, tag }),
  );
};

beforeAll(() => {
  const { WELCOME, LOADER_START_PAGE, ORDER_LISTING_SCREEN, PICKER_NAVIGATOR, WEBVIEW_PICKER_LOADER_SCREEN } =
    ScreenNames;
  for (const name of [
    WELCOME,
    LOADER_START_PAGE,
    ORDER_LISTING_SCREEN,
    PICKER_NAVIGATOR,
    WEBVIEW_PICKER_LOADER_SCREEN,
  ]) {
    rootRoutes[name] = () => () => null;
  }
  configureNativePushNotificationSetup();
});

test('a tapped notification opens its screen for those who may see it', async () => {
  showApp();
  const cases: [role: UserRole | null, tag: string, route: string, params?: object][] = [
    [null, '¦REVIEW_ITEM_FLOW_TRIGGER', 'WelcomePage'],
    [null, 'o1¦EXTREMELY_DELAYED_ORDER', 'WelcomePage'],
    ['PICKER', '¦REVIEW_ITEM_FLOW_TRIGGER', 'WelcomePage'],
    ['MANAGER', '¦REVIEW_ITEM_FLOW_TRIGGER', 'LoaderStartPage', { screen: 'ItemReviewsAppNavigator' }],
    [
      'PICKER',
      'o1¦EXTREMELY_DELAYED_ORDER',
      'OrderListingScreen',
      { jobGroup: { jobStateDesc: 'Delayed Orders' } },
    ],
    ['PICKER', 'o1¦SALES_RETURN_CANCEL_ORDER', 'PickerNavigator'],
    ['PICKER', 'o1¦NEW_ORDER_RECEIVED', 'WelcomePage'],
    ['PICKER', 'NEW_ORDER_RECEIVED', 'WelcomePage'],
  ];
  for (const [role, tag, route, params] of cases) {
    await act(async () => resetNavigation(ScreenNames.WELCOME));
    logout();
    if (role) login(role);
    await tap(tag);
    expect([role, tag, getCurrentRouteName()]).toEqual([role, tag, route]);
    if (params) expect(getCurrentRouteParams()).toEqual(params);
  }
});

test('a cafe order waits for the login to be restored, but not for whoever logs in later', async () => {
  showApp();
  logout();
  await tap('o2¦CAFE_ORDER');
  markLogin();
  login('LOADER');
  await act(() => jest.advanceTimersByTimeAsync(120_000));
  expect(getCurrentRouteName()).toBe('WelcomePage');

  logout();
  await tap('o&1¦CAFE_ORDER');
  expect(getCurrentRouteName()).toBe('WelcomePage');
  login('PICKER');
  await act(() => jest.advanceTimersByTimeAsync(4000));
  expect(getCurrentRouteParams()).toEqual({ url: '/order?orderId=o%261&cafeOrder="true"' });
});

test('an order is announced as new once, until a hundred others came', () => {
  const shown = jest.mocked(showNotification);
  const announce = (tag: string) => {
    shown.mockClear();
    localTaskNotification(1, 'New Order', '', tag);
    return shown.mock.calls.length;
  };
  LRUCache.clear();
  expect(
    ['a¦NEW_ORDER_RECEIVED', 'a¦NEW_ORDER_RECEIVED', 'a¦CAFE_ORDER', 'a¦CAFE_ORDER'].map(announce),
  ).toEqual([1, 0, 1, 1]);
  for (let order = 1; order < 100; order++) announce(`${order}¦NEW_ORDER_RECEIVED`);
  expect(announce('a¦NEW_ORDER_RECEIVED')).toBe(0);
  announce('100¦NEW_ORDER_RECEIVED');
  expect([announce('a¦NEW_ORDER_RECEIVED'), announce('1¦NEW_ORDER_RECEIVED')]).toEqual([0, 1]);
});
