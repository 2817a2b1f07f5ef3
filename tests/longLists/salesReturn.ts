import type { Page } from 'playwright/test';
import { RETURN_JOB } from '../../pod/store/returns';
import { openFromMenu } from '../steps';
import { type Handheld, type LongList, NAMES } from './list';

const CARD = 'sales-return-handshake-item-test-id';

async function openReturns({ page }: Handheld) {
  await openFromMenu(page, 'Current Orders');
  await page.getByTestId('homescreen-tab').filter({ hasText: 'Sales Return Orders' }).click();
}

const cards = (page: Page) => page.getByTestId(CARD);

export const SALES_RETURN_LISTS: LongList[] = [
  {
    of: 'the returns of customers',
    worker: 'manager',
    fill(pod) {
      const job = pod.state.jobs.byId[RETURN_JOB.id];
      if (!job) throw new Error('There is no return');
      const jobs = NAMES.map((de_name, index) => ({
        ...job,
        job_id: `J-${index}`,
        job_payload: { ...job.job_payload, attributes: { ...job.job_payload?.attributes, de_name } },
      }));
      pod.state.jobs.byId = Object.fromEntries(jobs.map((one) => [one.job_id, one]));
      return NAMES;
    },
    open: openReturns,
    rows: (page) => cards(page).getByText(/^Row/),
    async step({ back }, row) {
      await row.locator(`xpath=ancestor::*[@data-testid="${CARD}"]`).getByText('Start Return').click();
      await back();
    },
  },
  {
    of: 'the items that a customer returns',
    worker: 'manager',
    fill(pod) {
      const task = pod.state.tasks.byId['T-5009-1'];
      if (!task) throw new Error('The return has no item');
      const tasks = NAMES.map((product_name, index) => ({
        ...task,
        task_id: `T-${index}`,
        task_state: 'TASK_STATE_CREATED_PARTIALLY_COMPLETED' as const,
        task_payload: { sku_id: 'one', attributes: { product_name }, inwards: [] },
      }));
      pod.state.tasks.byId = Object.fromEntries(tasks.map((one) => [one.task_id, one]));
      return NAMES;
    },
    async open(handheld) {
      await openReturns(handheld);
      await cards(handheld.page).filter({ hasText: RETURN_JOB.orderId }).getByText('Start Return').click();
    },
    rows: (page) => page.getByTestId('sales-return-location-list-item-test-id').getByText(/^Row/),
  },
];
