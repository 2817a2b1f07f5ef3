import { configureStore } from '@reduxjs/toolkit';
import { type AppStore, fillStore, store } from '@/core/store/store';
import rootReducer from '@/startup/rootReducer';
import { logInToApp } from '../../../../pod/appInProcess';
import { connectPod } from '../../../../pod/inProcess';
import { ItemReviewsHelper } from '../itemReviewsHelper';
import { createOrderItemsOperations } from '../orderItemsService';
import { pickingItem } from '../pickingItemFixture';
import { createItemReviewsOperations } from './itemReviewsService';

jest.mock('expo-crypto', () => ({ randomUUID: () => 'report-1' }));

const { pod, notes, logIn, holdNextAnswer } = connectPod();
const ORDER = '412001';
const MILK = '10101';
const { removeItem, reportBarcodeIssue, replaceReviewItem } = createItemReviewsOperations(ORDER);
const { updateOngoingJobList, fetchManagerReviewStatus } = createOrderItemsOperations(ORDER);

const fail = (message: string) => {
  throw new Error(message);
};
const nothing = () => undefined;
const milk = () => store.getState().Picking.ongoingPickingJobs[ORDER]?.items[0];
const review = () => store.getState().Picking.extraOngoingJobData[ORDER]?.reviewItems?.skus?.[0];
const payload = (issueType: 'REMOVE_ITEM' | 'BARCODE_ISSUE') =>
  ItemReviewsHelper.formatRemoveItemPayload({ itemId: MILK, quantity: 2 }, issueType, ORDER);

beforeEach(() => {
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);
  pod.reset();
  logInToApp({ logIn }, '9000000001', 'PICKER');
  updateOngoingJobList([pickingItem({ itemId: `${MILK}-a`, quantity: 2, availableQuantity: 2 })]);
});
afterEach(() => expect(notes.splice(0)).toEqual([]));

it.each([
  ['a removal', () => removeItem(nothing, fail, payload('REMOVE_ITEM')), 'REMOVED'],
  ['a barcode issue', () => reportBarcodeIssue(nothing, fail, payload('BARCODE_ISSUE'), MILK), 'INIT'],
])('%s that was accepted counts, though its status can’t be fetched', async (_name, send, state) => {
  pod.answers.push({ method: 'GET', path: '*', drop: 'request' });
  await send();
  expect(milk()).toMatchObject({ state, itemData: { display: 'none' } });
  expect(review()).toMatchObject({ skuId: MILK, reviewState: 'PENDING' });
});

it('leaves the items alone when a report doesn’t arrive', async () => {
  const before = milk();
  const onSuccess = jest.fn();
  const onError = jest.fn();
  pod.answers.push({ path: '*', drop: 'request' });
  await removeItem(onSuccess, onError, payload('REMOVE_ITEM'));
  expect(onError.mock.calls[0]?.[0]).toBe('Failed to remove item, please try again');
  expect(onSuccess).not.toHaveBeenCalled();
  expect(milk()).toBe(before);
});

it('keeps a replaced item, though an answer from before still calls its removal rejected', async () => {
  await removeItem(nothing, fail, payload('REMOVE_ITEM'));
  const sku = pod.state.reviews.items[ORDER]?.skus?.[0];
  if (!sku) throw new Error('The report did not arrive');
  sku.reviewState = 'REJECTED';
  await fetchManagerReviewStatus();

  const release = holdNextAnswer();
  const earlier = fetchManagerReviewStatus();
  await replaceReviewItem(nothing, fail, { ...sku });
  release();
  await earlier;
  expect(milk()).toMatchObject({ state: 'INIT', itemProccessed: false, itemData: { availableQuantity: 2 } });
  expect(milk()?.itemData.display).not.toBe('none');
  expect(review()?.reviewState).toBe('REVERTED');
});
