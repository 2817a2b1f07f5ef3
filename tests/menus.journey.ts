import type { Page } from 'playwright/test';
import { expect, test } from './fixtures';
import { menuEntries, openFromMenu, pressTwice, restart } from './steps';
import { untilQuiet } from './waiting';

const TRAINING = ['Announcements', 'Tolva Learn'];

/** The screen behind each entry. Some entries have one name in the older menu, another in the newer. */
const SCREENS: Record<string, string> = {
  'GRN/Putaway': 'LoaderJobsScreen',
  'GRN / Putway': 'LoaderJobsScreen',
  'Item QC/Putaway': 'LoaderJobsScreen',
  'Item QC / Putway': 'LoaderJobsScreen',
  'Current Orders': 'PickerHomeScreen',
  'Item Reviews': 'ItemReviewsHomeScreen',
  'Image Upload Issues': 'ImageUploadIssuesHomeScreen',
  'Packaging Item Issues': 'PackagingReviewsHomeScreen',
  'Location Management': 'RackManagementMapItemsToBinScreen',
  'Cycle Count': 'CycleCountAuditTaskSelectionsScreen',
  'Return to Vendor': 'RTVNavigatorScreen',
  'Return To Vendor': 'RTVNavigatorScreen',
  Unloading: 'UnloadingScanScreen',
  'Order Handover': 'HandlerHomeScreen',
  'Reusable Bag Return': 'HandlerBagScanScreen',
  'Reusable bag return': 'HandlerBagScanScreen',
  Performance: 'GigPerformanceScreen',
  Incentives: 'GigIncentiveScreen',
  'Earnings & Incentives': 'GigIncentiveScreen',
  'Order History': 'OrderHistoryScreen',
  'Product Catalogue': 'CatalogueHomeScreen',
};

const menuButton = (page: Page) => page.getByRole('button', { name: 'Menu' });
const openMenu = (page: Page) => menuButton(page).click();

/** The screen that the app reported last. */
const shownScreen = (page: Page) =>
  page.evaluate(() => window.handheld.records.findLast(({ name }) => name === 'recordRoute')?.data);

for (const role of ['picker', 'handler', 'loader', 'manager'] as const) {
  for (const menu of ['older', 'newer']) {
    test(`every entry of a ${role}'s ${menu} menu leads somewhere, and back`, async ({
      page,
      pod,
      logInAs,
      back,
    }) => {
      pod.state.podConfiguration.SIDEBAR_UX_V2_ENABLED = menu === 'newer';
      await logInAs(role);
      await openMenu(page);
      await expect(menuEntries(page).filter({ hasText: 'Tolva Learn' })).toBeVisible();
      await untilQuiet(page);
      const titles = await menuEntries(page).allInnerTexts();
      for (const title of titles.map((text) => text.replace(/\s*\d+\+?$/, ''))) {
        await menuEntries(page).filter({ hasText: title }).click();
        if (title === 'Product Catalogue') await page.getByText('1. Marigold Lane, Old Harbour').click();
        if (TRAINING.includes(title)) {
          await expect(page.getByRole('dialog')).toBeVisible();
          await back();
        } else {
          await expect.poll(() => shownScreen(page), title).toEqual([SCREENS[title]]);
        }
        await untilQuiet(page);
        // Screens without a menu of their own lead back to one.
        if (!(await menuButton(page).isVisible())) await back();
        // The older menu stays open below the catalogue, for the next store.
        if (menu === 'newer' || title !== 'Product Catalogue') await openMenu(page);
      }
    });
  }
}

test('the back key closes an open menu and stays on the screen', async ({ page, logInAs, back }) => {
  await logInAs('handler');
  await openMenu(page);
  await expect(page.getByText('Logout')).toBeVisible();
  await back();
  await expect(page.getByRole('button', { name: 'Logout' })).toBeHidden();
  await expect(page.getByText('Scan QR code')).toBeVisible();
});

test('a picker closes the store after a question, and opens it without one', async ({
  page,
  pod,
  logInAs,
}) => {
  await logInAs('picker');
  const status = () => pod.state.storeStatus.store_status;
  const storeSwitch = page.getByTestId('toggle-switch-text');
  for (const answer of ['KEEP OPEN', 'CLOSE STORE']) {
    await openMenu(page);
    await storeSwitch.click();
    await page.getByText(answer).click();
  }
  await expect.poll(status).toBe('OFF');
  await openMenu(page);
  await expect(storeSwitch).toHaveText('CLOSE');
  await storeSwitch.click();
  await expect.poll(status).toBe('ON');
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
  await expect(menuEntries(page).filter({ hasText: 'Announcements' })).toHaveText(/2$/);
});

test('a manager reads the latest announcement on the card above the orders', async ({
  page,
  logInAs,
  back,
}) => {
  await logInAs('manager');
  await openFromMenu(page, 'Current Orders');
  const card = page.getByTestId('mavlo-sdk-insight-view-card-main');
  await expect(card).toContainText('Keep cold items cold');
  await page.evaluate(() => window.handheld.announce('Stocktaking on Sunday'));
  await expect(card).toContainText('Stocktaking on Sunday');
  await card.getByText('Read Announcement').click();
  await expect(page.getByRole('dialog')).toContainText('Stocktaking on Sunday');
  await back();
  await card.getByText('See All').click();
  await expect(page.getByRole('dialog')).toContainText('Keep cold items cold');
});

test('a logout that fails keeps the worker logged in; one that works leads to the phone number', async ({
  page,
  pod,
  logInAs,
}) => {
  const LOGOUT = '/api/v1/zuno-picker/logout';
  await logInAs('handler');
  await openMenu(page);
  pod.answers = [{ path: LOGOUT, drop: 'request' }];
  const logout = page.getByRole('button', { name: 'Logout' });
  await logout.click();
  await expect(page.getByText('Oops! something went wrong')).toBeVisible();
  await expect(page.getByText('Jonas Elm')).toBeVisible();

  await pressTwice(logout, new RegExp(LOGOUT));
  await expect(page.getByPlaceholder('Mobile Number')).toBeVisible();
  expect(pod.requests.filter(({ path, status }) => path.endsWith(LOGOUT) && status === 200)).toHaveLength(1);
  await restart(page);
  await expect(page.getByPlaceholder('Mobile Number')).toBeVisible();
});
