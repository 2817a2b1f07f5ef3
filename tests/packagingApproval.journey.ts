import type { Page } from 'playwright/test';
import type { Pod } from '../pod/pod';
import { bagCode } from '../pod/store/bags';
import { expect, test } from './fixtures';
import { openPackaging, packedCodes, recommend, typeCode } from './packagingSteps';
import { drawnDuring, watchRenders } from './renders';
import { button, passTime, restart, stopClockAtAnswer } from './steps';
import { expectNotice, holdUp, untilQuiet } from './waiting';

const ORDER = '412009';
const REUSABLE = bagCode('reusable', 1);
const ICE = bagCode('ice', 2);
const COMPOSTABLE = bagCode('medium', 3);
const POLL_MS = 10_000;

const confirm = (page: Page) => page.getByRole('button', { name: 'Confirm Packaging' });
const undo = (page: Page) => page.getByRole('button', { name: 'Undo Scan' });
const understood = (page: Page) => page.getByText('Okay, got it').click();
const menu = (page: Page) => page.getByRole('button', { name: 'Bag menu' }).last();
const openMenu = (page: Page) => menu(page).click();

const pending = (page: Page) => page.getByText('Awaiting removal approval from manager');

async function reportUnavailable(page: Page) {
  await openMenu(page);
  await page.getByText('Report Unavailable').click();
  await button(page, 'Confirm').click();
  await expect(pending(page)).toBeVisible();
}

function approveRemoval(pod: Pod) {
  for (const bag of pod.state.reviews.bags[ORDER]?.packagingSkus ?? []) bag.reviewState = 'APPROVED';
}

async function poll(page: Page) {
  await untilQuiet(page);
  const answer = page.waitForResponse(/reviewOrder/);
  await passTime(page, POLL_MS);
  await answer;
  await page.clock.runFor(100);
}

test.beforeEach(({ pod }) => {
  pod.state.podConfiguration.PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED = true;
});

test('a bag that is not at hand is left out once a manager agrees', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  recommend(pod, ORDER, 'reusable', 'ice', 'ice', 'medium');
  await page.clock.install();
  await watchRenders(page);
  await logInAs('picker');
  await openPackaging(page, ORDER);

  await openMenu(page);
  await page.getByText('Report Unavailable').click();
  const note = page.getByText('You will have to wait for store manager');
  await expect(note).toBeVisible();
  await back();
  await expect(note).toBeHidden();

  await openMenu(page);
  await page.getByText('Report Unavailable').click();
  await untilQuiet(page);
  pod.answers = [{ path: '*reportItem', drop: 'request' }];
  const report = button(page, 'Confirm');
  await report.click();
  await expect(page.getByText('Failed to confirm the request. Please try again!')).toBeVisible();
  // The decision is polled for even though the first request for it fails.
  pod.answers = [
    { path: '*reviewOrder*', status: 200, body: { statusCode: 1, message: 'Reviews are busy' } },
  ];
  const reported = await holdUp(page, /reportItem/, () => report.click());
  await back();
  await expect(button(page, 'Go Back')).toBeDisabled();
  await reported();
  await expect(page.getByText('Reviews are busy')).toBeVisible();
  await expect(pending(page)).toBeVisible();
  await scan(ICE);
  await expect(page.getByText('You scanned a packaging that is pending for approval')).toBeVisible();
  await understood(page);

  await scan(REUSABLE);
  await expectNotice(page, 'Packaging Scanned');
  await expect(page.getByText('Packaging Scanned')).toBeHidden();
  await expect(page.getByText('Scan Compostable Bag QR code')).toBeVisible();
  await scan(COMPOSTABLE);
  await expect(undo(page)).toHaveCount(2);
  await expect(confirm(page)).toBeDisabled();

  await poll(page);
  const drawn = await drawnDuring(page, () => poll(page));
  expect(drawn, 'drawn though nothing is decided').toEqual([]);
  approveRemoval(pod);
  await poll(page);
  await expect(page.getByText('Removal approved by manager')).toBeVisible();
  // One approval counts for both ice bags: neither has a card with a menu any more.
  await expect(menu(page)).toBeHidden();
  await scan(ICE);
  await expect(page.getByText('Bag was removed by the manager')).toBeVisible();
  await understood(page);
  await confirm(page).click();
  await expect.poll(() => packedCodes(pod, ORDER)).toEqual([REUSABLE, COMPOSTABLE]);
  const request = pod.requests.find(({ path }) => path.endsWith('update-items'));
  expect(request?.body).toMatchObject([{ pickedQty: 1 }, { pickedQty: 1 }, { pickedQty: 0 }]);
});

test('after a restart the picker still learns what the manager decides, and what to scan then', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  recommend(pod, ORDER, 'reusable');
  await page.clock.install();
  await logInAs('picker');
  await openPackaging(page, ORDER);
  await reportUnavailable(page);

  // Until the store's settings are there, those of the earlier start hold.
  const settle = await holdUp(page, /podConfig/, () => restart(page));
  pod.answers = [{ path: '*reviewOrder*', drop: 'request', times: 3 }];
  await openPackaging(page, ORDER);
  await expect(page.getByText('Failed to fetch review status')).toBeVisible();
  await expect(pending(page)).toBeVisible();
  await settle();
  approveRemoval(pod);
  await poll(page);
  await expect(page.getByText('Removal approved by manager')).toBeVisible();
  await expect(page.getByText('Scan Compostable Bag QR code')).toBeVisible();
  await scan(COMPOSTABLE);
  await expect(confirm(page)).toBeEnabled();
});

test('where the order can’t be fetched again, the picker still learns what the manager decides', async ({
  page,
  pod,
  logInAs,
}) => {
  recommend(pod, ORDER, 'reusable');
  await page.clock.install();
  await logInAs('picker');
  await openPackaging(page, ORDER);
  await reportUnavailable(page);

  await restart(page);
  pod.answers = [{ path: `*/job/${ORDER}`, status: 500, body: {}, times: 9 }];
  await openPackaging(page, ORDER);
  await expect(pending(page)).toBeVisible();
  approveRemoval(pod);
  await poll(page);
  await expect(page.getByText('Removal approved by manager')).toBeVisible();
});

test('another handheld learns that a bag may be left out, though the first question fails', async ({
  page,
  pod,
  logInAs,
}) => {
  recommend(pod, ORDER, 'reusable');
  const bag = pod.state.orders.byId[ORDER]?.packagingDetails?.packagingRecommendations?.[0] ?? {};
  pod.state.reviews.bags[ORDER] = {
    orderDetails: { id: 1, orderId: ORDER, createdAt: 0 },
    packagingSkus: [{ id: 1, skuId: bag.skuId ?? '', reviewState: 'APPROVED', itemData: {} }],
  };
  await page.clock.install();
  await logInAs('picker');
  pod.answers = [{ path: '*reviewOrder*', drop: 'request', times: 3 }];
  await openPackaging(page, ORDER);
  await expect(page.getByText('Failed to fetch review status')).toBeVisible();
  await poll(page);
  await expect(page.getByText('Removal approved by manager')).toBeVisible();
});

test('a bag counts only once the store has given it to the order', async ({ page, pod, logInAs, scan }) => {
  recommend(pod, ORDER, 'reusable');
  await page.clock.install();
  await logInAs('picker');
  await openPackaging(page, ORDER);

  await openMenu(page);
  await page.getByText('Enter QR Code Manually').click();
  await typeCode(page, COMPOSTABLE);
  await expect(page.getByText('You scanned a packaging that is not included in this order')).toBeVisible();
  await understood(page);

  await scan(bagCode('reusable', 404));
  await expect(page.getByText('Bag not scanned on return')).toBeVisible();
  // Checked without waiting: after a while the notice would go by itself.
  expect(await page.getByText('Packaging Scanned').count()).toBe(0);
  await understood(page);
  pod.answers = [{ path: '*issueAsset', drop: 'answer' }];
  await scan(REUSABLE);
  await expect(page.getByText('Failed to fetch Pick Asset API. Please try again!')).toBeVisible();
  await expect(undo(page)).toHaveCount(0);

  await page.getByRole('button', { name: 'Restart scanner' }).click();
  await stopClockAtAnswer(page, /issueAsset/, () => scan(REUSABLE));
  await page.getByRole('button', { name: 'Close' }).click();
  await page.clock.resume();
  await expect(confirm(page)).toBeEnabled();
  await scan(REUSABLE.toLowerCase());
  await expect(page.getByText('Bag QR already scanned')).toBeVisible();
  await understood(page);

  const answer = await holdUp(page, /returnAsset/, () => undo(page).click());
  await expect(undo(page)).toBeDisabled();
  await expect(confirm(page)).toBeDisabled();
  await answer();
  await expect(undo(page)).toHaveCount(0);
  expect(pod.state.bags.issued[REUSABLE]).toBeUndefined();
});

test('an order for compostable bags asks for nothing else', async ({ page, pod, logInAs }) => {
  recommend(pod, ORDER, 'medium');
  await logInAs('picker');
  await openPackaging(page, ORDER);
  await expect(page.getByText('Scan Compostable Bag QR code')).toBeVisible();
  await expect(confirm(page)).toBeHidden();
  await page.getByText('Scanning Issue?').click();
  await typeCode(page, ` ${COMPOSTABLE} `);
  await confirm(page).click();
  await expect.poll(() => packedCodes(pod, ORDER)).toEqual([COMPOSTABLE]);
});
