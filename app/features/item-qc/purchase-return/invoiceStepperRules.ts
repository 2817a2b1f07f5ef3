import { isLengthyArray } from '@/core/utils/valueChecks';
import type {
  FinanceDetails,
  JobInvoice,
  PRUploadInvoiceDetails,
  ServerJob,
} from '@/task-service/jobs/jobTypes';
import { extractActiveInvoiceDetails } from '@/task-service/jobs/purchaseReturnRules';
import { IInwardingWorkflowType } from '@/task-service/tasks/taskVocabulary';
import { getPRStatusRequested } from '../qcRules';
import { INWARDING_STEPPER_TITLE } from './invoiceStepperTexts';

export const DEFAULT_STEPPER_DATA: { activeStep: number; stepperTitles: string[] } = {
  activeStep: -1,
  stepperTitles: [],
};

export const DEFAULT_CURRENT_INVOICE_DATA = { PRNumber: '', GRNNumber: '', InvoiceId: '', InvoiceUrl: '' };

export const invoiceIdOf = (invoice?: JobInvoice | null) => invoice?.finance_details?.invoice_id;

/**
 * Makes a step of each invoice that has an id, numbered by its place among all invoices. The first one
 * without photos is the active step.
 */
export function getInvoiceDetailsWithStepperData(
  invoices: readonly JobInvoice[] | null | undefined,
): PRUploadInvoiceDetails {
  if (!isLengthyArray(invoices)) return { invoiceDetails: [], invoiceStepperTitles: [] };

  const titles: string[] = [];
  let hasActive = false;
  const invoiceDetails = invoices.map((invoice, position) => {
    if (!invoiceIdOf(invoice)) return invoice;
    titles.push(`PR ${position + 1}`);
    const isPRUploadDone = isLengthyArray(invoice.finance_details?.attested_invoice_links);
    const isActiveStep = !isPRUploadDone && !hasActive;
    hasActive ||= isActiveStep;
    return { ...invoice, isActiveStep, isPRUploadDone, isPRUploadSkipped: false };
  });
  return { invoiceDetails, invoiceStepperTitles: [...titles, INWARDING_STEPPER_TITLE] };
}

/** Whether the purchase return of the invoice being worked on is still being generated. */
export function isActiveInvoiceInPRRequestedState(
  jobId: string,
  storedDetails: Readonly<Record<string, PRUploadInvoiceDetails | undefined>>,
  fetchedInvoices: readonly JobInvoice[] | null | undefined,
): boolean {
  const activeId = invoiceIdOf(
    extractActiveInvoiceDetails(storedDetails[jobId]?.invoiceDetails).currActiveInvoice,
  );
  const fetched = activeId && fetchedInvoices?.find((invoice) => invoiceIdOf(invoice) === activeId);
  return !!fetched && fetched.finance_details?.purchase_return_status === getPRStatusRequested();
}

export type PRRequestBody = Pick<ServerJob, 'job_payload' | 'version' | 'job_type' | 'job_id'> & {
  workflow_type: IInwardingWorkflowType;
};

export const findInvoice = (job: Partial<ServerJob> | null | undefined, invoiceId: string) =>
  job?.job_payload?.invoice_details?.find((entry) => invoiceIdOf(entry) === invoiceId);

/** The body that changes one invoice of a job; empty when the record is of another job. */
export function getInvoiceUpdateBody(
  jobId: string,
  invoiceId: string,
  job: Partial<ServerJob> | null | undefined,
  change: FinanceDetails,
): Partial<PRRequestBody> {
  if (!job || job.job_id !== jobId) return {};
  const invoice = findInvoice(job, invoiceId);
  const changed = invoice && { ...invoice, finance_details: { ...invoice.finance_details, ...change } };
  return {
    job_payload: { ...job.job_payload, ...(changed && { invoice_details: [changed] }) },
    workflow_type: IInwardingWorkflowType.WORKFLOW_TYPE_PO_INWARDING,
    version: job.version,
    job_type: job.job_type,
    job_id: job.job_id,
  };
}

/** The body that asks for the purchase return of one invoice. */
export const getRequestBodyForUpdateJob = (
  jobId: string,
  invoiceId: string,
  job: Partial<ServerJob> | null | undefined,
) => getInvoiceUpdateBody(jobId, invoiceId, job, { purchase_return_status: getPRStatusRequested() });
