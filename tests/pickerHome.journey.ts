import type { Page } from 'playwright/test';
import { moveOrder } from '../pod/domains/orders';
import type { Pod } from '../pod/pod';
import { expect, test } from './fixtures';
import { drawnDuring, watchRenders } from './renders';
import {
  happen,
  hosted,
  openFromMenu,
  passTime,
  push,
  restart,
  savedField,
  sent,
  stopClock,
  untilAnnounced,
} from './steps';
import { holdUp, untilQuiet } from './waiting';

const PICKER_POLL_MS = 8000;
const MANAGER_POLL_MS = 15_000;

const tile = (page: Page, title: string) => page.getByTestId('homescreen-tab').filter({ hasText: title });
const polls = (pod: Pod) => sent(pod, '/inprogresstasks').length;

/** Moves the page's time on until the next poll, and ends once its answer is drawn. */
async function poll(page: Page, pod: Pod, period = PICKER_POLL_MS) {
  await untilQuiet(page);
  const before = polls(pod);
  for (let passed = 0; passed < period && polls(pod) === before; passed += 1000) await passTime(page, 1000);
  expect(polls(pod)).toBe(before + 1);
}

test('a picker sees the orders by state, fresh every 8 seconds while the home is in front', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  await page.clock.install();
  await watchRenders(page);
  await logInAs('picker');
  await expect(page.getByTestId('homescreen-greet')).toHaveText('Mira, good going today!');
  await expect(tile(page, 'New Orders')).toContainText('3');
  await expect(page.getByTestId('picker-performance-date')).toHaveText('7h 12m');
  await untilAnnounced(page);
  await stopClock(page);
  await page.clock.runFor(1000);
  await untilQuiet(page);

  const drawn = await drawnDuring(page, async () => {
    await poll(page, pod);
    await poll(page, pod);
    await page.clock.runFor(100);
  });
  expect(drawn, 'drawn though nothing is new').toEqual([]);

  await happen(page, 'New order');
  await poll(page, pod);
  await expect(tile(page, 'New Orders')).toContainText('4');

  await tile(page, 'New Orders').click();
  await expect(page.getByTestId('order-job-card-main')).toHaveCount(4);
  const covered = polls(pod);
  await page.clock.runFor(5 * PICKER_POLL_MS);
  expect(polls(pod)).toBe(covered);
  await back();
  await expect.poll(() => polls(pod)).toBe(covered + 1);
});

test('the store status is asked for at every visit, and by every 16th poll', async ({
  page,
  pod,
  logInAs,
}) => {
  const looks = () => sent(pod, '/details').length;
  await page.clock.install();
  await logInAs('picker');
  await expect(tile(page, 'New Orders')).toBeVisible();
  await expect.poll(looks).toBe(1);
  await stopClock(page);
  // One tick may have passed before the clock was stopped.
  await page.clock.runFor(14 * PICKER_POLL_MS);
  expect(looks()).toBe(1);
  await page.clock.runFor(2 * PICKER_POLL_MS);
  await expect.poll(looks).toBe(2);
});

test('a new order is announced once, by poll or by push', async ({ page, pod, logInAs }) => {
  const announced = () => page.evaluate(() => window.handheld.notifications.length);
  for (const order of Object.values(pod.state.orders.byId))
    if (order.state === 'NEW') order.state = 'ON_HOLD';
  await page.clock.install();
  await logInAs('picker');
  await expect(tile(page, 'Confirmation in Progress')).toBeVisible();
  expect(await announced()).toBe(0);
  await stopClock(page);

  const message = await happen(page, 'New order');
  await poll(page, pod);
  await expect.poll(announced).toBe(1);
  await push(page, message);
  await poll(page, pod);
  await poll(page, pod);
  expect(await announced()).toBe(1);
});

test('the order that the store assigns to a picker opens by itself, once', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  const { storeStatus, orders, tasks, remoteConfiguration } = pod.state;
  storeStatus.storeConfig = { autoAcknowledgementEnabled: true, autoAssignmentEnabled: true };
  remoteConfiguration.UAT_NATIVE_WEBVIEW_CONFIG = {};
  tasks.assignedTo = {};
  const other = orders.byId['412006'];
  if (other) moveOrder(other, 'PICKED');
  const order = hosted(page).getByText('412005').first();

  await page.clock.install();
  await logInAs('picker');
  await expect(tile(page, 'Confirmation in Progress')).toContainText('1');
  await poll(page, pod);
  await expect(order).toBeVisible();
  await back();
  await expect(tile(page, 'Confirmation in Progress')).toBeVisible();
  await poll(page, pod);
  await poll(page, pod);
  await expect(order).toBeHidden();

  await tile(page, 'Confirmation in Progress').click();
  await page.getByTestId('order-job-card-main').click();
  await expect(order).toBeVisible();

  // After each order the picker gets a new home screen, as after this restart. Its first answer must open
  // the next order: all later polls fail here.
  const [done, next] = [orders.byId['412005'], orders.byId['412001']];
  if (done) moveOrder(done, 'PICKED');
  if (next) moveOrder(next, 'PICKING');
  pod.answers = [
    { path: '*/inprogresstasks*', delayMs: 300 },
    { path: '*/inprogresstasks*', drop: 'request', times: 100 },
  ];
  await restart(page);
  await expect(hosted(page).getByText('412001').first()).toBeVisible();
});

test('a store that could not be closed stays open, and a closed one opens from the home', async ({
  page,
  pod,
  logInAs,
}) => {
  const store = pod.state.storeStatus;
  const chip = page.getByTestId('tag-text').filter({ hasText: /^(OPEN|CLOSE)$/ });
  const closedCard = page.getByTestId('store-close-placeholder-main');
  const toggle = async () => {
    await page.getByRole('button', { name: 'Menu' }).click();
    await page.getByTestId('toggle-switch-text').click();
  };
  const known = await holdUp(page, /\/details/, () => logInAs('picker'));
  await expect(tile(page, 'New Orders')).toBeVisible();
  await expect(chip).toBeHidden();
  await known();
  await expect(chip).toHaveText('OPEN');

  pod.answers = [
    { path: '*/on-off', status: 500, body: { statusCode: 1, message: 'Try again later' } },
    { path: '*/on-off', status: 503 },
    { path: '*/on-off', drop: 'request' },
  ];
  for (const failure of ['Try again later', 'Something went wrong', 'Check your Internet connection']) {
    await toggle();
    await page.getByText('CLOSE STORE').click();
    await expect(page.getByText(failure)).toBeVisible();
  }
  await expect(chip).toHaveText('OPEN');

  pod.answers = [{ path: '*/on-off', drop: 'answer' }];
  await toggle();
  await page.getByText('CLOSE STORE').click();
  await expect(closedCard).toBeVisible();
  await expect(chip).toHaveText('CLOSE');
  expect(store.store_status).toBe('OFF');

  await restart(page);
  await page.getByText('OPEN NOW').click();
  await expect(closedCard).toBeHidden();
  expect(store.store_status).toBe('ON');

  // Somebody else closes the store. The app learns of that while its own question is still in sight.
  const answer = await holdUp(page, /\/details/, () => restart(page));
  await toggle();
  await expect(page.getByText('KEEP OPEN')).toBeVisible();
  store.store_status = 'OFF';
  await answer();
  await expect(chip).toHaveText('CLOSE');
  await page.getByText('CLOSE STORE').click();
  await untilQuiet(page);
  expect(store.store_status).toBe('OFF');
});

test('the day is celebrated once, the unlocked incentive until the picker has seen it', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  const hours = page.getByTestId('login-hours-complete-impression-main');
  const programme = page.getByTestId('order-program-unlocked-impression-main');
  pod.state.pickerMetrics.today.loginSeconds = 8 * 3600;
  await page.clock.install();
  await logInAs('picker');
  await expect(page.getByTestId('picker-performance-date')).toHaveText('8h 0m');
  await expect(hours).toBeHidden();
  await poll(page, pod);
  await expect(hours).toBeVisible();
  await expect.poll(() => savedField(page, 'picking', 'loginHoursImpressionShown')).toBe(true);

  pod.state.pickerMetrics.orderProgrammeTarget = 1;
  await restart(page);
  await expect(page.getByText('Unlocked')).toBeVisible();
  await expect(hours).toBeHidden();
  await poll(page, pod);
  await expect(programme).toContainText('Mira Solen, you will get assured ₹2500');

  await restart(page);
  await expect(page.getByText('Unlocked')).toBeVisible();
  await poll(page, pod);
  await expect(programme).toBeVisible();
  await back();
  await expect(programme).toBeHidden();
  await poll(page, pod);
  await expect(programme).toBeHidden();
});

test('without a network the orders stay, and so does the progress saved on the handheld', async ({
  page,
  pod,
  logInAs,
}) => {
  const progress = { '412005': { items: [], pickerEndTime: 1_800_000_000_000, pkgRecommAck: true } };
  const saved = () => savedField(page, 'picking', 'ongoingPickingJobs');
  await page.addInitScript((ongoingPickingJobs) => {
    if (localStorage.getItem('persist:picking')) return;
    localStorage.setItem('persist:picking', JSON.stringify({ ongoingPickingJobs }));
  }, JSON.stringify(progress));
  await page.clock.install();
  await logInAs('picker');
  await expect(tile(page, 'New Orders')).toBeVisible();
  await poll(page, pod);
  expect(await saved()).toEqual(progress);

  await page.evaluate(() => window.handheld.offline(true));
  const answered = polls(pod);
  await page.clock.runFor(3 * PICKER_POLL_MS);
  await expect(tile(page, 'New Orders')).toContainText('3');
  await expect(page.getByRole('alert')).toBeHidden();
  expect(polls(pod)).toBe(answered);

  await restart(page);
  await page.evaluate(() => window.handheld.offline(true));
  await page.clock.runFor(3 * PICKER_POLL_MS);
  expect(await saved()).toEqual(progress);
  await page.evaluate(() => window.handheld.offline(false));
  await poll(page, pod);
  await expect(tile(page, 'New Orders')).toBeVisible();
  expect(await saved()).toEqual(progress);
});

test('a manager sees late and cafe orders as well, every 15 seconds', async ({ page, pod, logInAs }) => {
  await page.clock.install();
  await logInAs('manager');
  await openFromMenu(page, 'Current Orders');
  await expect(tile(page, 'Delayed Orders')).toContainText('1');
  await expect(tile(page, 'Cafe Orders')).toContainText('1');
  await expect(page.getByTestId('homescreen-greet')).toBeHidden();
  await happen(page, 'New cafe order');
  await poll(page, pod, MANAGER_POLL_MS);
  await expect(tile(page, 'Cafe Orders')).toContainText('2');
  expect(sent(pod, '/podUserMetrics').length).toBe(0);
});
