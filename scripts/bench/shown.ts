import type { Page } from 'playwright';

declare global {
  interface Window {
    /** When the awaited text was painted, in ms since the page was asked for. */
    shownAt?: number;
  }
}

/** Notes when the app first shows a text. Must run before the page loads. */
export const watchFor = (page: Page, text: string) =>
  page.addInitScript((awaited) => {
    const observer = new MutationObserver(() => {
      if (!document.getElementById('root')?.textContent?.includes(awaited)) return;
      observer.disconnect();
      requestAnimationFrame(() =>
        requestAnimationFrame(() => {
          window.shownAt = performance.now();
        }),
      );
    });
    observer.observe(document, { childList: true, subtree: true, characterData: true });
  }, text);

export async function timeShown(page: Page): Promise<number> {
  const shown = await page.waitForFunction(() => window.shownAt);
  return (await shown.jsonValue()) ?? Number.NaN;
}
