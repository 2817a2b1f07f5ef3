import { expect, test } from './fixtures';
import {
  awaitGeneration,
  button,
  expectCompleted,
  financeOf,
  openJob,
  POLL_MS,
  sent,
  signAndPhotograph,
  text,
} from './purchaseReturnSteps';

test.beforeEach(({ page }) => page.clock.install());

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
  await button(page, 'FINISH UPLOADING SIGNED PR').dblclick({ delay: 30 });
  await expect(page.getByText('PR Uploaded Successfully')).toBeVisible();
  await button(page, 'COMPLETE GRN').click();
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
  await page.clock.fastForward(3 * POLL_MS);
  await button(page, 'COMPLETE GRN').dblclick();
  await expectCompleted(page, pod, 'J-5044');
  expect([sent(pod, 'GET', '/job').length, sent(pod, 'POST', '/job/complete').length]).toEqual([1, 1]);

  await openJob(page, 'Saffron Pantry');
  await button(page, 'COMPLETE GRN WITHOUT PR').click();
  await expectCompleted(page, pod, 'J-5043');
});

test('a store that wants no photos completes after printing, which shows on the printer’s paper', async ({
  page,
  pod,
  logInAs,
}) => {
  pod.state.podConfiguration.FILE_UPLOAD_CONFIG = JSON.stringify({ enabledForPrUpload: false });
  pod.state.purchaseReturns.failing = [];
  await logInAs('manager');
  await openJob(page, 'Saffron Pantry');
  await expect(button(page, 'PRINT PR')).toBeVisible();

  await page.setViewportSize({ width: 1366, height: 900 });
  await page.goto('/');
  const app = page.frameLocator('#app');
  await openJob(app, 'Saffron Pantry');
  await app.getByRole('button', { name: 'PRINT PR' }).click();
  await expect(page.locator('#paper object')).toHaveAttribute('data', /\/documents\/PR-SP-1180\.pdf/);
  await app.getByRole('button', { name: 'COMPLETE GRN' }).click();
  await expect(app.getByText('TASKS TO DO')).toBeVisible();
  expect(financeOf(pod, 'J-5043')?.attested_invoice_links).toBeUndefined();
});
