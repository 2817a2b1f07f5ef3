import path from 'node:path';
import type { Page } from 'playwright';
import { browserScript } from '../pod/browserScript';
import type {} from './renderWatcher';

/** Makes the page keep track of what React draws. Call it before the app opens. */
export const watchRenders = (page: Page) =>
  page.addInitScript({ content: browserScript(path.join(__dirname, 'renderWatcher.ts')) });

/** What is drawn while something happens. */
export async function drawnDuring(page: Page, happen: () => Promise<unknown>) {
  await page.evaluate(() => {
    window.drawn = [];
  });
  await happen();
  return page.evaluate(() => window.drawn);
}
