import type { InwardingTaskPayload } from '@/features/inwarding/types';
import type { Pod } from '../pod/pod';
import { productNamed } from '../pod/store/products';

export function intakeOf(pod: Pod, name: string) {
  const { skuId } = productNamed(name);
  const found = Object.values(pod.state.tasks.byId).find(({ task_type, task_payload }) => {
    const payload: InwardingTaskPayload = task_payload ?? {};
    return task_type === 'TASK_TYPE_INWARDING' && payload.sku_id === skuId;
  });
  if (!found) throw new Error(`${name} is not being inwarded`);
  const payload: InwardingTaskPayload = found.task_payload ?? {};
  return { task: found, payload, batchId: payload.requested_batches?.[0]?.batch_id ?? '' };
}

/** A loader has counted the water at several bins. The sums are higher than what one field takes. */
export function reportWater(pod: Pod) {
  const { task, payload, batchId } = intakeOf(pod, 'Spring Water');
  const units = { accepted_quantity: 14, damaged_quantity: 3, expired_quantity: 1, excess_quantity: 2 };
  pod.state.tasks.byId[task.task_id] = {
    ...task,
    task_state: 'TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW',
    task_payload: {
      ...payload,
      attributes: { ...payload.attributes, max_allowed_input_quantity: 1 },
      batch_aggregated_qc: { [batchId]: units },
    },
  };
}
