import type { InventoryMovementBatch } from '@/features/replenishment/types';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { filledText, list, number, openRecord } from '../checks';
import { type CodeGroup, refusal } from '../domain';
import type { Pod } from '../pod';
import { PRODUCTS } from '../store/products';
import { changeUnits } from '../store/racks';
import { replenishmentTask } from '../store/tasks';
import type { Worker } from './people';
import { changeTask, plainTasks, type Sent, type TaskKind } from './taskBoard';

/** Stock that pickers bring from the storage racks to where it is picked. */

type TaskPayload = { requested_inventory_movement_batches?: InventoryMovementBatch[] };

const requestedBatch = ({ task_payload }: LoaderTask) =>
  (task_payload as TaskPayload | undefined)?.requested_inventory_movement_batches?.[0];

const movement = openRecord({
  requested_inventory_movement_batches: list(openRecord({})),
  inventory_movements: list(
    openRecord({ batch: openRecord({ sku_id: filledText, quantity: number, deviation_reason: number }) }),
  ),
});

/** Moves the reported units. The task stays with the picker until it is completed. */
function replenish(pod: Pod, worker: Worker, { task_id, version, task_payload }: Sent) {
  const { inventory_movements } = movement.read(task_payload, 'the movement');
  const moved = inventory_movements[0]?.batch;
  const task = pod.state.tasks.byId[task_id];
  const asked = task && requestedBatch(task);
  if (!moved || !asked || moved.sku_id !== asked.sku_id) return refusal('This item is not part of the task');
  const { from_location, to_location } = asked;
  const quantity = asked.quantity ?? 0;
  const expiry_date = asked.expiry_date ?? '';
  if (moved.quantity > quantity) return refusal(`Only ${quantity} units are to be moved`);
  if (moved.quantity < quantity && moved.deviation_reason === 0) {
    return refusal('Say why fewer units were moved');
  }
  if (version !== task.version && task.task_state !== 'TASK_STATE_COMPLETED') {
    return refusal('This task has changed meanwhile', 9, 200, task);
  }
  const move = (current: LoaderTask): LoaderTask => {
    const { shelves } = pod.state.racks;
    if (moved.quantity > 0) {
      changeUnits(shelves, moved.sku_id, from_location?.id ?? '', expiry_date, -moved.quantity);
      changeUnits(shelves, moved.sku_id, to_location?.id ?? '', expiry_date, moved.quantity);
    }
    return {
      ...current,
      task_payload: { ...Object(current.task_payload), inventory_movements },
      task_state: 'TASK_STATE_CREATED_PARTIALLY_COMPLETED',
    };
  };
  return changeTask(pod, worker, { task_id }, move, (changed) => ({ version: changed.version }));
}

export const replenishmentTasks: TaskKind = { ...plainTasks, partiallyComplete: replenish };

/** Gives the picker one more task. */
export function askForReplenishment(pod: Pod) {
  const { byId, assignedTo } = pod.state.tasks;
  const number = 700101 + Object.keys(byId).filter((id) => id.startsWith('T-REPL-')).length;
  const task = replenishmentTask(number, ['Cola', 6, 'S-01-02'], pod.now());
  byId[task.task_id] = task;
  assignedTo[task.task_id] = '9000000001';
  return {
    notification: { title: 'Replenishment', body: 'Cola runs out: bring some from the storage' },
    data: { type: 'NEW_REPLENISHMENT_TASK' },
  };
}

/** The labels of the picker's replenishments, each in the order of their use. */
export function replenishmentCodes(pod: Pod, { mobile }: Worker): CodeGroup[] {
  const { byId, assignedTo } = pod.state.tasks;
  const inHand = Object.values(byId).filter(
    ({ task_id, task_type, task_state }) =>
      task_type === 'TASK_TYPE_INVENTORY_MOVEMENT' &&
      task_state !== 'TASK_STATE_COMPLETED' &&
      assignedTo[task_id] === mobile,
  );
  return inHand.flatMap((task) => {
    const batch = requestedBatch(task);
    if (!batch) return [];
    const { attributes, from_location, to_location, sku_id } = batch;
    const other = PRODUCTS.find(({ skuId }) => skuId !== sku_id);
    return {
      title: `Replenishment of ${attributes?.product_name}`,
      about: [task.task_id],
      codes: [
        { text: from_location?.qr_code ?? '', label: `Pickup location ${from_location?.id}` },
        { text: attributes?.barcodes?.[0] ?? '', label: attributes?.product_name ?? '' },
        { text: to_location?.qr_code ?? '', label: `Replenish location ${to_location?.id}` },
        { text: other?.barcode ?? '', label: `${other?.name}, which is not part of it` },
      ],
    };
  });
}
