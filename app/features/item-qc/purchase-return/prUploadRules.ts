import type { LoggedInUser } from '@/core/session/authTypes';
import type { FinanceDetails, PRUploadMetadata, ServerJob } from '@/task-service/jobs/jobTypes';
import { findInvoice, getInvoiceUpdateBody } from './invoiceStepperRules';

/** If the login names no device, `ownDeviceId` stands in, so that two handhelds never make the same name. */
export const getUniqueFileKeyForPRImageFile = (
  user: Pick<LoggedInUser, 'id' | 'deviceId'> | null,
  jobId: string,
  ownDeviceId: string,
) => `${jobId}_${user?.deviceId || ownDeviceId}_${user?.id ?? ''}`;

/**
 * What the task service is told of a printed return. It replaces its list of links to photos by this one, so
 * the links that it has already go along.
 */
export const getAttestation = (
  metadata: PRUploadMetadata | undefined,
  held: FinanceDetails | null | undefined,
): FinanceDetails => ({
  attested_invoice_links: [
    ...new Set([...(held?.attested_invoice_links ?? []), ...(metadata?.attestedPRLinks ?? [])]),
  ],
  invoice_attested: metadata?.isPRAttested ?? false,
});

/** The body that reports the photos of one invoice's return. Undefined if `job` lacks the invoice. */
export const getRequestBodyForUpdateJob = (
  jobId: string,
  invoiceId: string,
  metadata: PRUploadMetadata | undefined,
  job: Partial<ServerJob> | null | undefined,
) => {
  const invoice = job?.job_id === jobId ? findInvoice(job, invoiceId) : undefined;
  return (
    invoice && getInvoiceUpdateBody(jobId, invoiceId, job, getAttestation(metadata, invoice.finance_details))
  );
};

/** Without a limit, or with 0, any amount is allowed. */
export const isAboveLimit = (amount: number, limit?: number | null) => !!limit && limit > 0 && amount > limit;
