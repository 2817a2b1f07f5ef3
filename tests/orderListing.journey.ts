import type { Page } from 'playwright/test';
import { makeOrder } from '../pod/store/orders';
import { expect, test } from './fixtures';
import { drawnDuring, watchRenders } from './renders';
import { happen, openFromMenu, passTime, untilAnnounced } from './steps';
import { holdUp } from './waiting';

const POLL_MS = 15_000;

const cards = (page: Page) => page.getByTestId('order-job-card-main');
const card = (page: Page, text: string) => cards(page).filter({ hasText: text });

async function openGroup(page: Page, title: string) {
  await page.getByTestId('homescreen-tab').filter({ hasText: title }).click();
  await expect(cards(page).first()).toBeVisible();
}

test('a picker finds an order by its id, also while the list is being refreshed', async ({
  page,
  logInAs,
}) => {
  await logInAs('picker');
  await openGroup(page, 'New Orders');
  await expect(cards(page)).toHaveText([/^412001/, /^412002.*SERVICE RECOVERY/s, /^412015/]);
  await expect(card(page, '412001')).toContainText('3 item(s)\n(1 item(s) perishable)');

  await page.getByRole('button', { name: 'Back' }).click();
  const refresh = await holdUp(page, /inprogresstasks/, () => openGroup(page, 'New Orders'));
  await page.getByLabel('Search By Order ID').fill('2002');
  await expect(cards(page)).toHaveText([/^412002/]);
  await refresh();
  await expect(cards(page)).toHaveText([/^412002/]);
  await page.getByLabel('Search By Order ID').fill('nothing');
  await expect(cards(page)).toHaveCount(0);
  await page.getByLabel('Search By Order ID').fill('');
  await expect(cards(page)).toHaveCount(3);
});

test('late and cafe orders have their own cards and stay fresh', async ({ page, pod, logInAs, back }) => {
  await page.clock.install();
  await logInAs('manager');
  await openFromMenu(page, 'Current Orders');

  await openGroup(page, 'Delayed Orders');
  await expect(cards(page)).toContainText(['PICKER: Ivo Lind']);
  await expect(card(page, '412009')).toContainText('PICKING FROM 50 MINUTES');
  await passTime(page, 15 * 60_000);
  await expect(card(page, '412009')).toContainText('PICKING FROM 1 HOUR\nAND 5 MINUTES');
  await expect(page.getByRole('button', { name: 'Refresh' })).toBeHidden();
  await back();

  await openGroup(page, 'Cafe Orders');
  await expect(card(page, '412015')).toContainText('CAFE ORDER');
  const takeOrder = () => happen(page, 'New cafe order');
  await takeOrder();
  await passTime(page, POLL_MS);
  await expect(cards(page)).toHaveCount(2);
  await takeOrder();
  await page.getByRole('button', { name: 'Refresh' }).click();
  await expect(cards(page)).toHaveCount(3);

  pod.answers = [{ path: '*/inprogresstasks*', drop: 'request', times: 100 }];
  await passTime(page, POLL_MS);
  await expect(page.getByRole('alert')).toBeHidden();
  await page.getByRole('button', { name: 'Refresh' }).click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(cards(page)).toHaveCount(3);
});

test('the notification of a late order opens the list of late orders', async ({ page, logInAs }) => {
  await logInAs('manager');
  await expect(page.getByRole('button', { name: 'Menu' })).toBeVisible();
  const message = await happen(page, 'Delayed order');
  const answer = await holdUp(page, /inprogresstasks/, () =>
    page.evaluate(async (message) => {
      await window.handheld.push(message);
      window.handheld.tapNotification();
    }, message),
  );
  await expect(page.getByLabel('Loading')).toBeVisible();
  await answer();
  await expect(card(page, '412009')).toContainText('PICKING FROM');
});

test('of 200 orders only the one that changed is drawn again, and a search begins at the first it finds', async ({
  page,
  pod,
  logInAs,
}) => {
  const { byId } = pod.state.orders;
  for (let id = 500_000; id < 500_200; id++) {
    byId[id] = makeOrder(String(id), 'NEW', [['Bananas', 1]], pod.now(), {
      minutesAgo: 10 + id - 500_000,
      metadata: { cafeOrder: true },
    });
  }
  await page.clock.install();
  await watchRenders(page);
  await logInAs('manager');
  await openFromMenu(page, 'Current Orders');
  await untilAnnounced(page);
  await openGroup(page, 'Cafe Orders');
  await passTime(page, POLL_MS);

  const changed = byId['500199'];
  if (changed) changed.orderJobStatus = 'HURRY';
  const drawn = await drawnDuring(page, async () => {
    await passTime(page, POLL_MS);
    await expect(card(page, '500199')).toContainText('HURRY');
  });
  expect(drawn.filter((text) => !text.startsWith('500199'))).toEqual([]);

  await cards(page).last().hover();
  await page.mouse.wheel(0, 5000);
  await expect(card(page, '500199')).toBeHidden();
  await page.getByLabel('Search By Order ID').fill('5001');
  await expect(card(page, '500199')).toBeInViewport();
});
