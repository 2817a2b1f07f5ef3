import { freeze } from '@reduxjs/toolkit';
import type { JobInvoice, ServerJob } from '@/task-service/jobs/jobTypes';
import { extractActiveInvoiceDetails } from '@/task-service/jobs/purchaseReturnRules';
import {
  getInvoiceDetailsWithStepperData,
  getRequestBodyForUpdateJob,
  isActiveInvoiceInPRRequestedState,
} from './invoiceStepperRules';

const invoice = (
  invoice_id?: string,
  photos: string[] = [],
  flags: Partial<JobInvoice> = {},
): JobInvoice => ({
  finance_details: { invoice_id, attested_invoice_links: photos },
  ...flags,
});

test.each<[string, JobInvoice[] | undefined, string[], number]>([
  ['photos of the first', [invoice('1', ['url']), invoice('2'), invoice('3')], ['PR 1', 'PR 2', 'PR 3'], 1],
  ['an invoice without an id', [invoice(), invoice('2'), invoice('3')], ['PR 2', 'PR 3'], 1],
  ['photos of all', [invoice('1', ['url']), invoice('2', ['url'])], ['PR 1', 'PR 2'], -1],
  ['a former skip', [invoice('1', [], { isPRUploadSkipped: true }), invoice('2')], ['PR 1', 'PR 2'], 0],
])('the steps of a job with %s', (_case, invoices, titles, active) => {
  const { invoiceDetails, invoiceStepperTitles } = getInvoiceDetailsWithStepperData(freeze(invoices, true));
  expect(invoiceStepperTitles).toEqual([...titles, 'Inwarding']);
  expect(extractActiveInvoiceDetails(invoiceDetails).activeInvoiceIndex).toBe(active);
  expect(invoiceDetails.some((entry) => entry.isPRUploadSkipped)).toBe(false);
});

test('a job without invoices has no steps', () => {
  expect(getInvoiceDetailsWithStepperData([]).invoiceStepperTitles).toEqual([]);
  expect(extractActiveInvoiceDetails([])).toEqual({ currActiveInvoice: {}, activeInvoiceIndex: -1 });
});

const job: ServerJob = freeze(
  {
    job_id: 'J',
    job_type: 'JOB_TYPE_INWARDING',
    job_state: 'JOB_STATE_PARTIALLY_COMPLETED',
    created_at_time: 1,
    version: 4,
    job_payload: { manifest_no: 'M', invoice_details: [invoice('1'), invoice('2')] },
  },
  true,
);

test('the request for a purchase return names one invoice', () => {
  const body = getRequestBodyForUpdateJob('J', '2', job);
  expect(body).toMatchObject({ workflow_type: 'WORKFLOW_TYPE_PO_INWARDING', version: 4, job_id: 'J' });
  expect(body.job_payload?.manifest_no).toBe('M');
  expect(body.job_payload?.invoice_details?.map(({ finance_details }) => finance_details)).toEqual([
    {
      invoice_id: '2',
      attested_invoice_links: [],
      purchase_return_status: 'PURCHASE_RETURN_STATUS_REQUESTED',
    },
  ]);
  expect(getRequestBodyForUpdateJob('J', '9', job).job_payload).toEqual(job.job_payload);
  expect(getRequestBodyForUpdateJob('other', '2', job)).toEqual({});

  const stored = { J: getInvoiceDetailsWithStepperData([invoice('2')]) };
  const isRequested = (jobId: string, invoices?: JobInvoice[] | null) =>
    isActiveInvoiceInPRRequestedState(jobId, stored, invoices);
  expect(isRequested('J', body.job_payload?.invoice_details)).toBe(true);
  expect(isRequested('J', job.job_payload?.invoice_details)).toBe(false);
  expect(isRequested('other', body.job_payload?.invoice_details)).toBe(false);
});
