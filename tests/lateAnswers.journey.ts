import { moveOrder } from '../pod/domains/orders';
import { expect, test } from './fixtures';
import { startQc } from './itemQcSteps';
import { enterPhone, logOut } from './loginSteps';
import { openOrder } from './pickingSteps';
import { barcodeOf, frontButton, happen, labelOf, openFromMenu, text } from './steps';
import { holdUp, untilQuiet } from './waiting';

/** Answers that come when the worker has gone on, and HTTP 403, after which the app runs no callback. */

test('a put-away that was asked for first doesn’t replace the one in hand', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('loader');
  await page.getByTestId('taskcard').filter({ hasText: 'PUT AWAY' }).click();
  await page.getByText('T-5006-1').click();
  const letThrough = await holdUp(page, /task\/assign/, () => frontButton(page, 'Start PutAway').click(), {
    statusCode: 0,
    data: pod.state.tasks.byId['T-5006-1'],
  });
  await back();
  await scan(barcodeOf('Paneer'));
  await expect(page.getByText('QR Code To Unlock Location')).toBeVisible();
  await scan(labelOf('A-02-02'));
  await expect(page.getByText('Paneer')).toBeVisible();
  await letThrough();
  await expect(page.getByText('Paneer')).toBeVisible();
});

test('an item of a return that was scanned first doesn’t replace the one being counted', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const openReturn = () =>
    page
      .getByTestId('job-card-container')
      .filter({ hasText: 'Lantern Beverages' })
      .getByRole('button')
      .click();
  const units = page.getByTestId('RTV_INPUT_SCREEN_INPUT_FIELD').first();
  const soda = Object.values(pod.state.tasks.byId).find(
    (task) => task.task_type === 'TASK_TYPE_PICKING' && JSON.stringify(task).includes('Lemon Soda'),
  );
  expect(soda).toBeDefined();
  await logInAs('loader');
  await openFromMenu(page, 'Return to Vendor');
  await openReturn();
  await expect(page.getByText('Scan items to proceed')).toBeVisible();
  const letThrough = await holdUp(page, /task\/assign/, () => scan(barcodeOf('Lemon Soda')), {
    statusCode: 0,
    data: soda,
  });
  await back();
  await expect(page.getByText('Scan items to proceed')).toBeHidden();
  await openReturn();
  await expect(page.getByText('Scan items to proceed')).toBeVisible();
  await scan(barcodeOf('Mango Juice'));
  await units.fill('2');
  await letThrough();
  await expect(units).toHaveValue('2');
});

test('a bin that is removed late is not told of for the next item; no answer leaves the review spinning', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const read = '*skuLocationAndInventoryDetails*';
  await logInAs('manager');
  await openFromMenu(page, 'Location Management');
  await scan(barcodeOf('Full Cream Milk'));
  await expect(text(page, '2 locations')).toBeVisible();
  await frontButton(page, 'ADD NEW LOCATION').click();
  await scan(labelOf('A-04-01'));
  await frontButton(page, 'CONFIRM NEW LOCATION').click();
  await page.getByTestId('qtyInputTextVal').fill('20');
  await frontButton(page, 'CONFIRM').click();
  await frontButton(page, 'CONFIRM LOCATION').click();
  await expect(text(page, '3 locations')).toBeVisible();
  await page.getByTestId('tstRemoveBtn').nth(1).click();
  await scan(labelOf('A-04-01'));
  const letThrough = await holdUp(page, /v1\/item-mapping/, () =>
    frontButton(page, 'REMOVE LOCATION').click(),
  );
  await back();
  await expect(frontButton(page, 'REMOVE LOCATION')).toBeHidden();
  await back();
  await expect(text(page, '3 locations')).toBeVisible();
  await back();
  await expect(text(page, 'Scan Item To Locate')).toBeVisible();
  await letThrough();

  await untilQuiet(page);
  pod.answers = [{ path: read, status: 403, times: 100 }];
  await scan(barcodeOf('Honey'));
  await expect(frontButton(page, 'Retry')).toBeVisible();
  await expect(page.getByText('is removed from this item')).toBeHidden();
  pod.answers = [{ path: read, status: 200, body: { statusCode: 0, data: {} } }];
  await frontButton(page, 'Retry').click();
  await expect(text(page, '0 locations')).toBeVisible();
});

test('an order that a push opens keeps nothing of the one before', async ({ page, pod, logInAs }) => {
  const preview = page.getByTestId('CLOSE_PREVIEW_CTA');
  const { storeStatus, orders } = pod.state;
  storeStatus.storeConfig = { autoAcknowledgementEnabled: true, autoAssignmentEnabled: true };
  await logInAs('picker');
  await openOrder(page, 'Confirmation in Progress', '412005');
  const chocolate = page.getByTestId('item-card-body').filter({ hasText: 'Dark Chocolate' });
  await chocolate.getByTestId('LOCATION_ITEM_LIST_DROPDOWN').click();
  await text(page, 'Report Issue').click();
  await page.getByTestId('REMOVE_ITEM_CTA').click();
  await expect(preview).toBeVisible();

  await untilQuiet(page);
  const first = orders.byId['412005'];
  if (first) moveOrder(first, 'PICKED');
  await page.evaluate(() =>
    window.handheld.push({ notification: { title: 'New Order' }, data: { order_id: '412006' } }),
  );
  await expect(chocolate).toBeHidden();
  await expect(preview).toBeHidden();
});

test('the list of late orders is not filled by the answer for the new ones', async ({ page, logInAs }) => {
  const cards = page.getByTestId('order-job-card-main');
  await logInAs('manager');
  await openFromMenu(page, 'Current Orders');
  const newOrders = page.getByTestId('homescreen-tab').filter({ hasText: 'New Orders' });
  await expect(newOrders).toBeVisible();
  const message = await happen(page, 'Delayed order');
  const letThrough = await holdUp(page, /filterByTags/, () => newOrders.click());
  await expect(cards.first()).toBeVisible();
  await page.evaluate(async (message) => {
    await window.handheld.push(message);
    window.handheld.tapNotification();
  }, message);
  // The second late order shows only when the list's own request is answered.
  const lateOrders = [/^412009/, /^412005/];
  await expect(cards).toHaveText(lateOrders);
  await letThrough();
  await expect(cards).toHaveText(lateOrders);
});

test('a label that is looked up late opens nothing; the scanner is on again after HTTP 403', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('manager');
  await openFromMenu(page, 'Cycle Count');
  await page.getByText('Batch Audit').click();
  await page.getByRole('radio', { name: 'C-01-03' }).click();
  const letThrough = await holdUp(page, /AISLE/, () => scan(labelOf('C-01-03')));
  await frontButton(page, 'START COUNTING').click();
  await letThrough();
  await back();
  await expect(page.getByText('Regular audit (1)')).toBeVisible();

  await scan(labelOf('C-01-03'));
  await frontButton(page, 'Start Counting').click();
  pod.answers.push({ path: '/api/v1/getSkuDetailsFromBarcode', status: 403 });
  await scan('404');
  await expect.poll(() => pod.answers).toEqual([]);
  await scan(barcodeOf('Dark Chocolate'));
  await expect(frontButton(page, 'START COUNTING')).toBeVisible();
});

test('a manager’s review stops loading after HTTP 403', async ({ page, pod, logInAs }) => {
  pod.answers.push({ path: '*/getTasksByJobId/*', status: 403 });
  await logInAs('manager');
  await page.getByTestId('taskcard').filter({ hasText: 'Harbour Goods' }).click();
  await expect(text(page, 'Failed to load summary. Please try again.')).toBeVisible();
});

test('the loader’s home stops loading after HTTP 403', async ({ page, pod, logInAs }) => {
  pod.answers.push({ path: '/api/v1/jobs', status: 403, times: 100 });
  await logInAs('loader');
  await expect.poll(() => pod.requests.some(({ status }) => status === 403)).toBe(true);
  await expect(text(page, 'No Upcoming Tasks Found')).toBeVisible();
});

test('a scan whose answer is lost after the logout leaves the next worker at the login', async ({
  page,
  logInAs,
  scan,
}) => {
  let lose = () => {};
  const isOver = new Promise<void>((resolve) => {
    lose = resolve;
  });
  await logInAs('loader');
  await startQc(page, 'Sunrise Bakery');
  await page.route(/task\/assign/, (route) => isOver.then(() => route.abort()));
  const sent = page.waitForRequest(/task\/assign/);
  await scan(barcodeOf('Wholewheat Bread'));
  await sent;
  await page.evaluate(() => window.handheld.back());
  await logOut(page);
  await enterPhone(page, '9000000001');
  await expect(page.getByTestId('testOtpContainer')).toBeVisible();
  lose();
  await untilQuiet(page);
  await expect(page.getByTestId('testOtpContainer')).toBeVisible();
});
