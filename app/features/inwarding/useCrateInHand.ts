import { lpnRemainingQuantity } from './dispositionRules';
import { useInwardingLoaderViewModel } from './useInwardingLoaderViewModel';

/** The crate that the item in hand comes from, if any, and the units left to take. A resumed task names it itself. */
export function useCrateInHand(route: { lpnId?: string; hasNavigatedFromResumeTask?: boolean }) {
  const { ongoingTask, ongoingTaskInwards, remainingInwardableQty } = useInwardingLoaderViewModel();
  const resumedLpnId = ongoingTask?.task_payload?.attributes?.in_progress_lpn;
  const lpnId = (route.hasNavigatedFromResumeTask ? resumedLpnId : route.lpnId) ?? '';
  // The task tells what the crate brings to the first bin, the state what each bin has left for the next one.
  const isFirstBin = !ongoingTaskInwards.some(({ isCompleted }) => isCompleted);
  return {
    lpnId,
    remainingInwardableQty:
      lpnId && isFirstBin ? lpnRemainingQuantity(ongoingTask, lpnId) : remainingInwardableQty,
  };
}
