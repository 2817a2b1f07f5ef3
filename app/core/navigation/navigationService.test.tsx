import type { NavigationState, PartialState } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { ScreenStack } from '@/navigation/navigators/ScreenStack';
import { crashReporter } from '@/platform/crashReporter';
import { store } from '@/startup/appStore';
import { NavContainer } from '@/startup/NavContainer';
import {
  getCurrentRouteName,
  getCurrentRouteParams,
  goBack,
  navigateScreen,
  navigateWithRetry,
  navigationRef,
  nestedNavigateScreen,
  nestedResetScreen,
  popNavigation,
  replaceCurrentScreen,
  resetNavigation,
  setNavigationParams,
} from './navigationService';
import { registerRoutes } from './routes';
import { ScreenNames } from './screenNames';

jest.mock('@/platform/errorMonitor', () => ({ errorMonitor: { captureException: jest.fn() } }));
jest.mock('@/platform/hostModules', () => ({ NativeAppMeasureModule: { endSegment() {} } }));
jest.mock('@/platform/performanceMonitor', () => ({ performanceMonitor: { recordRoute() {} } }));
jest.mock('@/platform/crashReporter', () => ({ crashReporter: { log: jest.fn() } }));
jest.useFakeTimers();

const { WELCOME, PICKER_NAVIGATOR, PACKAGING_HOME_SCREEN, ORDER_SUMMARY_SCREEN, ORDER_HISTORY_SCREEN } =
  ScreenNames;
const { PIGEON_HOLE_SCANNING_SCREEN, HANDLER_START_PAGE, HANDLER_APP_NAVIGATOR } = ScreenNames;
const { HANDLER_HOME_SCREEN, HANDLER_BAG_SCAN_SCREEN } = ScreenNames;
const Stack = createStackNavigator();
const Blank = () => null;
const PickerStack = () => (
  <Stack.Navigator>
    <Stack.Screen component={Blank} name={PACKAGING_HOME_SCREEN} />
    <Stack.Screen component={Blank} name={ORDER_SUMMARY_SCREEN} />
    <Stack.Screen component={Blank} name={PIGEON_HOLE_SCANNING_SCREEN} />
  </Stack.Navigator>
);

const HandlerDrawer = () => <ScreenStack of={HANDLER_START_PAGE} />;
const HandlerStack = () => <ScreenStack of={HANDLER_APP_NAVIGATOR} />;

beforeAll(() => {
  const root = {
    [WELCOME]: () => Blank,
    [PICKER_NAVIGATOR]: () => PickerStack,
    [HANDLER_START_PAGE]: () => HandlerDrawer,
    [ORDER_HISTORY_SCREEN]: () => Blank,
  };
  registerRoutes(root, {
    [HANDLER_START_PAGE]: { [HANDLER_APP_NAVIGATOR]: () => HandlerStack },
    [HANDLER_APP_NAVIGATOR]: {
      [HANDLER_HOME_SCREEN]: () => Blank,
      [HANDLER_BAG_SCAN_SCREEN]: () => Blank,
    },
  });
});

const showApp = () =>
  render(
    <Provider store={store}>
      <NavContainer />
    </Provider>,
  );

type State = NavigationState | PartialState<NavigationState> | undefined;

/** The open routes, innermost last. */
const openRoutes = (state: State = navigationRef.getRootState()): string[] =>
  state ? [...state.routes.map(({ name }) => name), ...nestedRoutes(state.routes.at(-1)?.state)] : [];
const nestedRoutes = (state: State) => (state ? openRoutes(state) : []);

test('a screen that is wanted before navigation exists opens at the next attempt', async () => {
  navigateWithRetry(ORDER_HISTORY_SCREEN);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  navigateScreen(ORDER_HISTORY_SCREEN);
  expect(getCurrentRouteName()).toBe('Screen name not found');
  showApp();
  expect(getCurrentRouteName()).toBe('WelcomePage');
  await act(() => jest.advanceTimersByTimeAsync(1_900));
  expect(getCurrentRouteName()).toBe('WelcomePage');
  await act(() => jest.advanceTimersByTimeAsync(200));
  expect(getCurrentRouteName()).toBe('OrderHistoryScreen');
});

test('it is given up after six attempts, 124 seconds after the first', async () => {
  showApp();
  const mayOpen = jest.fn(() => false);
  navigateWithRetry(ORDER_HISTORY_SCREEN, undefined, mayOpen);
  await act(() => jest.advanceTimersByTimeAsync(123_900));
  expect(mayOpen).toHaveBeenCalledTimes(5);
  await act(() => jest.advanceTimersByTimeAsync(1_000_000));
  expect(mayOpen).toHaveBeenCalledTimes(6);
});

test('screens open, return, are replaced and reset, and each change is logged once by its name', async () => {
  showApp();
  const log = jest.mocked(crashReporter.log);
  const orderId = 'order-1';
  const steps: [step: () => void, open: string[]][] = [
    [
      () => nestedNavigateScreen(PICKER_NAVIGATOR, ORDER_SUMMARY_SCREEN, { orderId }),
      [WELCOME, PICKER_NAVIGATOR, ORDER_SUMMARY_SCREEN],
    ],
    [
      () => navigateScreen(PIGEON_HOLE_SCANNING_SCREEN, { orderId }),
      [WELCOME, PICKER_NAVIGATOR, ORDER_SUMMARY_SCREEN, PIGEON_HOLE_SCANNING_SCREEN],
    ],
    [
      () => navigateScreen(ORDER_SUMMARY_SCREEN, { orderId: 'order-2' }),
      [WELCOME, PICKER_NAVIGATOR, ORDER_SUMMARY_SCREEN],
    ],
    [
      () => replaceCurrentScreen(PACKAGING_HOME_SCREEN, { orderId }),
      [WELCOME, PICKER_NAVIGATOR, PACKAGING_HOME_SCREEN],
    ],
    [() => navigateScreen(ORDER_HISTORY_SCREEN), [WELCOME, PICKER_NAVIGATOR, ORDER_HISTORY_SCREEN]],
    [goBack, [WELCOME, PICKER_NAVIGATOR, PACKAGING_HOME_SCREEN]],
    [
      () => nestedResetScreen(PICKER_NAVIGATOR, ORDER_SUMMARY_SCREEN, { orderId }),
      [PICKER_NAVIGATOR, ORDER_SUMMARY_SCREEN],
    ],
    [() => navigateScreen(ORDER_HISTORY_SCREEN), [PICKER_NAVIGATOR, ORDER_HISTORY_SCREEN]],
    [() => popNavigation(1), [PICKER_NAVIGATOR, ORDER_SUMMARY_SCREEN]],
    [() => resetNavigation(WELCOME), [WELCOME]],
  ];
  for (const [step, open] of steps) {
    log.mockClear();
    await act(async () => step());
    expect(openRoutes()).toEqual(open);
    expect(log.mock.calls).toEqual([[open.at(-1)]]);
  }
});

test('a screen deep inside a navigator opens from anywhere', async () => {
  showApp();
  const handler = [HANDLER_START_PAGE, HANDLER_APP_NAVIGATOR];
  const steps: [step: () => void, open: string[]][] = [
    [() => navigateScreen(HANDLER_BAG_SCAN_SCREEN), [WELCOME, ...handler, HANDLER_BAG_SCAN_SCREEN]],
    [() => navigateScreen(ORDER_HISTORY_SCREEN), [WELCOME, HANDLER_START_PAGE, ORDER_HISTORY_SCREEN]],
    [
      () => nestedNavigateScreen(HANDLER_START_PAGE, HANDLER_HOME_SCREEN),
      [WELCOME, ...handler, HANDLER_BAG_SCAN_SCREEN, HANDLER_HOME_SCREEN],
    ],
    [() => resetNavigation(HANDLER_HOME_SCREEN), [...handler, HANDLER_HOME_SCREEN]],
  ];
  for (const [step, open] of steps) {
    await act(async () => step());
    expect(openRoutes()).toEqual(open);
  }
});

test('parameters are merged, and cleared when undefined', async () => {
  showApp();
  await act(async () =>
    nestedResetScreen(PICKER_NAVIGATOR, PIGEON_HOLE_SCANNING_SCREEN, { orderId: '1', pigeonHoleNumber: '7' }),
  );
  await act(async () => setNavigationParams({ pigeonHoleNumber: undefined }));
  expect(getCurrentRouteParams()).toEqual({ orderId: '1' });
});
