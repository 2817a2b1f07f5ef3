import { configureStore } from '@reduxjs/toolkit';
import { type AppStore, fillStore, store } from '@/core/store/store';
import rootReducer from '@/startup/rootReducer';
import { logInToApp } from '../../../pod/appInProcess';
import { connectPod } from '../../../pod/inProcess';
import { billInvoiceHandler, fetchHistory, getOrderHistoryByID } from './orderHistoryService';

const { pod, logIn } = connectPod();
const ORDER = '18804110020';
const listed = () => store.getState().Picking.orderHistory.history;
const search = (orderJobId: string) => store.dispatch(getOrderHistoryByID(orderJobId));

/** Gives the order its bill number; `meanwhile` runs before the list follows. */
async function addBillNumber(meanwhile = () => {}) {
  await store.dispatch(billInvoiceHandler(ORDER, 'ML-1', meanwhile, jest.fn()));
  await jest.runAllTimersAsync();
}

beforeEach(async () => {
  jest.useFakeTimers({ advanceTimers: true });
  pod.reset();
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);
  logInToApp({ logIn }, '9000000004', 'MANAGER');
  await store.dispatch(fetchHistory());
});
afterEach(() => jest.useRealTimers());

describe('after a bill number was added', () => {
  it('the order that was searched for is fetched again, also one without its items by location', async () => {
    pod.answers = [{ path: '*', status: 200, body: { statusCode: 0, data: { orderJobId: ORDER } } }];
    await search(ORDER);
    await addBillNumber();
    expect(listed()).toMatchObject([{ orderJobId: ORDER, billNo: 'ML-1' }]);
  });

  it('the order has it also if it can’t be fetched again', async () => {
    await search(ORDER);
    const lose = () => {
      pod.answers = [{ path: '*', status: 500, times: 9 }];
    };
    await addBillNumber(lose);
    expect(listed()).toMatchObject([{ orderJobId: ORDER, billNo: 'ML-1' }]);
  });

  it('a search that was made meanwhile stays', async () => {
    const other = listed().find(({ orderJobId }) => orderJobId !== ORDER)?.orderJobId ?? '';
    await addBillNumber(() => search(other));
    expect(listed()).toMatchObject([{ orderJobId: other }]);
  });

  it('the page is fetched again once the search was given up', async () => {
    await search(ORDER);
    await store.dispatch(fetchHistory());
    await addBillNumber();
    expect(pod.requests.at(-1)?.path).toMatch(/get-history$/);
  });
});
