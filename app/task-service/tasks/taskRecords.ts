import { withoutNulls } from '@/core/utils/received';
import type { InventoryQcMeta, LoaderTask, LoaderTaskItem } from './taskTypes';

/** Readers of the parts of a task that may be absent, and their writers. */

export const NO_UNITS: InventoryQcMeta = {
  total_quantity: 0,
  received: 0,
  good_to_go: 0,
  damaged: 0,
  expired: 0,
  missing: 0,
  excess: 0,
  excess_pr: 0,
};

export const getTaskItems = (task?: LoaderTask | null): LoaderTaskItem[] => task?.task_info?.sku_info ?? [];

export const withTaskItems = (task: LoaderTask, items: LoaderTaskItem[]): LoaderTask => ({
  ...task,
  task_info: { ...task.task_info, sku_info: items },
});

/** The sums over the task's items. */
export const getQcAggregate = (task?: LoaderTask | null): InventoryQcMeta => ({
  ...NO_UNITS,
  ...withoutNulls(task?.task_info?.task_meta_qc?.inventory_qc_meta_aggregate),
});
