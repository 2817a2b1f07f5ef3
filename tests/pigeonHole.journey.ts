import type { Page } from 'playwright/test';
import type { Pod } from '../pod/pod';
import { expect, test } from './fixtures';
import {
  button,
  expectToastAbove,
  hosted,
  keepToasts,
  openCafeOrder,
  openFromMenu,
  pressTwice,
  savedField,
  sent,
} from './steps';
import { holdUp, untilQuiet } from './waiting';

const ORDER = '412008';

const home = (page: Page) => page.getByText('New Orders');
const scanPrompt = (page: Page) => page.getByText('Scan Pigeon Hole QR Code');
const markReady = (page: Page) => page.getByRole('button', { name: 'MARK READY FOR DELIVERY' });
const place = (page: Page) => page.getByRole('button', { name: 'PLACE ITEMS' });

const pigeonHoleOf = (pod: Pod) => pod.state.orders.byId[ORDER]?.pigeonHole?.pigeonHoleNumber;
const marks = (pod: Pod) => sent(pod, '/delivery-ready');

/** The web picker hands a finished order over to the app. */
async function openPigeonHole(page: Page) {
  await expect(home(page)).toBeVisible();
  await openCafeOrder(page, ORDER);
  await hosted(page).getByRole('button', { name: 'Pigeon hole' }).click();
}

const passOnboarding = (page: Page) => page.getByRole('button', { name: 'SCAN THE PIGEON HOLE' }).dblclick();

async function press(page: Page, keys: string[]) {
  for (const key of keys) await page.getByLabel(key, { exact: true }).click();
}

test('a picker learns about pigeon holes, scans an empty one and marks the order ready once', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('picker');
  await openPigeonHole(page);
  await expect(page.getByText('How to place items')).toBeVisible();
  await back();
  await passOnboarding(page);
  await expect(scanPrompt(page)).toBeVisible();

  await scan('PH-007');
  await expect(page.getByText('Invalid QR code scanned')).toBeVisible();
  await back();
  await scan('14');
  const refuse = await holdUp(page, /delivery-ready/, () => markReady(page).click());
  await scan('21');
  await untilQuiet(page);
  await expect(page.getByText('Item placed in pigeon hole 14')).toBeVisible();
  await page.getByTestId('MFR_BOTTOM_SHEET_BODY').click();
  await page.getByText('Scanning Issues?').click();
  await expect(page.getByRole('button', { name: 'ENTER MANUALLY' })).toBeHidden();
  await refuse();
  await expect(page.getByText('Order 412011 lies in pigeon hole 14')).toBeVisible();

  await scan(' 21 ');
  await expect(page.getByText('Item placed in pigeon hole 21')).toBeVisible();
  await pressTwice(markReady(page), /delivery-ready/);
  await expect(home(page)).toBeVisible();
  expect(pigeonHoleOf(pod)).toBe('21');
  expect(marks(pod)).toHaveLength(2);

  await expect.poll(() => savedField(page, 'handover_slot', 'onboardingShownCount')).toBe(1);
});

test('a number that cannot be scanned is typed after a code, and kept while the network is lost', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  await logInAs('picker');
  await openPigeonHole(page);
  await passOnboarding(page);
  await page.getByText('Scanning Issues?').click();
  const enterManually = page.getByRole('button', { name: 'ENTER MANUALLY' });
  await enterManually.click();
  await page.getByRole('radio', { name: 'Other issues' }).click();
  await enterManually.click();

  const code = (await page.getByText(/^\d{4}$/).textContent()) ?? '';
  const wrongCode = [...code].map((digit) => String((Number(digit) + 1) % 10));
  const error = page.getByText('Please enter the correct number');
  await press(page, [...wrongCode, 'Enter']);
  await expect(error).toBeVisible();
  await expect(place(page)).toBeDisabled();
  await page.getByTestId('testOtpContainer').click();
  await press(page, ['Delete']);
  await expect(error).toBeHidden();
  // The right code leads on to the number, which has three digits.
  await press(page, [...code, '0', '4', '2', '7', 'Enter']);
  await place(page).click();
  await expect(page.getByText('Item placed in pigeon hole 042')).toBeVisible();

  await page.evaluate(() => window.handheld.offline(true));
  await markReady(page).click();
  await expectToastAbove(page, 'Something went wrong', page.getByText('Item placed in pigeon hole 042'));
  await page.evaluate(() => window.handheld.offline(false));
  await markReady(page).click();
  await expect(home(page)).toBeVisible();
  expect(pigeonHoleOf(pod)).toBe('042');
  await back();
  await expect(home(page)).toBeVisible();
});

test('a toast leaves free what is to be pressed next: the choices of a sheet, the keypad', async ({
  page,
  logInAs,
  scan,
  back,
}) => {
  await keepToasts(page);
  await logInAs('picker');
  await openPigeonHole(page);
  await passOnboarding(page);
  await scan('14');
  await markReady(page).click();
  const refusal = 'Order 412011 lies in pigeon hole 14';
  await expect(page.getByText(refusal)).toBeVisible();
  await scan('PH-007');
  await expect(page.getByText('Invalid QR code scanned')).toBeVisible();
  await back();

  await page.getByText('Scanning Issues?').click();
  const enterManually = page.getByRole('button', { name: 'ENTER MANUALLY' });
  const reason = page.getByRole('radio', { name: 'Other issues' });
  await reason.click();
  await expectToastAbove(page, refusal, reason);
  await enterManually.click();
  await expectToastAbove(page, refusal, page.getByLabel(/^\d$/).first());
});

test('an order that was cancelled meanwhile leads a manager back to the orders, and from there to the tasks', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('manager');
  await openFromMenu(page, 'Current Orders');
  await openPigeonHole(page);
  await passOnboarding(page);
  const order = pod.state.orders.byId[ORDER];
  if (order) order.state = 'CANCELLED';
  await scan('7');
  await markReady(page).click();
  await page.getByRole('button', { name: 'GO BACK' }).click();
  await expect(home(page)).toBeVisible();
  expect(marks(pod)).toHaveLength(1);
  await back();
  await expect(page.getByText('TASKS TO DO')).toBeVisible();
});

test('an order goes into the pigeon hole that was scanned for it, though another was brought to its own between', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const other = '412018';
  const order = pod.state.orders.byId[ORDER];
  if (order)
    order.metadata = { ...order.metadata, smartPackagingEnabled: false, billGenerationDisabled: true };
  const toPigeonHole = button(page, 'SCAN PIGEON HOLE QR');
  await logInAs('picker');
  await page.getByText('Billing in Progress').click();
  await page.getByTestId('order-job-card-main').filter({ hasText: ORDER }).click();
  await toPigeonHole.click();
  await passOnboarding(page);
  await page.getByText('Scanning Issues?').click();
  await page.getByRole('radio', { name: 'Other issues' }).click();
  await button(page, 'ENTER MANUALLY').click();

  await openCafeOrder(page, other);
  await hosted(page).getByRole('button', { name: 'Pigeon hole' }).click();
  await passOnboarding(page);
  await expect(scanPrompt(page).last()).toBeVisible();
  await back();
  // The other order's page is closed, so the scan can't mark that order.
  await toPigeonHole.click();
  await passOnboarding(page);
  await scan('21');
  await markReady(page).click();
  await expect(home(page)).toBeVisible();
  expect(pigeonHoleOf(pod)).toBe('21');
  expect(pod.state.orders.byId[other]?.state).toBe('PICKED');
});
