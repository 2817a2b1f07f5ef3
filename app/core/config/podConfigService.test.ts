import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { clearAll } from '@/core/session/sessionService';
import { PackagingFlowSliceAction } from '@/orders/packaging/packagingSlice';
import { store } from '@/startup/appStore';
import { addInwardingConfig, restorePodConfig } from './podConfigService';

jest.mock('@/components/theme/BottomSnackBar', () => ({
  BottomSnackBar: jest.fn(),
  hideBottomSnackBar: jest.fn(),
}));
jest.mock('@/platform/networkState', () => ({ fetchNetworkState: async () => ({ isConnected: false }) }));
jest.mock('@/platform/hostModules', () => ({
  SessionModule: { Logout() {} },
  AnalyticsSinkModule: { logEvent: async () => {} },
}));

const fetchMock = jest.fn();
globalThis.fetch = fetchMock;
const answer = (status: number, body: object) => async () => ({
  status,
  headers: new Headers(),
  text: async () => JSON.stringify(body),
});

const fetchConfig = () => store.dispatch(addInwardingConfig('token', '12'));

function spread() {
  const { Loader, HandoverFlow, MavloSDK, CycleCount, Jobs, RTV, Picking, Packaging, Common } =
    store.getState();
  return {
    editable: Loader.isInwardingDetailsEditable,
    threshold: Loader.qcEditThresholdvalue,
    unassignDelay: Loader.unassignTaskPopupGoToHomeCTADelay,
    capacity: Loader.putAwayDefaultCapacity,
    override: Loader.enabledForPutawayLocationOverride,
    noReport: Loader.disableReportItemInPutaway,
    floors: Loader.storeFloorConfig,
    assets: HandoverFlow.isAssetScanningRequired,
    announcements: MavloSDK.enableAnnouncement,
    cycleCount: [CycleCount.isCycleCountEnabled, CycleCount.isBatchAuditFlowEnabled],
    photos: Jobs.PRUploadConfig,
    rtvTimer: RTV.rtvInvoiceGeneratedScreenTimerMs,
    picking: [Picking.gigV3Enabled, Picking.gigV4Enabled, Picking.fefoNudgeCount, Picking.ebmFlowDisabled],
    giftBags: Packaging.giftBagFlowEnabled,
    approval: Packaging.managerApprovalFlowEnabled,
    appConfig: Common.appConfig,
  };
}

const FULL = {
  POD_CONFIG_12: '{"config":{"qc":{"detailsEditable":false}}}',
  QC_EDIT_THRESHOLD: '350',
  TASK_UNASSIGN_CTA_DELAY: '2000',
  DEFAULT_BIN_CAPACITY: 0,
  ENABLED_FOR_PUTAWAY_LOCATION_OVERRIDE: true,
  DISABLE_REPORT_ITEM_IN_PUTAWAY: false,
  STORE_FLOOR_CONFIG: { multi_floor: true },
  ASSET_SCANNING_ENABLED: true,
  MAVLO_ANNOUNCEMENT_ENABLED: true,
  ENABLED_FOR_CYCLE_COUNT_V0: true,
  ENABLED_FOR_BATCH_CYCLE_COUNT: true,
  FILE_UPLOAD_CONFIG: '{"enabledForPrUpload":true}',
  RTV_INVOICE_GENERATED_SCREEN_TIMER_MS: 3000,
  GIG_PAYOUT_V3_ENABLED: true,
  GIG_PAYOUT_V4_ENABLED: true,
  FEFO_NUDGE_COUNT: 2,
  EBM_FLOW_DISABLED: true,
  GIFTING_CAMPAIGN_ENABLED: false,
  PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED: true,
};
const SPREAD = {
  editable: false,
  threshold: 350,
  unassignDelay: 2000,
  capacity: 0,
  override: true,
  noReport: false,
  floors: { multi_floor: true },
  assets: true,
  announcements: true,
  cycleCount: [true, true],
  photos: { enabledForPrUpload: true },
  rtvTimer: 3000,
  picking: [true, true, 2, true],
  giftBags: false,
  approval: true,
  appConfig: FULL,
};

beforeAll(() => jest.useFakeTimers({ advanceTimers: true }));
beforeEach(async () => {
  jest.mocked(BottomSnackBar).mockClear();
  fetchMock.mockImplementation(answer(200, { statusCode: 0, data: FULL }));
  await fetchConfig();
});

test('each feature gets its share, and the defaults for what the pod lacks', async () => {
  expect(spread()).toEqual(SPREAD);

  const odd = { QC_EDIT_THRESHOLD: 'many', POD_CONFIG_12: 'no JSON' };
  fetchMock.mockImplementation(answer(200, { statusCode: 0, data: odd }));
  await fetchConfig();
  expect(spread()).toEqual({
    editable: true,
    threshold: 200,
    unassignDelay: 0,
    capacity: 200,
    override: false,
    noReport: true,
    floors: { multi_floor: false },
    assets: false,
    announcements: false,
    cycleCount: [false, false],
    photos: { imageLimit: 4, imageSize: 512, enabledForPrUpload: false },
    rtvTimer: 3000,
    picking: [false, false, 0, false],
    giftBags: true,
    approval: false,
    appConfig: odd,
  });
});

test.each<[string, () => Promise<unknown>, toasts: number]>([
  ['a broken server', answer(500, {}), 1],
  ['a refusal', answer(200, { statusCode: 1 }), 1],
  ['an answer without data', answer(200, { statusCode: 0 }), 0],
  ['no network', () => Promise.reject(new Error('Network request failed')), 0],
])('%s leaves the configuration as it was', async (_case, respond, toasts) => {
  fetchMock.mockImplementation(respond);
  await fetchConfig();
  expect(spread()).toEqual(SPREAD);
  expect(BottomSnackBar).toHaveBeenCalledTimes(toasts);
});

test('what an earlier start has saved is handed out again', () => {
  store.dispatch(
    PackagingFlowSliceAction.addPackagingPodConfig({ data: { GIFTING_CAMPAIGN_ENABLED: true } }),
  );
  expect(spread()).not.toEqual(SPREAD);
  store.dispatch(restorePodConfig('12'));
  expect(spread()).toEqual(SPREAD);
});

test('an answer that comes after the logout is dropped', async () => {
  let arrive = () => {};
  fetchMock.mockImplementation(
    () =>
      new Promise((resolve) => {
        arrive = () => resolve(answer(200, { statusCode: 0, data: FULL })());
      }),
  );
  const fetching = fetchConfig();
  await store.dispatch(clearAll());
  arrive();
  await fetching;
  expect(store.getState().Common.appConfig).toBeNull();
});
