import type { Page } from 'playwright/test';
import type { PodState } from '../pod/domains';
import { DAY } from '../pod/store/dates';
import { expect, test } from './fixtures';
import { expectNotice, untilQuiet } from './waiting';

const METRICS = '/api/v1/podUserMetrics';

/** The buttons of the home's cards: performance first, then incentives. */
const cardButtons = (page: Page) => page.getByTestId('metric-card-cta');
const periods = (page: Page) => page.getByTestId('performance-history-tab');
const goBack = (page: Page) => page.getByRole('button', { name: 'Back' }).click();

test('a picker sees six months of work, fresh at every visit', async ({ page, pod, logInAs, back }) => {
  // The home asks at the same address at each of its visits, and would take an answer laid ready too early.
  const goHome = async (leave: () => Promise<void>) => {
    await leave();
    await untilQuiet(page);
  };
  // At noon in UTC, or a day that ends meanwhile would count as one more.
  pod.advance(DAY / 2 - (pod.now() % DAY));
  await logInAs('picker');
  await cardButtons(page).first().click();
  await expect(periods(page)).toHaveCount(6);
  const [month = ''] = await periods(page).allInnerTexts();
  const orders = Number(/(\d+) Orders/.exec(month)?.[1]);
  expect(orders).toBeGreaterThan(0);

  // An order picked meanwhile counts at the next visit.
  await goHome(() => goBack(page));
  pod.state.orders.picked['412005'] = {};
  await cardButtons(page).first().click();
  await expect(periods(page).first()).toContainText(`${orders + 1} Orders`);

  // If the figures can't be read, or some are missing, the last ones stay.
  await goHome(back);
  const broken = { statusCode: 0, data: [{ date: 'May 2020' }] };
  pod.answers.push({
    path: METRICS,
    method: 'POST',
    status: 200,
    body: { statusCode: 1, message: 'Not now' },
  });
  await cardButtons(page).first().click();
  await expect(page.getByRole('alert')).toHaveText('Not now');
  await goHome(back);
  pod.answers.push({ path: METRICS, method: 'POST', status: 200, body: broken });
  await cardButtons(page).first().click();
  await untilQuiet(page);
  expect(pod.answers).toEqual([]);
  await expect(periods(page).first()).toContainText(`${orders + 1} Orders`);
});

test('a picker in the first month sees no history', async ({ page, pod, logInAs }) => {
  pod.state.pickerMetrics.months = {};
  await logInAs('picker');
  await cardButtons(page).first().click();
  const screen = page.getByTestId('gig-performance-screen-main');
  await expect(screen.getByTestId('metric-count-title')).toHaveText(['1', '7h 12m', '34', '1.6m']);
  await expect(periods(page)).toHaveCount(0);
});

test('a gig worker sees how each day of the week was paid', async ({ page, logInAs }) => {
  await logInAs('picker');
  await cardButtons(page).nth(1).click();
  const week = page.getByTestId('incentive-payout-main');
  await expect(week.getByTestId('performance-history-tab')).toHaveCount(7);
  const sheet = page.getByTestId('gig-payout-half-card-body');

  await week.getByText('₹408', { exact: true }).first().click();
  await expect(sheet).toContainText('34 Orders');
  await expect(page.getByText('₹12 x 34')).toBeVisible();
  await page.getByText('Close', { exact: true }).click();

  await week.getByText('₹500', { exact: true }).first().click();
  await expect(page.getByText(/minimum wage as\s+your login hours are higher than 8 hours/)).toBeVisible();
  await page.getByText('Close', { exact: true }).click();

  await week.getByText('₹0', { exact: true }).click();
  await expectNotice(page, 'do not qualify for daily payout');
  await expect(sheet).toBeHidden();
});

const EARNINGS = 'YOUR EARNINGS';
const HISTORY = 'TOTAL INCENTIVES';

for (const { who, title, shown, change } of [
  {
    who: 'a salaried picker sees no earnings',
    title: 'Incentives',
    shown: [HISTORY],
    change: ({ people }) => {
      for (const person of Object.values(people.people)) person.isGigWorker = false;
    },
  },
  {
    who: 'a picker who never reached a target sees no history',
    title: 'Earnings & Incentives',
    shown: [EARNINGS],
    change: ({ pickerMetrics }) => {
      pickerMetrics.orderProgrammeTarget = 9000;
    },
  },
] satisfies { who: string; title: string; shown: string[]; change: (state: PodState) => void }[]) {
  test(who, async ({ page, pod, logInAs }) => {
    change(pod.state);
    await logInAs('picker');
    await cardButtons(page).nth(1).click();
    const screen = page.getByTestId('gig-incentive-screen-main');
    await expect(screen.getByText('Order Program')).toBeVisible();
    await expect(screen.getByText(title, { exact: true })).toBeVisible();
    for (const section of [EARNINGS, HISTORY]) {
      await expect(screen.getByText(section)).toHaveCount(shown.includes(section) ? 1 : 0);
    }
  });
}
