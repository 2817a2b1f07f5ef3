import { expect, test } from './fixtures';
import { CATALOGUE_LISTS } from './longLists/catalogue';
import { CYCLE_COUNT_LISTS } from './longLists/cycleCount';
import { HANDOVER_LISTS } from './longLists/handover';
import { INWARDING_LISTS } from './longLists/inwarding';
import { ITEM_QC_LISTS } from './longLists/itemQc';
import { LOADER_LISTS } from './longLists/loader';
import { ORDER_COMPLETION_LISTS } from './longLists/orderCompletion';
import { ORDER_HISTORY_LISTS } from './longLists/orderHistory';
import { ORDER_PICKING_LISTS } from './longLists/orderPicking';
import { PACKAGING_LISTS } from './longLists/packaging';
import { PICKING_HOME_LISTS } from './longLists/pickingHome';
import { PURCHASE_RETURNS_LISTS } from './longLists/purchaseReturns';
import { PUTAWAY_LISTS } from './longLists/putaway';
import { RACKS_LISTS } from './longLists/racks';
import { RETURN_TO_VENDOR_LISTS } from './longLists/returnToVendor';
import { REVIEWS_LISTS } from './longLists/reviews';
import { SALES_RETURN_LISTS } from './longLists/salesReturn';
import { expectEach, goToMiddle, rowsInSight } from './longLists/walk';

// Each page with a list that can outgrow the display, filled with plenty. A new list joins by an entry in the file of
// its feature in `longLists/`, as the one in `longLists/loader.ts`. `longLists/list.ts` explains the form of an entry.

const LISTS = [
  ...CATALOGUE_LISTS,
  ...CYCLE_COUNT_LISTS,
  ...HANDOVER_LISTS,
  ...INWARDING_LISTS,
  ...ITEM_QC_LISTS,
  ...LOADER_LISTS,
  ...ORDER_COMPLETION_LISTS,
  ...ORDER_HISTORY_LISTS,
  ...ORDER_PICKING_LISTS,
  ...PACKAGING_LISTS,
  ...PICKING_HOME_LISTS,
  ...PURCHASE_RETURNS_LISTS,
  ...PUTAWAY_LISTS,
  ...RACKS_LISTS,
  ...RETURN_TO_VENDOR_LISTS,
  ...REVIEWS_LISTS,
  ...SALES_RETURN_LISTS,
];

for (const list of LISTS) {
  test(`each of ${list.of} has its row`, async ({ page, pod, logInAs, scan, back }) => {
    const names = [...list.fill(pod)];
    await logInAs(list.worker);
    const handheld = { page, pod, scan, back };
    await list.open?.(handheld);
    const rows = list.rows?.(page) ?? page.getByText(/^Row/);
    await expectEach(rows, names, 'down');

    if (list.step) {
      const { name, index, neighbour } = await goToMiddle(rows, names);
      await list.step(handheld, rows.nth(index));
      if (list.leaves) names.splice(names.indexOf(name), 1);
      await expect
        .poll(async () => (await rowsInSight(rows, names)).map((row) => row.name), 'the list keeps its place')
        .toContain(neighbour);
    }
    await expectEach(rows, names, 'up');
  });
}
