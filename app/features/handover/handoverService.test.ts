import { configureStore } from '@reduxjs/toolkit';
import { setTriageActions } from '@/core/network/networkModule';
import { type AppStore, fillStore, store } from '@/core/store/store';
import rootReducer from '@/startup/rootReducer';
import { connectPod } from '../../../pod/inProcess';
import {
  clearHandoverState,
  fetchGetOrderDetailsAPI,
  fetchScanOrderBillAPI,
  getHandoverOrderApiController,
  reportHandoverIssueAPI,
} from './handoverService';

const { pod, notes, logIn, holdNextAnswer } = connectPod();
const flow = () => store.getState().HandoverFlow;
let tid = '';

const lookUp = (id: string) =>
  getHandoverOrderApiController(tid, id, false, '2207', store.dispatch, jest.fn(), jest.fn());
const fetchAgain = (onError = jest.fn()) =>
  fetchGetOrderDetailsAPI(tid, { type: 'DE_ID', value: '00418273' }, store.dispatch, onError);

beforeAll(() => fillStore(configureStore({ reducer: rootReducer }) as AppStore));
beforeEach(() => {
  pod.reset();
  store.dispatch(clearHandoverState());
  tid = logIn('9000000003', 'HANDLER').tid;
});
afterEach(() => expect(notes.splice(0)).toEqual([]));

test('a late answer brings back neither an earlier lookup nor an ended handover', async () => {
  const releaseFirst = holdNextAnswer();
  const first = lookUp('00418273');
  await lookUp('10552034');
  releaseFirst();
  await first;
  expect(flow().orders).toMatchObject([{ order_job_id: '412017' }]);

  const releaseFetch = holdNextAnswer();
  const fetched = fetchAgain();
  expect(flow().loading).toBe(true);
  store.dispatch(clearHandoverState());
  releaseFetch();
  await fetched;
  expect(flow()).toMatchObject({ orders: [], loading: false });
});

test('a late list undoes no scanned bill, and a late scan keeps out no list of the next DE', async () => {
  await lookUp('00418273');
  const id = flow().orders[0]?.order_job_id ?? '';
  const scanBill = () => fetchScanOrderBillAPI(tid, id, store.dispatch, jest.fn(), jest.fn());
  const releaseList = holdNextAnswer();
  const fetched = fetchAgain();
  await scanBill();
  releaseList();
  await fetched;
  expect(flow().orders[0]).toMatchObject({ order_job_id: id, handler_state: 'SCAN_ORDER_BILL' });

  const releaseScan = holdNextAnswer();
  const scanned = scanBill();
  store.dispatch(clearHandoverState());
  const releaseNext = holdNextAnswer();
  const next = lookUp('10552034');
  releaseScan();
  await scanned;
  releaseNext();
  await next;
  expect(flow().orders).toMatchObject([{ order_job_id: '412017' }]);
});

test('a report whose handover has ended leaves the next DE’s orders alone', async () => {
  await lookUp('00418273');
  const report = {
    issue_type: 'ISSUE_TYPE_BILL_NOT_FOUND',
    order_id: flow().orders[0]?.order_job_id ?? '',
  } as const;
  pod.answers = [{ method: 'POST', path: '*', status: 200, body: { statusCode: 0 } }];
  const release = holdNextAnswer();
  const reported = reportHandoverIssueAPI(
    tid,
    '00418273',
    false,
    '2207',
    report,
    store.dispatch,
    jest.fn(),
    jest.fn(),
  );
  store.dispatch(clearHandoverState());
  await lookUp('10552034');
  release();
  await reported;
  expect(flow().orders).toMatchObject([{ order_job_id: '412017' }]);
});

test('loading ends also when nobody hears of the answer', async () => {
  const onAppObsolate = jest.fn(() => () => undefined);
  setTriageActions({ onAuthRevoked: () => () => undefined, onAppObsolate });
  const onError = jest.fn();
  pod.answers = [{ path: '*handover/orders', status: 403 }];
  await fetchAgain(onError);
  expect([onAppObsolate, onError].map(({ mock }) => mock.calls.length)).toEqual([1, 0]);
  expect(flow().loading).toBe(false);
});
