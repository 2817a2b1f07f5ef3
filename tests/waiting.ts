import path from 'node:path';
import { expect, type Frame, type Page } from 'playwright/test';
import { browserScript } from '../pod/browserScript';
import type { Pod } from '../pod/pod';
import type {} from './pageWatcher';

// How a journey keeps step with the app, however slow the machine or the network is.

/** Requests that a journey delays on purpose: `pod` knows those with `delayMs`, `holds` fits the others. */
const kept = new WeakMap<Page, { pod: Pod; holds: Set<(address: string) => boolean> }>();

export async function watchPage(page: Page, pod: Pod) {
  kept.set(page, { pod, holds: new Set() });
  await page.addInitScript({ content: browserScript(path.join(__dirname, 'pageWatcher.ts')) });
}

function withoutKept(page: Page, awaited: string[]) {
  const { pod, holds = [] } = kept.get(page) ?? {};
  const left = [...awaited];
  const excuseOne = (fits: (address: string) => boolean) => {
    if (left.some(fits)) left.splice(left.findIndex(fits), 1);
  };
  for (const delayed of pod?.delayedPaths() ?? []) excuseOne((address) => address.includes(delayed));
  for (const fits of holds) excuseOne(fits);
  return left;
}

let rounds = 0;

/**
 * Waits until the app has taken the last scan, has heard its hosted page, and has drawn the answers to all
 * its requests, except for those that the journey delays on purpose.
 */
export async function untilQuiet(page: Page) {
  const round = ++rounds;
  const awaited = () => page.evaluate((asked) => window.watcher?.awaited(asked) ?? [], round);
  await expect
    .poll(async () => withoutKept(page, await awaited()), {
      message: 'the app waits for nothing',
      intervals: [20, 50, 100],
    })
    .toEqual([]);
}

/** No loading wheel covers a page that takes scans, unless the journey itself delays a request. */
export async function expectNoWheel(page: Page) {
  const { pod, holds } = kept.get(page) ?? {};
  if (holds?.size || pod?.delayedPaths().length) return;
  await expect(page.getByTestId('loader-view').filter({ visible: true })).toHaveCount(0);
}

/** Keeps `untilQuiet` from waiting for one request that fits, until the returned function is called. */
export function excuse(page: Page, fits: (address: string) => boolean) {
  kept.get(page)?.holds.add(fits);
  return () => void kept.get(page)?.holds.delete(fits);
}

/** Delays the request that `act` causes. The returned function lets it through and waits for the answer. */
export async function holdUp(page: Page, address: RegExp, act: () => Promise<void>, body?: object) {
  // The step before may have a request of its own to that address.
  await untilQuiet(page);
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await page.route(
    address,
    async (route) => {
      await released;
      await (body
        ? route.fulfill({ json: body, headers: { 'access-control-allow-origin': '*' } })
        : route.continue());
    },
    { times: 1 },
  );
  const expectAnew = excuse(page, (sent) => address.test(sent));
  const sent = page.waitForRequest(address);
  await act();
  const request = await sent;
  return async () => {
    release();
    await request.response();
    // The watcher tells when it is read: `finished()` would wait for ever for an answer that breaks off.
    expectAnew();
    await untilQuiet(page);
  };
}

/**
 * Expects that a text was in sight at some time since the last tap or scan. Such a text goes by itself after
 * a few seconds, and a slow journey may look later. `provoke` is repeated until the text was there.
 */
export async function expectNotice(
  app: Page | Frame,
  content: string | RegExp,
  provoke?: () => Promise<void>,
) {
  const shown = async () => {
    await provoke?.();
    return app.evaluate(() => window.watcher.shown());
  };
  await expect
    .poll(shown, { intervals: [50, 100, 250] })
    .toContainEqual(
      typeof content === 'string' ? expect.stringContaining(content) : expect.stringMatching(content),
    );
  await app.evaluate(() => window.watcher.forget());
}
