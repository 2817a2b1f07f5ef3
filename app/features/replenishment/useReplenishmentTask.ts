import { useMemo } from 'react';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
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

/** The view model, the task in hand as screens read it, and how they tell what was done with it. */
export function useReplenishmentTask() {
  const model = useReplenishmentViewModel();
  const { replenishmentTask } = model;
  const task = useMemo(() => new ReplenishmentTaskAdapter(replenishmentTask ?? NO_TASK), [replenishmentTask]);
  const events = useMemo(
    () => createScreenEvents(ScreenNamesForInstrumentation.REPLENISHMENT, task.getTaskId),
    [task],
  );
  return { ...model, task, events };
}
