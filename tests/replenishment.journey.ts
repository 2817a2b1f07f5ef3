import type { Page } from 'playwright/test';
import type { Pod } from '../pod/pod';
import { binAt } from '../pod/store/locations';
import { productNamed } from '../pod/store/products';
import { expect, test } from './fixtures';
import {
  button,
  expectToastAbove,
  frontButton,
  happen,
  keepToasts,
  passTime,
  pressTwice,
  push,
  restart,
  sent,
  text,
  unitsAt,
} from './steps';
import { expectNotice, holdUp, untilQuiet } from './waiting';

const TASK = 'T-REPL-700101';
const WATER = productNamed('Spring Water');
const SOURCE = binAt('S-01-01');
const DESTINATION = binAt(WATER.locationId);

const tile = (page: Page) => page.getByText('Replenishment Tasks');
const units = (page: Page) => page.getByTestId('screen-4-input-screen-input-field');

const reported = (pod: Pod) => sent(pod, '/task/partiallyComplete');
const completed = (pod: Pod) => sent(pod, '/task/complete');
const task = (pod: Pod) => pod.state.tasks.byId[TASK];

/** With one task left the home gives way to it at once, and is seen only by chance. */
const nextTask = (page: Page) => text(page, '#700102');
const ALREADY_MOVED = 'The inventory has already been moved.';
const COMPLETION = `The task for ${DESTINATION.locationId} is complete`;

/** A push makes the app ask for the active jobs again. */
async function refetchTasks(page: Page) {
  await untilQuiet(page);
  const message = await happen(page, 'New replenishment task');
  const answer = page.waitForResponse(/inprogresstasks/);
  await push(page, message);
  await answer;
}

async function start(page: Page, scan: (code: string) => Promise<void>) {
  await tile(page).click();
  await button(page, 'Start Task').click();
  await scan(SOURCE.qrCode);
  await expect(text(page, '1 Item  •  12 Units')).toBeVisible();
}

async function pickUpAll(page: Page, scan: (code: string) => Promise<void>) {
  await scan(` ${WATER.barcode} `);
  await units(page).fill('12');
  await button(page, 'Confirm').click();
  await button(page, 'Finish Qty Pickup').click();
  await scan(DESTINATION.qrCode);
  await untilQuiet(page);
}

test('a picker brings stock forward: wrong codes, a typed barcode, fewer units than asked for', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const before = unitsAt(pod, WATER.name, DESTINATION.locationId);
  await logInAs('picker');
  await tile(page).click();
  await expect(text(page, '#700101')).toBeVisible();
  await button(page, 'Start Task').click();
  await scan(DESTINATION.qrCode);
  await expect(page.getByText('Please scan location S-01-01')).toBeVisible();
  await back();
  await scan(` ${SOURCE.qrCode.toLowerCase()}`);
  await scan(productNamed('Cola').barcode);
  await expect(page.getByText('Item scanned is not part of this')).toBeVisible();
  await button(page, 'Scan another item').click();
  await scan('404');
  await expect(text(page, 'No SKUs related to the barcode: 404')).toBeVisible();
  await button(page, 'Scan another item').click();

  await button(page, 'Item menu').click();
  await text(page, 'Enter barcode manually').click();
  const barcode = page.getByTestId('enter-manual-code-input-field');
  await barcode.fill(WATER.barcode.slice(3, 8));
  await page.getByRole('radio').click();
  await expect(button(page, 'Proceed with variant')).toBeVisible();
  await barcode.fill('0000000');
  await expect(text(page, 'Try modifying the barcode')).toBeVisible();
  await expect(button(page, 'Proceed with variant')).toBeHidden();
  await barcode.fill(WATER.barcode.slice(3, 8));
  await page.getByRole('radio').click();
  await button(page, 'Proceed with variant').click();

  await units(page).fill('13');
  await expect(units(page)).toHaveValue('13');
  await expect(button(page, 'Confirm')).toBeHidden();
  await page.evaluate(() => window.handheld.keyboard(true));
  await units(page).fill('8');
  await expect(text(page, 'Add input of units that are being picked up')).toBeInViewport({ ratio: 0.9 });
  await page.evaluate(() => window.handheld.keyboard(false));
  await button(page, 'Confirm').click();
  await page.getByRole('radio', { name: 'Items damaged/wrong batch' }).click();
  await frontButton(page, 'Confirm').click();
  await expect(text(page, '8 / 12')).toBeVisible();

  // Fetching the tasks anew doesn't undo the pickup.
  await refetchTasks(page);
  await button(page, 'Finish Qty Pickup').click();
  await scan(DESTINATION.qrCode);
  const homeAnswer = await holdUp(page, /inprogresstasks/, () =>
    pressTwice(button(page, 'Confirm'), /task\/complete/),
  );
  await expectNotice(page, `8 qty have been replenished in ${DESTINATION.locationId}`);
  // The home knows only the finished task, so its tile has to ask for the next one. The first try fails.
  pod.answers.push({ path: '*/inprogresstasks', drop: 'request' });
  await tile(page).click();
  await expectNotice(page, 'Something went wrong');
  await tile(page).click();
  await expect(nextTask(page)).toBeVisible();
  await homeAnswer();
  await expect(nextTask(page)).toBeVisible();

  expect(unitsAt(pod, WATER.name, SOURCE.locationId)).toBe(16);
  expect(unitsAt(pod, WATER.name, DESTINATION.locationId)).toBe(before + 8);
  expect(completed(pod)).toHaveLength(1);
  expect(reported(pod)[0]?.body).toMatchObject({
    task_payload: {
      requested_inventory_movement_batches: [],
      inventory_movements: [{ batch: { quantity: 8, deviation_reason: 3 } }],
    },
  });
});

test('the one task that was not seen yet opens by itself, whichever is the first', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const { assignedTo } = pod.state.tasks;
  delete assignedTo['T-REPL-700102'];
  await page.clock.install();
  await logInAs('picker');
  await expect(tile(page)).toBeVisible();
  await passTime(page, 8000);
  await expect(text(page, '#700101')).toBeVisible();
  await back();
  await expect(tile(page)).toBeVisible();

  assignedTo['T-REPL-700102'] = '9000000001';
  await passTime(page, 8000);
  await expect(nextTask(page)).toBeVisible();
  await button(page, 'Start Task').click();
  await scan(binAt('S-01-03').qrCode);
  await page.clock.runFor(1000);
  await expect(text(page, 'Basmati Rice')).toBeVisible();
});

test('a movement is reported once, also when the completion fails and the picker comes back later', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  await logInAs('picker');
  await start(page, scan);
  await pickUpAll(page, scan);
  pod.answers.push({ path: '*/task/complete', drop: 'request', times: 1 });
  pod.answers.push({ path: '*/task/complete', status: 500, body: { message: 'Try later' }, times: 1 });
  await button(page, 'Confirm').click();
  await expect(text(page, 'Something went wrong')).toBeVisible();
  await button(page, 'Confirm').click();
  await expect(text(page, 'Try later')).toBeVisible();
  expect(reported(pod)).toHaveLength(1);

  // The units are booked, so going back offers no undo.
  await button(page, 'Go back').click();
  await frontButton(page, 'Back').click();
  await expectNotice(page, ALREADY_MOVED);
  await expect(text(page, 'UNDO SCAN')).toBeHidden();

  await restart(page);
  await tile(page).click();
  await button(page, 'Start Task').click();
  await expectNotice(page, ALREADY_MOVED);
  Object.assign(task(pod) ?? {}, { version: 9 });
  await button(page, 'Confirm').click();
  await expectNotice(page, 'This task has changed meanwhile');
  // The next refusal doesn't contain the changed task.
  Object.assign(task(pod) ?? {}, { version: 11 });
  pod.answers.push({ path: '*/task/complete', status: 409, body: { message: 'This task is out of date' } });
  await button(page, 'Confirm').click();
  await expectNotice(page, 'This task is out of date');
  await untilQuiet(page);
  await button(page, 'Confirm').click();
  await expectNotice(page, COMPLETION);
  await expect(nextTask(page)).toBeVisible();
  expect(reported(pod)).toHaveLength(1);
  expect(task(pod)?.task_state).toBe('TASK_STATE_COMPLETED');
});

test('a task that changed meanwhile starts again; an item that is not there ends it', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('picker');
  await start(page, scan);
  await pickUpAll(page, scan);
  Object.assign(task(pod) ?? {}, { version: 7 });
  await button(page, 'Confirm').click();
  await expect(text(page, 'This task has changed meanwhile')).toBeVisible();
  await expect(text(page, 'Scan Pickup Location')).toBeVisible();

  await scan(SOURCE.qrCode);
  await button(page, 'Item menu').click();
  await text(page, 'Item not found.').click();
  const answer = await holdUp(page, /task\/complete/, () => button(page, 'Confirm').click());
  // The window stays open until the answer comes: units that the picker counted meanwhile would be lost.
  await button(page, 'Close').click({ position: { x: 9, y: 9 } });
  await back();
  await expect(button(page, 'Confirm')).toBeVisible();
  await answer();
  await expect(nextTask(page)).toBeVisible();
  expect(reported(pod).at(-1)?.body).toMatchObject({
    version: 7,
    task_payload: { inventory_movements: [{ batch: { quantity: 0, deviation_reason: 2 } }] },
  });
  expect(unitsAt(pod, WATER.name, SOURCE.locationId)).toBe(24);
});

test('a task that somebody else has completed leads home', async ({ page, pod, logInAs, scan }) => {
  await logInAs('picker');
  await start(page, scan);
  await pickUpAll(page, scan);
  const data = { ...task(pod), task_state: 'TASK_STATE_COMPLETED', version: 7 };
  const body = { statusCode: 9, message: 'This task is completed', data };
  pod.answers.push({ path: '*/task/partiallyComplete', status: 200, body });
  Object.assign(task(pod) ?? {}, data);
  delete pod.state.tasks.assignedTo[TASK];
  await button(page, 'Confirm').click();
  await expectNotice(page, 'This task is completed');
  await expect(nextTask(page)).toBeVisible();
});

test('an item that was reported as not found is not picked up afterwards', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  await keepToasts(page);
  await logInAs('picker');
  await start(page, scan);
  pod.answers.push({ path: '*getSkuDetailsFromBarcode', status: 500, body: { message: 'No catalogue' } });
  await scan(WATER.barcode);
  await button(page, 'Item menu').click();
  await text(page, 'Item not found.').click();
  await expectToastAbove(page, 'No catalogue', button(page, 'Confirm'));
  pod.answers.push({ path: '*/task/complete', drop: 'request' });
  await button(page, 'Confirm').click();

  await expectNotice(page, ALREADY_MOVED);
  await expect(text(page, '1 Item  •  12 Units')).toBeHidden();
  await button(page, 'Confirm').click();
  await expectNotice(page, COMPLETION);
  expect(reported(pod)).toHaveLength(1);
  expect(task(pod)?.task_state).toBe('TASK_STATE_COMPLETED');
});

test('a new copy of the task that comes on the way to the destination is never reported as 0 units', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  await logInAs('picker');
  await start(page, scan);
  await pickUpAll(page, scan);
  Object.assign(task(pod) ?? {}, { version: 7 });
  await refetchTasks(page);
  await expect(page.getByText('This task has changed.')).toBeVisible();
  await expect(text(page, 'Replenish Location')).toBeHidden();

  // The enlarged picture goes together with the item's card, and doesn't come back with it.
  await scan(SOURCE.qrCode);
  await button(page, 'Zoom').click();
  Object.assign(task(pod) ?? {}, { version: 8 });
  await refetchTasks(page);
  await expect(text(page, 'Scan Pickup Location')).toBeVisible();
  await scan(SOURCE.qrCode);
  await button(page, 'Item menu').click();
  await text(page, 'Item not found.').click();
  Object.assign(task(pod) ?? {}, { version: 9 });
  await refetchTasks(page);
  await expect(button(page, 'Confirm')).toBeHidden();

  await scan(SOURCE.qrCode);
  await pickUpAll(page, scan);
  pod.answers.push({ path: '*/task/partiallyComplete', drop: 'answer' });
  await button(page, 'Confirm').click();
  await expect(text(page, 'Something went wrong')).toBeVisible();
  await refetchTasks(page);
  await expectNotice(page, ALREADY_MOVED);
  await button(page, 'Confirm').click();
  await expectNotice(page, COMPLETION);
  expect(unitsAt(pod, WATER.name, SOURCE.locationId)).toBe(12);
  expect(task(pod)?.task_state).toBe('TASK_STATE_COMPLETED');
});
