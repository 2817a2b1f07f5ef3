import { fillOrders } from './fill';
import { type LongList, lookInside } from './list';

export const PICKING_HOME_LISTS: LongList[] = [
  {
    of: 'the orders of a group',
    worker: 'picker',
    fill: (pod) => fillOrders(pod, 'PICKING'),
    open: ({ page }) => page.getByTestId('homescreen-tab').first().click(),
    rows: (page) => page.getByTestId('order-job-card-main').getByText(/^4121/),
    step: lookInside,
  },
];
