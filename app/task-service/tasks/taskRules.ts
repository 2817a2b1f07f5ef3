import { TEXTS } from '@/core/texts/texts';
import { formatAssignmentTime } from '@/core/utils/dateUtils';
import { sumOver } from '@/core/utils/sumOver';
import type { RTVTask } from '@/features/return-to-vendor/types';
import { getQcAggregate, getTaskItems } from './taskRecords';
import type {
  InventoryQcMeta,
  LoaderTask,
  LoaderTaskItem,
  ScannedPutAwayItem,
  TaskLocation,
  TaskMetaQc,
} from './taskTypes';
import { JobType, LoaderTaskNames, TaskState, TaskType } from './taskVocabulary';

const NO_LOCATION: TaskLocation = { location_id: '', location_qr_code: '' };

export function createScannedItemsFromLoaderTaskItem(items: readonly LoaderTaskItem[]): ScannedPutAwayItem[] {
  return items.map((item, position) => {
    const primaryLocation = item.primary_location ?? NO_LOCATION;
    return {
      ...item,
      sku_id: [primaryLocation.location_id, item.sku_id, position].join(),
      copyFromSkuId: item.sku_id,
      originalTotalQuantity: item.total_quantity ?? 0,
      isPlacedItem: false,
      primary_location: primaryLocation,
      alternate_location: [],
      images: item.images ?? [],
      barcode: item.barcode ?? [],
    };
  });
}

/** What a put-away's location screen says of its task. */
export interface PutAwaySize {
  itemCount: number;
  totalUnit: number;
}

export const sizeOfPutAway = (task: LoaderTask): PutAwaySize => ({
  itemCount: getTaskItems(task).length,
  totalUnit: task.total_units ?? 0,
});

const TASK_NAMES: Readonly<Record<TaskType, LoaderTaskNames>> = {
  TASK_TYPE_INVENTORY_QC: LoaderTaskNames.ITEM_QC,
  TASK_TYPE_CYCLE_COUNT: LoaderTaskNames.CYCLE_COUNT,
  TASK_TYPE_INWARDING: LoaderTaskNames.INWARDING,
  TASK_TYPE_GRIN: LoaderTaskNames.GRN,
  TASK_TYPE_PICKING: LoaderTaskNames.RTV,
  TASK_TYPE_INVENTORY_MOVEMENT: LoaderTaskNames.REPLENISHMENT,
  TASK_TYPE_PUT_AWAY: LoaderTaskNames.PUTAWAY,
  TASK_TYPE_QA: LoaderTaskNames.PUTAWAY,
  TASK_TYPE_INVALID: LoaderTaskNames.PUTAWAY,
};

/** A kind that the back end has learned since this version was built counts as a put-away. */
export const getTaskTypeString = (taskType: TaskType): LoaderTaskNames =>
  TASK_NAMES[taskType] ?? LoaderTaskNames.PUTAWAY;

/** Since when a task is in hand; empty when it has no time. A start time that is missing may be the empty text. */
export function getAssignedOnText(task: Pick<LoaderTask, 'start_time' | 'created_at_time'>): string {
  const time = task.start_time || task.created_at_time;
  return time ? `${TEXTS.ASSIGNED_ON} ${formatAssignmentTime(time)}` : '';
}

type Begun = Pick<LoaderTask, 'start_time'>;

/** Whether somebody has begun the task anew since `held` was read. Unknown start times count as no. */
export const isBegunAnew = (held: Begun, changed: Begun) =>
  Boolean(held.start_time && changed.start_time) && held.start_time !== changed.start_time;

export const isPutawayJob = (jobType?: JobType) => jobType === JobType.JOB_TYPE_PUT_AWAY;
export const getInwardingTaskCompleteType = () => TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED;

export const aggregateOf = (taskMetaQc: TaskMetaQc | null | undefined): Partial<InventoryQcMeta> =>
  taskMetaQc?.inventory_qc_meta_aggregate ?? {};

export function calculateTotalUnitsForLocationInwarding(tasks: readonly LoaderTask[]): string {
  const units = sumOver(tasks, (task) => getQcAggregate(task).total_quantity);
  return `${tasks.length} Items / ${units} Units`;
}

/** Units that the worker sees as "returned". Missing ones count too. */
export function getReturnedItemsQty(taskMetaQc?: TaskMetaQc | null): number {
  const { damaged, expired, missing, excess_pr } = aggregateOf(taskMetaQc);
  return sumOver([damaged, expired, missing, excess_pr], (units) => units);
}

/** Only returns are picked through the task service. */
export const isReturnTask = (task: LoaderTask): task is LoaderTask & RTVTask =>
  task.task_type === TaskType.TASK_TYPE_PICKING;

export const withoutTask = (tasks: LoaderTask[], taskId?: string) =>
  tasks.some((task) => task.task_id === taskId) ? tasks.filter((task) => task.task_id !== taskId) : tasks;

const SHOWN_ID_LENGTH = 6;

/** The task id as shown: "#" and its last six characters. */
export const getTrimReplenishmentTaskId = (taskId?: string) =>
  taskId ? `#${taskId.slice(-SHOWN_ID_LENGTH)}` : '# ';

/** Whether its item is not on the purchase order. The service says so of the task or of the item. */
export const isNotPartOfPo = (task: LoaderTask) =>
  task.is_not_part_of_po || getTaskItems(task)[0]?.is_not_part_of_po;
