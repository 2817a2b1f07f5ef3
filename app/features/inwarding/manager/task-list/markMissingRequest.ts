import { sumOver } from '@/core/utils/sumOver';
import { extractRequestedBatches, getPartialTaskCompletePayload } from '../../inwardingRules';
import type { BatchAggregatedQc, InwardingTask, InwardingTaskCompletePayload } from '../../types';

const countTaken = (units?: BatchAggregatedQc | null) =>
  sumOver([units?.accepted_quantity, units?.damaged_quantity, units?.expired_quantity], (count) => count);

/**
 * Reports as missing those billed units that have not come in. Some crates of the item may have come in
 * already. If more units of one batch came than were billed, fewer of the other batches count as missing.
 */
export function getReqBodyForMarkItemAsMissing(task: InwardingTask): InwardingTaskCompletePayload {
  const batches = extractRequestedBatches(task);
  const taken = task.task_payload?.batch_aggregated_qc ?? {};
  let left = sumOver(batches, ({ quantity }) => quantity) - sumOver(Object.values(taken), countTaken);
  const results = batches.map(({ batch_id, expiry_date, quantity }) => {
    const open = (quantity ?? 0) - countTaken(taken[batch_id ?? '']);
    const missing_quantity = Math.max(0, Math.min(open, left));
    left -= missing_quantity;
    return { qc_result: { missing_quantity }, putaway_result: {}, batch: { batch_id, expiry_date } };
  });
  return getPartialTaskCompletePayload(task, [], results);
}
