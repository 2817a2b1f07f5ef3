import type { LoggedInUser } from '@/core/session/authTypes';
import type { FinanceDetails, PRUploadMetadata, ServerJob } from '@/task-service/jobs/jobTypes';
import { findInvoice, getInvoiceUpdateBody } from './invoiceStepperRules';

/** Few logins name their device; `ownDeviceId` stands in, so that two handhelds never make the same name. */
export const getUniqueFileKeyForPRImageFile = (
  user: Pick<LoggedInUser, 'id' | 'deviceId'> | null,
  jobId: string,
  ownDeviceId: string,
) => `${jobId}_${user?.deviceId || ownDeviceId}_${user?.id ?? ''}`;

/** What the task service is told of a signed purchase return. The list replaces the one it holds, so that goes along. */
export const getAttestation = (
  metadata: PRUploadMetadata | undefined,
  held: FinanceDetails | null | undefined,
): FinanceDetails => ({
  attested_invoice_links: [
    ...new Set([...(held?.attested_invoice_links ?? []), ...(metadata?.attestedPRLinks ?? [])]),
  ],
  invoice_attested: metadata?.isPRAttested ?? false,
});

/** The body that reports the photos of one invoice's purchase return; none when it could not carry them. */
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

/** A limit that is absent or 0 is none. */
export const isAboveLimit = (amount: number, limit?: number | null) => !!limit && limit > 0 && amount > limit;
