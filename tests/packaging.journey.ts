import type { Page } from 'playwright/test';
import { moveOrder } from '../pod/domains/orders';
import type { Pod } from '../pod/pod';
import { bagCode } from '../pod/store/bags';
import { unitLabelOf } from '../pod/store/orders';
import { productNamed } from '../pod/store/products';
import { expect, test } from './fixtures';
import { openPackaging, packedCodes, recommend, typeCode } from './packagingSteps';
import { labelFor, openOrder } from './pickingSteps';
import { button, hosted, pressTwice, push, savedField, sent } from './steps';
import { holdUp } from './waiting';

const ORDER = '412009';
const PHARMACY_ORDER = '412004';
const REUSABLE = bagCode('reusable', 1);
const ICE = bagCode('ice', 2);
const COMPOSTABLE = bagCode('medium', 3);

const confirm = (page: Page) => page.getByRole('button', { name: 'Confirm Packaging' });
const undo = (page: Page) => page.getByRole('button', { name: 'UNDO SCAN' });

function runSummaryInWebPicker(pod: Pod) {
  const flows = pod.state.remoteConfiguration.UAT_NATIVE_WEBVIEW_CONFIG;
  if (flows) flows.postPickingFlowNativeMigration = { panIndiaEnabled: false, enabledStores: [] };
}

test('an order is packed in reusable bags, each counted once and given back when undone', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  recommend(pod, ORDER, 'reusable', 'ice', 'medium');
  await logInAs('picker');
  await openPackaging(page, ORDER);
  await expect(page.getByText('Scan Reusable Bag')).toBeVisible();

  await scan(COMPOSTABLE);
  await expect(page.getByText('Wrong Reusable Bag QR Scanned')).toBeVisible();
  await page.getByText('SCAN AGAIN').click();

  const issue = await holdUp(page, /issueAsset/, () => scan(REUSABLE));
  for (const code of [REUSABLE.toLowerCase(), COMPOSTABLE]) await scan(code);
  await issue();
  await expect(undo(page)).toHaveCount(2);
  await expect(confirm(page)).toBeDisabled();

  await page.getByText('Scanning Issue?').click();
  await typeCode(page, 'ICY');
  await expect(page.getByText('Wrong Reusable Bag QR Entered')).toBeVisible();
  await page.getByText('ENTER AGAIN').click();
  // The field is ready for the next code, without another tap.
  await page.keyboard.type(ICE);
  await button(page, 'CONFIRM').click();
  await expect(undo(page)).toHaveCount(3);
  expect(Object.keys(pod.state.bags.issued)).toEqual(expect.arrayContaining([REUSABLE, ICE]));

  await undo(page).first().click();
  await expect(undo(page)).toHaveCount(2);
  expect(pod.state.bags.issued[REUSABLE]).toBeUndefined();
  await expect(confirm(page)).toBeDisabled();
  await scan(REUSABLE);
  await expect(undo(page)).toHaveCount(3);

  await pressTwice(confirm(page), /update-items/);
  await expect.poll(() => packedCodes(pod, ORDER)).toEqual([COMPOSTABLE, ICE, REUSABLE]);
  expect(sent(pod, 'update-items')).toHaveLength(1);
  const printBill = page.getByRole('button', { name: 'PRINT BILL' });
  await expect(printBill).toBeEnabled();

  // The bags are edited over the summary, although the screen that packed them is still open below it.
  await page.getByText('ADD / REMOVE EXTRA BAG').dblclick();
  await expect(confirm(page)).toBeVisible();
  await back();
  await expect(confirm(page)).toBeHidden();
  await expect(printBill).toBeEnabled();
});

test('an order that opens over the bill of another is packed in its own bags, also after a look at its bill', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const NEXT = '412001';
  const { storeStatus, orders } = pod.state;
  storeStatus.storeConfig = { autoAcknowledgementEnabled: true, autoAssignmentEnabled: true };
  for (const order of Object.values(orders.byId)) if (order.state === 'PICKING') moveOrder(order, 'PICKED');
  await logInAs('picker');
  await openPackaging(page, ORDER);
  await scan(REUSABLE);
  await confirm(page).click();
  await expect(button(page, 'PRINT BILL')).toBeEnabled();

  const next = orders.byId[NEXT];
  if (!next) throw new Error('There is no next order');
  next.orderData = next.orderData?.filter(({ items }) => items?.[0]?.name === 'Bananas');
  next.metadata = { ...next.metadata, useReusablePackaging: true, useCompostablePackaging: false };
  recommend(pod, NEXT, 'reusable');
  moveOrder(next, 'PICKING');
  await push(page, { notification: { title: 'New Order' }, data: { order_id: NEXT } });
  await scan(labelFor('Bananas'));
  await page.getByTestId('CONFIRM_ORDER_CTA').click();
  await scan(bagCode('reusable', 5));
  await confirm(page).last().click();
  await expect(button(page, 'PRINT BILL').last()).toBeEnabled();
  await back();
  await scan(bagCode('reusable', 6));
  await expect.poll(() => pod.state.bags.issued[bagCode('reusable', 6)]).toBe(NEXT);
});

test('the bill of a pharmacy order names each unit', async ({ page, pod, logInAs, scan }) => {
  pod.state.podConfiguration.MULTI_QTY_CONFIRMATION_ENABLED = false;
  pod.state.orders.byId[PHARMACY_ORDER]?.orderData?.splice(1);
  await logInAs('picker');
  await openOrder(page, /^Assigned Orders/, PHARMACY_ORDER);
  await page.getByTestId('ACK_ORDER_CTA').click();
  const units = [1, 2].map((unit) => unitLabelOf(productNamed('Paracetamol'), unit));
  for (const unit of units) await scan(unit);
  await page.getByTestId('CONFIRM_ORDER_CTA').click();
  await scan(COMPOSTABLE);
  await confirm(page).click();
  await expect(page.getByRole('button', { name: 'PRINT BILL' })).toBeEnabled();
  expect(JSON.stringify(sent(pod, 'invoice')).match(/"isn":"[^"]+/g)).toEqual(
    units.map((unit) => `"isn":"${unit}`),
  );
});

test('every bag of an order without a bill is issued, also while its job is missing; the last is in sight', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const order = pod.state.orders.byId[ORDER];
  if (order) order.metadata = { ...order.metadata, billGenerationDisabled: true };
  await logInAs('picker');
  pod.answers = [{ path: `*/job/${ORDER}`, status: 500, body: { message: 'The store is busy' } }];
  await openPackaging(page, ORDER);
  for (let count = 1; count <= 7; count++) {
    await scan(bagCode('reusable', 10 + count));
    await expect(undo(page)).toHaveCount(count);
  }
  await expect(undo(page).last()).toBeInViewport({ ratio: 1 });
  await scan(COMPOSTABLE);
  await expect(undo(page)).toHaveCount(8);
  expect(pod.state.bags.issued[COMPOSTABLE]).toBe(ORDER);
});

test('whatever fails is said, changes nothing and can be tried again', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  await logInAs('picker');
  pod.state.bags.issued[ICE] = '412008';
  pod.answers = [{ path: `*/job/${ORDER}`, status: 500, body: { message: 'The store is busy' } }];
  await openPackaging(page, ORDER);
  // The order can't be fetched, but the web picker has already told the app which bags to use.
  await expect(page.getByText('The store is busy')).toBeVisible();

  await scan(bagCode('reusable', 404));
  await expect(page.getByText('Bag not scanned on return')).toBeVisible();
  await expect(page.getByText('Scan the bag from handler device to use it').first()).toBeVisible();
  await page.getByText('SCAN AGAIN').click();
  await scan(ICE);
  await expect(page.getByText('This bag is already used for order 412008')).toBeVisible();
  pod.answers = [{ path: '*issueAsset', drop: 'answer' }];
  await scan(REUSABLE);
  const refusal = page.getByText('Failed to fetch Pick Asset API. Please try again!');
  await expect(refusal).toBeVisible();
  await expect(undo(page)).toHaveCount(0);
  await scan(REUSABLE);
  await expect(undo(page)).toHaveCount(1);
  // Checked without waiting: after a while the message would go by itself.
  expect(await refusal.count()).toBe(0);

  pod.answers = [{ path: '*returnAsset', status: 500 }];
  await undo(page).click();
  await expect(page.getByText('Failed to fetch Drop Asset API. Please try again!')).toBeVisible();
  await expect(undo(page)).toBeEnabled();

  pod.answers = [{ path: '*update-items', drop: 'request' }];
  await confirm(page).click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  expect(packedCodes(pod, ORDER)).toBeUndefined();
  await confirm(page).click();
  await expect.poll(() => packedCodes(pod, ORDER)).toEqual([REUSABLE]);
});

test('without a reusable bag at hand, the order goes into compostable ones, also after a restart', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('picker');
  await openPackaging(page, ORDER);
  const skip = page.getByText('Reusable/Ice bag not available?');
  const question = page.getByText('Are you sure you want to use');
  await skip.click();
  await back();
  await expect(question).toBeHidden();
  await skip.click();
  await page.getByRole('button', { name: 'YES' }).click();
  await expect(page.getByText('Scan Compostable Bag')).toBeVisible();

  await scan(COMPOSTABLE);
  await expect(undo(page)).toHaveCount(1);
  await back();
  await expect(page.getByText('New Orders')).toBeVisible();
  await expect
    .poll(async () => JSON.stringify(await savedField(page, 'picking', 'ongoingJobs')))
    .toContain(COMPOSTABLE);

  // The store goes back to the web picker's summary. No page of it is open to take the bags.
  runSummaryInWebPicker(pod);
  await page.reload();
  await page.getByText('Billing in Progress').click();
  await page.getByTestId('order-job-card-main').filter({ hasText: ORDER }).click();
  const summary = page.getByText('ADD / REMOVE EXTRA BAG');
  await summary.click();
  await expect(page.getByText('Scan Compostable Bag')).toBeVisible();
  await expect(undo(page)).toHaveCount(1);
  await back();
  await summary.click();
  await confirm(page).click();
  await expect(confirm(page)).toBeHidden();
  expect(packedCodes(pod, ORDER)).toEqual([COMPOSTABLE]);
});

test('where the web picker goes on with the order, it gets the bags', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  runSummaryInWebPicker(pod);
  await logInAs('picker');
  await openPackaging(page, ORDER);
  await scan(REUSABLE);
  await confirm(page).click();
  await expect(hosted(page).getByRole('log')).toContainText(REUSABLE);
  expect(sent(pod, 'update-items')).toEqual([]);
  await hosted(page).getByRole('button', { name: 'Order summary' }).click();
  await expect(page.getByText(`QR : ${REUSABLE}`)).toBeVisible();
});
