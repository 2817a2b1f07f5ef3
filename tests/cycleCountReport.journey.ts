import type { Page } from 'playwright/test';
import type { CycleCountTask } from '@/features/cycle-count/types';
import type { Pod } from '../pod/pod';
import { DAY, isoDate } from '../pod/store/dates';
import { binAt } from '../pod/store/locations';
import { productNamed } from '../pod/store/products';
import { expect, test } from './fixtures';
import { beginTask, frontButton, openFromMenu, passTime, soundBuzzer, stopClock } from './steps';
import { expectNotice, holdUp, untilQuiet } from './waiting';

/** Tasks to count one item: all its units together, or batch by batch. */
const QUANTITY_COUNT = 'T-5007-1';
const BATCH_COUNT = 'T-5034-1';
const COMPLETE = '/api/v1/task/complete';

const accepted = (page: Page) => page.getByLabel('Accepted units');
const damaged = (page: Page) => page.getByLabel('Damaged units');

const payloadOf = (pod: Pod, taskId: string) =>
  (pod.state.tasks.byId[taskId]?.task_payload ?? {}) as NonNullable<CycleCountTask['task_payload']>;

const sentCounts = (pod: Pod) => pod.requests.filter(({ path }) => path.includes(COMPLETE));

const resume = (page: Page) => page.getByRole('button', { name: /resume/i }).click();

const batches = (page: Page) => page.getByRole('button', { name: /20\d\d/ });

/** In milliseconds. */
async function timeLeft(page: Page) {
  const [, minutes = 0, seconds = 0] = /(\d+):(\d+)/.exec(await page.getByRole('timer').innerText()) ?? [];
  return (Number(minutes) * 60 + Number(seconds)) * 1000;
}

async function reportBatch(page: Page, good: string, bad: string) {
  await accepted(page).fill(good);
  await damaged(page).fill(bad);
  await frontButton(page, 'REPORT INVENTORY TO PROCEED').click();
  await frontButton(page, 'CONFIRM INVENTORY FOR CURRENT BATCH').click();
  await expectNotice(page, 'Inventory Reported');
  await expect(page.getByText('Inventory Reported')).toBeHidden();
}

test('a count of all units is checked, reviewed and sent once', async ({ page, pod, logInAs, back }) => {
  beginTask(pod, QUANTITY_COUNT);
  await logInAs('loader');
  await resume(page);
  await expect(page.getByText('C-02-01')).toBeVisible();

  await accepted(page).fill('12');
  await frontButton(page, 'REPORT INVENTORY TO PROCEED').click();
  await expectNotice(page, 'Please enter accepted and damaged unit values');
  await damaged(page).fill('501');
  await expectNotice(page, 'Max allowed input quantity is 500');
  await frontButton(page, 'REPORT INVENTORY TO PROCEED').click();
  await expect(damaged(page)).toHaveValue('501');
  await damaged(page).fill('0');
  await frontButton(page, 'REPORT INVENTORY TO PROCEED').click();
  await back();
  await expect(accepted(page)).toHaveValue('12');
  await frontButton(page, 'REPORT INVENTORY TO PROCEED').click();

  pod.answers.push({ path: COMPLETE, drop: 'request' });
  await frontButton(page, 'FINISH COUNTING').click();
  await expect(page.getByText('Failed To Complete Task. Please try again!')).toBeVisible();
  await frontButton(page, 'Okay, got it').click();

  const answer = await holdUp(page, new RegExp(COMPLETE), () => frontButton(page, 'FINISH COUNTING').click());
  await expect(frontButton(page, 'FINISH COUNTING')).toBeDisabled();
  await back();
  await answer();
  await expectNotice(page, 'Good Job!');
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
  await expect(page.getByText('RESUME TASK')).toBeHidden();
  expect(payloadOf(pod, QUANTITY_COUNT)).toMatchObject({
    agg_count: { accepted_quantity: 12, damaged_quantity: 0 },
  });
  expect(sentCounts(pod)).toHaveLength(2);
});

test('whoever resumes a count while the store’s settings can’t be had goes on at its location', async ({
  page,
  pod,
  logInAs,
}) => {
  pod.answers = [{ path: '*/podConfig', drop: 'request', times: 100 }];
  beginTask(pod, QUANTITY_COUNT);
  await logInAs('loader');
  await resume(page);
  await accepted(page).fill('12');
  await damaged(page).fill('0');
  await frontButton(page, 'REPORT INVENTORY TO PROCEED').click();
  await frontButton(page, 'FINISH COUNTING').click();
  await expect(frontButton(page, 'Start Counting')).toBeVisible();
});

test('every batch is counted before any is sent', async ({ page, pod, logInAs, back }) => {
  beginTask(pod, BATCH_COUNT);
  const [older, newer] = payloadOf(pod, BATCH_COUNT).inventory_report ?? [];
  await logInAs('loader');
  await resume(page);
  await expect(frontButton(page, 'FINISH COUNTING')).toBeDisabled();

  await batches(page).first().click();
  await expect(frontButton(page, 'OKAY, GOT IT')).toBeVisible();
  await back();
  await batches(page).first().click();
  await frontButton(page, 'OKAY, GOT IT').click();
  await reportBatch(page, '7', '2');
  await expect(page.getByText('7/9 good inventory at bin')).toBeVisible();

  await batches(page).last().click();
  await frontButton(page, 'OKAY, GOT IT').click();
  await page.getByRole('checkbox', { name: 'Batch not found' }).click();
  await expect(accepted(page)).not.toBeEditable();
  await frontButton(page, 'CONFIRM INVENTORY FOR CURRENT BATCH').click();
  await expectNotice(page, 'Inventory Reported');
  await expect(frontButton(page, 'FINISH COUNTING')).toBeEnabled();

  // A batch that expires today raises an alert. Going back from it adds no batch.
  await page.getByRole('switch', { name: 'Switch' }).click();
  await frontButton(page, 'Add another batch manually').click();
  await frontButton(page, 'OK').click();
  await expect(page.getByText('This item has breached CX cutoff')).toBeVisible();
  await back();
  await expect(batches(page)).toHaveCount(2);

  // A batch that was packed today can be added, but only once.
  await page.getByRole('switch', { name: 'Switch' }).click();
  await frontButton(page, 'Add another batch manually').click();
  await frontButton(page, 'OK').click();
  await frontButton(page, 'OKAY, GOT IT').click();
  await reportBatch(page, '4', '0');
  await expect(batches(page)).toHaveCount(3);
  await frontButton(page, 'Add another batch manually').click();
  await frontButton(page, 'OK').click();
  await expectNotice(page, 'Batch with the selected date already exists in the list');

  // The task has changed, and the refusal doesn't contain the new one.
  Object.assign(pod.state.tasks.byId[BATCH_COUNT] ?? {}, { version: 9 });
  pod.answers.push({ path: COMPLETE, status: 409, body: { message: 'This task is out of date' } });
  await frontButton(page, 'FINISH COUNTING').click();
  await expect(page.getByText('This task is out of date')).toBeVisible();
  await frontButton(page, 'Okay, got it').click();
  await frontButton(page, 'FINISH COUNTING').click();
  await expectNotice(page, 'Good Job!');
  expect(payloadOf(pod, BATCH_COUNT).inventory_report).toMatchObject([
    { expiry_date: older?.expiry_date, accepted_quantity: 7, damaged_quantity: 2 },
    { expiry_date: newer?.expiry_date, ui_batch_not_found: true },
    { accepted_quantity: 4, damaged_quantity: 0 },
  ]);
});

test('batches without a shelf life are dated by their expiry alone', async ({ page, pod, logInAs }) => {
  const expiry = isoDate(pod.now() + 500 * DAY);
  beginTask(pod, BATCH_COUNT);
  Object.assign(payloadOf(pod, BATCH_COUNT), { cycle_count_meta: null, inventory_report: null });
  await logInAs('loader');
  await resume(page);
  await expect(page.getByText('Showing expiry date')).toBeVisible();
  await expect(page.getByRole('switch')).toHaveCount(0);
  await frontButton(page, 'Add another batch manually').click();
  await page.getByLabel('Date', { exact: true }).fill(expiry);
  await frontButton(page, 'OK').click();
  await frontButton(page, 'OKAY, GOT IT').click();
  await reportBatch(page, '4', '0');
  await frontButton(page, 'FINISH COUNTING').click();
  await expectNotice(page, 'Good Job!');
  expect(payloadOf(pod, BATCH_COUNT).inventory_report).toMatchObject([
    { expiry_date: expiry, accepted_quantity: 4 },
  ]);
});

test('a count that can no longer be sent leads back to the tasks, and is offered no more', async ({
  page,
  pod,
  logInAs,
}) => {
  await page.clock.install();
  beginTask(pod, QUANTITY_COUNT);
  await logInAs('loader');
  await resume(page);
  await accepted(page).fill('1');
  await damaged(page).fill('1');
  await frontButton(page, 'REPORT INVENTORY TO PROCEED').click();
  payloadOf(pod, QUANTITY_COUNT).on_hold = true;
  await frontButton(page, 'FINISH COUNTING').click();
  await expect(page.getByText('Other tasks are active for this item')).toBeVisible();
  await frontButton(page, 'Okay, got it').click();

  await untilQuiet(page);
  // The time runs out while the count is being sent. Then the request fails.
  payloadOf(pod, QUANTITY_COUNT).on_hold = false;
  beginTask(pod, QUANTITY_COUNT);
  await resume(page);
  await accepted(page).fill('1');
  await damaged(page).fill('1');
  await frontButton(page, 'REPORT INVENTORY TO PROCEED').click();
  await frontButton(page, 'FINISH COUNTING').click({ trial: true });
  await stopClock(page);
  await passTime(page, (await timeLeft(page)) - 2000);
  pod.answers.push({ path: COMPLETE, status: 500, body: { message: 'The server is busy' } });
  const answer = await holdUp(page, new RegExp(COMPLETE), () => frontButton(page, 'FINISH COUNTING').click());
  await page.clock.runFor(4000);
  await expect(page.getByRole('timer')).toHaveText('00:00 secs');
  await answer();
  await page.clock.resume();
  await expect(page.getByText('The server is busy')).toBeVisible();
  await frontButton(page, 'Okay, got it').click();
  await expect(page.getByText('Oh no, time’s up!')).toBeVisible();
  const taskInHand = await holdUp(page, /inprogresstasks/, () => frontButton(page, 'Okay, got it').click());
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
  await expect(page.getByText('RESUME TASK')).toBeHidden();
  await taskInHand();
});

test('whoever leaves a count finds the locations, however many items were counted before', async ({
  page,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('loader');
  await openFromMenu(page, 'Cycle Count');
  await page.getByText('Quantity Audit').click();
  await expect(page.getByRole('radio', { name: 'E-01-01' })).toBeVisible();
  await scan(binAt('E-01-01').qrCode);

  await frontButton(page, 'Start Counting').click();
  await scan(productNamed('Lemon Soda').barcode);
  await frontButton(page, 'START COUNTING').click();
  await accepted(page).fill('3');
  await damaged(page).fill('0');
  await frontButton(page, 'REPORT INVENTORY TO PROCEED').click();
  await frontButton(page, 'FINISH COUNTING').click();
  await expect(page.getByText('Counting complete')).toBeVisible();

  await frontButton(page, 'Start Counting').click();
  await scan(productNamed('Cola').barcode);
  await frontButton(page, 'START COUNTING').click();
  await accepted(page).click();
  await back();
  await expect(page.getByText('You are already assigned a task')).toBeVisible();
  await frontButton(page, 'RESUME COUNTING').click();
  await expect(page.getByText('Cola')).toBeVisible();
});

test('a time that runs out below a buzzer is told once the buzzer is answered', async ({
  page,
  logInAs,
  scan,
}) => {
  await page.clock.install();
  await logInAs('manager');
  await openFromMenu(page, 'Cycle Count');
  await page.getByText('Quantity Audit').click();
  await scan(binAt('E-01-01').qrCode);
  await frontButton(page, 'Start Counting').click();
  await scan(productNamed('Lemon Soda').barcode);
  await frontButton(page, 'START COUNTING').click();
  const left = await timeLeft(page);

  await soundBuzzer(page);
  await expect(page.getByText('12 MFR Orders Pending')).toBeVisible();
  await passTime(page, left);
  await page.waitForFunction(() => JSON.stringify(window.handheld.records).includes('timer-end'));
  await expect(page.getByText('Oh no, time’s up!')).toBeHidden();
  await page.getByText('Okay, Assign Handler').click();
  await expect(page.getByText('Oh no, time’s up!')).toBeVisible();
  await frontButton(page, 'Okay, got it').click();
  await expect(page.getByText('Choose an item to start counting')).toBeVisible();
});
