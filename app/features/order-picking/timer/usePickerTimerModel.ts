import { useCallback } from 'react';
import { shallowEqualWrapper, useDispatchWrapper, useSelectorWrapper } from '@/components/theme/storeHooks';
import { orderByOrderIdSelector } from '@/features/loader/jobsSelectors';
import { PickingFlowSliceAction } from '@/features/picking-home/pickingSlice';
import { areAllItemsProcessed } from '../pickingItemRules';

/** The time that an order may take, and when it ends. */
export function usePickerTimerModel(orderJobId: string) {
  const dispatch = useDispatchWrapper();
  const values = useSelectorWrapper((state) => {
    const orderDetails = orderByOrderIdSelector(state, orderJobId);
    const ongoingPickingJobs = state.Picking.ongoingPickingJobs[orderJobId];
    const items = ongoingPickingJobs?.items ?? [];
    return {
      orderDetails,
      ongoingPickingJobs,
      isAllItemsPicked: items.length > 0 && areAllItemsProcessed(items),
      pickerEndTime: ongoingPickingJobs?.pickerEndTime,
      isPickerTimerEnabledFromFirebase:
        state.FirebaseRemoteConfig.firebaseConfig.NATIVE_WEBVIEW_CONFIG?.isPickerTimerEnabled ?? false,
      remainingTimeToPickJobInSeconds: orderDetails?.metadata?.remainingTimeToPickJobInSeconds ?? 0,
      totalTimeToPickJobInSeconds: orderDetails?.metadata?.totalTimeToPickJobInSeconds ?? 0,
    };
  }, shallowEqualWrapper());
  const updateEndTimerMs = useCallback(
    (pickerEndTime: number) =>
      void dispatch(PickingFlowSliceAction.updateEndTimer({ orderJobId, pickerEndTime })),
    [dispatch, orderJobId],
  );
  return { ...values, updateEndTimerMs };
}
