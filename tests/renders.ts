import path from 'node:path';
import type { Page } from 'playwright';

declare global {
  interface Window {
    /** Every component drawn since the list was emptied, as the text of the order card or view it belongs to. */
    drawn: string[];
  }
}

/** Makes the page keep track of what React draws. Call it before the app opens. */
export const watchRenders = (page: Page) =>
  page.addInitScript({ path: path.join(__dirname, 'renderWatcher.js') });

/** What is drawn while something happens. */
export async function drawnDuring(page: Page, happen: () => Promise<unknown>) {
  await page.evaluate(() => {
    window.drawn = [];
  });
  await happen();
  return page.evaluate(() => window.drawn);
}
