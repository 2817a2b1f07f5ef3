import { useCallback } from 'react';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { TEXTS } from '@/core/texts/texts';
import type { ReviewOrder } from '../types';
import { ReviewCard } from './ReviewCard';
import { ReviewQueue } from './ReviewQueue';
import { useReviewQueue } from './useReviewQueue';

/** The orders whose pickers want to leave out a bag. */
export function PackagingReviewsScreen() {
  const queue = useReviewQueue(ReviewIssueType.REMOVE_PACKAGING_BAG);
  const { navigate } = useNavigationWrapper();
  const openOrder = useCallback(
    // A review may lack its order's id. `undefined` would find the first such review, '' finds none.
    ({ orderDetails: { id, orderId } }: ReviewOrder) =>
      navigate(ScreenNames.PACKAGING_CONFIRM_REJECT_SCREEN, { itemId: id, orderJobId: orderId ?? '' }),
    [navigate],
  );
  const renderOrder = useCallback(
    ({ item }: { item: ReviewOrder }) => (
      <ReviewCard
        hideStatus
        label={TEXTS.PACKAGING_REVIEWS_FLOW.PACKAGING_REMOVAL}
        onPress={openOrder}
        order={item}
      />
    ),
    [openOrder],
  );
  return (
    <ReviewQueue
      isRefreshing={queue.isRefreshing}
      isWaiting={queue.isWaiting}
      orders={queue.orders}
      refresh={queue.refresh}
      renderOrder={renderOrder}
      sectionTitle={TEXTS.TASKS_TO_DO}
      title={TEXTS.PACKAGING_REVIEWS_FLOW.TITLE}
      tryAgain={queue.tryAgain}
    />
  );
}
