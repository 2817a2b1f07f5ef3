import { useState } from 'react';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import type { ApiResponse } from '@/core/network/networkTypes';
import { useRequest } from '@/core/requests/useRequest';
import { ObjectNames } from '../analytics';
import { INWARDING_ERROR_TEXTS } from '../inwardingErrorTexts';
import { useInwardingLoaderViewModel } from '../useInwardingLoaderViewModel';
import type { createManagerEvents } from './managerEvents';

type Query = Parameters<ReturnType<typeof useInwardingLoaderViewModel>['fetchTaskList']>[0];

/** A first look fills the page with a loader, a pull shows its own spinner, and a change is followed up silently. */
type Occasion = 'page' | 'pull' | 'change';

interface ListFetch {
  query: Omit<Query, 'onSuccess' | 'onError' | 'shouldClearSummary'>;
  /** Empties the job's counts before a full page is fetched. */
  clearsSummary?: boolean;
  failureText: string;
  events: ReturnType<typeof createManagerEvents>;
  getDetails: (isPulled: boolean) => object;
  monitored: object;
}

/** Fetches what a manager's screen shows of a job. */
export function useTaskListFetch({
  query,
  clearsSummary = false,
  failureText,
  events,
  getDetails,
  monitored,
}: ListFetch) {
  const { fetchTaskList } = useInwardingLoaderViewModel();
  const [occasion, setOccasion] = useState<Occasion>('page');
  const [hasAnswer, setHasAnswer] = useState(false);
  const [errorMsg, setErrorMsg] = useState('');

  const { run, isLoading, hasEnded } = useRequest(
    (live, wanted: Occasion) => {
      const isPulled = wanted === 'pull';
      setOccasion(wanted);
      return fetchTaskList({
        ...query,
        shouldClearSummary: clearsSummary && wanted === 'page',
        onSuccess: live(() => {
          setErrorMsg('');
          setHasAnswer(true);
          events.logImpression(ObjectNames.FETCH_LIST_SUCCESS, getDetails(isPulled));
        }),
        onError: live((message: string, { error }: ApiResponse) => {
          setErrorMsg(failureText);
          events.tellFailure(
            { message, error, fallback: INWARDING_ERROR_TEXTS.FAILED_TO_FETCH_TASK_SUMMARY },
            {
              eventName: NR_EVENT_NAMES.FETCH_TASK_LIST_FAILURE,
              data: monitored,
              objectName: ObjectNames.FETCH_LIST_ERROR,
              details: getDetails(isPulled),
            },
          );
        }),
      });
    },
    { subject: query.jobId, latest: true },
  );

  return {
    fetch: run,
    hasAnswer,
    errorMsg: hasEnded && !hasAnswer ? failureText : errorMsg,
    isTaskListBeingRefreshed: isLoading && occasion === 'pull',
    shouldShowPageLoader: occasion === 'page' && (isLoading || !hasEnded),
  };
}
