import type { RTVTask } from '@/features/return-to-vendor/types';
import type { Pod } from '../../pod/pod';
import { barcodeOf, frontButton, openFromMenu, text } from '../steps';
import { fillJobs, fillTasks } from './fill';
import { besideName, type Handheld, type LongList, lookInside, NAMES, press } from './list';

const COOKIES = 'T-5008-1';

/** Four items at each place. */
const fillItems = (pod: Pod) =>
  fillTasks(pod, COOKIES, ({ task_payload }, _name, index) =>
    Object.assign(task_payload ?? {}, { location_id: `E-${Math.floor(index / 4)}` }),
  );

const openReturns = ({ page }: Handheld) => openFromMenu(page, 'Return to Vendor');

async function openItems(handheld: Handheld) {
  await openReturns(handheld);
  await text(handheld.page, 'Harbour Goods').click();
}

export const RETURN_TO_VENDOR_LISTS: LongList[] = [
  {
    of: 'the returns to vendors',
    worker: 'loader',
    fill: (pod) =>
      fillJobs(pod, 'J-5008', ({ job_payload }, supplier_name) =>
        Object.assign(job_payload?.attributes ?? {}, { supplier_name }),
      ),
    open: openReturns,
    rows: (page) => page.getByTestId('job-card-container').getByText(/^Row/),
    step: lookInside,
  },
  {
    of: 'the items that go back to a vendor',
    worker: 'loader',
    fill: fillItems,
    open: openItems,
    rows: (page) => page.getByTestId('RTV_TASK_LIST').getByText(/^Row/),
    async step({ page }, row) {
      await besideName(row, 'Item menu').click();
      await page.getByText('Item not found').click();
    },
  },
  {
    of: 'the items of a vendor with one barcode',
    worker: 'loader',
    fill: fillItems,
    async open(handheld) {
      await openItems(handheld);
      const { page } = handheld;
      await frontButton(page, 'Item menu').click();
      await page.getByText('Enter Bar Code Manually').click();
      await page.getByTestId('RTV_MANUAL_QR_HEADER_INPUT_FIELD').fill(barcodeOf('Butter Cookies'));
    },
    rows: (page) => page.getByTestId('variant-modal-item').getByText(/^Row/),
    step: press,
  },
  {
    of: 'the batches of an item that goes back to a vendor',
    worker: 'loader',
    fill(pod) {
      const payload: RTVTask['task_payload'] = pod.state.tasks.byId[COOKIES]?.task_payload ?? {};
      const [batch] = payload.batches ?? [];
      if (!batch) throw new Error('The cookies have no batch');
      // Two of them expire on one day.
      const years = [2040, ...NAMES.map((_, index) => 2030 + index)];
      payload.batches = years.map((year) => ({ ...batch, expiry_date: `${year}-01-31` }));
      return years.map((year) => `31-JAN-${year}`);
    },
    async open(handheld) {
      await openItems(handheld);
      await handheld.scan(barcodeOf('Butter Cookies'));
    },
    rows: (page) => page.getByText(/^Expiry date/),
  },
];
