import type { Locator, Page } from 'playwright/test';
import dayjs from '@/core/utils/dayjs';
import type { InwardingTaskPayload } from '@/features/inwarding/types';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import type { Pod } from '../../pod/pod';
import { DAY, isoDate } from '../../pod/store/dates';
import { intakeOf } from '../inwardingSteps';
import { barcodeOf, text } from '../steps';
import { type LongList, NAMES } from './list';

const UNDER_REVIEW = 'TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW';

/** The delivery brings these items, and nothing else. They have one barcode. */
function deliver(
  pod: Pod,
  items: readonly InwardingTaskPayload[],
  task_state: LoaderTask['task_state'] = 'TASK_STATE_CREATED',
) {
  const { task, payload } = intakeOf(pod, 'Salted Butter');
  const { byId } = pod.state.tasks;
  for (const { task_id, job_id, task_type } of Object.values(byId)) {
    if (job_id === task.job_id && task_type === task.task_type) delete byId[task_id];
  }
  for (const [index, item] of items.entries()) {
    const task_id = `T-${index}`;
    byId[task_id] = { ...task, task_id, task_state, task_payload: { ...payload, ...item } };
  }
}

function deliverNamed(pod: Pod, item: InwardingTaskPayload = {}, state?: LoaderTask['task_state']) {
  const { attributes } = intakeOf(pod, 'Salted Butter').payload;
  const items = NAMES.map((product_name) => ({ ...item, attributes: { ...attributes, product_name } }));
  deliver(pod, items, state);
  return NAMES;
}

const openDelivery = (page: Page) =>
  page.getByRole('button', { name: /^INWARDING Green Valley Dairy/ }).click();

/** The next button below the row's name. */
const pressBelow = (row: Locator, testId: string) =>
  row.locator(`xpath=following::*[@data-testid="${testId}"][1]`).click();

export const INWARDING_LISTS: LongList[] = [
  {
    of: 'the items that a loader may have scanned',
    worker: 'loader',
    fill: deliverNamed,
    async open({ page, scan }) {
      await openDelivery(page);
      await scan(barcodeOf('Salted Butter'));
    },
    rows: (page) => page.getByTestId('choose-variant-item').getByText(/^Row/),
    step: (_handheld, row) => row.click(),
  },
  {
    of: 'the delivered items that a manager waits for',
    worker: 'manager',
    fill: deliverNamed,
    async open({ page }) {
      await openDelivery(page);
      await text(page, 'Pending Inwarding').click();
    },
    rows: (page) => page.getByText(/^Row/),
    step: (_handheld, row) => pressBelow(row, 'item-view-details-card-cta'),
    leaves: true,
  },
  {
    of: 'the delivered items that a manager reviews',
    worker: 'manager',
    fill(pod) {
      const { batchId } = intakeOf(pod, 'Salted Butter');
      const batch_aggregated_qc = { [batchId]: { accepted_quantity: 9, damaged_quantity: 3 } };
      return deliverNamed(pod, { batch_aggregated_qc }, UNDER_REVIEW);
    },
    async open({ page }) {
      await openDelivery(page);
      await text(page, 'Pending Review').click();
    },
    rows: (page) => page.getByText(/^Row/),
    async step({ page }, row) {
      await pressBelow(row, 'item-view-details-card-cta');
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
      deliver(
        pod,
        [
          {
            requested_batches: dates.map((expiry_date, index) => ({ batch_id: `B-${index}`, expiry_date })),
            batch_aggregated_qc: Object.fromEntries(dates.map((_date, index) => [`B-${index}`, units])),
          },
        ],
        UNDER_REVIEW,
      );
      return dates.map((date) => dayjs.utc(date).format('DD/MMM/YYYY').toUpperCase());
    },
    async open({ page }) {
      await openDelivery(page);
      await text(page, 'Pending Review').click();
      await text(page, 'View Details').click();
    },
    rows: (page) => page.getByText(/^EXP/),
    async step({ back }, row) {
      await pressBelow(row, 'found-discrepancies-cta');
      await back();
    },
  },
  {
    of: 'the crates of a delivery',
    worker: 'manager',
    fill(pod) {
      const crates = [...new Set(NAMES)];
      deliver(pod, [{ lpn_inwarding_details: crates.map((id) => ({ id, expected_quantity: 1 })) }]);
      return crates;
    },
    async open({ page }) {
      await openDelivery(page);
      await text(page, 'View LPN List').click();
    },
    rows: (page) => page.getByText(/^Row/),
  },
];
