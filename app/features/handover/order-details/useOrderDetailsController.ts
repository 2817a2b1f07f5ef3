import { useRef, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames } from '@/core/logging/analyticsVocabulary';
import { replaceCurrentScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { isRequestFailed } from '@/core/network/networkModule';
import { HTTPStatusCode } from '@/core/network/networkTypes';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { TEXTS } from '@/core/texts/texts';
import { ISSUES_LIST, NO_BILL_ISSUES_LIST } from '../constants';
import { goHomeWithoutOrders } from '../handoverNavigation';
import {
  clearHandoverState,
  fetchHandoverConfirmPickupAPI,
  reportHandoverIssueAPI,
} from '../handoverService';
import { type HandoverOrder, SCANNED_TYPE } from '../types';
import { createDetailsEvents } from './orderDetailsEvents';
import { useHandoverOrders } from './useHandoverOrders';

const { FAILED_TO_GET_ORDERS, SOME_THING_WENT_WRONG } = TEXTS.HANDOVER_FLOW;
const TOAST_MS = 3000;

export function useOrderDetailsController() {
  const dispatch = useDispatchWrapper();
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const storeId = useSelectorWrapper(({ Auth }) => Auth.storeId);
  const scannedText = useSelectorWrapper(({ HandoverFlow }) => HandoverFlow.scannedText);
  const isConfirming = useRef(false);
  const details = useHandoverOrders(isConfirming);
  const { orders, isNoBill, isSomeUnscanned } = details;
  const [firstOrder] = orders;
  const { logClick } = createDetailsEvents(orders);
  /** The order that the prompt was opened for, whichever comes first by now. */
  const [reportedOrder, setReportedOrder] = useState<HandoverOrder>();
  const [issueIndex, setIssueIndex] = useState(0);
  const issues = isNoBill ? NO_BILL_ISSUES_LIST : ISSUES_LIST;

  const report = useRequest(async (live) => {
    const issue = issues[issueIndex];
    if (!issue || !reportedOrder) return;
    const order_id = reportedOrder.order_job_id;
    const end = (success: boolean) => {
      setReportedOrder(undefined);
      logClick(ObjectNames.REPORT_ISSUE, { success, message_selected: issue.type, order_id });
    };
    const outcome = await reportHandoverIssueAPI(
      tid,
      scannedText?.value ?? '',
      scannedText?.type === SCANNED_TYPE.HANDOVER_ID,
      storeId,
      { issue_type: issue.type, order_id },
      dispatch,
      live(() => end(true)),
      live((isFailure, httpStatus) => {
        end(!isFailure);
        if (httpStatus === HTTPStatusCode.NOT_FOUND) goHomeWithoutOrders();
        else if (isFailure) BottomSnackBar(SOME_THING_WENT_WRONG, TOAST_MS);
        else if (httpStatus !== HTTPStatusCode.SUCCESS) BottomSnackBar(FAILED_TO_GET_ORDERS, TOAST_MS);
      }),
    );
    // The report was refused, perhaps because the order is gone: in the list it would block the others.
    if (outcome === false) live(details.fetch)('change');
  });

  const confirmation = useRequest(async (live) => {
    isConfirming.current = true;
    await fetchHandoverConfirmPickupAPI(
      tid,
      orders,
      dispatch,
      live(() => {
        logClick(ObjectNames.CONFIRM_PICKUP, { success: true, orders });
        logClick(ObjectNames.GOTO_TO_SUCCESS_SCREEN, { success: true, orders });
        dispatch(clearHandoverState());
        // Nothing is left to come back to.
        replaceCurrentScreen(ScreenNames.HANDOVER_SUCCESS_SCREEN, {
          orderId: firstOrder?.order_job_id ?? '',
          noOfBags: firstOrder?.metadata.bags_count ?? 0,
        });
      }),
      live((message, answer) => {
        logClick(ObjectNames.CONFIRM_PICKUP, { success: false, orders });
        if (!message && answer.status !== HTTPStatusCode.NOT_FOUND)
          BottomSnackBar(SOME_THING_WENT_WRONG, TOAST_MS);
        // One order that is gone, or another executive's, blocks the others. The new list lacks it.
        if (!isRequestFailed(answer)) details.fetch('change');
      }),
    );
    isConfirming.current = false;
  });

  return {
    ...details,
    firstOrder,
    close: useCloseScreen({ mustStay: confirmation.isLoading }),
    // Not while the handover is being confirmed: an empty list would lead home before the outcome is shown.
    refresh: () => {
      if (!confirmation.isLoading) details.refresh();
    },
    reportedOrder,
    canReport: isSomeUnscanned && details.isPristine,
    openReport: () => setReportedOrder(firstOrder),
    closeReport: () => setReportedOrder(undefined),
    issues,
    issueIndex,
    selectIssue: setIssueIndex,
    report: () => report.run(),
    isReporting: report.isLoading,
    canConfirm: !isSomeUnscanned && !confirmation.isLoading,
    confirm: () => confirmation.run(),
    isConfirming: confirmation.isLoading,
  };
}
