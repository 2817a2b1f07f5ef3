import { configureStore } from '@reduxjs/toolkit';
import { setTriageActions } from '@/core/network/networkModule';
import type { ApiResponseBody } from '@/core/network/networkTypes';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { MarkOrderForDelivery } from '@/features/order-completion/deliveryService';
import { VerifyOTP } from '@/features/order-completion/summary/vendorBillService';
import type { B2CInvoice } from '@/features/order-completion/types';
import {
  AcknowledgeOrderApi,
  confirmOrderPickupApi,
  FetchManagerReviewAPI,
  RemoveItemAPI,
  ReplaceReviewItemAPI,
} from '@/features/order-picking/orderActionsService';
import type { PickedItemUpdate } from '@/features/order-picking/types';
import { PatchSalesReturn } from '@/features/sales-return/salesReturnService';
import rootReducer from '@/startup/rootReducer';
import { logInToApp } from '../../pod/appInProcess';
import { connectPod } from '../../pod/inProcess';
import type { ScriptedAnswer } from '../../pod/pod';
import { PrintBill } from './billing/billingService';
import { FetchHistoryData, type HistoryPage } from './historyService';
import type { OrderReviewStatus } from './types';

const { pod, notes, logIn } = connectPod();
const loggedOut = jest.fn();
const ORDER = '412001';
let tid = '';
const { dispatch } = store;

beforeAll(() => {
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);
  setTriageActions({ onAuthRevoked: () => loggedOut, onAppObsolate: () => () => undefined });
});
beforeEach(() => {
  jest.clearAllMocks();
  pod.reset();
  tid = logInToApp({ logIn }, '9000000001', 'PICKER');
});
afterEach(() => expect(notes.splice(0)).toEqual([]));

const acceptance = { accepted: true, acknowledgeAt: 1, role: 'PICKER', orderJobId: ORDER } as const;

/** What a call hands to its success callback; a failure fails the test. */
const resultOf = <Result>(
  call: (onSuccess: (result: Result) => void, onError: (message: string) => void) => Promise<unknown>,
) =>
  new Promise<Result>((resolve, reject) => {
    call(resolve, (message) => reject(new Error(message)));
  });

it('takes an order from the shelf to the door', async () => {
  const stateNow = () => pod.state.orders.byId[ORDER]?.state;
  const [milk, bananas, bread] = (pod.state.orders.byId[ORDER]?.orderData ?? []).map(
    ({ items }) => items?.[0]?.itemId ?? '',
  );
  await resultOf<void>((done, fail) => AcknowledgeOrderApi(done, fail, acceptance, dispatch));
  expect(stateNow()).toBe('PICKING');

  const report = { id: 'r', orderId: ORDER, userScannedBarcode: '', issueType: 'REMOVE_ITEM' } as const;
  const payload = { ...report, skuId: bread ?? '', primaryLocation: {} };
  const getReviews = () =>
    resultOf<OrderReviewStatus | undefined>((done, fail) => FetchManagerReviewAPI(done, fail, ORDER));
  await resultOf((done, fail) => RemoveItemAPI(done, fail, dispatch, payload, ORDER));
  const { orderDetails, skus } = (await getReviews()) ?? {};
  const sku = skus?.[0];
  if (!sku) throw new Error('The report did not arrive');
  expect(sku).toMatchObject({ skuId: bread, reviewState: 'PENDING' });
  const takenBack = { orderDetails, sku: { ...sku, reviewState: 'REVERTED' as const } };
  await resultOf((done, fail) => ReplaceReviewItemAPI(done, fail, dispatch, takenBack, ORDER));
  expect((await getReviews())?.skus?.[0]?.reviewState).toBe('REVERTED');

  const update = (itemId = '', pickedQty = 0): PickedItemUpdate => ({
    expiryDate: '',
    locationId: '',
    itemType: 'SELLABLE_ITEM',
    supplierSerialNumber: '',
    pickedBatches: [],
    itemId,
    isRemoved: pickedQty === 0,
    isAltAvl: false,
    pickedQty,
  });
  const updates = [update(milk, 2), update(bananas, 1), update(bread)];
  await resultOf((done, fail) => confirmOrderPickupApi(done, fail, dispatch, ORDER, updates));
  expect(stateNow()).toBe('PICKED');

  const invoice = await resultOf<B2CInvoice | undefined>((done, fail) =>
    PrintBill(dispatch, tid, ORDER, done, fail),
  );
  expect(invoice?.invoice_data?.orderItems?.map(({ itemQty }) => itemQty)).toEqual([2, 1]);

  await resultOf((done, fail) => MarkOrderForDelivery(dispatch, tid, ORDER, '21', true, [], done, fail));
  expect(stateNow()).toBe('DELIVERY_READY');
  await resultOf((done, fail) => VerifyOTP(dispatch, '1234', ORDER, tid, done, fail));
  expect(stateNow()).toBe('DELIVERED');

  const today = await resultOf<ApiResponseBody<HistoryPage>>((done, fail) =>
    FetchHistoryData(dispatch, tid, done, fail, `?filters=${JSON.stringify({ pageSize: 3, page: 0 })}`),
  );
  expect(today.data?.content?.[0]).toMatchObject({ orderJobId: ORDER, state: 'DELIVERED' });
});

type OnError = (message: string) => void;
const onSuccess = jest.fn();
const acknowledge = (onError: OnError) => AcknowledgeOrderApi(onSuccess, onError, acceptance, dispatch);
const confirm = (onError: OnError) => confirmOrderPickupApi(onSuccess, onError, dispatch, ORDER, []);
const returnOrder = (onError: OnError) => PatchSalesReturn(dispatch, tid, onSuccess, onError, ORDER);
const review = (onError: OnError) => FetchManagerReviewAPI(onSuccess, onError, ORDER);

it.each<
  [string, Omit<ScriptedAnswer, 'path'>, (onError: OnError) => Promise<unknown>, string[], logouts?: number]
>([
  ['in the server’s words', { status: 500, body: { message: 'Busy' } }, acknowledge, ['Busy']],
  ['a refusal', { status: 200, body: { statusCode: 1, message: 'Taken' } }, acknowledge, ['Taken']],
  ['a wordless failure', { status: 500 }, acknowledge, ['Failed to acknowledge order, please try again']],
  ['no answer', { drop: 'request' }, confirm, ['Failed to confirm order, please try again']],
  ['a wordless failure to confirm', { status: 500 }, confirm, ['Something went wrong']],
  ['no answer to a return', { drop: 'request' }, returnOrder, ['Something went wrong']],
  ['an ended login', { status: 401 }, acknowledge, [], 1],
  ['an ended login in a poll', { status: 401 }, review, ['Failed to fetch review status, please try again']],
])('tells of %s', async (_name, answer, call, messages, logouts = 0) => {
  pod.answers.push({ path: '*', ...answer });
  const onError = jest.fn();
  await call(onError);
  expect(onError.mock.calls.map(([message]) => message)).toEqual(messages);
  expect(onSuccess).not.toHaveBeenCalled();
  expect(loggedOut).toHaveBeenCalledTimes(logouts);
});

it('has a way of its own for an order cancelled before it was marked ready', async () => {
  pod.answers.push({ path: '*', status: 409, body: { statusCode: 101, message: 'Cancelled' } });
  const onError = jest.fn();
  const onCancelled = jest.fn();
  await MarkOrderForDelivery(dispatch, tid, ORDER, '21', false, null, onSuccess, onError, onCancelled);
  expect([onSuccess, onError, onCancelled].map(({ mock }) => mock.calls.length)).toEqual([0, 0, 1]);
});
