import type { Locator, Page } from 'playwright/test';
import dayjs from '@/core/utils/dayjs';
import type { Pod } from '../../pod/pod';
import { DAY } from '../../pod/store/dates';
import { openJob, startQc } from '../itemQcSteps';
import { barcodeOf, button } from '../steps';
import { fillTasks } from './fill';
import { besideName, type LongList, NAMES } from './list';

const UNCHECKED = 'T-5004-1';
export const PARTLY_ACCEPTED = 'T-5005-1';
const ACCEPTED = 'T-5005-2';

/** Gives an item a batch for each of many dates. Returns the dates as the app writes them. */
function fillItem(pod: Pod) {
  const { task_info } = pod.state.tasks.byId['T-5010-1'] ?? {};
  const [model] = task_info?.sku_info ?? [];
  if (!task_info || !model?.inventory_qc_meta) throw new Error('There is no batch');
  const dates = NAMES.map((_, index) => dayjs(pod.now() + (100 + index) * DAY));
  const inventory_qc_meta = { ...model.inventory_qc_meta, received: 1 };
  Object.assign(task_info.task_meta_qc?.inventory_qc_meta_aggregate ?? {}, { total_quantity: dates.length });
  task_info.sku_info = dates.map((date, index) => ({
    ...model,
    batch_id: `B-${index}`,
    expiry_date: date.format('YYYY-MM-DD'),
    inventory_qc_meta,
  }));
  return dates.map((date) => date.format('DD/MMM/YYYY').toUpperCase());
}

const cards = (page: Page) => page.getByTestId('qcTaskCard').getByText(/^Row/);

async function reportMissing({ page }: { page: Page }, row: Locator) {
  await besideName(row, 'Options').click();
  await page.getByRole('menuitem', { name: 'Item Missing' }).click();
  await button(page, 'YES').click();
}

const showDetails = (_: unknown, row: Locator) => besideName(row, 'View Details').click();

export const ITEM_QC_LISTS: LongList[] = [
  {
    of: 'the items of a delivery before their QC',
    worker: 'loader',
    fill: (pod) => fillTasks(pod, UNCHECKED),
    open: ({ page }) => openJob(page, 'Sunrise Bakery'),
  },
  {
    of: 'the items to check',
    worker: 'loader',
    fill: (pod) => fillTasks(pod, UNCHECKED),
    open: ({ page }) => startQc(page, 'Sunrise Bakery'),
    rows: cards,
    step: reportMissing,
    leaves: true,
  },
  {
    of: 'the items that a search finds',
    worker: 'loader',
    fill: (pod) => fillTasks(pod, UNCHECKED),
    async open({ page }) {
      await startQc(page, 'Sunrise Bakery');
      await button(page, 'Search').click();
      await page.getByLabel('Search Item').fill('row');
    },
    rows: cards,
    step: reportMissing,
  },
  {
    of: 'the checked items',
    worker: 'loader',
    fill: (pod) =>
      fillTasks(pod, PARTLY_ACCEPTED, (task) => {
        task.job_id = 'J-5004';
      }),
    async open({ page }) {
      await startQc(page, 'Sunrise Bakery');
      await button(page, 'Completed: View Items').click();
    },
    rows: cards,
    step: showDetails,
  },
  {
    of: 'the batches of an item',
    worker: 'loader',
    fill: fillItem,
    async open({ page, scan }) {
      await startQc(page, 'Orchard Lane Drinks');
      await scan(barcodeOf('Mango Juice'));
    },
    rows: (page) => page.getByTestId('batchDate'),
    async step({ page, back }) {
      await button(page, 'ITEM QC DONE').click();
      await back();
    },
  },
  {
    of: 'the batches of a checked item',
    worker: 'loader',
    fill: fillItem,
    async open({ page, scan }) {
      await startQc(page, 'Orchard Lane Drinks');
      await scan(barcodeOf('Mango Juice'));
      await button(page, 'ITEM QC DONE').click();
    },
    rows: (page) => page.getByTestId(/^ThreeLinerWithImgCard/),
  },
  {
    of: 'the items of a goods receipt',
    worker: 'manager',
    fill: (pod) => fillTasks(pod, PARTLY_ACCEPTED),
    open: ({ page }) => openJob(page, 'Old Mill Grains'),
  },
  {
    of: 'the items to review',
    worker: 'manager',
    fill: (pod) => fillTasks(pod, PARTLY_ACCEPTED),
    async open({ page }) {
      await openJob(page, 'Old Mill Grains');
      await button(page, 'Start Review').click();
    },
    rows: cards,
    step: showDetails,
  },
  {
    of: 'the accepted items',
    worker: 'manager',
    fill: (pod) => fillTasks(pod, ACCEPTED),
    async open({ page }) {
      await openJob(page, 'Old Mill Grains');
      await button(page, 'Start Review').click();
      await page.getByText('View Items').click();
    },
    rows: cards,
  },
];
