import { configureStore } from '@reduxjs/toolkit';
import { navigationRef } from '@/core/navigation/navigationService';
import { registerRoutes } from '@/core/navigation/routes';
import { ScreenNames } from '@/core/navigation/screenNames';
import { type AppStore, fillStore, store } from '@/core/store/store';
import rootReducer from '@/startup/rootReducer';
import { addAllLoaderOngoingTask } from '@/task-service/jobTasksReducer';
import { type Job, openingJobs } from '../../../../pod/store/jobs';
import { openingStockTasks } from '../../../../pod/store/stockTasks';
import { openJob } from './openJob';

const NOW = new Date('2024-03-05T12:00:00+05:30').getTime();
const jobs = openingJobs(NOW);
const opened = jest.spyOn(navigationRef, 'dispatch').mockImplementation(() => undefined);

beforeAll(() => {
  globalThis.requestIdleCallback = jest.fn();
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);
  registerRoutes(Object.fromEntries(Object.values(ScreenNames).map((name) => [name, () => () => null])), {});
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getRootState').mockReturnValue(undefined as never);
  store.dispatch(addAllLoaderOngoingTask());
});

const logIn = (userRole: string) =>
  store.dispatch({
    type: 'UPDATE_AUTH_STORE',
    payload: { user: null, tid: 'T1', sid: '', storeInfo: [], storeId: '2207', userRole },
  });

function open(jobId: string, change: Partial<Job> = {}) {
  opened.mockClear();
  const changed = jobs.map((job) => (job.job_id === jobId ? { ...job, ...change } : job));
  store.dispatch({ type: 'ADD_JOBS', payload: { jobs: changed } });
  store.dispatch(openJob(jobId));
  return opened.mock.calls.map(([action]) => (typeof action === 'object' ? action.payload : undefined));
}

const gamma = { isGamma: true, title: 'M-4410', version: 1, isPRTimerExpired: true };
const partly = { job_state: 'JOB_STATE_PARTIALLY_COMPLETED' } as const;
const withStatus = (purchase_return_status?: 'PURCHASE_RETURN_STATUS_REQUESTED') => ({
  job_meta: { finance_details: { purchase_return_status } },
});

type Case = [string, jobId: string, change: Partial<Job>, route: string | null, params: object];

test.each<Case>([
  ['inwarding', 'J-5001', {}, 'InwardingScanScreen', { title: 'GVD-2291', subtitle: 'Green Valley Dairy' }],
  ['inwarding by LPN', 'J-5002', {}, 'LPNInwardingScanScreen', { isGamma: false, orderGroupId: '' }],
  [
    'gamma',
    'J-5003',
    {},
    'InwardingScanScreen',
    { ...gamma, subtitle: '05-03-2024 ・ 2 Invoice(s)', orderGroupId: 'OG-4410' },
  ],
  ['item QC', 'J-5004', {}, 'StartItemQCScreen', { tid: 'T1', referenceId: 'PO #PO-77098' }],
  ['no goods receipt', 'J-5005', {}, null, {}],
  ['put-away', 'J-5006', {}, 'LoaderPagesWithDrawer', { jobId: 'J-5006' }],
])('a loader opens %s', (_name, jobId, change, name, params) => {
  logIn('LOADER');
  expect(open(jobId, change)).toEqual(
    name ? [expect.objectContaining({ name, params: expect.objectContaining(params) })] : [],
  );
});

test.each<Case>([
  [
    'inwarding without a supplier',
    'J-5001',
    { job_payload: { order_id: 'PO-1' } },
    'InwardingManagerReviewScreen',
    { subtitle: 'PO PO-1' },
  ],
  [
    'gamma',
    'J-5003',
    {},
    'InwardingManagerReviewScreen',
    { ...gamma, subtitle: 'Harbour Goods', orderGroupId: '' },
  ],
  ['gamma, partly completed', 'J-5003', partly, 'RaisePRScreen', gamma],
  ['goods receipt', 'J-5005', {}, 'StartGRNReviewScreen', { invoiceNumber: 'OMG-55' }],
  [
    'goods receipt under way',
    'J-5005',
    withStatus('PURCHASE_RETURN_STATUS_REQUESTED'),
    'SharePRScreen',
    { isPrRequired: true },
  ],
  ['goods receipt without status', 'J-5005', withStatus(), 'SharePRScreen', { jobId: 'J-5005', tid: 'T1' }],
])('a manager opens %s', (_name, jobId, change, name, params) => {
  logIn('MANAGER');
  expect(open(jobId, change)).toEqual([
    expect.objectContaining({ name, params: expect.objectContaining(params) }),
  ]);
});

test('no job opens while the worker has a task in hand', () => {
  logIn('LOADER');
  const [task] = openingStockTasks(NOW);
  store.dispatch(addAllLoaderOngoingTask(task));
  expect(open('J-5001')).toEqual([]);
  store.dispatch(addAllLoaderOngoingTask());
  expect(open('J-5001')).toHaveLength(1);
});
