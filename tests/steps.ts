import type { FrameLocator, Locator, Page } from 'playwright/test';
import type { PushMessageRecord } from '@/platform/pushMessages';
import type { Method } from '../pod/domain';
import type { Pod } from '../pod/pod';
import { binAt } from '../pod/store/locations';
import { productNamed } from '../pod/store/products';
import { unitsOn } from '../pod/store/racks';
import { expect } from './fixtures';
import { holdUp, untilQuiet } from './waiting';

// What journeys of every role do. The steps of one flow lie in a file named after it, such as `pickingSteps.ts`.

/** The app by itself, or in its frame on the handheld page. */
export type App = Page | FrameLocator;

export const button = (page: App, name: string) => page.getByRole('button', { name, exact: true });

/** The screens below an open one keep buttons of the same name. */
export const frontButton = (page: App, name: string) => button(page, name).last();

export const text = (page: Page, content: string) =>
  page.getByText(content, { exact: true }).filter({ visible: true });

/** The entries of the open menu; those of other homes are closed. */
export const menuEntries = (page: App) =>
  page.getByRole('button').and(page.getByTestId(/^(listItemComponent|main_sidebar_item)$/));

export async function openFromMenu(page: App, entry: string) {
  await frontButton(page, 'Menu').click();
  await menuEntries(page).filter({ hasText: entry }).click();
}

/** The page in the app's web view. */
export const hosted = (page: Page) => page.frameLocator('iframe[title=Page]');

export const barcodeOf = (name: string) => productNamed(name).barcode;
export const labelOf = (locationId: string) => binAt(locationId).qrCode;

/** The stock of an item at a location; none where it has no place. */
export const unitsAt = (pod: Pod, name: string, locationId: string) =>
  (pod.state.racks.shelves[productNamed(name).skuId] ?? [])
    .filter((shelf) => shelf.locationId === locationId)
    .reduce((total, shelf) => total + unitsOn(shelf), 0);

/** The loader has begun a task, which he finds to resume. */
export function beginTask(pod: Pod, taskId: string, secondsAgo = 0) {
  const task = pod.state.tasks.byId[taskId];
  if (!task) throw new Error(`There is no task ${taskId}`);
  Object.assign(task, { task_state: 'TASK_STATE_STARTED', start_time: pod.now() - secondsAgo * 1000 });
  pod.state.tasks.assignedTo[taskId] = '9000000002';
  return task;
}

/** The requests that the pod has dealt with, answered or not, by the end or a pattern of their path. */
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
  await untilQuiet(page);
  const now = await page.evaluate(() => Date.now());
  // A running clock would be past any moment that is named to it, and refuses to go back.
  await page.clock.setFixedTime(now);
  await page.clock.pauseAt(now);
  await page.clock.setSystemTime(now);
}

/** The answer to `act` opens something that would soon go by itself. It stays until the journey resumes the clock. */
export async function stopClockAtAnswer(page: Page, address: RegExp, act: () => Promise<void>) {
  const answer = await holdUp(page, address, act);
  await stopClock(page);
  await answer();
  // As long as it takes to slide in.
  await page.clock.runFor(500);
}

/** A field as a restart would find it. The app saves a moment after it shows a change. */
export const savedField = (page: Page, record: string, field: string) =>
  page.evaluate(
    (at) => JSON.parse(JSON.parse(localStorage.getItem(`persist:${at.record}`) ?? '{}')[at.field] ?? 'null'),
    { record, field },
  );

/** Two presses on one place that are no double press: both reach the control. */
export async function twoPresses(control: Locator) {
  await control.click();
  await control.page().mouse.down();
  await control.page().mouse.up();
}

/** Both presses come before the answer to the request that the first one sends. */
export async function pressTwice(control: Locator, address: RegExp) {
  const answer = await holdUp(control.page(), address, () => twoPresses(control));
  await answer();
}

/** As fast as the page can take it, until the control is gone. */
export const pressUntilGone = (control: Locator) =>
  control.evaluate(
    (element) =>
      new Promise<void>((resolve) => {
        const press = () => {
          if (!element.isConnected) return resolve();
          (element as HTMLElement).click();
          setTimeout(press);
        };
        press();
      }),
  );

/** Taps one place twice. The second tap, after `untilAnswered`, meets whatever the first has put there. */
export async function doubleTap(control: Locator, untilAnswered?: () => Promise<void>) {
  const page = control.page();
  await control.click({ trial: true });
  await stopClock(page);
  await control.click();
  await page.clock.runFor(300);
  await untilAnswered?.();
  await tapOnceMore(page);
  await page.clock.resume();
}

/** Right after the tap before and at the same place, whatever lies there now. */
export async function tapOnceMore(page: Page) {
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
}

/** Lets the page's time jump once no request is under way: a request would time out, and hold up its poll. */
export async function passTime(page: Page, ms: number) {
  await untilQuiet(page);
  await page.clock.fastForward(ms);
  await untilQuiet(page);
}

/** After this time the app has repeated a read that failed just now. */
export const REPETITION_MS = 3200;

/** Ends the app as Android does, from the background, and starts it again. */
export async function restart(page: Page) {
  await untilQuiet(page);
  await page.evaluate(() => window.handheld.background());
  await page.reload();
}

const printsAskedFor = (page: Page) =>
  page.evaluate(() => window.handheld.records.filter(({ name }) => name === 'performPrint').length);

/** Ends once the printer has the bill: until then the outcome of the next print would become this one's. */
export async function printBill(page: Page, control: Locator, outcome: 'Success' | 'Failure' | 'Silence') {
  const before = await printsAskedFor(page);
  await page.evaluate((next) => window.handheld.printer.next(next), outcome);
  await control.click();
  await expect.poll(() => printsAskedFor(page)).toBe(before + 1);
}

/** The buzzer for orders that wait for handover opens over whatever a manager does. */
export const soundBuzzer = (page: Page) =>
  push(page, {
    data: {
      type: 'FLEX_HANDLER_STRESS',
      notificationData: JSON.stringify({ severity: 'high', mfrOrderCount: 12, deCount: 2 }),
    },
  });

/** Something changes in the store while the app is in the background. */
export async function whileAway(page: Page, change: () => void) {
  await untilQuiet(page);
  await page.evaluate(() => window.handheld.background());
  change();
  await untilQuiet(page);
  await page.evaluate(() => window.handheld.foreground());
}

export async function pullToRefresh(page: Page) {
  await untilQuiet(page);
  await page.mouse.move(180, 300);
  await page.mouse.down();
  await page.mouse.move(180, 500, { steps: 5 });
  await page.mouse.up();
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

/** The training SDK's announcement is the last news of the start. */
export const untilAnnounced = (page: Page) =>
  page.waitForFunction(() =>
    JSON.stringify(window.handheld.records).includes('mavlo_sdk_announcement_details'),
  );
