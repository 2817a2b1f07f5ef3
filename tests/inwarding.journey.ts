import type { Page } from 'playwright/test';
import type { InwardingTaskPayload } from '@/features/inwarding/types';
import { productNamed } from '../pod/store/products';
import { expect, test } from './fixtures';
import { barcodeOf, button, labelOf, sent, text, twoPresses, unitsAt } from './steps';
import { expectNotice, holdUp } from './waiting';

const received = (page: Page) => page.getByTestId('input-screen-received-input');

const openJob = (page: Page, supplier: string) =>
  page.getByTestId('taskcard').filter({ hasText: supplier }).filter({ hasText: 'INWARDING' }).click();

test('a loader splits an item between two locations', async ({ page, pod, logInAs, scan, back }) => {
  const before = [unitsAt(pod, 'Full Cream Milk', 'A-01-01'), unitsAt(pod, 'Full Cream Milk', 'S-02-01')];
  await logInAs('loader');
  const letThrough = await holdUp(page, /getTasksByJobId/, () => openJob(page, 'Green Valley Dairy'));
  await expect(text(page, '–')).toBeVisible();
  await expect(text(page, '0%')).toBeHidden();
  await letThrough();
  await expect(text(page, '5 / 5')).toBeVisible();
  await scan('404');
  await expect(page.getByText('not expected in this delivery')).toBeVisible();
  await button(page, 'Scan another item').click();
  await scan(` ${barcodeOf('Full Cream Milk')}`);

  await scan(labelOf('S-02-01'));
  await expect(text(page, 'Wrong location scanned for put-away')).toBeVisible();
  await back();
  await scan(labelOf('A-01-01').toLowerCase());
  await received(page).fill('15');
  await button(page, 'Next Location').click();
  await expect(text(page, '15 Units Placed')).toBeVisible();
  await scan(labelOf('S-02-01'));
  await received(page).fill('9');
  Object.assign(pod.state.tasks.byId['T-5001-IN-1'] ?? {}, { version: 9 });
  await button(page, 'Next Item').click();
  await expectNotice(page, 'This task has changed meanwhile');
  await button(page, 'Next Item').click();
  await expect(text(page, '4 / 5')).toBeVisible();
  expect(unitsAt(pod, 'Full Cream Milk', 'A-01-01')).toBe((before[0] ?? 0) + 15);
  expect(unitsAt(pod, 'Full Cream Milk', 'S-02-01')).toBe((before[1] ?? 0) + 9);
});

test('a loader takes another location; a completion that fails is tried again', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const before = unitsAt(pod, 'Salted Butter', 'A-04-01');
  await logInAs('loader');
  await openJob(page, 'Green Valley Dairy');
  await scan(barcodeOf('Salted Butter'));
  await button(page, 'Scan QR code & add new location').click();
  await scan(labelOf('A-02-01').toLowerCase());
  await expect(text(page, 'This location is same as the suggested location')).toBeVisible();
  await back();
  await scan(labelOf('D-04-01'));
  await expect(text(page, 'Salted Butter must stay cold')).toBeVisible();
  await button(page, 'Okay, got it').click();
  await scan(labelOf('A-04-02'));
  await expect(text(page, 'A-04-02')).toBeVisible();
  await page.getByTestId('add-new-location-half-card-go-back').click();
  await scan(labelOf('A-04-01'));
  await expect(text(page, 'A-04-01')).toBeVisible();
  await page.getByTestId('add-new-location-half-card-confirm').click();

  await received(page).fill('10');
  await button(page, 'Next Location').click();
  await expect(text(page, 'Safety Stock')).toBeVisible();
  await button(page, 'Confirm').click();
  await expect(text(page, '12 Units Placed')).toBeVisible();
  pod.answers = [{ path: '*/task/partiallyComplete', status: 500, body: {} }];
  await button(page, 'Complete & go to next item').click();
  await expect(text(page, 'Failed to partially complete task. Please try again.')).toBeVisible();
  await button(page, 'Go Back').click();
  const answer = await holdUp(page, /partiallyComplete/, () =>
    twoPresses(button(page, 'Complete & go to next item')),
  );
  await back();
  await answer();
  await expectNotice(page, 'Item Putaway Complete!');
  await expect(text(page, '4 / 5')).toBeVisible();
  expect([sent(pod, '/add-item-mapping').length, sent(pod, '/task/partiallyComplete').length]).toEqual([
    1, 2,
  ]);
  expect(unitsAt(pod, 'Salted Butter', 'A-04-01')).toBe(before + 10);
});

test('an item without a place in the store gets one, also where loaders may choose no other', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const before = unitsAt(pod, 'Salted Butter', 'A-04-01');
  pod.state.podConfiguration.ENABLED_FOR_PUTAWAY_LOCATION_OVERRIDE = false;
  for (const { task_payload } of Object.values(pod.state.tasks.byId)) {
    const payload: InwardingTaskPayload = task_payload ?? {};
    if (payload.sku_id === productNamed('Salted Butter').skuId) payload.suggested_locations = null;
  }
  await logInAs('loader');
  await openJob(page, 'Green Valley Dairy');
  await scan(barcodeOf('Salted Butter'));
  await button(page, 'Scan QR code & add new location').click();
  await scan(labelOf('A-04-01'));
  await page.getByTestId('add-new-location-half-card-confirm').click();
  await received(page).fill('12');
  await button(page, 'Next Item').click();
  await expectNotice(page, 'Item Putaway Complete!');
  await expect(text(page, '4 / 5')).toBeVisible();
  expect(unitsAt(pod, 'Salted Butter', 'A-04-01')).toBe(before + 12);
});

test('a loader empties a delivery crate by crate, then item by item', async ({
  page,
  logInAs,
  scan,
  back,
}) => {
  const placeAll = async (name: string, units: number) => {
    await scan(barcodeOf(name));
    await scan(labelOf(productNamed(name).locationId));
    await received(page).fill(String(units));
    await button(page, 'Next Item').click();
    await button(page, 'Complete LPN Inwarding').click();
    await expectNotice(page, 'LPN Putaway complete');
  };
  await logInAs('loader');
  await openJob(page, 'Central Warehouse');
  await text(page, 'Enter LPN Code Manually').click();
  await expect(button(page, 'Confirm')).toBeDisabled();
  await page.getByRole('textbox', { name: 'Enter LPN Code' }).fill('LPN-20481 ');
  await button(page, 'Confirm').click();
  await expect(text(page, 'LPN-20481')).toBeVisible();
  await scan(barcodeOf('Basmati Rice'));
  await expect(page.getByText('not expected in LPN-20481')).toBeVisible();
  await back();
  await placeAll('Cola', 10);
  await expect(text(page, '2 / 3')).toBeVisible();

  // Leaving an item leads home, from where it is taken up again.
  await scan('LPN-20482');
  await scan(barcodeOf('Basmati Rice'));
  await expect(text(page, 'Put-away Location')).toBeVisible();
  await back();
  await button(page, 'RESUME TASK').click();
  await expect(text(page, 'D-01-01')).toBeVisible();
  await back();
  await expect(button(page, 'RESUME TASK')).toBeVisible();
  await button(page, 'RESUME TASK').click();
  await scan(labelOf('D-01-01'));
  await received(page).fill('4');
  await button(page, 'Next Item').click();
  await expectNotice(page, 'Item Putaway Complete!');

  await openJob(page, 'Central Warehouse');
  await expect(text(page, '1 / 3')).toBeVisible();
  await text(page, 'Switch to Item-wise Inwarding').click();
  await scan(barcodeOf('Spring Water'));
  await expect(page.getByText('x 18')).toBeVisible();
  await back();
  await back();
  await expect(button(page, 'RESUME TASK')).toBeVisible();
});
