import type { Browser } from 'playwright';
import { builtApp } from '../../pod/appSource';
import { startPod } from '../../pod/startPod';
import { buildApp } from '../buildApp';
import { type Figure, median, openSlowPage } from './figure';
import { timeShown, watchFor } from './shown';

const ROUNDS = 5;
const LIMIT = 1.5;

async function typicalTime(browser: Browser, address: string, text: string) {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round += 1) {
    const page = await openSlowPage(browser, address);
    await watchFor(page, text);
    await page.goto('/app');
    times.push(await timeShown(page));
    await page.context().close();
  }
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
