import type { Page } from 'playwright/test';
import type { InwardingTaskPayload } from '@/features/inwarding/types';
import type { Pod } from '../pod/pod';
import { DAY, isoDate } from '../pod/store/dates';
import { binAt } from '../pod/store/locations';
import { productNamed } from '../pod/store/products';
import { expect, test } from './fixtures';
import { intakeOf } from './inwardingSteps';
import { button, doubleTap, frontButton, text, unitsAt } from './steps';
import { expectNotice, untilQuiet } from './waiting';

const units = (page: Page, batch: number) => page.getByLabel('Put away units').nth(batch);

/** What the store knows of an item's delivery, summed over its batches. */
function recorded(pod: Pod, name: string) {
  const payloads = Object.values(pod.state.tasks.byId).map(
    ({ task_payload }): InwardingTaskPayload => task_payload ?? {},
  );
  const payload = payloads.find(
    ({ sku_id, batch_aggregated_qc }) => sku_id === productNamed(name).skuId && batch_aggregated_qc,
  );
  const sums: Record<string, number> = {};
  for (const batch of Object.values(payload?.batch_aggregated_qc ?? {})) {
    for (const [kind, count] of Object.entries(batch)) sums[kind] = (sums[kind] ?? 0) + count;
  }
  return sums;
}

async function openDelivery(page: Page, supplier: string) {
  await page.getByTestId('taskcard').filter({ hasText: supplier }).filter({ hasText: 'INWARDING' }).click();
}

async function pickDate(page: Page, batch: number, date: string) {
  await page.getByTestId('date-input-focus').nth(batch).click();
  await page.getByLabel('Date', { exact: true }).fill(date);
  await button(page, 'OK').click();
}

test('expired and surplus units go back to the vendor, also when the report fails first', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const { barcode, locationId } = productNamed('Salted Butter');
  const before = unitsAt(pod, 'Salted Butter', locationId);
  const soon = isoDate(pod.now() + 2 * DAY);
  const made = isoDate(pod.now() - DAY);
  await logInAs('loader');
  await openDelivery(page, 'Green Valley Dairy');
  await scan(barcode);
  await scan(binAt(locationId).qrCode);

  await units(page, 0).fill('1000');
  await expect(button(page, 'Next Item')).toHaveCount(0);
  await units(page, 0).fill('3');
  await page.getByTestId('input-screen-show-batch-0').click();
  await page.getByTestId('date-input-focus').click();
  await button(page, 'CANCEL').click();
  await pickDate(page, 0, soon);
  await expect(text(page, 'This is an expired batch, please reject this batch')).toBeVisible();
  await text(page, '+ Add Batch').click();
  await units(page, 1).fill('11');
  await expect(button(page, 'Next Item')).toHaveCount(0);
  await page.getByTestId('input-screen-date-type-toggle').nth(1).click();
  await pickDate(page, 1, made);
  await button(page, 'Next Item').click();

  const returned = page.getByTestId('disposition-card-item');
  await expect(returned).toHaveText([`EXP ${soon}x 3`, `MFD ${made}x 2`]);
  pod.answers = [{ path: '*/task/partiallyComplete', status: 500, body: {} }];
  await button(page, 'Okay, got it').click();
  await expect(text(page, 'Failed to partially complete task. Please try again.')).toBeVisible();
  await button(page, 'Okay, got it').dblclick();
  await expectNotice(page, 'Item Putaway Complete!');
  await expect(text(page, 'Scan item to put-away')).toBeVisible();
  expect(recorded(pod, 'Salted Butter')).toMatchObject({
    accepted_quantity: 9,
    expired_quantity: 3,
    excess_quantity: 2,
  });
  expect(unitsAt(pod, 'Salted Butter', locationId)).toBe(before + 9);
});

test('goods without a shelf life are dated by their expiry alone', async ({ page, pod, logInAs, scan }) => {
  const { barcode, locationId } = productNamed('Salted Butter');
  const expiry = isoDate(pod.now() + 100 * DAY);
  Object.assign(intakeOf(pod, 'Salted Butter').payload.attributes ?? {}, {
    expiry_type: 'Packaging date',
    effective_shelf_life: null,
  });
  await logInAs('loader');
  await openDelivery(page, 'Green Valley Dairy');
  await scan(barcode);
  await scan(binAt(locationId).qrCode);
  await units(page, 0).fill('15');
  await page.getByTestId('input-screen-show-batch-0').click();
  await pickDate(page, 0, expiry);
  await expect(page.getByRole('switch')).toHaveCount(0);
  await button(page, 'Next Item').click();
  await expect(page.getByTestId('disposition-card-item')).toHaveText(`EXP ${expiry}x 3`);
});

test('units that fit nowhere become safety stock; a double press loses none', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const { barcode, locationId, skuId } = productNamed('Paneer');
  // What is left may be more than one field takes.
  for (const { task_payload } of Object.values(pod.state.tasks.byId)) {
    const { sku_id, attributes }: InwardingTaskPayload = task_payload ?? {};
    if (sku_id === skuId && attributes) attributes.max_allowed_input_quantity = 4;
  }
  await logInAs('loader');
  await openDelivery(page, 'Green Valley Dairy');
  await scan(barcode);
  await scan(binAt(locationId).qrCode);
  await units(page, 0).fill('1');
  await text(page, 'Found Damaged Units?').click();
  await page.getByLabel('Damaged Units').fill('1');
  await units(page, 1).fill('1');
  await button(page, 'Next Location').dblclick();
  await expect(text(page, '2 Units Placed')).toBeVisible();
  await expect(text(page, '1 Units Damaged')).toBeVisible();

  await scan(binAt('S-02-03').qrCode);
  await units(page, 0).fill('1');
  await units(page, 1).fill('1');
  await button(page, 'Next Location').click();
  await expect(page.getByLabel('Add excess unit')).toHaveValue('6');
  await button(page, 'Confirm').dblclick();
  await expect(text(page, '8 Units Placed')).toBeVisible();
  await button(page, 'Complete & go to next item').click();
  await expect(text(page, 'Scan item to put-away')).toBeVisible();
  expect(recorded(pod, 'Paneer')).toMatchObject({ accepted_quantity: 10, damaged_quantity: 1 });
});

test('a crate with fewer units than expected is counted again before it is reported', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const { barcode, locationId } = productNamed('Cola');
  await page.clock.install();
  await logInAs('loader');
  await openDelivery(page, 'Central Warehouse');
  await scan('LPN-20481');
  await scan(barcode);
  await scan(binAt(locationId).qrCode);
  await units(page, 0).fill('7');
  await doubleTap(button(page, 'Next Item'));
  await expect(text(page, 'Quantity Mismatch!')).toBeVisible();
  await expect(text(page, 'x 7')).toBeVisible();
  await button(page, 'Go Back').click();
  await units(page, 0).fill('8');
  await button(page, 'Next Item').click();
  await frontButton(page, 'Confirm').click();
  await expectNotice(page, 'Item Putaway Complete!');
  expect(recorded(pod, 'Cola')).toMatchObject({ accepted_quantity: 8 });
});

test('the second half of a double tap reports nothing that the loader hasn’t seen', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  await page.clock.install();
  await logInAs('loader');
  await openDelivery(page, 'Green Valley Dairy');
  await scan(productNamed('Salted Butter').barcode);
  await button(page, 'Scan QR code & add new location').click();
  await scan(binAt('A-04-01').qrCode);
  await doubleTap(page.getByTestId('add-new-location-half-card-confirm'));
  await units(page, 0).fill('20');
  await doubleTap(button(page, 'Next Item'));
  await button(page, 'Okay, got it').click({ trial: true });
  await untilQuiet(page);
  expect(pod.requests.filter(({ path }) => /add-item-mapping|partiallyComplete/.test(path))).toEqual([]);
  await button(page, 'Okay, got it').click();
  await expectNotice(page, 'Item Putaway Complete!');
  expect(recorded(pod, 'Salted Butter')).toMatchObject({ accepted_quantity: 12, excess_quantity: 8 });
});
