import { getQcAggregate, getTaskItems } from '@/task-service/tasks/taskRecords';
import { isNotPartOfPo } from '@/task-service/tasks/taskRules';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import type { JobType } from '@/task-service/tasks/taskVocabulary';
import { isGRNManagerJob } from '../qcRules';

export const getSkuId = (task: LoaderTask) => getTaskItems(task)[0]?.sku_id ?? '';

/** Whether the item may be checked, or checked again. Otherwise it was not ordered, or is sent for put-away. */
export const canBeChecked = (task: LoaderTask) => !isNotPartOfPo(task) && !task.identifier;

/**
 * The tasks with one of the SKUs that a scan can mean in this job and view. In the view of checked items, it
 * means a waiting task only if no checked one has the SKU.
 */
export function findTasksOfSkus(
  jobType: JobType,
  pending: readonly LoaderTask[],
  completed: readonly LoaderTask[],
  isCompletedView: boolean,
  skuIds: readonly string[],
): LoaderTask[] {
  const isMeant = (task: LoaderTask) => skuIds.includes(getSkuId(task));
  const checked = completed.filter(isMeant);
  if (isGRNManagerJob(jobType) || (isCompletedView && checked.length > 0)) return checked;
  return [...pending.filter(isMeant), ...checked];
}

/** What the chooser offers: an item for each task, with the task's id and units at the same position. */
export function getSKUVariantMatchesForBarcodeScan(...search: Parameters<typeof findTasksOfSkus>) {
  const [jobType, , , isCompletedView] = search;
  const tasks = findTasksOfSkus(...search).filter((task) =>
    isGRNManagerJob(jobType) ? canBeChecked(task) : !(isCompletedView && isNotPartOfPo(task)),
  );
  return {
    skus: tasks.flatMap((task) => getTaskItems(task).slice(0, 1)),
    totalQtyArr: tasks.map((task) => getQcAggregate(task).total_quantity),
    taskIds: tasks.map(({ task_id }) => task_id),
  };
}

export const searchTasks = (tasks: readonly LoaderTask[], lowerCaseText: string) =>
  tasks.filter((task) => getTaskItems(task)[0]?.name?.toLowerCase().startsWith(lowerCaseText));
