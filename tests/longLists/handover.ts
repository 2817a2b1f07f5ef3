import { hold } from '../handoverSteps';
import { button } from '../steps';
import { fillOrders } from './fill';
import { besideName, type LongList } from './list';

export const HANDOVER_LISTS: LongList[] = [
  {
    of: 'the orders of a delivery executive',
    worker: 'handler',
    fill: (pod) => fillOrders(pod, 'DELIVERY_READY').map((id) => `#${id.slice(1)}`),
    async open({ page }) {
      await button(page, 'SCAN THE QR CODE').click();
      await hold(page, 'DE_00418273', 'ID: 418273');
    },
    rows: (page) => page.getByText(/^#12\d{3}$/),
    async step({ page }, row) {
      const number = await row.textContent();
      await besideName(row, 'SCAN THE ORDER BILL').click();
      await hold(page, `4${number?.slice(1)}`, 'ORDER SCAN SUCCESSFUL');
    },
  },
];
