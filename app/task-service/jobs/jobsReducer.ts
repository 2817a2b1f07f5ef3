import type { PRUploadConfig } from '@/core/config/podConfigTypes';
import { ActionTypes } from '@/core/store/actionTypes';
import { getTimeLeft } from '@/core/utils/dateUtils';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import { sortJobsIds } from '../tasks/sortRules';
import { extractActiveInvoiceDetails } from './invoiceRules';
import { ActionTypesV2 } from './jobActionTypes';
import type { JobInvoice, LoaderJob, PRUploadInvoiceDetails, PRUploadMetadata, ServerJob } from './jobTypes';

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

export type JobsAction =
  | { type: typeof ActionTypes.CLEAR_ALL }
  | {
      type: typeof ActionTypes.SET_JOBS_FETCH_IN_PROGRESS_LOADER;
      payload: { jobsFetchProgressLoader: boolean };
    }
  | { type: typeof ActionTypes.ADD_JOBS; payload: { jobs: ServerJob[] } }
  | { type: typeof ActionTypesV2.ADD_JOB_FLOW_CONFIG; payload: { PRUploadConfig: PRUploadConfig } }
  | { type: typeof ActionTypesV2.SET_IS_PR_ATTESTED; payload: { jobId: string; isPRAttested: boolean } }
  | { type: typeof ActionTypesV2.ADD_ATTESTED_PR_IMAGE; payload: { jobId: string; attestedPRImage: string } }
  | { type: typeof ActionTypesV2.ADD_ATTESTED_PR_LINK; payload: { jobId: string; attestedPRLink?: string } }
  | { type: typeof ActionTypesV2.REMOVE_ATTESTED_PR_IMAGES; payload: { jobId: string } }
  | { type: typeof ActionTypesV2.CLEAR_PR_UPLOAD_METADATA_BY_JOB_ID; payload: { jobId: string } }
  | {
      type: typeof ActionTypesV2.ADD_PR_UPLOAD_INVOICE_DETAILS;
      payload: {
        jobId: string;
        invoiceDetails?: JobInvoice[];
        invoiceStepperTitles?: string[];
        jobDetails?: Partial<ServerJob>;
      };
    }
  | { type: typeof ActionTypesV2.CLEAR_PR_UPLOAD_INVOICE_DETAILS; payload: { jobId: string } }
  | {
      type: typeof ActionTypesV2.UPDATE_PR_UPLOAD_INVOICE_DETAILS;
      payload: { jobId: string; isPRUploadSkipped?: boolean; jobDetails?: Partial<ServerJob> };
    };

function toLoaderJob(job: ServerJob): LoaderJob {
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

function without<Entry>(entries: ByJobId<Entry>, jobId: string): ByJobId<Entry> {
  if (!(jobId in entries)) return entries;
  const { [jobId]: _removed, ...others } = entries;
  return others;
}

/** Changes the record of a job that has one. */
function changeMetadata(
  state: JobsState,
  jobId: string,
  change: (entry: PRUploadMetadata) => Partial<PRUploadMetadata>,
): JobsState {
  const entry = state.PRUploadMetadata[jobId];
  if (!entry) return state;
  const changed = { ...entry, ...change(entry) };
  return { ...state, PRUploadMetadata: { ...state.PRUploadMetadata, [jobId]: changed } };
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

export default function Jobs(state: JobsState = jobsInitState, action: JobsAction): JobsState {
  switch (action.type) {
    case ActionTypes.CLEAR_ALL:
      // Nothing is known of the next pod until its configuration arrives.
      return { ...jobsInitState, PRUploadConfig: {} };
    case ActionTypes.SET_JOBS_FETCH_IN_PROGRESS_LOADER:
      return { ...state, jobsFetchProgressLoader: action.payload.jobsFetchProgressLoader };
    case ActionTypes.ADD_JOBS:
      return { ...state, ...transformLoaderJobs(action.payload.jobs, state), jobsFetchProgressLoader: false };
    case ActionTypesV2.ADD_JOB_FLOW_CONFIG:
      return { ...state, PRUploadConfig: action.payload.PRUploadConfig };
    case ActionTypesV2.SET_IS_PR_ATTESTED: {
      const { jobId, isPRAttested } = action.payload;
      if (!jobId) return state;
      const entry = state.PRUploadMetadata[jobId] ?? { attestedPRImages: [], attestedPRLinks: [] };
      return {
        ...state,
        PRUploadMetadata: { ...state.PRUploadMetadata, [jobId]: { ...entry, isPRAttested: !!isPRAttested } },
      };
    }
    case ActionTypesV2.ADD_ATTESTED_PR_IMAGE: {
      const { jobId, attestedPRImage } = action.payload;
      if (!attestedPRImage) return state;
      return changeMetadata(state, jobId, ({ attestedPRImages }) => ({
        attestedPRImages: [...attestedPRImages, attestedPRImage],
      }));
    }
    case ActionTypesV2.ADD_ATTESTED_PR_LINK: {
      const { jobId, attestedPRLink } = action.payload;
      if (!attestedPRLink) return state;
      return changeMetadata(state, jobId, ({ attestedPRLinks }) => ({
        attestedPRLinks: [...attestedPRLinks, attestedPRLink],
      }));
    }
    case ActionTypesV2.REMOVE_ATTESTED_PR_IMAGES:
      return changeMetadata(state, action.payload.jobId, () => ({ attestedPRImages: [] }));
    case ActionTypesV2.CLEAR_PR_UPLOAD_METADATA_BY_JOB_ID:
      return { ...state, PRUploadMetadata: without(state.PRUploadMetadata, action.payload.jobId) };
    case ActionTypesV2.ADD_PR_UPLOAD_INVOICE_DETAILS: {
      const { jobId, invoiceDetails = [], invoiceStepperTitles = [], jobDetails = {} } = action.payload;
      return {
        ...state,
        PRUploadInvoiceDetails: {
          ...state.PRUploadInvoiceDetails,
          [jobId]: { invoiceDetails, invoiceStepperTitles },
        },
        PRUploadSelectedJobDetails: jobDetails,
      };
    }
    case ActionTypesV2.CLEAR_PR_UPLOAD_INVOICE_DETAILS:
      return {
        ...state,
        PRUploadInvoiceDetails: without(state.PRUploadInvoiceDetails, action.payload.jobId),
        PRUploadSelectedJobDetails: {},
      };
    case ActionTypesV2.UPDATE_PR_UPLOAD_INVOICE_DETAILS: {
      const { jobId, isPRUploadSkipped, jobDetails } = action.payload;
      const details = state.PRUploadInvoiceDetails[jobId];
      return {
        ...state,
        ...(details && {
          PRUploadInvoiceDetails: {
            ...state.PRUploadInvoiceDetails,
            [jobId]: moveStepper(details, isPRUploadSkipped),
          },
        }),
        PRUploadSelectedJobDetails: jobDetails ?? state.PRUploadSelectedJobDetails,
      };
    }
    default:
      return state;
  }
}
