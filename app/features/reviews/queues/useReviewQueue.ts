import { useCallback, useLayoutEffect, useState } from 'react';
import { JOBS_POLLING_INTERVAL } from '@/core/config/timings';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { usePoll } from '@/core/requests/usePoll';
import { usePullToRefresh } from '@/core/requests/usePullToRefresh';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import type { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { addItemReviews } from '../itemReviewsReducer';
import { getItemReviews } from '../reviewsService';

/** One of the manager's queues, kept up to date while its screen is seen. */
export function useReviewQueue(issueType?: ReviewIssueType) {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const orders = useSelectorWrapper(({ ItemReviewsFlow }) => ItemReviewsFlow.items);
  const [isLoaded, setIsLoaded] = useState(false);
  // Later fetches leave an empty page alone.
  const isWaiting = useSelectorWrapper(
    ({ ItemReviewsFlow: flow }) =>
      !isLoaded && flow.itemReviewFetchInProgressLoader && flow.items.length === 0,
  );

  const fetchQueue = useCallback(async () => {
    if (!tid) return;
    await dispatch(getItemReviews(tid, issueType));
    setIsLoaded(true);
  }, [dispatch, tid, issueType]);

  // Before anything is drawn: the list may still hold another queue.
  useLayoutEffect(() => {
    if (!isFocused) return;
    dispatch(addItemReviews());
    setIsLoaded(false);
    fetchQueue();
  }, [dispatch, isFocused, fetchQueue]);

  usePoll(fetchQueue, isFocused && JOBS_POLLING_INTERVAL);

  const { isRefreshing, refresh } = usePullToRefresh(fetchQueue);

  return { tid, orders, isLoaded, isWaiting, isRefreshing, refresh, fetchQueue };
}
