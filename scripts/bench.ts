import { chromium } from 'playwright';
import { builtApp } from '../pod/appSource';
import { startPod } from '../pod/startPod';
import { bundleSize } from './bench/bundleSize';
import type { Figure } from './bench/figure';
import { longList, longQcJob } from './bench/longList';
import { changedOrder, orderList } from './bench/orders';
import { idlePolls, memory } from './bench/polls';
import { scans } from './bench/scans';
import { startTime } from './bench/startTime';
import { buildApp } from './buildApp';
import { findChromium } from './chromium';

const FIGURES: Figure[] = [
  startTime,
  scans,
  longList,
  longQcJob,
  orderList,
  idlePolls,
  changedOrder,
  memory,
  bundleSize,
];

/** Measures how the app does on a cheap phone, a line a figure. The times mean something on an idle machine only. */
export async function main() {
  const running = await startPod({ app: builtApp(await buildApp()) });
  const browser = await chromium.launch({ executablePath: findChromium() });
  for (const { title, measure } of FIGURES) {
    const { value, isGood } = await measure({ browser, running });
    console.log(`${isGood ? '✓' : '✗'} ${title}: ${value}`);
    if (!isGood) process.exitCode = 1;
  }
  await browser.close();
  await running.stop();
}
