import type { CDPSession, Page } from 'playwright';
import type { Pod } from '../../pod/pod';
import { makeOrder } from '../../pod/store/orders';
import { drawnDuring, watchRenders } from '../../tests/renders';
import { saveLogin } from '../../tests/savedLogin';
import { type Figure, openSlowPage } from './figure';

const POLL_MS = 8000;
const ORDERS = 200;
const POLLS = 200;
const WARM_UP = 20;
const MB = 1024 * 1024;

const ACTIVE_ORDERS = '/inprogresstasks';

function fillWithOrders(pod: Pod) {
  const now = pod.now();
  const orders = Array.from({ length: ORDERS }, (_, index) =>
    makeOrder(String(500_000 + index), 'NEW', [['Bananas', 1]], now, { minutesAgo: index }),
  );
  pod.state.orders.byId = Object.fromEntries(orders.map((order) => [order.orderJobId, order]));
}

/** Lets the time until the next poll pass, and waits until the app has handled its answer. */
export async function poll(page: Page, period = POLL_MS) {
  const answered = page.waitForResponse(
    (response) => response.url().includes(ACTIVE_ORDERS) && response.request().method() === 'GET',
  );
  await page.clock.runFor(period);
  await (await answered).finished();
  await page.clock.runFor(100);
}

async function openPickerHome(pod: Pod, page: Page) {
  pod.reset();
  fillWithOrders(pod);
  await watchRenders(page);
  await page.clock.install();
  await saveLogin(page, pod, 'picker');
  await page.goto('/app');
  await page.getByText('New Orders').waitFor();
  for (let count = 0; count < 3; count += 1) await poll(page);
}

async function usedMemory(session: CDPSession) {
  // Twice, since some memory can be freed only after the first collection.
  await session.send('HeapProfiler.collectGarbage');
  await session.send('HeapProfiler.collectGarbage');
  const { usedSize } = await session.send('Runtime.getHeapUsage');
  return usedSize / MB;
}

export const idlePolls: Figure = {
  title: `Components drawn by a poll of ${ORDERS} unchanged orders`,
  measure: async ({ browser, running }) => {
    const page = await openSlowPage(browser, running.address);
    await openPickerHome(running.pod, page);
    const drawn = (await drawnDuring(page, () => poll(page))).length;
    await page.context().close();
    return { value: `${drawn} (none)`, isGood: drawn === 0 };
  },
};

export const memory: Figure = {
  title: `Memory after ${POLLS} polls`,
  measure: async ({ browser, running }) => {
    const page = await openSlowPage(browser, running.address);
    const session = await page.context().newCDPSession(page);
    await openPickerHome(running.pod, page);
    for (let count = 0; count < WARM_UP; count += 1) await poll(page);
    const early = await usedMemory(session);
    for (let count = WARM_UP; count < POLLS; count += 1) await poll(page);
    const late = await usedMemory(session);
    await page.context().close();
    const growth = late / early - 1;
    return {
      value: `${late.toFixed(1)} MB, ${(growth * 100).toFixed(0)} % more than after ${WARM_UP} (no growth)`,
      isGood: growth < 0.05,
    };
  },
};
