import type { Page } from 'playwright/test';
import type { Pod } from '../pod/pod';
import { expect, test } from './fixtures';
import { barcodeOf, beginTask, frontButton, labelOf, openFromMenu, sent, unitsAt, whileAway } from './steps';
import { expectNotice, holdUp, untilQuiet } from './waiting';

const COLA = 'T-5032-1';
const LEMON_SODA = 'T-5032-2';

const okay = (page: Page) => frontButton(page, 'Okay, got it').click();

/** What the analytics service was told with the first event of that name. */
async function eventNamed(page: Page, objectName: string) {
  const find = (wanted: string) =>
    window.handheld.records.find(({ name, data }) => name === 'LogEventV2' && Object(data)[1] === wanted)
      ?.data;
  const values = Object(await (await page.waitForFunction(find, objectName)).jsonValue());
  return { fields: Object.keys(JSON.parse(values[2])), context: values[9] };
}

const beginHoneyCount = (pod: Pod) => beginTask(pod, 'T-5031-1');

async function reportUnits(page: Page, units: number) {
  await page.getByLabel('Accepted units').fill(String(units));
  await page.getByLabel('Damaged units').fill('0');
  await frontButton(page, 'REPORT INVENTORY TO PROCEED').click();
  await frontButton(page, 'FINISH COUNTING').click();
  await expectNotice(page, 'You finished counting in');
}

test('a loader counts all that lies at a location, also what nobody expected there', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  /** The back end has changed the task, and refuses the version that the list showed. */
  const refuseOnce = async (taskId: string, title: string) => {
    Object.assign(pod.state.tasks.byId[taskId] ?? {}, { version: 7 });
    await frontButton(page, title).click();
    await expect(page.getByText('This task has changed meanwhile')).toBeVisible();
    await okay(page);
    await untilQuiet(page);
  };
  await logInAs('loader');
  await openFromMenu(page, 'Cycle Count');
  await page.getByText('Quantity Audit').click();
  await page.getByRole('radio', { name: 'E-01-01' }).click();
  await frontButton(page, 'START COUNTING').click();
  await scan(labelOf('D-02-03'));
  await expect(page.getByText('Please scan selected location E-01-01')).toBeVisible();
  await okay(page);
  await scan(labelOf('E-01-01'));

  await frontButton(page, 'Not found?').click();
  pod.answers.push({ path: '/api/v1/task/partiallyComplete', drop: 'request' });
  await frontButton(page, 'CONFIRM').click();
  await expect(page.getByText('Failed to partially complete Cycle Count task')).toBeVisible();
  await okay(page);
  await refuseOnce(LEMON_SODA, 'CONFIRM');
  await frontButton(page, 'CONFIRM').click();
  await expect(page.getByText('NOT FOUND', { exact: true })).toBeVisible();

  await frontButton(page, 'Start Counting').click();
  const lookUp = await holdUp(page, /getSkuDetails/, () => scan(barcodeOf('Cola')));
  await frontButton(page, 'Item not found?').click();
  await lookUp();
  await frontButton(page, 'CANCEL').click();
  await scan(barcodeOf('Lemon Soda'));
  await expect(page.getByText('Unknown item scanned')).toBeVisible();
  await okay(page);
  await scan(barcodeOf('Cola'));
  await refuseOnce(COLA, 'START COUNTING');
  await frontButton(page, 'START COUNTING').click();
  await reportUnits(page, 4);
  await expect(page.getByText('Counting complete').last()).toBeVisible();
  expect(unitsAt(pod, 'Cola', 'E-01-01')).toBe(4);

  await frontButton(page, 'Found more or nothing?').click();
  await page.getByText('Found item that is not in the list?').last().click();
  await scan(barcodeOf('Cola'));
  await expect(page.getByText('This item is already present in the list')).toBeVisible();
  await okay(page);
  await scan(barcodeOf('Honey'));
  await untilQuiet(page);
  // The item joins the list, but taking it up fails: the second try must not add it again.
  pod.answers.push({ path: '/api/v1/task/assign', drop: 'request', times: 2 });
  for (let tries = 0; tries < 2; tries++) {
    await frontButton(page, 'START COUNTING').click();
    await expect(page.getByText('Failed to assign Cycle Count task')).toBeVisible();
    await okay(page);
  }
  await back();
  await back();
  await frontButton(page, 'Start Counting').click();
  await scan(barcodeOf('Honey'));
  await frontButton(page, 'START COUNTING').click();
  await reportUnits(page, 2);
  await expect(frontButton(page, 'FINISH COUNTING FOR E-01-01')).toBeVisible();
  expect(sent(pod, '/api/v1/tasks/create')).toHaveLength(1);
  expect(unitsAt(pod, 'Honey', 'E-01-01')).toBe(2);

  const finish = frontButton(page, 'FINISH COUNTING FOR E-01-01');
  const answer = await holdUp(page, /job\/complete/, () => finish.click());
  await expect(finish).toBeDisabled();
  await back();
  await answer();
  await expectNotice(page, 'Good Job!');
  await expect(page.getByText('Scheduled (1)')).toBeVisible();
  await expect(page.getByRole('radio', { name: 'E-01-01' })).toHaveCount(0);
});

test('a scanned label leads straight to its items; an item that other work holds waits', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('manager');
  await openFromMenu(page, 'Cycle Count');
  await expect(page.getByText('Select audit task type')).toBeVisible();
  await untilQuiet(page);
  // A list that can't be read must not look like an empty one, whatever the reason.
  pod.answers.push({ path: '/api/v1/jobs', status: 403 }, { path: '/api/v1/jobs', status: 500 });
  await page.getByText('Batch Audit').click();
  await frontButton(page, 'TRY AGAIN').click();
  await untilQuiet(page);
  await frontButton(page, 'TRY AGAIN').click();
  await expect(page.getByText('Regular audit (1)')).toBeVisible();
  await scan(labelOf('D-02-03'));
  await expect(page.getByText('Please scan from the locations available')).toBeVisible();
  await okay(page);
  await scan(labelOf('C-01-03'));
  await expect(page.getByText('2 Batches')).toHaveCount(2);
  await expect(page.getByText('Found item that is not in the list?')).toHaveCount(0);

  await untilQuiet(page);
  const held = pod.state.tasks.byId['T-5034-1'];
  if (held) held.task_payload = { cycle_count_type: 'CYCLE_COUNT_TYPE_BATCH', on_hold: true };
  await page.getByRole('button', { name: 'Start Counting' }).first().click();
  await scan(barcodeOf('Butter Cookies'));
  await frontButton(page, 'START COUNTING').click();
  await expect(page.getByText('Other tasks are active for this item')).toBeVisible();
  await okay(page);
  await expect(page.getByText('ON HOLD')).toBeVisible();

  await frontButton(page, 'Start Counting').click();
  await scan(barcodeOf('Dark Chocolate'));
  await frontButton(page, 'START COUNTING').click();
  await expect(frontButton(page, 'FINISH COUNTING')).toBeVisible();
  await back();
  await expect(page.getByText('You are already assigned a task')).toBeVisible();

  // Those who read the events rely on their context and on the order of their fields.
  expect.soft((await eventNamed(page, 'audit_task_type_cta')).context).toBe('-');
  const audit = 'userSelectedAuditTaskType isCycleCountAuditFlowActive';
  const route = 'rLocationId rJobId rItemCountFlow rSelectedTaskId';
  for (const [name, fields] of [
    ['fetch-item-list-success', `showLoader doesTaskExist jobId jobVersion locationId ${audit}`],
    ['item-card-action', `action locationId jobId jobVersion task ${audit}`],
    ['item-barcode-scanned', `barcode ${route}`],
    ['failed-to-assign-task', `errMsg error errStatusCode ${route} taskData`],
  ] as const) {
    expect.soft((await eventNamed(page, name)).fields.join(' ')).toBe(fields);
  }
});

test('whoever has a count in hand goes on with it first', async ({ page, pod, logInAs, back }) => {
  pod.state.podConfiguration.ENABLED_FOR_BATCH_CYCLE_COUNT = false;
  beginHoneyCount(pod);
  await logInAs('loader');
  await openFromMenu(page, 'Cycle Count');
  await expect(page.getByText('You are already assigned a task')).toBeVisible();
  await back();
  await frontButton(page, 'RESUME COUNTING').click();
  await expect(page.getByText('Honey')).toBeVisible();
  await expect(page.getByLabel('Accepted units')).toBeVisible();
});

test('nobody begins a count before it is known whether he has a task in hand', async ({
  page,
  pod,
  logInAs,
}) => {
  pod.answers = [{ path: '*/inprogresstasks', drop: 'request', times: 100 }];
  beginHoneyCount(pod);
  await logInAs('loader');
  await openFromMenu(page, 'Cycle Count');
  await page.getByText('Quantity Audit').click();
  await page.getByRole('radio', { name: 'E-01-01' }).click();
  await untilQuiet(page);
  pod.answers = [];
  await frontButton(page, 'START COUNTING').click();
  await frontButton(page, 'RESUME COUNTING').click();
  await expect(page.getByLabel('Accepted units')).toBeVisible();
});

test('a count in hand is told of although a label is still looked up', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  await logInAs('loader');
  await openFromMenu(page, 'Cycle Count');
  await expect(page.getByText('Select audit task type')).toBeVisible();
  beginHoneyCount(pod);
  const tell = await holdUp(page, /inprogresstasks/, () => page.getByText('Quantity Audit').click());
  pod.answers.push({ path: '/api/v1/rack/qr-code-lookup', delayMs: 1500 });
  await scan('no label of this store');
  await expect.poll(() => pod.delayedPaths()).toHaveLength(1);
  await tell();
  await expect.poll(() => pod.delayedPaths()).toEqual([]);
  await untilQuiet(page);
  await expect(page.getByText('You are already assigned a task')).toBeVisible();
});

test('the back key closes the menu before it leaves the locations', async ({ page, pod, logInAs, back }) => {
  pod.state.podConfiguration.ENABLED_FOR_BATCH_CYCLE_COUNT = false;
  await logInAs('loader');
  await openFromMenu(page, 'Cycle Count');
  await expect(page.getByRole('radio', { name: 'E-01-01' })).toBeVisible();
  await frontButton(page, 'Menu').click();
  await expect(frontButton(page, 'Logout')).toBeVisible();
  // Coming back to the app draws the list anew, as every poll does. The back key must still close the menu.
  await whileAway(page, () => {});
  await back();
  await expect(frontButton(page, 'Logout')).toBeHidden();
  await expect(page.getByRole('radio', { name: 'E-01-01' })).toBeVisible();
});

test('a count that has ended meanwhile keeps nobody from the locations', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  await logInAs('loader');
  await openFromMenu(page, 'Cycle Count');
  await expect(page.getByText('Select audit task type')).toBeVisible();
  await untilQuiet(page);
  // The first check finds a count in hand, so the app checks again. By then there is none.
  const task = beginHoneyCount(pod);
  delete pod.state.tasks.assignedTo[task.task_id];
  pod.answers.push({ path: '/api/v1/inprogresstasks', status: 200, body: { statusCode: 0, data: [task] } });
  await page.getByText('Quantity Audit').click();
  await eventNamed(page, 'ongoing-task-already-exists');
  await expect(page.getByText('You are already assigned a task')).toBeHidden();
  await scan(labelOf('F-02-02'));
  await expect(page.getByText('No Reported Inventory')).toBeVisible();
});

test('a location without any items can be closed, also after a refusal', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const finish = frontButton(page, 'FINISH COUNTING FOR F-02-02');
  await logInAs('loader');
  await openFromMenu(page, 'Cycle Count');
  await page.getByText('Quantity Audit').click();
  pod.answers.push({ path: '/api/v3/task/getTasksByJobId/*', status: 403 });
  await scan(labelOf('F-02-02'));
  await frontButton(page, 'GO BACK TO TASKS').click();
  await scan(labelOf('F-02-02'));
  await expect(page.getByText('No Reported Inventory')).toBeVisible();
  // The app asks for the job's version before it closes the location. A loader who leaves then closes nothing.
  const answer = await holdUp(page, /api\/v1\/job\?/, () => finish.click());
  await back();
  await expect(page.getByText('Ad-hoc (1)')).toBeVisible();
  await answer();
  expect(sent(pod, '/api/v1/job/complete')).toEqual([]);
  await scan(labelOf('F-02-02'));
  const message = 'The store is closing its books';
  pod.answers.push({ path: '/api/v1/job/complete', status: 400, body: { statusCode: 3, message } });
  await finish.click();
  await expect(page.getByText(message)).toBeVisible();
  await okay(page);
  await finish.click();
  await expectNotice(page, 'Good Job!');
  await expect(page.getByText('CX Issues (1)')).toBeVisible();
  await expect(page.getByText('Ad-hoc (1)')).toHaveCount(0);
});
