import { useState } from 'react';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { EMPTY_STRING } from '@/core/texts/texts';
import { checkIfAllTaskCompleted, checkIfAnyPartialTaskCompleted } from '../rtvRules';
import { RTV_ERROR_TEXTS } from '../texts';
import type { RTVJobTaskList, RTVLocationGroup } from '../types';
import { useRTVViewModel } from '../useRTVViewModel';
import { useOpenJob, useTaskEvents } from './useTaskEvents';

interface TaskList {
  isError: boolean;
  errorMsg: string;
  data: RTVJobTaskList['data'] | null;
}

const NO_ANSWER_YET: TaskList = { isError: false, errorMsg: EMPTY_STRING, data: null };
const NO_LOCATIONS: RTVLocationGroup[] = [];

/** The tasks of the open job, fetched again whenever the worker comes back to them. */
export function useJobTasks() {
  const { jobId } = useOpenJob();
  const { getRTVTaskByJobId } = useRTVViewModel();
  const { reportFailure } = useTaskEvents();
  const [list, setList] = useState(NO_ANSWER_YET);

  const { isFocused, isLoading, fetch } = useFetchOnFocus(
    (live, reason) =>
      getRTVTaskByJobId(
        jobId,
        live(({ data }) => setList({ ...NO_ANSWER_YET, data })),
        live((message) => {
          if (reason === 'poll') return;
          const errorMsg = message || RTV_ERROR_TEXTS.FAILED_TO_GET_TASKS;
          setList({ isError: true, errorMsg, data: null });
          reportFailure(NR_EVENT_NAMES.RTV_FETCH_TASK_LIST_FAILURE, errorMsg);
        }),
      ),
    { subject: jobId, hasRetry: true },
  );

  const locations = list.data?.locations ?? NO_LOCATIONS;
  return {
    isFocused,
    locations,
    fetchTaskByJobId: fetch,
    areTasksAvailable: locations.length > 0,
    tasksForJobIdState: {
      ...list,
      isLoading,
      showCompleteCTA: checkIfAnyPartialTaskCompleted(locations),
      showAllCompletedLabelText: checkIfAllTaskCompleted(locations),
    },
  };
}
