import { isRolePicker } from '@/core/session/userRules';
import type { RootState } from '@/core/store/store';
import { ongoingOrderByOrderIdSelector, orderByOrderIdSelector } from '@/orders/jobs/orderSelectors';
import { getProcessedItems } from '@/orders/packaging/packagingRules';
import { isPackagingConditionsSatisfied } from '../orderFlagRules';
import { getScannedAndMissingBags } from './orderSummaryRules';

/** The order of a summary; never the one that another summary has left behind. */
export function summaryOrderSelector(state: RootState, orderId: string) {
  const { currentOrder } = state.Picking;
  return currentOrder?.orderJobId === orderId ? currentOrder : orderByOrderIdSelector(state, orderId);
}

/** Whether the order's packaging lets the worker go on. Only pickers have to confirm it. */
export function packagingConditionsSelector(state: RootState, orderId: string) {
  const order = summaryOrderSelector(state, orderId);
  if (!order) return false;
  const { packaging, isConfirmPackagingCTAClicked = false } = ongoingOrderByOrderIdSelector(state, orderId);
  const bags = packaging?.packagingRecommendations;
  return isPackagingConditionsSatisfied(
    getProcessedItems(bags, false),
    order,
    getScannedAndMissingBags(bags, packaging?.skipReusablePackaging?.[orderId] ?? false),
    isConfirmPackagingCTAClicked || !isRolePicker(state.Auth.user),
  );
}
