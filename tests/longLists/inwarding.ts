import type { Page } from 'playwright/test';
import dayjs from '@/core/utils/dayjs';
import type { InwardingTaskPayload } from '@/features/inwarding/types';
import type { Pod } from '../../pod/pod';
import { DAY, isoDate } from '../../pod/store/dates';
import { intakeOf } from '../inwardingSteps';
import { barcodeOf, text } from '../steps';
import { fillTasks } from './fill';
import { besideName, type LongList, NAMES, press } from './list';

/** The delivery brings one item alone. */
function deliver(pod: Pod, item: InwardingTaskPayload = {}) {
  const { task } = intakeOf(pod, 'Salted Butter');
  Object.assign(task.task_payload ?? {}, item);
  pod.state.tasks.byId = { [task.task_id]: task };
  return task;
}

/** The delivery brings one item alone, and a loader has counted it. */
function deliverCounted(pod: Pod, item: InwardingTaskPayload) {
  const task = deliver(pod, item);
  task.task_state = 'TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW';
  return task;
}

const deliverPlenty = (pod: Pod) => fillTasks(pod, deliver(pod).task_id);

const openDelivery = (page: Page) =>
  page.getByRole('button', { name: /^INWARDING Green Valley Dairy/ }).click();

export const INWARDING_LISTS: LongList[] = [
  {
    of: 'the items that a loader may have scanned',
    worker: 'loader',
    fill: deliverPlenty,
    async open({ page, scan }) {
      await openDelivery(page);
      await scan(barcodeOf('Salted Butter'));
    },
    rows: (page) => page.getByTestId('choose-variant-item').getByText(/^Row/),
    step: press,
  },
  {
    of: 'the delivered items that a manager waits for',
    worker: 'manager',
    fill: deliverPlenty,
    async open({ page }) {
      await openDelivery(page);
      await text(page, 'Pending Inwarding').click();
    },
    step: (_handheld, row) => besideName(row, 'item-view-details-card-cta').click(),
    leaves: true,
  },
  {
    of: 'the delivered items that a manager reviews',
    worker: 'manager',
    fill(pod) {
      const { batchId } = intakeOf(pod, 'Salted Butter');
      const batch_aggregated_qc = { [batchId]: { accepted_quantity: 9, damaged_quantity: 3 } };
      return fillTasks(pod, deliverCounted(pod, { batch_aggregated_qc }).task_id);
    },
    async open({ page }) {
      await openDelivery(page);
      await text(page, 'Pending Review').click();
    },
    async step({ page }, row) {
      await besideName(row, 'item-view-details-card-cta').click();
      await text(page, 'Found Discrepancies?').click();
      await page.getByLabel('Damaged Units').fill('2');
      await text(page, 'Confirm').click();
    },
    leaves: true,
  },
  {
    of: 'the delivered batches that a manager reviews',
    worker: 'manager',
    fill(pod) {
      const dates = NAMES.map((name) => isoDate(pod.now() + NAMES.indexOf(name) * DAY));
      const units = { accepted_quantity: 1, damaged_quantity: 1 };
      deliverCounted(pod, {
        requested_batches: dates.map((expiry_date, index) => ({ batch_id: `B-${index}`, expiry_date })),
        batch_aggregated_qc: Object.fromEntries(dates.map((_date, index) => [`B-${index}`, units])),
      });
      return dates.map((date) => dayjs.utc(date).format('DD/MMM/YYYY').toUpperCase());
    },
    async open({ page }) {
      await openDelivery(page);
      await text(page, 'Pending Review').click();
      await text(page, 'View Details').click();
    },
    rows: (page) => page.getByText(/^EXP/),
    async step({ back }, row) {
      await besideName(row, 'found-discrepancies-cta').click();
      await back();
    },
  },
  {
    of: 'the crates of a delivery',
    worker: 'manager',
    fill(pod) {
      const crates = [...new Set(NAMES)];
      deliver(pod, { lpn_inwarding_details: crates.map((id) => ({ id, expected_quantity: 1 })) });
      return crates;
    },
    async open({ page }) {
      await openDelivery(page);
      await text(page, 'View LPN List').click();
    },
  },
];
