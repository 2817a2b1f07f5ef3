import { expect } from 'playwright/test';
import { type App, frontButton } from './steps';

export const OTP = '123456';

/** The screens below an open one keep their own button. */
export const continueButton = (page: App) => frontButton(page, 'CONTINUE');
export const goOn = (page: App) => continueButton(page).click();

export async function enterPhone(page: App, phone: string) {
  const field = page.getByLabel('Mobile Number');
  // Half a second after the last digit the keyboard closes. What a journey types at that moment can get lost.
  await expect
    .poll(async () => {
      await field.fill(phone);
      return field.inputValue();
    })
    .toBe(phone);
  await goOn(page);
}

export async function enterOtp(page: App, otp = OTP) {
  await page.getByTestId('testOtpContainer').click();
  await page.getByLabel('OTP', { exact: true }).fill(otp);
}

export async function logIn(page: App, phone: string) {
  await enterPhone(page, phone);
  await enterOtp(page);
  await goOn(page);
}

export async function logOut(page: App) {
  await frontButton(page, 'Menu').click();
  await page.getByRole('button', { name: 'Logout' }).click();
}
