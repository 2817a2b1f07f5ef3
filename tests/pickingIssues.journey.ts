import type { Page } from 'playwright/test';
import { moveOrder } from '../pod/domains/orders';
import type { Pod } from '../pod/pod';
import { productNamed } from '../pod/store/products';
import { expect, test } from './fixtures';
import { labelFor, openOrder } from './pickingSteps';
import {
  button,
  expectToastAbove,
  happen,
  passTime,
  REPETITION_MS,
  restart,
  sent,
  stopClock,
  takePhoto,
  text,
  whileAway,
} from './steps';
import { expectNotice, holdUp, untilQuiet } from './waiting';

const REVIEW_POLL_MS = 10_000;
const ORDER = '412005';

const card = (page: Page, name: string) =>
  page.getByTestId('item-card-body').filter({ hasText: name, visible: true });

const openMenu = (page: Page, name: string) =>
  card(page, name).getByTestId('LOCATION_ITEM_LIST_DROPDOWN').first().click();

async function chooseFromMenu(page: Page, name: string, option: string) {
  await openMenu(page, name);
  await page.getByText(option, { exact: true }).click();
}

const decide = (page: Page, verdict: 'approves' | 'rejects') =>
  happen(page, `Manager ${verdict} what pickers reported`);

const secondsLeft = async (page: Page) => {
  const text = await page.getByTestId('pickerTimerTime').last().textContent();
  const [minutes = 0, seconds = 0] = (text ?? '').split(':').map(Number);
  return minutes * 60 + seconds;
};

const lastDigits = (name: string) => productNamed(name).barcode.slice(-4);

test('an item that the manager keeps in the order comes back to both of its places when the picker replaces it', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  pod.state.podConfiguration.MULTI_QTY_CONFIRMATION_ENABLED = false;
  // The crisps lie beside the cola.
  Object.assign(pod.state.orders.byId['412020']?.orderData?.[2] ?? {}, { locationId: 'E-01-01' });
  await page.clock.install();
  await logInAs('picker');
  await openOrder(page, /^Assigned Orders/, '412020');
  await page.getByTestId('ACK_ORDER_CTA').click();
  const before = await secondsLeft(page);
  const crisps = labelFor('Salted Crisps');
  const cola = labelFor('Cola');
  await openMenu(page, 'Salted Crisps');
  await scan(crisps);
  await page.getByText('UNDO').click();

  await chooseFromMenu(page, 'Cola', 'Report Issue');
  await page.getByTestId('REMOVE_ITEM_CTA').click();
  await expect(page.getByText('Go to location "E-01-01" and place the item')).toBeVisible();
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByText('Go to location "S-01-02" and place the item')).toBeVisible();
  await expect(page.getByText('x 2', { exact: true }).last()).toBeVisible();
  await page.getByTestId('CLOSE_PREVIEW_CTA').click();
  await expect(card(page, 'Cola')).toHaveCount(0);

  await page.getByTestId('REVIEW_BOX').click();
  await expect(page.getByRole('button', { name: 'PENDING 1 Items' })).toBeVisible();
  await decide(page, 'rejects');
  await passTime(page, REVIEW_POLL_MS);
  await page.getByRole('button', { name: 'REJECTED 1 Items' }).click();
  await passTime(page, 30_000);
  await page.getByTestId('REPLACE_ITEM_CTA').click();
  await expect(page.getByText('Replace request sent successfully')).toBeVisible();

  await back();
  await expect(page.getByTestId('REVIEW_BOX')).toContainText('1 reverted');
  expect(before - (await secondsLeft(page))).toBeGreaterThanOrEqual(40);
  await expect(card(page, 'Cola')).toContainText(['x 1', 'x 2']);
  await scan(cola);
  await page.getByTestId('choose-variant-item').first().click();
  await page.getByTestId('choose-variant-confirm').click();
  await expect(text(page, '1 / 2 Units Picked')).toBeVisible();
  for (const label of [cola, cola]) await scan(label);
  await expect(text(page, '2 / 2 Units Picked')).toBeVisible();
  await scan(crisps);
  await page.getByTestId('CONFIRM_ORDER_CTA').click();
  await expect
    .poll(() => pod.state.orders.picked['412020'])
    .toEqual({ [productNamed('Cola').skuId]: 3, [productNamed('Salted Crisps').skuId]: 1 });
});

test('a combo that is broken and mended again is picked in full, though answers get lost', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const COMBO_ORDER = '412019';
  pod.state.podConfiguration.MULTI_QTY_CONFIRMATION_ENABLED = false;
  await page.clock.install();
  await logInAs('picker');
  await openOrder(page, /^Assigned Orders/, COMBO_ORDER);
  await page.getByTestId('ACK_ORDER_CTA').click();

  // Two of the three tomatoes go with the paneer.
  await chooseFromMenu(page, 'Paneer', 'Report Issue');
  await page.getByTestId('REMOVE_ITEM_CTA').click();
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByText('x 2', { exact: true })).toBeVisible();
  await page.getByTestId('CLOSE_PREVIEW_CTA').click();
  await scan(labelFor('Tomatoes'));
  await expect(page.getByText('1 / 1 Units Picked')).toBeVisible();
  await decide(page, 'rejects');

  // After a restart the app has to ask for the report again, and its first request is refused.
  await untilQuiet(page);
  pod.answers = [{ path: '*/picker/reviewOrder', status: 200, body: { statusCode: 1 } }];
  await restart(page);
  await openOrder(page, 'Confirmation in Progress', COMBO_ORDER);
  await expect.poll(() => pod.answers).toEqual([]);
  await passTime(page, REVIEW_POLL_MS);
  await page.getByTestId('REVIEW_BOX').click();

  await page.getByRole('button', { name: 'REJECTED 1 Items' }).click();
  pod.answers = [{ path: '*/manager/reviewOrder?*', drop: 'answer' }];
  await page.getByTestId('REPLACE_ITEM_CTA').click();
  await expect(page.getByText('Failed to replace item, please try again')).toBeVisible();
  await back();
  await back();
  await page.getByTestId('order-job-card-main').filter({ hasText: COMBO_ORDER }).click();
  await expect(page.getByText('0 / 3 Units Picked')).toBeVisible();

  await scan(labelFor('Paneer'));
  await expect(page.getByText('1 / 1 Units Picked')).toBeVisible();
  for (let unit = 0; unit < 3; unit += 1) await scan(labelFor('Tomatoes'));
  await page.getByTestId('CONFIRM_ORDER_CTA').click();
  await expect
    .poll(() => pod.state.orders.picked[COMBO_ORDER])
    .toEqual({ [productNamed('Paneer').skuId]: 1, [productNamed('Tomatoes').skuId]: 3 });
});

test('another handheld learns what a manager has let out of an order, though the first question fails', async ({
  page,
  pod,
  logInAs,
}) => {
  const { skuId, name } = productNamed('Farm Eggs');
  pod.state.reviews.items[ORDER] = {
    orderDetails: { id: 1, orderId: ORDER, createdAt: 0 },
    skus: [{ skuId, issueType: 'REMOVE_ITEM', reviewState: 'APPROVED', itemData: { skuId, name } }],
  };
  const questions = () => sent(pod, '/picker/reviewOrder').length;
  await page.clock.install();
  await logInAs('picker');
  await untilQuiet(page);
  pod.answers = [{ path: '*/picker/reviewOrder', status: 503 }];
  await openOrder(page, 'Confirmation in Progress', ORDER);
  await expect(card(page, name)).toBeVisible();
  await passTime(page, REPETITION_MS);
  await expect(card(page, name)).toBeHidden();
  const asked = questions();
  await passTime(page, 6 * REVIEW_POLL_MS);
  expect(questions(), 'asked though all is known').toBe(asked);
});

test('an item whose barcode doesn’t scan is picked once the manager says so', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await page.clock.install();
  await logInAs('picker');
  await openOrder(page, 'Confirmation in Progress', ORDER);
  const last = card(page, 'Frozen Peas');
  await last.scrollIntoViewIfNeeded();
  await scan('4006381333931');
  await expect(page.getByText('Item not part of order')).toBeVisible();
  await page.getByTestId('REPORT_BARCODE_ISSUE_CTA').click();

  const report = page.getByTestId('REPORT_BARCODE_ISSUE_CTA');
  await expect(report).toBeDisabled();
  await page.getByTestId('ORDER_ITEM').filter({ hasText: 'Farm Eggs' }).click();
  pod.answers = [{ path: '*/reportItem*', drop: 'request' }];
  await report.click();
  await expectToastAbove(page, 'Failed to remove item, please try again', report);
  await report.click();
  await expect(page.getByText('Barcode issue submitted successfully')).toBeVisible();
  expect(pod.state.reviews.items[ORDER]?.skus?.[0]).toMatchObject({
    issueType: 'BARCODE_ISSUE',
    userScannedBarcode: '4006381333931',
  });
  await expect(card(page, 'Farm Eggs')).toHaveCount(0);
  await expect(last).toBeInViewport();

  // The manager has the report twice. When he has decided, one of another item waits.
  const reports = pod.state.reviews.items[ORDER]?.skus ?? [];
  const [first] = reports;
  if (!first) throw new Error('The report did not arrive');
  reports.push({ ...first });
  await passTime(page, REVIEW_POLL_MS);
  await page.getByTestId('REVIEW_BOX').click();
  await expect(card(page, 'Farm Eggs')).toHaveCount(2);
  await decide(page, 'approves');
  const { skuId, name } = productNamed('Spinach');
  reports.push({ ...first, skuId, reviewState: 'PENDING', itemData: { skuId, name } });
  await passTime(page, REVIEW_POLL_MS);
  await expect(card(page, name)).toBeVisible();
  await expect(card(page, 'Farm Eggs')).toHaveCount(0);

  await back();
  await expect(page.getByTestId('REVIEW_BOX')).toContainText('1 pending . 2 approved');
  await expect(page.getByText('1 / 1 Items Picked')).toBeVisible();
});

test('a phone without readable labels is picked by hand, with both of its numbers', async ({
  page,
  logInAs,
  scan,
}) => {
  await logInAs('picker');
  await openOrder(page, 'New Orders', '412002');
  await page.getByTestId('ACK_ORDER_CTA').click();
  await chooseFromMenu(page, 'Smartphone', 'Enter Bar Code Manually');

  const digits = page.getByTestId('MANUAL_QR_HEADER_INPUT_FIELD');
  const proceed = page.getByTestId('choose-variant-confirm');
  await digits.fill('0000');
  await expect(page.getByText('OOPS! NO matching results FOUND')).toBeVisible();
  await digits.fill(lastDigits('USB-C Cable'));
  await page.getByTestId('variant-modal-item').click();
  await expect(proceed).toBeEnabled();
  await digits.fill(lastDigits('Smartphone'));
  await expect(proceed).toBeDisabled();
  await page.getByTestId('variant-modal-item').click();
  await proceed.click();

  const confirm = button(page, 'Confirm');
  await confirm.click();
  await scan('35693803564380');
  await expectNotice(page, 'Incorrect IMEI no. scanned. Rescan IMEI no.');
  await scan(' 356938035643809 ');
  await page.getByText('Scanning Issues?').click();
  await page.getByLabel('Enter IMEI code', { exact: true }).fill('356938035643817');
  await page.getByLabel('Re-Enter IMEI code').fill('356938035643818');
  await expect(page.getByText('IMEI code does not match.')).toBeVisible();
  await expect(confirm).toBeHidden();
  await page.getByLabel('Re-Enter IMEI code').fill('356938035643817');
  await confirm.click();
  await expectNotice(page, 'IMEI scanned successfully');
  await confirm.click();
  await expect(page.getByText('1 / 1 Items Picked')).toBeVisible();
});

/**
 * Leaves the order one line, in a store that wants photos of each order. The returned function picks that
 * line, and goes on to the photos.
 */
async function pickForPhotos(page: Page, pod: Pod, scan: (text: string) => Promise<void>) {
  const { storeConfig } = pod.state.storeStatus;
  Object.assign(storeConfig ?? {}, { imageCaptureEnabled: true, cumulativeImageSizeThresholdKB: 100 });
  const order = pod.state.orders.byId[ORDER];
  const eggs = order?.orderData?.filter(({ items }) => items?.[0]?.name === 'Farm Eggs');
  if (order) order.orderData = eggs;
  return async () => {
    await openOrder(page, 'Confirmation in Progress', ORDER);
    await scan(productNamed('Farm Eggs').barcode);
    await page.getByTestId('CONFIRM_ORDER_CTA').click();
  };
}

test('an order’s photos are kept until every one of them has arrived', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const goToPhotos = await pickForPhotos(page, pod, scan);
  // Without packaging the summary comes next, from which Back leads to the screen below.
  Object.assign(pod.state.orders.byId[ORDER]?.metadata ?? {}, { smartPackagingEnabled: false });
  await logInAs('picker');
  await goToPhotos();
  const main = page.getByTestId('CapturePhoto');
  const photos = page.getByTestId('itemImageTest');
  await main.click();
  await page.getByRole('button', { name: 'Take photo' }).click({ trial: true });
  await back();
  await main.click();
  await takePhoto(page, { error: 'No light' });
  await expect(page.getByText(/^Something went wrong while opening camera/)).toBeVisible();
  await page.getByRole('button', { name: 'Try Again' }).click();

  // A script update starts when the worker comes back to the app. Coming back from the camera must not count.
  pod.state.scriptUpdates.newest = { id: 'release-7', label: 'v7' };
  await main.click();
  await whileAway(page, () => {});
  await takePhoto(page, { sizeKb: 30 });
  await page.getByText('Add Photo').click();
  await whileAway(page, () => {});
  await takePhoto(page, { sizeKb: 90 });
  await expect(photos).toHaveCount(2);
  await expect(page.getByText('Add Photo')).toBeHidden();
  await main.click();
  await expectNotice(page, 'Max photo size exceeded, please remove some photos');
  await page.getByTestId('ImagePreviewRemove').last().click();
  await page.getByText('Add Photo').click();
  await takePhoto(page, { sizeKb: 30 });

  await back();
  await button(page, 'CANCEL').click();
  pod.answers = [{ path: '*/image/upload/*', drop: 'request' }];
  await main.click();
  await expect(page.getByText('Photo submission failed')).toBeVisible();
  await back();
  await expect(photos).toHaveCount(2);
  expect(pod.state.orders.byId[ORDER]?.state).toBe('PICKING');

  await untilQuiet(page);
  const arrived = pod.state.photos.ofOrders[ORDER]?.length ?? 0;
  await main.click();
  await expect.poll(() => pod.state.orders.byId[ORDER]?.state).toBe('PICKED');
  const names = (pod.state.photos.ofOrders[ORDER] ?? []).slice(arrived).map(({ name }) => name);
  expect(new Set(names).size).toBe(2);
  await expect(main).toHaveCount(0);
  await expect(page.getByTestId('CONFIRM_ORDER_CTA')).toHaveCount(0);
  await back();
  await expect(page.getByText('Confirmation in Progress').filter({ visible: true }).first()).toBeVisible();
});

test('a picker who can’t take photos waits for the manager, and goes on when none can be asked', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const status = '*/reviewOrder/v2/*';
  const confirmed = () => sent(pod, '/update-items').map(({ method }) => method);
  const goToPhotos = await pickForPhotos(page, pod, scan);
  await page.clock.install();
  await logInAs('picker');

  // Without a status, the app soon confirms the order by itself. A picker who leaves before has confirmed nothing.
  // The clock is stopped, so that even a slow test leaves in time.
  const failStatus = async (open: () => Promise<void>, meanwhile?: () => Promise<void>) => {
    pod.answers = [{ path: status, drop: 'request' }];
    const lose = await holdUp(page, /reviewOrder\/v2/, open);
    await expect(page.getByTestId('CapturePhoto')).toBeVisible();
    await meanwhile?.();
    await stopClock(page);
    await lose();
    await expect(page.getByText('Fetching review status for image upload issue went wrong')).toBeVisible();
  };
  await failStatus(goToPhotos);
  await back();
  await page.clock.runFor(500);
  await page.getByRole('button', { name: 'YES, SURE' }).click();
  await page.clock.runFor(5000);
  await page.clock.resume();
  await expect(page.getByTestId('CapturePhoto')).toBeHidden();
  expect(confirmed()).toEqual([]);

  // A picker who opens the camera in time has confirmed nothing either.
  await failStatus(() => page.getByTestId('CONFIRM_ORDER_CTA').click());
  await page.getByTestId('CapturePhoto').click();
  await page.clock.runFor(5000);
  await page.clock.resume();
  await back();
  await untilQuiet(page);
  expect(confirmed()).toEqual([]);

  // A picker who has taken photos before the status fails has confirmed nothing either.
  await back();
  await button(page, 'YES, SURE').click();
  const openPhotos = () => page.getByTestId('CONFIRM_ORDER_CTA').click();
  await failStatus(openPhotos, async () => {
    await page.getByTestId('CapturePhoto').click();
    await takePhoto(page, { sizeKb: 30 });
  });
  await page.clock.runFor(5000);
  await page.clock.resume();
  await untilQuiet(page);
  expect(confirmed()).toEqual([]);
  await page.getByTestId('ImagePreviewRemove').click();

  const report = page.getByRole('button', { name: 'Report Issue' });
  await report.click();
  await expect(page.getByText(/^Please wait while the manager/)).toBeVisible();
  await back();
  // In an outage the pickup can't be confirmed either. That is tried, and told, once, not at every poll.
  await untilQuiet(page);
  pod.answers = [{ path: '*', status: 503, body: { message: 'Down for repair' }, times: 100 }];
  for (let polls = 0; polls < 4; polls += 1) {
    await passTime(page, REVIEW_POLL_MS);
    await passTime(page, 1500);
  }
  expect(confirmed()).toEqual(['POST']);
  await expect(page.getByRole('alert')).toBeHidden();
  pod.answers = [];
  await decide(page, 'rejects');
  await passTime(page, REVIEW_POLL_MS);
  await expectNotice(page, 'Report issue review has been rejected');
  await expect(page.getByText(/^Please wait while the manager/)).toBeHidden();

  pod.answers = [{ path: '*/zuno-picker/reportItem/*', drop: 'request' }];
  await report.click();
  await expectNotice(page, 'Reporting issue failed. Please try again');
  await passTime(page, 1500);
  await expect.poll(confirmed).toEqual(['POST', 'POST']);
});

test('an order that a push closes while its photos are sent waits for them when it is opened again', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await pickForPhotos(page, pod, scan);
  Object.assign(pod.state.storeStatus.storeConfig ?? {}, {
    autoAcknowledgementEnabled: true,
    autoAssignmentEnabled: true,
  });
  const move = (id: string, state: 'NEW' | 'PICKING') => {
    const order = pod.state.orders.byId[id];
    if (order) moveOrder(order, state);
  };
  move('412006', 'NEW');
  await logInAs('picker');
  await scan(productNamed('Farm Eggs').barcode);
  await page.getByTestId('CONFIRM_ORDER_CTA').click();
  await page.getByTestId('CapturePhoto').click();
  await takePhoto(page, { sizeKb: 30 });
  const answer = await holdUp(page, /image\/upload/, () => page.getByTestId('CapturePhoto').click());
  move('412002', 'PICKING');
  await page.evaluate(() =>
    window.handheld.push({ notification: { title: 'New Order' }, data: { order_id: '412002' } }),
  );
  await expect(card(page, 'Smartphone')).toBeVisible();
  await back();
  // Of the two orders in progress, the tile opens at once the one that was not opened last.
  await page.getByTestId('homescreen-tab').filter({ hasText: 'Confirmation in Progress' }).click();
  await expect(page.getByLabel('Loading')).toBeVisible();
  await answer();
  await expect(page.getByText('Scan QR Code')).toBeVisible();
});

test('a picker learns what to take along once, before the first item', async ({ page, logInAs, back }) => {
  await logInAs('picker');
  await openOrder(page, 'Confirmation in Progress', '412006');
  await expect(page.getByText('Pick Reusable Bag')).toBeVisible();
  await expect(page.getByTestId('PKG_RECOMMENDATION_ITEM')).toHaveText(['x 1Bag-M']);
  await back();
  await page.getByTestId('order-job-card-main').filter({ hasText: '412006' }).click();
  await page.getByTestId('PKG_RECOMMENDATION_CTA').click();
  await expect(card(page, 'Lemon Soda')).toBeVisible();
  await back();
  await page.getByTestId('order-job-card-main').filter({ hasText: '412006' }).click();
  await expect(card(page, 'Lemon Soda')).toBeVisible();
});
