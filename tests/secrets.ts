import type { Page } from 'playwright/test';
import { OTP } from '../pod/domains/people';

/** The pod's tokens say which step of the login gave them out. */
const SECRET = new RegExp(`\\b(sms|otp|session)\\.\\d{10}\\.|\\b${OTP}\\b`);

/**
 * Tokens and OTPs in what the app has sent to outside services, or left on the device. A token may stand in the
 * saved login, and in the call to the host's session module.
 */
export async function findLeaks(page: Page) {
  const texts = await page.evaluate(() => [
    ...(window.handheld?.records ?? [])
      .filter(({ to }) => to !== 'SessionModule')
      .map((record) => JSON.stringify(record)),
    ...Object.entries(localStorage).flatMap(([key, text]) => (key === 'AUTH_STORE' ? [] : [key + text])),
  ]);
  return texts.filter((text) => SECRET.test(text));
}
