import { configureStore } from '@reduxjs/toolkit';
import { logInToApp } from '@/../pod/appInProcess';
import { moveOrder } from '@/../pod/domains/orders';
import { connectPod } from '@/../pod/inProcess';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { FirebaseRemoteConfigSliceAction } from '@/core/config/remoteConfigSlice';
import { navigationRef } from '@/core/navigation/navigationService';
import { registerRoutes } from '@/core/navigation/routes';
import { ScreenNames } from '@/core/navigation/screenNames';
import { markLogout } from '@/core/network/logouts';
import { setTriageActions } from '@/core/network/networkModule';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { AcknowledgeOrderApi } from '@/features/order-picking/orderActionsService';
import { ReplenishmentFlowSliceAction } from '@/features/replenishment/replenishmentSlice';
import { LRUCache } from '@/navigation/notifications/notificationFilter';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import { showNotification } from '@/platform/localNotifications';
import rootReducer from '@/startup/rootReducer';
import { fetchActiveJobs, fetchPickingJobsOnNative } from './activeJobsService';
import { PickerHomeAction } from './pickerHomeSlice';

jest.mock('@/components/theme/BottomSnackBar');
jest.mock('@/platform/localNotifications', () => ({ showNotification: jest.fn(async () => undefined) }));

const { pod, notes, logIn, holdNextAnswer } = connectPod();

const opened = jest.fn();

function login(role: 'PICKER' | 'MANAGER' = 'PICKER') {
  logInToApp({ logIn }, role === 'PICKER' ? '9000000001' : '9000000004', role);
  store.dispatch(PickingFlowSliceAction.addUpdatedUserInfo(store.getState().Auth.user));
}

function logout() {
  markLogout();
  store.dispatch({ type: 'CLEAR_ALL' });
}

const picking = () => store.getState().Picking;
const refresh = (options?: Parameters<typeof fetchActiveJobs>[0]) => store.dispatch(fetchActiveJobs(options));
const order = (id: string) => {
  const found = pod.state.orders.byId[id];
  if (!found) throw new Error(`There is no order ${id}`);
  return found;
};
const stateOf = (id: string) => picking().activeJobs.find(({ orderJobId }) => orderJobId === id)?.state;

beforeAll(() => {
  fillStore(
    configureStore({
      reducer: rootReducer,
      middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
    }) as AppStore,
  );
  store.dispatch(FirebaseRemoteConfigSliceAction.addConfig({}));
  setTriageActions({ onAuthRevoked: () => logout, onAppObsolate: () => () => undefined });
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue(undefined);
  jest.spyOn(navigationRef, 'dispatch').mockImplementation(opened);
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue(undefined as never);
  const { PICKER_NAVIGATOR, REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN: taskScreen } = ScreenNames;
  const blank = () => () => null;
  registerRoutes({ [PICKER_NAVIGATOR]: blank }, { [PICKER_NAVIGATOR]: { [taskScreen]: blank } });
});
beforeEach(() => {
  logout();
  pod.reset();
  LRUCache.clear();
  jest.clearAllMocks();
  login();
});
afterEach(() => expect(notes.splice(0)).toEqual([]));

it('changes nothing in the state when a poll brings nothing new', async () => {
  await refresh();
  const before = store.getState();
  const changes: unknown[] = [];
  const stop = store.subscribe(() => store.getState() !== before && changes.push(store.getState()));
  await refresh({ reason: 'poll' });
  stop();
  expect(picking().activeJobs.length).toBeGreaterThan(10);
  expect(changes).toEqual([]);
});

it('keeps what is newer, whatever arrives later', async () => {
  await refresh();
  const releasePoll = holdNextAnswer();
  const slowPoll = refresh();
  moveOrder(order('412001'), 'ON_HOLD');
  await refresh();
  releasePoll();
  await slowPoll;
  expect(stateOf('412001')).toBe('ON_HOLD');

  const releaseNext = holdNextAnswer();
  const nextPoll = refresh();
  const body = { accepted: true, acknowledgeAt: 1, role: 'PICKER', orderJobId: '412002' } as const;
  const acknowledged = () => store.dispatch(PickingFlowSliceAction.updateOrderState('412002'));
  await AcknowledgeOrderApi(acknowledged, jest.fn(), body, store.dispatch);
  releaseNext();
  await nextPoll;
  expect(stateOf('412002')).toBe('PICKING');
});

it('drops the answer for a login that has ended', async () => {
  const release = holdNextAnswer();
  const poll = refresh();
  logout();
  login('MANAGER');
  release();
  await poll;
  expect(picking().activeJobs).toEqual([]);
  expect(picking().isActiveJobsLoading).toBe(false);
});

it('forgets the progress of orders that are gone, but not for an answer without orders', async () => {
  const save = () =>
    store.dispatch(PickingFlowSliceAction.updatePkgRecomAcknowledgement({ orderId: '412005', isAck: true }));
  const answerWith = (further: object) =>
    pod.answers.push({ path: '*/inprogresstasks', status: 200, body: { statusCode: 0, ...further } });
  await refresh();
  save();
  answerWith({});
  await refresh();
  expect(picking().jobGroups).toEqual([]);
  expect(Object.keys(picking().ongoingPickingJobs)).toEqual(['412005']);
  answerWith({ picking_jobs: [] });
  await refresh();
  expect(picking().ongoingPickingJobs).toEqual({});
});

it.each([
  ['poll', 'Store is closed', []],
  ['visit', 'Store is closed', ['Store is closed']],
  ['refresh', 'Store is closed', ['Store is closed']],
  ['refresh', undefined, ['Something went wrong']],
] as const)('a %s that is refused with the words "%s" shows %j', async (reason, message, toasts) => {
  pod.answers.push({ path: '*/inprogresstasks', status: 500, body: { statusCode: 1, message } });
  await refresh({ reason });
  expect(jest.mocked(BottomSnackBar).mock.calls.flat().filter(Boolean)).toEqual(toasts);
});

describe('what opens by itself', () => {
  const isOpened = () => opened.mock.calls.length;

  beforeEach(() => {
    pod.state.tasks.assignedTo = {};
    for (const { orderJobId, state } of Object.values(pod.state.orders.byId)) {
      if (state === 'PICKING') moveOrder(order(orderJobId), 'PICKED');
    }
    moveOrder(order('412005'), 'PICKING');
    const storeConfig = { autoAcknowledgementEnabled: true, autoAssignmentEnabled: true };
    store.dispatch(PickingFlowSliceAction.addStoreDetails({ store_status: 'ON', storeConfig }));
  });

  it('opens the assigned order once, however many answers name it', async () => {
    await Promise.all([refresh({ redirectToOrderScreen: true }), refresh({ redirectToOrderScreen: true })]);
    await refresh({ redirectToOrderScreen: true });
    await fetchPickingJobsOnNative({ redirectToOrderScreen: true });
    expect(isOpened()).toBe(1);
    expect(picking().acknowledgedOrderJobId).toBe('412005');
  });

  it('opens each of two orders in hand once, and the interrupted one again when the other is done', async () => {
    await refresh({ redirectToOrderScreen: true });
    moveOrder(order('412001'), 'PICKING');
    for (let visit = 1; visit <= 3; visit++) await refresh({ redirectToOrderScreen: true });
    expect(isOpened()).toBe(2);
    expect(picking().acknowledgedOrderJobId).toBe('412001');

    moveOrder(order('412001'), 'PICKED');
    for (let visit = 1; visit <= 2; visit++) await refresh({ redirectToOrderScreen: true });
    expect(isOpened()).toBe(3);
    expect(picking().acknowledgedOrderJobId).toBe('412005');
  });

  it('waits for the next visit when the picker has left the screen', async () => {
    const release = holdNextAnswer();
    let isInFront = true;
    const poll = refresh({ redirectToOrderScreen: true, isInFront: () => isInFront });
    isInFront = false;
    release();
    await poll;
    expect(isOpened()).toBe(0);
    await refresh({ redirectToOrderScreen: true });
    expect(isOpened()).toBe(1);
  });

  it('still opens an order that came with an answer asked for elsewhere', async () => {
    await refresh({ reason: 'refresh' });
    expect(isOpened()).toBe(0);
    await refresh({ redirectToOrderScreen: true });
    expect(isOpened()).toBe(1);
  });

  it('opens the one replenishment task when no order is waiting, and the next when that is ended', async () => {
    pod.state.tasks.assignedTo = { 'T-REPL-700101': '9000000001' };
    store.dispatch(PickerHomeAction.addAcknowledgedOrderJobId('412005'));
    await refresh();
    expect(store.getState().Replenishment.acknowledgedTaskId).toBeNull();
    await refresh({ redirectToOrderScreen: true });
    await refresh({ redirectToOrderScreen: true });
    expect(isOpened()).toBe(1);
    expect(store.getState().Replenishment.acknowledgedTaskId).toBe('T-REPL-700101');

    // Another one has to wait until the picker has ended what he has begun.
    store.dispatch(ReplenishmentFlowSliceAction.setSourceItemScanned({ quantity: 12, reason: '' }));
    pod.state.tasks.assignedTo['T-REPL-700102'] = '9000000001';
    await refresh({ redirectToOrderScreen: true });
    expect(isOpened()).toBe(1);
    expect(store.getState().Replenishment.ongoingTask).toMatchObject({
      task_id: 'T-REPL-700101',
      userActions: { quantity: 12 },
    });
    delete pod.state.tasks.assignedTo['T-REPL-700101'];
    await refresh({ redirectToOrderScreen: true });
    expect(isOpened()).toBe(2);
  });
});

it('announces a new order once', async () => {
  await refresh();
  await refresh();
  expect(showNotification).toHaveBeenCalledTimes(1);
});
