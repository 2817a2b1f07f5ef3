import type { Page } from 'playwright/test';
import { BAGS_OF_412017 } from '../pod/store/orders';
import { expect, test } from './fixtures';
import { hold, show } from './handoverSteps';
import {
  button,
  openFromMenu,
  passTime,
  pullToRefresh,
  REPETITION_MS,
  sent,
  stopClockAtAnswer,
} from './steps';
import { expectNotice, holdUp, untilQuiet } from './waiting';

const BAG_LEFT_OUTSIDE = 'RUB-000404';

const scanQrCode = (page: Page) => button(page, 'SCAN THE QR CODE').click();
const confirmHandover = (page: Page) => button(page, 'CONFIRM HANDOVER');

test('a delivery executive gets their orders: one bill is scanned, one typed', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  await logInAs('handler');
  await scanQrCode(page);
  await hold(page, 'de_00418273', 'ID: 418273');
  await expect(confirmHandover(page)).toBeDisabled();
  expect(sent(pod, '/handover/orders')).toHaveLength(1);

  const scanBill = button(page, 'SCAN THE ORDER BILL');
  await scanBill.first().click();
  await hold(page, '412016', 'Wrong Order Scanned !');
  await button(page, 'SCAN AGAIN').click();
  await hold(page, '412011', 'Order Scan Successful');
  await expect(scanBill).toHaveCount(1);

  await scanBill.click();
  await button(page, 'Enter manually').click();
  await page.keyboard.type('1201');
  await expect(button(page, 'CONFIRM')).toBeDisabled();
  await page.keyboard.type('6');
  await button(page, 'CONFIRM').click();
  await expect(page.getByText('ORDER SCAN SUCCESSFUL')).toHaveCount(2);

  const answer = await holdUp(page, /confirmPickup/, () => confirmHandover(page).dblclick());
  const fetched = sent(pod, '/handover/orders').length;
  await back();
  await pullToRefresh(page);
  await untilQuiet(page);
  expect(sent(pod, '/handover/orders')).toHaveLength(fetched);
  await answer();
  await expectNotice(page, 'ORDER#12011');
  expect(sent(pod, 'confirmPickup')).toHaveLength(1);
  expect(['412011', '412016'].map((id) => pod.state.orders.byId[id]?.state)).toEqual([
    'DELIVERED',
    'DELIVERED',
  ]);

  await scanQrCode(page);
  await hold(page, 'DE_00418273', 'NO ORDER PENDING FOR HANDOVER');
});

test('an order without a bill is known by its bags; a handover code is reported nowhere', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  await logInAs('handler');
  await scanQrCode(page);
  pod.answers = [{ path: '*handover/orders', status: 500 }];
  await hold(page, ' 0397 ', 'Internal Server Error');
  await back();
  await button(page, 'Enter manually').click();
  await page.keyboard.type('0397');
  await button(page, 'CONFIRM').click();
  await expect(page.getByText('QR CODE #0171')).toBeVisible();
  await expect(page.getByText('REPORT ISSUE')).toBeHidden();

  await button(page, 'SCAN QR CODE OF ANY 1 BAG').click();
  await hold(page, 'rub-000170', 'Wrong Bag Scanned !');
  await expect(page.getByText('Please scan one of the bags below:')).toBeVisible();
  await back();
  await hold(page, BAGS_OF_412017[1] ?? '', 'Order Scan Successful');
  await expect(page.getByText('BAG SCAN SUCCESSFUL')).toBeVisible();
  // Only as a number of its own: a recorded time may contain the same digits.
  expect(JSON.stringify(await page.evaluate(() => window.handheld.records))).not.toMatch(/(?<!\d)0397(?!\d)/);

  await back();
  await expect(page.getByRole('heading', { name: 'Order Handover' })).toBeVisible();
});

test('an order that can’t be handed over is reported, and told apart from a list that can’t be fetched', async ({
  page,
  pod,
  logInAs,
}) => {
  await logInAs('handler');
  await scanQrCode(page);
  await hold(page, 'DE_00418273', 'ID: 418273');

  const report = async (issue: string) => {
    await page.getByText('REPORT ISSUE').click();
    await page.getByRole('radio', { name: issue }).click();
    await button(page, 'SCAN NEXT ORDER').click();
  };
  await untilQuiet(page);
  pod.answers = [{ path: '*handover/orders', drop: 'request' }];
  await report('Order not fit for handover');
  await expectNotice(page, 'Failed to get handler order details');
  const stored = { '412011': 'ISSUE_TYPE_ORDER_NOT_FIT_FOR_HANDOVER' };
  expect(pod.state.handover.issues).toEqual(stored);
  await expect(page.getByText('#12011')).toBeHidden();
  await expect(page.getByText('#12016')).toBeVisible();

  pod.answers = [{ path: '*report/order', drop: 'request' }];
  await report("Can't find the order");
  await expectNotice(page, 'Opps! Something went wrong.');
  pod.answers = [{ path: '*report/order', status: 200, body: { statusCode: 1, message: 'The DE has left' } }];
  await report("Can't find the order");
  await expectNotice(page, 'The DE has left');
  expect(pod.state.handover.issues).toEqual(stored);

  await report("Can't find the order");
  await expectNotice(page, 'NO ORDER PENDING FOR HANDOVER');
});

test('an order that a colleague has handed over holds up no other of the same delivery executive', async ({
  page,
  pod,
  logInAs,
  colleague,
}) => {
  await logInAs('handler');
  await scanQrCode(page);
  await hold(page, 'DE_00418273', 'ID: 418273');
  await expect(page.getByText('#12011')).toBeVisible();

  pod.state.handover.takenBy['412011'] = '30641188';
  await colleague.logInAs('handler');
  await scanQrCode(colleague.page);
  await hold(colleague.page, 'DE_30641188', 'ID: 30641188');
  await button(colleague.page, 'SCAN THE ORDER BILL').click();
  await hold(colleague.page, '412011', 'Order Scan Successful');
  await confirmHandover(colleague.page).click();
  await expectNotice(colleague.page, 'ORDER#12011');

  // The pigeon hole of order 412011 is empty by now.
  await page.getByText('REPORT ISSUE').click();
  await button(page, 'SCAN NEXT ORDER').click();
  await expectNotice(page, 'Order 412011 does not wait for a handover');
  await expect(page.getByText('#12011')).toBeHidden();
  await button(page, 'SCAN THE ORDER BILL').click();
  await hold(page, '412016', 'Order Scan Successful');
  await confirmHandover(page).click();
  await expectNotice(page, 'ORDER#12016');
});

test('a button that is being pressed stays that of its order when another one leaves the list', async ({
  page,
  pod,
  logInAs,
}) => {
  await page.clock.install();
  await logInAs('handler');
  await scanQrCode(page);
  await hold(page, 'DE_00418273', 'ID: 418273');
  await untilQuiet(page);
  pod.answers = [{ path: '*handover/orders', drop: 'request' }];
  await pullToRefresh(page);
  await untilQuiet(page);

  await button(page, 'SCAN THE ORDER BILL').first().hover();
  await page.mouse.down();
  Object.assign(pod.state.orders.byId['412011'] ?? {}, { state: 'CANCELLED' });
  await passTime(page, REPETITION_MS);
  await expect(page.getByText('#12011')).toBeHidden();
  await page.mouse.up();
  await untilQuiet(page);
  await expect(page.getByText('#12016')).toBeVisible();
  await expect(confirmHandover(page)).toBeVisible();
});

test('a request without an outcome blames neither code nor bill, and the next try works', async ({
  page,
  pod,
  logInAs,
}) => {
  await logInAs('handler');
  await scanQrCode(page);
  pod.answers = [{ path: '*handover/orders', drop: 'answer' }];
  await hold(page, 'DE_00418273', 'Failed to verify the DE id');
  await button(page, 'SCAN AGAIN').click();
  pod.answers = [{ path: '*handover/orders', status: 403 }];
  await hold(page, '0397', 'Failed to verify the otp');
  await button(page, 'SCAN AGAIN').click();

  // The answer for the scanned id comes after the one for the typed id, and must not replace it.
  const answer = await holdUp(page, /handover\/orders/, () =>
    expect(async () => {
      await show(page, 'DE_10552034');
      await expect(page.getByLabel('Loading')).toBeVisible({ timeout: 500 });
    }).toPass(),
  );
  await button(page, 'Enter manually').click();
  await page.keyboard.type('00418273');
  await button(page, 'CONFIRM').click();
  await expect(page.getByText('ID: 418273')).toBeVisible();
  await answer();
  await expect(page.getByText('ID: 418273')).toBeVisible();

  await button(page, 'SCAN THE ORDER BILL').first().click();
  pod.answers = [{ path: '*scanBill', drop: 'request', times: 2 }];
  await hold(page, '412011', 'Please check your network connectivity');
  await button(page, 'SCAN AGAIN').click();
  await button(page, 'Enter manually').click();
  await page.keyboard.type('12011');
  await button(page, 'CONFIRM').click();
  await expectNotice(page, 'Opps! Something went wrong.');
  pod.answers = [{ path: '*handover/orders', drop: 'request' }];
  await button(page, 'CONFIRM').click();
  await expectNotice(page, 'Order Scan Successful');
  await expect.poll(() => pod.answers).toEqual([]);
  await expect(page.getByText('ORDER SCAN SUCCESSFUL', { exact: true })).toBeVisible();
});

test('a reusable bag comes back to the store, scanned or typed', async ({ page, pod, logInAs }) => {
  await page.clock.install();
  await logInAs('handler');
  await openFromMenu(page, 'Reusable Bag Return');
  await hold(page, 'A poster', 'Wrong QR code scanned');
  await button(page, 'SCAN AGAIN').click();
  await hold(page, BAGS_OF_412017[0] ?? '', 'Order 412017 waits in this bag');

  const field = button(page, 'Enter bag QR code');
  await field.click();
  pod.answers = [{ path: '*stockAdjustment', drop: 'request' }];
  await page.getByPlaceholder('Enter bag QR code here').fill(` ${BAG_LEFT_OUTSIDE} `);
  await button(page, 'CONFIRM').click();
  await expectNotice(page, 'Opps! Something went wrong.');
  await field.click();
  await page.getByPlaceholder('Enter bag QR code here').fill(BAG_LEFT_OUTSIDE);
  await stopClockAtAnswer(page, /stockAdjustment/, () => button(page, 'CONFIRM').click());
  await button(page, 'BACK TO HOME').dblclick();
  await page.clock.resume();
  await expect(page.getByRole('heading', { name: 'Order Handover' })).toBeVisible();
  expect(pod.state.bags.issued[BAG_LEFT_OUTSIDE]).toBeUndefined();
});
