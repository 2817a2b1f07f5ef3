import type { Page } from 'playwright/test';
import { bagCode } from '../pod/store/bags';
import { expect, test } from './fixtures';
import { openPackaging, packedCodes, recommend, typeCode } from './packagingSteps';
import { frontButton, passTime, restart, sent, stopClock } from './steps';
import { holdUp } from './waiting';

const ORDER = '412018';
const ICE = bagCode('ice', 1);
const COMPOSTABLE = bagCode('medium', 2);
const GIFTS = [bagCode('gift', 3), bagCode('gift', 4), bagCode('gift', 5)] as const;
const FILLS_UP_MS = 4000;

// The packaging screen stays open below, with buttons of its own.
const undo = (page: Page) => page.getByText(/GFT-/).locator('..').getByRole('button', { name: 'UNDO SCAN' });
const confirm = (page: Page) => frontButton(page, 'Confirm');
const understood = (page: Page) => page.getByText('Okay, got it').click();

test('the gifts of an order go into gift bags after the rest is packed', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await page.clock.install();
  await logInAs('picker');
  await openPackaging(page, ORDER);
  for (const code of [COMPOSTABLE, ICE]) await scan(code);
  await confirm(page).click();
  await expect(page.getByText('Pack ice cream items in this bag')).toBeVisible();
  await confirm(page).click();

  await expect(page.getByText('Scan Gift Bag Unique QR Code')).toBeVisible();
  await scan(bagCode('small', 9));
  await expect(page.getByText('This is a gift bag only order')).toBeVisible();
  await understood(page);
  await scan(GIFTS[0]);
  await expect(undo(page)).toHaveCount(1);
  await undo(page).click();
  await expect(page.getByText('At least 1 gift bag is needed for this order')).toBeVisible();
  await understood(page);
  await page.getByText('Scanning Issue?').last().click();
  await typeCode(page, GIFTS[0].toLowerCase());
  await page.getByText('Scanning Issue?').last().click();
  await typeCode(page, GIFTS[1]);
  await expect(undo(page)).toHaveCount(2);

  // While one bag is being returned, the other already counts as the last one.
  const answer = await holdUp(page, /returnAsset/, () => undo(page).first().click());
  await undo(page).last().click();
  await expect(page.getByText('At least 1 gift bag is needed for this order')).toBeVisible();
  await answer();
  await understood(page);
  await expect(undo(page)).toHaveCount(1);
  expect(pod.state.bags.issued).not.toHaveProperty(GIFTS[0]);

  await stopClock(page);
  await page.getByRole('button', { name: 'Confirm Packaging' }).click();
  await expect(confirm(page)).toBeDisabled();
  await passTime(page, FILLS_UP_MS);
  await page.clock.resume();
  pod.answers = [{ path: '*update-items', drop: 'request' }];
  await confirm(page).click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  const packed = await holdUp(page, /update-items/, () => confirm(page).click());
  await frontButton(page, 'Close').click();
  await page.getByText('Scanning Issue?').last().click();
  expect(await page.getByLabel('Enter QR Code').count(), 'a bag can be typed meanwhile').toBe(0);
  await packed();
  await expect.poll(() => packedCodes(pod, ORDER)).toEqual([COMPOSTABLE, ICE, GIFTS[1]]);
  const printBill = page.getByRole('button', { name: 'PRINT BILL' });
  await expect(printBill).toBeEnabled();

  // The pages for bags and for gift bags open anew over the summary: two steps back lead to it.
  await page.getByText('ADD / REMOVE EXTRA BAG').click();
  await confirm(page).click();
  const reminder = page.getByText('Pack ice cream items in this bag');
  await expect(reminder).toBeVisible();
  await back();
  await expect(reminder).toBeHidden();
  await back();
  await expect(printBill).toBeEnabled();
});

test('an order of gifts alone is packed in gift bags at once', async ({ page, pod, logInAs, scan }) => {
  recommend(pod, ORDER, 'gift');
  await page.clock.install();
  await logInAs('picker');
  await openPackaging(page, ORDER);
  await expect(page.getByText('Scan Gift Bag Unique QR Code')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();

  // Until the store's settings are there, those of the earlier start hold.
  const settle = await holdUp(page, /podConfig/, () => restart(page));
  await openPackaging(page, ORDER);
  await expect(page.getByText('Scan Gift Bag Unique QR Code')).toBeVisible();
  await settle();
  pod.answers = [{ path: '*issueAsset', drop: 'answer' }];
  await scan(GIFTS[0]);
  await expect(page.getByText('Failed to fetch Pick Asset API. Please try again!')).toBeVisible();
  await scan(GIFTS[0]);
  await page.getByRole('button', { name: 'Confirm Packaging' }).click();
  await passTime(page, FILLS_UP_MS);
  await confirm(page).click();
  await expect.poll(() => packedCodes(pod, ORDER)).toEqual([GIFTS[0]]);
});

test('an order that is left before all is done stays to be packed, and goes on from there', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const order = pod.state.orders.byId[ORDER];
  if (order) order.metadata = { ...order.metadata, externalPharmaOrder: true };
  const printBill = page.getByRole('button', { name: 'PRINT BILL' });
  const openOrder = async () => {
    await page.getByText('Billing in Progress').click();
    await page.getByTestId('order-job-card-main').filter({ hasText: ORDER }).click();
    await expect(printBill).toBeDisabled();
    await page.getByText('ADD / REMOVE EXTRA BAG').click();
  };
  const confirmGifts = async () => {
    await confirm(page).click();
    await confirm(page).click();
    await expect(undo(page)).toHaveCount(1);
    await page.getByRole('button', { name: 'Confirm Packaging' }).click();
    await passTime(page, FILLS_UP_MS);
    await confirm(page).click();
  };
  await page.clock.install();
  await logInAs('picker');
  await openOrder();
  for (const code of [COMPOSTABLE, ICE]) await scan(code);
  await confirm(page).click();
  await confirm(page).click();
  await scan(GIFTS[0]);
  await expect(undo(page)).toHaveCount(1);
  await restart(page);

  await openOrder();
  pod.answers = [{ path: '*invoice', drop: 'request' }];
  await confirmGifts();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  for (const screen of ['gift bags', 'other bags']) await test.step(`leave the ${screen}`, back);
  await expect(printBill).toBeDisabled();

  await page.getByText('ADD / REMOVE EXTRA BAG').click();
  await confirmGifts();
  await expect(printBill).toBeEnabled();
  expect(sent(pod, 'issueAsset')).toHaveLength(2);
  expect(sent(pod, 'invoice').at(-1)?.body).toMatchObject({ externalPharmaOrder: true });
});
