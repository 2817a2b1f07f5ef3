import { useMemo } from 'react';
import { ReplenishmentTaskAdapter } from './replenishmentTaskAdapter';
import {
  EInventoryAdjustmentDeviationReason,
  EReplenishmentTaskState,
  type OngoingReplenishmentTask,
} from './types';
import { useReplenishmentViewModel } from './useReplenishmentViewModel';

/** A logout takes the task away while its screens are still open. */
const NO_TASK: OngoingReplenishmentTask = {
  task_id: '',
  userActions: {
    quantity: 0,
    reasonForLessQty: EInventoryAdjustmentDeviationReason.INVENTORY_ADJUSTMENT_DEVIATION_REASON_INVALID,
    state: EReplenishmentTaskState.PENDING,
  },
};

/** The view model, and the task in hand as screens read it. */
export function useReplenishmentTask() {
  const model = useReplenishmentViewModel();
  const { replenishmentTask } = model;
  const task = useMemo(() => new ReplenishmentTaskAdapter(replenishmentTask ?? NO_TASK), [replenishmentTask]);
  return { ...model, task };
}
