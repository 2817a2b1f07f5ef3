import { act, render, screen } from '@testing-library/react-native';
import { BottomSnackBar, BottomSnackBarHost } from '@/components/theme/BottomSnackBar';
import { NetworkModule } from '@/core/network/olderTriage';
import { SessionModule } from '@/platform/hostModules';
import { keyValueStore } from '@/platform/keyValueStore';
import { protectedStore } from '@/platform/protectedStore';
import { store } from '@/startup/appStore';
import type { AuthStoreRecord } from './authTypes';
import {
  clearAll,
  clearUnreadLogin,
  loginUser,
  updateAndSaveStoreInAsyncStorage,
  userLogout,
} from './sessionService';
import { StorageUtil } from './storageUtil';

jest.mock('@/platform/protectedStore', () => {
  const entries = new Map<string, string>();
  return {
    protectedStore: {
      getItem: async (key: string) => entries.get(key) ?? null,
      setItem: async (key: string, value: string) => void entries.set(key, value),
      removeItem: async (key: string) => void entries.delete(key),
    },
  };
});
jest.mock('@/platform/networkState', () => ({ fetchNetworkState: async () => ({ isConnected: false }) }));
jest.mock('@/platform/remoteConfiguration', () => ({
  remoteConfiguration: {
    setDefaults() {},
    setSettings() {},
    fetchAndActivate() {},
    getAll: () => ({}),
  },
}));
jest.mock('@/platform/errorMonitor', () => ({
  errorMonitor: { captureException() {}, captureMessage() {}, addBreadcrumb() {}, setUser() {} },
}));
jest.mock('@/platform/hostModules', () => ({
  SessionModule: { SetupUser: jest.fn(), Logout: jest.fn() },
  AnalyticsSinkModule: { logEvent: async () => {} },
  PerformanceMonitorModule: { recordError() {}, recordCustomEvent() {} },
}));

const record: AuthStoreRecord = {
  statusCode: 0,
  data: { id: 7, name: 'Asha', mobile: '9000000001', role: 'PICKER', mappedStores: ['12'], tid: 'token' },
  storeInfo: [],
  sid: 'sid',
  tid: 'token',
};
// Time passes as usual, but a toast that is still shown does not hold up the end of the tests.
jest.useFakeTimers({ advanceTimers: true });

const fetchMock = jest.fn();
globalThis.fetch = fetchMock;
const answer = (status: number, body: object) => async () => ({
  status,
  headers: new Headers(),
  text: async () => JSON.stringify(body),
});

const login = () => store.dispatch(updateAndSaveStoreInAsyncStorage(record, '12'));
const isLoggedIn = () => store.getState().Auth.user !== null;
const settle = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 20)));

const savedLogin = () => protectedStore.getItem('AUTH_STORE');

beforeEach(async () => {
  jest.clearAllMocks();
  fetchMock.mockReset();
  await login();
});

const OOPS = 'Oops! something went wrong';
interface Outcome {
  isOut?: true;
  isDone?: true;
  toast?: string;
}
type Case = [server: string, respond: () => Promise<unknown>, expected: Outcome];

test.each<Case>([
  ['that consents', answer(200, { statusCode: 0 }), { isOut: true, isDone: true }],
  [
    'that refuses with a reason',
    answer(200, { statusCode: 1, msg: 'Orders open' }),
    { toast: 'Orders open' },
  ],
  ['that fails', answer(500, { message: 'Try later' }), { toast: 'Try later' }],
  ['that fails without a word', answer(502, {}), { toast: OOPS }],
  ['out of reach', () => Promise.reject(new Error('Network request failed')), { toast: OOPS }],
  ['that has revoked the login', answer(401, {}), { isOut: true }],
  ['that no longer serves this version', answer(403, {}), {}],
])('a logout with a server %s', async (_server, respond, expected) => {
  const { unmount } = render(<BottomSnackBarHost />);
  fetchMock.mockImplementation(respond);
  const onDone = jest.fn();
  await act(() => store.dispatch(userLogout(onDone)));
  await settle();

  expect(isLoggedIn()).toBe(!expected.isOut);
  expect((await savedLogin()) === null).toBe(Boolean(expected.isOut));
  expect(SessionModule.Logout).toHaveBeenCalledTimes(expected.isOut ? 1 : 0);
  expect(onDone).toHaveBeenCalledTimes(expected.isDone ? 1 : 0);
  if (expected.toast) expect(screen.getByText(expected.toast)).toBeTruthy();
  unmount();
});

test('a worker whose record lacks the token can leave, too', async () => {
  const data = { ...record.data, tid: null };
  await store.dispatch(updateAndSaveStoreInAsyncStorage({ ...record, data }, '12'));
  fetchMock.mockImplementation(answer(401, {}));
  await act(() => store.dispatch(userLogout(() => {})));
  await settle();
  expect(isLoggedIn()).toBe(false);
});

test('answers of an ended login leave the next one alone, and two of them log out once', async () => {
  const late: (() => void)[] = [];
  fetchMock.mockImplementation(() => new Promise((resolve) => late.push(() => resolve(answer(401, {})()))));
  const poll = async () => {
    const response = await NetworkModule.fetch({ host: '', url: '/jobs', method: 'GET' });
    NetworkModule.handleAPIResponse({ response, callbackFn: () => {} });
  };
  const polls = [poll(), poll(), poll()];
  late[0]?.();
  late[1]?.();
  await Promise.all(polls.slice(0, 2));
  await settle();
  expect(SessionModule.Logout).toHaveBeenCalledTimes(1);
  expect(isLoggedIn()).toBe(false);

  await login();
  late[2]?.();
  await polls[2];
  await settle();
  expect(isLoggedIn()).toBe(true);
});

/** Holds up the next call of a method until the function that this returns is called. */
function holdUp(store: object, method: string) {
  let goOn = () => {};
  const gate = new Promise<void>((resolve) => {
    goOn = resolve;
  });
  const slow = jest.spyOn(store as Record<string, (...args: unknown[]) => Promise<void>>, method);
  const usual = slow.getMockImplementation();
  slow.mockImplementationOnce((...args) => gate.then(() => usual?.(...args)));
  return goOn;
}

test('a login that ends while the device still saves it leaves nothing behind', async () => {
  await store.dispatch(clearAll());
  const goOn = holdUp(protectedStore, 'setItem');
  const running = login();
  const cleanup = store.dispatch(clearAll());
  goOn();
  await Promise.all([running, cleanup]);
  expect([isLoggedIn(), await savedLogin()]).toEqual([false, null]);
});

test('a worker who is back before the device is cleaned up stays logged in', async () => {
  const goOn = holdUp(keyValueStore, 'clear');
  const cleanup = store.dispatch(clearAll());
  const running = store.dispatch(clearUnreadLogin(record.data)).then(login);
  await settle();
  goOn();
  await Promise.all([running, cleanup]);
  expect([isLoggedIn(), await savedLogin()]).toEqual([true, JSON.stringify(record)]);
});

test('a toast goes with the worker it was meant for', async () => {
  render(<BottomSnackBarHost />);
  act(() => BottomSnackBar(OOPS));
  screen.getByText(OOPS);
  await act(() => store.dispatch(clearAll()));
  expect(screen.queryByText(OOPS)).toBeNull();
});

test('a login that the device cannot save still logs in', async () => {
  const refused = new Error('keystore locked');
  jest.spyOn(protectedStore, 'setItem').mockRejectedValueOnce(refused);
  store.dispatch({ type: 'CLEAR_ALL' });
  await login();
  expect(store.getState().Auth).toMatchObject({
    user: record.data,
    tid: 'token',
    storeId: '12',
    userRole: 'PICKER',
  });
});

test('a device store that refuses to be emptied does not keep the worker logged in', async () => {
  jest.spyOn(keyValueStore, 'clear').mockRejectedValueOnce(new Error('disk'));
  await store.dispatch(clearAll());
  expect(isLoggedIn()).toBe(false);
  expect(await savedLogin()).toBeNull();
});

describe('the saved login', () => {
  const refuse = (times: number) => {
    const read = jest.spyOn(protectedStore, 'getItem');
    for (let time = 0; time < times; time++) read.mockRejectedValueOnce(new Error('busy'));
  };

  test('is read again when the device refuses, and is not taken for missing', async () => {
    refuse(2);
    expect(await StorageUtil.getAuthStore()).toEqual(record);
    refuse(3);
    expect(await StorageUtil.getAuthStore()).toBeUndefined();
    expect(await savedLogin()).not.toBeNull();
  });

  test.each([['not JSON'], ['{"statusCode":0}'], ['{"data":{"id":7}}'], [null]])(
    '%s counts as none',
    async (text) => {
      await protectedStore.removeItem('AUTH_STORE');
      if (text) await protectedStore.setItem('AUTH_STORE', text);
      expect(await StorageUtil.getAuthStore()).toBeNull();
    },
  );

  test('moves from the plain store, where earlier versions kept it', async () => {
    await protectedStore.removeItem('AUTH_STORE');
    await keyValueStore.setItem('AUTH_STORE', JSON.stringify(record));
    expect(await StorageUtil.getAuthStore()).toEqual(record);
    expect(await savedLogin()).toBe(JSON.stringify(record));
    expect(await keyValueStore.getItem('AUTH_STORE')).toBeNull();
  });
});

test('typed values cannot add to the login query', async () => {
  fetchMock.mockImplementation(answer(200, { statusCode: 0 }));
  await loginUser('9000&role=MANAGER', '12 34', 'gtid');
  const [address] = fetchMock.mock.lastCall;
  expect(address).toMatch(/phone=9000%26role%3DMANAGER&otp=12%2034&source=TL_RETAILS_TASKS_APP$/);
});
