import { EInwardingTaskType } from '@/features/loader/taskVocabulary';
import { extractRequestedBatches, getSkuId } from '../../inwardingRules';
import type { InwardingTask, InwardingTaskCompletePayload } from '../../types';

/** Reports every unit on the invoice as missing. */
export const getReqBodyForMarkItemAsMissing = (task: InwardingTask): InwardingTaskCompletePayload => ({
  task_id: task.task_id,
  version: task.version,
  task_type: EInwardingTaskType.TASK_TYPE_INWARDING,
  task_payload: {
    sku_id: getSkuId(task),
    inwards: [
      {
        inward_results: extractRequestedBatches(task).map(({ batch_id, expiry_date, quantity }) => ({
          qc_result: { missing_quantity: quantity ?? 0 },
          putaway_result: {},
          batch: { batch_id, expiry_date },
        })),
        lpn_id: '',
      },
    ],
  },
});
