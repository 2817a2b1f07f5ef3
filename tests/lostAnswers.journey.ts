import type { Locator, Page } from 'playwright/test';
import { sumOver } from '@/core/utils/sumOver';
import type { RTVBatch } from '@/features/return-to-vendor/types';
import type { SalesReturnTaskCompletion } from '@/features/sales-return/types';
import type { Method } from '../pod/domain';
import type { Pod } from '../pod/pod';
import { productNamed } from '../pod/store/products';
import { expect, test } from './fixtures';
import { openJob, startQc } from './itemQcSteps';
import type { WorkerName } from './savedLogin';
import {
  barcodeOf,
  button,
  frontButton,
  labelOf,
  openFromMenu,
  sent,
  text,
  unitsAt,
  whileAway,
} from './steps';
import { expectNotice, untilQuiet } from './waiting';

interface Steps {
  page: Page;
  pod: Pod;
  scan: (code: string) => Promise<void>;
  back: () => Promise<void>;
}

interface Change {
  worker: WorkerName;
  /** "POST" when absent. */
  method?: Method;
  path: string;
  /** Up to the press. */
  begin: (steps: Steps) => Promise<unknown>;
  press: (steps: Steps) => Promise<unknown>;
  /** What the worker sees once it is done; a text may go by itself. */
  done: string | ((page: Page) => Locator);
}

interface Correction extends Change {
  /** What the worker changes before pressing again. */
  correct: (steps: Steps) => Promise<unknown>;
  /** What the store has recorded of the change in the end. */
  booked: (pod: Pod) => unknown;
  expected: unknown;
}

const COMPLETE_TASK = '/api/v1/task/complete';
const REPORT_TASK = '/api/v1/task/partiallyComplete';
const ASSIGN = '/api/v1/task/assign';
const COMPLETE_JOB = '/api/v1/job/complete';

const home = (page: Page) => text(page, 'TASKS TO DO');
const press = (name: string) => (steps: Steps) => frontButton(steps.page, name).click();
const tap = (name: string) => (steps: Steps) => text(steps.page, name).last().click();
const stateOf = (pod: Pod, taskId: string, task_state: string) =>
  Object.assign(pod.state.tasks.byId[taskId] ?? {}, { task_state });

async function openPutAway({ page }: Steps, taskId = 'T-5006-2') {
  await page.getByTestId('taskcard').filter({ hasText: 'PUT AWAY' }).click();
  await page.getByText(taskId).click();
}

async function placeCurd(steps: Steps) {
  const { page, scan } = steps;
  await openPutAway(steps);
  await button(page, 'Start PutAway').click();
  await scan(labelOf('A-01-03'));
  await scan(barcodeOf('Plain Curd'));
  await page.getByTestId('qtyInputTextVal').fill('12');
  await button(page, 'PLACE ITEM').click();
}

async function openCount({ page, scan }: Steps, locationId: string) {
  await openFromMenu(page, 'Cycle Count');
  await page.getByText('Quantity Audit').click();
  await scan(labelOf(locationId));
}

async function takeIn({ page, scan }: Steps, supplier: string, name: string, units: number, crate?: string) {
  await page.getByTestId('taskcard').filter({ hasText: supplier }).filter({ hasText: 'INWARDING' }).click();
  if (crate) await scan(crate);
  await scan(barcodeOf(name));
  await scan(labelOf(productNamed(name).locationId));
  await page.getByTestId('input-screen-received-input').fill(String(units));
}

async function openReturn({ page }: Steps, supplier: string) {
  await openFromMenu(page, 'Return to Vendor');
  await page.getByTestId('job-card-container').filter({ hasText: supplier }).getByRole('button').click();
}
const goodUnits = (page: Page) => page.getByTestId('RTV_INPUT_SCREEN_INPUT_FIELD');

async function collect(steps: Steps, supplier: string, name: string, units: number) {
  await openReturn(steps, supplier);
  await steps.scan(barcodeOf(name));
  await goodUnits(steps.page).first().fill(String(units));
}

async function openReturnedOrders({ page }: Steps) {
  await openFromMenu(page, 'Current Orders');
  await page.getByTestId('homescreen-tab').filter({ hasText: 'Sales Return Orders' }).click();
}

async function openReturnedOrder(steps: Steps, orderId: string, start: string) {
  await openReturnedOrders(steps);
  await startReturn(steps, orderId, start);
}

async function startReturn({ page }: Steps, orderId: string, start: string) {
  const card = page.getByTestId('sales-return-handshake-item-test-id').filter({ hasText: `#${orderId}` });
  await card.getByText(start).click();
}

async function openLocations({ page, scan }: Steps, name: string) {
  await openFromMenu(page, 'Location Management');
  await scan(barcodeOf(name));
  await expect(text(page, 'Mapped Item Location')).toBeVisible();
}

async function checkBread({ page, scan }: Steps) {
  await startQc(page, 'Sunrise Bakery');
  await scan(barcodeOf('Wholewheat Bread'));
  await page.getByTestId('batchInputCard').getByLabel('Enter Quantity').fill('20');
  await button(page, 'ITEM QC DONE').click();
}

async function pickUpWater({ page, scan }: Steps) {
  const water = productNamed('Spring Water');
  await page.getByText('Replenishment Tasks').click();
  await button(page, 'Start Task').click();
  await scan(labelOf('S-01-01'));
  await scan(water.barcode);
  await page.getByTestId('screen-4-input-screen-input-field').fill('12');
  await button(page, 'Confirm').click();
  await button(page, 'Finish Qty Pickup').click();
  await scan(labelOf(water.locationId));
}

/** Opens a delivery executive's list of two orders. One is reported already, so that only 412011 is left. */
async function serveExecutive({ page, pod }: Steps) {
  pod.state.handover.issues['412016'] = 'ISSUE_TYPE_BILL_NOT_FOUND';
  await button(page, 'SCAN THE QR CODE').click();
  await button(page, 'Enter manually').click();
  await page.keyboard.type('00418273');
  await button(page, 'CONFIRM').click();
  await expect(text(page, 'ID: 418273')).toBeVisible();
}

/** The sheet may have gone while the app was in the background. */
async function confirmWater({ page, scan }: Steps) {
  const confirm = frontButton(page, 'Confirm');
  if (!(await confirm.isVisible())) await scan(labelOf(productNamed('Spring Water').locationId));
  await confirm.click();
}

const CHANGES: Record<string, Change> = {
  'a put-away that is begun': {
    worker: 'loader',
    path: ASSIGN,
    begin: openPutAway,
    press: press('Start PutAway'),
    done: (page) => page.getByText('QR Code To Unlock Location').filter({ visible: true }),
  },
  'a put-away that is handed in': {
    worker: 'loader',
    path: COMPLETE_TASK,
    begin: placeCurd,
    press: press('COMPLETE PUT AWAY TASK'),
    done: home,
  },
  'an item that is checked': {
    worker: 'loader',
    path: REPORT_TASK,
    begin: checkBread,
    press: press('SUBMIT FOR REVIEW'),
    done: (page) => text(page, '1 Items / 20 Units').first(),
  },
  'a QC that is ended': {
    worker: 'loader',
    path: COMPLETE_JOB,
    begin: ({ page, pod }) => {
      for (const id of ['T-5004-1', 'T-5004-2', 'T-5004-3'])
        stateOf(pod, id, 'TASK_STATE_CREATED_PARTIALLY_COMPLETED');
      return startQc(page, 'Sunrise Bakery');
    },
    press: press('COMPLETE QC'),
    done: home,
  },
  'a goods receipt that is confirmed': {
    worker: 'manager',
    path: '/api/v1/job',
    begin: async ({ page }) => {
      await openJob(page, 'Old Mill Grains');
      await button(page, 'Start Review').click();
      await button(page, 'REVIEW PR').click();
    },
    press: press('CONFIRM GRN AND ISSUE PR'),
    done: 'GRN Complete',
  },
  'a goods receipt that is completed': {
    worker: 'manager',
    path: COMPLETE_JOB,
    begin: ({ page }) => openJob(page, 'Brightline Devices'),
    press: press('COMPLETE GRN'),
    done: home,
  },
  'a count that is begun': {
    worker: 'loader',
    path: ASSIGN,
    begin: async (steps) => {
      await openCount(steps, 'D-02-03');
      await frontButton(steps.page, 'Start Counting').click();
      await steps.scan(barcodeOf('Honey'));
    },
    press: press('START COUNTING'),
    done: (page) => page.getByLabel('Accepted units'),
  },
  'a count that is handed in': {
    worker: 'loader',
    path: COMPLETE_TASK,
    begin: async (steps) => {
      await openCount(steps, 'D-02-03');
      await frontButton(steps.page, 'Start Counting').click();
      await steps.scan(barcodeOf('Honey'));
      await frontButton(steps.page, 'START COUNTING').click();
      await steps.page.getByLabel('Accepted units').fill('12');
      await steps.page.getByLabel('Damaged units').fill('0');
      await frontButton(steps.page, 'REPORT INVENTORY TO PROCEED').click();
    },
    press: press('FINISH COUNTING'),
    done: (page) => text(page, 'Counting complete'),
  },
  'an item that is not found at its location': {
    worker: 'loader',
    path: REPORT_TASK,
    begin: async (steps) => {
      await openCount(steps, 'E-01-01');
      await frontButton(steps.page, 'Not found?').click();
    },
    press: press('CONFIRM'),
    done: (page) => text(page, 'NOT FOUND'),
  },
  'an item that nobody expected at a location': {
    worker: 'loader',
    path: '/api/v1/tasks/create',
    begin: async (steps) => {
      for (const id of ['T-5032-1', 'T-5032-2']) stateOf(steps.pod, id, 'TASK_STATE_COMPLETED');
      await openCount(steps, 'E-01-01');
      await frontButton(steps.page, 'Found more or nothing?').click();
      await steps.page.getByText('Found item that is not in the list?').last().click();
      await steps.scan(barcodeOf('Honey'));
    },
    press: press('START COUNTING'),
    done: (page) => page.getByLabel('Accepted units'),
  },
  'the count of a location that is ended': {
    worker: 'loader',
    path: COMPLETE_JOB,
    begin: async (steps) => {
      for (const id of ['T-5032-1', 'T-5032-2']) stateOf(steps.pod, id, 'TASK_STATE_COMPLETED');
      await openCount(steps, 'E-01-01');
    },
    press: press('FINISH COUNTING FOR E-01-01'),
    done: 'Good Job!',
  },
  'an item that is inwarded': {
    worker: 'loader',
    path: REPORT_TASK,
    begin: (steps) => takeIn(steps, 'Green Valley Dairy', 'Full Cream Milk', 24),
    press: press('Next Item'),
    done: (page) => text(page, '4 / 5'),
  },
  'an item of a crate that is inwarded': {
    worker: 'loader',
    path: REPORT_TASK,
    begin: (steps) => takeIn(steps, 'Central Warehouse', 'Spring Water', 12, 'LPN-20481'),
    press: press('Next Item'),
    done: (page) => button(page, 'Complete LPN Inwarding'),
  },
  'an item that a manager reports missing': {
    worker: 'manager',
    path: REPORT_TASK,
    begin: async ({ page }) => {
      await page.getByTestId('taskcard').filter({ hasText: 'Harbour Goods' }).click();
      await text(page, 'Pending Inwarding').click();
      await expect(text(page, 'Mark item as missing')).toHaveCount(2);
    },
    press: ({ page }) => text(page, 'Mark item as missing').first().click(),
    done: (page) => page.locator('body').filter({ hasNot: text(page, 'Mark item as missing').nth(1) }),
  },
  'a shipment that goes on to its purchase returns': {
    worker: 'manager',
    path: '/api/v1/job/partiallyComplete',
    begin: async ({ page, pod }) => {
      for (const task of Object.values(pod.state.tasks.byId))
        if (task.job_id === 'J-5003') task.task_state = 'TASK_STATE_CREATED_PARTIALLY_COMPLETED';
      await page.getByTestId('taskcard').filter({ hasText: 'Harbour Goods' }).click();
    },
    press: tap('Complete Inwarding'),
    done: 'GRN Complete',
  },
  'an item that goes back to its vendor': {
    worker: 'manager',
    path: REPORT_TASK,
    begin: (steps) => collect(steps, 'Lantern Beverages', 'Mango Juice', 1),
    press: press('Confirm'),
    done: (page) => page.getByText('+ View Items'),
  },
  'an item that is chosen for a return': {
    worker: 'manager',
    path: ASSIGN,
    begin: async (steps) => {
      await openReturn(steps, 'Harbour Goods');
      await steps.scan(barcodeOf('Salted Crisps'));
      await steps.page.getByTestId('choose-variant-item').filter({ hasText: 'Masala Crisps' }).click();
    },
    press: press('Select Variant'),
    done: (page) => goodUnits(page).first(),
  },
  'an item of a return that is undone': {
    worker: 'manager',
    path: '/api/v1/task/reset',
    begin: async (steps) => {
      await collect(steps, 'Lantern Beverages', 'Mango Juice', 1);
      await button(steps.page, 'Confirm').click();
      await steps.page.getByText('+ View Items').click();
    },
    press: async ({ page }) => {
      await button(page, 'UNDO').click();
      await button(page, 'Yes, Undo').click();
    },
    done: 'Successfully undone the task.',
  },
  'a return to a vendor that is ended': {
    worker: 'manager',
    path: '/api/v1/job',
    begin: async (steps) => {
      stateOf(steps.pod, 'T-5021-1', 'TASK_STATE_CREATED_PARTIALLY_COMPLETED');
      stateOf(steps.pod, 'T-5021-2', 'TASK_STATE_CREATED_PARTIALLY_COMPLETED');
      await openReturn(steps, 'Lantern Beverages');
    },
    press: press('Complete'),
    done: 'Tasks completed successfully',
  },
  'stock that is replenished': {
    worker: 'picker',
    path: REPORT_TASK,
    begin: pickUpWater,
    press: confirmWater,
    done: 'have been replenished',
  },
  'a replenishment that is ended': {
    worker: 'picker',
    path: COMPLETE_TASK,
    begin: pickUpWater,
    press: confirmWater,
    done: 'have been replenished',
  },
  'an item that a customer returns': {
    worker: 'manager',
    path: REPORT_TASK,
    begin: async (steps) => {
      await openReturnedOrder(steps, '411951', 'Start Return');
      await steps.scan(barcodeOf('Honey'));
    },
    press: press('Mark as Returned'),
    done: (page) => page.getByTestId('sales-return-location-list-item-test-id').getByText('1 item Returned'),
  },
  'an item that nobody expected from a customer': {
    worker: 'manager',
    path: '/api/v1/tasks/create',
    begin: async (steps) => {
      await openReturnedOrder(steps, '411951', 'Start Return');
      await steps.scan(barcodeOf('Basmati Rice'));
      await steps.page.getByLabel(/^Expiry Date/).fill('2027-03-31');
    },
    press: press('Mark as Returned'),
    done: (page) => page.getByTestId('sales-return-location-list-item-test-id').getByText('1 item Returned'),
  },
  'a customer’s return job that is ended': {
    worker: 'manager',
    path: COMPLETE_JOB,
    begin: async (steps) => {
      await openReturnedOrder(steps, '411951', 'Start Return');
      await steps.scan(barcodeOf('Honey'));
      await button(steps.page, 'Mark as Returned').click();
    },
    press: press('Complete & Generate OTP'),
    done: (page) => page.getByText(/OTP: \d{4}/).first(),
  },
  'a returned order': {
    worker: 'manager',
    method: 'PATCH',
    path: '*sales-return',
    begin: async (steps) => {
      await openReturnedOrders(steps);
      await steps.page.getByText('GET OTP').first().click();
      await startReturn(steps, '411952', 'START SALES RETURN');
      await button(steps.page, 'Yes').click();
      await steps.scan(barcodeOf('Dark Chocolate'));
      await button(steps.page, 'CONFIRM ITEM').click();
    },
    press: press('FINISH SALES RETURN'),
    done: (page) => button(page, 'Generate OTP'),
  },
  'an order that is handed over': {
    worker: 'handler',
    path: '/api/v1/handler/confirmPickup',
    begin: async (steps) => {
      steps.pod.state.handover.scanned = ['412011'];
      await serveExecutive(steps);
    },
    press: press('CONFIRM HANDOVER'),
    done: 'NO ORDER PENDING FOR HANDOVER',
  },
  'an order that can’t be handed over': {
    worker: 'handler',
    path: '/api/v1/handover/report/order',
    begin: serveExecutive,
    press: async ({ page }) => {
      await page.getByText('REPORT ISSUE').click();
      await button(page, 'SCAN NEXT ORDER').click();
    },
    done: 'NO ORDER PENDING FOR HANDOVER',
  },

  'a location that an item gets': {
    worker: 'manager',
    path: '/api/v1/rack/add-item-mapping',
    begin: async (steps) => {
      await openLocations(steps, 'Full Cream Milk');
      await button(steps.page, 'ADD NEW LOCATION').click();
      await steps.scan(labelOf('A-04-01'));
      await button(steps.page, 'CONFIRM NEW LOCATION').click();
      await steps.page.getByTestId('qtyInputTextVal').fill('25');
      await button(steps.page, 'CONFIRM').click();
    },
    press: press('CONFIRM LOCATION'),
    done: (page) => text(page, 'New location successfully mapped'),
  },
  'a location that an item loses': {
    worker: 'manager',
    method: 'DELETE',
    path: '/api/v1/item-mapping',
    begin: async (steps) => {
      const shelf = steps.pod.state.racks.shelves[productNamed('Full Cream Milk').skuId]?.[0];
      if (shelf) shelf.batches = [];
      await openLocations(steps, 'Full Cream Milk');
      await steps.page.getByTestId('tstRemoveBtn').first().click();
      await steps.scan(labelOf(shelf?.locationId ?? ''));
    },
    press: press('REMOVE LOCATION'),
    done: (page) => page.getByText('is removed from this item'),
  },
};

function changeNamed(what: string) {
  const change = CHANGES[what];
  if (!change) throw new Error(`There is no change "${what}"`);
  return change;
}

const honeyOnShelf = (pod: Pod) => unitsAt(pod, 'Honey', 'D-02-03');

const returnedUnits = (name: string) => (pod: Pod) =>
  Object.values(pod.state.tasks.byId)
    .map(({ job_id, task_payload }) => ({ job_id, task_payload: Object(task_payload) }))
    .filter((task) => task.job_id === 'J-5009' && task.task_payload.sku_id === productNamed(name).skuId)
    .map(({ task_payload }) =>
      sumOver(
        (task_payload as SalesReturnTaskCompletion['task_payload']).inwards,
        ({ inward_results }) => inward_results[0]?.qc_result.accepted_quantity,
      ),
    );

const scanOnceMore =
  (name: string) =>
  async ({ page, scan }: Steps) => {
    await scan(barcodeOf(name));
    await expect(text(page, '2 Qty')).toBeVisible();
  };

/**
 * Here the first report was carried out. Before the worker presses again, he changes or looks at something.
 */
const CORRECTIONS: Record<string, Correction> = {
  'a count that is corrected': {
    ...changeNamed('a count that is handed in'),
    correct: async ({ page, back }) => {
      await back();
      await page.getByLabel('Accepted units').fill('11');
      await frontButton(page, 'REPORT INVENTORY TO PROCEED').click();
    },
    done: 'Booked: 12 units',
    booked: honeyOnShelf,
    expected: 12,
  },
  'the capacity of a new location': {
    ...changeNamed('a location that an item gets'),
    correct: async ({ page }) => {
      await frontButton(page, 'Back').click();
      await page.getByTestId('qtyInputTextVal').fill('30');
      await button(page, 'CONFIRM').click();
    },
    done: 'Booked: Capacity 25',
    booked: (pod) =>
      pod.state.racks.shelves[productNamed('Full Cream Milk').skuId]?.find(
        ({ locationId }) => locationId === 'A-04-01',
      )?.capacity,
    expected: 25,
  },
  'one unit more that a customer returns': {
    ...changeNamed('an item that a customer returns'),
    correct: scanOnceMore('Honey'),
    done: 'Booked: 1 unit',
    booked: returnedUnits('Honey'),
    expected: [1],
  },
  'one unit more that nobody expected from a customer': {
    ...changeNamed('an item that nobody expected from a customer'),
    correct: scanOnceMore('Basmati Rice'),
    done: 'Booked: 1 unit',
    booked: returnedUnits('Basmati Rice'),
    expected: [1],
  },
  'an item more of a returned order': {
    ...changeNamed('a returned order'),
    correct: async ({ page, scan }) => {
      await scan(barcodeOf('Lemon Soda'));
      await button(page, 'CONFIRM ITEM').click();
    },
    done: 'Booked: 1 × Dark Chocolate',
    booked: (pod) => pod.state.orders.byId['411952']?.metadata?.salesReturnState,
    expected: 'SALES_RETURN_COMPLETED',
  },
  'an inwarded item that is counted anew': {
    ...changeNamed('an item that is inwarded'),
    correct: ({ page }) => page.getByTestId('input-screen-received-input').fill('23'),
    done: 'Booked: 24 units',
    booked: (pod) => sent(pod, REPORT_TASK).length,
    expected: 1,
  },
  'a checked item that is counted anew': {
    ...changeNamed('an item that is checked'),
    correct: async ({ page, back }) => {
      await back();
      await page.getByTestId('batchInputCard').getByLabel('Enter Quantity').fill('19');
      await button(page, 'ITEM QC DONE').click();
    },
    done: 'Booked: 20 units',
    booked: (pod) => sent(pod, REPORT_TASK).length,
    expected: 1,
  },
  'fewer units that are replenished': {
    ...changeNamed('stock that is replenished'),
    correct: async (steps) => {
      const { page, scan, back } = steps;
      await back();
      await button(page, 'UNDO SCAN').click();
      await scan(barcodeOf('Spring Water'));
      await page.getByTestId('screen-4-input-screen-input-field').fill('8');
      await button(page, 'Confirm').click();
      await page.getByRole('radio', { name: 'Items damaged/wrong batch' }).click();
      await frontButton(page, 'Confirm').click();
      await button(page, 'Finish Qty Pickup').click();
    },
    done: '12 qty have been replenished',
    booked: (pod) => unitsAt(pod, 'Spring Water', 'S-01-01'),
    expected: 12,
  },
  'fewer units that go back to their vendor': {
    ...changeNamed('an item that goes back to its vendor'),
    begin: (steps) => collect(steps, 'Lantern Beverages', 'Mango Juice', 2),
    correct: ({ page }) => goodUnits(page).first().fill('1'),
    booked: (pod) =>
      Object.values(pod.state.tasks.byId).flatMap(({ task_payload }) => {
        const { batches = [] } = Object(task_payload);
        return batches.map((batch: RTVBatch) => batch.picked_result.picked_quantity).filter(Boolean);
      }),
    expected: [1],
  },
  'an inwarded item whose batch is looked at': {
    ...changeNamed('an item that is inwarded'),
    correct: ({ page }) => page.getByText('Show Batch 1 Details').click(),
    booked: (pod) => sent(pod, REPORT_TASK).length,
    expected: 1,
  },
};

const alertButton = (page: Page) =>
  page.getByRole('button', { name: /^(okay, got it|okay|go back|try again|scan another item)$/i }).last();

/** Presses, loses the answer, and comes back for another try. */
async function loseAnswer(steps: Steps, { path, method = 'POST', begin, press: act }: Change) {
  const { page, pod } = steps;
  await begin(steps);
  await untilQuiet(page);
  pod.answers = [{ method, path, drop: 'answer' }];
  await act(steps);
  await expect.poll(() => pod.answers).toEqual([]);
  // The worker looks at something else first.
  await whileAway(page, () => undefined);
  await untilQuiet(page);
  if (await alertButton(page).isVisible()) await alertButton(page).click();
}

const expectDone = (page: Page, done: Change['done']) =>
  typeof done === 'string' ? expectNotice(page, done) : expect(done(page).first()).toBeVisible();

test.describe('a change whose answer was lost is found done when the worker presses again', () => {
  for (const [what, change] of Object.entries(CHANGES)) {
    test(what, async ({ page, pod, logInAs, scan, back }) => {
      const steps = { page, pod, scan, back };
      const timesSent = () => sent(pod, change.path.replace('*', ''), change.method ?? 'POST').length;
      await logInAs(change.worker);
      await loseAnswer(steps, change);
      const before = timesSent();
      await change.press(steps);
      await expectDone(page, change.done);
      expect(timesSent()).toBe(before);
    });
  }
});

test.describe('a change that is corrected after a lost answer builds on the first, or ends with it', () => {
  for (const [what, change] of Object.entries(CORRECTIONS)) {
    test(what, async ({ page, pod, logInAs, scan, back }) => {
      const steps = { page, pod, scan, back };
      await logInAs(change.worker);
      await loseAnswer(steps, change);
      await change.correct(steps);
      await change.press(steps);
      await expectDone(page, change.done);
      expect(change.booked(pod)).toEqual(change.expected);
    });
  }
});
