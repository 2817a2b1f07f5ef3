import type * as Session from '@/core/session/sessionService';
import type { RootState } from '@/core/store/store';
import type * as AppStore from '@/startup/appStore';

const mockDisk = new Map<string, string>();
let mockRefusedReads = 0;
jest.mock('@/platform/keyValueStore', () => ({
  keyValueStore: {
    getItem: async (key: string) => {
      if (mockRefusedReads > 0 && key === 'persist:picking') {
        mockRefusedReads -= 1;
        throw new Error('The device is busy');
      }
      return mockDisk.get(key) ?? null;
    },
    setItem: async (key: string, value: string) => void mockDisk.set(key, value),
    removeItem: async (key: string) => void mockDisk.delete(key),
    clear: async () => mockDisk.clear(),
  },
}));
jest.mock('@/platform/protectedStore', () => ({
  protectedStore: { getItem: async () => null, setItem: async () => {}, removeItem: async () => {} },
}));
jest.mock('@/platform/errorMonitor', () => ({
  errorMonitor: { setUser: () => {}, captureException: () => {} },
}));
jest.mock('@/platform/hostModules', () => ({ SessionModule: { Logout: () => {} } }));

// Each start loads the whole app core anew.
jest.setTimeout(30000);

/** Starts the app's store as a new process does; the device store stays. */
async function start() {
  let app: (typeof AppStore & typeof Session) | undefined;
  jest.isolateModules(() => {
    app = { ...require('@/startup/appStore'), ...require('@/core/session/sessionService') };
  });
  if (!app) throw new Error('The store did not start');
  const { persistor } = app;
  while (!persistor.getState().bootstrapped) await new Promise((resolve) => setTimeout(resolve, 1));
  await persistor.flush();
  return app;
}

type Parts = { [Part in keyof RootState]: object };

const sku = { sku_id: 'sku-1' };
const restaurant = { id: 'c1' };

/** Changes every part but `Replenishment`: a saved and an unsaved field where the part has both. */
const ACTIONS: { type: string; payload?: unknown; meta?: unknown }[] = [
  {
    type: 'UPDATE_AUTH_STORE',
    payload: { user: { id: 1 }, sid: 's', storeInfo: [], userRole: 'PICKER', storeId: '12', tid: 't' },
  },
  { type: 'AUTH_ROLES_SORT_PARAM', payload: 'FLEX_HANDLER' },
  { type: 'SET_USER_IMPRESSIONS_COUNT' },
  { type: 'SET_TASKS_FETCH_IN_PROGRESS_LOADER', payload: { tasksFetchProgressLoader: true } },
  {
    type: 'ADD_REVIEW_ITEMS_COUNT',
    payload: { count: 3, imageUploadIssueCount: 1, removePackagingIssueCount: 2 },
  },
  { type: 'ADD_RACK_MANAGEMENT_SCANNED_SKU', payload: { scannedSku: sku } },
  { type: 'ADD_RACK_MANAGEMENT_ALLOWED_LOCATIONS_RANGE', payload: { maxAllowedAddLocationRange: 6 } },
  { type: 'ADD_JOBS', payload: { jobs: [{ job_id: 'j1' }] } },
  { type: 'ADD_JOB_FLOW_CONFIG', payload: { PRUploadConfig: { imageLimit: 9 } } },
  { type: 'ADD_HANDLER_FLOW_CONFIG', payload: { isAssetScanningRequired: true } },
  { type: 'UPDATE_DE_SCANNED_TEXT', payload: { text: 'de' } },
  { type: 'commonSlice/setGlobalComponent', payload: 'POD_STRESS_TOP_BAR' },
  { type: 'commonSlice/updateRedirectToScreen', payload: 'PodStressHandlerScreen' },
  { type: 'firebaseRemoteConfig/increaseCurrentAckThreshold' },
  { type: 'firebaseRemoteConfig/addForceUpdateConfig', payload: { popupTitle: 'Update' } },
  {
    type: 'firebaseRemoteConfig/addConfig',
    payload: { NATIVE_WEBVIEW_CONFIG: { enableMavloSDKTrainingModule: true } },
  },
  { type: 'Packaging/addPackagingPodConfig', payload: {} },
  { type: 'HandoverSlot/incrementOnboardingCounter' },
  { type: 'HandoverSlot/addHandoverSlotDetails', payload: { orderJobId: 'o1' } },
  { type: 'cycleCount/updateTaskList', payload: [{ task_id: 'c1' }] },
  { type: 'flexHandlerSlice/updateFlexHandlerData', payload: { deCount: 4 } },
  { type: 'stressHandlerSlice/updateStressHandlerData', payload: { stress: 5 } },
  { type: 'inwardingSlice/markedItemPutwayOnLPN', payload: 'lpn' },
  { type: 'Picking/addAcknowledgedOrderJobId', payload: 'o1' },
  { type: 'Picking/setActiveJobsLoading', payload: true },
  { type: 'mavloSDKSlice/updateMavloUserAuthenticationStatus', payload: true },
  { type: 'rtvSlice/addOnGoingTask', payload: { task_id: 'r1' } },
  { type: 'salesReturnSlice/updatedSavedJob', payload: { job_id: 's1' } },
  { type: 'salesReturnSlice/initializeLoading' },
  { type: 'catalogStore/addSelectedStoreMenu', payload: [restaurant], meta: { storeId: '12' } },
  { type: 'catalogStore/intiLoading' },
];

const AFTER_RESTART: Partial<Parts> = {
  Auth: { user: null, authRolesSortParam: '' },
  Loader: { impressionsCount: 1, tasksFetchProgressLoader: false },
  ItemReviewsFlow: { itemsCount: 3, imageUploadIssueCount: 1, packagingItemsCount: 0 },
  RackManagementFlow: { scannedSku: sku, maxAllowedAddLocationRange: 4 },
  Jobs: { jobIds: ['j1'], PRUploadConfig: { imageLimit: 4 } },
  HandoverFlow: { isAssetScanningRequired: true, scannedText: null },
  Common: { globalComponents: ['POD_STRESS_TOP_BAR'], redirectToScreen: null },
  FirebaseRemoteConfig: {
    currentAckThreshold: 1,
    forceUpdateConfig: { popupTitle: '' },
    mavloSDKConfig: { enableMavloSDKTrainingModule: true },
  },
  Packaging: { giftBagFlowEnabled: null },
  HandoverSlot: { onboardingShownCount: 1, orderJobId: '' },
  CycleCount: { taskList: [] },
  FlexHandler: { deCount: 4 },
  StressHandler: { stress: 5 },
  Picking: { acknowledgedOrderJobId: 'o1' },
  MavloSDK: { isUserAuthenticatedMavloSDK: false },
  RTV: { ongoingTask: null },
  SalesReturn: { savedJob: { job_id: 's1' }, isLoading: false },
  Catalog: { categories: [restaurant], menuStoreId: '12', isLoading: false },
};

const AFTER_LOGOUT: Partial<Parts> = {
  Auth: { user: null, tid: '', userRole: 'OTHER', authRolesSortParam: 'FLEX_HANDLER' },
  Loader: { impressionsCount: 0, tasksFetchProgressLoader: false },
  ItemReviewsFlow: { itemsCount: 3, packagingItemsCount: 2 },
  RackManagementFlow: { scannedSku: null, maxAllowedAddLocationRange: 6 },
  Jobs: { jobIds: [], PRUploadConfig: {} },
  HandoverFlow: { orders: [], isAssetScanningRequired: true, scannedText: { text: 'de' } },
  Common: { globalComponents: [], redirectToScreen: null },
  FirebaseRemoteConfig: { currentAckThreshold: 1, forceUpdateConfig: { popupTitle: 'Update' } },
  Packaging: { giftBagFlowEnabled: null },
  HandoverSlot: { onboardingShownCount: 0, orderJobId: '' },
  CycleCount: { taskList: [] },
  FlexHandler: { deCount: 0 },
  StressHandler: { stress: 0 },
  Picking: { acknowledgedOrderJobId: null },
  MavloSDK: { isUserAuthenticatedMavloSDK: false },
  RTV: { ongoingTask: null },
  SalesReturn: { savedJob: { job_id: 's1' }, isLoading: true },
  Catalog: { categories: [], menuStoreId: '' },
};

async function work() {
  mockDisk.clear();
  const app = await start();
  const inwarding = app.store.getState().Inwarding;
  for (const action of ACTIONS) app.store.dispatch(action);
  expect(app.store.getState().Inwarding).not.toEqual(inwarding);
  return { app, inwarding };
}

test('a restart brings back the saved fields and no others', async () => {
  const { app, inwarding } = await work();
  await app.persistor.flush();
  const { store } = await start();
  expect(store.getState()).toMatchObject(AFTER_RESTART);
  expect(store.getState().Inwarding).toMatchObject(inwarding);
});

test('a record that the device fails to read twice is not lost', async () => {
  const { app } = await work();
  await app.persistor.flush();
  mockRefusedReads = 2;
  const { store } = await start();
  expect(store.getState()).toMatchObject(AFTER_RESTART);
});

test('what is cut off on the device, or of another kind than its readers expect, begins anew', async () => {
  mockDisk.clear();
  mockDisk.set(
    'persist:picking',
    JSON.stringify({ ongoingJobs: 'null', ongoingPickingJobs: '[]', isStoreOpen: 'true' }),
  );
  mockDisk.set('persist:catalog', JSON.stringify({ categories: '{}', menuStoreId: '"12"' }));
  mockDisk.set('persist:jobs', '{"jobIds":"[\\"j1');
  mockDisk.set('persist:common', 'null');
  const { store } = await start();
  const { Picking, Catalog, Jobs, Common } = store.getState();
  expect([Picking.ongoingJobs, Picking.ongoingPickingJobs, Picking.isStoreOpen]).toEqual([{}, {}, true]);
  expect([Catalog.categories, Catalog.menuStoreId]).toEqual([[], '12']);
  expect([Jobs.jobIds, Common.globalComponents]).toEqual([[], []]);
});

test('a logout resets the state and leaves no record of the worker, also when one was just being written', async () => {
  const { app, inwarding } = await work();
  await app.store.dispatch(app.clearAll());
  expect(app.store.getState()).toMatchObject(AFTER_LOGOUT);
  expect(app.store.getState().Inwarding).toMatchObject(inwarding);

  await new Promise((resolve) => setTimeout(resolve, 50));
  const { store } = await start();
  expect(store.getState().SalesReturn.savedJob).toBeNull();
  expect(store.getState().Loader.impressionsCount).toBe(0);
  expect(store.getState().FirebaseRemoteConfig.currentAckThreshold).toBe(1);
});
