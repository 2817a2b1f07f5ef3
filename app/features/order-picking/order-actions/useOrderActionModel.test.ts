import { configureStore } from '@reduxjs/toolkit';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import rootReducer from '@/startup/rootReducer';
import { logInToApp } from '../../../../pod/appInProcess';
import { connectPod } from '../../../../pod/inProcess';
import { makeOrder } from '../../../../pod/store/orders';
import { productNamed } from '../../../../pod/store/products';
import { createOrderItemsOperations } from '../orderItemsService';
import { pickingItem } from '../pickingItemFixture';
import { createOrderActions } from './useOrderActionModel';

jest.mock('@/core/logging/monitorEvents');

const { pod, logIn } = connectPod();
const ORDER = '412005';

beforeEach(() => {
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);
  logInToApp({ logIn }, '9000000001', 'PICKER');
  const orders = [makeOrder(ORDER, 'PICKING', [['Spinach', 1]], pod.now())];
  store.dispatch(PickingFlowSliceAction.addActiveJobs({ orders, jobGroups: [] }));
});

it('sends no pickup whose lines can’t be read, and says so', async () => {
  const itemLocation = JSON.parse('[{ "quantities": "none" }]');
  createOrderItemsOperations(ORDER).updateOngoingJobList([
    pickingItem({ shouldProcessBatches: true, itemLocation }, { state: 'CONFIRMED', itemProccessed: true }),
  ]);

  const [onSuccess, onError] = [jest.fn(), jest.fn()];
  await createOrderActions(ORDER).confirmOrderPickup(onSuccess, onError);
  expect(onError.mock.calls).toEqual([['Something went wrong']]);
  expect(onSuccess).not.toHaveBeenCalled();
  expect(pod.requests.filter(({ path }) => path.endsWith('/update-items'))).toEqual([]);
  expect(recordNREvent).toHaveBeenCalledWith(
    expect.objectContaining({ eventName: 'UPDATE_ITEMS_REQ_ERROR' }),
  );
});

it('sends no pickup of which a line was opened again while the store’s details or the photos were on their way', async () => {
  const picked = pickingItem(
    { itemId: productNamed('Spinach').skuId },
    { state: 'CONFIRMED', itemProccessed: true },
  );
  createOrderItemsOperations(ORDER).updateOngoingJobList([picked, pickingItem()]);
  const onError = jest.fn();
  await createOrderActions(ORDER).confirmOrderPickup(() => undefined, onError);
  expect(onError).toHaveBeenCalled();
  expect(pod.state.orders.byId[ORDER]?.state).toBe('PICKING');
});

it('knows an order as picked as soon as the back end does', async () => {
  createOrderItemsOperations(ORDER).updateOngoingJobList([
    pickingItem({ itemId: productNamed('Spinach').skuId }, { state: 'CONFIRMED', itemProccessed: true }),
  ]);
  const onError = jest.fn();
  await createOrderActions(ORDER).confirmOrderPickup(() => undefined, onError);
  expect(onError).not.toHaveBeenCalled();
  expect(store.getState().Picking.activeJobs).toMatchObject([{ orderJobId: ORDER, state: 'PICKED' }]);
});
