import { lpnRemainingQuantity } from './dispositionRules';
import { useInwardingLoaderViewModel } from './useInwardingLoaderViewModel';

/**
 * The crate that the item in hand comes from, if any, and the units left to put away. A resumed task names
 * its crate, otherwise the route does.
 */
export function useCrateInHand(route: { lpnId?: string; hasNavigatedFromResumeTask?: boolean }) {
  const { ongoingTask, ongoingTaskInwards, remainingInwardableQty } = useInwardingLoaderViewModel();
  const resumedLpnId = ongoingTask?.task_payload?.attributes?.in_progress_lpn;
  const lpnId = (route.hasNavigatedFromResumeTask ? resumedLpnId : route.lpnId) ?? '';
  // For the first bin, the task tells how many of the crate's units are left. For later ones, the state does.
  const isFirstBin = !ongoingTaskInwards.some(({ isCompleted }) => isCompleted);
  return {
    lpnId,
    remainingInwardableQty:
      lpnId && isFirstBin ? lpnRemainingQuantity(ongoingTask, lpnId) : remainingInwardableQty,
  };
}
