import { isNativePickingFlowEnabled } from '@/core/config/flowSwitches';
import type { FlowMigrationConfig } from '@/core/config/remoteConfigTypes';
import { navigationRef } from '@/core/navigation/navigationService';
import { registerRoutes } from '@/core/navigation/routes';
import { ScreenNames } from '@/core/navigation/screenNames';
import type { UserRole } from '@/core/session/authTypes';
import { PackagingUIType } from '@/orders/packaging/types';
import type { OngoingPickingJob, OrderDataState, PickerOrderJob, PickerOrderMetadata } from '@/orders/types';
import { handleOrderNavigation, handlePackagingNavigation } from './openOrder';

jest.mock('@/platform/buildConfig', () => ({ buildConfig: { BASE_URL: 'https://picker' } }));
jest.mock('@/platform/device', () => ({
  getDeviceId: () => 'handheld',
  getAppVersion: () => '8.3.0',
  getOsVersion: () => '14',
}));

const dispatch = jest.fn();
beforeAll(() => {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'dispatch').mockImplementation(dispatch);
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue(undefined as never);
  const blank = () => () => null;
  registerRoutes(
    { [ScreenNames.PICKER_NAVIGATOR]: blank },
    {
      [ScreenNames.PICKER_NAVIGATOR]: {
        [ScreenNames.ORDER_PICKING_PACKAGING_RECOMMENDATION]: blank,
        [ScreenNames.ORDER_ITEMS_PICKING]: blank,
        [ScreenNames.ORDER_SUMMARY_SCREEN]: blank,
      },
    },
  );
});
beforeEach(() => dispatch.mockClear());

/** The screen that was opened, with its parameters. */
const getOpened = () => {
  const { name, params } = dispatch.mock.calls[0]?.[0].payload ?? {};
  return name === ScreenNames.PICKER_NAVIGATOR ? [params.screen, params.params] : [name, params];
};

const on: FlowMigrationConfig = { panIndiaEnabled: true, enabledStores: [] };
const here: FlowMigrationConfig = { panIndiaEnabled: false, enabledStores: ['2207'] };
const elsewhere: FlowMigrationConfig = { panIndiaEnabled: false, enabledStores: ['1'] };
const tooNew: FlowMigrationConfig = { ...on, minAllowedMigrationAppVersion: '8.10' };
const broken: FlowMigrationConfig = { ...on, minAllowedMigrationAppVersion: 'next' };

const ID = '41&2';
const picking = [ScreenNames.ORDER_ITEMS_PICKING, { orderJobId: ID }];
const recommendation = [ScreenNames.ORDER_PICKING_PACKAGING_RECOMMENDATION, { orderJobId: ID }];
const summary = [ScreenNames.ORDER_SUMMARY_SCREEN, { updatePackaging: true, orderId: ID }];
const web = [ScreenNames.WEBVIEW_PICKER_LOADER_SCREEN, { url: 'https://picker/order?orderId=41%262' }];
const nothing = [undefined, undefined];

type Case = [
  string,
  OrderDataState,
  { picking?: FlowMigrationConfig; summary?: FlowMigrationConfig },
  unknown[],
  { metadata?: PickerOrderMetadata; role?: UserRole; progress?: OngoingPickingJob }?,
];
const bulk = { metadata: { bulkOrder: true } };

it.each<Case>([
  ['to pick', 'NEW', { picking: on }, picking],
  ['to pick, store listed', 'PICKING', { picking: here }, picking],
  ['to pick, other store listed', 'PICKING', { picking: elsewhere }, web],
  ['to pick, newer app needed', 'NEW', { picking: tooNew, summary: tooNew }, web],
  ['to pick, unreadable version', 'NEW', { picking: broken }, web],
  ['picked', 'PICKED', { picking: on }, summary],
  ['picked, only the summary moved', 'PICKED', { summary: on }, summary],
  ['picked, nothing moved', 'PICKED', {}, web],
  ['to pick, only the summary moved', 'NEW', { summary: on }, web],
  ['cancelled', 'CANCELLED', { picking: on }, nothing],
  ['cancelled, in the web picker', 'CANCELLED', { summary: on }, web],
  ['bulk order', 'NEW', { picking: on }, recommendation, bulk],
  [
    'bulk order under way',
    'PICKING',
    { picking: on },
    picking,
    { ...bulk, progress: { items: [], pkgRecommAck: true } },
  ],
  ['a manager’s bulk order', 'NEW', { picking: on }, picking, { ...bulk, role: 'MANAGER' }],
])('%s', (_name, state, switches, expected, { metadata, role = 'PICKER', progress } = {}) => {
  const order: PickerOrderJob = {
    orderJobId: ID,
    storeId: '2207',
    state,
    stateDesc: '',
    orderJobCreateTime: 0,
    metadata,
  };
  handleOrderNavigation({
    orderJobId: ID,
    activeJobs: [order],
    ongoingPickingJobs: progress ? { [ID]: progress } : {},
    user: { role },
    pickingOrderFlowNativeMigration: switches.picking,
    postPickingFlowNativeMigration: switches.summary,
  });
  expect(getOpened()).toEqual(expected);
});

it('takes the oldest app version from the caller where one is given', () => {
  const answers = [undefined, '8.3', '9'].map((minVersion) =>
    isNativePickingFlowEnabled('2207', tooNew, minVersion),
  );
  expect(answers).toEqual([true, true, false]);
});

it('opens no packaging whose data it cannot read', () => {
  const onError = jest.fn();
  const store = { dispatch: jest.fn(), getState: jest.fn() };
  handlePackagingNavigation(onError, store, ID, 3, PackagingUIType.DEFAULT, false, '{');
  expect(onError).toHaveBeenCalledTimes(1);
  expect(store.dispatch).not.toHaveBeenCalled();
  expect(getOpened()).toEqual(nothing);
});
