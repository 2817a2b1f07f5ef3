import { useEffect, useEffectEvent, useState } from 'react';
import { ObjectNames } from '@/core/logging/analyticsVocabulary';
import {
  setNavigationParams,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { HTTPStatusCode } from '@/core/network/networkTypes';
import { usePullToRefresh } from '@/core/requests/usePullToRefresh';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { goHomeWithoutOrders } from '../handoverNavigation';
import { areAllOrdersScanned, checkIfNoBillFlow, checkIfPristineFlow } from '../handoverRules';
import { fetchGetOrderDetailsAPI } from '../handoverService';
import { recordDetailsEvent, reportFailedFetch } from './orderDetailsEvents';

const { VIEW_ORDER_DETAILS } = ObjectNames;

/** The orders of the delivery executive being served, fetched again whenever the handler comes back to them. */
export function useHandoverOrders() {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const { disableLoadData } = useRouteWrapper<typeof ScreenNames.HANDLER_ORDER_DETAILS_SCREEN>().params;
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const { orders: stored, scannedText, loading } = useSelectorWrapper(({ HandoverFlow }) => HandoverFlow);
  const [orders, setOrders] = useState(stored);
  const [isNoBill, setNoBill] = useState(false);

  // An ended handover leaves none; the screen is about to close then.
  if (stored.length > 0 && stored !== orders) setOrders(stored);
  if (!isNoBill && checkIfNoBillFlow(orders)) setNoBill(true);

  const { run: fetchOrders } = useRequest(
    (live) =>
      fetchGetOrderDetailsAPI(
        tid,
        scannedText,
        dispatch,
        live((status) => {
          recordDetailsEvent(VIEW_ORDER_DETAILS, orders, false, { orders, status });
          reportFailedFetch(scannedText, status);
          if (status === HTTPStatusCode.NOT_FOUND) goHomeWithoutOrders();
        }),
      ),
    { latest: true },
  );

  const onFocus = useEffectEvent(() => {
    if (!disableLoadData) fetchOrders();
    setNavigationParams({ disableLoadData: false });
    recordDetailsEvent(VIEW_ORDER_DETAILS, orders, true, { orders });
  });
  useEffect(() => {
    if (isFocused) onFocus();
  }, [isFocused]);
  const { isRefreshing, refresh } = usePullToRefresh(fetchOrders);

  return {
    orders,
    isNoBill,
    isPristine: checkIfPristineFlow(orders),
    isSomeUnscanned: !areAllOrdersScanned(orders),
    isLoading: loading,
    isRefreshing,
    refresh,
  };
}
