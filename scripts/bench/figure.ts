import type { Browser, Page } from 'playwright';
import type { RunningPod } from '../../pod/startPod';

/** The handheld is a cheap phone: Chromium runs this many times slower. */
const SLOWED = 6;

export interface Bench {
  browser: Browser;
  running: RunningPod;
}

/** One line of the bench. */
export interface Figure {
  title: string;
  /** The value as text, and whether it is within its limit. */
  measure: (bench: Bench) => Promise<{ value: string; isGood: boolean }>;
}

/** A fresh phone-sized page, slowed down. */
export async function openSlowPage(browser: Browser, baseURL: string): Promise<Page> {
  const context = await browser.newContext({ baseURL, viewport: { width: 360, height: 720 } });
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  return page;
}

export const median = (values: number[]) =>
  values.toSorted((one, other) => one - other)[Math.floor(values.length / 2)] ?? Number.NaN;
