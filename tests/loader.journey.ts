import type { Page } from 'playwright/test';
import { expect, test } from './fixtures';
import {
  barcodeOf,
  beginTask,
  button,
  happen,
  labelOf,
  openFromMenu,
  passTime,
  pullToRefresh,
  restart,
  stopClock,
  untilAnnounced,
} from './steps';
import { expectNotice, untilQuiet } from './waiting';

const POLL_MS = 20_000;
const LOADER = '9000000002';

const cards = (page: Page) => page.getByTestId('taskcard');
const jobOf = (page: Page, supplier: string) => cards(page).filter({ hasText: supplier });
const setOffline = (page: Page, isOffline: boolean) =>
  page.evaluate((flag) => window.handheld.offline(flag), isOffline);

test('a loader sees the work that he can do, cold items first, and new deliveries arrive by themselves', async ({
  page,
  pod,
  logInAs,
}) => {
  // The list mounts only the cards in sight, and some beyond.
  await page.setViewportSize({ width: 360, height: 1800 });
  await page.clock.install();
  Object.assign(pod.state.jobs.byId['J-5010'] ?? {}, { created_at_time: null });
  await logInAs('loader');
  await expect(cards(page)).toHaveText([
    /INWARDING.*Green Valley Dairy.*INVOICE GVD-2291.*COLD ITEMS/,
    /PUT AWAY.*Green Valley Dairy.*COLD ITEMS/,
    /INWARDING.*Central Warehouse/,
    /INWARDING.*Harbour Goods.*MANIFEST M-4410 ・ 2 Invoice\(s\)/,
    /ITEM QC.*Sunrise Bakery/,
    /ITEM QC.*Orchard Lane Drinks.*INVOICE OLD-4471 *$/,
  ]);

  // A tap on the time badge must not open the job: the next steps need the list.
  await page
    .getByText(/^\d+ mins$/)
    .first()
    .click({ force: true });

  await happen(page, 'Delivery from a supplier');
  await passTime(page, POLL_MS);
  await expect(cards(page)).toHaveCount(7);

  await setOffline(page, true);
  const job = pod.state.jobs.byId['J-5004'];
  if (job) job.job_state = 'JOB_STATE_COMPLETED';
  await passTime(page, POLL_MS);
  await expect(jobOf(page, 'Sunrise Bakery')).toBeVisible();
  await setOffline(page, false);
  await passTime(page, POLL_MS);
  await expect(jobOf(page, 'Sunrise Bakery')).toBeHidden();
});

test('a job that a poll puts under the finger doesn’t open in place of the one that was pressed', async ({
  page,
  logInAs,
}) => {
  await page.clock.install();
  await logInAs('loader');
  await jobOf(page, 'Central Warehouse').hover();
  await page.mouse.down();
  await happen(page, 'Delivery from a supplier');
  await passTime(page, POLL_MS);
  await expect(jobOf(page, 'Hillside Farms')).toBeVisible();
  await page.mouse.up();
  await untilQuiet(page);
  await expect(page.getByRole('heading', { name: 'TASKS', exact: true })).toBeVisible();
  await expect(page.getByRole('heading', { name: 'IN-5123' })).toBeHidden();
});

test('a task in hand can be resumed until it is somebody else’s, also while the network is lost', async ({
  page,
  pod,
  logInAs,
}) => {
  pod.state.tasks.assignedTo['T-5006-1'] = LOADER;
  Object.assign(pod.state.tasks.byId['T-5006-1'] ?? {}, { start_time: '' });
  await page.clock.install();
  await logInAs('loader');
  const resume = page.getByRole('button', { name: 'RESUME TASK' });
  const spinner = page.getByRole('progressbar');
  await expect(resume).toBeVisible();
  await expect(page.getByText('Putaway', { exact: true })).toBeVisible();
  await expect(page.getByText(/^Assigned on \w{3} \d\d \d{4}, /)).toBeVisible();

  await setOffline(page, true);
  // The spinner stays for one second only.
  await stopClock(page);
  await pullToRefresh(page);
  await expect(spinner).toBeVisible();
  await page.clock.resume();
  await expect(spinner).toBeHidden();
  await expect(resume).toBeVisible();

  // The restart switches the network on again, so the pod has to lose the question.
  pod.answers = [{ path: '*/inprogresstasks', drop: 'request', times: 100 }];
  await restart(page);
  await expect(resume).toBeVisible();

  await untilQuiet(page);
  pod.answers = [];
  delete pod.state.tasks.assignedTo['T-5006-1'];
  await pullToRefresh(page);
  await expect(resume).toBeHidden();
});

test('a loader who stays at home can go on once his task is somebody else’s, and hears of no poll', async ({
  page,
  pod,
  logInAs,
}) => {
  beginTask(pod, 'T-5006-1');
  await page.clock.install();
  await logInAs('loader');
  const resume = button(page, 'RESUME TASK');
  await expect(resume).toBeVisible();
  const refusal = { path: '*/inprogresstasks', status: 200, body: { statusCode: 1, message: 'Try later' } };
  pod.answers = [{ ...refusal, times: 100 }];
  await passTime(page, POLL_MS);
  expect(await page.evaluate(() => window.watcher.shown())).not.toContainEqual(
    expect.stringContaining('Try later'),
  );
  await pullToRefresh(page);
  await expectNotice(page, 'Try later');

  pod.answers = [];
  await happen(page, 'Task given to somebody else');
  await passTime(page, POLL_MS);
  await expect(resume).toBeHidden();
  await jobOf(page, 'Central Warehouse').click();
  await expect(page.getByText('LPN Based Inwarding')).toBeVisible();
});

test('no job opens before it is known whether another is in hand, unless that can’t be learned', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  pod.answers = [{ path: '*/inprogresstasks', drop: 'request', times: 100 }];
  await logInAs('loader');
  await jobOf(page, 'Central Warehouse').click();
  await expect(page.getByText('LPN Based Inwarding')).toBeVisible();
  await back();
  await untilQuiet(page);

  beginTask(pod, 'T-5006-1');
  pod.answers = [];
  await jobOf(page, 'Central Warehouse').click();
  await button(page, 'RESUME TASK').click();
  await expect(page.getByText('QR Code To Unlock Location')).toBeVisible();
});

test('a count in hand is resumed though nobody knows yet whether the store counts', async ({
  page,
  pod,
  logInAs,
}) => {
  pod.answers = [{ path: '*/podConfig', drop: 'request', times: 100 }];
  beginTask(pod, 'T-5031-1');
  await logInAs('loader');
  await button(page, 'RESUME TASK').click();
  await expect(page.getByLabel('Accepted units')).toBeVisible();
});

test('a put-away that was just begun is in hand at home, though the server’s list of such tasks is lost', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('loader');
  await jobOf(page, 'PUT AWAY').click();
  pod.answers = [{ path: '*/inprogresstasks', drop: 'request', times: 100 }];
  await page.getByText('T-5006-4').click();
  await page.getByRole('button', { name: 'Start PutAway' }).click();
  await scan(labelOf('A-02-03'));
  await scan(barcodeOf('Cheese Slices'));
  await page.getByTestId('qtyInputTextVal').fill('12');
  await page.getByRole('button', { name: 'PLACE ITEM' }).click();
  await expect(page.getByText('1/1 Item(s) Put Away')).toBeVisible();

  await back();
  await back();
  const resume = page.getByRole('button', { name: 'RESUME TASK' });
  await expect(resume).toBeVisible();
  await jobOf(page, 'Sunrise Bakery').click();
  await resume.click();
  await expect(page.getByText('1/1 Item(s) Put Away')).toBeVisible();
});

test('a return that was just begun is resumed as one, though the server’s list is lost', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('loader');
  await openFromMenu(page, 'Return to Vendor');
  const job = page.getByTestId('job-card-container').filter({ hasText: 'Lantern Beverages' });
  await job.getByRole('button').click();
  await expect(page.getByText('Scan items to proceed')).toBeVisible();
  pod.answers = [{ path: '*/inprogresstasks', drop: 'request', times: 100 }];
  await scan(barcodeOf('Lemon Soda'));
  const goodUnits = page.getByTestId('RTV_INPUT_SCREEN_INPUT_FIELD');
  await expect(goodUnits).toBeVisible();

  await back();
  await openFromMenu(page, 'Item QC / Putway');
  await page.getByRole('button', { name: 'RESUME TASK' }).click();
  await expect(goodUnits).toBeVisible();
});

test('an item that was just begun is resumed with its crate, though the server’s list is lost', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('loader');
  await jobOf(page, 'Central Warehouse').click();
  await scan('LPN-20482');
  pod.answers = [{ path: '*/inprogresstasks', drop: 'request', times: 100 }];
  await scan(barcodeOf('Spring Water'));
  const units = page.getByText('x 6', { exact: true });
  await expect(units).toBeVisible();

  await back();
  await page.getByRole('button', { name: 'RESUME TASK' }).click();
  await expect(units).toBeVisible();
});

test('a manager hears of a picker who is stuck', async ({ page, logInAs }) => {
  await page.clock.install();
  await logInAs('manager');
  await expect(jobOf(page, 'Old Mill Grains')).toBeVisible();

  await happen(page, 'Picker wants to remove an item');
  await passTime(page, POLL_MS);
  await expect(page.getByTestId('reviewCount')).toHaveText('1');
  const shown = await page.evaluate(() => window.handheld.notifications.map(({ message }) => message));
  expect(shown).toEqual(['Picker stuck in order. Resolve dispute to unblock picker']);
});

test('how long a home takes to show is reported, also where the bell measures its own call or no list comes', async ({
  page,
  pod,
  logInAs,
}) => {
  pod.answers = [{ path: '*manager/reviewOrders', drop: 'request', times: 100 }];
  await logInAs('manager');
  await untilAnnounced(page);
  await restart(page);
  await openFromMenu(page, 'Item Reviews');
  for (const home of ['HOME', 'ITEM_REVIEW_HOME']) {
    await page.waitForFunction(
      (event) => window.handheld.records.some(({ data }) => Object(data)[1] === event),
      `tl_retails_tasks_page_load_time_${home}`,
    );
  }
});

test('a loader learns to which floor a load unit goes', async ({ page, logInAs, scan }) => {
  await page.clock.install();
  await logInAs('loader');
  await openFromMenu(page, 'Unloading');
  for (const floor of ['First Floor', 'Ground Floor']) {
    await scan(` ${floor.toLowerCase()}`);
    await expectNotice(page, `Floor: ${floor}`);
    await page.clock.runFor(3000);
    await expect(page.getByText(`Floor: ${floor}`)).toBeHidden();
  }
});
