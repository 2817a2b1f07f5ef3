import type { RTVTask } from '@/features/return-to-vendor/types';
import type { Pod } from '../../pod/pod';
import { barcodeOf, frontButton, openFromMenu, text } from '../steps';
import { type Handheld, type LongList, NAMES } from './list';

const RETURN = 'J-5008';
const COOKIES = 'T-5008-1';

function cookiesOf(pod: Pod) {
  const task = pod.state.tasks.byId[COOKIES];
  const payload: RTVTask['task_payload'] = task?.task_payload ?? {};
  if (!task) throw new Error('The return has no cookies');
  return { task, payload };
}

/** Four items at each place. */
function fillItems(pod: Pod) {
  const { task, payload } = cookiesOf(pod);
  const tasks = NAMES.map((product_name, index) => ({
    ...task,
    task_id: `T-${index}`,
    task_payload: {
      ...payload,
      location_id: `E-${Math.floor(index / 4)}`,
      attributes: { ...payload.attributes, product_name },
    },
  }));
  pod.state.tasks.byId = Object.fromEntries(tasks.map((item) => [item.task_id, item]));
  return NAMES;
}

const openReturns = ({ page }: Handheld) => openFromMenu(page, 'Return to Vendor');

async function openItems(handheld: Handheld) {
  await openReturns(handheld);
  await text(handheld.page, 'Harbour Goods').click();
}

export const RETURN_TO_VENDOR_LISTS: LongList[] = [
  {
    of: 'the returns to vendors',
    worker: 'loader',
    fill(pod) {
      const job = pod.state.jobs.byId[RETURN];
      if (!job) throw new Error('There is no return');
      const jobs = NAMES.map((supplier_name, index) => ({
        ...job,
        job_id: `J-${index}`,
        job_payload: {
          ...job.job_payload,
          attributes: { ...job.job_payload?.attributes, supplier_name },
        },
      }));
      pod.state.jobs.byId = Object.fromEntries(jobs.map((one) => [one.job_id, one]));
      return NAMES;
    },
    open: openReturns,
    rows: (page) => page.getByTestId('job-card-container').getByText(/^Row/),
    async step({ back }, row) {
      await row.click();
      await back();
    },
  },
  {
    of: 'the items that go back to a vendor',
    worker: 'loader',
    fill: fillItems,
    open: openItems,
    rows: (page) => page.getByTestId('RTV_TASK_LIST').getByText(/^Row/),
    async step({ page }, row) {
      await row.locator('xpath=ancestor::*[@data-testid="item-card-body"]').getByLabel('Item menu').click();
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
    step: (_, row) => row.click(),
  },
  {
    of: 'the batches of an item that goes back to a vendor',
    worker: 'loader',
    fill(pod) {
      const { payload } = cookiesOf(pod);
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
