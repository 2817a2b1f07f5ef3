import type { Page } from 'playwright/test';
import { expect, test } from './fixtures';
import { button, openFromMenu, pullToRefresh, sent } from './steps';
import { untilQuiet } from './waiting';

const cards = (page: Page) => page.getByTestId('order-job-card-main');
const search = (page: Page) => page.getByTestId('order_search_input');
const PARTNER_ORDER = '18804110020';

async function openHistory(page: Page) {
  await openFromMenu(page, 'Order History');
  await expect(search(page)).toBeVisible();
}

test('a manager looks through the past days', async ({ page, pod, logInAs, back }) => {
  await logInAs('manager');
  // The states to choose from come all the same.
  pod.answers = [{ path: '*job-states', status: 503 }];
  await openHistory(page);
  await expect(cards(page)).toHaveCount(10);
  await button(page, '2').click();
  await expect(button(page, '2')).toHaveAttribute('aria-selected', 'true');
  await untilQuiet(page);
  const second = await cards(page).first().textContent();

  await page.getByTestId('order_dropdown').click();
  await page.getByTestId('order_job_popup_state').filter({ hasText: 'CANCELLED' }).click();
  await untilQuiet(page);
  await expect(cards(page).filter({ hasNotText: 'CANCELLED' })).toHaveCount(0);
  await page.getByTestId('order_dropdown').click();
  await page.getByTestId('order_job_popup_state').first().click();

  await button(page, 'Filters').click();
  await page.getByRole('checkbox').first().click();
  await page.getByTestId('start_date_filter').getByRole('button').click();
  await button(page, 'CANCEL').click();
  await back();
  await expect(page.getByText('Apply Filters')).toBeHidden();
  await button(page, 'Filters').click();
  await expect(page.getByRole('checkbox').first()).toBeChecked();
  await button(page, 'Apply Filters').click();
  await expect(button(page, '1')).toHaveAttribute('aria-selected', 'true');
  await untilQuiet(page);
  expect(await cards(page).first().textContent()).not.toBe(second);
  const request = sent(pod, 'get-history').at(-1);
  const filters = JSON.parse(new URLSearchParams(request?.query).get('filters') ?? '');
  expect(filters).toMatchObject({ storeIds: ['2207'], page: 0 });
});

test('whoever left the history at a page that is gone by now finds the last one', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  await logInAs('manager');
  await openHistory(page);
  pod.answers = [{ path: '*get-history', status: 400 }];
  await button(page, '2').click();
  await button(page, 'TRY AGAIN').click();
  await expect(cards(page).first()).toBeVisible();
  await expect(button(page, '2')).toHaveAttribute('aria-selected', 'true');
  await back();
  await expect(search(page)).toBeHidden();
  const { orders } = pod.state;
  orders.byId = Object.fromEntries(Object.entries(orders.byId).filter(([id]) => id === '412001'));
  await openHistory(page);
  await expect(cards(page)).toHaveCount(1);
  await expect(button(page, '1')).toHaveAttribute('aria-selected', 'true');
});

test('an order that is searched for gets its bill number', async ({ page, pod, logInAs, back }) => {
  await logInAs('manager');
  pod.answers = [{ path: '*get-history', drop: 'request', times: 9 }];
  await openHistory(page);
  await expect(page.getByText('Something went wrong').last()).toBeVisible();
  await untilQuiet(page);
  await expect(page.getByText('No Jobs matching the criteria')).toBeHidden();
  pod.answers = [];
  await button(page, 'TRY AGAIN').click();
  await expect(cards(page)).toHaveCount(10);
  await search(page).fill(PARTNER_ORDER.slice(1));
  await expect(page.getByTestId('order_search_action')).toBeDisabled();
  await search(page).fill('18804119999');
  pod.answers = [{ path: '*job/18804119999', drop: 'request', times: 3 }];
  await page.getByTestId('order_search_action').click();
  await expect(page.getByText('Something went wrong')).toBeVisible();
  await expect(cards(page)).toHaveCount(10);
  await page.getByTestId('order_search_action').click();
  await expect(page.getByText('No Jobs matching the criteria')).toBeVisible();
  await search(page).fill(PARTNER_ORDER);
  await page.getByTestId('order_search_action').click();
  await expect(cards(page)).toHaveCount(1);
  await cards(page).click();
  await expect(page.getByText('Packaging Charge')).toBeVisible();
  await page.getByText('Bill Number Missing?').click();
  await page.getByLabel('Enter Bill No. Here').fill(' ');
  await button(page, 'Add').click();
  await expect(page.getByText('Enter the number of the bill')).toBeVisible();
  await page.getByLabel('Enter Bill No. Here').fill('ML-1');
  await button(page, 'Add').click();
  await expect(page.getByText('ML-1')).toBeVisible();
  expect(pod.state.orders.byId[PARTNER_ORDER]?.billNo).toBe('ML-1');
  await page.getByTestId('attachment_id').first().click();
  await back();
  await back();
  await expect(page.getByText('Packaging Charge')).toBeHidden();
  await expect(cards(page)).toHaveCount(1);
  pod.answers = [{ path: '*get-history', drop: 'request', times: 3 }];
  await search(page).fill('');
  await expect(page.getByTestId('order_dropdown')).toBeEnabled();
  await expect(page.getByText('Something went wrong').first()).toBeVisible();
  await untilQuiet(page);
  await expect(cards(page)).toHaveCount(0);
  await pullToRefresh(page);
  await expect(cards(page)).toHaveCount(10);
});

test('an order without a state is listed like the others', async ({ page, pod, logInAs }) => {
  await logInAs('manager');
  const content = [
    { orderJobId: '18804110001', state: null },
    { orderJobId: '18804110002', state: 'DE_PICKED' },
  ];
  pod.answers = [
    { path: '*get-history', status: 200, body: { statusCode: 0, data: { content, totalPages: 1 } } },
    { path: '*job-states', status: 200, body: { statusCode: 0, data: [null, 'DE_PICKED'] } },
  ];
  await openHistory(page);
  await expect(cards(page)).toContainText(['18804110001', 'DE PICKED']);
  await page.getByTestId('order_dropdown').click();
  await expect(page.getByTestId('order_job_popup_state')).toHaveText(['ALL', 'DE PICKED']);
  await page.getByTestId('order_job_popup_state').first().click();
  await cards(page).first().click();
  await expect(page.getByText('Packaging Charge')).toBeVisible();
});
