import { getQueryParamsAsUrl } from '@/core/network/address';
import { GET_LOADER_JOBS, ServiceURL } from '@/core/network/endpoints';
import { NetworkModule, sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { getTidHeaders } from '@/core/network/requestHeaders';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { ActionTypes } from '@/core/store/actionTypes';
import type { AppThunk } from '@/core/store/store';
import type { JobsAction } from './jobsReducer';
import type { ServerJob } from './jobTypes';
import { IFilterTagKey, JobType } from './taskVocabulary';

export const setJobsetchInProgressLoader = (jobsFetchProgressLoader: boolean): JobsAction => ({
  type: ActionTypes.SET_JOBS_FETCH_IN_PROGRESS_LOADER,
  payload: { jobsFetchProgressLoader },
});

const addJobs = (jobs: ServerJob[]): JobsAction => ({ type: ActionTypes.ADD_JOBS, payload: { jobs } });

const QUERY = getQueryParamsAsUrl({
  jobType: JobType.JOB_TYPE_INWARDING,
  filterByTags: JSON.stringify({ [IFilterTagKey.TAG_KEY_INCLUDE_GAMMA_JOBS]: 'true' }),
});

const answers = createAnswerOrder();

/** Fetches the store's jobs. A failure shows nothing, and the list stays; nor does a poll show that it runs. */
export const getJobsForLoader =
  (tid: string, isPoll = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = answers.begin();
    const end = () => {
      dispatch(setJobsetchInProgressLoader(false));
    };
    if (!isPoll) dispatch(setJobsetchInProgressLoader(true));
    const response = await sendRequest<ServerJob[]>({
      host: ServiceURL.SCM_API_GATEWAY,
      url: `${GET_LOADER_JOBS}${QUERY}`,
      method: HTTPMethod.GET,
      headers: getTidHeaders(tid),
    });
    NetworkModule.handleAPIResponse({
      response,
      dispatch,
      callbackFn: ({ data }) => {
        // Cycle counts have a list of their own.
        if (data && isNewest()) {
          dispatch(addJobs(data.filter((job) => job.job_type !== JobType.JOB_TYPE_CYCLE_COUNT)));
        } else end();
      },
      errCallback: end,
    });
  };
