import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { addInwardingConfig } from '@/core/config/podConfigService';
import type { PodConfig } from '@/core/config/podConfigTypes';
import { FirebaseRemoteConfigSliceAction } from '@/core/config/remoteConfigSlice';
import type { WebviewRemoteConfig } from '@/core/config/remoteConfigTypes';
import { getCurrentRouteName, getCurrentRouteParams } from '@/core/navigation/navigationService';
import { rootRoutes } from '@/core/navigation/routes';
import { ScreenNames } from '@/core/navigation/screenNames';
import type { LoggedInUser } from '@/core/session/authTypes';
import { rehydrateAuthStore } from '@/core/session/sessionService';
import { store } from '@/startup/appStore';
import { NavContainer } from '@/startup/NavContainer';
import { SideBarDrawerComponent } from './SideBarDrawerComponent';
import type { MenuProps } from './useMenuActions';

jest.mock('@/platform/errorMonitor', () => ({ errorMonitor: { captureException: jest.fn() } }));
jest.mock('@/platform/hostModules', () => ({ NativeAppMeasureModule: { endSegment() {} } }));
jest.mock('@/platform/crashReporter', () => ({ crashReporter: { log() {} } }));
jest.mock('@/platform/performanceMonitor', () => ({
  performanceMonitor: { recordRoute() {}, recordCustomEvent() {} },
}));
jest.mock('@/platform/buildConfig', () => ({ buildConfig: { BASE_URL: 'https://picker' } }));
jest.mock('@/platform/device', () => ({
  ...jest.requireActual('@/platform/device'),
  getAppVersion: () => '8.3.0',
  getDeviceId: () => 'd1',
}));
jest.useFakeTimers();

const STORES = [
  { id: '12', name: 'Marigold Lane', locality: null },
  { id: '13', name: 'Mill Road', locality: 'North End' },
];

const EVERYTHING: PodConfig = {
  MAVLO_ANNOUNCEMENT_ENABLED: true,
  ENABLED_FOR_CYCLE_COUNT_V0: true,
  ASSET_SCANNING_ENABLED: true,
  GIG_PAYOUT_V3_ENABLED: true,
  GIG_PAYOUT_V4_ENABLED: true,
  PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED: true,
  STORE_FLOOR_CONFIG: { multi_floor: true, floor_details: { floors: [] } },
};

const closeDrawer = jest.fn();
const navigation = { closeDrawer } as unknown as MenuProps['navigation'];
const MenuScreen = () => <SideBarDrawerComponent navigation={navigation} />;

beforeAll(() => {
  global.requestIdleCallback = () => 0;
  for (const name of Object.values(ScreenNames)) Object.assign(rootRoutes, { [name]: () => () => null });
  rootRoutes.WelcomePage = () => MenuScreen;
});

/** Shows the menu to a user of store 12. */
async function openMenu(user: Partial<LoggedInUser>, pod: PodConfig, webview: WebviewRemoteConfig = {}) {
  store.dispatch({ type: 'CLEAR_ALL' });
  const data = { id: 1, name: 'Asha', mobile: '9000000001', ...user };
  store.dispatch(rehydrateAuthStore({ statusCode: 0, data, storeInfo: STORES, sid: 's', tid: 't' }, '12'));
  store.dispatch(FirebaseRemoteConfigSliceAction.addConfig({ NATIVE_WEBVIEW_CONFIG: webview }));
  jest.spyOn(global, 'fetch').mockImplementation(async () => Response.json({ statusCode: 0, data: pod }));
  await store.dispatch(addInwardingConfig('t', '12'));
  render(
    <Provider store={store}>
      <NavContainer />
    </Provider>,
  );
  await act(async () => {});
}

const textsOf = (testId: string) =>
  screen.queryAllByTestId(testId).map((row) =>
    within(row)
      .queryAllByText(/./)
      .map(({ props }) => [props.children].flat().join(''))
      .join(' '),
  );

type Case = [user: Partial<LoggedInUser>, pod: PodConfig, older: string[], newer: string[]];

test.each<Case>([
  [
    { role: 'PICKER', type: 'PELVAN', employmentType: 'GIG_WORKER' },
    EVERYTHING,
    ['Announcements', 'Performance', 'Earnings & Incentives', 'Order History', 'Tolva Learn'],
    ['Announcements', 'Incentives', 'Performance', 'Order History', 'Tolva Learn'],
  ],
  [
    { role: 'LOADER', type: 'PELVAN' },
    EVERYTHING,
    ['Announcements', 'Item QC/Putaway', 'Cycle Count', 'Return to Vendor', 'Tolva Learn'],
    ['Announcements', 'Item QC / Putway', 'Unloading', 'Cycle Count', 'Return to Vendor', 'Tolva Learn'],
  ],
  [
    { role: 'LOADER', type: 'STORE' },
    {},
    ['Item QC/Putaway', 'Return to Vendor', 'Order History', 'Product Catalogue', 'Tolva Learn'],
    ['Item QC / Putway', 'Return to Vendor', 'Tolva Learn'],
  ],
  [
    { role: 'MANAGER', type: 'PELVAN' },
    {},
    [
      'GRN/Putaway',
      'Current Orders',
      'Item Reviews',
      'Return to Vendor',
      'Image Upload Issues',
      'Location Management',
      'Order History',
      'Product Catalogue',
      'Tolva Learn',
    ],
    [
      'GRN / Putway',
      'Current Orders',
      'Item Reviews',
      'Return to Vendor',
      'Image Upload Issues',
      'Location Management',
      'Order History',
      'Product Catalogue',
      'Tolva Learn',
    ],
  ],
  [
    { role: 'HANDLER', type: 'PELVAN' },
    EVERYTHING,
    ['Announcements', 'Order Handover', 'Reusable bag return', 'Tolva Learn'],
    ['Announcements', 'Order Handover', 'Reusable Bag Return', 'Tolva Learn'],
  ],
  [{ role: 'OTHER', type: 'PELVAN' }, {}, ['Tolva Learn'], []],
  [
    { type: 'STORE' },
    EVERYTHING,
    ['Announcements', 'Order History', 'Product Catalogue', 'Tolva Learn'],
    ['Announcements', 'Order History', 'Product Catalogue', 'Tolva Learn'],
  ],
])('the menus of %j', async (user, pod, older, newer) => {
  await openMenu(user, pod, { enableMavloSDKTrainingModule: true });
  expect(textsOf('listItemComponent')).toEqual(older);
  screen.unmount();
  await openMenu(user, { ...pod, SIDEBAR_UX_V2_ENABLED: true });
  expect(textsOf('main_sidebar_item')).toEqual(newer);
});

test('counts show in full in the newer menu, up to ten in the older one', async () => {
  const counts = { count: 10, imageUploadIssueCount: 11, removePackagingIssueCount: 0 };
  store.dispatch({ type: 'ADD_REVIEW_ITEMS_COUNT', payload: counts });
  const manager = { role: 'MANAGER', type: 'PELVAN' } as const;
  await openMenu(manager, EVERYTHING);
  expect(textsOf('listItemComponent')).toEqual(
    expect.arrayContaining(['Announcements', 'Item Reviews 10', 'Image Upload Issues 10+']),
  );
  screen.unmount();
  await openMenu(manager, { ...EVERYTHING, SIDEBAR_UX_V2_ENABLED: true });
  expect(textsOf('main_sidebar_item')).toEqual(
    expect.arrayContaining(['Item Reviews 10', 'Image Upload Issues 11', 'Packaging Item Issues']),
  );
});

const ON = { panIndiaEnabled: true, enabledStores: [] };
const ONLY_HERE = { panIndiaEnabled: false, enabledStores: ['12'] };

test.each<[presses: string[], webview: WebviewRemoteConfig, route: string, params: object]>([
  [['Order History'], {}, 'WebViewPickerLoaderScreen', { url: 'https://picker/history' }],
  [['Order History'], { orderHistoryFlowNativeMigration: ONLY_HERE }, 'OrderHistoryScreen', {}],
  [
    ['Order History'],
    { orderHistoryFlowNativeMigration: { ...ON, minAllowedMigrationAppVersion: '8.4' } },
    'WebViewPickerLoaderScreen',
    { url: 'https://picker/history' },
  ],
  [
    ['Product Catalogue', '2. Mill Road, North End'],
    { minAllowedMigrationAppVersion: '8.4', catalogFlowNativeMigration: ON },
    'WebViewPickerLoaderScreen',
    { url: 'https://picker/catalogue?id=13' },
  ],
  [
    ['Product Catalogue', '1. Marigold Lane'],
    { catalogFlowNativeMigration: ONLY_HERE },
    'CatalogueNavigator',
    { screen: 'CatalogueHomeScreen', params: { storeId: '12' } },
  ],
])('%j with %j opens %s', async (presses, webview, route, params) => {
  for (const SIDEBAR_UX_V2_ENABLED of [false, true]) {
    await openMenu({ role: 'MANAGER', type: 'PELVAN' }, { SIDEBAR_UX_V2_ENABLED }, webview);
    for (const text of presses) await act(async () => fireEvent.press(screen.getByText(text)));
    expect(getCurrentRouteName()).toBe(route);
    expect(getCurrentRouteParams() ?? {}).toMatchObject(params);
    screen.unmount();
  }
});

test('two quick presses on the version open the printer setup', async () => {
  await openMenu({ role: 'PICKER' }, {});
  const version = screen.getByText('V8.3.0');
  const now = jest.spyOn(Date, 'now');
  const opened = [1000, 2000, 2999, 3998, 4998].map((time) => {
    closeDrawer.mockClear();
    now.mockReturnValue(time);
    fireEvent.press(version);
    return closeDrawer.mock.calls.length;
  });
  expect(opened).toEqual([0, 0, 1, 1, 0]);
});
