import type { Page } from 'playwright/test';
import type { Pod } from '../../pod/pod';
import { BAGS, type BagName, bagCode } from '../../pod/store/bags';
import { makeOrder } from '../../pod/store/orders';
import { type LongList, NAMES } from './list';

const ORDER = '412777';

/** Leaves the store one order, which is picked. */
export function keepPickedOrder(pod: Pod) {
  const order = makeOrder(ORDER, 'PICKED', [['Honey', 1]], pod.now());
  pod.state.orders.byId = { [ORDER]: order };
  return order;
}

export const plentyOfBags = (kind: BagName) =>
  NAMES.map((packagingMaterialType, index) => ({
    ...BAGS[kind],
    skuId: `BAG-${index}`,
    packagingMaterialType,
    quantity: 1,
  }));

/** Leaves the store one order, which was packed in many bags of this kind on another handheld. */
export function packInPlenty(pod: Pod, kind: BagName) {
  const order = keepPickedOrder(pod);
  const packagingInventory = plentyOfBags(kind);
  order.packagingDetails = { packagingRecommendations: [], packagingInventory };
  const packagingPickedDetails = packagingInventory.map(({ skuId }, index) => ({
    skuId,
    lpnDetailsList: [{ lpn: bagCode(kind, index) }],
  }));
  order.metadata = { ...order.metadata, packagingMetadata: { packagingPickedDetails } };
  return order;
}

export async function openSummary(page: Page) {
  await page.getByText('Billing in Progress').click();
  await page.getByTestId('order-job-card-main').click();
}

const rows = (page: Page) => page.getByTestId('ORDER_SUMMARY_DETAILS_CONTAINER').getByText(/^Row/);

export const ORDER_COMPLETION_LISTS: LongList[] = [
  {
    of: 'the items of an order summary',
    worker: 'picker',
    fill(pod) {
      const order = keepPickedOrder(pod);
      const [item] = order.orderData?.[0]?.items ?? [];
      if (item) {
        order.orderData = [{ items: NAMES.map((name, index) => ({ ...item, name, itemId: `I-${index}` })) }];
      }
      return NAMES;
    },
    open: ({ page }) => openSummary(page),
    rows,
  },
  {
    of: 'the bags of an order summary',
    worker: 'picker',
    fill(pod) {
      packInPlenty(pod, 'medium');
      return NAMES;
    },
    open: ({ page }) => openSummary(page),
    rows,
  },
];
