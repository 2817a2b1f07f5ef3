import type { Page } from 'playwright/test';
import { expect, test } from './fixtures';
import { barcodeOf, button, frontButton, pressTwice, sent } from './steps';
import { expectNotice } from './waiting';

async function openOrder(page: Page, group: string, orderId: string) {
  await page.getByText(group).click();
  await page.getByText(orderId).click();
  await expect(page.getByText('Order Summary')).toBeVisible();
}

test('a vendor’s bill is confirmed with its amount, and its number corrected afterwards', async ({
  page,
  pod,
  logInAs,
}) => {
  const ORDER = '412010';
  await logInAs('picker');
  await openOrder(page, 'Bill Confirmation', ORDER);
  await expect(page.getByText('Bill Images')).toBeVisible();
  await button(page, 'Confirm Bill').click();
  const confirm = frontButton(page, 'Confirm Bill');
  await confirm.click();
  const amount = page.getByPlaceholder('Bill Amount');
  await amount.fill('25o');
  await confirm.click();
  await expect(page.getByText('Something went wrong!')).toBeVisible();
  expect(sent(pod, '/confirm-bill')).toHaveLength(0);

  await amount.fill('250,5');
  // The worker scans the bill while the amount still has the focus.
  await amount.fill(`250,5${barcodeOf('Honey')}`);
  await page.getByPlaceholder('Bill Number').fill('48213');
  pod.answers.push({ path: '*/confirm-bill', status: 500, body: { message: 'The vendor is closed' } });
  await confirm.click();
  await expect(page.getByText('The vendor is closed')).toBeVisible();
  await pressTwice(confirm, /confirm-bill/);
  await expect(page.getByText('₹250.50')).toHaveCount(2);
  await expect(page.getByText('Bill No: 48213')).toBeVisible();
  await expect(page.getByText('Bill Images')).toBeHidden();
  expect(sent(pod, '/confirm-bill')).toHaveLength(2);

  await button(page, 'EDIT').click();
  await page.getByPlaceholder('Add New Bill Number').fill('48214');
  pod.answers = [{ path: `*/job/${ORDER}`, status: 500 }];
  await button(page, 'SAVE BILL').click();
  await expect(page.getByText('Bill No: 48214')).toBeVisible();
});

test('an order leaves with the delivery partner whose OTP is right', async ({ page, pod, logInAs }) => {
  const ORDER = '412011';
  await logInAs('picker');
  await openOrder(page, 'Ready For Delivery', ORDER);
  await button(page, 'Enter OTP to Confirm Pickup').click();
  const otp = page.getByLabel('OTP', { exact: true });
  await otp.fill('9999');
  await button(page, 'Confirm pickup').click();
  await expect(page.getByText('Something went wrong!')).toBeVisible();
  await otp.fill('1234');
  await button(page, 'Confirm pickup').click();
  await expectNotice(page, `Order ${ORDER} is marked "Picked Up"`);
  await expect(page.getByText('New Orders')).toBeVisible();
  expect(pod.state.orders.byId[ORDER]?.state).toBe('DELIVERED');
});
