import { configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import { createElement, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { getItemReviewsCount } from '@/features/loader/jobs-home/fetchItemReviewsCount';
import { FetchManagerReviewAPI, RemoveItemAPI } from '@/features/order-picking/orderActionsService';
import rootReducer from '@/startup/rootReducer';
import { logInToApp } from '../../../pod/appInProcess';
import { connectPod } from '../../../pod/inProcess';
import { addItemReviews, updateItemsWithReviewStatus } from './itemReviewsReducer';
import { updateItemForReview, updateReviewOrderAPI } from './reviewDecisionService';
import { decideSku, getPendingBags } from './reviewRules';
import { getItemReviews } from './reviewsService';
import type { ReviewOrder } from './types';
import { useReviewOrder } from './useReviewOrder';

jest.mock('@/platform/localNotifications', () => ({ showNotification: jest.fn(async () => undefined) }));

jest.mock('@/core/navigation/navigationService', () => ({ useIsFocusedWrapper: () => true }));

const { pod, notes, logIn, holdNextAnswer } = connectPod();
const { dispatch } = store;
let tid = '';

const listed = () => store.getState().ItemReviewsFlow.items.map(({ orderDetails }) => orderDetails.orderId);
const photosOf = (orderId: string): ReviewOrder => ({
  orderDetails: { id: orderId, orderId, createdAt: pod.now() },
  imageUploadIssueDetails: { status: 'PENDING' },
});

beforeAll(() => fillStore(configureStore({ reducer: rootReducer }) as AppStore));
beforeEach(() => {
  pod.reset();
  tid = logIn('9000000004', 'MANAGER').tid;
  pod.state.reviews.photos = { '412001': photosOf('412001'), '412002': photosOf('412002') };
});
afterEach(() => expect(notes.splice(0)).toEqual([]));

it('lets the picker who waits know what the manager decided', async () => {
  logInToApp({ logIn }, '9000000001', 'PICKER');
  const skuId = pod.state.orders.byId['412001']?.orderData?.[0]?.items?.[0]?.itemId ?? '';
  const report = {
    id: 'r',
    orderId: '412001',
    userScannedBarcode: '',
    issueType: 'REMOVE_ITEM',
    skuId,
    primaryLocation: {},
  } as const;
  const onError = jest.fn();
  await RemoveItemAPI(() => undefined, onError, dispatch, report, '412001');

  await dispatch(getItemReviews(tid));
  const [order] = store.getState().ItemReviewsFlow.items;
  const [sku] = order?.skus ?? [];
  if (!order || !sku) throw new Error('The report did not reach the manager');
  const { orderDetails } = order;
  await updateItemForReview(tid, '412001', { orderDetails, sku: decideSku(sku, 'rejected', '') });

  const verdict = jest.fn();
  await FetchManagerReviewAPI(verdict, onError, '412001');
  expect(verdict.mock.lastCall?.[0]).toMatchObject({ skus: [{ skuId, reviewState: 'REJECTED' }] });
  expect(onError).not.toHaveBeenCalled();
});

it('leaves the list to the queue that was opened last', async () => {
  pod.answers = [{ path: '*reviewOrders', delayMs: 50 }];
  await Promise.all([dispatch(getItemReviews(tid)), dispatch(getItemReviews(tid, 'IMAGE_UPLOAD'))]);
  expect(listed()).toEqual(['412001', '412002']);
  expect(store.getState().ItemReviewsFlow).toMatchObject({
    imageUploadIssueCount: 2,
    itemReviewFetchInProgressLoader: false,
  });
});

it('does not bring back an order that was decided while the list was on its way', async () => {
  await dispatch(getItemReviews(tid, 'IMAGE_UPLOAD'));
  const before = [photosOf('412001'), photosOf('412002')];
  pod.answers = [{ path: '*IMAGE_UPLOAD', delayMs: 200, status: 200, body: { statusCode: 0, data: before } }];
  const poll = dispatch(getItemReviews(tid, 'IMAGE_UPLOAD'));
  await updateReviewOrderAPI(
    photosOf('412001'),
    'APPROVED',
    tid,
    dispatch,
    () => dispatch(updateItemsWithReviewStatus('412001')),
    () => undefined,
  );
  await poll;
  expect(listed()).toEqual(['412002']);
});

it('keeps what a list has brought, though an older count of all queues comes later', async () => {
  pod.state.reviews.photos = {};
  const release = holdNextAnswer();
  const count = dispatch(getItemReviewsCount(tid));
  // The pod has counted by now.
  await new Promise(setImmediate);
  pod.state.reviews.photos = { '412001': photosOf('412001') };
  await dispatch(getItemReviews(tid, 'IMAGE_UPLOAD'));
  release();
  await count;
  expect(store.getState().ItemReviewsFlow.imageUploadIssueCount).toBe(1);
});

it('offers nothing of an order that others have decided', () => {
  const { orderDetails } = photosOf('412001');
  const packagingSkus = [{ id: 1, skuId: 'bag', reviewState: 'PENDING' as const, itemData: {} }];
  dispatch(addItemReviews([{ orderDetails, packagingSkus }]));
  const wrapper = ({ children }: { children: ReactNode }) =>
    createElement(Provider, { store: store as AppStore, children });
  const { result } = renderHook(() => useReviewOrder('orderId', '412001'), { wrapper });
  expect(getPendingBags(result.current[0])).toEqual(packagingSkus);
  act(() => void dispatch(addItemReviews([])));
  expect(getPendingBags(result.current[0])).toEqual([]);
});
