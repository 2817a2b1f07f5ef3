import type { Locator } from 'playwright/test';
import { tasksOfJob } from '../pod/domains/taskBoard';
import { expect, test } from './fixtures';
import { batch, cardOf, foundOf, jobOf, markMissing, openJob, startQc, submit } from './itemQcSteps';
import {
  barcodeOf,
  button,
  doubleTap,
  pullToRefresh,
  restart,
  sent,
  text,
  twoPresses,
  whileAway,
} from './steps';
import { expectNotice, holdUp, untilQuiet } from './waiting';

const ASSIGN = '/api/v1/task/assign';
const ONGOING = '/api/v1/inprogresstasks';
const SUBMIT = '/api/v1/task/partiallyComplete';
const TASKS_OF_JOB = '/api/v2/tasks';
const COLLEAGUE = '9000000005';

test('a loader checks a direct delivery from the first scan to its goods receipt', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  pod.sendsNulls = true;
  await page.clock.install();
  await logInAs('loader');
  pod.answers.push({ path: TASKS_OF_JOB, status: 500, body: {}, times: 4 });
  await openJob(page, 'Sunrise Bakery');
  await button(page, 'RETRY').click();
  await expect(text(page, 'Item QC Pending')).toHaveCount(3);
  // The successful retry removes the notice sooner than it would go by itself.
  await expect(text(page, 'Failed To Get Tasks.')).toHaveCount(0, { timeout: 5000 });
  await button(page, 'START ITEM QC').click();
  await expect(text(page, '3 Items / 66 Units')).toBeVisible();

  await scan(barcodeOf('Milk Buns'));
  await expect(batch(page).getByLabel('Enter MRP')).toHaveValue('38');
  await expect(page.getByLabel('Enter Price')).toHaveCount(0);
  await button(page, 'Known MRPs').click();
  await page.getByRole('radio', { name: '40' }).click();
  await batch(page).getByLabel('Enter Quantity').fill('18');
  await doubleTap(button(page, 'ITEM QC DONE'));
  await expect(page.getByText('Return these extra')).toBeVisible();
  await expect(page.getByTestId('ThreeLinerWithImgCard 0')).toHaveText(/^PKG .*X 2$/);
  await doubleTap(button(page, 'NEXT'));
  await expect(page.getByText('units in green line')).toBeVisible();
  await expect(page.getByTestId('ThreeLinerWithImgCard 0')).toHaveText(/X 16$/);
  await button(page, 'SUBMIT FOR REVIEW').click();
  await expect(text(page, '1 Items / 16 Units')).toBeVisible();
  expect(foundOf(pod, 'T-5004-2')).toEqual({ received: 18, good_to_go: 16, excess: 2 });

  // The invoice bills 30 units, though only 24 were ordered.
  await button(page, 'Completed: View Items').click();
  await scan(barcodeOf('Butter Cookies'));
  await batch(page).getByLabel('Enter Quantity').fill('30');
  await button(page, 'ITEM QC DONE').click();
  await expect(page.getByText('orange line for manager review')).toBeVisible();
  await button(page, 'SUBMIT FOR REVIEW').click();
  await expect(text(page, '2 Items / 46 Units')).toBeVisible();
  expect(foundOf(pod, 'T-5004-3')).toEqual({ received: 30, good_to_go: 24, excess_pr: 6 });
  await button(page, 'Back').click();
  await expect(button(page, 'COMPLETE QC')).toBeHidden();

  await untilQuiet(page);
  // No list of the tasks comes any more, and the job can be ended all the same.
  pod.answers.push({ path: TASKS_OF_JOB, status: 500, body: {}, times: 99 });
  await markMissing(page, 'Wholewheat Bread');
  await expect(text(page, '3 Items / 66 Units')).toHaveCount(2);
  expect(foundOf(pod, 'T-5004-1')).toEqual({ missing: 20 });
  await button(page, 'Completed: View Items').click();
  await expect(cardOf(page, 'Wholewheat Bread')).toContainText('20 Returned');
  await expect(cardOf(page, 'Butter Cookies')).toContainText(/24 Accepted.*6 Returned/);
  await cardOf(page, 'Butter Cookies').getByText('View Details').click();
  await expect(cardOf(page, 'Butter Cookies')).toContainText(/EXCESS.*6Excess \(Not ordered in PO\)/);
  await cardOf(page, 'Milk Buns').getByText('View Details').click();
  await expect(cardOf(page, 'Milk Buns')).toContainText('MRP ₹40.00');
  await expect(cardOf(page, 'Butter Cookies')).not.toContainText('MRP');
  await button(page, 'Back').click();

  pod.answers.push({ path: '/api/v1/job/complete', status: 400, body: {} });
  const answer = await holdUp(page, /job\/complete/, () => button(page, 'COMPLETE QC').click());
  const reported = () =>
    page.evaluate(() => window.handheld.records.filter(({ data }) => Object(data)[1] === 'Complete-QC'));
  expect(await reported()).toHaveLength(0);
  await answer();
  await expect(page.getByText('Cannot submit for review')).toBeVisible();
  await expect.poll(reported).toHaveLength(1);
  const letSuccessCome = await holdUp(page, /job\/complete/, () => twoPresses(button(page, 'COMPLETE QC')));
  // The list of an ended job is empty. The loader must not scan again before he is told of the end.
  pod.answers = [{ path: TASKS_OF_JOB, status: 200, body: { statusCode: 0, data: [] } }];
  await pullToRefresh(page);
  await expect(text(page, '3 Items / 66 Units')).toHaveCount(0);
  await expect(button(page, 'COMPLETE QC')).toBeDisabled();
  await back();
  await letSuccessCome();
  await expectNotice(page, 'Items Submitted For Review');
  await expect(jobOf(page, 'Sunrise Bakery')).toBeHidden();
  expect(pod.state.jobs.byId['J-GRN-5004']?.job_state).toBe('JOB_STATE_CREATED');
  expect(sent(pod, '/api/v1/job/complete')).toHaveLength(2);
});

test('of two loaders who complete one QC, the second also learns that it is done', async ({
  page,
  pod,
  logInAs,
  colleague,
}) => {
  for (const task of tasksOfJob(pod, 'J-5004')) task.task_state = 'TASK_STATE_CREATED_PARTIALLY_COMPLETED';
  await logInAs('loader');
  await colleague.logInAs('loader');
  for (const loader of [page, colleague.page]) await startQc(loader, 'Sunrise Bakery');
  for (const loader of [colleague.page, page]) {
    await button(loader, 'COMPLETE QC').click();
    await expectNotice(loader, 'Items Submitted For Review');
  }
  await expect(text(page, 'TASKS TO DO')).toBeVisible();
});

test('a scan that opens no item says why, and the next one is taken', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  Object.assign(pod.state.tasks.byId['T-5004-3'] ?? {}, { is_not_part_of_po: true });
  await logInAs('loader');
  await startQc(page, 'Sunrise Bakery');
  await scan('   ');
  await scan('no such code');
  await expect(text(page, 'No catalogue entry for barcode number')).toBeVisible();
  expect(sent(pod, 'getSkuDetailsFromBarcode')).toHaveLength(1);
  await back();
  for (const name of ['Shampoo', 'Butter Cookies']) {
    await scan(barcodeOf(name));
    await expect(text(page, 'Item Not Ordered In PO')).toBeVisible();
    await back();
  }

  const unlocated = { statusCode: 0, data: { skus: [{ id: '10301', locations: null }] } };
  for (const [answer, told] of [
    [{ path: '/api/v1/getSkuDetailsFromBarcode', status: 200, body: unlocated }, 'Location missing'],
    [
      { path: '/api/v1/mrpLookup', status: 200, body: { statusCode: 0, data: { mrp: [] } } },
      'MRP not available',
    ],
    [{ path: '/api/v1/mrpLookup', status: 200, body: { statusCode: 2 } }, 'oops something went wrong'],
    [{ path: '/api/v1/getSkuDetailsFromBarcode', status: 502, body: {} }, 'oops something went wrong'],
    [{ path: ASSIGN, status: 502, body: {} }, 'Failed To Assign Task'],
    [{ path: ASSIGN, status: 409, body: {} }, 'Item QC already in Progress'],
  ] as const) {
    pod.answers.push(answer);
    await scan(barcodeOf('Wholewheat Bread'));
    await expectNotice(page, told);
    await untilQuiet(page);
  }
  expect(sent(pod, ASSIGN)).toHaveLength(2);

  pod.state.tasks.assignedTo['T-5004-1'] = COLLEAGUE;
  await scan(barcodeOf('Wholewheat Bread'));
  await expect(page.getByText('is working on this task')).toBeVisible();
  await markMissing(page, 'Wholewheat Bread');
  await expect(text(page, 'Failed to mark item as missing')).toBeVisible();
  Object.assign(pod.state.tasks.byId['T-5004-1'] ?? {}, { task_state: 'TASK_STATE_STARTED' });
  await pullToRefresh(page);
  await expect(cardOf(page, 'Wholewheat Bread')).toHaveCount(0);
  await scan(barcodeOf('Wholewheat Bread'));
  await expectNotice(page, 'Item QC already in Progress');
  expect(sent(pod, SUBMIT)).toHaveLength(0);

  // The report is taken although its answer is lost.
  pod.answers.push({ path: SUBMIT, drop: 'answer' });
  await markMissing(page, 'Butter Cookies');
  await expect(text(page, '1 Items / 30 Units')).toBeVisible();

  // An assignment's answer is lost. The app finds that task when the next one seems to be somebody else's.
  pod.answers.push({ path: ASSIGN, drop: 'answer' }, { path: ONGOING, status: 500, body: {}, times: 9 });
  await scan(barcodeOf('Milk Buns'));
  await untilQuiet(page);
  pod.answers = [];
  await scan(barcodeOf('Wholewheat Bread'));
  await expect(text(page, '1 Items/ 16 Units')).toBeVisible();
});

test('of two invoice lines with one item, the chosen one is checked or marked missing', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  await logInAs('loader');
  await startQc(page, 'Orchard Lane Drinks');
  await button(page, 'Search').click();
  await page.getByLabel('Search Item').fill('soda');
  await expect(page.getByTestId('qcTaskCard')).toHaveCount(0);
  await page.getByLabel('Search Item').fill('LE');
  await expect(page.getByTestId('qcTaskCard')).toHaveCount(2);
  await markMissing(page, 'FREEBIE');
  await expect(cardOf(page, 'FREEBIE')).toContainText('2 Returned');
  expect([foundOf(pod, 'T-5010-2'), foundOf(pod, 'T-5010-3')]).toEqual([{}, { missing: 2 }]);
  await button(page, 'Close search').click();

  await scan(barcodeOf('Lemon Soda'));
  await page.getByRole('radio').filter({ hasText: 'FREEBIE' }).click();
  await button(page, 'SELECT').click();
  await batch(page).getByLabel('Enter Quantity').fill('2');
  await submit(page);
  expect([foundOf(pod, 'T-5010-2'), foundOf(pod, 'T-5010-3')]).toEqual([{}, { received: 2, good_to_go: 2 }]);
});

test('an item in hand is resumed, also after a restart, until it is somebody else’s', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('loader');
  await startQc(page, 'Sunrise Bakery');
  // The task is the loader's although the answer is lost.
  pod.answers.push({ path: ASSIGN, drop: 'answer' });
  await scan(barcodeOf('Wholewheat Bread'));
  await expect(text(page, '1 Items/ 20 Units')).toBeVisible();
  await scan(barcodeOf('Milk Buns'));
  await expect(text(page, 'Please resume the ongoing task')).toBeVisible();
  await button(page, 'Ongoing: View Items').click();
  await expect(text(page, 'Resume Item QC')).toBeVisible();
  await scan(barcodeOf('Milk Buns'));
  await expect(text(page, 'Unknown Item Scanned')).toBeVisible();
  await back();
  await scan(barcodeOf('Wholewheat Bread'));
  await expect(batch(page)).toBeVisible();
  expect(sent(pod, ASSIGN)).toHaveLength(1);

  pod.state.itemQc.mrps['10301'] = [57];
  const [bread] = pod.state.tasks.byId['T-5004-1']?.task_info?.sku_info ?? [];
  Object.assign(bread ?? {}, { editable_fields: { is_expiry_date_editable: false } });
  await restart(page);
  pod.answers.push({ path: '/api/v1/mrpLookup', status: 500, body: {}, times: 4 });
  // Without its shelf life the item is not opened.
  pod.answers.push({ path: '/api/v1/getSkuInfo', status: 500, body: {} });
  await button(page, 'RESUME TASK').click();
  await expect(text(page, 'oops something went wrong please try again')).toBeVisible();
  await button(page, 'RESUME TASK').click();
  await expect(batch(page).getByTestId('batchDate')).toHaveText(/\d{4}$/);
  await button(page, 'RETRY').click();
  await expect(batch(page).getByLabel('Enter MRP')).toHaveValue('57');

  await whileAway(page, () => {
    pod.state.tasks.assignedTo['T-5004-1'] = COLLEAGUE;
  });
  await expect(text(page, 'Unassigned from QC task')).toBeVisible();
});

test('a loader who goes back during the assignment is offered the task at home', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('loader');
  await startQc(page, 'Sunrise Bakery');
  const answer = await holdUp(page, new RegExp(ASSIGN), () => scan(barcodeOf('Wholewheat Bread')));
  const atHome = page.waitForResponse('**/inprogresstasks');
  await back();
  await atHome;
  await answer();
  const letPriceCome = await holdUp(page, /mrpLookup/, () => button(page, 'RESUME TASK').click());
  await batch(page).getByLabel('Enter Quantity').fill('20');
  await expect(button(page, 'ITEM QC DONE')).toBeDisabled();
  await letPriceCome();
  await button(page, 'ITEM QC DONE').click();

  // A form that is opened while its item's report is still on the way closes once the report is accepted.
  const report = await holdUp(page, new RegExp(SUBMIT), () => button(page, 'SUBMIT FOR REVIEW').click());
  await back();
  await back();
  await button(page, 'RESUME TASK').click();
  await expect(batch(page)).toBeVisible();
  await report();
  await expect(batch(page)).toHaveCount(0);
  await expect(button(page, 'RESUME TASK')).toBeHidden();
  expect(foundOf(pod, 'T-5004-1')).toEqual({ received: 20, good_to_go: 20 });
});

test('the item in hand stays, whatever comes of an abandoned scan or of a failed report', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('loader');
  await startQc(page, 'Sunrise Bakery');
  const letPricesCome = await holdUp(page, /mrpLookup/, () => scan(barcodeOf('Wholewheat Bread')));
  await back();
  await startQc(page, 'Sunrise Bakery');
  await scan(barcodeOf('Milk Buns'));
  await batch(page).getByLabel('Enter Quantity').fill('16');
  await letPricesCome();
  await button(page, 'Close').click();

  pod.answers.push({ path: SUBMIT, status: 500, body: {} });
  await markMissing(page, 'Wholewheat Bread');
  await expect(page.getByText('Failed To Complete Task')).toBeVisible();
  await button(page, 'Ongoing: View Items').click();
  await scan(barcodeOf('Milk Buns'));
  await batch(page).getByLabel('Enter Quantity').fill('16');
  await submit(page);

  // The loader still has the bread in hand, too, and has to deal with it next.
  await expect(text(page, '1 Items/ 20 Units')).toBeVisible();
  await button(page, 'Ongoing: View Items').click();
  await markMissing(page, 'Wholewheat Bread');
  await expect(text(page, '2 Items / 36 Units')).toBeVisible();
  await expect(cardOf(page, 'Butter Cookies')).toBeVisible();
  expect(sent(pod, ASSIGN)).toHaveLength(2);
  expect(foundOf(pod, 'T-5004-1')).toEqual({ missing: 20 });
});

test('an item in hand of which nothing came is reported from its form, also after a restart', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  const question = text(page, 'Are you sure the item is missing?');
  const failed = page.getByText('Failed To Complete Task');
  await logInAs('loader');
  await startQc(page, 'Sunrise Bakery');
  pod.answers.push(
    { path: SUBMIT, status: 500, body: {} },
    { path: ONGOING, status: 500, body: {}, times: 9 },
  );
  await markMissing(page, 'Butter Cookies');
  await expect(failed).toBeVisible();
  await expect(text(page, '1 Items/ 30 Units')).toBeVisible();
  pod.answers = [];

  await restart(page);
  await button(page, 'RESUME TASK').click();
  await batch(page).getByLabel('Enter Quantity').fill('3');
  await button(page, 'Options').click();
  await page.getByRole('menuitem', { name: 'Item Missing' }).click();
  await expect(question).toBeVisible();
  await back();
  await expect(question).toBeHidden();
  await expect(batch(page).getByLabel('Enter Quantity')).toHaveValue('3');
  await markMissing(page);
  await expect(text(page, 'TASKS TO DO')).toBeVisible();
  await expect(button(page, 'RESUME TASK')).toBeHidden();
  expect(foundOf(pod, 'T-5004-3')).toEqual({ missing: 30 });
  expect(sent(pod, ASSIGN)).toHaveLength(1);
});

test('of a delivery of 300 items only those in sight are drawn, and the way on is never out of sight', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const [model] = tasksOfJob(pod, 'J-5004');
  for (let number = 4; model && number <= 300; number += 1) {
    const task_id = `T-5004-${number}`;
    const sku_info = model.task_info?.sku_info?.map((item) => ({ ...item, name: `Loaf ${number}` }));
    pod.state.tasks.byId[task_id] = { ...model, task_id, task_info: { ...model.task_info, sku_info } };
  }
  const drawn = () => page.getByText('Item QC Pending').count();
  await logInAs('loader');
  await openJob(page, 'Sunrise Bakery');
  await expect(button(page, 'START ITEM QC')).toBeEnabled();
  await expect.poll(drawn).toBeGreaterThan(3);
  expect(await drawn()).toBeLessThan(20);

  await button(page, 'START ITEM QC').click();
  await expect(page.getByText('300 Items /')).toBeVisible();
  const scrollDownFrom = async (place: Locator) => {
    await place.hover();
    await page.mouse.wheel(0, 20_000);
  };
  await scrollDownFrom(cardOf(page, 'Milk Buns'));
  await expect(cardOf(page, 'Milk Buns')).toHaveCount(0);
  expect(await page.getByTestId('qcTaskCard').count()).toBeLessThan(20);

  // Nothing can be begun before the item in hand, so the way back to it comes into sight.
  const resume = button(page, 'Ongoing: View Items');
  pod.answers.push({ path: SUBMIT, status: 500, body: {} });
  await markMissing(page, 'Loaf 133');
  await expect(resume).toBeInViewport();
  await scrollDownFrom(resume);
  await expect(resume).not.toBeInViewport();
  await scan(barcodeOf('Milk Buns'));
  await expect(text(page, 'Please resume the ongoing task')).toBeVisible();
  await expect(resume).toBeInViewport();

  await button(page, 'Search').click();
  await page.getByLabel('Search Item').fill('loaf');
  const found = text(page, 'Pending');
  await scrollDownFrom(found);
  await expect(found).not.toBeInViewport();
  await page.getByLabel('Search Item').fill('loaf 2');
  await expect(found).toBeInViewport();
});
