import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { getCurrentRouteName, goBack, navigateScreen } from '@/core/navigation/navigationService';
import { rootRoutes } from '@/core/navigation/routes';
import { ScreenNames } from '@/core/navigation/screenNames';
import { rehydrateAuthStore } from '@/core/session/sessionService';
import { store } from '@/startup/appStore';
import { NavContainer } from '@/startup/NavContainer';
import { HandlerHomeScreen } from './HandlerHomeScreen';

jest.mock('@/core/logging/analyticsEvents', () => ({ logGTMEvent: jest.fn() }));
jest.mock('@/platform/errorMonitor', () => ({ errorMonitor: { captureException: jest.fn() } }));
jest.mock('@/platform/hostModules', () => ({
  NativeAppMeasureModule: { endSegment() {} },
  hostEvents: { addListener: () => ({ remove() {} }) },
}));
jest.mock('@/platform/crashReporter', () => ({ crashReporter: { log() {} } }));
jest.mock('@/platform/performanceMonitor', () => ({
  performanceMonitor: { recordRoute() {}, recordCustomEvent() {} },
}));
jest.useFakeTimers();

const { HANDLER_HOME_SCREEN, DE_SCANNING_SCREEN, WELCOME } = ScreenNames;
const Blank = () => null;

const isBadgeShown = () => screen.queryByText('NO ORDER PENDING FOR HANDOVER') !== null;
const impressions = () =>
  jest.mocked(logGTMEvent).mock.calls.filter(([event]) => event.objectName === 'no_orders_remaining').length;
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('the badge shows for five seconds of looking at it, or until the next handover starts', async () => {
  Object.assign(rootRoutes, {
    [WELCOME]: () => Blank,
    [HANDLER_HOME_SCREEN]: () => HandlerHomeScreen,
    [DE_SCANNING_SCREEN]: () => Blank,
  });
  const data = { id: 1, name: 'Jonas', mobile: '9000000003', role: 'HANDLER' } as const;
  store.dispatch(rehydrateAuthStore({ statusCode: 0, data, storeInfo: [], sid: 's', tid: 't' }, '12'));
  render(
    <Provider store={store}>
      <NavContainer />
    </Provider>,
  );
  await act(async () => navigateScreen(HANDLER_HOME_SCREEN, { showNoOrderBagde: true }));
  await wait(4900);
  expect([isBadgeShown(), impressions()]).toEqual([true, 1]);

  await act(async () => navigateScreen(DE_SCANNING_SCREEN));
  await wait(10_000);
  await act(async () => goBack());
  await wait(4900);
  expect([isBadgeShown(), impressions()]).toEqual([true, 2]);
  await wait(200);
  expect([isBadgeShown(), impressions()]).toEqual([false, 2]);

  await act(async () => navigateScreen(HANDLER_HOME_SCREEN, { showNoOrderBagde: true }));
  await act(async () => fireEvent.press(screen.getByText('SCAN THE QR CODE')));
  expect(getCurrentRouteName()).toBe(DE_SCANNING_SCREEN);
  await act(async () => goBack());
  expect(isBadgeShown()).toBe(false);
});
