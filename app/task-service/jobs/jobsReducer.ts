import { createAction, createReducer, original } from '@reduxjs/toolkit';
import type { PRUploadConfig } from '@/core/config/podConfigTypes';
import { ActionTypes } from '@/core/store/actionTypes';
import { getTimeLeft } from '@/core/utils/dateUtils';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import { sortJobsIds } from '../tasks/sortRules';
import { ActionTypesV2 } from './jobActionTypes';
import type { LoaderJob, ServerJob } from './jobTypes';

export interface JobsState {
  jobsFetchProgressLoader: boolean;
  /** In display order. */
  jobIds: string[];
  jobHashMap: Readonly<Record<string, LoaderJob>>;
  PRUploadConfig: PRUploadConfig;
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
};

export const setJobsetchInProgressLoader = createAction(
  ActionTypes.SET_JOBS_FETCH_IN_PROGRESS_LOADER,
  (jobsFetchProgressLoader: boolean) => ({ payload: { jobsFetchProgressLoader } }),
);
export const addJobs = createAction(ActionTypes.ADD_JOBS, (jobs: ServerJob[]) => ({ payload: { jobs } }));
/** Takes a completed job off the list before a new list has come. */
export const removeJob = createAction<string>('REMOVE_JOB');
export const addJobFlowConfig = createAction<Pick<JobsState, 'PRUploadConfig'>>(
  ActionTypesV2.ADD_JOB_FLOW_CONFIG,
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

/** Unchanged jobs keep their record objects, so that their cards are not drawn again. */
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

export default createReducer(jobsInitState, (builder) =>
  builder
    // The next login may be in another store, whose settings are unknown until its configuration arrives.
    .addCase(ActionTypes.CLEAR_ALL, (state) => {
      Object.assign(state, { ...jobsInitState, PRUploadConfig: {} });
    })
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
    }),
);
