import type { Browser } from 'playwright';
import { builtApp } from '../../pod/appSource';
import { startPod } from '../../pod/startPod';
import { buildApp } from '../buildApp';
import { type Figure, median, openSlowPage } from './figure';

const ROUNDS = 5;
const LIMIT = 1.5;

declare global {
  interface Window {
    /** When the awaited text was painted, in ms since the page was asked for. */
    shownAt?: number;
  }
}

/** Milliseconds from the request for the page until the text is painted. */
async function timeUntilShown(browser: Browser, address: string, text: string) {
  const page = await openSlowPage(browser);
  await page.addInitScript((awaited) => {
    const observer = new MutationObserver(() => {
      if (!document.getElementById('root')?.textContent?.includes(awaited)) return;
      observer.disconnect();
      requestAnimationFrame(() => requestAnimationFrame(() => (window.shownAt = performance.now())));
    });
    observer.observe(document, { childList: true, subtree: true, characterData: true });
  }, text);
  await page.goto(`${address}/app`);
  const shown = await page.waitForFunction(() => window.shownAt);
  const time = await shown.jsonValue();
  await page.context().close();
  return time ?? Number.NaN;
}

async function typicalTime(browser: Browser, address: string, text: string) {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) times.push(await timeUntilShown(browser, address, text));
  return median(times);
}

export const startTime: Figure = {
  title: 'Start to the phone-number screen',
  measure: async ({ browser, running }) => {
    const empty = await startPod({ app: builtApp(await buildApp({ EMPTY_APP: 'true' })) });
    const least = await typicalTime(browser, empty.address, 'Nothing here');
    const time = await typicalTime(browser, running.address, 'Get Started');
    await empty.stop();
    const ratio = time / least;
    return {
      value: `${Math.round(time)} ms, ${ratio.toFixed(2)} times an empty app (at most ${LIMIT})`,
      isGood: ratio <= LIMIT,
    };
  },
};
