import type { Page } from 'playwright/test';
import { expectNotice, untilQuiet } from './waiting';

export const show = (page: Page, code: string) =>
  page.evaluate((text) => window.handheld.camera.show(text), code);

/** Holds a code before the camera until it is read: the camera rests for a second after each. */
export const hold = (page: Page, code: string, shown: string) =>
  expectNotice(page, shown, async () => {
    await show(page, code);
    await untilQuiet(page);
  });
