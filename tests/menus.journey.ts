import type { Page } from 'playwright/test';
import { expect, test } from './fixtures';

const TRAINING = ['Announcements', 'Tolva Learn'];

/** The screen behind each entry, in the words of both menus. */
const SCREENS: Record<string, string> = {
  'GRN/Putaway': 'LoaderJobsScreen',
  'GRN / Putway': 'LoaderJobsScreen',
  'Item QC/Putaway': 'LoaderJobsScreen',
  'Item QC / Putway': 'LoaderJobsScreen',
  'Order Handover': 'HandlerHomeScreen',
};

const openMenu = (page: Page) => page.getByRole('button', { name: 'Menu' }).click();
const entries = (page: Page) => page.getByTestId(/^(listItemComponent|main_sidebar_item)$/);

/** The screen that the app reported last. */
const shownScreen = (page: Page) =>
  page.evaluate(() => window.handheld.records.findLast(({ name }) => name === 'recordRoute')?.data);

for (const role of ['handler', 'loader', 'manager'] as const) {
  test(`every entry of a ${role}'s menus leads somewhere, and back`, async ({ page, pod, logInAs, back }) => {
    for (const isNewerMenuOn of [false, true]) {
      pod.state.podConfiguration.SIDEBAR_UX_V2_ENABLED = isNewerMenuOn;
      await logInAs(role);
      await openMenu(page);
      await expect(entries(page).filter({ hasText: 'Tolva Learn' })).toBeVisible();
      const titles = await entries(page).allInnerTexts();
      for (const title of titles.map((text) => text.replace(/\s*\d+\+?$/, ''))) {
        await entries(page).filter({ hasText: title }).click();
        if (TRAINING.includes(title)) {
          await expect(page.getByRole('dialog')).toBeVisible();
          await back();
        } else {
          await expect.poll(() => shownScreen(page), title).toEqual([SCREENS[title]]);
        }
        await openMenu(page);
      }
    }
  });
}

test('the back key closes an open menu and stays on the screen', async ({ page, logInAs, back }) => {
  await logInAs('handler');
  await openMenu(page);
  await expect(page.getByText('Logout')).toBeVisible();
  await back();
  await expect(page.getByRole('button', { name: 'Logout' })).toBeHidden();
  await expect(page.getByText('Scan QR code')).toBeVisible();
});

test('news from the training SDK counts on the bell and in the menu, and can be read', async ({
  page,
  logInAs,
  back,
}) => {
  await logInAs('handler');
  const bell = page.getByRole('button', { name: 'Announcements' });
  await expect(bell).toHaveText('1');
  await page.evaluate(() => window.handheld.announce('Stocktaking on Sunday'));
  await expect(bell).toHaveText('2');
  await bell.click();
  await expect(page.getByRole('dialog').getByText('Stocktaking on Sunday')).toBeVisible();
  await back();
  await openMenu(page);
  await expect(entries(page).filter({ hasText: 'Announcements' })).toHaveText(/2$/);
});

test('a logout that fails keeps the worker logged in; one that works leads to the phone number', async ({
  page,
  pod,
  logInAs,
}) => {
  const LOGOUT = '/api/v1/zuno-picker/logout';
  await logInAs('handler');
  await openMenu(page);
  pod.answers = [
    { path: LOGOUT, drop: 'request' },
    { path: LOGOUT, delayMs: 500 },
  ];
  const logout = page.getByRole('button', { name: 'Logout' });
  await logout.click();
  await expect(page.getByText('Oops! something went wrong')).toBeVisible();
  await expect(page.getByText('Jonas Elm')).toBeVisible();

  await logout.dblclick();
  await expect(page.getByPlaceholder('Mobile Number')).toBeVisible();
  expect(pod.requests.filter(({ path, status }) => path.endsWith(LOGOUT) && status === 200)).toHaveLength(1);
  await page.reload();
  await expect(page.getByPlaceholder('Mobile Number')).toBeVisible();
});
