import type { Page } from 'playwright/test';
import { RETURN_JOB } from '../../pod/store/returns';
import { openFromMenu } from '../steps';
import { fillJobs, fillTasks } from './fill';
import { besideName, type Handheld, type LongList } from './list';

async function openReturns({ page }: Handheld) {
  await openFromMenu(page, 'Current Orders');
  await page.getByTestId('homescreen-tab').filter({ hasText: 'Sales Return Orders' }).click();
}

const cards = (page: Page) => page.getByTestId('sales-return-handshake-item-test-id');

export const SALES_RETURN_LISTS: LongList[] = [
  {
    of: 'the returns of customers',
    worker: 'manager',
    fill: (pod) =>
      fillJobs(pod, RETURN_JOB.id, ({ job_payload }, de_name) =>
        Object.assign(job_payload?.attributes ?? {}, { de_name }),
      ),
    open: openReturns,
    rows: (page) => cards(page).getByText(/^Row/),
    async step({ back }, row) {
      await besideName(row, 'Start Return').click();
      await back();
    },
  },
  {
    of: 'the items that a customer returns',
    worker: 'manager',
    fill: (pod) =>
      fillTasks(pod, 'T-5009-1', (task) => {
        task.task_state = 'TASK_STATE_CREATED_PARTIALLY_COMPLETED';
      }),
    async open(handheld) {
      await openReturns(handheld);
      await cards(handheld.page).filter({ hasText: RETURN_JOB.orderId }).getByText('Start Return').click();
    },
    rows: (page) => page.getByTestId('sales-return-location-list-item-test-id').getByText(/^Row/),
  },
];
