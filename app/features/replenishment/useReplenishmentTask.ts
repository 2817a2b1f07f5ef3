import { useMemo } from 'react';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useLeaveWhen } from '@/core/navigation/screenFocus';
import { useClose } from '@/core/navigation/useCloseScreen';
import { ReplenishmentTaskAdapter } from './replenishmentTaskAdapter';
import {
  EInventoryAdjustmentDeviationReason,
  EReplenishmentTaskState,
  type OngoingReplenishmentTask,
} from './types';
import { useReplenishmentViewModel } from './useReplenishmentViewModel';

/** Stands in for a task that is gone, until its screens have closed. */
const NO_TASK: OngoingReplenishmentTask = {
  task_id: '',
  userActions: {
    quantity: 0,
    reasonForLessQty: EInventoryAdjustmentDeviationReason.INVENTORY_ADJUSTMENT_DEVIATION_REASON_INVALID,
    state: EReplenishmentTaskState.PENDING,
  },
};

/** The view model, the task in hand as the screens read it, and its events for analytics. */
export function useReplenishmentTask() {
  const model = useReplenishmentViewModel();
  const { replenishmentTask } = model;
  // When the task is over, each of its screens closes itself and so uncovers the next, down to the home.
  useLeaveWhen(!replenishmentTask, useClose());
  const task = useMemo(() => new ReplenishmentTaskAdapter(replenishmentTask ?? NO_TASK), [replenishmentTask]);
  const events = useMemo(
    () => createScreenEvents(ScreenNamesForInstrumentation.REPLENISHMENT, task.getTaskId),
    [task],
  );
  return { ...model, task, events };
}
