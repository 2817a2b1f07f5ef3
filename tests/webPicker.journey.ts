import type { Page } from 'playwright/test';
import { openSession } from '../pod/domains/people';
import type { Pod } from '../pod/pod';
import { expect, test } from './fixtures';
import { hosted, openCafeOrder, openFromMenu, passTime, printBill, restart } from './steps';
import { holdUp } from './waiting';

const ORDER = '411865';

const press = (page: Page, name: string) => hosted(page).getByRole('button', { name }).click();
const heard = (page: Page) => hosted(page).getByRole('log');
const home = (page: Page) => page.getByText('New Orders');

/** Runs in the page that is hosted. */
const inPage = <Result>(page: Page, run: () => Result) => hosted(page).locator('body').evaluate(run);

async function openOrder(page: Page) {
  await expect(home(page)).toBeVisible();
  await openCafeOrder(page, ORDER);
}

/** Starts the app anew with another picker's login. */
async function comeBackAsNia(page: Page, pod: Pod) {
  await page.evaluate(
    (login) => localStorage.setItem('AUTH_STORE', login),
    JSON.stringify(openSession(pod, '9000000006', 'PICKER')),
  );
  await restart(page);
}

type Flow = 'orderHistory' | 'pickingOrder' | 'postPicking';

/** Leaves flows of the store to the web picker. */
function switchOff(pod: Pod, ...switched: Flow[]) {
  const flows = pod.state.remoteConfiguration.UAT_NATIVE_WEBVIEW_CONFIG;
  for (const flow of switched) {
    if (flows) flows[`${flow}FlowNativeMigration`] = { panIndiaEnabled: false, enabledStores: [] };
  }
}

test('a page knows the worker, and uses the camera, the printer and the notifications', async ({
  page,
  logInAs,
}) => {
  await logInAs('picker');
  await openOrder(page);
  await expect(hosted(page).getByText('Mira Solen, picker')).toBeVisible();
  await expect(heard(page)).toContainText('BRIDGE_CALL:FIREBASE_CONFIG {"FORCE_UPDATE_CONFIG"');

  const answers = await inPage(page, () => [
    JSON.parse(String(window.Android?.getFirebaseConfig?.())).pigeonHoleMigrationEnabled,
    window.Android?.getDeviceInfo?.(),
  ]);
  expect(answers).toEqual([true, { id: 'browser-handheld', appVersion: '8.3.0', osVersion: '14' }]);

  await page.evaluate(() => window.handheld.camera.permission(false));
  await press(page, 'Ask for the camera');
  await expect(heard(page)).toContainText('CAMERA_PERMISSION FAILURE');
  await page.evaluate(() => window.handheld.camera.permission(true));
  await press(page, 'Ask for the camera');
  await expect(heard(page)).toContainText('CAMERA_PERMISSION SUCCESS');

  for (const outcome of ['Silence', 'Failure', 'Success'] as const) {
    await printBill(page, hosted(page).getByRole('button', { name: 'Print the bill' }), outcome);
    if (outcome !== 'Silence') await expect(heard(page)).toContainText(`PRINTER_STATUS ${outcome}`);
  }
  await expect(heard(page).getByText('PRINTER_STATUS')).toHaveCount(2);
  const prints = await page.evaluate(() => window.handheld.prints);
  expect(prints).toEqual([{ kind: 'B2CBILL_V2', payload: expect.objectContaining({ orderId: ORDER }) }]);

  await inPage(page, () => {
    const ringer = { notification: { title: 'New order', body: 'Shelf 4' }, order_id: '77' };
    for (let turn = 0; turn < 2; turn++) window.Android?.callRingerModule?.(JSON.stringify(ringer));
  });
  await expect
    .poll(() => page.evaluate(() => window.handheld.notifications.map(({ title }) => title)))
    .toEqual(['New order']);
});

test('the back key belongs to the page, then to its history, then closes it', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  switchOff(pod, 'orderHistory');
  await logInAs('picker');
  await openFromMenu(page, 'Order History');
  const title = hosted(page).getByRole('heading', { level: 1 });
  await hosted(page).getByRole('link', { name: 'Open' }).first().click();
  await expect(title).toHaveText(/^Order \d+/);

  await press(page, 'Take the back key');
  await back();
  await expect(heard(page)).toContainText('HARDWARE_BACK_BUTTON SUCCESS');
  await press(page, 'Take the back key');
  await back();
  await expect(title).toHaveText('Order history');
  await expect(hosted(page).getByText('Mira Solen, picker')).toBeVisible();
  await back();
  await expect(page.locator('iframe')).toBeHidden();
  await expect(home(page)).toBeVisible();
});

test('an order that the app leaves to the web picker opens there, and a double press leads back one screen', async ({
  page,
  pod,
  logInAs,
}) => {
  switchOff(pod, 'pickingOrder', 'postPicking');
  await logInAs('picker');
  await home(page).click();
  const order = page.getByText(/^#?\d{6}$/).first();
  const waysBack = ['headerBackBtnClick', 'navigateBackToPrevNativeScreen'];
  for (const way of waysBack) {
    await order.click();
    await expect(hosted(page).getByText('Mira Solen, picker')).toBeVisible();
    await hosted(page)
      .locator('body')
      .evaluate((_, name) => {
        window.Android?.[name]?.();
        window.Android?.[name]?.();
      }, way);
    await expect(page.locator('iframe')).toBeHidden();
    await expect(order).toBeVisible();
  }
  await order.click();
  await expect(hosted(page).getByText('Mira Solen, picker')).toBeVisible();
  await inPage(page, () => {
    window.Android?.sendNREvent?.('picked', JSON.stringify({ units: 3, user: { tid: 'secret' } }));
    window.Android?.resetToPickingHomeScreen?.();
  });
  await expect(home(page)).toBeVisible();
  const sent = await page.evaluate(() => JSON.stringify(window.handheld.records));
  expect(sent).toContain('picked');
  expect(sent).not.toContain('secret');
});

test('a page that is late, broken or out of reach can be tried again', async ({ page, pod, logInAs }) => {
  await page.clock.install();
  await logInAs('picker');
  await expect(home(page)).toBeVisible();
  pod.answers = [
    { path: '/front/order', status: 502 },
    { path: '/front/order', drop: 'request' },
  ];
  const retry = page.getByRole('button', { name: 'RETRY' });
  const late = await holdUp(page, /pod\/pages/, () => openOrder(page));
  const givenUp = page.waitForEvent('requestfailed', (request) => request.url().endsWith('/pod/pages'));
  await passTime(page, 12_000);
  await givenUp;
  await expect(page.getByText('Webview timed out after 12000 ms')).toBeVisible();
  await retry.click();
  await expect(page.getByText('Error Code: 502')).toBeVisible();
  await retry.click();
  await expect(page.getByText('Please check your network connectivity and try again.')).toBeVisible();
  await retry.click();
  await expect(hosted(page).getByText('Mira Solen, picker')).toBeVisible();
  await late();
  await passTime(page, 12_000);
  await expect(retry).toBeHidden();
});

test('a page that no longer knows the login ends it, and the next worker finds nothing of it', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  await logInAs('picker');
  await openOrder(page);
  await expect(hosted(page).getByText('Mira Solen, picker')).toBeVisible();
  await back();
  pod.answers = [{ path: '/front/order', status: 401 }];
  await openOrder(page);
  await expect(page.getByLabel('Mobile Number')).toBeVisible();
  await comeBackAsNia(page, pod);
  await openOrder(page);
  await expect(hosted(page).getByText('Nia Ford, picker')).toBeVisible();
});

test('a stranger’s page gets nothing from the app', async ({ page, logInAs, back }) => {
  await page.route('http://stranger.test/**', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `<h1>Stranger</h1><script>
        const call = (name) => parent.postMessage({ kind: 'message', address: document.referrer,
          text: JSON.stringify({ call: name, values: [] }) }, '*');
        parent.postMessage({ kind: 'opened' }, '*');
        for (const name of ['loggedOut', 'askCameraPermission', 'openPrinterSettings']) call(name);
      </script>`,
    }),
  );
  await logInAs('picker');
  await openOrder(page);
  await expect(hosted(page).getByText('Mira Solen, picker')).toBeVisible();
  await inPage(page, () => {
    window.location.href = 'http://stranger.test/';
  });
  await expect(hosted(page).getByText('Stranger')).toBeVisible();
  await back();
  await expect(hosted(page).getByText('Mira Solen, picker')).toBeVisible();
  const sent = await page.evaluate(() => window.handheld.records.map(({ name }) => name));
  expect(sent).not.toContain('performPrinterSetup');
});

test.describe('after an expired login', () => {
  test.use({ expectedRefusals: [/the session has expired/] });
  test('a page holds nothing of the worker before', async ({ page, pod, logInAs, back }) => {
    const remember = () => localStorage.setItem('x-tid', 'of the worker before');
    const recall = () => localStorage.getItem('x-tid');
    await logInAs('picker');
    await openOrder(page);
    await expect(hosted(page).getByText('Mira Solen, picker')).toBeVisible();
    await inPage(page, remember);
    await back();

    pod.state.people.sessionsFrom = pod.now();
    await expect(page.getByLabel('Mobile Number')).toBeVisible();
    await comeBackAsNia(page, pod);
    await openOrder(page);
    await expect(hosted(page).getByText('Nia Ford, picker')).toBeVisible();
    expect(await inPage(page, recall)).toBeNull();

    await inPage(page, remember);
    await inPage(page, () => window.location.reload());
    await expect(hosted(page).getByText('Nia Ford, picker')).toBeVisible();
    expect(await inPage(page, recall)).not.toBeNull();
  });
});
