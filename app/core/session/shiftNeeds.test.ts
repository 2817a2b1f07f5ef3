import { addInwardingConfig } from '@/core/config/podConfigService';
import { FirebaseRemoteConfigSliceAction } from '@/core/config/remoteConfigSlice';
import { appState } from '@/platform/appState';
import { store } from '@/startup/appStore';
import { clearAll } from './sessionService';
import { askFor, askForMissing, beginShift, fetchForShift, setShiftFetches } from './shiftNeeds';

jest.mock('@/components/theme/BottomSnackBar', () => ({
  BottomSnackBar: jest.fn(),
  hideBottomSnackBar: jest.fn(),
}));
jest.mock('@/platform/appState', () => ({
  appState: { addListener: jest.fn(() => ({ remove() {} })) },
}));
const mockNetwork = new Set<() => void>();
jest.mock('@/platform/networkState', () => ({
  fetchNetworkState: async () => ({ isConnected: false }),
  onNetworkReturn: (listener: () => void) => {
    mockNetwork.add(listener);
    return () => mockNetwork.delete(listener);
  },
}));
jest.mock('@/platform/hostModules', () => ({
  SessionModule: { Logout() {} },
  AnalyticsSinkModule: { logEvent: async () => {} },
}));

function networkReturns() {
  for (const listener of [...mockNetwork]) listener();
}

const CONFIG = { EQUIPMENT_ID_CAPTURE_ENABLED: true };
const sent = jest.fn();
globalThis.fetch = sent;
const answer = (status: number, body: object) => async () => ({
  status,
  headers: new Headers(),
  text: async () => JSON.stringify(body),
});
const arrive = answer(200, { statusCode: 0, data: CONFIG });
const lose = () => Promise.reject(new Error('Network request failed'));
/** Never answers, so that the request runs into its time-out. */
const hang = () => new Promise(() => {});
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

beforeEach(() => {
  jest.useFakeTimers();
  sent.mockReset();
});
afterEach(async () => {
  const isOver = store.dispatch(clearAll());
  await pass(0);
  await isOver;
});

const LOGIN = { tid: 'token', storeId: '12' };
const login = () => beginShift(LOGIN);
const fetchDetails = jest.fn();
const fetchFlows = jest.fn(async () => true);

beforeAll(() =>
  setShiftFetches({
    podConfig: ({ tid, storeId }, isRepeated) => store.dispatch(addInwardingConfig(tid, storeId, isRepeated)),
    storeDetails: fetchDetails,
    remoteConfig: fetchFlows,
    pushRegistration: async () => true,
  }),
);

test.each([
  ['lost', lose],
  ['answered by a broken server', answer(503, {})],
])('a setting whose request is %s is asked for until it arrives', async (_case, fail) => {
  sent.mockImplementation(fail);
  login();
  await pass(20_000);
  const tries = sent.mock.calls.length;
  expect(tries).toBeGreaterThan(2);
  expect(tries).toBeLessThan(8);
  sent.mockImplementation(arrive);
  await pass(60_000);
  expect(store.getState().Common.appConfig).toEqual(CONFIG);
  sent.mockClear();
  await pass(3_600_000);
  expect(sent).not.toHaveBeenCalled();
});

test.each([
  ['the app', () => jest.mocked(appState.addListener).mock.lastCall?.[0]('active')],
  ['the network', networkReturns],
])('it is asked for at once when %s comes back', async (_case, comeBack) => {
  sent.mockImplementation(lose);
  login();
  await pass(100_000);
  sent.mockImplementation(arrive);
  comeBack();
  await pass(0);
  expect(store.getState().Common.appConfig).toEqual(CONFIG);
});

test.each([
  ['a missing page', answer(404, {})],
  ['an unserved version', answer(403, {})],
  ['a refusal', answer(200, { statusCode: 1 })],
])('%s is an answer: nobody asks again', async (_case, refuse) => {
  sent.mockImplementation(refuse);
  login();
  await pass(600_000);
  expect(await askFor('podConfig')).toBeNull();
  expect(sent).toHaveBeenCalledTimes(1);
});

test('nothing is asked for after the logout, which lets no waiting try go on', async () => {
  sent.mockImplementation(lose);
  login();
  await pass(5000);
  const isOver = store.dispatch(clearAll());
  await pass(0);
  await isOver;
  sent.mockClear();
  networkReturns();
  await pass(600_000);
  expect(sent).not.toHaveBeenCalled();
});

test('decisions share one request, which a failure lets go on without the setting', async () => {
  sent.mockImplementation(lose);
  login();
  await pass(100);
  sent.mockClear().mockImplementation(hang);
  const settled: unknown[] = [];
  const decide = () => askFor('podConfig').then((config) => settled.push(config));
  decide();
  decide();
  await pass(9999);
  expect(settled).toEqual([]);
  await pass(1);
  expect(settled).toEqual([null, null]);
  expect(sent).toHaveBeenCalledTimes(1);

  // After one wait in vain, the next decision waits for two seconds at most.
  decide();
  await pass(2000);
  expect(settled).toHaveLength(3);
  await pass(30_000);
  sent.mockImplementation(arrive);
  await pass(30_000);
  expect(await askFor('podConfig')).toEqual(CONFIG);
});

test('what only some workers need is asked for until it arrives as well', async () => {
  sent.mockImplementation(arrive);
  fetchDetails.mockResolvedValueOnce(false).mockResolvedValue(true);
  login();
  await fetchForShift('storeDetails');
  await pass(600_000);
  expect(fetchDetails.mock.calls).toEqual([
    [LOGIN, false],
    [LOGIN, true],
  ]);
});

test('the newest remote configuration is asked for until it arrives, but not by each page if an older one is known', async () => {
  store.dispatch(FirebaseRemoteConfigSliceAction.addConfig({ NATIVE_WEBVIEW_CONFIG: {} }));
  fetchFlows.mockClear().mockResolvedValueOnce(false);
  sent.mockImplementation(lose);
  login();
  await pass(0);
  askForMissing();
  expect([fetchFlows, sent].map(({ mock }) => mock.calls.length)).toEqual([1, 2]);
  await pass(600_000);
  expect(fetchFlows).toHaveBeenCalledTimes(2);
});
