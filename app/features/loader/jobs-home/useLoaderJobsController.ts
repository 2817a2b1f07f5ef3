import { useCallback } from 'react';
import { JOBS_POLLING_INTERVAL } from '@/core/config/timings';
import { LOAD_TIME_PAGES, useCaptureNativePageLoadTime } from '@/core/logging/monitorEvents';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { usePullToRefresh } from '@/core/requests/usePullToRefresh';
import { isManagerRole } from '@/core/session/userRules';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { getTasksInProgress, isCountingOff, leaveJob } from '@/task-service/tasks/ongoingTaskService';
import { getItemReviewsCount } from './fetchItemReviewsCount';
import { getJobsForLoader } from './jobListService';
import { openJob } from './openJob';

const SPINNER_MS = 1000;

export function useLoaderJobsController() {
  const dispatch = useDispatchWrapper();
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const storeId = useSelectorWrapper(({ Auth }) => Auth.storeId);
  const isManager = useSelectorWrapper(({ Auth }) => isManagerRole(Auth.userRole));
  const jobIds = useSelectorWrapper(({ Jobs }) => Jobs.jobIds);
  const isFetching = useSelectorWrapper(({ Jobs }) => Jobs.jobsFetchProgressLoader && !Jobs.jobIds.length);
  const ongoingTask = useSelectorWrapper(({ Loader }) => Loader.allOngoingTasks[0]);
  const isWithoutCounts = useSelectorWrapper(isCountingOff);

  const inHand = useFetchOnFocus(
    async (_live, reason) => {
      if (!tid) return null;
      if (reason === 'visit') dispatch(leaveJob());
      return dispatch(getTasksInProgress(tid, undefined, reason === 'poll'));
    },
    // Polled, as somebody else may get the task. No other job opens while it seems to be in hand.
    { subject: `${tid} ${isWithoutCounts}`, pollEvery: ongoingTask && JOBS_POLLING_INTERVAL },
  );
  const jobs = useFetchOnFocus(
    async (_live, reason) => {
      if (!tid || !storeId) return null;
      if (isManager && reason !== 'refresh') dispatch(getItemReviewsCount(tid));
      return dispatch(getJobsForLoader(tid, reason === 'poll'));
    },
    // A task that was begun or ended may have changed the jobs.
    { subject: `${tid} ${storeId} ${ongoingTask?.task_id}`, pollEvery: JOBS_POLLING_INTERVAL },
  );
  useCaptureNativePageLoadTime(LOAD_TIME_PAGES.HOME);

  const { isRefreshing, refresh } = usePullToRefresh(() => {
    jobs.fetch();
    inHand.fetch();
  }, SPINNER_MS);

  return {
    jobIds,
    isWaiting: jobIds.length === 0 && (isFetching || jobs.isFirst),
    tryAgain: jobs.tryAgain,
    ongoingTask,
    isRefreshing,
    refresh,
    openJob: useCallback((jobId: string) => dispatch(openJob(jobId)), [dispatch]),
  };
}
