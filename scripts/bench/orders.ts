import type { Page } from 'playwright';
import type { Pod } from '../../pod/pod';
import { makeOrder } from '../../pod/store/orders';
import { drawnDuring, watchRenders } from '../../tests/renders';
import { saveLogin } from '../../tests/savedLogin';
import { type Bench, type Figure, median, openSlowPage } from './figure';
import { poll } from './polls';

const MANY = 500;
const ROUNDS = 3;
const LIMIT_MS = 1000;
const SOME = 200;
const CAFE_POLL_MS = 15_000;

const CARD = '[data-testid="order-job-card-main"]';

function fillWithCafeOrders(pod: Pod, count: number) {
  pod.reset();
  const orders = Array.from({ length: count }, (_, index) =>
    makeOrder(String(500_000 + index), 'NEW', [['Bananas', 1]], pod.now(), {
      minutesAgo: count - index,
      metadata: { cafeOrder: true },
    }),
  );
  pod.state.orders.byId = Object.fromEntries(orders.map((order) => [order.orderJobId, order]));
}

/** Presses the tile of new orders. Gives the milliseconds until their list is painted. */
const pressTile = (page: Page) =>
  page.evaluate(
    (card) =>
      new Promise<number>((resolve) => {
        const pressedAt = performance.now();
        const observer = new MutationObserver(() => {
          if (!document.querySelector(card)) return;
          observer.disconnect();
          requestAnimationFrame(() => requestAnimationFrame(() => resolve(performance.now() - pressedAt)));
        });
        observer.observe(document, { childList: true, subtree: true });
        document.querySelector<HTMLElement>('[data-testid="homescreen-tab"]')?.click();
      }),
    CARD,
  );

async function openList({ browser, running: { address, pod } }: Bench) {
  const page = await openSlowPage(browser, address);
  await saveLogin(page, pod, 'picker');
  await page.goto('/app');
  await page.getByText('New Orders').waitFor();
  await page.waitForLoadState('networkidle');
  const time = await pressTile(page);
  await page.context().close();
  return time;
}

export const orderList: Figure = {
  title: `Opening a list of ${MANY} orders for the first time`,
  measure: async (bench) => {
    fillWithCafeOrders(bench.running.pod, MANY);
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round += 1) times.push(await openList(bench));
    const time = Math.round(median(times));
    return { value: `${time} ms (at most ${LIMIT_MS})`, isGood: time <= LIMIT_MS };
  },
};

/** Measured in the list of cafe orders, since that one polls. */
export const changedOrder: Figure = {
  title: `Components drawn when a poll changes one order of ${SOME}`,
  measure: async ({ browser, running: { address, pod } }) => {
    fillWithCafeOrders(pod, SOME);
    const page = await openSlowPage(browser, address);
    await watchRenders(page);
    await page.clock.install();
    await saveLogin(page, pod, 'manager');
    await page.goto('/app');
    await page.getByRole('button', { name: 'Menu' }).click();
    await page.getByText('Current Orders').click();
    await page.getByText('Cafe Orders').click();
    await page.locator(CARD).first().waitFor();
    await poll(page, CAFE_POLL_MS);

    const [order] = Object.values(pod.state.orders.byId);
    if (order) order.orderJobStatus = 'CHANGED';
    const drawn = await drawnDuring(page, async () => {
      await poll(page, CAFE_POLL_MS);
      await page.getByText('CHANGED').waitFor();
    });
    await page.context().close();
    const elsewhere = drawn.filter((text) => !text.includes('CHANGED')).length;
    return { value: `${drawn.length}, ${elsewhere} of them elsewhere (none)`, isGood: elsewhere === 0 };
  },
};
