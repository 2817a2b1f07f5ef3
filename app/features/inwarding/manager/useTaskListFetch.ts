import { useState } from 'react';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import type { FetchReason } from '@/core/requests/useFetchOnFocus';
import { useRequest } from '@/core/requests/useRequest';
import { INWARDING_ERROR_TEXTS } from '@/task-service/tasks/inwardingErrorTexts';
import { ObjectNames } from '../analytics';
import { useInwardingLoaderViewModel } from '../useInwardingLoaderViewModel';
import type { createManagerEvents } from './managerEvents';

type Query = Parameters<ReturnType<typeof useInwardingLoaderViewModel>['fetchTaskList']>[0];

interface ListFetch {
  query: Omit<Query, 'onSuccess' | 'onError' | 'shouldClearSummary'>;
  /** Empties the job's counts before a full page is fetched. */
  clearsSummary?: boolean;
  failureText: string;
  events: ReturnType<typeof createManagerEvents>;
  getDetails: (isPulled: boolean) => object;
  monitored: object;
}

/**
 * Fetches what a manager's screen shows of a job: a visit fills the page with a loader, a refresh shows its own
 * spinner, and a change is followed up silently.
 */
export function useTaskListFetch({
  query,
  clearsSummary = false,
  failureText,
  events,
  getDetails,
  monitored,
}: ListFetch) {
  const { fetchTaskList } = useInwardingLoaderViewModel();
  const [reason, setReason] = useState<FetchReason>('visit');
  const [hasAnswer, setHasAnswer] = useState(false);
  const [errorMsg, setErrorMsg] = useState('');

  const { run, isLoading, hasEnded } = useRequest(
    (live, wanted: FetchReason) => {
      const details = getDetails(wanted === 'refresh');
      const tellFailure = events.tellFailure(INWARDING_ERROR_TEXTS.FAILED_TO_FETCH_TASK_SUMMARY, {
        eventName: NR_EVENT_NAMES.FETCH_TASK_LIST_FAILURE,
        data: monitored,
        objectName: ObjectNames.FETCH_LIST_ERROR,
        details,
      });
      setReason(wanted);
      return fetchTaskList({
        ...query,
        shouldClearSummary: clearsSummary && wanted === 'visit',
        onSuccess: live(() => {
          setErrorMsg('');
          setHasAnswer(true);
          events.logImpression(ObjectNames.FETCH_LIST_SUCCESS, details);
        }),
        onError: live((message, answer) => {
          setErrorMsg(failureText);
          tellFailure(message, answer);
        }),
      });
    },
    { subject: query.jobId, latest: true },
  );

  return {
    fetch: run,
    hasAnswer,
    errorMsg: hasEnded && !hasAnswer ? failureText : errorMsg,
    isTaskListBeingRefreshed: isLoading && reason === 'refresh',
    shouldShowPageLoader: reason === 'visit' && (isLoading || !hasEnded),
  };
}
