import type { JobInvoice } from './jobTypes';

export function extractActiveInvoiceDetails(invoices: readonly JobInvoice[] = []) {
  const activeInvoiceIndex = invoices.findIndex((invoice) => invoice?.isActiveStep);
  const currActiveInvoice: JobInvoice = invoices[activeInvoiceIndex] ?? {};
  return { currActiveInvoice, activeInvoiceIndex };
}
