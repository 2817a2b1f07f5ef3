import { useCallback, useEffect, useState } from 'react';
import { JOBS_POLLING_INTERVAL } from '@/core/config/timings';
import { LOAD_TIME_PAGES, useCaptureNativePageLoadTime } from '@/core/logging/monitorEvents';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { usePullToRefresh } from '@/core/requests/usePullToRefresh';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { isManagerRole } from '@/core/utils/commonUtils';
import { useInterval } from '@/core/utils/timerHooks';
import { getItemReviewsCount } from '@/orders/jobs/reviewCountService';
import { getJobsForLoader } from '@/task-service/jobs/jobListService';
import { getTasksInProgress, leaveJob } from '@/task-service/tasks/ongoingTaskService';
import { openJob } from './openJob';

const SPINNER_MS = 1000;

export function useLoaderJobsController() {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const storeId = useSelectorWrapper(({ Auth }) => Auth.storeId);
  const isManager = useSelectorWrapper(({ Auth }) => isManagerRole(Auth.userRole));
  const jobIds = useSelectorWrapper(({ Jobs }) => Jobs.jobIds);
  const isFetching = useSelectorWrapper(({ Jobs }) => Jobs.jobsFetchProgressLoader && !Jobs.jobIds.length);
  const ongoingTask = useSelectorWrapper(({ Loader }) => Loader.allOngoingTasks[0]);
  const isCycleCountEnabled = useSelectorWrapper(({ CycleCount }) => CycleCount.isCycleCountEnabled);
  const [isLoaded, setIsLoaded] = useState(false);
  useCaptureNativePageLoadTime(LOAD_TIME_PAGES.HOME, !isLoaded);

  const isReady = isFocused && tid !== '' && storeId !== '';
  const fetchAll = useCallback(
    async (isPoll: boolean) => {
      if (isManager) dispatch(getItemReviewsCount(tid));
      await dispatch(getJobsForLoader(tid, isPoll));
      setIsLoaded(true);
    },
    [dispatch, tid, isManager],
  );

  // A count in hand is left out until the pod's configuration has come and allows it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: so the tasks are then asked for again
  useEffect(() => {
    if (!isFocused || !tid) return;
    dispatch(leaveJob());
    dispatch(getTasksInProgress(tid));
  }, [dispatch, isFocused, tid, isCycleCountEnabled]);

  const ongoingTaskId = ongoingTask?.task_id;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the jobs differ with the store and the task in hand
  useEffect(() => {
    if (isReady) fetchAll(false);
  }, [isReady, fetchAll, storeId, ongoingTaskId]);

  useInterval(() => fetchAll(true), isReady && JOBS_POLLING_INTERVAL);

  const { isRefreshing, refresh } = usePullToRefresh(() => {
    if (!tid || !storeId) return;
    dispatch(getJobsForLoader(tid));
    dispatch(getTasksInProgress(tid));
  }, SPINNER_MS);

  return {
    jobIds,
    isWaiting: jobIds.length === 0 && (isFetching || (isReady && !isLoaded)),
    ongoingTask,
    isRefreshing,
    refresh,
    openJob: useCallback((jobId: string) => dispatch(openJob(jobId)), [dispatch]),
  };
}
