import { expect, type Page } from 'playwright/test';
import dayjs from '@/core/utils/dayjs';
import type { CycleCountTask } from '@/features/cycle-count/types';
import { DAY, isoDate } from '../../pod/store/dates';
import { barcodeOf, beginTask, frontButton, labelOf, openFromMenu } from '../steps';
import { expectNotice } from '../waiting';
import { type LongList, NAMES } from './list';

const JOB = 'J-5032';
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
    fill({ state }) {
      // Without a choice of audits, all locations are listed at once.
      state.podConfiguration.ENABLED_FOR_BATCH_CYCLE_COUNT = false;
      const count = state.jobs.byId[JOB];
      if (!count) throw new Error(`There is no job ${JOB}`);
      state.jobs.byId = Object.fromEntries(
        NAMES.map((location_id, index) => {
          const cycle_count_reason = index < 15 ? 'Scheduled' : 'CX Issues';
          const job_id = `J-${index}`;
          return [job_id, { ...count, job_id, job_payload: { location_id, cycle_count_reason } }];
        }),
      );
      return NAMES;
    },
    open: ({ page }) => openFromMenu(page, 'Cycle Count'),
    rows: (page) => page.getByTestId('tstOptionTxt'),
    step: (_handheld, row) => row.click(),
  },
  {
    of: 'the items to count at a location',
    worker: 'loader',
    fill({ state }) {
      const count = state.tasks.byId['T-5032-1'];
      const sku = count?.task_info?.sku_info?.[0];
      if (!count || !sku) throw new Error('There is no such count');
      const tasks = NAMES.map((name, index) => ({
        ...count,
        task_id: `T-${index}`,
        task_info: { sku_info: [{ ...sku, name }] },
      }));
      state.tasks.byId = Object.fromEntries(tasks.map((task) => [task.task_id, task]));
      return NAMES;
    },
    async open({ page, scan }) {
      await openFromMenu(page, 'Cycle Count');
      await page.getByText('Quantity Audit').click();
      await scan(labelOf('E-01-01'));
      await frontButton(page, 'Found more or nothing?').click();
      await expect(page.getByText('Found item that is not in the list?')).toBeInViewport();
    },
    rows: (page) => page.getByText(/^Row/),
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
      // The latest first: "22nd" is not to pass for "2nd".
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
