import { expect, test } from './fixtures';
import { jobOf, openJob } from './itemQcSteps';
import {
  awaitGeneration,
  expectCompleted,
  invoicesOf,
  openCamera,
  POLL_MS,
  photos,
  signAndPhotograph,
} from './purchaseReturnSteps';
import { button, doubleTap, passTime, REPETITION_MS, sent, takePhoto, text } from './steps';
import { expectNotice, holdUp, untilQuiet } from './waiting';

const PRINT = 'Print PR To Complete GRN';
const FINISH = 'FINISH UPLOADING SIGNED PR';

test.beforeEach(({ page }) => page.clock.install());

test('after an inwarding, the purchase return of each invoice is generated, printed, signed and photographed', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  await logInAs('manager');
  await jobOf(page, 'Harbour Goods').click();
  await text(page, 'Pending Inwarding').click();
  const missing = text(page, 'Mark item as missing');
  await missing.first().click();
  await expect(missing).toHaveCount(1);
  await missing.click();
  await expect(missing).toHaveCount(0);
  await back();
  await text(page, 'Complete Inwarding').click();
  await expect(text(page, 'GRN Complete')).toBeVisible();
  await awaitGeneration(page, pod);

  await expect(page.getByTestId('stepTitleTest')).toHaveText(['PR 1', 'PR 2', 'Inwarding']);
  await expect(text(page, 'PR-HG-301')).toBeVisible();
  await button(page, PRINT).dblclick();
  await expect(button(page, 'NEXT: TAKE PHOTO OF PR')).toBeDisabled();
  const link = invoicesOf(pod, 'J-5003')[0]?.purchase_return_invoice_link ?? '';
  expect(await page.evaluate(() => window.handheld.prints)).toMatchObject([{ payload: { url: link } }]);
  expect(await (await page.request.get(link)).text()).toMatch(/^%PDF-.*8 x Honey \\\(Missing.*%%EOF\n$/s);
  await signAndPhotograph(page);
  await button(page, FINISH).dblclick();

  // Photos of a screen that the manager leaves are not reported.
  await expect(text(page, 'PR-HG-302')).toBeVisible();
  await button(page, PRINT).click();
  await signAndPhotograph(page);
  await back();
  await button(page, PRINT).click();
  await signAndPhotograph(page, 'PR is not signed');
  await button(page, FINISH).click();

  await expect(page.getByText('All PR are uploaded successfully')).toBeVisible();
  await button(page, 'Complete GRN').dblclick();
  await expectCompleted(page, pod, 'J-5003');
  const [first, , third] = Object.keys(pod.state.photos.stored).map((key) => `${pod.address}/photos/${key}`);
  expect(invoicesOf(pod, 'J-5003')).toMatchObject([
    { invoice_attested: true, attested_invoice_links: [first] },
    { invoice_attested: false, attested_invoice_links: [third] },
  ]);
  expect([sent(pod, '/job', 'POST').length, sent(pod, '/job/complete', 'POST').length]).toEqual([2, 1]);
});

test('a failed purchase return is tried again, and those without a document are passed', async ({
  page,
  pod,
  logInAs,
}) => {
  await logInAs('manager');
  await openJob(page, 'Riverside Wholesale');
  await button(page, PRINT).click();
  await signAndPhotograph(page);
  await button(page, FINISH).click();

  await expect(text(page, 'PR Generation Failed')).toBeVisible();
  pod.answers = [{ method: 'POST', path: '/api/v1/job', status: 500, body: {} }];
  await button(page, 'Retry').click();
  await expect(text(page, 'Failed to update job')).toBeVisible();
  await button(page, 'Retry').click();
  await expect(text(page, 'GRN-RW-611')).toBeVisible();
  await awaitGeneration(page, pod);

  await untilQuiet(page);
  const documents = { ...pod.state.purchaseReturns.documents };
  pod.state.purchaseReturns.documents = {};
  await button(page, PRINT).click();
  await expect(text(page, 'Invalid Invoice URL')).toBeVisible();
  pod.state.purchaseReturns.documents = documents;
  await button(page, 'Move To Next').click();
  await expect(text(page, 'No PR required')).toBeVisible();
  await doubleTap(button(page, 'Move To Next'));
  await expect(page.getByText('exceeds threshold amount')).toBeVisible();
  await expect(text(page, 'PR 4')).toBeInViewport({ ratio: 1 });
  await button(page, 'Move To Next').click();

  await untilQuiet(page);
  // The back end has moved the job on meanwhile.
  const job = pod.state.jobs.byId['J-5042'];
  if (job) job.version += 1;
  await button(page, 'Complete GRN').click();
  await expectCompleted(page, pod, 'J-5042');
});

test('no photo is lost on the way to the job, whatever fails', async ({ page, pod, logInAs, back }) => {
  await logInAs('manager');
  await openJob(page, 'Cedar Hill Traders');
  // The document is there when it is checked, and gone when it is fetched for the printer.
  pod.answers = [{ path: '/documents/*' }, { path: '/documents/*', status: 404 }];
  await button(page, PRINT).click();
  await expect(text(page, 'Failed To Print PR. Please try again!')).toBeVisible();
  await button(page, PRINT).click();
  await openCamera(page);

  const tryAgainAfter = async (message: string) => {
    await expect(text(page, message)).toBeVisible();
    await text(page, 'TRY AGAIN').click();
  };
  await takePhoto(page, { error: 'The camera failed' });
  await tryAgainAfter('Camera Issue Occured');
  await takePhoto(page, { sizeKb: 600 });
  const add = button(page, 'ADD PHOTO');
  await add.click();
  await expectNotice(page, 'Image size limit reached');
  expect(sent(pod, '/presignedFileUploadUrl', 'POST')).toEqual([]);
  await back();

  await takePhoto(page);
  const address = '/api/v1/presignedFileUploadUrl';
  const failures = [
    [
      { path: address, status: 200, body: { statusCode: 1, message: 'No uploads today' } },
      'No uploads today',
    ],
    [{ path: address, status: 200, body: { statusCode: 0, data: null } }, 'Photo Upload Failed'],
    [{ path: address, drop: 'answer' }, 'Image Upload Failed'],
    [{ path: '/photos/*', status: 403 }, 'Image Upload Failed'],
  ] as const;
  for (const [answer, message] of failures) {
    pod.answers = [answer];
    await add.click();
    await tryAgainAfter(message);
  }
  pod.answers = [{ path: '/photos/*', drop: 'answer' }];
  const upload = await holdUp(page, /\/photos\//, () => add.click());
  await expect(text(page, 'UPLOADING IMAGE, PLEASE WAIT...')).toBeVisible();
  await back();
  await upload();

  const more = page.getByTestId('itemAddPhotoTest');
  for (const count of [1, 2, 3]) {
    await expect(photos(page)).toHaveCount(count);
    await more.click();
    await takePhoto(page);
    await add.click();
  }
  await expect(photos(page)).toHaveCount(4);
  await expect(more).toBeHidden();

  // The job takes the report, but its answer is lost.
  pod.answers = [{ method: 'POST', path: '/api/v1/job', drop: 'answer' }];
  const report = await holdUp(page, /\/api\/v1\/job$/, () => button(page, FINISH).click());
  await back();
  await report();
  await expect(text(page, 'Failed to update job')).toBeVisible();
  await button(page, FINISH).click();
  await button(page, 'Complete GRN').click();
  await expectCompleted(page, pod, 'J-5041');

  const stored = Object.entries(pod.state.photos.stored);
  expect(invoicesOf(pod, 'J-5041')[0]?.attested_invoice_links).toEqual(
    stored.map(([key]) => `${pod.address}/photos/${key}`),
  );
  expect(stored.map(([, { name }]) => name)).toEqual(
    Array(4).fill(expect.stringMatching(/^\d{13}_J-5041_[^_]+_\d+_pr_attest_flow\.jpg$/)),
  );
});

test('a document whose host gives no answer, or breaks down, is not passed unprinted', async ({
  page,
  pod,
  logInAs,
}) => {
  await logInAs('manager');
  await openJob(page, 'Cedar Hill Traders');
  for (const failure of [{ drop: 'request' }, { status: 503 }] as const) {
    pod.answers = [{ path: '/documents/*', ...failure }];
    await button(page, PRINT).click();
    await untilQuiet(page);
    await expect(text(page, 'Invalid Invoice URL')).toBeVisible();
  }
  await button(page, PRINT).click();
  await expect(text(page, 'Get PR Signed')).toBeVisible();
});

test('what the job took although its answer was lost is neither sent again nor overwritten', async ({
  page,
  pod,
  logInAs,
}) => {
  await logInAs('manager');
  await openJob(page, 'Riverside Wholesale');
  const pressAgainAfterLoss = async (title: string, path: string, message: string) => {
    // The step before has its own request to the same address.
    await expect(button(page, title)).toBeVisible();
    await untilQuiet(page);
    pod.answers = [{ method: 'POST', path, drop: 'answer' }];
    await button(page, title).click();
    await expect(page.getByText(message)).toBeVisible();
    await button(page, title).click();
  };
  await button(page, PRINT).click();
  await signAndPhotograph(page);
  await button(page, FINISH).click();
  await pressAgainAfterLoss('Retry', '/api/v1/job', 'Failed to update job');
  await awaitGeneration(page, pod);
  expect(sent(pod, '/job', 'POST')).toHaveLength(2);

  await button(page, PRINT).click();
  await signAndPhotograph(page);
  await untilQuiet(page);
  // Another handheld has reported a photo of the same document.
  const [first, second] = invoicesOf(pod, 'J-5042');
  Object.assign(second ?? {}, { attested_invoice_links: first?.attested_invoice_links });
  const job = pod.state.jobs.byId['J-5042'];
  if (job) job.version += 1;
  await button(page, FINISH).click();
  await button(page, 'Move To Next').click();
  expect(invoicesOf(pod, 'J-5042')[1]?.attested_invoice_links).toHaveLength(2);

  await button(page, 'Move To Next').click();
  await pressAgainAfterLoss('Complete GRN', '*/job/complete', 'Failed To Complete GRN Job');
  await expectCompleted(page, pod, 'J-5042');
  expect(sent(pod, '/job/complete', 'POST')).toHaveLength(1);
});

test('a double tap that closes the camera doesn’t throw the photos away', async ({ page, logInAs }) => {
  await logInAs('manager');
  await openJob(page, 'Cedar Hill Traders');
  await button(page, PRINT).click();
  await signAndPhotograph(page);
  await page.getByTestId('itemAddPhotoTest').click();
  await doubleTap(button(page, 'Close'));
  await button(page, FINISH).click();
  await expect(button(page, 'Complete GRN')).toBeVisible();
});

test('a job is asked for only while it is waited for, and opens afresh after it was left', async ({
  page,
  pod,
  logInAs,
  back,
}) => {
  const fetches = () => sent(pod, '/job', 'GET').length;
  const job = pod.state.jobs.byId['J-5041'];
  const fetched = (job_payload: object) =>
    ({
      method: 'GET',
      path: '/api/v1/job',
      status: 200,
      body: { statusCode: 0, data: { ...job, job_payload } },
    }) as const;
  const busy = () =>
    ({ method: 'GET', path: '/api/v1/job', status: 500, body: { message: 'Busy' } }) as const;
  pod.answers = [
    busy(),
    fetched({ invoice_details: null }),
    busy(),
    fetched({
      invoice_details: [
        { finance_details: null },
        {
          finance_details: {
            invoice_id: 'X',
            purchase_return_status: 'PURCHASE_RETURN_STATUS_NOT_REQUIRED',
            grn_no: null,
            attested_invoice_links: null,
          },
        },
        {},
      ],
    }),
  ];
  await logInAs('manager');
  await openJob(page, 'Cedar Hill Traders');
  await expectNotice(page, 'Busy');
  // The first read has failed. It is repeated sooner than at the next poll.
  await untilQuiet(page);
  await passTime(page, REPETITION_MS);
  expect(fetches()).toBe(2);
  await passTime(page, POLL_MS);
  await expect(text(page, 'Busy')).toBeHidden();
  await passTime(page, POLL_MS);
  await expect(text(page, 'No PR required')).toBeVisible();
  await passTime(page, 3 * POLL_MS);
  await button(page, 'Move To Next').click();
  expect(fetches()).toBe(4);

  // During the completion the back key leaves the screen.
  pod.answers = [{ path: '*/job/complete', status: 500, body: {} }];
  const fail = await holdUp(page, /job\/complete/, () => button(page, 'Complete GRN').click());
  await back();
  await jobOf(page, 'Cedar Hill Traders').click();
  await expect(text(page, 'PR-CHT-77')).toBeVisible();
  await fail();
  await back();
  await expect(text(page, 'TASKS TO DO')).toBeVisible();
  // Of the two further requests, one was for the completion and one for the reopened job.
  expect(fetches()).toBe(6);
});
