import { expect, type Page } from 'playwright/test';
import dayjs from '@/core/utils/dayjs';
import type { CycleCountTask } from '@/features/cycle-count/types';
import { DAY, isoDate } from '../../pod/store/dates';
import { barcodeOf, beginTask, frontButton, labelOf, openFromMenu } from '../steps';
import { expectNotice } from '../waiting';
import { fillJobs, fillTasks } from './fill';
import { type LongList, NAMES, press } from './list';

const BATCH_COUNT = 'T-5034-1';

async function enterUnits(page: Page) {
  await page.getByLabel('Accepted units').fill('7');
  await page.getByLabel('Damaged units').fill('0');
  await frontButton(page, 'REPORT INVENTORY TO PROCEED').click();
}

export const CYCLE_COUNT_LISTS: LongList[] = [
  {
    of: 'the locations to count',
    worker: 'loader',
    fill(pod) {
      // Without a choice of audits, all locations are listed at once.
      pod.state.podConfiguration.ENABLED_FOR_BATCH_CYCLE_COUNT = false;
      return fillJobs(pod, 'J-5032', (job, location_id, index) => {
        job.job_payload = { location_id, cycle_count_reason: index < 15 ? 'Scheduled' : 'CX Issues' };
      });
    },
    open: ({ page }) => openFromMenu(page, 'Cycle Count'),
    rows: (page) => page.getByTestId('tstOptionTxt'),
    step: press,
  },
  {
    of: 'the items to count at a location',
    worker: 'loader',
    fill: (pod) => fillTasks(pod, 'T-5032-1'),
    async open({ page, scan }) {
      await openFromMenu(page, 'Cycle Count');
      await page.getByText('Quantity Audit').click();
      await scan(labelOf('E-01-01'));
      await frontButton(page, 'Found more or nothing?').click();
      await expect(page.getByText('Found item that is not in the list?')).toBeInViewport();
    },
    async step({ page, scan }, row) {
      await row.click();
      await scan(barcodeOf('Cola'));
      await frontButton(page, 'START COUNTING').click();
      await enterUnits(page);
      await frontButton(page, 'FINISH COUNTING').click();
      await expectNotice(page, 'You finished counting in');
    },
  },
  {
    of: 'the batches of a count',
    worker: 'loader',
    fill(pod) {
      // The latest first: a row is known by the first of these that it contains, and "22nd" contains "2nd".
      const dates = NAMES.map((_name, index) => isoDate(pod.now() + (500 - index) * DAY));
      const { task_payload } = beginTask(pod, BATCH_COUNT) as CycleCountTask;
      const inventory_report = dates.map((expiry_date) => ({ expiry_date }));
      Object.assign(task_payload ?? {}, { cycle_count_meta: null, inventory_report });
      return dates.map((date) => dayjs(date).format('Do MMM YYYY'));
    },
    open: ({ page }) => frontButton(page, 'RESUME TASK').click(),
    rows: (page) => page.getByRole('button').getByText(/20\d\d/),
    async step({ page }, row) {
      await row.click();
      await frontButton(page, 'OKAY, GOT IT').click();
      await enterUnits(page);
      await frontButton(page, 'CONFIRM INVENTORY FOR CURRENT BATCH').click();
      await expectNotice(page, 'Inventory Reported');
    },
  },
];
