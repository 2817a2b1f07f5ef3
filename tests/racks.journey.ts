import type { Page } from 'playwright/test';
import { productNamed } from '../pod/store/products';
import { expect, test } from './fixtures';
import { button, labelOf, openFromMenu, pullToRefresh, sent, text, unitsAt } from './steps';
import { expectNotice, holdUp, untilQuiet } from './waiting';

const MILK = productNamed('Full Cream Milk');
const WATER = productNamed('Spring Water');
const MILK_STORAGE = 'S-02-01';
const WATER_STORAGE = 'S-01-01';
const FREE_BIN = 'A-04-01';

type Scan = (code: string) => Promise<void>;

const location = (page: Page, locationId: string) =>
  page.getByTestId('tstLocationId').filter({ hasText: locationId });
const removeButtons = (page: Page) => page.getByTestId('tstRemoveBtn');
// The screens below keep their buttons, and the one in front gets its own only once the stock is read.
const moveButtons = (page: Page) => page.getByTestId('tstMoveInventoryBtn').filter({ visible: true });

async function openLocationManagement(page: Page) {
  await openFromMenu(page, 'Location Management');
  await expect(text(page, 'Scan Item To Locate')).toBeVisible();
}

async function openLocations(page: Page, scan: Scan, barcode: string) {
  await openLocationManagement(page);
  await scan(barcode);
  await expect(text(page, 'Mapped Item Location')).toBeVisible();
}

async function chooseDestination(page: Page, scan: Scan, locationId: string) {
  await page.getByRole('radio', { name: locationId }).click();
  await button(page, 'CONFIRM').click();
  await scan(labelOf(locationId));
  await button(page, 'CONFIRM LOCATION').click();
  await expect(text(page, 'Select all units')).toBeVisible();
}

test('a manager maps an item to a new bin; unknown items, wrong bins and a lost answer do no harm', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  pod.state.racks.shelves[MILK.skuId]?.push({
    locationId: 'A-04-02',
    capacity: 10,
    isMapped: true,
    batches: [],
  });
  await logInAs('manager');
  await openLocationManagement(page);
  const lookUp = await holdUp(page, /getSkuDetails/, () => scan(WATER.barcode));
  await openFromMenu(page, 'Item Reviews');
  await lookUp();
  await openLocationManagement(page);
  pod.answers.push({ path: '*getSkuDetailsFromBarcode', drop: 'request' });
  await scan(MILK.barcode);
  await expectNotice(page, 'Something went wrong');
  await scan('404404');
  await expect(text(page, 'Unknown Item Scanned')).toBeVisible();
  await back();
  await scan(` ${MILK.barcode} `);
  await expect(text(page, '3 locations')).toBeVisible();

  await moveButtons(page).last().scrollIntoViewIfNeeded();
  await button(page, 'ADD NEW LOCATION').click();
  await scan('9999 AISLE A RACK 04 BIN 01');
  await expect(text(page, 'This location is from another store')).toBeVisible();
  await back();
  await scan(labelOf('D-04-01'));
  await expect(page.getByText('must stay cold')).toBeVisible();
  await button(page, 'SCAN AGAIN').click();
  await scan(labelOf(FREE_BIN));
  await button(page, 'CONFIRM NEW LOCATION').click();
  await back();
  await expect(text(page, 'Scan Location QR')).toBeVisible();
  await scan(labelOf(FREE_BIN));
  await button(page, 'CONFIRM NEW LOCATION').click();
  await expect(button(page, 'CONFIRM')).toBeDisabled();
  await page.getByTestId('qtyInputTextVal').fill('1500');
  await expect(button(page, 'CONFIRM')).toBeDisabled();
  await page.getByTestId('qtyInputTextVal').fill('999');
  await button(page, 'CONFIRM').click();

  pod.answers.push({ path: '*add-item-mapping', drop: 'request', times: 1 });
  await button(page, 'CONFIRM LOCATION').click();
  await expect(text(page, 'Failed to add rack location')).toBeVisible();
  await untilQuiet(page);
  const readsBefore = sent(pod, /skuLocationAndInventoryDetails/, 'GET').length;
  await button(page, 'CONFIRM LOCATION').click();
  await expect(text(page, 'New location successfully mapped')).toBeInViewport({ ratio: 1 });
  await expect(text(page, '4 locations')).toBeVisible();
  const added = pod.state.racks.shelves[MILK.skuId]?.find(({ locationId }) => locationId === FREE_BIN);
  expect(added).toMatchObject({ capacity: 999, isMapped: true });
  await untilQuiet(page);
  // One of the two reads checks whether the first try has arrived.
  expect(sent(pod, /skuLocationAndInventoryDetails/, 'GET')).toHaveLength(readsBefore + 2);
});

test('whoever scans again because nothing happens gets the answer to the first scan', async ({
  page,
  logInAs,
  scan,
}) => {
  const scanTwice = async (address: RegExp, code: string) => {
    // A second request would get no answer.
    await page.route(address, () => {});
    const answer = await holdUp(page, address, () => scan(code));
    await scan(code);
    await untilQuiet(page);
    await answer();
    await page.unroute(address);
  };
  await logInAs('manager');
  await openLocationManagement(page);
  await scanTwice(/getSkuDetailsFromBarcode/, MILK.barcode);
  await button(page, 'ADD NEW LOCATION').click();
  await scanTwice(/AISLE/, labelOf(FREE_BIN));
  await expect(button(page, 'CONFIRM NEW LOCATION')).toBeVisible();
});

test('a location that holds units is emptied in two movements before it is removed', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const front = MILK.locationId;
  const before = unitsAt(pod, MILK.name, front) + unitsAt(pod, MILK.name, MILK_STORAGE);
  await logInAs('manager');
  await openLocations(page, scan, MILK.barcode);
  await removeButtons(page).first().click();
  await scan(labelOf(MILK_STORAGE));
  await expect(text(page, 'Please scan the location that was selected')).toBeVisible();
  await button(page, 'SCAN AGAIN').click();
  await scan(labelOf(front));
  await button(page, 'MOVE INVENTORY TO REMOVE LOCATION').click();

  // Mapping a new bin on the way doesn't cancel the removal.
  await text(page, 'Map a New Location').click();
  await button(page, 'CONFIRM').click();
  await scan(labelOf(front));
  await expect(text(page, 'Destination and source location are same.')).toBeVisible();
  await button(page, 'SCAN AGAIN').click();
  await scan(labelOf(FREE_BIN));
  await button(page, 'CONFIRM NEW LOCATION').click();
  await page.getByTestId('qtyInputTextVal').fill('20');
  await button(page, 'CONFIRM').click();
  await page.getByRole('checkbox').first().click();
  await button(page, 'MOVE INVENTORY').click();

  await expect(text(page, 'Inventory successfully moved from')).toBeVisible();
  await moveButtons(page).last().click();
  await chooseDestination(page, scan, MILK_STORAGE);
  await button(page, 'MOVE INVENTORY').click();
  await expect(text(page, 'INVENTORY UPDATED')).toBeVisible();
  expect(sent(pod, /item-mapping/, 'DELETE')).toHaveLength(0);
  // The location is removed, but the answer is lost.
  pod.answers = [{ method: 'DELETE', path: '/api/v1/item-mapping', drop: 'answer' }];
  await button(page, 'REMOVE LOCATION').click();
  await expectNotice(page, 'Failed to remove rack location');
  await untilQuiet(page);
  await expect(text(page, 'INVENTORY UPDATED')).toBeVisible();
  await button(page, 'REMOVE LOCATION').click();
  await expect(text(page, `Location ${front} is removed from this item`)).toBeVisible();
  await expect(location(page, front).filter({ visible: true })).toHaveCount(0);
  expect(pod.state.racks.shelves[MILK.skuId]?.map(({ locationId }) => locationId)).not.toContain(front);
  expect(unitsAt(pod, MILK.name, FREE_BIN) + unitsAt(pod, MILK.name, MILK_STORAGE)).toBe(before);
});

test('a movement that is refused moves nothing; one that leaves units behind says so and is done once', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const front = WATER.locationId;
  const before = unitsAt(pod, WATER.name, front);
  await logInAs('manager');
  await openLocations(page, scan, WATER.barcode);
  await moveButtons(page).first().click();
  await scan(labelOf(front));
  await button(page, 'MOVE INVENTORY').click();
  await chooseDestination(page, scan, WATER_STORAGE);

  const refused = { statusCode: 1, statusMessage: 'Putaway in progress, please try again later' };
  pod.answers.push({ path: '*inventoryMovement*', status: 200, body: refused, times: 1 });
  await page.getByRole('checkbox').first().click();
  await button(page, 'MOVE INVENTORY').click();
  await expect(text(page, 'Start after Putaway is done')).toBeVisible();
  await back();
  expect(unitsAt(pod, WATER.name, front)).toBe(before);

  await page.getByRole('radio', { name: 'All Units' }).click();
  await untilQuiet(page);
  const readsBefore = sent(pod, /skuLocationAndInventoryDetails/, 'GET').length;
  await button(page, 'MOVE INVENTORY').click();
  await expect(page.getByText('Leave 5 units')).toBeVisible();
  await expect(text(page, 'For the activities in progress!')).toBeVisible();
  // The units lie elsewhere now, so the back key ends the movement as the button does.
  await back();
  await expect(text(page, 'Inventory Successfully moved from')).toBeVisible();
  expect(unitsAt(pod, WATER.name, front)).toBe(5);
  const identifiers = sent(pod, /inventoryMovement/, 'POST').map(({ body }) => Object(body).identifier);
  expect.soft(identifiers).toEqual([identifiers[0], identifiers[0]]);
  await expect.poll(() => sent(pod, /skuLocationAndInventoryDetails/, 'GET')).toHaveLength(readsBefore + 1);
});

test('whoever chooses other batches after a lost answer is told what was moved', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('manager');
  await openLocations(page, scan, MILK.barcode);
  await moveButtons(page).first().click();
  await scan(labelOf(MILK.locationId));
  await button(page, 'MOVE INVENTORY').click();
  await chooseDestination(page, scan, MILK_STORAGE);
  const [early, late] = [page.getByRole('checkbox').first(), page.getByRole('checkbox').last()];
  await early.click();
  pod.answers.push({ path: '*inventoryMovement*', drop: 'answer', times: 1 });
  await button(page, 'MOVE INVENTORY').click();
  await expect(text(page, 'Something went wrong')).toBeVisible();
  await back();
  await early.click();
  await late.click();
  await button(page, 'MOVE INVENTORY').click();
  await expectNotice(page, 'Booked: 3 units');
  await expect(text(page, 'Inventory Successfully moved from')).toBeVisible();
  expect(unitsAt(pod, MILK.name, MILK.locationId)).toBe(6);

  // A manager who doesn't wait for the answer is told of the movement all the same.
  await moveButtons(page).last().click();
  await scan(labelOf(MILK_STORAGE));
  await button(page, 'MOVE INVENTORY').click();
  await chooseDestination(page, scan, MILK.locationId);
  const answer = await holdUp(page, /inventoryMovement/, () => button(page, 'MOVE INVENTORY').click());
  await back();
  await expect(text(page, '2 locations')).toBeVisible();
  await expect(text(page, 'Inventory Successfully moved from')).toBeHidden();
  await answer();
  await expect(text(page, 'Inventory Successfully moved from')).toBeVisible();
});

test('locations that can’t be read are no empty stock, and what the store forbids is explained', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const honey = productNamed('Honey');
  pod.answers.push({ path: '*skuLocationAndInventoryDetails*', status: 500, body: {}, times: 6 });
  await logInAs('manager');
  await openLocations(page, scan, honey.barcode);
  await expect(text(page, 'Something went wrong')).toBeVisible();
  await expect(text(page, '0 locations')).toBeHidden();
  await untilQuiet(page);
  pod.answers.length = 0;
  await button(page, 'Retry').click();
  await expect(text(page, '1 locations')).toBeVisible();

  const answer = await holdUp(page, /skuLocationAndInventoryDetails/, () => removeButtons(page).click());
  await button(page, 'ADD NEW LOCATION').click();
  await expectNotice(page, 'Please Wait...');
  await answer();
  await expect(text(page, 'Location cannot be removed')).toBeVisible();
  await button(page, 'CONTINUE').click();
  await expect(location(page, honey.locationId)).toBeVisible();

  await untilQuiet(page);
  pod.state.racks.hidesInventory = true;
  await pullToRefresh(page);
  await expect(text(page, 'A stock count is under way')).toBeVisible();
});
