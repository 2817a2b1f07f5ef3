import { extractRequestedBatches, getPartialTaskCompletePayload } from '../../inwardingRules';
import type { InwardingTask, InwardingTaskCompletePayload } from '../../types';

/** Reports every unit on the invoice as missing. */
export const getReqBodyForMarkItemAsMissing = (task: InwardingTask): InwardingTaskCompletePayload =>
  getPartialTaskCompletePayload(
    task,
    [],
    extractRequestedBatches(task).map(({ batch_id, expiry_date, quantity }) => ({
      qc_result: { missing_quantity: quantity ?? 0 },
      putaway_result: {},
      batch: { batch_id, expiry_date },
    })),
  );
