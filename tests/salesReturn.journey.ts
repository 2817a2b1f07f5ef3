import type { Page } from 'playwright/test';
import { expect, test } from './fixtures';
import { barcodeOf, button, frontButton, openFromMenu, pressTwice } from './steps';
import { expectNotice, holdUp, untilQuiet } from './waiting';

const card = (page: Page, orderId: string) =>
  page.getByTestId('sales-return-handshake-item-test-id').filter({ hasText: `#${orderId}` });
const units = (page: Page, count: number) => page.getByText(`${count} Qty`, { exact: true });
const listed = (page: Page, name: string) =>
  page.getByTestId('sales-return-location-list-item-test-id').filter({ hasText: name });

async function openReturns(page: Page) {
  await openFromMenu(page, 'Current Orders');
  await page.getByTestId('homescreen-tab').filter({ hasText: 'Sales Return Orders' }).click();
}

async function askForOtps(page: Page, deId: string) {
  await button(page, 'Generate OTP').click();
  await page.getByLabel('Enter Delivery Partner ID').fill(deId);
  await frontButton(page, 'Generate OTP').click();
}

test('a manager takes the items of a return job back, and the delivery executive gets the OTP', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('manager');
  await openReturns(page);
  await card(page, '411951').getByText('Start Return').click();

  await page.getByText('Scanning Issues?').click();
  await button(page, 'Confirm').click();
  await expectNotice(page, 'No SKUs related to the barcode:');
  await scan('0000');
  await expectNotice(page, 'No SKUs related to the barcode: 0000');
  await scan(` ${barcodeOf('Honey')} `);
  await expect(units(page, 1)).toBeVisible();
  await scan(barcodeOf('Honey'));
  await expect(units(page, 2)).toBeVisible();
  // An item that is scanned by mistake doesn't replace the one in hand.
  await scan(barcodeOf('Basmati Rice'));
  const lookups = () => pod.requests.filter(({ query }) => query.includes('barcodes'));
  await expect.poll(() => lookups().length).toBe(4);
  await scan(barcodeOf('Honey'));
  await expect(units(page, 3)).toBeVisible();
  await button(page, 'Mark as Returned').click();
  await expectNotice(page, 'Only 2 were delivered');
  await button(page, 'Undo Last Scan').click();
  await button(page, 'Mark as Returned').click();
  await expect(listed(page, 'Honey')).toContainText('2 items Returned');
  await scan(barcodeOf('Smartphone'));
  await button(page, 'Mark as Returned').click();
  await expect(listed(page, 'Smartphone')).toContainText(/for Return to warehouse.*1 item Returned/);
  await scan(barcodeOf('Cola'));
  await button(page, 'Mark as Returned').click();

  await scan(barcodeOf('Basmati Rice'));
  const date = page.getByLabel(/^Expiry Date/);
  await page.evaluate(() => window.handheld.keyboard(true));
  await date.pressSequentially('20270231');
  await button(page, 'Mark as Returned').click();
  await expect(page.getByText('There is no such day')).toBeInViewport({ ratio: 0.9 });
  await button(page, 'Clear').click();
  await date.pressSequentially('202703');
  await scan(barcodeOf('Basmati Rice'));
  await expect(date).toHaveValue('2027-03-');
  await date.pressSequentially('31');
  // The date is complete, so the app takes scans again.
  await scan(barcodeOf('Basmati Rice'));
  await expect(units(page, 2)).toBeVisible();
  await expect(date).toHaveValue('2027-03-31');
  await button(page, 'Mark as Returned').click();
  await expect(listed(page, 'Basmati Rice')).toContainText('2 items Returned');
  await expect(listed(page, 'Basmati Rice')).toBeInViewport({ ratio: 0.9 });
  // The returned item also stays in sight when the next one is scanned and put aside.
  await scan(barcodeOf('Honey'));
  await frontButton(page, 'Close').click();
  await expect(listed(page, 'Basmati Rice')).toBeInViewport({ ratio: 0.9 });

  await back();
  await askForOtps(page, '70011');
  await expect(page.getByText('Order ID #411952')).toBeVisible();
  await button(page, 'Complete Handshake').click();
  await expect(page.getByText('The items of order 411951 are not checked in yet')).toBeVisible();
  await button(page, 'Okay, got it').click();

  // Nothing can be scanned without the list: items could be taken back a second time.
  pod.answers = [{ path: '*/J-5009', status: 500, times: 9 }];
  await card(page, '411951').getByText('Start Return').click();
  await expect(page.getByText('Failed to load the items taken back')).toBeVisible();
  expect(await page.evaluate((code) => window.handheld.scan(code), barcodeOf('Honey'))).toBe(false);
  pod.answers = [];
  await button(page, 'TRY AGAIN').click();
  await expect(listed(page, 'Honey')).toBeVisible();
  pod.answers = [{ path: '*job/complete', drop: 'request' }];
  await button(page, 'Complete & Generate OTP').click();
  await expectNotice(page, 'Failed to complete job. Please try again.');
  await untilQuiet(page);
  pod.answers = [{ path: '*/api/v1/jobs', status: 500, body: {}, times: 99 }];
  await button(page, 'Complete & Generate OTP').click();
  await expect(page.getByTestId('sales-return-fallback-text-test-id')).toHaveText('Something went wrong');
  // The list comes by itself, with the OTP for the delivery executive.
  pod.answers = [];
  const otp = pod.state.jobs.byId['J-5009']?.job_payload?.attributes;
  await expect(card(page, '411951')).toContainText(/OTP: \d{4}/);
  await expect(card(page, '411951')).toContainText(otp?.return_otp ?? '');
  await askForOtps(page, '70011');
  await button(page, 'Complete Handshake').click();
  await expect(page.getByText('Order ID #411951')).toBeVisible();
  await back();
  await expect(page.getByText('Order ID #411951')).toBeHidden();
  await askForOtps(page, '1');
  await expectNotice(page, 'No delivery executive has this id');
});

test('a confirmation is waited for, and adds to the units before it also when the list cannot be fetched', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  await logInAs('manager');
  await openReturns(page);
  // Unlike a list that fails to load, a refused one doesn't keep the manager from scanning.
  pod.answers = [{ path: '*/J-5009', status: 400, body: { message: 'Not for this job' } }];
  await card(page, '411951').getByText('Start Return').click();
  for (let count = 1; count <= 3; count++) {
    await scan(barcodeOf('Honey'));
    await expect(units(page, count)).toBeVisible();
  }
  await button(page, 'Undo Last Scan').dblclick();
  await expect(units(page, 1)).toBeVisible();
  Object.assign(pod.state.tasks.byId['T-5009-2'] ?? {}, { version: 7 });
  await button(page, 'Mark as Returned').click();
  await expectNotice(page, 'This task has changed meanwhile');
  await button(page, 'Mark as Returned').click();
  await expect(listed(page, 'Honey')).toContainText('1 item Returned');

  // After an item is put aside the list isn't fetched anew, so the next one can be scanned at once.
  const lists = () => pod.requests.filter(({ query }) => query.includes('filterByState')).length;
  await scan(barcodeOf('Basmati Rice'));
  const listsBefore = lists();
  await frontButton(page, 'Close').click();
  await expect(listed(page, 'Honey')).toBeVisible();
  expect(lists()).toBe(listsBefore);

  await scan(barcodeOf('Honey'));
  await expect(units(page, 1)).toBeVisible();
  const release = await holdUp(page, /partiallyComplete/, () => button(page, 'Mark as Returned').click());
  await frontButton(page, 'Close').click();
  await expect(button(page, 'Complete & Generate OTP')).toBeHidden();
  pod.answers = [{ path: '*/J-5009', status: 500, times: 9 }];
  await release();
  await expect.poll(() => pod.requests.some(({ status }) => status === 500)).toBe(true);
  await expect(listed(page, 'Honey')).toContainText('2 items Returned');
});

test('two managers take units of one item back', async ({ page, logInAs, scan, colleague }) => {
  const scanHoney = async (worker: { page: Page; scan: typeof scan }) => {
    await openReturns(worker.page);
    await card(worker.page, '411951').getByText('Start Return').click();
    await worker.scan(barcodeOf('Honey'));
    await expect(units(worker.page, 1)).toBeVisible();
  };
  await logInAs('manager');
  await scanHoney({ page, scan });
  await colleague.logInAs('manager');
  await scanHoney(colleague);
  await button(colleague.page, 'Mark as Returned').click();
  await expect(listed(colleague.page, 'Honey')).toContainText('1 item Returned');

  await button(page, 'Mark as Returned').click();
  await expectNotice(page, 'This task has changed meanwhile');
  await button(page, 'Mark as Returned').click();
  await expect(listed(page, 'Honey')).toContainText('2 items Returned');
});

test('units whose confirmation arrives late are returned once', async ({ page, pod, logInAs, scan }) => {
  const confirm = button(page, 'Mark as Returned');
  await logInAs('manager');
  await openReturns(page);
  await card(page, '411951').getByText('Start Return').click();
  await scan(barcodeOf('Honey'));
  await untilQuiet(page);
  // The first confirmation gets no answer, and arrives only after the app has looked for its units.
  const data = structuredClone(pod.state.tasks.byId['T-5009-2']);
  pod.answers = [
    { path: '*partiallyComplete', drop: 'answer' },
    { path: '*task/T-5009-2', status: 200, body: { statusCode: 0, data } },
  ];
  await confirm.click();
  await expectNotice(page, 'Something went wrong');
  await confirm.click();
  await expectNotice(page, 'This task has changed meanwhile');
  await confirm.click();
  await expect(listed(page, 'Honey')).toContainText('1 item Returned');
});

test('whoever doesn’t wait returns an item once, and scans nothing into a return that ends', async ({
  page,
  logInAs,
  scan,
  back,
}) => {
  const markHoney = async () => {
    await card(page, '411951').getByText('Start Return').click();
    await scan(barcodeOf('Honey'));
    await button(page, 'Mark as Returned').click();
  };
  await logInAs('manager');
  await openReturns(page);
  const mark = await holdUp(page, /partiallyComplete/, markHoney);
  await back();
  await markHoney();
  await mark();
  await expect(listed(page, 'Honey')).toContainText('1 item Returned');

  const complete = await holdUp(page, /job\/complete/, () => button(page, 'Complete & Generate OTP').click());
  expect(await page.evaluate((code) => window.handheld.scan(code), barcodeOf('Basmati Rice'))).toBe(false);
  await page.getByText('Scanning Issues?').click();
  await expect(page.getByLabel('Enter Barcode')).toBeHidden();
  await complete();
  await expectNotice(page, 'Sales Return Successful');
});

test('the return of an order is recorded with what was scanned', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('manager');
  await openReturns(page);
  const order = card(page, '411952');
  const start = order.getByRole('button', { name: 'START SALES RETURN' });
  await untilQuiet(page);
  pod.answers = [{ path: '*get-history', status: 500 }];
  await order.getByText('GET OTP').click();
  await expectNotice(page, 'Something went wrong');
  await expect(start).toBeDisabled();
  // The back end has no passcode for the order, which can be returned all the same.
  pod.answers = [{ path: '*get-history', status: 200, body: { statusCode: 5, message: 'No passcode' } }];
  await order.getByText('GET OTP').click();
  await expectNotice(page, 'No passcode');
  await expect(order).toContainText('OTP: -');
  await expect(start).toBeEnabled();
  await back();
  await openReturns(page);
  await order.getByText('GET OTP').click();
  await expect(order).toContainText('OTP: 4821');
  await start.click();
  await button(page, 'Yes').click();

  const takeBack = async (name: string, count: number) => {
    await scan(barcodeOf(name));
    await expect(units(page, count)).toBeVisible();
    await button(page, 'CONFIRM ITEM').click();
    await expect(listed(page, name)).toContainText(count > 1 ? `${count} items` : '1 item ');
  };
  await takeBack('Dark Chocolate', 1);
  await takeBack('Lemon Soda', 1);
  await takeBack('Dark Chocolate', 2);
  const records = await page.evaluate(() => window.handheld.records.map(({ data }) => JSON.stringify(data)));
  expect(records.findLast((record) => record.includes('scannedItem'))).toContain('CONFIRMED');
  // First the request is lost, then the answer, and the order doesn't tell how far its return has come.
  pod.answers = [
    { path: '*sales-return', drop: 'request' },
    { path: '*sales-return', drop: 'answer' },
    { path: '*/job/411952', status: 200, body: { statusCode: 0, data: { orderJobId: '411952' } }, times: 2 },
  ];
  for (let lost = 0; lost < 2; lost++) {
    await button(page, 'FINISH SALES RETURN').click();
    await expectNotice(page, 'Something went wrong');
  }
  await button(page, 'FINISH SALES RETURN').click();
  await expectNotice(page, 'Sales Return Successful');
  await expect(card(page, '411951')).toBeVisible();
  await expect(order).toBeHidden();
});

test('an order without scanning is returned once, however often Yes is pressed', async ({
  page,
  pod,
  logInAs,
}) => {
  await logInAs('manager');
  await openReturns(page);
  await card(page, '412014').getByText('START SALES RETURN').click();
  await expect(card(page, '412014')).not.toContainText('GET OTP');
  await pressTwice(button(page, 'Yes'), /sales-return/);
  await expectNotice(page, 'Success');
  await expect(card(page, '412014')).toBeHidden();
  expect(pod.requests.filter(({ method }) => method === 'PATCH')).toHaveLength(1);
});

test('what was taken back although its answer was lost shows without another try', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const loseAnswer = async (path: string, title: string, message: string) => {
    await untilQuiet(page);
    pod.answers = [{ path, drop: 'answer' }];
    await button(page, title).click();
    await expectNotice(page, message);
  };
  await logInAs('manager');
  await openReturns(page);
  await card(page, '411951').getByText('Start Return').click();
  await scan(barcodeOf('Honey'));
  await loseAnswer('*partiallyComplete', 'Mark as Returned', 'Something went wrong');
  // The old list lacks the item, so the manager can go on only with a new list.
  pod.answers = [{ path: '*/getTasksByJobId/*', status: 500, body: {} }];
  await frontButton(page, 'Close').click();
  await button(page, 'TRY AGAIN').click();
  await expect(listed(page, 'Honey')).toContainText('1 item Returned');

  await loseAnswer('*job/complete', 'Complete & Generate OTP', 'Failed to complete job');
  await back();
  await expect(card(page, '411951')).toContainText(/OTP: \d{4}/);

  await card(page, '412014').getByText('START SALES RETURN').click();
  await loseAnswer('*sales-return', 'Yes', 'Something went wrong');
  await expect(card(page, '412014')).toBeHidden();
});

test('returns are for managers', async ({ page, logInAs }) => {
  await logInAs('picker');
  await expect(page.getByTestId('homescreen-greet')).toBeVisible();
  await page.evaluate(() =>
    window.handheld.push({
      notification: { title: 'An order comes back' },
      data: { order_id: '411951', type: 'SALES_RETURN_CANCEL_ORDER' },
    }),
  );
  await expect.poll(() => page.evaluate(() => window.handheld.notifications.length)).toBeGreaterThan(0);
  await page.evaluate(() => window.handheld.tapNotification());
  await expect(page.getByText("You don't have access to this page")).toBeVisible();
  await expect(button(page, 'Generate OTP')).toBeHidden();
});
