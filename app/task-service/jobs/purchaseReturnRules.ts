import type { JobInvoice, JobMeta } from './jobTypes';

export function extractActiveInvoiceDetails(invoices: readonly JobInvoice[] = []) {
  const activeInvoiceIndex = invoices.findIndex((invoice) => invoice?.isActiveStep);
  const currActiveInvoice: JobInvoice = invoices[activeInvoiceIndex] ?? {};
  return { currActiveInvoice, activeInvoiceIndex };
}

/** Route parameters of `SHARE_PR_SCREEN`, which follows a confirmed goods receipt until it is completed. */
export const getSharePRParams = (jobId: string, tid: string, jobMeta: JobMeta) => ({
  jobId,
  tid,
  jobMeta,
  isPrRequired: true,
});
