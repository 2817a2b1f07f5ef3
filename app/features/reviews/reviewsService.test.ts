import { configureStore } from '@reduxjs/toolkit';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { addItemReviewsCount } from '@/orders/jobs/reviewCountService';
import { showNotification } from '@/platform/localNotifications';
import rootReducer from '@/startup/rootReducer';

jest.mock('@/platform/localNotifications', () => ({ showNotification: jest.fn(async () => undefined) }));

beforeAll(() => fillStore(configureStore({ reducer: rootReducer }) as AppStore));

type Counts = [items: number, photos: number, bags: number];
type Args = Parameters<typeof addItemReviewsCount>;

test.each<[string, before: Counts, reported: Args, after: Counts, announced: string | null]>([
  ['items before photos', [2, 1, 0], [3, 2, 0], [3, 2, 0], 'REVIEW_ITEM_FLOW_TRIGGER'],
  ['photos', [2, 1, 0], [2, 2, 1], [2, 2, 1], 'IMAGE_UPLOAD_ISSUE_REVIEW_FLOW_TRIGGER'],
  ['bags', [2, 1, 0], [0, 1, 1], [0, 1, 1], 'REVIEW_PACKAGING_ITEM_FLOW_TRIGGER'],
  ['nothing that grew', [2, 1, 3], [2, 0, 3], [2, 0, 3], null],
  ['no numbers', [2, 1, 3], [], [0, 0, 0], null],
  ['a list of photos', [2, 4, 3], [0, 4, 0, true, 'IMAGE_UPLOAD'], [2, 4, 3], null],
  ['a list of items', [2, 4, 3], [3, 0, 0, true, 'BARCODE_ISSUE'], [3, 4, 3], 'REVIEW_ITEM_FLOW_TRIGGER'],
])('a manager hears once of a queue that has grown: %s', (_name, before, reported, after, announced) => {
  store.dispatch(addItemReviewsCount(...before));
  jest.mocked(showNotification).mockClear();

  store.dispatch(addItemReviewsCount(...reported));
  const { itemsCount, imageUploadIssueCount, packagingItemsCount } = store.getState().ItemReviewsFlow;
  expect([itemsCount, imageUploadIssueCount, packagingItemsCount]).toEqual(after);
  const tags = jest.mocked(showNotification).mock.calls.map(([{ tag }]) => tag);
  expect(tags).toEqual(announced ? [`¦${announced}`] : []);
});
