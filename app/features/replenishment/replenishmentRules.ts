import { TaskState } from '@/task-service/tasks/taskVocabulary';
import type {
  EInventoryAdjustmentDeviationReason,
  OngoingReplenishmentTask,
  ReplenishmentTask,
  ReplenishmentTaskCompletePayload,
} from './types';

/** The inventory of such a task is moved already; only its completion is left. */
export const isPartiallyCompletedReplenishmentTask = (task?: ReplenishmentTask | null) =>
  task?.task_state === TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED;

/** `reason` counts only when the picker gave none for a shortfall. */
export function getReplenishmentTaskCompletePayload(
  task: OngoingReplenishmentTask,
  reason: EInventoryAdjustmentDeviationReason,
): ReplenishmentTaskCompletePayload {
  const { quantity, reasonForLessQty } = task.userActions;
  const batch = {
    ...task.task_payload?.requested_inventory_movement_batches?.[0],
    quantity,
    deviation_reason: reasonForLessQty || reason,
  };
  return {
    ...task,
    task_payload: {
      ...task.task_payload,
      requested_inventory_movement_batches: [],
      inventory_movements: [{ batch }],
    },
  };
}
