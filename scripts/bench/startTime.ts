import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { type BrowserContext, chromium } from 'playwright';
import { builtApp } from '../../pod/appSource';
import { startPod } from '../../pod/startPod';
import { buildApp } from '../buildApp';
import { findChromium } from '../chromium';
import { type Figure, median } from './figure';
import { timeShown, watchFor } from './shown';

const ROUNDS = 9;
/** A handheld runs compiled bytecode. So does Chromium once it has loaded a script a few times. */
const WARM_UPS = 3;
/**
 * The most work that the start may take, as a multiple of the empty app's. It is a little above what an idle
 * machine measures, so that a slower start is noticed.
 */
const LIMIT = 2.1;

/** How long the main thread was busy until the first screen was painted, in ms. */
async function busyTime(context: BrowserContext, address: string, text: string) {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  await watchFor(page, text);
  await page.goto(`${address}/app`);
  await timeShown(page);
  const { metrics } = await session.send('Performance.getMetrics');
  await page.close();
  const secondsOf = (metric: string) => metrics.find(({ name }) => name === metric)?.value ?? Number.NaN;
  return (secondsOf('TaskDuration') - secondsOf('DevToolsCommandDuration')) * 1000;
}

export const startTime: Figure = {
  title: 'Start to the phone-number screen',
  measure: async ({ running }) => {
    const empty = await startPod({ app: builtApp(await buildApp({ EMPTY_APP: 'true' })) });
    const profile = mkdtempSync(path.join(tmpdir(), 'pod-bench-'));
    const context = await chromium.launchPersistentContext(profile, {
      executablePath: findChromium(),
      viewport: { width: 360, height: 720 },
    });
    const least: number[] = [];
    const times: number[] = [];
    // In turns, so that whatever else the machine does slows both.
    for (let round = 0; round < WARM_UPS + ROUNDS; round += 1) {
      least.push(await busyTime(context, empty.address, 'Nothing here'));
      times.push(await busyTime(context, running.address, 'Get Started'));
    }
    await context.close();
    await empty.stop();
    rmSync(profile, { recursive: true, force: true });
    const [floor, time] = [median(least.slice(WARM_UPS)), median(times.slice(WARM_UPS))];
    const ratio = time / floor;
    return {
      value: `${Math.round(time)} ms of work, ${ratio.toFixed(2)} times an empty app's (at most ${LIMIT})`,
      isGood: ratio <= LIMIT,
    };
  },
};
