import type { Page } from 'playwright/test';
import { expect, test } from './fixtures';
import { logIn, logOut } from './loginSteps';
import { findLeaks } from './secrets';
import { passTime, restart, savedField, stopClock } from './steps';
import { untilQuiet } from './waiting';

const WORKERS = [
  { role: 'picker', phone: '9000000001', name: 'Mira', start: 'Mira, good going today!' },
  { role: 'loader', phone: '9000000002', name: 'Tavi', start: 'TASKS TO DO' },
  { role: 'handler', phone: '9000000003', name: 'Jonas', start: 'Order Handover' },
  { role: 'manager', phone: '9000000004', name: 'Petra', start: 'TASKS TO DO' },
];

/** What the app has sent to outside services and native modules, one text each. */
const sentTexts = (page: Page) =>
  page.evaluate(() => window.handheld.records.map((record) => JSON.stringify(record)));

/** Everything on the device, but for the saved login. */
const storedTexts = (page: Page) =>
  page.evaluate(() =>
    Object.entries(localStorage).flatMap(([key, text]) => (key === 'AUTH_STORE' ? [] : [key + text])),
  );

for (const { role, phone, name, start } of WORKERS) {
  test(`a ${role} logs in, restarts the app and logs out, and leaves nothing behind`, async ({
    page,
    openApp,
  }) => {
    await openApp();
    await logIn(page, phone);
    await expect(page.getByText(start)).toBeVisible();
    await expect.poll(async () => (await sentTexts(page)).join()).toContain('login-api-success');
    expect(await findLeaks(page)).toEqual([]);

    await restart(page);
    await expect(page.getByText(start)).toBeVisible();
    expect((await sentTexts(page)).join()).not.toContain('LoginPartOne');

    await logOut(page);
    await expect(page.getByText('Get Started')).toBeVisible();
    await expect.poll(() => page.evaluate(() => localStorage.getItem('AUTH_STORE'))).toBeNull();
    await expect
      .poll(async () => (await storedTexts(page)).join())
      .not.toMatch(new RegExp(`${name}|${phone}`));
  });
}

/** From the next start on the device refuses to read the saved login, until `isReadable` is set. */
const refuseLogin = (page: Page) =>
  page.addInitScript(() => {
    if (sessionStorage.getItem('isReadable')) return;
    const { getItem } = Storage.prototype;
    Storage.prototype.getItem = function (key) {
      if (key === 'AUTH_STORE') throw new Error('The device is busy');
      return getItem.call(this, key);
    };
  });

test('a saved login that the device fails to read once is still there at the next start', async ({
  page,
  logInAs,
}) => {
  await refuseLogin(page);
  await logInAs('handler');
  await expect(page.getByText('Get Started')).toBeVisible();
  await page.evaluate(() => sessionStorage.setItem('isReadable', 'yes'));
  await restart(page);
  await expect(page.getByText('Order Handover')).toBeVisible();
});

test('after a login that can’t be read, saved work stays for its worker and for nobody else', async ({
  page,
  logInAs,
}) => {
  const stored = async () => (await storedTexts(page)).join();
  await logInAs('picker');
  await expect.poll(stored).toContain('Mira');
  await page.evaluate(() => localStorage.setItem('work', 'half done'));
  await refuseLogin(page);

  await restart(page);
  await logIn(page, '9000000001');
  await expect(page.getByText('Mira, good going today!')).toBeVisible();
  expect(await stored()).toContain('half done');

  await restart(page);
  await logIn(page, '9000000003');
  await expect(page.getByText('Order Handover')).toBeVisible();
  await expect.poll(stored).not.toMatch(/half done|orderJobId/);
  await page.evaluate(() => sessionStorage.setItem('isReadable', 'yes'));
  await restart(page);
  await expect(page.getByText('Order Handover')).toBeVisible();
});

/** Changes the saved login to what the back end might have sent about the worker. */
const changeSavedLogin = (page: Page, fields: object) =>
  page.evaluate((changed) => {
    const login = JSON.parse(localStorage.getItem('AUTH_STORE') ?? '');
    Object.assign(login.data, changed);
    localStorage.setItem('AUTH_STORE', JSON.stringify(login));
  }, fields);

test('a saved login that can’t be set up leads to the phone number', async ({ page, logInAs }) => {
  await logInAs('handler');
  await expect(page.getByText('Order Handover')).toBeVisible();
  await changeSavedLogin(page, { name: 4711 });
  await restart(page);
  await logIn(page, '9000000003');
  await expect(page.getByText('Order Handover')).toBeVisible();
});

test('a store id that comes as a number reaches the host’s modules as a text', async ({ page, logInAs }) => {
  await logInAs('handler');
  await expect(page.getByText('Order Handover')).toBeVisible();
  await changeSavedLogin(page, { mappedStores: [4711] });
  await restart(page);
  await expect(page.getByText('Order Handover')).toBeVisible();
  const sent = await sentTexts(page);
  expect(sent.find((text) => text.includes('SetupUser'))).toContain('"4711"');
  expect(sent.filter((text) => /[:,]4711\b/.test(text))).toEqual([]);
});

test('without an answer from the remote configuration the app starts after five seconds', async ({
  page,
  pod,
  logInAs,
}) => {
  pod.answers = [{ path: '/remote-configuration', delayMs: 20_000 }];
  await page.clock.install();
  await stopClock(page);
  await logInAs('handler');
  await expect.poll(() => pod.answers).toEqual([]);
  await passTime(page, 4000);
  await expect(page.locator('#splash')).toBeVisible();
  expect(pod.requests).toEqual([]);
  await page.clock.runFor(1000);
  await page.clock.resume();
  await expect(page.getByText('Order Handover')).toBeVisible();
});

test('the update prompt can be put off as often as the store allows, whoever logs in and out meanwhile', async ({
  page,
  pod,
  openApp,
  back,
}) => {
  await openApp();
  await expect(page.getByLabel('Mobile Number')).toBeVisible();
  await untilQuiet(page);
  Object.assign(pod.state.remoteConfiguration.UAT_FORCE_UPDATE_CONFIG ?? {}, {
    forceUpdateEnabled: true,
    minVersion: '8.4',
    ackThreshold: 2,
  });
  await restart(page);
  const prompt = page.getByTestId('force-update-popup');
  await page.getByRole('button', { name: 'LATER' }).click();
  await expect(prompt).toBeHidden();
  const reports = await page.evaluate(() => JSON.stringify(window.handheld.records));
  expect(reports.match(/"popupShown":\w+/g)?.at(-1)).toBe('"popupShown":true');
  await logIn(page, '9000000003');
  await logOut(page);
  await expect(prompt).toBeVisible();
  await back();
  await expect(prompt).toBeHidden();
  await expect.poll(() => savedField(page, 'firebase_remote_config', 'currentAckThreshold')).toBe(2);

  await restart(page);
  await expect(prompt).toBeVisible();
  await expect(page.getByRole('button', { name: 'LATER' })).toBeHidden();
  await back();
  await page.getByRole('button', { name: 'UPDATE NOW' }).click();
  await expect
    .poll(() => page.evaluate(() => window.handheld.records.some(({ name }) => name === 'openStoreListing')))
    .toBe(true);
  await expect(prompt).toBeVisible();
});
