import { useState } from 'react';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { ObjectNames } from '../analytics';
import { INWARDING_ERROR_TEXTS } from '../texts';
import { useInwardingLoaderViewModel } from '../useInwardingLoaderViewModel';
import type { createManagerEvents } from './managerEvents';

type Query = Parameters<ReturnType<typeof useInwardingLoaderViewModel>['fetchTaskList']>[0];

interface ListFetch {
  /** Coming back to the screen fetches nothing again: the list in the state is kept up to date. */
  isKept?: boolean;
  query: Omit<Query, 'onSuccess' | 'onError' | 'shouldClearSummary'>;
  /** Empties the job's counts at each visit, before they are fetched. */
  clearsSummary?: boolean;
  failureText: string;
  events: ReturnType<typeof createManagerEvents>;
  getDetails: (isPulled: boolean) => object;
  monitored: object;
}

/**
 * Fetches what a manager's screen shows of a job. `shouldShowPageLoader` is true meanwhile, but not after a
 * pull, when the list shows its own spinner, nor while a failed fetch repeats by itself.
 */
export function useTaskListFetch({
  isKept,
  query,
  clearsSummary = false,
  failureText,
  events,
  getDetails,
  monitored,
}: ListFetch) {
  const { fetchTaskList } = useInwardingLoaderViewModel();
  const [hasAnswer, setHasAnswer] = useState(false);

  const { fetch, isLoading, isRefreshing, hasFailed } = useFetchOnFocus(
    (live, reason) => {
      const details = getDetails(reason === 'refresh');
      const isPoll = reason === 'poll';
      const tellFailure = events.tellFailure(INWARDING_ERROR_TEXTS.FAILED_TO_FETCH_TASK_SUMMARY, {
        eventName: NR_EVENT_NAMES.FETCH_TASK_LIST_FAILURE,
        data: monitored,
        objectName: ObjectNames.FETCH_LIST_ERROR,
        details,
      });
      return fetchTaskList({
        ...query,
        shouldClearSummary: clearsSummary && reason === 'visit',
        onSuccess: live(() => {
          setHasAnswer(true);
          events.logImpression(ObjectNames.FETCH_LIST_SUCCESS, details);
        }),
        onError: isPoll ? undefined : live(tellFailure),
        isPoll,
      });
    },
    { subject: query.jobId, hasRetry: true, isKept },
  );

  return {
    fetch,
    hasAnswer,
    errorMsg: hasFailed ? failureText : '',
    isTaskListBeingRefreshed: isRefreshing,
    shouldShowPageLoader: isLoading && !isRefreshing,
  };
}
