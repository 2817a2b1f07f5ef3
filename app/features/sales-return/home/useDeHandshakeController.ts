import { useCallback, useEffect, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { Colors } from '@/components/theme/colors';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { LOAD_TIME_PAGES, useCaptureNativePageLoadTime } from '@/core/logging/monitorEvents';
import { nestedNavigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { useRequest } from '@/core/requests/useRequest';
import { EXTRA_INSTRUMENT_KEY, ObjectNames } from '../analytics';
import { createReturnEvents, recordReturnFailure } from '../salesReturnEvents';
import { getOrderIdsList, getOrderScanningState } from '../salesReturnRules';
import { TEXTS, VERBIAGES } from '../texts';
import {
  BOTTOM_TOAST_HIDING_TIME,
  DEFAULT_VERSION,
  ESALES_RETURN_ENABLE_FLOW,
  type SalesReturnHandshakeItem,
} from '../types';
import { useSalesReturnModel } from '../useSalesReturnModel';
import { useSREPickingModel } from '../useSREPickingModel';

/** The list of returns: loads it, and starts or records the return that the manager chooses. */
export function useDeHandshakeController() {
  const { storeId, mobile, userId, patchSalesReturn, ...returns } = useSalesReturnModel();
  const { pickingJobs, salesReturnInwardingJobs } = returns;
  const { getJobsForSRE } = useSREPickingModel();
  const [selected, setSelected] = useState<SalesReturnHandshakeItem>();

  const onBackPress = useCloseScreen();
  useCaptureNativePageLoadTime(LOAD_TIME_PAGES.SALES_RETURN_HOME);

  const { isFocused, isLoading, hasFailed, fetch } = useFetchOnFocus(
    (_live, reason) => {
      const isPoll = reason === 'poll';
      return getJobsForSRE(
        (body) => {
          const value = { storeId, mobile, orders: getOrderIdsList(body), extraInfo: EXTRA_INSTRUMENT_KEY };
          createReturnEvents(userId).logImpression(ObjectNames.RETURN_ORDER_IDS, value);
        },
        (message) => {
          if (isPoll) return;
          recordReturnFailure(NR_EVENT_NAMES.SALES_RETURN_FETCH_ELECTRONIC_JOB_LIST_FAILURE, {
            error: message || '-',
          });
        },
        isPoll,
      );
    },
    { hasRetry: true, isKept: true },
  );
  // Ending a return also fetches the list. If that fetch failed, it is repeated here until it is answered.
  const isLeftFailed = isFocused && returns.isError && !isLoading && !hasFailed;
  useEffect(() => {
    if (isLeftFailed) fetch('change');
  }, [isLeftFailed, fetch]);

  /** For orders whose items need not be scanned. */
  const { run: recordReturn, isLoading: isRecording } = useRequest((live, orderJobId: string) => {
    const { logClick } = createReturnEvents(orderJobId);
    return patchSalesReturn(
      orderJobId,
      () => {
        const value = { storeId, mobile, extraKey: EXTRA_INSTRUMENT_KEY };
        logClick(ObjectNames.SALES_RETURN_SUCCESS, value);
        live(() => {
          setSelected(undefined);
          BottomSnackBar(TEXTS.SUCCESS, BOTTOM_TOAST_HIDING_TIME, Colors.GREEN_10);
          fetch('change');
        })();
      },
      (message) => {
        const error = message || VERBIAGES.SOMETHING_WENT_WRONG;
        logClick(ObjectNames.SALES_RETURN_ERROR, { storeId, mobile, error });
        recordReturnFailure(NR_EVENT_NAMES.SALES_RETURN_MARKED_WITHOUT_SCANING, {
          error: message || '-',
          orderJobId,
        });
        live(() => {
          setSelected(undefined);
          BottomSnackBar(message || TEXTS.SOMETHING_WENT_WRONG, BOTTOM_TOAST_HIDING_TIME);
          // The return may have been recorded all the same.
          fetch('change');
        })();
      },
    );
  });

  const checkAndPerformSalesReturn = useCallback(
    ({ orderJobId, inwardingJobId, version = DEFAULT_VERSION }: SalesReturnHandshakeItem) => {
      const scanning = getOrderScanningState(pickingJobs, salesReturnInwardingJobs, orderJobId);
      if (!scanning.isScanningEnabled) {
        recordReturn(orderJobId);
        return;
      }
      const isSRTypeInwarding = scanning.jobType === ESALES_RETURN_ENABLE_FLOW.INWARDING_JOB;
      const params = {
        orderId: orderJobId,
        orderDate: scanning.orderDate,
        // An order can have several return jobs.
        inwardingJobId: (isSRTypeInwarding && inwardingJobId) || scanning.inwardingJobId,
        isSRTypeInwarding,
        version,
      };
      try {
        nestedNavigateScreen(ScreenNames.PICKER_NAVIGATOR, ScreenNames.SALES_RETURN_PICKING_SCREEN, params);
      } catch (error) {
        LoggerUtil.logErrorEvent(error);
        recordReturnFailure(NR_EVENT_NAMES.SALES_RETURN_FAILED_TO_NAVIGATE);
      }
      const value = { storeId, mobile, extraKey: EXTRA_INSTRUMENT_KEY, ...params };
      createReturnEvents(orderJobId).logClick(ObjectNames.RETURN_ORDER_IDS, value);
      setSelected(undefined);
    },
    [pickingJobs, salesReturnInwardingJobs, recordReturn, storeId, mobile],
  );

  return {
    ...returns,
    selected,
    setSelected,
    isRecording,
    onBackPress,
    fetchSalesReturnDataHandler: () => fetch(),
    checkAndPerformSalesReturn,
  };
}
