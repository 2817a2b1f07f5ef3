import { makeOrder } from '../../pod/store/orders';
import { hold } from '../handoverSteps';
import { button } from '../steps';
import type { LongList } from './list';

const IDS = Array.from({ length: 40 }, (_, index) => String(412_101 + index));

export const HANDOVER_LISTS: LongList[] = [
  {
    of: 'the orders of a delivery executive',
    worker: 'handler',
    fill(pod) {
      const orders = IDS.map((id) => makeOrder(id, 'DELIVERY_READY', [['Bananas', 1]], pod.now()));
      pod.state.orders.byId = Object.fromEntries(orders.map((order) => [order.orderJobId, order]));
      return IDS.map((id) => `#${id.slice(1)}`);
    },
    async open({ page }) {
      await button(page, 'SCAN THE QR CODE').click();
      await hold(page, 'DE_00418273', 'ID: 418273');
    },
    rows: (page) => page.getByText(/^#12\d{3}$/),
    async step({ page }, row) {
      const number = await row.textContent();
      await row.locator('xpath=following::*[@role="button"][1]').click();
      await hold(page, `4${number?.slice(1)}`, 'ORDER SCAN SUCCESSFUL');
    },
  },
];
