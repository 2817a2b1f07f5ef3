import { useLayoutEffect } from 'react';
import { JOBS_POLLING_INTERVAL } from '@/core/config/timings';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { usePullToRefresh } from '@/core/requests/usePullToRefresh';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import type { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { addItemReviews } from '../itemReviewsReducer';
import { getItemReviews } from '../reviewsService';

/** One of the manager's queues, kept up to date while its screen is seen. */
export function useReviewQueue(issueType?: ReviewIssueType) {
  const dispatch = useDispatchWrapper();
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const orders = useSelectorWrapper(({ ItemReviewsFlow }) => ItemReviewsFlow.items);

  const { isFocused, isLoading, tryAgain, fetch } = useFetchOnFocus(
    async () => (tid ? dispatch(getItemReviews(tid, issueType)) : null),
    { subject: tid, pollEvery: JOBS_POLLING_INTERVAL },
  );

  // Empties the list before anything is drawn, since it may still hold another queue.
  useLayoutEffect(() => {
    if (isFocused) dispatch(addItemReviews());
  }, [dispatch, isFocused]);

  const { isRefreshing, refresh } = usePullToRefresh(fetch);

  return {
    tid,
    orders,
    isWaiting: isLoading && orders.length === 0,
    tryAgain,
    isRefreshing,
    refresh,
    fetchQueue: fetch,
  };
}
