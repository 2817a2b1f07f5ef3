import { createAction, createReducer } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import { mergeAnswer } from '@/core/utils/received';
import { ActionTypesV2 } from '@/task-service/jobs/jobActionTypes';
import type {
  JobInvoice,
  PRUploadInvoiceDetails,
  PRUploadMetadata,
  ServerJob,
} from '@/task-service/jobs/jobTypes';
import { extractActiveInvoiceDetails } from '@/task-service/jobs/purchaseReturnRules';

type ByJobId<Entry> = Readonly<Record<string, Entry>>;

/** The upload of signed purchase returns. */
export interface PRUploadState {
  PRUploadMetadata: ByJobId<PRUploadMetadata>;
  PRUploadInvoiceDetails: ByJobId<PRUploadInvoiceDetails>;
  /** The job whose purchase returns are being raised. Empty until it is read. */
  PRUploadSelectedJobDetails: Partial<ServerJob>;
}

export const prUploadInitState: PRUploadState = {
  PRUploadMetadata: {},
  PRUploadInvoiceDetails: {},
  PRUploadSelectedJobDetails: {},
};

export const setIsPRAttestedForGRNJob = createAction(
  ActionTypesV2.SET_IS_PR_ATTESTED,
  (jobId: string, isPRAttested: boolean) => ({ payload: { jobId, isPRAttested } }),
);
export const addAttestedPRImageForGRNJob = createAction(
  ActionTypesV2.ADD_ATTESTED_PR_IMAGE,
  (jobId: string, attestedPRImage: string) => ({ payload: { jobId, attestedPRImage } }),
);
export const addAttestedPRLinkForGRNJob = createAction(
  ActionTypesV2.ADD_ATTESTED_PR_LINK,
  (jobId: string, attestedPRLink?: string) => ({ payload: { jobId, attestedPRLink } }),
);
export const removeAttestedPRImagesForGRNJob = createAction(
  ActionTypesV2.REMOVE_ATTESTED_PR_IMAGES,
  (jobId: string) => ({ payload: { jobId } }),
);
export const clearPRUploadMetadataByJobID = createAction(
  ActionTypesV2.CLEAR_PR_UPLOAD_METADATA_BY_JOB_ID,
  (jobId: string) => ({ payload: { jobId } }),
);
export const addInvoiceDetailsForPRUpload = createAction(
  ActionTypesV2.ADD_PR_UPLOAD_INVOICE_DETAILS,
  (
    jobId: string,
    invoiceDetails: JobInvoice[] = [],
    invoiceStepperTitles: string[] = [],
    jobDetails: Partial<ServerJob> = {},
  ) => ({ payload: { jobId, invoiceDetails, invoiceStepperTitles, jobDetails } }),
);
export const clearInvoiceDetailsForPRUpload = createAction(
  ActionTypesV2.CLEAR_PR_UPLOAD_INVOICE_DETAILS,
  (jobId: string) => ({ payload: { jobId } }),
);
export const updateInvoiceDetailsForPRUpload = createAction(
  ActionTypesV2.UPDATE_PR_UPLOAD_INVOICE_DETAILS,
  (jobId: string, isPRUploadSkipped?: boolean, jobDetails?: Partial<ServerJob>) => ({
    payload: { jobId, isPRUploadSkipped, jobDetails },
  }),
);

/** Ends the active step, uploaded or skipped, and begins the next. */
function moveStepper(details: PRUploadInvoiceDetails, isPRUploadSkipped = false): PRUploadInvoiceDetails {
  const { activeInvoiceIndex } = extractActiveInvoiceDetails(details.invoiceDetails);
  if (activeInvoiceIndex < 0) return details;
  const invoiceDetails = details.invoiceDetails.map((invoice, index) => {
    if (index === activeInvoiceIndex) {
      const outcome = isPRUploadSkipped ? { isPRUploadSkipped } : { isPRUploadDone: true };
      return { ...invoice, isActiveStep: false, ...outcome };
    }
    return index === activeInvoiceIndex + 1 ? { ...invoice, isActiveStep: true } : invoice;
  });
  return { ...details, invoiceDetails };
}

export default createReducer(prUploadInitState, (builder) =>
  builder
    .addCase(ActionTypes.CLEAR_ALL, (state) => {
      Object.assign(state, prUploadInitState);
    })
    .addCase(setIsPRAttestedForGRNJob, (state, { payload: { jobId, isPRAttested } }) => {
      if (!jobId) return;
      const entry = state.PRUploadMetadata[jobId] ?? { attestedPRImages: [], attestedPRLinks: [] };
      state.PRUploadMetadata[jobId] = { ...entry, isPRAttested };
    })
    // Photos and links are kept only for a job whose sign screen was answered, with "signed" or "not signed".
    .addCase(addAttestedPRImageForGRNJob, (state, { payload: { jobId, attestedPRImage } }) => {
      if (attestedPRImage) state.PRUploadMetadata[jobId]?.attestedPRImages.push(attestedPRImage);
    })
    .addCase(addAttestedPRLinkForGRNJob, (state, { payload: { jobId, attestedPRLink } }) => {
      if (attestedPRLink) state.PRUploadMetadata[jobId]?.attestedPRLinks.push(attestedPRLink);
    })
    .addCase(removeAttestedPRImagesForGRNJob, (state, { payload }) => {
      const entry = state.PRUploadMetadata[payload.jobId];
      if (entry) entry.attestedPRImages = [];
    })
    .addCase(clearPRUploadMetadataByJobID, (state, { payload }) => {
      delete state.PRUploadMetadata[payload.jobId];
    })
    .addCase(addInvoiceDetailsForPRUpload, (state, { payload: { jobId, jobDetails, ...details } }) => {
      state.PRUploadInvoiceDetails[jobId] = details;
      state.PRUploadSelectedJobDetails = jobDetails;
    })
    .addCase(clearInvoiceDetailsForPRUpload, (state, { payload }) => {
      delete state.PRUploadInvoiceDetails[payload.jobId];
      state.PRUploadSelectedJobDetails = {};
    })
    .addCase(updateInvoiceDetailsForPRUpload, (state, { payload }) => {
      const { jobId, isPRUploadSkipped, jobDetails } = payload;
      const details = state.PRUploadInvoiceDetails[jobId];
      if (details) state.PRUploadInvoiceDetails[jobId] = moveStepper(details, isPRUploadSkipped);
      if (jobDetails)
        state.PRUploadSelectedJobDetails = mergeAnswer(state.PRUploadSelectedJobDetails, jobDetails);
    }),
);
