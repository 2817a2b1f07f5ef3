import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { useLeaveWhen } from '@/core/navigation/screenFocus';
import type { RootState } from '@/core/store/rootState';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { format } from '@/core/utils/stringUtils';
import { PICKING_TEXTS } from '../texts';
import { checkIfOrderCancelled } from './orderJobRules';
import { orderByOrderIdSelector } from './orderSelectors';

/** What to tell a worker who can't go on with the order; nothing while he can. */
function whyGoneSelector(state: RootState, orderJobId: string) {
  const order = orderByOrderIdSelector(state, orderJobId);
  if (order) return checkIfOrderCancelled(order) ? PICKING_TEXTS.ORDER_CANCELLED : undefined;
  // A new list from the back end deletes the progress of all orders that it lacks. While this order has some,
  // no such list has come since: the app may have been restarted without a network, and has no list yet.
  const { ongoingJobs, ongoingPickingJobs } = state.Picking;
  const isBegun = ongoingJobs[orderJobId] || ongoingPickingJobs[orderJobId]?.items.length;
  return isBegun ? undefined : PICKING_TEXTS.ORDER_GONE;
}

interface PageOfOrder {
  leave: () => void;
  /**
   * While the worker's own request runs, the page stays: the request may be what took the order off his list, and
   * its answer then opens the next page.
   */
  isBusy?: boolean;
}

/** Closes a page whose order was cancelled, or has left the worker's list, and tells him so. */
export function useLeaveGoneOrder(orderJobId: string, { leave, isBusy = false }: PageOfOrder) {
  const reason = useSelectorWrapper((state) => whyGoneSelector(state, orderJobId));
  useLeaveWhen(reason !== undefined && !isBusy, () => {
    if (reason) BottomSnackBar(format(reason, orderJobId));
    leave();
  });
}
