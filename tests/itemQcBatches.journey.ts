import { DAY, isoDate } from '../pod/store/dates';
import { productNamed } from '../pod/store/products';
import { STORE } from '../pod/store/stores';
import { expect, test } from './fixtures';
import { batch, foundOf, pickDate, startQc, submit } from './itemQcSteps';
import { barcodeOf, button, doubleTap, pressUntilGone, sent, text } from './steps';
import { expectNotice, untilQuiet } from './waiting';

const SUBMIT = '/api/v1/task/partiallyComplete';

test('dates, prices and units are checked as they are entered, and outlast a failed submission', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const inDays = (days: number) => isoDate(pod.now() + days * DAY);
  const done = button(page, 'ITEM QC DONE');
  const first = batch(page);
  await logInAs('loader');
  await startQc(page, 'Orchard Lane Drinks');
  await scan(barcodeOf('Green Tea'));
  await expect(first.getByTestId('batchDate')).toHaveText('Date/Month/Year');

  await pickDate(page, 0, inDays(600));
  await expect(page.getByText('Wrong date provided')).toBeVisible();
  await first.getByLabel('Enter MRP').fill('500');
  await expect(page.getByText('selected for MRP')).toBeVisible();
  await first.getByLabel('Enter Price').fill('500');
  await expect(page.getByText('Invoice price different')).toBeVisible();
  await expect(button(page, '+ Add Batch')).toBeDisabled();
  const received = first.getByLabel('Enter Quantity');
  await received.fill('4');
  await button(page, 'Damaged units received?').click();
  await first.getByLabel('Enter Damaged').fill('5');
  await expect(page.getByText('Damaged units more than')).toBeVisible();
  await expect(done).toBeHidden();

  await button(page, 'Change Expiry Type').click();
  await page.getByRole('radio', { name: 'Packaging Date' }).click();
  await pickDate(page, 0, inDays(-10));
  await first.getByLabel('Enter MRP').fill('155');
  await first.getByLabel('Enter Price').clear();
  await first.getByLabel('Enter Price').pressSequentially('120,05');
  await first.getByLabel('Enter Damaged').fill('1');
  await expect(done).toBeEnabled();
  await received.clear();
  await received.pressSequentially('4.5');
  await expect(received).toHaveValue('4.5');
  await expect(done).toBeHidden();
  await received.fill('4');

  await button(page, '+ Add Batch').click();
  await batch(page, 1).getByLabel('Enter Quantity').fill('1');
  await expect(done).toBeHidden();
  await pickDate(page, 1, inDays(-500));
  await expect(batch(page, 1)).toContainText('(Expired)');
  await batch(page, 1).getByText('Add To This Batch').click();
  await batch(page, 1).getByLabel('Enter Quantity').last().fill('1');

  await done.click();
  pod.answers.push({ path: SUBMIT, status: 200, body: { statusCode: 3, message: 'The store is busy' } });
  await button(page, 'SUBMIT FOR REVIEW').click();
  await expect(text(page, 'The store is busy')).toBeVisible();
  await back();
  await expect(batch(page, 1).getByLabel('Enter Quantity').last()).toBeInViewport();
  await expect(first.getByLabel('Enter Price')).toHaveValue('120,05');
  await done.click();
  await pressUntilGone(button(page, 'SUBMIT FOR REVIEW'));
  await expect(text(page, '1 Items / 6 Units')).toBeVisible();

  expect(sent(pod, SUBMIT)).toHaveLength(2);
  expect(foundOf(pod, 'T-5010-4')).toEqual({ received: 6, good_to_go: 3, damaged: 1, expired: 2 });
  expect(pod.state.tasks.byId['T-5010-4']?.task_info?.sku_info).toMatchObject([
    { expiry_date: inDays(530), price: 155, invoice_price: 120.05 },
    { expiry_date: inDays(40) },
  ]);
});

test('where the store locks a delivery’s details, what a batch lacks can be entered, and a wrong date changed', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const inDays = (days: number) => isoDate(pod.now() + days * DAY);
  const first = batch(page);
  Object.assign(pod.state.podConfiguration, {
    [`POD_CONFIG_${STORE.id}`]: JSON.stringify({ config: { qc: { detailsEditable: false } } }),
  });
  const [soda] = pod.state.tasks.byId['T-5010-2']?.task_info?.sku_info ?? [];
  Object.assign(soda ?? {}, { expiry_date: inDays(5000) });
  delete pod.state.tasks.byId['T-5010-3'];
  await logInAs('loader');
  await startQc(page, 'Orchard Lane Drinks');

  await scan(barcodeOf('Green Tea'));
  await first.getByLabel('Enter MRP').pressSequentially('155');
  await first.getByLabel('Enter Price').pressSequentially('120');
  await pickDate(page, 0, inDays(300));
  await first.getByLabel('Enter Quantity').fill('4');
  await button(page, '+ Add Batch').click();
  await batch(page, 1).getByLabel('Enter Quantity').fill('2');
  await pickDate(page, 1, inDays(200));
  await submit(page);
  expect(foundOf(pod, 'T-5010-4')).toEqual({ received: 6, good_to_go: 6 });

  await scan(barcodeOf('Lemon Soda'));
  await expect(first.getByLabel('Enter MRP')).not.toBeEditable();
  await expect(first.getByLabel('Enter Price')).not.toBeEditable();
  await expect(first.getByTestId('batchDate')).toBeDisabled();
  await first.getByLabel('Enter Quantity').fill('12');
  await expect(page.getByText('Wrong date provided')).toBeVisible();
  // The first date that is accepted may be a slip, so it can still be changed.
  for (const days of [100, 101]) await pickDate(page, 0, inDays(days));
  await submit(page);
  expect(foundOf(pod, 'T-5010-2')).toEqual({ received: 12, good_to_go: 12 });

  // Some of the packs bear another date, and expire too soon.
  await scan(barcodeOf('Mango Juice'));
  for (const position of [0, 1]) await batch(page, position).getByLabel('Enter Quantity').fill('11');
  await expect(batch(page, 1).getByTestId('batchDate')).toBeDisabled();
  await button(page, '+ Add Batch').click();
  await batch(page, 2).getByLabel('Enter Quantity').fill('2');
  await pickDate(page, 2, inDays(10));
  await submit(page);
  expect(foundOf(pod, 'T-5010-1')).toEqual({ received: 24, good_to_go: 22, expired: 2 });
});

test('each date of a direct delivery gets its MRP, or is asked for again', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const inDays = (days: number) => isoDate(pod.now() + days * DAY);
  await logInAs('loader');
  await startQc(page, 'Sunrise Bakery');
  await scan(barcodeOf('Butter Cookies'));
  await batch(page).getByLabel('Enter Quantity').fill('24');

  for (const answer of [
    { status: 403, body: {} },
    { status: 200, body: { statusCode: 0, data: { mrp: null } } },
  ]) {
    await untilQuiet(page);
    pod.answers.push({ path: '/api/v1/mrpLookup', ...answer });
    await pickDate(page, 0, inDays(200));
    await untilQuiet(page);
    await expect(batch(page).getByTestId('batchDate')).toHaveText('Date/Month/Year');
    await expect(button(page, 'ITEM QC DONE')).toBeHidden();
  }
  await expect(page.getByText('Please select the expiry/packaging date again')).toBeVisible();

  pod.state.itemQc.mrps['10303'] = [65, 62.5];
  await pickDate(page, 0, inDays(200));
  await expect(batch(page).getByLabel('Enter MRP')).toHaveValue('62.5');
  expect(sent(pod, 'mrpLookup').at(-1)?.query).toContain(`expiryDate=${inDays(200)}`);
  await submit(page);
});

test('a direct delivery’s form can be ended without a price type, and after an MRP below the cost price', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const done = button(page, 'ITEM QC DONE');
  for (const item of pod.state.tasks.byId['T-5004-3']?.task_info?.sku_info ?? []) item.sp_type = null;
  await logInAs('loader');
  await startQc(page, 'Sunrise Bakery');
  await scan(barcodeOf('Butter Cookies'));
  await batch(page).getByLabel('Enter Quantity').fill('24');
  await pickDate(page, 0, isoDate(pod.now() + 200 * DAY));
  await expect(done).toBeEnabled();
  await submit(page);

  await scan(barcodeOf('Milk Buns'));
  await batch(page).getByLabel('Enter Quantity').fill('16');
  await batch(page).getByLabel('Enter MRP').fill('4');
  await expect(page.getByText('Invoice price different')).toBeVisible();
  await button(page, 'Known MRPs').click();
  await page.getByRole('radio', { name: '40' }).click();
  await expect(done).toBeEnabled();
});

test('a batch without a shelf life is dated by its expiry alone', async ({ page, pod, logInAs, scan }) => {
  for (const item of pod.state.tasks.byId['T-5004-2']?.task_info?.sku_info ?? []) item.shelf_life_days = null;
  await logInAs('loader');
  await startQc(page, 'Sunrise Bakery');
  pod.answers.push({
    path: '/api/v1/getSkuDetailsFromBarcode',
    status: 200,
    body: { statusCode: 0, data: { skus: [{ id: productNamed('Milk Buns').skuId, locations: [{}] }] } },
  });
  await scan(barcodeOf('Milk Buns'));
  await expect(batch(page)).toHaveText(/^Expiry Date .*\d{4}MRP/);
  await expect(button(page, 'Change Expiry Type')).toBeDisabled();
  await batch(page).getByLabel('Enter Quantity').fill('16');
  await button(page, 'ITEM QC DONE').click();
  await expect(page.getByTestId('ThreeLinerWithImgCard 0')).toHaveText(/^EXP /);
});

test('a report refused because the task has changed is sent again for its new version', async ({
  page,
  pod,
  logInAs,
  scan,
}) => {
  const send = button(page, 'SUBMIT FOR REVIEW');
  await logInAs('loader');
  await startQc(page, 'Sunrise Bakery');
  await scan(barcodeOf('Milk Buns'));
  await batch(page).getByLabel('Enter Quantity').fill('16');
  await button(page, 'ITEM QC DONE').click();
  Object.assign(pod.state.tasks.byId['T-5004-2'] ?? {}, { version: 9 });
  await send.click();
  await expect(text(page, 'This task has changed meanwhile')).toBeVisible();
  await send.click();
  await expect(text(page, '1 Items / 16 Units')).toBeVisible();
});

test('an item that is no longer the loader’s to check leaves his hands, and the next one opens', async ({
  page,
  pod,
  logInAs,
  scan,
  back,
}) => {
  const report = async () => {
    await button(page, 'ITEM QC DONE').click();
    await button(page, 'SUBMIT FOR REVIEW').click();
  };
  await logInAs('loader');
  await startQc(page, 'Sunrise Bakery');
  await scan(barcodeOf('Milk Buns'));
  await batch(page).getByLabel('Enter Quantity').fill('16');
  pod.answers.push({ path: SUBMIT, drop: 'answer' });
  await report();
  await expect(text(page, 'Failed To Complete Task. Please try again!')).toBeVisible();
  await back();
  // The first report has arrived, though its answer was lost. The correction comes too late.
  await batch(page).getByLabel('Enter Quantity').fill('15');
  await report();
  await expectNotice(page, 'Booked: 16 units');
  await expect(text(page, '1 Items / 16 Units')).toBeVisible();
  expect(foundOf(pod, 'T-5004-2')).toEqual({ received: 16, good_to_go: 16 });

  await scan(barcodeOf('Butter Cookies'));
  await batch(page).getByLabel('Enter Quantity').fill('24');
  pod.state.tasks.assignedTo['T-5004-3'] = '9000000005';
  await report();
  await expect(batch(page)).toHaveCount(0);
  await scan(barcodeOf('Wholewheat Bread'));
  await expect(batch(page)).toBeVisible();
});

test('a double press removes one batch, not also the one that moves up', async ({ page, logInAs, scan }) => {
  await page.clock.install();
  await logInAs('loader');
  await startQc(page, 'Orchard Lane Drinks');
  await scan(barcodeOf('Mango Juice'));
  for (const _ of [3, 4]) await button(page, '+ Add Batch').click();
  await batch(page, 1).getByLabel('Enter Quantity').fill('7');
  const remove = button(page, 'Remove Batch 1');
  // On the handheld the next batch moves up under the finger; a browser scrolls along.
  await doubleTap(remove, () => remove.hover());
  await expect(page.getByTestId('batchInputCard')).toHaveCount(3);
  await expect(batch(page).getByLabel('Enter Quantity')).toHaveValue('7');
});
