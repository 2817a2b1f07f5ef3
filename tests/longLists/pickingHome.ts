import { makeOrder } from '../../pod/store/orders';
import type { LongList } from './list';

export const PICKING_HOME_LISTS: LongList[] = [
  {
    of: 'the orders of a group',
    worker: 'picker',
    fill(pod) {
      const orders = Array.from({ length: 40 }, (_, index) =>
        makeOrder(String(413_000 + index), 'PICKING', [['Farm Eggs', 1]], pod.now()),
      );
      pod.state.orders.byId = Object.fromEntries(orders.map((order) => [order.orderJobId, order]));
      return orders.map(({ orderJobId }) => orderJobId);
    },
    open: ({ page }) => page.getByTestId('homescreen-tab').first().click(),
    rows: (page) => page.getByTestId('order-job-card-main').getByText(/^4130/),
    async step({ back }, row) {
      await row.click();
      await back();
    },
  },
];
