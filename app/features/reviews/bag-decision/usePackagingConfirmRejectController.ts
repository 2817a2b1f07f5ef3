import { useCallback, useEffect, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import {
  replaceCurrentScreen,
  useNavigationWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { usePullToRefresh } from '@/core/requests/usePullToRefresh';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { ReviewApprovalReason, ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/orders/packaging/analytics';
import { clearOngoingItemReviewState } from '../itemReviewsReducer';
import { updateReviewStatusAPI } from '../reviewDecisionService';
import { getPendingBags } from '../reviewRules';
import { getItemReviews } from '../reviewsService';
import type { PackagingReviewSku, ReviewDecisionRequest } from '../types';
import { useReviewOrder } from '../useReviewOrder';

const TOAST_MS = 3000;

/** The decision that the manager is about to confirm. */
export interface PopUpData {
  data: PackagingReviewSku;
  isApproval: boolean;
}

function recordOutcome(name: string, orderJobId: string, details: object) {
  const screen = ScreenNamesForInstrumentation.PACKAGING_REVIEW_CONFIRM_REJECT_SCREEN;
  createScreenEvents(screen, orderJobId).logClick(name, details);
  recordNREvent({ eventName: name, screen, data: details, orderId: orderJobId });
}

export function usePackagingConfirmRejectController() {
  const dispatch = useDispatchWrapper();
  const navigation = useNavigationWrapper();
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const { params } = useRouteWrapper<typeof ScreenNames.PACKAGING_CONFIRM_REJECT_SCREEN>();
  const { orderJobId } = params;
  const [selectedOrder, setSelectedOrder] = useReviewOrder('orderId', orderJobId);
  const [popUpData, setPopUpData] = useState<PopUpData>();
  /** The decision that was just accepted; told for a moment. */
  const [nudge, setNudge] = useState<{ isApproval: boolean }>();

  useEffect(() => {
    dispatch(clearOngoingItemReviewState());
  }, [dispatch]);

  // Another queue may have filled the list since the manager was here.
  const {
    isLoading: isFetching,
    tryAgain,
    fetch,
  } = useFetchOnFocus(
    async () => (tid ? dispatch(getItemReviews(tid, ReviewIssueType.REMOVE_PACKAGING_BAG)) : null),
    { subject: tid },
  );
  const { isRefreshing, refresh } = usePullToRefresh(fetch);

  const { run: handleConfirm, isLoading } = useRequest(async (live, { data: bag, isApproval }: PopUpData) => {
    if (!selectedOrder) return;
    const body: ReviewDecisionRequest = {
      orderDetails: selectedOrder.orderDetails,
      packagingSku: {
        id: bag.id,
        skuId: bag.skuId,
        reason: ReviewApprovalReason.EMPTY,
        reviewState: isApproval ? ReviewState.APPROVED : ReviewState.REJECTED,
      },
      issueType: ReviewIssueType.REMOVE_PACKAGING_BAG,
    };
    const showAccepted = live(() => {
      setPopUpData(undefined);
      setNudge({ isApproval });
      setSelectedOrder((order) =>
        order?.packagingSkus
          ? { ...order, packagingSkus: order.packagingSkus.filter(({ id }) => id !== bag.id) }
          : order,
      );
    });
    const closePopUp = live(() => setPopUpData(undefined));
    await updateReviewStatusAPI(
      orderJobId,
      dispatch,
      () => {
        recordOutcome(ObjectNames.APPROVE_REJECT_MANAGER_REVIEW_SUCCESS, orderJobId, body);
        showAccepted();
      },
      (errMsg) => {
        recordOutcome(ObjectNames.APPROVE_REJECT_MANAGER_REVIEW_FAILURE, orderJobId, { body, errMsg });
        closePopUp();
        BottomSnackBar(errMsg || ERROR_TEXTS.SOMETHING_WENT_WRONG, TOAST_MS);
      },
      body,
    );
  });

  // A manager who left now could decide on the same bag again before this decision is stored.
  const handleBack = useCloseScreen({ mustStay: isLoading });

  const bags = getPendingBags(selectedOrder);
  return {
    orderJobId,
    pickerName: selectedOrder?.orderDetails.pickerName,
    bags,
    isWaiting: isFetching && bags.length === 0,
    tryAgain,
    isRefreshing,
    refresh,
    popUpData,
    handleCTA: useCallback(
      (data: PackagingReviewSku, isApproval: boolean) => setPopUpData({ data, isApproval }),
      [],
    ),
    handleDecline: () => {
      if (!isLoading) setPopUpData(undefined);
    },
    handleConfirm,
    isLoading,
    nudge,
    handleReviewNudgeClose: () => {
      setNudge(undefined);
      if (selectedOrder?.packagingSkus && bags.length === 0 && navigation.isFocused()) {
        replaceCurrentScreen(ScreenNames.PACKAGING_REVIEWS_HOME_SCREEN);
      }
    },
    handleBack,
  };
}
