import { expect, test } from './fixtures';
import { batch, cardOf, foundOf, markMissing, openJob, submit } from './itemQcSteps';
import { expectCompleted } from './purchaseReturnSteps';
import { barcodeOf, button, doubleTap, soundBuzzer, text, whileAway } from './steps';
import { untilQuiet } from './waiting';

test('a manager corrects what a loader has found, and reviews the return that is left', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  await logInAs('manager');
  await openJob(page, 'Old Mill Grains');
  await expect(page.getByText('SKU ID')).toHaveCount(4);
  await button(page, 'Start Review').click();
  await expect(text(page, '₹ 23900')).toBeVisible();
  await expect(page.getByTestId('qcTaskCard')).toHaveCount(2);
  await cardOf(page, 'Basmati Rice').getByRole('button', { name: 'About returned units' }).click();
  await button(page, '2 Items • View Items').click();
  await expect(cardOf(page, 'Wheat Flour')).toContainText('20 Accepted');
  await button(page, 'Close').click({ position: { x: 180, y: 40 } });

  await scan(barcodeOf('Red Lentils'));
  await expect(text(page, 'Item already sent for putaway')).toBeVisible();
  await back();

  // The missing bottles have turned up.
  await scan(barcodeOf('Sunflower Oil'));
  await expect(batch(page).getByLabel('Enter Quantity')).toHaveValue('10');
  await batch(page).getByLabel('Enter Quantity').fill('12');
  await submit(page);
  await expect(button(page, '3 Items • View Items')).toBeVisible();
  expect(foundOf(pod, 'T-5005-3')).toEqual({ received: 12, good_to_go: 12 });

  await button(page, 'REVIEW PR').click();
  await expect(text(page, 'PR Summary')).toBeVisible();
  await expect(text(page, '1 item(s) Total')).toBeVisible();
  await back();

  await scan(barcodeOf('Basmati Rice'));
  await batch(page).getByLabel('Enter Damaged').clear();
  await submit(page);
  await expect(button(page, 'CONFIRM GRN')).toBeEnabled();

  // What the loader counted was another item: of this one nothing came.
  await scan(barcodeOf('Sunflower Oil'));
  await markMissing(page);
  await expect(cardOf(page, 'Sunflower Oil')).toContainText(/0 Accepted.*12 Returned/);
  await expect(button(page, 'REVIEW PR')).toBeEnabled();
  expect(foundOf(pod, 'T-5005-3')).toEqual({ missing: 12 });
});

test('a goods receipt without returns is confirmed and completed, once no item is open, and waits no longer', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  await page.clock.install();
  await logInAs('manager');
  await openJob(page, 'Clearwater Home');
  await doubleTap(button(page, 'Start Review'));
  await scan(barcodeOf('Dish Soap'));
  await button(page, 'Close').first().click();
  await button(page, 'CONFIRM GRN').click();
  await expect(page.getByText('1 or more items is open for item QC')).toBeVisible();

  await button(page, 'Ongoing: View Items').click();
  await scan(barcodeOf('Dish Soap'));
  await submit(page);
  await button(page, 'CONFIRM GRN').click();
  await expect(page.getByText('GRN-3301')).toBeVisible();
  // The home can't fetch its list anew. It shows the old one, without the completed job.
  pod.answers.push({ path: '*/api/v1/jobs', status: 500, times: 100 });
  await button(page, 'COMPLETE GRN').click();
  await expectCompleted(page, pod, 'J-5011');
  await expect(page.getByText('Old Mill Grains')).toBeVisible();
  await expect(page.getByText('Clearwater Home')).toBeHidden();
});

test('what a manager has typed outlasts a buzzer and a failed request, until the item is somebody else’s', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  await logInAs('manager');
  await openJob(page, 'Old Mill Grains');
  await button(page, 'Start Review').click();
  await untilQuiet(page);
  pod.answers.push({ path: '/api/v1/procuredSkuDetails', status: 200, body: { statusCode: 2 }, times: 2 });
  await scan(barcodeOf('Sunflower Oil'));
  await batch(page).getByLabel('Enter Quantity').fill('11');
  await expect(button(page, 'ITEM QC DONE')).toBeDisabled();
  await untilQuiet(page);

  await soundBuzzer(page);
  const askedAgain = page.waitForResponse('**/procuredSkuDetails?*');
  await page.getByText('Okay, Assign Handler').click();
  await askedAgain;
  await expect(batch(page).getByLabel('Enter Quantity')).toHaveValue('11');
  await button(page, 'RETRY').click();
  await expect(button(page, 'ITEM QC DONE')).toBeEnabled();
  // The successful retry removes the notice sooner than it would go by itself.
  await expect(text(page, 'Failed to get Procured Sku Details')).toHaveCount(0, { timeout: 5000 });

  await whileAway(page, () => {
    pod.state.tasks.assignedTo['T-5005-3'] = '9000000005';
  });
  await expect(text(page, 'Unassigned from GRN task')).toBeVisible();
});
