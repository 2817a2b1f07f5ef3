import type { Page } from 'playwright/test';
import type { Pod } from '../pod/pod';
import { expect, test } from './fixtures';
import { whileAway } from './steps';
import { untilQuiet } from './waiting';

const countLooks = (pod: Pod) => pod.requests.filter(({ path }) => path === '/script-updates').length;

/** Leaves the app and comes back to it. */
const resume = (page: Page) => whileAway(page, () => {});

/**
 * Waits until the app has ended its look for an update, which is later than the pod's answer. Until then,
 * coming back to the app does nothing.
 */
const untilEnded = (page: Page, name: 'checked' | 'downloaded', release: string) =>
  expect
    .poll(() => page.evaluate(() => window.handheld.records))
    .toContainEqual(expect.objectContaining({ to: 'scriptUpdates', name, data: { release } }));

test('a script update starts at the second return to the app', async ({ page, pod, openApp }) => {
  await openApp();
  const version = page.getByText(/^VERSION/);
  await expect(version).toContainText('VERSION 8.3.0 ');

  await untilQuiet(page);
  pod.state.scriptUpdates.newest = { id: 'release-7', label: 'v7' };
  await resume(page);
  await untilEnded(page, 'downloaded', 'release-7');
  expect(countLooks(pod)).toBe(2);
  await page.getByPlaceholder('Mobile Number').fill('90000');
  await expect(version).toContainText('VERSION 8.3.0 ');

  await resume(page);
  await expect(version).toContainText('VERSION 8.3.0.7 ');
});

test('a forged update is refused, and one that fails to start gives way to the next', async ({
  page,
  pod,
  openApp,
}) => {
  await openApp();
  const version = page.getByText(/^VERSION/);
  await expect(version).toBeVisible();
  await untilQuiet(page);
  const forged = { id: 'release-9', label: 'v9', signature: 'bm90IHRoZSBwb2Qncw==' };
  pod.answers = [{ path: '/script-updates', status: 200, body: forged, times: 2 }];
  await resume(page);
  await expect
    .poll(() => page.evaluate(() => JSON.stringify(window.handheld.records)))
    .toContain('The signature of release release-9 is wrong');

  const release = { id: 'release-8', label: 'v8' };
  pod.state.scriptUpdates.newest = { ...release, failsToStart: true };
  await resume(page);
  await untilEnded(page, 'downloaded', 'release-8');
  expect(countLooks(pod)).toBe(4);
  const restarted = page.waitForEvent('load');
  await resume(page);
  await restarted;
  await expect(version).toContainText('VERSION 8.3.0 ');

  await untilQuiet(page);
  pod.state.scriptUpdates.newest = release;
  await resume(page);
  await untilEnded(page, 'checked', 'release-8');
  pod.state.scriptUpdates.newest = { id: 'release-10', label: 'v10' };
  await resume(page);
  await untilEnded(page, 'downloaded', 'release-10');
  // The release that had failed was not downloaded again.
  expect(countLooks(pod)).toBe(7);
  await resume(page);
  await expect(version).toContainText('VERSION 8.3.0.10 ');
});

test.describe('a screen that fails to draw', () => {
  test.use({ expectedErrors: [/The top bar cannot be drawn/] });

  test('gives way to the crash screen, from which the app starts anew', async ({ page, logInAs }) => {
    await logInAs('manager');
    const home = page.getByText('TASKS TO DO');
    await expect(home).toBeVisible();
    await page.evaluate(() => {
      const { setAttribute } = Element.prototype;
      Element.prototype.setAttribute = function (name, value) {
        if (value === 'backgroundContainer') throw new Error('The top bar cannot be drawn');
        setAttribute.call(this, name, value);
      };
      const notificationData = JSON.stringify({ severity: 'medium', mfrOrderCount: 3, deCount: 1 });
      return window.handheld.push({ data: { type: 'FLEX_HANDLER_STRESS', notificationData } });
    });
    await expect(page.getByText('Oops! Something went wrong')).toBeVisible();
    await expect(home).toBeHidden();
    const reports = await page.evaluate(() =>
      window.handheld.records
        .filter(({ data }) => /cannot be drawn|ERROR_BOUNDARY_METRIC/.test(JSON.stringify(data)))
        .map(({ to, name }) => `${to} ${name}`),
    );
    expect(reports).toEqual([
      'PerformanceMonitorModule recordCustomEvent',
      'errorMonitor exception',
      'PerformanceMonitorModule recordError',
      'CrashReporterModule recordError',
    ]);

    await page.getByRole('button', { name: 'Restart App' }).click();
    await expect(home).toBeVisible();
    await expect(page.getByText('3 Orders pending for handover')).toBeVisible();
  });
});
