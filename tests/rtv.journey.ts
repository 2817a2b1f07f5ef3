import type { Page } from 'playwright/test';
import type { RTVTask } from '@/features/return-to-vendor/types';
import { expect, test } from './fixtures';
import {
  barcodeOf,
  button,
  frontButton,
  openFromMenu,
  passTime,
  restart,
  sent,
  soundBuzzer,
  unitsAt,
} from './steps';
import { expectNotice, holdUp, untilQuiet } from './waiting';

const COOKIES = 'T-5008-1';
const MANGO_JUICE = 'T-5021-1';
const LEMON_SODA = 'T-5021-2';

const jobCard = (page: Page, name: string) =>
  page.getByTestId('job-card-container').filter({ hasText: name });
const goodUnits = (page: Page) => page.getByTestId('RTV_INPUT_SCREEN_INPUT_FIELD');

/** What takes the most room from a page: the keyboard and the system's bars. */
const coverEdges = (page: Page, isOn: boolean) =>
  page.evaluate((on) => {
    window.handheld.keyboard(on);
    window.handheld.systemBars(on);
  }, isOn);

async function openReturn(page: Page, supplier: string) {
  await openFromMenu(page, 'Return to Vendor');
  await jobCard(page, supplier).getByRole('button').click();
  await expect(page.getByText('Scan items to proceed')).toBeVisible();
}

/** Types how a barcode begins, and gives the items that have it. */
async function typeBarcode(page: Page, name: string) {
  await frontButton(page, 'Item menu').click();
  await page.getByText('Enter Bar Code Manually').click();
  await page.getByTestId('RTV_MANUAL_QR_HEADER_INPUT_FIELD').fill(barcodeOf(name).slice(0, 10));
  return page.getByTestId('variant-modal-item');
}

/** Records the same number for every batch of the task in hand. */
async function record(page: Page, units: number) {
  await expect(goodUnits(page).first()).toBeVisible();
  for (const field of await goodUnits(page).all()) await field.fill(String(units));
  await button(page, 'Confirm').click();
  await expect(goodUnits(page)).toHaveCount(0);
}

test('a loader collects a return item by item and asks for its challan', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const cookiesBefore = unitsAt(pod, 'Butter Cookies', 'C-01-03');
  await page.clock.install();
  await logInAs('loader');
  await openReturn(page, 'Harbour Goods');
  await expect(button(page, 'Complete')).toBeDisabled();

  await scan(barcodeOf('Honey'));
  await expect(page.getByText('This item is not part of the return')).toBeVisible();
  await button(page, 'Scan another item').click();

  await scan(barcodeOf('Butter Cookies'));
  await page.getByRole('checkbox', { name: 'Manufacturing Date' }).first().click();
  await expect(page.getByText(/^Mfg date/)).toBeVisible();
  await goodUnits(page).first().fill('99');
  await goodUnits(page).last().fill('1');
  // The next item is scanned before this one is confirmed. The scanner types into the field in hand, which
  // must keep its number.
  await scan(barcodeOf('Honey'));
  await expect(goodUnits(page).last()).toHaveValue('1');
  await expect(page.getByText('Picked units is more than requested units')).toBeVisible();
  await expect(button(page, 'Confirm')).toBeDisabled();
  await record(page, 1);
  await expect(page.getByText('1 / 1 Item scanned')).toBeVisible();
  expect(unitsAt(pod, 'Butter Cookies', 'C-01-03')).toBe(cookiesBefore - 2);

  // Both crisps carry the same barcode.
  await scan(barcodeOf('Salted Crisps'));
  await page.getByTestId('choose-variant-item').filter({ hasText: 'Masala Crisps' }).click();
  await button(page, 'Select Variant').click();
  await record(page, 0);

  // Cola lies at two places.
  await expect(await typeBarcode(page, 'Cola')).toContainText(['E-01-01', 'S-01-02']);
  await back();
  await scan(barcodeOf('Cola'));
  await page.getByRole('radio', { name: 'S-01-02' }).click();
  await button(page, 'Select Location').click();
  await expect(page.getByTestId('item-card-background-main')).toContainText('S-01-02');
  await coverEdges(page, true);
  await goodUnits(page).fill('99');
  await expect(page.getByText('Picked units is more than requested units')).toBeInViewport({ ratio: 0.9 });
  await coverEdges(page, false);
  await record(page, 3);

  await (await typeBarcode(page, 'Cola')).click();
  await button(page, 'Proceed with variant').click();
  await record(page, 2);

  await button(page, 'Complete').click();
  await expect(page.getByText('More tasks pending!')).toBeVisible();
  await button(page, 'No, later').click();

  await button(page, 'Item menu').click();
  await page.getByText('Item not found').click();
  await expectNotice(page, 'Item marked as not found');
  await expect(page.getByText('2. Print 2 copies of the invoice')).toBeVisible();

  // Who left now would not learn whether there is a challan.
  const answer = await holdUp(page, /api\/v1\/job$/, () => button(page, 'Complete').click());
  await back();
  await answer();
  await expect(page.getByText('Tasks completed successfully')).toBeVisible();
  await passTime(page, 8000);
  await expect(jobCard(page, 'Harbour Goods')).toContainText('Challan requested');
  await expect(jobCard(page, 'Harbour Goods').getByRole('button')).toBeDisabled();
  expect(sent(pod, '/api/v1/job').filter(({ method }) => method === 'POST')).toHaveLength(1);
});

test('a begun task waits for its loader, whatever happens to the app and the network', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('loader');
  await openReturn(page, 'Harbour Goods');
  await scan(barcodeOf('Butter Cookies'));
  await goodUnits(page).first().fill('2');
  await back();
  await expect(button(page, 'Resume Task')).toBeVisible();
  await expect(jobCard(page, 'Lantern Beverages').getByRole('button')).toBeDisabled();

  await restart(page);
  await button(page, 'RESUME TASK').click();
  await goodUnits(page).first().fill('2');
  await goodUnits(page).last().fill('3');

  pod.answers.push({ path: '/api/v1/task/partiallyComplete', drop: 'request' });
  await button(page, 'Confirm').click();
  await expect(page.getByText('Failed to partially complete task. Please try again.')).toBeVisible();
  await expect(goodUnits(page).first()).toHaveValue('2');

  // Somebody has changed the task: what was counted for the old one doesn't count.
  const task = pod.state.tasks.byId[COOKIES];
  if (task) task.version += 1;
  await button(page, 'Confirm').click();
  await expect(page.getByText('This task has changed meanwhile')).toBeVisible();
  await expect(goodUnits(page).first()).toHaveValue('');
  await goodUnits(page).first().fill('2');

  // The task changes again. This refusal contains only its id and version.
  if (task) task.version += 1;
  pod.answers.push({
    path: '/api/v1/task/partiallyComplete',
    status: 200,
    body: { statusCode: 10, data: { task_id: COOKIES, version: task?.version } },
  });
  await goodUnits(page).last().fill('3');
  await button(page, 'Confirm').click();
  await expect(goodUnits(page).first()).toHaveValue('');
  await goodUnits(page).first().fill('2');
  await goodUnits(page).last().fill('3');

  const answer = await holdUp(page, /partiallyComplete/, () => button(page, 'Confirm').click());
  await expect(button(page, 'Confirm')).toBeDisabled();
  await answer();
  await expect(jobCard(page, 'Harbour Goods').getByRole('button')).toBeEnabled();
  await expect(button(page, 'Resume Task')).toBeHidden();
  expect(pod.state.tasks.byId[COOKIES]).toMatchObject({
    task_state: 'TASK_STATE_CREATED_PARTIALLY_COMPLETED',
    task_payload: {
      batches: [{ picked_result: { picked_quantity: 2 } }, { picked_result: { picked_quantity: 3 } }],
    },
  });
});

test('an item that a colleague has collected gets into nobody else’s hands', async ({
  page,
  pod,
  logInAs,
  back,
  colleague,
}) => {
  await logInAs('loader');
  await openReturn(page, 'Harbour Goods');
  await colleague.logInAs('loader');
  await openReturn(colleague.page, 'Harbour Goods');
  await colleague.scan(barcodeOf('Butter Cookies'));
  await record(colleague.page, 1);

  // The loader's list is older, and still offers the cookies.
  await button(page, 'Item menu').first().click();
  await page.getByText('Item not found').click();
  await expect(page.getByRole('heading', { name: 'This task has changed meanwhile' })).toBeVisible();
  await button(page, 'Okay, got it').click();
  // So the app can't learn from the server what the loader has in hand.
  pod.answers.push({ path: '/api/v1/inprogresstasks', status: 500, times: 100 });
  await back();
  await expect(jobCard(page, 'Harbour Goods').getByRole('button')).toBeEnabled();
  await expect(button(page, 'Resume Task')).toHaveCount(0);
});

test('a manager learns what failed, and goes on from there', async ({ page, pod, logInAs, scan, back }) => {
  pod.answers.push({
    path: '/api/v1/jobs?jobType=JOB_TYPE_PICKING*',
    status: 200,
    body: { statusCode: 1, message: 'The returns are being counted' },
  });
  await logInAs('manager');
  await openFromMenu(page, 'Return to Vendor');
  await expect(page.getByText('The returns are being counted')).toBeVisible();
  await button(page, 'Try again').click();
  const lemonSoda: RTVTask['task_payload'] = pod.state.tasks.byId[LEMON_SODA]?.task_payload ?? {};
  Object.assign(lemonSoda?.batches?.[0] ?? {}, { expiry_date: null });
  const juice: RTVTask['task_payload'] = pod.state.tasks.byId[MANGO_JUICE]?.task_payload ?? {};
  Object.assign(juice?.attributes ?? {}, { effective_shelf_life: '' });
  await jobCard(page, 'Lantern Beverages').getByRole('button').click();

  // After the alert the tasks are fetched again, which closes the enlarged picture.
  await button(page, 'Zoom').first().click();
  await expect(page.getByText('Pinch to zoom')).toBeVisible();
  await soundBuzzer(page);
  await page.getByText('Okay, Assign Handler').click();
  // The refusal contains the task, which somebody else has in hand. It must not open here.
  pod.answers.push({
    path: '/api/v1/task/assign',
    status: 409,
    body: { statusCode: 9, message: 'Noor collects this item', data: pod.state.tasks.byId[LEMON_SODA] },
  });
  await scan(barcodeOf('Lemon Soda'));
  await expect(page.getByText('Noor collects this item')).toBeVisible();
  await button(page, 'Okay, got it').click();
  await scan(barcodeOf('Mango Juice'));
  await expect(page.getByText(/^Expiry date/)).toBeVisible();
  await expect(page.getByRole('checkbox', { name: 'Manufacturing Date' })).toHaveCount(0);
  await record(page, 1);
  await page.getByText('+ View Items').click();

  pod.answers.push({
    path: '/api/v1/task/reset',
    status: 200,
    body: { statusCode: 1, message: 'The shelf is blocked' },
  });
  await button(page, 'UNDO').click();
  await button(page, 'Yes, Undo').click();
  await expect(page.getByText('The shelf is blocked')).toBeVisible();
  await button(page, 'Okay, got it').click();
  await button(page, 'UNDO').click();
  await button(page, 'Yes, Undo').click();
  await expectNotice(page, 'Successfully undone the task.');
  await expect(button(page, 'Complete')).toBeDisabled();

  // The answer comes when the manager has left the job.
  const answer = await holdUp(page, /task\/assign/, () => scan(barcodeOf('Lemon Soda')));
  await back();
  await answer();
  expect(sent(pod, '/api/v1/task/assign')).toHaveLength(3);
  await expect(button(page, 'Resume Task')).toBeVisible();
  await expect(goodUnits(page)).toHaveCount(0);

  // The app has forgotten the task, and doesn't learn of it at once.
  await restart(page);
  await expect(frontButton(page, 'Menu')).toBeVisible();
  await untilQuiet(page);
  pod.answers = [{ path: '/api/v1/inprogresstasks', status: 500 }];
  await openFromMenu(page, 'Return to Vendor');
  await expect(button(page, 'Resume Task')).toBeVisible();
});
