import { attempt } from '@/core/logging/attempt';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import { recordReturnFailure } from '../salesReturnEvents';
import {
  areInwardsCountable,
  transformInwardingTaskToSalesReturnItemList,
  transformSkuDetailsListToItemDataList,
  trasnformInwardingTasksToItemDataList,
} from '../salesReturnItemRules';
import type { SalesReturnTask } from '../types';

/** Items from the server's records. The monitor is told of records that cannot be read. */

function readList<Item>(read: () => Item[], failureName: string, records: object) {
  const items = attempt(read);
  if (!items) recordReturnFailure(failureName, { data: records });
  return items ?? [];
}

/** Reports tasks whose returned units can't be counted. The number that they show is a guess. */
function reportUncountable(tasks: SalesReturnTask[]) {
  for (const inwards of tasks.map((task) => task.task_payload?.inwards)) {
    if (areInwardsCountable(inwards)) continue;
    recordReturnFailure(NR_EVENT_NAMES.SRE_FAILED_TO_CALCULATE_ACCEPTED_QTY, {
      data: { inwards },
    });
  }
}

export const readFoundSkus = (skus: DynamicShelfLifeSku[]) =>
  readList(
    () => transformSkuDetailsListToItemDataList(skus),
    NR_EVENT_NAMES.SRE_FAILED_TO_TRANSFORMED_SKU_LIST,
    { skus },
  );

export function readFoundTasks(tasks: SalesReturnTask[]) {
  reportUncountable(tasks);
  return trasnformInwardingTasksToItemDataList(tasks);
}

export const readTakenBack = (tasks: SalesReturnTask[]) =>
  readList(
    () => {
      reportUncountable(tasks);
      return transformInwardingTaskToSalesReturnItemList(tasks);
    },
    NR_EVENT_NAMES.SRE_FAILED_TO_TRANSFORMED_TASK_LIST,
    { tasks },
  );
