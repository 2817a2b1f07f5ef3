import { type RefObject, useState } from 'react';
import { ObjectNames } from '@/core/logging/analyticsVocabulary';
import { setNavigationParams, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { HTTPStatusCode } from '@/core/network/networkTypes';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { usePullToRefresh } from '@/core/requests/usePullToRefresh';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { goHomeWithoutOrders } from '../handoverNavigation';
import { areAllOrdersScanned, checkIfNoBillFlow, checkIfPristineFlow } from '../handoverRules';
import { fetchGetOrderDetailsAPI } from '../handoverService';
import { createDetailsEvents, reportFailedFetch } from './orderDetailsEvents';

const { VIEW_ORDER_DETAILS } = ObjectNames;

/** The orders of the delivery executive being served, fetched again when the handler comes back to them. */
export function useHandoverOrders(isConfirming: RefObject<boolean>) {
  const dispatch = useDispatchWrapper();
  const { disableLoadData } = useRouteWrapper<typeof ScreenNames.HANDLER_ORDER_DETAILS_SCREEN>().params;
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const { orders: stored, scannedText, loading } = useSelectorWrapper(({ HandoverFlow }) => HandoverFlow);
  const [orders, setOrders] = useState(stored);
  const [isNoBill, setNoBill] = useState(false);

  // The end of a handover empties the stored list. The last orders stay in sight until the screen has closed.
  if (stored.length > 0 && stored !== orders) setOrders(stored);
  if (!isNoBill && checkIfNoBillFlow(orders)) setNoBill(true);

  const { fetch } = useFetchOnFocus(async (live, reason) => {
    const { logImpression } = createDetailsEvents(orders);
    if (reason === 'visit') {
      logImpression(VIEW_ORDER_DETAILS, { success: true, orders });
      setNavigationParams({ disableLoadData: false });
      if (disableLoadData) return {};
    }
    const isPoll = reason === 'poll';
    return fetchGetOrderDetailsAPI(
      tid,
      scannedText,
      dispatch,
      live((status) => {
        if (!isPoll) {
          logImpression(VIEW_ORDER_DETAILS, { success: false, orders, status });
          reportFailedFetch(scannedText, status);
        }
        // During a confirmation the list may be empty because that has succeeded. Its own answer will tell.
        const isExpected = isPoll && isConfirming.current;
        if (status === HTTPStatusCode.NOT_FOUND && !isExpected) goHomeWithoutOrders();
      }),
      isPoll,
    );
  });
  const { isRefreshing, refresh } = usePullToRefresh(fetch);

  return {
    orders,
    isNoBill,
    isPristine: checkIfPristineFlow(orders),
    isSomeUnscanned: !areAllOrdersScanned(orders),
    isLoading: loading,
    fetch,
    isRefreshing,
    refresh,
  };
}
