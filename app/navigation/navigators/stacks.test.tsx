import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import {
  navigationRef,
  nestedNavigateScreen,
  replaceCurrentScreen,
} from '@/core/navigation/navigationService';
import { registerRoutes } from '@/core/navigation/routes';
import { ScreenNames } from '@/core/navigation/screenNames';
import { handleOrderSummaryNavigation } from '@/orders/jobs/orderRouting';
import { store } from '@/startup/appStore';
import { NavContainer } from '@/startup/NavContainer';
import { PickerAppNavigator } from './stacks';

jest.mock('@/platform/errorMonitor', () => ({ errorMonitor: { captureException: jest.fn() } }));
jest.mock('@/platform/hostModules', () => ({ NativeAppMeasureModule: { endSegment() {} } }));
jest.mock('@/platform/performanceMonitor', () => ({ performanceMonitor: { recordRoute() {} } }));
jest.mock('@/platform/crashReporter', () => ({ crashReporter: { log() {} } }));
jest.useFakeTimers();

const { PICKER_NAVIGATOR, ORDER_ITEMS_PICKING, PACKAGING_HOME_SCREEN, ORDER_SUMMARY_SCREEN } = ScreenNames;
const blank = () => () => null;

beforeAll(() =>
  registerRoutes(
    { [ScreenNames.WELCOME]: blank, [PICKER_NAVIGATOR]: () => PickerAppNavigator },
    {
      [PICKER_NAVIGATOR]: {
        [ORDER_ITEMS_PICKING]: blank,
        [PACKAGING_HOME_SCREEN]: blank,
        [ORDER_SUMMARY_SCREEN]: blank,
      },
    },
  ),
);

const packAndBill = (orderId: string) => {
  replaceCurrentScreen(PACKAGING_HOME_SCREEN, { orderId });
  handleOrderSummaryNavigation(store, orderId);
};
const bill = (orderId: string) => replaceCurrentScreen(ORDER_SUMMARY_SCREEN, { orderId });

test.each([
  ['packed', packAndBill, [PACKAGING_HOME_SCREEN, ORDER_SUMMARY_SCREEN]],
  ['not packed', bill, [ORDER_SUMMARY_SCREEN]],
])(
  'of orders that the store assigns one after the other, and that are %s, the last two stay open',
  async (_, finish, pages) => {
    render(
      <Provider store={store}>
        <NavContainer />
      </Provider>,
    );
    for (const orderId of '12345') {
      await act(async () =>
        nestedNavigateScreen(PICKER_NAVIGATOR, ORDER_ITEMS_PICKING, { orderJobId: orderId }),
      );
      await act(async () => finish(orderId));
    }
    const open = navigationRef.getRootState()?.routes.at(-1)?.state?.routes;
    expect(open?.map(({ name, params }) => [name, params])).toEqual(
      ['4', '5'].flatMap((orderId) => pages.map((name) => [name, { orderId }])),
    );
  },
);
