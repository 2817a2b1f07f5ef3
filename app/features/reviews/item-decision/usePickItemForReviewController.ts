import { useCallback, useEffect, useMemo } from 'react';
import {
  useIsFocusedWrapper,
  useNavigationWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { usePullToRefresh } from '@/core/requests/usePullToRefresh';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { addUpdateOngoingItemReviews, clearOngoingItemReviewState } from '../itemReviewsReducer';
import { getPendingSkus } from '../reviewRules';
import { getItemReviews } from '../reviewsService';
import type { ReviewSku } from '../types';
import { useReviewOrder } from '../useReviewOrder';

export function usePickItemForReviewController() {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const navigation = useNavigationWrapper();
  const goBack = useClose();
  const { params } = useRouteWrapper<typeof ScreenNames.PICK_ITEM_FOR_REVIEW_SCREEN>();
  const { tid, orderJobId } = params;
  const [order] = useReviewOrder('orderId', orderJobId);

  const fetchReviews = useCallback(() => {
    if (tid) dispatch(getItemReviews(tid));
  }, [dispatch, tid]);

  useEffect(() => {
    if (!isFocused) return;
    dispatch(clearOngoingItemReviewState());
    fetchReviews();
  }, [dispatch, isFocused, fetchReviews]);

  const { isRefreshing, refresh } = usePullToRefresh(fetchReviews);

  const openSku = useCallback(
    (sku: ReviewSku) => {
      dispatch(addUpdateOngoingItemReviews(sku));
      navigation.navigate(ScreenNames.PICK_ITEM_CONFIRM_REJECT_SCREEN, params);
    },
    [dispatch, navigation, params],
  );

  return {
    orderJobId,
    skus: useMemo(() => getPendingSkus(order), [order]),
    isRefreshing,
    refresh,
    openSku,
    goBack,
  };
}
