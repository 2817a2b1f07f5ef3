import { useMemo } from 'react';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { findSkusByBarcode } from '@/orders/jobs/lookupService';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import { type CompletionCallbacks, completeReplenishment, reportReplenishment } from './replenishmentService';
import { ReplenishmentFlowSliceAction } from './replenishmentSlice';
import type { EInventoryAdjustmentDeviationReason, LessQtyReason } from './types';

/** The task in hand, and what the picker does with it. */
export function useReplenishmentViewModel() {
  const dispatch = useDispatchWrapper();
  const storeId = useSelectorWrapper(({ Auth }) => Auth.storeId);
  const storeInfo = useSelectorWrapper(({ Auth }) => Auth.storeInfo);
  const replenishmentTask = useSelectorWrapper(({ Replenishment }) => Replenishment.ongoingTask);
  const taskId = replenishmentTask?.task_id ?? '';

  const actions = useMemo(
    () => ({
      setSourceLocationScanned: () => dispatch(ReplenishmentFlowSliceAction.setSourceLocationScanned()),
      setSourceItemScanned: (quantity: number, reason: LessQtyReason) =>
        dispatch(ReplenishmentFlowSliceAction.setSourceItemScanned({ quantity, reason })),
      clearTask: () => dispatch(ReplenishmentFlowSliceAction.clearTask()),
      undoTask: () => dispatch(ReplenishmentFlowSliceAction.undoItemScanningState()),
      onCompleteReplenishmentTask: (
        fallbackReason: EInventoryAdjustmentDeviationReason,
        callbacks: CompletionCallbacks,
      ) => dispatch(reportReplenishment(fallbackReason, callbacks)),
      onCompleteTask: (version: number, callbacks: CompletionCallbacks) =>
        dispatch(completeReplenishment(taskId, version, callbacks)),
      getSkuDetailsByBarcode: (
        barcode: string,
        onSuccess: (skus: DynamicShelfLifeSku[]) => void,
        onError: (message: string, hasFailed: boolean) => void,
      ) => dispatch(findSkusByBarcode(barcode, onSuccess, onError)),
    }),
    [dispatch, taskId],
  );

  return { storeId, storeInfo, replenishmentTask, ...actions };
}
