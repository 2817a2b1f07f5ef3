import { getQueryParamsAsUrl } from '@/core/network/address';
import { GET_LOADER_JOBS } from '@/core/network/endpoints';
import { getTidHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer, type RequestOutcome } from '@/core/requests/deliverAnswer';
import { createLoadingFlag } from '@/core/requests/loadingFlag';
import type { AppThunk } from '@/core/store/store';
import { addJobs, setJobsetchInProgressLoader } from '@/task-service/jobs/jobsReducer';
import type { ServerJob } from '@/task-service/jobs/jobTypes';
import { jobListAnswers } from '@/task-service/tasks/taskAnswerOrder';
import { getFromTaskService } from '@/task-service/tasks/taskServiceRequest';
import { IFilterTagKey, JobType } from '@/task-service/tasks/taskVocabulary';

const QUERY = getQueryParamsAsUrl({
  jobType: JobType.JOB_TYPE_INWARDING,
  filterByTags: JSON.stringify({ [IFilterTagKey.TAG_KEY_INCLUDE_GAMMA_JOBS]: 'true' }),
});

const whileFetching = createLoadingFlag();

/** Fetches the store's jobs. After a failure the known list stays, silently. A poll shows no spinner. */
export const getJobsForLoader =
  (tid: string, isPoll = false): AppThunk<Promise<RequestOutcome>> =>
  async (dispatch) => {
    const isNewest = jobListAnswers.begin();
    const request = getFromTaskService<ServerJob[]>(`${GET_LOADER_JOBS}${QUERY}`, getTidHeaders(tid), {
      retry: false,
    });
    const fetched = deliverAnswer(request, {
      dispatch,
      onSuccess: ({ data }) => {
        if (!data || !isNewest()) return;
        // Cycle counts have a list of their own.
        dispatch(addJobs(data.filter((job) => job.job_type !== JobType.JOB_TYPE_CYCLE_COUNT)));
      },
    });
    return isPoll ? fetched : whileFetching((isOn) => dispatch(setJobsetchInProgressLoader(isOn)), fetched);
  };
