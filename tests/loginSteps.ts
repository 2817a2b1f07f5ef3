import type { Page } from 'playwright/test';
import { frontButton } from './steps';

export const OTP = '123456';

/** The screens below an open one keep their own button. */
export const continueButton = (page: Page) => frontButton(page, 'CONTINUE');
export const goOn = (page: Page) => continueButton(page).click();

export async function enterPhone(page: Page, phone: string) {
  await page.getByLabel('Mobile Number').fill(phone);
  await goOn(page);
}

export async function enterOtp(page: Page, otp = OTP) {
  await page.getByTestId('testOtpContainer').click();
  await page.getByLabel('OTP', { exact: true }).fill(otp);
}

export async function logIn(page: Page, phone: string) {
  await enterPhone(page, phone);
  await enterOtp(page);
  await goOn(page);
}

export async function logOut(page: Page) {
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Logout' }).click();
}
