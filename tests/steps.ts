import type { FrameLocator, Locator, Page } from 'playwright/test';
import type { PushMessageRecord } from '@/platform/pushMessages';
import type { Method } from '../pod/domain';
import type { Pod } from '../pod/pod';
import { binAt } from '../pod/store/locations';
import { productNamed } from '../pod/store/products';
import { unitsOn } from '../pod/store/racks';
import { expect } from './fixtures';

// What journeys of every role do. The steps of one flow lie in a file named after it, such as `pickingSteps.ts`.

/** The app by itself, or in its frame on the handheld page. */
export type App = Page | FrameLocator;

export const button = (page: App, name: string) => page.getByRole('button', { name, exact: true });

/** The screens below an open one keep buttons of the same name. */
export const frontButton = (page: App, name: string) => button(page, name).last();

export const text = (page: Page, content: string) =>
  page.getByText(content, { exact: true }).filter({ visible: true });

/** The page in the app's web view. */
export const hosted = (page: Page) => page.frameLocator('iframe[title=Page]');

export const barcodeOf = (name: string) => productNamed(name).barcode;
export const labelOf = (locationId: string) => binAt(locationId).qrCode;

/** The stock of an item at a location; none where it has no place. */
export const unitsAt = (pod: Pod, name: string, locationId: string) =>
  (pod.state.racks.shelves[productNamed(name).skuId] ?? [])
    .filter((shelf) => shelf.locationId === locationId)
    .reduce((total, shelf) => total + unitsOn(shelf), 0);

/** The requests that the pod has answered, by the end of their path or by a pattern for it. */
export const sent = (pod: Pod, path: string | RegExp, method?: Method) =>
  pod.requests.filter(
    (request) =>
      (typeof path === 'string' ? request.path.endsWith(path) : path.test(request.path)) &&
      (!method || request.method === method),
  );

/** Lets something happen in the store. Gives the push message that tells of it, which is not delivered yet. */
export async function happen(page: Page, name: string): Promise<PushMessageRecord> {
  const answer = await page.request.post('/pod/happenings', { data: { name } });
  await expect(answer).toBeOK();
  return (await answer.json()).push;
}

export const push = (page: Page, message: PushMessageRecord) =>
  page.evaluate((delivered) => window.handheld.push(delivered), message);

/** A cafe order opens in the web picker from its notification. */
export async function openCafeOrder(page: Page, orderId: string) {
  const notification = JSON.stringify({ title: 'Cafe order', body: 'Start now' });
  // In one go: the tap takes the last notification, and the home may announce a new order at any time.
  const isTapped = await page.evaluate(
    async (data) => {
      await window.handheld.push({ data });
      return window.handheld.tapNotification();
    },
    { order_id: `${orderId}¦CAFE_ORDER`, notification },
  );
  expect(isTapped, 'the order is announced').toBe(true);
}

export async function takePhoto(page: Page, photo: { sizeKb?: number; error?: string } = {}) {
  await page.evaluate((next) => window.handheld.camera.next(next), photo);
  await button(page, 'Take photo').click();
}

/** From here on the page's time moves only when the journey moves it, however long the machine takes. */
export async function stopClock(page: Page) {
  const now = await page.evaluate(() => Date.now());
  // A running clock would be past any moment that is named to it, and refuses to go back.
  await page.clock.setFixedTime(now);
  await page.clock.pauseAt(now);
  await page.clock.setSystemTime(now);
}

/** A field as a restart would find it. The app saves a moment after it shows a change. */
export const savedField = (page: Page, record: string, field: string) =>
  page.evaluate(
    (at) => JSON.parse(JSON.parse(localStorage.getItem(`persist:${at.record}`) ?? '{}')[at.field] ?? 'null'),
    { record, field },
  );

/** Keeps the request that `act` causes on its way. What it gives lets it through, and ends once the app has the answer. */
export async function holdUp(page: Page, address: RegExp, act: () => Promise<void>, body?: object) {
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
  const sent = page.waitForRequest(address);
  await act();
  const request = await sent;
  return async () => {
    release();
    await (await request.response())?.finished();
    await page.evaluate(
      () => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))),
    );
  };
}

/** The toast with this text is in sight, wholly above the control. */
export async function expectToastAbove(page: Page, text: string, control: Locator) {
  const toast = page.getByRole('alert').filter({ hasText: text });
  await expect(toast).toBeInViewport({ ratio: 1 });
  // A sheet that still slides in is below every toast.
  await expect(control).toBeInViewport({ ratio: 1 });
  await expect(async () => {
    const [bar, below] = await Promise.all([toast.boundingBox(), control.boundingBox()]);
    expect(bar && below && below.y - (bar.y + bar.height)).toBeGreaterThan(0);
  }).toPass({ timeout: 5000 });
}

/** Lets a toast outlast a journey of many steps on a busy machine. Call it before the app opens. */
export const keepToasts = (page: Page) =>
  page.addInitScript(() => {
    const TOAST_MS = 10_000;
    const { setTimeout: start } = window;
    Object.assign(window, {
      setTimeout: (run: TimerHandler, ms?: number, ...values: unknown[]) =>
        start(run, ms === TOAST_MS ? 12 * TOAST_MS : ms, ...values),
    });
  });

/** No spinner is left. A screen holds the back key while its request runs. */
export const untilIdle = (page: Page) => expect(page.getByRole('progressbar')).toHaveCount(0);

/** The training SDK's announcement is the last news of the start. */
export const untilAnnounced = (page: Page) =>
  page.waitForFunction(() =>
    JSON.stringify(window.handheld.records).includes('mavlo_sdk_announcement_details'),
  );
