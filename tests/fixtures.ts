import path from 'node:path';
import { test as base, expect, type Page } from 'playwright/test';
import type {} from '@/platform/handheld.web';
import { builtApp } from '../pod/appSource';
import { browserScript } from '../pod/browserScript';
import type { Pod } from '../pod/pod';
import { type RunningPod, startPod } from '../pod/startPod';
import { saveLogin, type Whose, type WorkerName } from './savedLogin';
import { findLeaks } from './secrets';
import { expectNoWheel, untilQuiet, watchPage } from './waiting';

interface WorkerFixtures {
  /** Build keys that differ from the pod's own. */
  buildKeys: Record<string, string>;
  runningPod: RunningPod;
}

interface Options {
  /** Requests that the pod may refuse in this journey, by its note. */
  expectedRefusals: RegExp[];
  /** What the page may report as an error. */
  expectedErrors: RegExp[];
}

/** What a worker does with a handheld, besides touching its display. */
interface Handheld {
  openApp: () => Promise<void>;
  /** Opens the app with a login that is saved already. */
  logInAs: (name: WorkerName) => Promise<void>;
  /** Scans as soon as the app is quiet and takes scans. */
  scan: (text: string) => Promise<void>;
  /** Presses the back key once the app is quiet: some screens ignore the key while a request runs. */
  back: () => Promise<void>;
}

interface Fixtures extends Options, Handheld {
  /** The store's back end, fresh for each journey: read and change its `state` directly. */
  pod: Pod;
  /**
   * The handheld of a second worker in the same store. `colleague.logInAs('picker')` logs in another picker than
   * `logInAs('picker')`, and so for each role.
   */
  colleague: Handheld & { page: Page };
}

/** The browser reports every failed request as an error. Those are judged by the pod's notes instead. */
const FAILED_LOAD = /^Failed to load resource/;

function watchErrors(page: Page) {
  const errors: string[] = [];
  page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
  page.on('console', (message) => {
    if (message.type() === 'error' && !FAILED_LOAD.test(message.text())) errors.push(message.text());
  });
  return errors;
}

const unexpected = (found: string[], expected: RegExp[]) =>
  found.filter((text) => !expected.some((pattern) => pattern.test(text)));

/** Whatever a worker does in this page, it reports no error, and no secret leaves the app. */
async function watched(page: Page, pod: Pod, expectedErrors: RegExp[], use: (page: Page) => Promise<void>) {
  const errors = watchErrors(page);
  await watchPage(page, pod);
  await page.addInitScript({ content: browserScript(path.join(__dirname, 'androidView.ts')) });
  await use(page);
  expect(unexpected(errors, expectedErrors), 'errors in the page').toEqual([]);
  if (page.url().startsWith('http')) expect(await findLeaks(page), 'secrets that left the app').toEqual([]);
}

const handheldOf = (page: Page, pod: Pod, whose: Whose = 'worker'): Handheld => ({
  async openApp() {
    await page.goto('/app');
  },
  async logInAs(name) {
    await saveLogin(page, pod, name, whose);
    await page.goto('/app');
  },
  async scan(text) {
    await untilQuiet(page);
    await expectNoWheel(page);
    await expect
      .poll(() => page.evaluate((scanned) => window.handheld.scan(scanned), text), {
        message: `the app takes the scan ${text}`,
      })
      .toBe(true);
  },
  async back() {
    await untilQuiet(page);
    await page.evaluate(() => window.handheld.back());
  },
});

export const test = base.extend<Fixtures, WorkerFixtures>({
  expectedRefusals: [[], { option: true }],
  expectedErrors: [[], { option: true }],

  launchOptions: [
    async ({ playwright: _ }, use) => use({ executablePath: process.env.CHROMIUM_PATH }),
    { scope: 'worker' },
  ],

  buildKeys: [{}, { option: true, scope: 'worker' }],

  runningPod: [
    async ({ buildKeys }, use) => {
      const running = await startPod({ app: builtApp(process.env.APP_BUILD ?? ''), keys: buildKeys });
      await use(running);
      await running.stop();
    },
    { scope: 'worker' },
  ],

  baseURL: async ({ runningPod }, use) => use(runningPod.address),

  pod: async ({ runningPod: { pod }, expectedRefusals }, use) => {
    pod.reset();
    await use(pod);
    const notes = pod.requests.flatMap(({ method, path, note }) =>
      note ? [`${method} ${path}: ${note}`] : [],
    );
    expect(unexpected(notes, expectedRefusals), 'requests that break the protocol').toEqual([]);
  },

  // Every journey that opens a page is held to the protocol, so the page needs the pod.
  page: async ({ page, pod, expectedErrors }, use) => watched(page, pod, expectedErrors, use),

  openApp: async ({ page, pod }, use) => use(handheldOf(page, pod).openApp),
  logInAs: async ({ page, pod }, use) => use(handheldOf(page, pod).logInAs),
  scan: async ({ page, pod }, use) => use(handheldOf(page, pod).scan),
  back: async ({ page, pod }, use) => use(handheldOf(page, pod).back),

  colleague: async ({ browser, pod, expectedErrors }, use) => {
    const context = await browser.newContext();
    await watched(await context.newPage(), pod, expectedErrors, (page) =>
      use({ page, ...handheldOf(page, pod, 'colleague') }),
    );
    await context.close();
  },
});

export { expect };
