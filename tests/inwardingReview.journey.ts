import { expect, test } from './fixtures';
import { intakeOf, reportWater } from './inwardingSteps';
import { doubleTap, sent, text } from './steps';
import { expectNotice, untilQuiet } from './waiting';

test('a manager settles what is open in a delivery and completes it', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  const reports = () => sent(pod, '/task/partiallyComplete').length;
  const { attributes } = intakeOf(pod, 'Spring Water').payload;
  Object.assign(attributes ?? {}, { expiry_type: 'Packaging date', effective_shelf_life: null });
  reportWater(pod);
  await logInAs('manager');
  await page.getByTestId('taskcard').filter({ hasText: 'Central Warehouse' }).click();
  await expect(page.getByRole('button', { name: '0 / 3 Done' })).toBeDisabled();
  await text(page, 'View LPN List').click();
  await expect(text(page, 'LPN-20481')).toBeVisible();
  await expect(text(page, 'LPN-20482')).toBeVisible();
  await back();

  await text(page, '1 SKU(s)').click();
  await text(page, 'View Details').click();
  // Without a date of manufacture, only the expiry date shows.
  await expect(page.getByText(/^EXP /)).toBeVisible();
  await text(page, 'Found Discrepancies?').click();
  await text(page, 'Confirm').click();
  await expect(text(page, 'Please update one of the disposition to proceed further.')).toBeVisible();
  await page.getByLabel('Damaged Units').fill('5');
  await text(page, 'Confirm').click();
  await expect(page.getByText('cannot be more than reported damaged units: 3')).toBeVisible();
  await page.getByLabel('Damaged Units').fill('1.5');
  await text(page, 'Confirm').click();
  await expect(text(page, 'Please update one of the disposition to proceed further.')).toBeVisible();
  expect(reports()).toBe(0);

  // A unit that isn't damaged after all takes the place of an excess one, so the field for these goes.
  await page.getByLabel('Damaged Units').fill('2');
  await page.getByLabel('Expired Units').focus();
  await expect(page.getByLabel('Excess Units')).toHaveCount(0);
  Object.assign(intakeOf(pod, 'Spring Water').task, { version: 9 });
  await text(page, 'Confirm').click();
  await expectNotice(page, 'This task has changed meanwhile');
  pod.answers = [{ path: '*/task/partiallyComplete', status: 500, body: {} }];
  await text(page, 'Confirm').click();
  await expect(text(page, 'Failed to partially complete task. Please try again.')).toBeVisible();
  await expect(page.getByLabel('Damaged Units')).toHaveValue('2');
  await text(page, 'Confirm').click();
  await expect(text(page, 'No tasks found. Please come back later')).toBeVisible();
  await untilQuiet(page);
  const { payload, batchId } = intakeOf(pod, 'Spring Water');
  expect(payload.batch_aggregated_qc?.[batchId]).toMatchObject({
    damaged_quantity: 2,
    expired_quantity: 1,
    excess_quantity: 0,
  });

  // Nothing is known of the batch any more, which must not keep the manager from the others.
  Object.assign(payload.batch_aggregated_qc ?? {}, { [batchId]: null });
  await back();
  await text(page, '1 SKU(s)').click();
  await text(page, 'View Details').click();
  await expect(page.getByTestId('expanded-view')).toBeVisible();
  await back();
  await expect(text(page, 'Complete Inwarding')).toBeVisible();
  expect(await page.evaluate(() => window.watcher.shown())).not.toContain(
    'No tasks found. Please come back later',
  );
  // Goods that don't expire have no date.
  for (const batch of intakeOf(pod, 'Basmati Rice').payload.requested_batches ?? []) delete batch.expiry_date;
  await text(page, 'Pending Inwarding').click();
  const missing = text(page, 'Mark item as missing');
  await expect(missing).toHaveCount(2);
  await missing.first().click();
  await expect(missing).toHaveCount(1);
  await missing.click();
  await expect(missing).toHaveCount(0);
  await untilQuiet(page);
  expect(reports()).toBe(5);

  await back();
  Object.assign(pod.state.jobs.byId[intakeOf(pod, 'Spring Water').task.job_id] ?? {}, { version: 9 });
  await text(page, 'Complete Inwarding').click();
  await expectNotice(page, 'This job has changed meanwhile');
  await text(page, 'Complete Inwarding').click();
  await expect(text(page, 'TASKS TO DO')).toBeVisible();
  await expect(page.getByTestId('taskcard').filter({ hasText: 'Central Warehouse' })).toHaveCount(0);

  // The next delivery has no crates, and must not show those of the one before.
  await page.getByTestId('taskcard').filter({ hasText: 'GVD-2291' }).click();
  await expect(text(page, 'Total Items')).toBeVisible();
  await expect(page.getByText(/LPN/)).toHaveCount(0);
});

test('after a correction whose answer was lost, the manager is told where the item is', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  reportWater(pod);
  await logInAs('manager');
  await page.getByTestId('taskcard').filter({ hasText: 'Central Warehouse' }).click();
  await text(page, '1 SKU(s)').click();
  await text(page, 'View Details').click();
  await text(page, 'Found Discrepancies?').click();
  await page.getByLabel('Damaged Units').fill('2');
  await page.getByLabel('Expired Units').focus();
  await expect(page.getByLabel('Excess Units')).toHaveCount(0);
  pod.answers = [{ path: '*/task/partiallyComplete', drop: 'answer' }];
  await text(page, 'Confirm').click();
  await untilQuiet(page);
  await back();
  await expectNotice(page, 'The corrected item is under “Complete” now');
  await back();
  await text(page, '1 SKU(s)').click();
  await text(page, 'View Details').click();
  await expect(text(page, 'Found Discrepancies?')).toBeVisible();
});

test('a manager finds what others have corrected; a list that can’t be read says so', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  reportWater(pod);
  await logInAs('manager');
  await page.getByTestId('taskcard').filter({ hasText: 'Central Warehouse' }).click();
  await text(page, '1 SKU(s)').click();
  await text(page, 'View Details').click();
  await text(page, 'Found Discrepancies?').click();
  await page.getByLabel('Damaged Units').fill('2');
  const { task, payload: before, batchId } = intakeOf(pod, 'Spring Water');
  Object.assign(task, { version: 9 });
  Object.assign(before.batch_aggregated_qc?.[batchId] ?? {}, { damaged_quantity: 5 });
  await text(page, 'Confirm').click();
  await expectNotice(page, 'This task has changed meanwhile');
  await back();
  await text(page, 'Found Discrepancies?').click();
  await expect(text(page, '5 was reported')).toBeVisible();
  await page.getByLabel('Damaged Units').fill('2');
  pod.answers = [{ path: '*/getTasksByJobId/*', status: 503, body: {} }];
  await text(page, 'Confirm').click();
  await expectNotice(page, 'Failed to load task list. Please try again.');
  const { payload } = intakeOf(pod, 'Spring Water');
  expect(payload.batch_aggregated_qc?.[batchId]).toMatchObject({ damaged_quantity: 2, excess_quantity: 0 });
});

test('a shipment with purchase returns is only partly completed; a review that fails to load is tried again', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  pod.answers = [{ path: '*/getTasksByJobId/*', status: 400, body: { statusMessage: 'Not now' } }];
  await logInAs('manager');
  await page.getByTestId('taskcard').filter({ hasText: 'Harbour Goods' }).click();
  await expect(text(page, 'Failed to load summary. Please try again.')).toBeVisible();
  await text(page, 'Try Again').click();
  await text(page, 'Pending Inwarding').click();
  const missing = text(page, 'Mark item as missing');
  // The next item moves up under the finger, and the second tap must not mark it too.
  await doubleTap(missing.first(), () => expect(missing).toHaveCount(1));
  await missing.click();
  await expect(missing).toHaveCount(0);
  await back();
  await text(page, 'Complete Inwarding').dblclick();
  await expect(page.getByText('Complete Inwarding', { exact: true })).toHaveCount(0);
  await untilQuiet(page);
  expect(pod.state.jobs.byId['J-5003']?.job_state).toBe('JOB_STATE_PARTIALLY_COMPLETED');
});
