import { lpnRemainingQuantity } from './dispositionRules';
import { useInwardingLoaderViewModel } from './useInwardingLoaderViewModel';

/** The crate that the item in hand comes from, if any, and the units left to take. A resumed task names it itself. */
export function useCrateInHand(route: { lpnId?: string; hasNavigatedFromResumeTask?: boolean }) {
  const { ongoingTask, remainingInwardableQty } = useInwardingLoaderViewModel();
  const resumedLpnId = ongoingTask?.task_payload?.attributes?.in_progress_lpn;
  const lpnId = (route.hasNavigatedFromResumeTask ? resumedLpnId : route.lpnId) ?? '';
  return {
    lpnId,
    remainingInwardableQty: lpnId ? lpnRemainingQuantity(ongoingTask, lpnId) : remainingInwardableQty,
  };
}
