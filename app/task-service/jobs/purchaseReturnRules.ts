import type { JobInvoice, JobMeta } from './jobTypes';

export function extractActiveInvoiceDetails(invoices: readonly JobInvoice[] = []) {
  const activeInvoiceIndex = invoices.findIndex((invoice) => invoice?.isActiveStep);
  const currActiveInvoice: JobInvoice = invoices[activeInvoiceIndex] ?? {};
  return { currActiveInvoice, activeInvoiceIndex };
}

/** For the screen that follows a confirmed goods receipt to its end. */
export const getSharePRParams = (jobId: string, tid: string, jobMeta: JobMeta) => ({
  jobId,
  tid,
  jobMeta,
  isPrRequired: true,
});
