import { useEffect, useLayoutEffect, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { DEFAULT_POLL_TIMER } from '@/core/config/timings';
import { Defaults } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import {
  replaceCurrentScreen,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { useRequest } from '@/core/requests/useRequest';
import { ReviewState } from '@/core/texts/reviewVocabulary';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/orders/packaging/analytics';
import type { PackagingBag } from '@/orders/packaging/types';
import { areAllPackagingReviewsDone, getReportBagUnavailableRequest } from './approval/packagingReviewRules';
import { getScreenNameForGTM, isReusableFlowV1_2_UI } from './packagingPageRules';
import { usePackagingViewModel } from './usePackagingViewModel';

const { PACKAGING_PICKING_SCREEN } = ScreenNamesForInstrumentation;

export function usePackagingController() {
  const { params } = useRouteWrapper<typeof ScreenNames.PACKAGING_HOME_SCREEN>();
  const isFocused = useIsFocusedWrapper();
  const packaging = usePackagingViewModel(params);
  const { currentPackagingOrderId: orderId, isManagerApprovalFlowEnabled } = packaging;
  const { isLoaded, hasOnlyGiftBags, fetchPackagingData, getPackaging, goBack } = packaging;

  const [itemToReportUnavailability, setItemToReport] = useState<PackagingBag | null>(null);
  // What was reported before a restart is polled for even if the first request for it fails.
  const [shouldStartPollingReviewStatus, setPolling] = useState(() =>
    (getPackaging().packagingRecommendations ?? []).some((bag) => bag.reviewState === ReviewState.PENDING),
  );

  const showReusableByProps = isReusableFlowV1_2_UI(packaging.packagingUIType);
  const screenName = isManagerApprovalFlowEnabled
    ? PACKAGING_PICKING_SCREEN
    : getScreenNameForGTM(showReusableByProps);

  const screenEvents = createScreenEvents(screenName, orderId);
  const { logClick, logImpression, recordFailure } = createScreenEvents(PACKAGING_PICKING_SCREEN, orderId);
  /** An event's details, with the order's bags at that moment. */
  const withBags = (details: object) => {
    const { packagingUIType, packagingRecommendations, packagingInventory } = getPackaging();
    return {
      ...details,
      ...params,
      packagingUIType,
      isGiftBagOrder: packaging.isGiftBagOrder(),
      packagingRecommendations,
      packagingInventory,
    };
  };
  const reportFailure = (
    log: typeof logClick,
    objectName: string,
    errMsg: string,
    cause: unknown,
    details: object = {},
  ) => {
    const thrown = cause instanceof Error ? cause.message : undefined;
    log(objectName, withBags({ ...details, errMsg, error: thrown ?? Defaults.OBJECT_VALUE }));
    recordFailure(objectName, thrown ?? errMsg, withBags(details));
  };

  // The manager's decisions are first fetched when both the order's job and the store's settings are known.
  // Either may come last.
  const areBagsReviewed = isLoaded && isManagerApprovalFlowEnabled;
  const {
    fetch: fetchDecisions,
    isFirst,
    hasFailed,
  } = useFetchOnFocus(
    async (_live, reason) => {
      const isInitCall = reason === 'visit';
      // Only the first fetch waits for the order's job. If that can't be fetched, the saved bags are packed,
      // and polls bring the decisions on them.
      if (!isManagerApprovalFlowEnabled || (isInitCall && !isLoaded)) return {};
      return packaging.fetchManagerReviewStatus(
        (packagingReviewItems) => {
          const isReviewDone = areAllPackagingReviewsDone(
            packagingReviewItems?.packagingSkus ?? [],
            getPackaging().packagingRecommendations,
          );
          setPolling(!isReviewDone);
          logImpression(
            ObjectNames.FETCH_MANAGER_REVIEW_STATUS_SUCCESS,
            withBags({ packagingReviewItems, isReviewDone, isInitCall }),
          );
        },
        (message, { error }) => {
          if (reason !== 'poll') BottomSnackBar(message);
          reportFailure(logImpression, ObjectNames.FETCH_MANAGER_REVIEW_STATUS_FAILURE, message, error, {
            isInitCall,
          });
        },
      );
    },
    {
      subject: areBagsReviewed,
      pollEvery: shouldStartPollingReviewStatus && DEFAULT_POLL_TIMER,
      isKept: true,
    },
  );

  // An order of gifts alone has a screen of its own, also if the settings that say so come late.
  useLayoutEffect(() => {
    if (isFocused && isLoaded && hasOnlyGiftBags) {
      replaceCurrentScreen(ScreenNames.PACKAGING_GIFTBAG_SCREEN, { orderId, navigateToHomeOnBack: true });
    }
  }, [isFocused, isLoaded, hasOnlyGiftBags, orderId]);

  const loadOrder = () => fetchPackagingData(orderId);

  // biome-ignore lint/correctness/useExhaustiveDependencies: an order is opened once, not whenever it changes
  useEffect(() => {
    if (!orderId) return;
    loadOrder();
    const { storeId, totalUnits, fetchJobDetailsAPIError } = packaging;
    screenEvents.logImpression(
      ObjectNames.PACKAGING_SCANNING,
      withBags({ storeId, totalUnits, fetchJobDetailsAPIError }),
    );
  }, [orderId, isManagerApprovalFlowEnabled]);

  const showReport = (selectedItem?: PackagingBag) => {
    setItemToReport(selectedItem ?? null);
    logClick(
      ObjectNames.PACKAGING_BAG_UNAVAILABLE,
      withBags({ totalUnits: packaging.totalUnits, selectedItem }),
    );
  };

  const { run: report, isLoading: isItemBeingReported } = useRequest(
    (live, { skuId }: PackagingBag) =>
      packaging.reportBagUnavailable(
        (packagingReviewItems) => {
          logClick(ObjectNames.REPORT_UNAVAILABLE_SUCCESS, withBags({ packagingReviewItems }));
          live(() => showReport())();
          // Polling starts here and not with the first answer, since that may fail.
          setPolling(true);
          fetchDecisions('change');
        },
        (message, { error }) => {
          BottomSnackBar(message);
          reportFailure(logClick, ObjectNames.REPORT_UNAVAILABLE_FAILURE, message, error);
        },
        getReportBagUnavailableRequest(skuId ?? undefined),
      ),
    { subject: itemToReportUnavailability },
  );

  /** Opens the sheet that reports a bag; without a bag closes it, but not while a report is being sent. */
  const handlePackagingBagUnavailable = (selectedItem?: PackagingBag) => {
    if (!isItemBeingReported) showReport(selectedItem);
  };

  useHardwareBackHandler(() => {
    const { fetchJobDetailsAPIError } = packaging;
    screenEvents.logClick(
      ObjectNames.GO_BACK,
      withBags({ fetchJobDetailsAPIError, itemToReportUnavailability }),
    );
    if (itemToReportUnavailability) handlePackagingBagUnavailable();
    else goBack();
    return true;
  });

  return {
    currentPackagingOrderId: orderId,
    packagingRecommendations: packaging.packagingRecommendations,
    isManagerApprovalFlowEnabled,
    isLoading: packaging.isLoading,
    isError: packaging.isError,
    fetchJobDetailsAPIError: packaging.fetchJobDetailsAPIError,
    showReusableByProps,
    loadOrder,
    itemToReportUnavailability,
    isItemBeingReported,
    isFetchingReviewStatus: isFirst && !hasFailed,
    handlePackagingBagUnavailable,
    handleConfirmBagUnavailable: () => {
      if (itemToReportUnavailability) report(itemToReportUnavailability);
    },
  };
}
