import { useCallback } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { LOAD_TIME_PAGES, useCaptureNativePageLoadTime } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { type ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import { updateItemsWithReviewStatus } from '../itemReviewsReducer';
import { updateReviewOrderAPI } from '../reviewDecisionService';
import type { ReviewOrder } from '../types';
import { useReviewQueue } from './useReviewQueue';

const recordDecision = (orderId: string, decision: ReviewState, msg: 'success' | 'failure') =>
  createScreenEvents(ScreenNamesForInstrumentation.IMAGE_UPLOAD, orderId).logClick(
    ObjectNames.REPORT_ISSUE_APPROVAL,
    { approval: decision === ReviewState.APPROVED, msg },
  );

export function useItemReviewsController(issueType?: ReviewIssueType) {
  const dispatch = useDispatchWrapper();
  const { navigate } = useNavigationWrapper();
  const { tid, fetchQueue, ...queue } = useReviewQueue(issueType);
  useCaptureNativePageLoadTime(LOAD_TIME_PAGES.ITEM_REVIEW_HOME);

  const openOrder = useCallback(
    ({ orderDetails: { id, orderId } }: ReviewOrder) =>
      navigate(ScreenNames.PICK_ITEM_FOR_REVIEW_SCREEN, { id, tid, orderJobId: orderId ?? '' }),
    [navigate, tid],
  );

  const { run: decide, isLoading: isDeciding } = useRequest(
    (live, order: ReviewOrder, decision: ReviewState) => {
      const { orderId } = order.orderDetails;
      // All queues share one list in the state. If the manager looks at another queue when the answer comes,
      // `live` keeps the answer back until he returns.
      const showDecided = live((decidedId: string) => {
        dispatch(updateItemsWithReviewStatus(decidedId));
        fetchQueue();
      });
      return updateReviewOrderAPI(
        order,
        decision,
        tid,
        dispatch,
        ({ data }) => {
          showDecided(data?.orderDetails?.orderId ?? orderId);
          recordDecision(orderId, decision, 'success');
        },
        () => recordDecision(orderId, decision, 'failure'),
      );
    },
  );

  return { ...queue, openOrder, decide, isDeciding };
}
