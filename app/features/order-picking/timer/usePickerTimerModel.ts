import { useCallback } from 'react';
import { shallowEqualWrapper, useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { orderByOrderIdSelector } from '@/orders/jobs/orderSelectors';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import { areAllItemsProcessed } from '../pickingItemRules';

/** The time that an order may take, and when it ends. */
export function usePickerTimerModel(orderJobId: string) {
  const dispatch = useDispatchWrapper();
  const values = useSelectorWrapper((state) => {
    const { metadata } = orderByOrderIdSelector(state, orderJobId) ?? {};
    const { items = [], pickerEndTime } = state.Picking.ongoingPickingJobs[orderJobId] ?? {};
    return {
      isAllItemsPicked: items.length > 0 && areAllItemsProcessed(items),
      pickerEndTime,
      isPickerTimerEnabledFromFirebase:
        state.FirebaseRemoteConfig.firebaseConfig.NATIVE_WEBVIEW_CONFIG?.isPickerTimerEnabled ?? false,
      remainingTimeToPickJobInSeconds: metadata?.remainingTimeToPickJobInSeconds ?? 0,
      totalTimeToPickJobInSeconds: metadata?.totalTimeToPickJobInSeconds ?? 0,
    };
  }, shallowEqualWrapper());
  const updateEndTimerMs = useCallback(
    (pickerEndTime: number) =>
      void dispatch(PickingFlowSliceAction.updateEndTimer({ orderJobId, pickerEndTime })),
    [dispatch, orderJobId],
  );
  return { ...values, updateEndTimerMs };
}
