import type { Page, Request, Route } from 'playwright/test';
import type { Pod } from '../pod/pod';
import { passTime } from './steps';
import { excuse } from './waiting';

export type Trouble = 'refused' | 'request lost' | 'answer lost' | 'answer late' | 'app ended';

const kindOf = (request: Request) =>
  `${request.method()} ${new URL(request.url()).pathname.replace(/\/[^/]*\d{3}[^/]*/g, '/:id')}`;

const excuseAnswer = (page: Page, request: Request) =>
  excuse(page, (address) => new URL(address).href === request.url());

const isOfPod = (kind: string) => /^\w+ \/(pictures|pod)\//.test(kind);

/** Every kind of request meets with trouble at its first try. */
export async function makeTrouble(page: Page, pod: Pod, trouble: Trouble) {
  const met = new Set<string>();
  /** Requests that the app repeats by itself. They fail until it has given up. */
  const repeated = new Set<string>();
  let late: (() => Promise<void>)[] = [];
  let cutOff: Promise<() => void> | undefined;

  const meet: Record<Trouble, (route: Route, request: Request) => unknown> = {
    refused: (route) =>
      route.fulfill({ status: 500, body: 'down', headers: { 'access-control-allow-origin': '*' } }),
    'request lost': (route) => route.abort(),
    'answer lost': async (route) => {
      await route.fetch();
      await route.abort();
    },
    'answer late': (route, request) => {
      const expectAnew = excuseAnswer(page, request);
      late.push(async () => {
        await route.continue();
        await request.response();
        expectAnew();
      });
    },
    'app ended': (route, request) => {
      if (request.method() === 'GET') return route.continue();
      const expectAnew = excuseAnswer(page, request);
      cutOff = route.fetch().then(() => expectAnew);
    },
  };

  await page.route(`${pod.address}/**`, (route, request) => {
    const kind = kindOf(request);
    if (isOfPod(kind) || (met.has(kind) && !repeated.has(kind))) return route.continue();
    met.add(kind);
    if (/^(GET|PUT|DELETE)/.test(kind) && !/late|ended/.test(trouble)) repeated.add(kind);
    return meet[trouble](route, request);
  });

  return {
    /** The app has given up: from now on the same requests succeed. */
    relent: () => repeated.clear(),
    /** Late answers come after three seconds, in which the worker tries `again`. */
    bringLate: async (again: () => Promise<void>) => {
      const coming = late;
      late = [];
      if (coming.length === 0) return false;
      await passTime(page, 1000);
      await again();
      await passTime(page, 2000);
      for (const arrive of coming) await arrive();
      return true;
    },
    /** Ends the app, if a change was carried out and its answer is still on the way. */
    endApp: async (end: () => Promise<void>) => {
      const expectAnew = await cutOff;
      cutOff = undefined;
      if (!expectAnew) return false;
      await end();
      expectAnew();
      return true;
    },
  };
}

export type NetworkTrouble = Awaited<ReturnType<typeof makeTrouble>>;
