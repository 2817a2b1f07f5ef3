import type { Page } from 'playwright/test';
import { expect, test } from './fixtures';
import { button, frontButton, openFromMenu, pressTwice, savedField, sent } from './steps';
import { expectNotice } from './waiting';

const MENU = '*/data-service/menu';
const AVAILABILITY = '*/sku/availability';

const search = (page: Page) => page.getByLabel('Search by Category/product name').last();
const category = (page: Page, name: string) => page.getByRole('button', { name });

async function openCatalogue(page: Page) {
  await openFromMenu(page, 'Product Catalogue');
  await page.getByText('1. Marigold Lane, Old Harbour').click();
}

test('a manager finds a product and takes one of its variations out of stock', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  await logInAs('manager');
  await openCatalogue(page);
  await search(page).fill('Sa');
  await expect(category(page, 'Drinks')).toBeVisible();
  await search(page).fill('CRISPS');
  await expect(category(page, 'Drinks')).toBeHidden();
  await category(page, 'Bakery & Snacks').click();
  await expect(search(page)).toHaveValue('CRISPS');
  await page.getByRole('button', { name: /^Potato Crisps 2 variants/ }).click();

  await button(page, 'CHANGE OUT OF STOCK').click();
  await page.getByRole('checkbox', { name: '52 g masala' }).click();
  await frontButton(page, 'Close').click();
  await expect(page.getByText('Out of Stock', { exact: true })).toBeHidden();
  await button(page, 'CHANGE OUT OF STOCK').click();
  await expect(page.getByRole('checkbox', { name: '52 g masala' })).toBeChecked();

  // Of the answer's two codes, `statusCode` counts, though `status_code` says that all went well.
  pod.answers.push({ path: AVAILABILITY, status: 200, body: { statusCode: 5, status_code: 0 }, times: 1 });
  await button(page, 'Update Inventory').click();
  await expectNotice(page, 'Failed to update inventory, please try again');
  await button(page, 'CHANGE OUT OF STOCK').click();
  pod.answers.push({ path: MENU, status: 500, times: 9 });
  await pressTwice(button(page, 'Update Inventory'), /sku\/availability/);
  await expectNotice(page, 'Inventory updated successfully');
  await expect(page.getByText('Out of Stock', { exact: true })).toHaveCount(1);
  expect(pod.state.catalogue.outOfStock).toEqual(['10206', '10803', '10305']);
  expect(sent(pod, '/sku/availability')).toHaveLength(2);

  await back();
  await expect(page.getByText('2 variants')).toBeVisible();
  await page.getByRole('button', { name: /^Potato Crisps 2 variants/ }).click();
  // The new state shows although no fresh menu has come: the next update sends the states that are shown.
  await expect(page.getByText('Out of Stock', { exact: true })).toHaveCount(1);
  await frontButton(page, 'Back').click();
  await expect(category(page, 'Drinks')).toBeVisible();
});

test('without an answer the saved menu shows, and a failure only where there is none', async ({
  page,
  pod,
  logInAs,
}) => {
  pod.answers.push({ path: MENU, status: 500, body: { message: 'The menu is being changed' }, times: 1 });
  await logInAs('manager');
  await openCatalogue(page);
  await expect(page.getByText('The menu is being changed')).toBeVisible();
  await search(page).fill('CRISPS');
  // The app fetches the menu again by itself, and the typed search applies to it.
  await expect(category(page, 'Bakery & Snacks')).toBeVisible();
  await expect(category(page, 'Drinks')).toBeHidden();
  await frontButton(page, 'Refresh').click();
  await expect(category(page, 'Drinks')).toBeVisible();

  await expect.poll(() => savedField(page, 'catalog', 'menuStoreId')).toBeTruthy();
  await expect
    .poll(async () => JSON.stringify(await savedField(page, 'catalog', 'categories')))
    .toContain('Drinks');
  pod.answers.push({ path: MENU, drop: 'request' });
  await page.reload();
  await openCatalogue(page);
  await expect(category(page, 'Drinks')).toBeVisible();
  await search(page).fill('nothing');
  await expect(page.getByText('Failed to fetch products, please try again')).toBeVisible();
});
