import type { UserRole } from '@/core/session/authTypes';
import { rehydrateAuthStore } from '@/core/session/sessionService';
import { STORAGE_KEY, StorageUtil } from '@/core/session/storageUtil';
import * as activeJobsService from '@/features/picking-home/activeJobsService';
import { appState } from '@/platform/appState';
import { showNotification } from '@/platform/localNotifications';
import { performanceMonitor } from '@/platform/performanceMonitor';
import { store } from '@/startup/appStore';
import { sethasNavigationInitialsed } from './navigationReady';
import { LRUCache } from './notificationFilter';
import type { PushMessage } from './notificationTypes';
import { setPickerActions } from './pickerActions';
import { AppMountHelperUtils, onFirebaseMessage } from './pushMessages';

jest.mock('@/platform/errorMonitor', () => ({ errorMonitor: { captureException: jest.fn() } }));
jest.mock('@/platform/performanceMonitor', () => ({ performanceMonitor: { recordCustomEvent: jest.fn() } }));
jest.mock('@/platform/appState', () => ({
  appState: { current: jest.fn(() => 'active'), addListener: jest.fn() },
}));
jest.mock('@/platform/localNotifications', () => ({ showNotification: jest.fn(async () => {}) }));

const fetchMock = jest.fn(() => Promise.reject(new Error('No network')));
global.fetch = fetchMock;
setPickerActions(activeJobsService);

function login(role: UserRole) {
  const data = { id: 1, name: 'Asha', mobile: '9000000001', role };
  store.dispatch(rehydrateAuthStore({ statusCode: 0, data, storeInfo: [], sid: 's', tid: 't' }, '12'));
}

const stress = (type: string, severity: string): PushMessage => ({
  data: { type, notificationData: JSON.stringify({ severity }) },
  sentTime: Date.now(),
});
const message = (data: Record<string, string>, title = ''): PushMessage => ({
  data,
  notification: { title },
});

/** What one message leads to: the tag of the notification, and whether the jobs are fetched. */
async function receive(push: PushMessage) {
  jest.mocked(showNotification).mockClear();
  fetchMock.mockClear();
  await onFirebaseMessage(push);
  const [shown] = jest.mocked(showNotification).mock.calls;
  return [shown?.[0].tag, fetchMock.mock.calls.length > 0];
}

test('stress alerts that come before navigation is ready are kept, and raised one at a start', async () => {
  await Promise.all([
    onFirebaseMessage(stress('FLEX_HANDLER_STRESS', 'medium')),
    onFirebaseMessage(stress('PICKER_STRESS', 'low')),
    onFirebaseMessage(stress('PICKER_STRESS', 'high')),
  ]);
  const shown = () => {
    const { redirectToScreen, globalComponents } = store.getState().Common;
    return [redirectToScreen, ...globalComponents];
  };
  expect(shown()).toEqual([null]);
  const starts = [];
  for (let start = 1; start <= 3; start++) {
    store.dispatch({ type: 'CLEAR_ALL' });
    await AppMountHelperUtils().checkAsyncNotification();
    starts.push(shown());
  }
  expect(starts).toEqual([['PodStressHandlerScreen'], [null, 'FLEX_HANDLER_TOP_BAR'], [null]]);
  expect(await StorageUtil.getItemFromAsyncStorage(STORAGE_KEY.NOTIIFCATION_RECD)).toEqual({});
});

test('each message notifies, and fetches the jobs, for those whom it concerns', async () => {
  sethasNavigationInitialsed(true);
  const cafe = message({ order_id: 'o1¦CAFE_ORDER', type: 'OTHER' });
  const task = message({ order_id: 't1', type: 'NEW_REPLENISHMENT_TASK' });
  const cases: [role: UserRole, state: string, push: PushMessage, tag?: string, isFetching?: boolean][] = [
    ['PICKER', 'active', cafe, 'o1¦CAFE_ORDER', true],
    ['MANAGER', 'background', cafe, 'o1¦CAFE_ORDER', true],
    ['LOADER', 'active', cafe, 'o1¦CAFE_ORDER'],
    ['PICKER', 'active', task, 't1', true],
    ['MANAGER', 'active', task, 't1'],
    ['PICKER', 'active', message({ order_id: 'o2' }, 'New Order'), 'o2¦NEW_ORDER_RECEIVED', true],
    ['PICKER', 'active', message({ order_id: 'o2' }, 'New Order')],
    ['MANAGER', 'active', message({ order_id: 'o3' }, 'New Order'), 'o3¦NEW_ORDER_RECEIVED'],
    ['PICKER', 'active', message({ type: 'X' }, 'New Order'), ''],
    [
      'PICKER',
      'active',
      message({ order_id: 'o4', type: 'SALES_RETURN_CANCEL_ORDER' }),
      'o4¦SALES_RETURN_CANCEL_ORDER',
    ],
    ['PICKER', 'active', { notification: { title: 'Hello' } }],
    ['MANAGER', 'active', stress('PICKER_STRESS', 'high')],
    ['MANAGER', 'background', stress('PICKER_STRESS', 'high'), ''],
    ['MANAGER', 'background', stress('PICKER_STRESS', 'medium')],
    ['MANAGER', 'background', stress('FLEX_HANDLER_STRESS', 'high'), ''],
  ];
  LRUCache.clear();
  for (const [role, state, push, tag, isFetching = false] of cases) {
    login(role);
    jest.mocked(appState.current).mockReturnValue(state);
    expect([role, push, ...(await receive(push))]).toEqual([role, push, tag, isFetching]);
  }
});

test('a message is reported without the secrets in it', async () => {
  const texts = { notification: '{"title":"Hi","body":"there"}', details: '{"tid":"secret-1","a":1}' };
  await onFirebaseMessage(message({ ...texts, otp: 'secret-2', order_id: 'o5' }));
  const sent = JSON.stringify(jest.mocked(performanceMonitor.recordCustomEvent).mock.calls);
  expect(sent).toContain('o5');
  expect(sent).not.toContain('secret');
});
