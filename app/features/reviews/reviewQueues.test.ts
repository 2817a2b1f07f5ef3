import { configureStore } from '@reduxjs/toolkit';
import rootReducer from '@/core/store/rootReducer';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { connectPod } from '../../../pod/inProcess';
import { updateItemsWithReviewStatus } from './itemReviewsActions';
import { updateReviewOrderAPI } from './reviewDecisionService';
import { getItemReviews } from './reviewsService';
import type { ReviewOrder } from './types';

jest.mock('@/platform/buildConfig', () => ({
  buildConfig: require('../../../pod/inProcess').POD_ADDRESSES,
}));
jest.mock('@/platform/device', () => ({ getAppVersion: () => '8.3.0' }));
jest.mock('@/platform/hostModules');
jest.mock('@/platform/performanceMonitor');
jest.mock('@/platform/localNotifications', () => ({ showNotification: jest.fn(async () => undefined) }));
jest.mock('@/platform/networkState', () => ({ fetchNetworkState: async () => ({ isConnected: true }) }));

const { pod, notes, logIn } = connectPod();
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
