import { useState } from 'react';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import type { ReviewOrder, ReviewOrderDetails } from './types';

/**
 * The order that a screen decides on, and a way to change the screen's copy of it. A newly fetched order
 * replaces the copy. If a fetch lacks the order, others have decided on it, and nothing in it is pending.
 */
export function useReviewOrder<Key extends 'id' | 'orderId'>(key: Key, value: ReviewOrderDetails[Key]) {
  const isFocused = useIsFocusedWrapper();
  const stored = useSelectorWrapper(({ ItemReviewsFlow }) =>
    ItemReviewsFlow.items.find(({ orderDetails }) => orderDetails[key] === value),
  );
  const [taken, setTaken] = useState<ReviewOrder>();
  const [order, setOrder] = useState<ReviewOrder>();
  if (isFocused && stored !== taken) {
    setTaken(stored);
    setOrder(stored ?? (order && { ...order, skus: [], packagingSkus: [] }));
  }
  return [order, setOrder] as const;
}
