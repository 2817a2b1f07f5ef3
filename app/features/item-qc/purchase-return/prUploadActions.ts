import type { AppThunk } from '@/core/store/store';
import { dispatchAndLog } from '@/core/utils/commonUtils';
import { ActionTypesV2 } from '@/task-service/jobs/jobActionTypes';
import type { JobsAction } from '@/task-service/jobs/jobsReducer';
import type { JobInvoice, ServerJob } from '@/task-service/jobs/jobTypes';

const send =
  (action: JobsAction): AppThunk =>
  (dispatch) =>
    dispatchAndLog(dispatch, action);

export const setIsPRAttestedForGRNJob = (jobId: string, isPRAttested: boolean) =>
  send({ type: ActionTypesV2.SET_IS_PR_ATTESTED, payload: { jobId, isPRAttested } });

export const addAttestedPRImageForGRNJob = (jobId: string, attestedPRImage: string) =>
  send({ type: ActionTypesV2.ADD_ATTESTED_PR_IMAGE, payload: { jobId, attestedPRImage } });

export const addAttestedPRLinkForGRNJob = (jobId: string, attestedPRLink?: string) =>
  send({ type: ActionTypesV2.ADD_ATTESTED_PR_LINK, payload: { jobId, attestedPRLink } });

export const removeAttestedPRImagesForGRNJob = (jobId: string) =>
  send({ type: ActionTypesV2.REMOVE_ATTESTED_PR_IMAGES, payload: { jobId } });

export const clearPRUploadMetadataByJobID = (jobId: string) =>
  send({ type: ActionTypesV2.CLEAR_PR_UPLOAD_METADATA_BY_JOB_ID, payload: { jobId } });

export const addInvoiceDetailsForPRUpload = (
  jobId: string,
  invoiceDetails?: JobInvoice[],
  invoiceStepperTitles?: string[],
  jobDetails?: Partial<ServerJob>,
) =>
  send({
    type: ActionTypesV2.ADD_PR_UPLOAD_INVOICE_DETAILS,
    payload: { jobId, invoiceDetails, invoiceStepperTitles, jobDetails },
  });

export const clearInvoiceDetailsForPRUpload = (jobId: string) =>
  send({ type: ActionTypesV2.CLEAR_PR_UPLOAD_INVOICE_DETAILS, payload: { jobId } });

export const updateInvoiceDetailsForPRUpload = (
  jobId: string,
  isPRUploadSkipped?: boolean,
  jobDetails?: Partial<ServerJob>,
) =>
  send({
    type: ActionTypesV2.UPDATE_PR_UPLOAD_INVOICE_DETAILS,
    payload: { jobId, isPRUploadSkipped, jobDetails },
  });
