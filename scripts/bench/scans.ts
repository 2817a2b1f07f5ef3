import type { Page } from 'playwright';
import type { Pod } from '../../pod/pod';
import { makeOrder } from '../../pod/store/orders';
import { saveLogin } from '../../tests/savedLogin';
import { type Figure, median, openSlowPage } from './figure';

const LINES = 200;
const LINES_AT_A_PLACE = 3;
const SCANS = 7;
const LIMIT_MS = 100;
/** How long the app shows the full count before it closes the line. */
const SHOWN_MS = 500;

const ORDER = '600001';
const barcodeOf = (line: number) => String(7_000_000_000_000 + line);
/** Two of each place's three lines: a finished place is folded, and only the first few places are drawn. */
const lineOf = (scan: number) => Math.floor(scan / 2) * LINES_AT_A_PLACE + (scan % 2);

function placeLongOrder(pod: Pod) {
  pod.reset();
  const order = makeOrder(ORDER, 'PICKING', [['Cola', 1]], pod.now());
  const [item] = order.orderData?.[0]?.items ?? [];
  if (!item) return;
  order.orderData = Array.from({ length: Math.ceil(LINES / LINES_AT_A_PLACE) }, (_, place) => ({
    locationId: `R-${place}`,
    qrCode: `R-${place}`,
    items: Array.from({ length: Math.min(LINES_AT_A_PLACE, LINES - place * LINES_AT_A_PLACE) }, (_, row) => {
      const line = place * LINES_AT_A_PLACE + row;
      return { ...item, itemId: String(90_000 + line), name: `Item ${line}`, barcode: [barcodeOf(line)] };
    }),
  }));
  pod.state.orders.byId = { [ORDER]: order };
  pod.state.podConfiguration.MULTI_QTY_CONFIRMATION_ENABLED = false;
}

/** The moment in which more than `before` elements of this test id are painted. */
const whenPainted = (page: Page, testId: string, before: number) =>
  page.evaluate(
    ([id, known]) =>
      new Promise<number>((resolve) => {
        const observer = new MutationObserver(() => {
          if (document.querySelectorAll(`[data-testid="${id}"]`).length <= known) return;
          observer.disconnect();
          requestAnimationFrame(() => setTimeout(() => resolve(performance.now())));
        });
        observer.observe(document, { childList: true, subtree: true });
      }),
    [testId, before] as const,
  );

/**
 * Scans an item of which the order needs one unit. Gives the milliseconds until the count is painted, and
 * until the item's row says that it is picked.
 */
async function scan(page: Page, barcode: string) {
  const isCounted = whenPainted(page, 'PICKED_QUANTITY', 0);
  const isPicked = whenPainted(page, 'QTY_PICKED', await page.getByTestId('QTY_PICKED').count());
  const scannedAt = await page.evaluate((text) => {
    const now = performance.now();
    window.handheld.scan(text);
    return now;
  }, barcode);
  return { counted: (await isCounted) - scannedAt, picked: (await isPicked) - scannedAt };
}

export const scans: Figure = {
  title: `A scan in an order of ${LINES} lines`,
  measure: async ({ browser, running: { address, pod } }) => {
    placeLongOrder(pod);
    const page = await openSlowPage(browser, address);
    await saveLogin(page, pod, 'picker');
    await page.goto('/app');
    await page.waitForLoadState('networkidle');
    await page.getByText('Confirmation in Progress').click();
    await page.getByText(ORDER).click();
    await page.getByText('Item 0', { exact: true }).waitFor();
    await page.waitForTimeout(3000);
    const times: { counted: number; picked: number }[] = [];
    for (let count = 0; count < SCANS; count += 1) {
      times.push(await scan(page, barcodeOf(lineOf(count))));
      await page.waitForTimeout(300);
    }
    await page.context().close();
    const counted = Math.round(median(times.map((time) => time.counted)));
    const picked = Math.round(median(times.map((time) => time.picked - SHOWN_MS)));
    return {
      value: `its count shows after ${counted} ms, its row has changed ${picked} ms after the count was seen (at most ${LIMIT_MS} each)`,
      isGood: counted <= LIMIT_MS && picked <= LIMIT_MS,
    };
  },
};
