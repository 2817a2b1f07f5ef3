import type { ReviewOrder } from '@/features/reviews/types';
import type { Pod } from '../../pod/pod';
import { openFromMenu } from '../steps';
import { untilQuiet } from '../waiting';
import { besideName, type LongList, lookInside, NAMES } from './list';

/** The orders of which pickers have reported something. */
const orders = (pod: Pod, reported: Omit<ReviewOrder, 'orderDetails'>) =>
  Object.fromEntries(
    NAMES.map((pickerName, index): [string, ReviewOrder] => {
      const orderId = String(412_101 + index);
      const orderDetails = { id: index, orderId, pickerName, createdAt: pod.now() + index };
      return [orderId, { orderDetails, ...reported }];
    }),
  );

const item = (name: string) =>
  ({
    skuId: name,
    issueType: 'REMOVE_ITEM',
    reviewState: 'PENDING',
    itemData: { skuId: name, name },
  }) as const;

export const REVIEWS_LISTS: LongList[] = [
  {
    of: 'the orders with reported items',
    worker: 'manager',
    fill(pod) {
      pod.state.reviews.items = orders(pod, { skus: [item('Any')] });
      return NAMES;
    },
    open: ({ page }) => openFromMenu(page, 'Item Reviews'),
  },
  {
    of: 'the orders without photos',
    worker: 'manager',
    fill(pod) {
      pod.state.reviews.photos = orders(pod, { imageUploadIssueDetails: { status: 'PENDING' } });
      return NAMES;
    },
    open: ({ page }) => openFromMenu(page, 'Image Upload Issues'),
    async step({ page }, row) {
      await besideName(row, 'Accept Request').click();
      await untilQuiet(page);
    },
    leaves: true,
  },
  {
    of: 'the orders that miss a bag',
    worker: 'manager',
    fill(pod) {
      pod.state.podConfiguration.PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED = true;
      pod.state.reviews.bags = orders(pod, {
        packagingSkus: [{ id: 1, skuId: 'bag', reviewState: 'PENDING', itemData: {} }],
      });
      return NAMES;
    },
    open: ({ page }) => openFromMenu(page, 'Packaging Item Issues'),
  },
  {
    of: 'the reported items of an order',
    worker: 'manager',
    fill(pod) {
      const orderDetails = { id: 1, orderId: '412101', createdAt: pod.now() };
      pod.state.reviews.items = { '412101': { orderDetails, skus: NAMES.map(item) } };
      return NAMES;
    },
    async open({ page }) {
      await openFromMenu(page, 'Item Reviews');
      await page.getByText('412101').click();
    },
    step: lookInside,
  },
];
