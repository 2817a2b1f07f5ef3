import { useCallback, useEffect, useMemo, useState } from 'react';
import { TASKS_PUTAWAY_POLLING_INTERVAL } from '@/core/config/timings';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { navigateScreen, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { usePullToRefresh } from '@/core/requests/usePullToRefresh';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import {
  getTasksForInwardingByJobId,
  getTasksInProgressByJobId,
} from '@/task-service/tasks/ongoingTaskService';
import type { PutAwaySize } from '@/task-service/tasks/taskRules';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { JobType, TaskType } from '@/task-service/tasks/taskVocabulary';
import { createGeneralEvents } from '../putAwayEvents';
import { NO_SCAN_OUTCOME, type ScanOutcome } from '../types';
import { LoaderHomeScreenHelper } from './loaderHomeScreenHelper';

const events = createGeneralEvents(Screens.LOADING_HOME_SCREEN);

const openPutAway = (size: PutAwaySize) => navigateScreen(ScreenNames.PUTAWAY, size);

function logFailure({ task_id: taskId, job_id: jobId }: LoaderTask, message?: string) {
  LoggerUtil.logEventBreadcrumbs({ taskId, jobId });
  LoggerUtil.logErrorMessage(message);
}

export function useLoaderHomeController() {
  const dispatch = useDispatchWrapper();
  const { jobId = '' } = useRouteWrapper<typeof ScreenNames.LOADER_HOMESCREEN>().params;
  const { user, tid } = useSelectorWrapper(({ Auth }) => Auth);
  const ongoingTask = useSelectorWrapper(({ Loader }) => Loader.ongoingTask);
  const itemCount = useSelectorWrapper(({ Loader }) => Loader.scannedItems.length);
  const knownTasks = useSelectorWrapper(({ Loader }) => Loader.tasks);
  // Until the first answer the state may still hold another job's tasks.
  const tasks = useMemo(() => knownTasks.filter((task) => task.job_id === jobId), [knownTasks, jobId]);

  const [isScanning, setScanning] = useState(true);
  const [outcome, setOutcome] = useState<ScanOutcome>(NO_SCAN_OUTCOME);

  // The list leaves out the task in hand, so it is fetched anew when that changes.
  const subject = `${tid} ${jobId} ${ongoingTask?.task_id}`;
  const { isFocused, ...list } = useFetchOnFocus(
    async () =>
      tid && jobId ? dispatch(getTasksForInwardingByJobId(tid, jobId, JobType.JOB_TYPE_PUT_AWAY)) : null,
    { subject, pollEvery: TASKS_PUTAWAY_POLLING_INTERVAL },
  );
  const inHand = useFetchOnFocus(
    async () => (tid && jobId ? dispatch(getTasksInProgressByJobId(tid, jobId, false)) : null),
    { subject },
  );
  const { isRefreshing, refresh } = usePullToRefresh(() => {
    list.fetch();
    inHand.fetch();
  });

  useEffect(() => {
    if (!isFocused || !user) return;
    events.logImpression(ObjectNames['LOADING-TASKS-VIEW'], { ongoingTask, upcomingTasks: tasks.length });
  }, [isFocused, user, ongoingTask, tasks]);

  const resume = useCallback(
    (taskType: TaskType, totalUnits?: number | null) => {
      if (taskType === TaskType.TASK_TYPE_PUT_AWAY) openPutAway({ itemCount, totalUnit: totalUnits ?? 0 });
    },
    [itemCount],
  );

  const preview = useCallback(
    (taskId: string) => {
      const task = tasks.find(({ task_id }) => task_id === taskId);
      if (task?.task_type !== TaskType.TASK_TYPE_PUT_AWAY) return;
      events.logClick(ObjectNames['LOADING-TASKS-VIEW'], task);
      navigateScreen(ScreenNames.START_PUTAWAY_SCREEN, { taskId, totalUnit: task.total_units ?? 0 });
    },
    [tasks],
  );

  const assignment = useRequest(
    (live, task: LoaderTask) =>
      LoaderHomeScreenHelper.assignPutawayTask(
        tid,
        task,
        jobId,
        live(setScanning),
        live(setOutcome),
        dispatch,
        logFailure,
        live(openPutAway),
      ),
    { subject: jobId },
  );

  const scan = useRequest(
    (live, text: string) =>
      LoaderHomeScreenHelper.onBarcodeScan(
        text,
        tid,
        ongoingTask,
        tasks,
        resume,
        live(setScanning),
        live(setOutcome),
        live(assignment.run),
      ),
    { subject: jobId },
  );

  const closeOutcome = useCallback(() => {
    setOutcome(NO_SCAN_OUTCOME);
    setScanning(true);
  }, []);

  const chooseTask = (taskId: string) => {
    const task = outcome.variant.find(({ task_id }) => task_id === taskId);
    if (task) assignment.run(task);
    closeOutcome();
  };

  return {
    isWaiting: list.isLoading && !ongoingTask && tasks.length === 0,
    tryAgain: list.tryAgain,
    isBusy: assignment.isLoading || scan.isLoading,
    isScanning: isScanning && isFocused,
    ongoingTask,
    tasks,
    isRefreshing,
    refresh,
    scan: scan.run,
    resume,
    preview,
    outcome,
    closeOutcome,
    chooseTask,
  };
}
