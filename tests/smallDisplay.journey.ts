import type { Locator } from 'playwright/test';
import { expect, test } from './fixtures';
import { openJob } from './itemQcSteps';
import { labelFor, openOrder } from './pickingSteps';
import { barcodeOf, beginTask, button, hosted, labelOf, openCafeOrder, text } from './steps';
import { untilQuiet } from './waiting';

/** Four inches, less the system's bars. */
test.use({ viewport: { width: 320, height: 485 } });

/** Whole, and with nothing over it, without anybody scrolling. */
async function expectSeen(part: Locator) {
  await expect(part).toBeInViewport({ ratio: 0.99 });
  const isFree = () =>
    part.evaluate((element) => {
      const { left, width, top, bottom } = element.getBoundingClientRect();
      const met = [top + 2, bottom - 2].map((y) => document.elementFromPoint(left + width / 2, y));
      return met.every((one) => one && (element.contains(one) || one.contains(element)));
    });
  await expect.poll(isFree, { message: `${part} lies free` }).toBe(true);
}

test('a picker sees how many units he scans and puts back, why a bill waits, and what he types', async ({
  page,
  pod,
  openApp,
  logInAs,
  scan,
}) => {
  const [item] = pod.state.orders.byId['412001']?.orderData?.[0]?.items ?? [];
  if (item) item.name = 'Full Cream Milk, pasteurised and homogenised, in a glass bottle';
  // No other date and time take more room on an order's card.
  const widest = new Date(2035, 4, 30, 10).getTime();
  for (const order of Object.values(pod.state.orders.byId)) order.orderJobCreateTime = widest;
  await logInAs('picker');
  await openOrder(page, 'New Orders', '412001');
  await page.getByTestId('ACK_ORDER_CTA').click();
  await expect(page.getByTestId('ACK_ORDER_CTA')).toBeHidden();
  await scan(labelFor('Full Cream Milk'));
  await expectSeen(page.getByText('1 / 2 Qty'));
  await page.getByTestId('QUANTITY_CONFIRMATION_HEADER').click();
  const milk = page.getByTestId('item-card-body').filter({ hasText: 'Full Cream Milk', visible: true });
  await milk.getByTestId('LOCATION_ITEM_LIST_DROPDOWN').click();
  await text(page, 'Report Issue').click();
  await page.getByTestId('REMOVE_ITEM_CTA').click();
  await expectSeen(text(page, 'x 2').last());

  await openApp();
  await openOrder(page, 'Billing in Progress', '412008');
  await expect(button(page, 'PRINT BILL')).toBeDisabled();
  await expectSeen(page.getByText('ADD / REMOVE EXTRA BAG'));

  await openApp();
  await expect(page.getByText('New Orders')).toBeVisible();
  await openCafeOrder(page, '412008');
  await hosted(page).getByRole('button', { name: 'Pigeon hole' }).click();
  await page.getByRole('button', { name: 'SCAN THE PIGEON HOLE' }).dblclick();
  await page.getByText('Scanning Issues?').click();
  await button(page, 'ENTER MANUALLY').click();
  await page.getByRole('radio', { name: 'Other issues' }).click();
  await button(page, 'ENTER MANUALLY').click();
  const code = (await page.getByText(/^\d{4}$/).textContent()) ?? '';
  for (const key of [...code, '0', '4', '2']) await page.getByLabel(key, { exact: true }).click();
  await expectSeen(page.getByTestId('InputTextComponentInputField'));
});

test('a loader sees where he enters what he has counted of a batch', async ({ page, pod, logInAs }) => {
  beginTask(pod, 'T-5034-1');
  await logInAs('loader');
  await page.getByRole('button', { name: /resume/i }).click();
  const batch = page.getByRole('button', { name: /20\d\d/ }).first();
  await batch.click();
  await button(page, 'OKAY, GOT IT').click();
  await untilQuiet(page);
  await expectSeen(page.getByLabel('Accepted units'));
});

test('a loader sees at which bin an item goes on', async ({ page, logInAs, scan }) => {
  await logInAs('loader');
  await page.getByRole('button', { name: /^INWARDING Green Valley Dairy/ }).click();
  await scan(barcodeOf('Full Cream Milk'));
  await scan(labelOf('A-01-01'));
  await page.getByTestId('input-screen-received-input').fill('15');
  await button(page, 'Next Location').click();
  await expectSeen(page.getByTestId('inwarding-location-list-main').getByRole('heading').last());
  await expectSeen(text(page, 'Scan location QR code'));
});

test('a manager sees the question that the photo of a purchase return waits for', async ({
  page,
  logInAs,
}) => {
  await logInAs('manager');
  await openJob(page, 'Cedar Hill Traders');
  await button(page, 'Print PR To Complete GRN').click();
  await expect(button(page, 'NEXT: TAKE PHOTO OF PR')).toBeDisabled();
  await expectSeen(page.getByRole('radio', { name: 'PR is signed', exact: true }));
});
