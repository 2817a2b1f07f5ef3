import type { Page } from 'playwright/test';
import { expect, test } from './fixtures';
import { saveLogin } from './savedLogin';

test.use({ viewport: { width: 1280, height: 820 } });

test('the page around the app scans into it and lets things happen in the store', async ({ page, pod }) => {
  await saveLogin(page, pod, 'loader');
  await page.goto('/');
  const app = page.frameLocator('iframe');
  const scanHoney = async () => {
    await page.getByLabel('Code', { exact: true }).fill('honey');
    await page.getByRole('button', { name: /Honey/ }).first().click();
  };
  await app.getByText('Harbour Goods').waitFor();
  await scanHoney();
  await expect(page.getByRole('status')).toContainText('The app takes no scan now.');
  await app.getByText('Harbour Goods').click();
  await app.getByText('2 / 2').waitFor();
  // Using the scan box takes the focus out of the app; its field gets the scan all the same.
  await scanHoney();
  await expect(app.getByText('Put-away Location')).toBeVisible();

  const ordersBefore = Object.keys(pod.state.orders.byId).length;
  await page.getByLabel('What happens in the store').selectOption('New order');
  await page.getByRole('button', { name: 'Let it happen' }).click();
  await expect(page.getByRole('button', { name: /^New Order/ })).toBeVisible();
  expect(Object.keys(pod.state.orders.byId)).toHaveLength(ordersBefore + 1);
});

test('each window lists the codes of its own app', async ({ page, pod, browser, baseURL }) => {
  const firstTitle = (window: Page) => window.locator('#codes h2').first();
  await saveLogin(page, pod, 'loader');
  await page.goto('/');
  await expect(firstTitle(page)).toHaveText('Delivery of Green Valley Dairy');
  const other = await browser.newPage({ baseURL });
  await other.goto('/');
  await expect(firstTitle(other)).toHaveText('Sign in');
  await other.close();
});

test('the whole handheld fits a small laptop, and its switches cover the app or make it smaller', async ({
  page,
}) => {
  const handheld = page.getByRole('region', { name: 'Handheld' });
  // Also at 650, which is what a browser's own bars leave of a display of 1366 × 768.
  for (const height of [768, 650]) {
    await page.setViewportSize({ width: 1366, height });
    await page.goto('/');
    await expect(handheld).toBeInViewport({ ratio: 1 });
  }
  const app = page.frameLocator('iframe');
  await app.getByLabel('Mobile Number').waitFor();
  const appSize = () => app.locator('html').evaluate(() => [innerWidth, innerHeight]);
  expect(await appSize()).toEqual([360, 720]);
  await page.getByLabel('Display of 4 inches').check();
  await expect.poll(appSize).toEqual([320, 533]);
  await expect(handheld).toBeInViewport({ ratio: 1 });

  await page.getByLabel('System bars').check();
  await page.getByLabel('On-screen keyboard').check();
  await app.getByLabel('Mobile Number').click();
  await expect(app.getByTestId('navigation-bar')).toBeVisible();
  await expect(app.getByTestId('keyboard')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(app.getByTestId('keyboard')).toBeHidden();
});

test('the switches say what the device does, also after the app has changed it or restarted', async ({
  page,
}) => {
  await page.goto('/');
  const app = page.frameLocator('iframe');
  await app.getByLabel('Mobile Number').waitFor();

  await page.getByRole('button', { name: 'Home' }).click();
  await expect(page.getByText('The app is in the background.')).toBeVisible();
  await page.getByLabel('What happens in the store').selectOption('New order');
  await page.getByRole('button', { name: 'Let it happen' }).click();
  await page.getByRole('button', { name: /^New Order/ }).click();
  await expect(page.getByText('The app is in the background.')).toBeHidden();

  await page.getByLabel('Network').uncheck();
  await page.getByLabel('Next print').selectOption('Fails');
  await page.locator('iframe').evaluate(
    (frame: HTMLIFrameElement) =>
      new Promise((loaded) => {
        frame.addEventListener('load', loaded);
        frame.contentWindow?.location.reload();
      }),
  );
  await expect(page.getByLabel('Next print')).toHaveValue('Success');
  const reachPod = app.locator('html').evaluate(() => fetch('/pod/codes').then(({ ok }) => ok));
  await expect(reachPod).rejects.toThrow();
});

test('a request that the pod refuses shows beside the app', async ({ page, pod }) => {
  await page.goto('/');
  await expect(page.getByText('Refused by the pod')).toBeHidden();
  await page.request.get(`${pod.address}/tasks/api/v1/jobs`);
  await expect(page.getByText('the header tid is missing')).toBeVisible();
  pod.requests = [];
});
