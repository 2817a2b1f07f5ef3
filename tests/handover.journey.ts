import type { Locator, Page } from 'playwright/test';
import { BAGS_OF_412017 } from '../pod/store/orders';
import { expect, test } from './fixtures';
import { button, sent } from './steps';

const BAG_LEFT_OUTSIDE = 'RUB-000404';

const scanQrCode = (page: Page) => button(page, 'SCAN THE QR CODE').click();
const confirmHandover = (page: Page) => button(page, 'CONFIRM HANDOVER');

/** Holds a code before the camera until it is read: the camera rests for a second after each. */
const hold = (page: Page, code: string, seen: Locator) =>
  expect(async () => {
    await page.evaluate((text) => window.handheld.camera.show(text), code);
    await expect(seen).toBeVisible({ timeout: 500 });
  }).toPass();

test('a delivery executive gets their orders: one bill is scanned, one typed', async ({
  page,
  pod,
  logInAs,
}) => {
  await logInAs('handler');
  await scanQrCode(page);
  await hold(page, 'de_00418273', page.getByText('ID: 418273'));
  await expect(confirmHandover(page)).toBeDisabled();
  expect(sent(pod, '/handover/orders')).toHaveLength(1);

  const scanBill = button(page, 'SCAN THE ORDER BILL');
  await scanBill.first().click();
  await hold(page, '412016', page.getByText('Wrong Order Scanned !'));
  await button(page, 'SCAN AGAIN').click();
  await hold(page, '412011', page.getByText('Order Scan Successful'));
  await expect(scanBill).toHaveCount(1);

  await scanBill.click();
  await button(page, 'Enter manually').click();
  await page.keyboard.type('1201');
  await expect(button(page, 'CONFIRM')).toBeDisabled();
  await page.keyboard.type('6');
  await button(page, 'CONFIRM').click();
  await expect(page.getByText('ORDER SCAN SUCCESSFUL')).toHaveCount(2);

  pod.answers = [{ path: '*confirmPickup', delayMs: 300 }];
  await confirmHandover(page).dblclick();
  await expect(page.getByText('ORDER#12011')).toBeVisible();
  expect(sent(pod, 'confirmPickup')).toHaveLength(1);
  expect(['412011', '412016'].map((id) => pod.state.orders.byId[id]?.state)).toEqual([
    'DELIVERED',
    'DELIVERED',
  ]);

  await scanQrCode(page);
  await hold(page, 'DE_00418273', page.getByText('NO ORDER PENDING FOR HANDOVER'));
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
  await hold(page, ' 0397 ', page.getByText('Internal Server Error'));
  await back();
  await button(page, 'Enter manually').click();
  await page.keyboard.type('0397');
  await button(page, 'CONFIRM').click();
  await expect(page.getByText('QR CODE #0171')).toBeVisible();
  await expect(page.getByText('REPORT ISSUE')).toBeHidden();

  await button(page, 'SCAN QR CODE OF ANY 1 BAG').click();
  await hold(page, 'rub-000170', page.getByText('Wrong Bag Scanned !'));
  await expect(page.getByText('Please scan one of the bags below:')).toBeVisible();
  await back();
  await hold(page, BAGS_OF_412017[1] ?? '', page.getByText('Order Scan Successful'));
  await expect(page.getByText('BAG SCAN SUCCESSFUL')).toBeVisible();
  expect(JSON.stringify(await page.evaluate(() => window.handheld.records))).not.toContain('0397');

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
  await hold(page, 'DE_00418273', page.getByText('ID: 418273'));

  const report = async (issue: string) => {
    await page.getByText('REPORT ISSUE').click();
    await page.getByRole('radio', { name: issue }).click();
    await button(page, 'SCAN NEXT ORDER').click();
  };
  pod.answers = [{ path: '*report/order', drop: 'request' }];
  await report('Order not fit for handover');
  await expect(page.getByText('Opps! Something went wrong.')).toBeVisible();
  expect(pod.state.handover.issues).toEqual({});

  pod.answers = [{ path: '*handover/orders', drop: 'request' }];
  await report('Order not fit for handover');
  await expect(page.getByText('Failed to get handler order details')).toBeVisible();
  expect(pod.state.handover.issues).toEqual({ '412011': 'ISSUE_TYPE_ORDER_NOT_FIT_FOR_HANDOVER' });

  // Coming back fetches the list again.
  await button(page, 'SCAN THE ORDER BILL').first().click();
  await button(page, 'Close').click();
  await expect(page.getByText('#12011')).toBeHidden();
  await report("Can't find the order");
  await expect(page.getByText('NO ORDER PENDING FOR HANDOVER')).toBeVisible();
});

test('a lost answer blames neither code nor bill, and the next try works', async ({ page, pod, logInAs }) => {
  await logInAs('handler');
  await scanQrCode(page);
  pod.answers = [{ path: '*handover/orders', drop: 'answer' }];
  await hold(page, 'DE_00418273', page.getByText('Failed to verify the DE id'));
  await button(page, 'SCAN AGAIN').click();

  // The typed id overtakes the scanned one.
  pod.answers = [{ path: '*handover/orders', delayMs: 9000 }];
  await hold(page, 'DE_10552034', page.getByLabel('Loading'));
  await button(page, 'Enter manually').click();
  await page.keyboard.type('00418273');
  await button(page, 'CONFIRM').click();
  await expect(page.getByText('ID: 418273')).toBeVisible();

  await button(page, 'SCAN THE ORDER BILL').first().click();
  pod.answers = [{ path: '*scanBill', drop: 'request', times: 2 }];
  await hold(page, '412011', page.getByText('Please check your network connectivity'));
  await button(page, 'SCAN AGAIN').click();
  await button(page, 'Enter manually').click();
  await page.keyboard.type('12011');
  await button(page, 'CONFIRM').click();
  await expect(page.getByText('Opps! Something went wrong.')).toBeVisible();
  await button(page, 'CONFIRM').click();
  await expect(page.getByText('Order Scan Successful')).toBeVisible();
});

test('a reusable bag comes back to the store, scanned or typed', async ({ page, pod, logInAs }) => {
  await logInAs('handler');
  await button(page, 'Menu').click();
  await page.getByText('Reusable Bag Return').click();
  await hold(page, 'A poster', page.getByText('Wrong QR code scanned'));
  await button(page, 'SCAN AGAIN').click();
  await hold(page, BAGS_OF_412017[0] ?? '', page.getByText('Order 412017 waits in this bag'));

  const field = button(page, 'Enter bag QR code');
  await field.click();
  pod.answers = [{ path: '*stockAdjustment', drop: 'request' }];
  await page.getByPlaceholder('Enter bag QR code here').fill(` ${BAG_LEFT_OUTSIDE} `);
  await button(page, 'CONFIRM').click();
  await expect(page.getByText('Opps! Something went wrong.')).toBeVisible();
  await field.click();
  await page.getByPlaceholder('Enter bag QR code here').fill(BAG_LEFT_OUTSIDE);
  await button(page, 'CONFIRM').click();
  await button(page, 'BACK TO HOME').dblclick();
  await expect(page.getByRole('heading', { name: 'Order Handover' })).toBeVisible();
  expect(pod.state.bags.issued[BAG_LEFT_OUTSIDE]).toBeUndefined();
});
