import type { LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import type { Pod } from '../pod/pod';
import { expect, test } from './fixtures';
import { openJob } from './itemQcSteps';
import {
  awaitGeneration,
  expectCompleted,
  financeOf,
  POLL_MS,
  signAndPhotograph,
} from './purchaseReturnSteps';
import { button, doubleTap, passTime, sent, text, twoPresses } from './steps';
import { holdUp, untilQuiet } from './waiting';

test.beforeEach(({ page }) => page.clock.install());

function changeItem(pod: Pod, taskId: string, change: Partial<LoaderTaskItem>, found: object) {
  const { sku_info, task_meta_qc } = pod.state.tasks.byId[taskId]?.task_info ?? {};
  const item = sku_info?.[0];
  Object.assign(item ?? {}, change);
  Object.assign(item?.inventory_qc_meta ?? {}, found);
  Object.assign(task_meta_qc?.inventory_qc_meta_aggregate ?? {}, found);
}

test('a manager issues the purchase return of a goods receipt, and completes the GRN with its photo', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  changeItem(pod, 'T-5005-1', { perishable: true }, { good_to_go: 11, expired: 3, excess: 1 });
  changeItem(
    pod,
    'T-5005-2',
    { item_type: 'ITEM_TYPE_FREEBIE', invoice_price: 0.5 },
    { good_to_go: 16, excess_pr: 4 },
  );
  await logInAs('manager');
  await openJob(page, 'Old Mill Grains');
  await button(page, 'Start Review').click();
  await button(page, 'REVIEW PR').click();
  await expect(page.getByTestId('prBill')).toHaveText(
    new RegExp(
      [
        /Invoice Number : OMG-55.*4 item\(s\) Total₹ 2314.00/,
        /damagedBasmati Rice.*₹512.00 X 1₹512.00COLD ITEMS/,
        /expiredBasmati Rice.*₹512.00 X 3₹1536.00/,
        /missingSunflower Oil.*₹132.00 X 2₹264.00/,
        /Not Ordered in POWheat Flour.*FREEBIE X 4₹2.00$/,
      ]
        .map(({ source }) => source)
        .join('.*'),
    ),
  );

  const confirm = button(page, 'CONFIRM GRN AND ISSUE PR');
  pod.answers = [{ method: 'POST', path: '/api/v1/job', drop: 'request' }];
  await confirm.click();
  await expect(text(page, 'Failed To Request Invoice PR')).toBeVisible();
  const answer = await holdUp(page, /\/api\/v1\/job$/, () => twoPresses(confirm));
  await back();
  await answer();
  await expect(text(page, 'GRN Complete')).toBeVisible();
  await awaitGeneration(page, pod);
  expect(sent(pod, '/job', 'POST')).toHaveLength(2);
  // The job already has a photo, from an earlier completion that was refused.
  const earlierPhoto = `${pod.address}/photos/earlier`;
  pod.state.photos.stored.earlier = { name: 'earlier', sizeKb: 1, content: '' };
  Object.assign(financeOf(pod, 'J-5005') ?? {}, { attested_invoice_links: [earlierPhoto] });

  await page.evaluate(() => window.handheld.printer.next('Failure'));
  await button(page, 'PRINT PR').click();
  await expect(text(page, 'Failed To Print PR. Please try again!')).toBeVisible();
  await button(page, 'PRINT PR').click();
  await signAndPhotograph(page, 'PR is not signed');
  // Somebody else seems to have completed the job. The photo must reach it all the same.
  const data = { ...pod.state.jobs.byId['J-5005'], job_state: 'JOB_STATE_COMPLETED' };
  pod.answers = [{ method: 'GET', path: '/api/v1/job', status: 200, body: { data } }];
  await button(page, 'FINISH UPLOADING SIGNED PR').click();
  await expect(page.getByText('PR Uploaded Successfully')).toBeVisible();
  await expect(text(page, 'PR-OMG-55')).toBeVisible();
  await button(page, 'COMPLETE GRN').click();
  await expectCompleted(page, pod, 'J-5005');
  expect(financeOf(pod, 'J-5005')).toMatchObject({
    invoice_attested: false,
    attested_invoice_links: [earlierPhoto, expect.stringContaining('/photos/')],
  });
});

test('a print that was left opens no dialog; a GRN that somebody else has closed only leads home', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  pod.state.purchaseReturns.failing = [];
  await logInAs('manager');
  await openJob(page, 'Saffron Pantry');
  const firstCheck = await holdUp(page, /\.pdf$/, () => button(page, 'PRINT PR').click());
  await back();
  await firstCheck();
  expect(sent(pod, '.pdf', 'GET')).toHaveLength(1);

  // The manager leaves later this time: the document is checked, and is being fetched for the printer.
  await openJob(page, 'Saffron Pantry');
  const check = await holdUp(page, /\.pdf$/, () => button(page, 'PRINT PR').click());
  const download = await holdUp(page, /\.pdf$/, check);
  await back();
  await download();

  const finance_details = { purchase_return_status: 'PURCHASE_RETURN_STATUS_NOT_REQUIRED', grn_no: 'GRN-9' };
  const data = { job_state: 'JOB_STATE_COMPLETED', job_meta: { finance_details } };
  pod.answers = [{ method: 'GET', path: '/api/v1/job', status: 200, body: { data } }];
  await openJob(page, 'Brightline Devices');
  await expect(text(page, 'GRN-9')).toBeVisible();
  await button(page, 'GO TO HOME').click();
  await expect(text(page, 'TASKS TO DO')).toBeVisible();
  expect(await page.evaluate(() => window.handheld.prints)).toEqual([]);
});

test('a failed purchase return is tried again; its photos reach the job although it can’t be fetched any more', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  await logInAs('manager');
  await openJob(page, 'Saffron Pantry');
  await expect(text(page, 'PR Generation Failed')).toBeVisible();
  pod.answers = [{ method: 'POST', path: '/api/v1/job', drop: 'request' }];
  await button(page, 'RETRY').click();
  await expect(text(page, 'Failed To Retry PR Generation')).toBeVisible();
  await button(page, 'RETRY').click();
  await awaitGeneration(page, pod);
  await expect(text(page, 'PR-SP-1180')).toBeVisible();

  await button(page, 'PRINT PR').click();
  await expect(text(page, 'Get PR Signed')).toBeVisible();
  await back();
  await button(page, 'PRINT PR').click();
  await signAndPhotograph(page);
  pod.answers = [
    { method: 'GET', path: '/api/v1/job', status: 500, body: {} },
    { path: '*/job/complete', status: 200, body: { statusCode: 1, message: 'Not now' } },
  ];
  await doubleTap(button(page, 'FINISH UPLOADING SIGNED PR'));
  await expect(page.getByText('PR Uploaded Successfully')).toBeVisible();
  const refusal = await holdUp(page, /job\/complete/, () => button(page, 'COMPLETE GRN').click());
  await back();
  await refusal();
  await expect(text(page, 'Not now')).toBeVisible();
  await button(page, 'COMPLETE GRN').click();
  await expectCompleted(page, pod, 'J-5043');
  expect(financeOf(pod, 'J-5043')).toMatchObject({
    invoice_attested: true,
    attested_invoice_links: [expect.stringContaining('/photos/')],
  });
});

test('a GRN is completed without a document that is over the threshold or has failed', async ({
  page,
  pod,
  logInAs,
}) => {
  await logInAs('manager');
  await openJob(page, 'Brightline Devices');
  await expect(page.getByText('exceeds threshold amount')).toBeVisible();
  await passTime(page, 3 * POLL_MS);
  await button(page, 'COMPLETE GRN').dblclick();
  await expectCompleted(page, pod, 'J-5044');
  expect([sent(pod, '/job', 'GET').length, sent(pod, '/job/complete', 'POST').length]).toEqual([1, 1]);

  await openJob(page, 'Saffron Pantry');
  pod.answers = [{ path: '*/job/complete', drop: 'answer' }];
  await button(page, 'COMPLETE GRN WITHOUT PR').click();
  await expect(text(page, 'Failed To Complete GRN Job. Please try again!')).toBeVisible();
  // The job is completed, though the answer was lost. So no other document can be made, and the work is done.
  await button(page, 'RETRY').click();
  await button(page, 'GO TO HOME').click();
  await expectCompleted(page, pod, 'J-5043');
});

test('a store that wants no photos completes after printing, which shows on the printer’s paper', async ({
  page,
  pod,
  logInAs,
}) => {
  pod.state.podConfiguration.FILE_UPLOAD_CONFIG = JSON.stringify({ enabledForPrUpload: false });
  pod.state.purchaseReturns.failing = [];
  for (const job of Object.values(pod.state.jobs.byId)) {
    if (job.job_id !== 'J-5043') job.job_state = 'JOB_STATE_COMPLETED';
  }
  await logInAs('manager');
  await expect(text(page, 'Saffron Pantry')).toBeVisible();

  await page.setViewportSize({ width: 1366, height: 900 });
  await page.goto('/');
  const app = page.frameLocator('#app');
  await app.getByText('Saffron Pantry').click();
  await app.getByRole('button', { name: 'PRINT PR' }).click();
  await expect(page.locator('#paper object')).toHaveAttribute('data', /\/documents\/PR-SP-1180\.pdf/);
  await app.getByRole('button', { name: 'COMPLETE GRN' }).click();
  await expect(app.getByRole('button', { name: 'COMPLETE GRN' })).toBeHidden();
  await untilQuiet(page);
  expect(pod.state.jobs.byId['J-5043']?.job_state).toBe('JOB_STATE_COMPLETED');
  expect(financeOf(pod, 'J-5043')?.attested_invoice_links).toBeUndefined();
});
