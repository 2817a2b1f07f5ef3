import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { DEFAULT_POLL_TIMER } from '@/core/config/timings';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { Defaults, EventNames } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import { useIsFocusedWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { usePoll } from '@/core/requests/usePoll';
import { useRequest } from '@/core/requests/useRequest';
import { useHardwareBackHandler } from '@/core/utils/timerHooks';
import { ObjectNames, ScreenNamesForInstrumentation } from './analytics';
import { getScreenNameForGTM, isReusableFlowV1_2_UI } from './bagRules';
import { areAllPackagingReviewsDone, getReportBagUnavailableRequest } from './packagingReviewRules';
import type { PackagingBag } from './types';
import { usePackagingViewModel } from './usePackagingViewModel';

const { PACKAGING_PICKING_SCREEN } = ScreenNamesForInstrumentation;

/** What the decisions on the order's bags are asked for. Only a failure that keeps the worker waiting is shown. */
type ReviewFetch = 'opening' | 'report' | 'poll';

export function usePackagingController() {
  const { params } = useRouteWrapper<typeof ScreenNames.PACKAGING_HOME_SCREEN>();
  const isFocused = useIsFocusedWrapper();
  const packaging = usePackagingViewModel(params);
  const { currentPackagingOrderId: orderId, isManagerApprovalFlowEnabled } = packaging;
  const { isLoaded, fetchPackagingData, getPackaging, goBack } = packaging;

  const [itemToReportUnavailability, setItemToReport] = useState<PackagingBag | null>(null);
  const [shouldStartPollingReviewStatus, setPolling] = useState(false);
  const [isFetchingReviewStatus, setFetchingReviewStatus] = useState(false);

  const showReusableByProps = isReusableFlowV1_2_UI(packaging.packagingUIType);
  const screenName = isManagerApprovalFlowEnabled
    ? PACKAGING_PICKING_SCREEN
    : getScreenNameForGTM(showReusableByProps);

  const getContext = () => {
    const { packagingUIType, packagingRecommendations, packagingInventory } = getPackaging();
    return {
      ...params,
      packagingUIType,
      isGiftBagOrder: packaging.isGiftBagOrder(),
      packagingRecommendations,
      packagingInventory,
    };
  };
  const log = (objectName: string, details: object, eventType: string = EventNames.CLICK) =>
    logGTMEvent({
      screenName: PACKAGING_PICKING_SCREEN,
      objectName,
      objectValue: { ...details, ...getContext() },
      context: orderId,
      eventType,
    });
  const logFailure = (
    objectName: string,
    errMsg: string,
    cause: unknown,
    details: object,
    event?: string,
  ) => {
    const thrown = cause instanceof Error ? cause.message : undefined;
    log(objectName, { ...details, errMsg, error: thrown ?? Defaults.OBJECT_VALUE }, event);
    recordNREvent({
      eventName: objectName,
      screen: PACKAGING_PICKING_SCREEN,
      error: thrown ?? errMsg,
      data: reportText({ ...details, ...getContext() }),
    });
  };

  const pollManagerReviewStatus = async (reason: ReviewFetch) => {
    const isInitCall = reason === 'opening';
    if (isInitCall) setFetchingReviewStatus(true);
    await packaging.fetchManagerReviewStatus(
      (packagingReviewItems) => {
        const isReviewDone = areAllPackagingReviewsDone(
          packagingReviewItems?.packagingSkus ?? [],
          getPackaging().packagingRecommendations,
        );
        setPolling(!isReviewDone);
        log(
          ObjectNames.FETCH_MANAGER_REVIEW_STATUS_SUCCESS,
          { packagingReviewItems, isReviewDone, isInitCall },
          EventNames.IMPRESSION,
        );
      },
      (message, { error }) => {
        if (reason !== 'poll') BottomSnackBar(message);
        logFailure(
          ObjectNames.FETCH_MANAGER_REVIEW_STATUS_FAILURE,
          message,
          error,
          { isInitCall },
          EventNames.IMPRESSION,
        );
      },
    );
    if (isInitCall) setFetchingReviewStatus(false);
  };
  usePoll(
    () => pollManagerReviewStatus('poll'),
    isFocused && shouldStartPollingReviewStatus && DEFAULT_POLL_TIMER,
  );

  // The store's settings may come after the order. Before the screen is drawn, so that the loader stays.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the decisions are fetched once, then polled
  useLayoutEffect(() => {
    if (isLoaded && isManagerApprovalFlowEnabled) pollManagerReviewStatus('opening');
  }, [isLoaded, isManagerApprovalFlowEnabled]);

  const loadOrder = () => fetchPackagingData(orderId);

  // biome-ignore lint/correctness/useExhaustiveDependencies: an order is opened once, not whenever it changes
  useEffect(() => {
    if (!orderId) return;
    loadOrder();
    logGTMEvent({
      screenName,
      objectName: ObjectNames.PACKAGING_SCANNING,
      objectValue: {
        storeId: packaging.storeId,
        totalUnits: packaging.totalUnits,
        fetchJobDetailsAPIError: packaging.fetchJobDetailsAPIError,
        ...getContext(),
      },
      context: orderId,
      eventType: EventNames.IMPRESSION,
    });
  }, [orderId, isManagerApprovalFlowEnabled]);

  /** Opens the sheet that reports the bag; closes it without one. */
  const handlePackagingBagUnavailable = (selectedItem?: PackagingBag) => {
    setItemToReport(selectedItem ?? null);
    log(ObjectNames.PACKAGING_BAG_UNAVAILABLE, { totalUnits: packaging.totalUnits, selectedItem });
  };

  const { run: report, isLoading: isItemBeingReported } = useRequest(
    (live, { skuId }: PackagingBag) =>
      packaging.reportBagUnavailable(
        (packagingReviewItems) => {
          log(ObjectNames.REPORT_UNAVAILABLE_SUCCESS, { packagingReviewItems });
          live(() => handlePackagingBagUnavailable())();
          // Before the first answer, which may fail.
          setPolling(true);
          pollManagerReviewStatus('report');
        },
        (message, { error }) => {
          BottomSnackBar(message);
          logFailure(ObjectNames.REPORT_UNAVAILABLE_FAILURE, message, error, {});
        },
        getReportBagUnavailableRequest(skuId ?? undefined),
      ),
    { subject: itemToReportUnavailability },
  );

  useHardwareBackHandler(
    // biome-ignore lint/correctness/useExhaustiveDependencies: a new handler would be asked before open sheets
    useCallback(() => {
      logGTMEvent({
        screenName,
        objectName: ObjectNames.GO_BACK,
        objectValue: {
          fetchJobDetailsAPIError: packaging.fetchJobDetailsAPIError,
          itemToReportUnavailability,
          ...getContext(),
        },
        context: orderId,
      });
      if (itemToReportUnavailability) handlePackagingBagUnavailable();
      else goBack();
      return true;
    }, [itemToReportUnavailability, goBack, orderId, screenName, packaging.fetchJobDetailsAPIError]),
  );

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
    isFetchingReviewStatus,
    handlePackagingBagUnavailable,
    handleConfirmBagUnavailable: () => {
      if (itemToReportUnavailability) report(itemToReportUnavailability);
    },
  };
}
