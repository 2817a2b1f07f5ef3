import { createAction, createReducer, original } from '@reduxjs/toolkit';
import type { PRUploadConfig } from '@/core/config/podConfigTypes';
import { ActionTypes } from '@/core/store/actionTypes';
import { getTimeLeft } from '@/core/utils/dateUtils';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import { sortJobsIds } from '../tasks/sortRules';
import { ActionTypesV2 } from './jobActionTypes';
import type { JobInvoice, LoaderJob, PRUploadInvoiceDetails, PRUploadMetadata, ServerJob } from './jobTypes';
import { extractActiveInvoiceDetails } from './purchaseReturnRules';

type ByJobId<Entry> = Readonly<Record<string, Entry>>;

export interface JobsState {
  jobsFetchProgressLoader: boolean;
  /** In display order. */
  jobIds: string[];
  jobHashMap: ByJobId<LoaderJob>;
  PRUploadConfig: PRUploadConfig;
  PRUploadMetadata: ByJobId<PRUploadMetadata>;
  PRUploadInvoiceDetails: ByJobId<PRUploadInvoiceDetails>;
  /** The job that the raising of purchase returns fetched last; empty when there is none. */
  PRUploadSelectedJobDetails: Partial<ServerJob>;
}

export const DEFAULT_PR_UPLOAD_CONFIG: PRUploadConfig = {
  imageLimit: 4,
  imageSize: 512,
  enabledForPrUpload: false,
};

export const jobsInitState: JobsState = {
  jobsFetchProgressLoader: false,
  jobIds: [],
  jobHashMap: {},
  PRUploadConfig: DEFAULT_PR_UPLOAD_CONFIG,
  PRUploadMetadata: {},
  PRUploadInvoiceDetails: {},
  PRUploadSelectedJobDetails: {},
};

export const setJobsetchInProgressLoader = createAction(
  ActionTypes.SET_JOBS_FETCH_IN_PROGRESS_LOADER,
  (jobsFetchProgressLoader: boolean) => ({ payload: { jobsFetchProgressLoader } }),
);
export const addJobs = createAction(ActionTypes.ADD_JOBS, (jobs: ServerJob[]) => ({ payload: { jobs } }));
/** For a job that is completed, though no newer list has come. */
export const removeJob = createAction<string>('REMOVE_JOB');
export const addJobFlowConfig = createAction<Pick<JobsState, 'PRUploadConfig'>>(
  ActionTypesV2.ADD_JOB_FLOW_CONFIG,
);

// The upload of signed purchase returns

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

/** Each field that the type names has to be copied, or no screen gets it. */
function toLoaderJob(job: ServerJob): LoaderJob & Record<keyof ServerJob, unknown> {
  const deadline = job.job_payload?.attributes?.putaway_expiry_timestamp;
  return {
    job_id: job.job_id,
    job_type: job.job_type,
    job_state: job.job_state,
    store_id: job.store_id,
    contains_perishable_items: job.contains_perishable_items,
    supplier_name: job.supplier_name,
    inwarding_type: job.inwarding_type,
    job_meta: { finance_details: job.job_meta?.finance_details ?? {} },
    created_at_time: job.created_at_time,
    job_payload: job.job_payload,
    version: job.version,
    reference_id: job.reference_id,
    ...(deadline && { pr_expiry_timer: getTimeLeft(deadline) }),
  };
}

/** Jobs that say the same as before keep their records. */
export function transformLoaderJobs(
  jobs: readonly ServerJob[],
  held: Pick<JobsState, 'jobIds' | 'jobHashMap'> = jobsInitState,
): Pick<JobsState, 'jobIds' | 'jobHashMap'> {
  const known = Object.values(held.jobHashMap);
  const records = keepUnchangedRecords(known, jobs.map(toLoaderJob), (job) => job.job_id);
  const isSame =
    records.length === known.length && records.every((job) => held.jobHashMap[job.job_id] === job);
  return {
    jobIds: keepUnchangedRecords(held.jobIds, sortJobsIds(jobs), (id) => id),
    jobHashMap: isSame ? held.jobHashMap : Object.fromEntries(records.map((job) => [job.job_id, job])),
  };
}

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

export default createReducer(jobsInitState, (builder) =>
  builder
    // Nothing is known of the next pod until its configuration arrives.
    .addCase(ActionTypes.CLEAR_ALL, () => ({ ...jobsInitState, PRUploadConfig: {} }))
    .addCase(setJobsetchInProgressLoader, (state, { payload }) => {
      state.jobsFetchProgressLoader = payload.jobsFetchProgressLoader;
    })
    .addCase(addJobs, (state, { payload }) => {
      Object.assign(state, transformLoaderJobs(payload.jobs, original(state)));
      state.jobsFetchProgressLoader = false;
    })
    .addCase(removeJob, (state, { payload }) => {
      state.jobIds = state.jobIds.filter((id) => id !== payload);
      delete state.jobHashMap[payload];
    })
    .addCase(addJobFlowConfig, (state, { payload }) => {
      state.PRUploadConfig = payload.PRUploadConfig;
    })
    .addCase(setIsPRAttestedForGRNJob, (state, { payload: { jobId, isPRAttested } }) => {
      if (!jobId) return;
      const entry = state.PRUploadMetadata[jobId] ?? { attestedPRImages: [], attestedPRLinks: [] };
      state.PRUploadMetadata[jobId] = { ...entry, isPRAttested };
    })
    // Photos and links are kept only for a job whose return was attested.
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
      if (jobDetails) state.PRUploadSelectedJobDetails = jobDetails;
    }),
);
