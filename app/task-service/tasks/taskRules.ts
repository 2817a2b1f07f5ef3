import { TEXTS } from '@/core/texts/texts';
import { formatAssignmentTime } from '@/core/utils/dateUtils';
import { sumOver } from '@/core/utils/sumOver';
import type { RTVTask } from '@/features/return-to-vendor/types';
import type { JobMeta } from '../jobs/jobTypes';
import { getQcAggregate, getTaskItems, withTaskItems } from './taskRecords';
import type {
  InventoryQcMeta,
  LoaderTask,
  LoaderTaskItem,
  ScannedPutAwayItem,
  TaskLocation,
  TaskMetaQc,
} from './taskTypes';
import { JobType, LoaderTaskNames, PurchaseReturnStatus, TaskState, TaskType } from './taskVocabulary';

const NO_LOCATION: TaskLocation = { location_id: '', location_qr_code: '' };

/** A put-away needs at least one item, and a bin for each. */
const isUsable = (task: LoaderTask) =>
  getTaskItems(task).length > 0 && getTaskItems(task).every((item) => item.primary_location);

function withLists(item: LoaderTaskItem): LoaderTaskItem {
  if (item.alternate_location && item.images && item.barcode) return item;
  return {
    ...item,
    alternate_location: item.alternate_location ?? [],
    images: item.images ?? [],
    barcode: item.barcode ?? [],
  };
}

/** The tasks that can be put away, without the one that is being worked on. */
export function validateTaskEntity(tasks: readonly LoaderTask[], ongoingTaskId?: string): LoaderTask[] {
  return tasks
    .filter((task) => !(ongoingTaskId && task.task_id === ongoingTaskId) && isUsable(task))
    .map((task) => {
      const items = getTaskItems(task).map(withLists);
      return items.every((item, i) => item === getTaskItems(task)[i]) ? task : withTaskItems(task, items);
    });
}

/** Some items come with a list of empty image addresses. */
export const withoutEmptyImages = (images?: string[] | null) =>
  images?.[0] === '' ? images.filter((image) => image !== '') : (images ?? []);

const unprocessed = (location: TaskLocation): TaskLocation => ({ ...location, is_processed: false });

/** The task as a fresh put-away begins with it, or null when it can't be put away. */
export function validateSingleTaskEntity(task: LoaderTask | null | undefined): LoaderTask | null {
  if (!task || !isUsable(task)) return null;
  return withTaskItems(
    task,
    getTaskItems(task).map((item) => ({
      ...withLists(item),
      images: withoutEmptyImages(item.images),
      primary_location: item.primary_location && unprocessed(item.primary_location),
      alternate_location: (item.alternate_location ?? []).map(unprocessed),
    })),
  );
}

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

/** The smallest free bin for units that did not fit; on equal capacity the one that ranks first. */
export function findAlternateLocationWithAvailableCapacity(
  skuId: string,
  expiryDate: string,
  task: LoaderTask | null | undefined,
  locationIdsInUse: readonly string[],
): TaskLocation | null {
  const item = getTaskItems(task).find((entry) => entry.sku_id === skuId && entry.expiry_date === expiryDate);
  const free = (item?.alternate_location ?? []).filter(
    (bin) =>
      !bin.is_processed && typeof bin.capacity === 'number' && !locationIdsInUse.includes(bin.location_id),
  );
  const smallest = Math.min(...free.map((bin) => bin.capacity ?? 0));
  return free
    .filter((bin) => bin.capacity === smallest && typeof bin.rank === 'number')
    .reduce<TaskLocation | null>(
      (best, bin) => (best && (best.rank ?? 0) <= (bin.rank ?? 0) ? best : bin),
      null,
    );
}

type Entry = ScannedPutAwayItem | null | undefined;

/** Enters one quantity confirmation of a put-away into the bins that it concerns. */
export function computeAndUpdateOngoingTask(
  task: LoaderTask | null | undefined,
  placed: Entry,
  safetyStock: Entry,
  damaged: Entry,
): LoaderTask | null {
  if (!task) return null;
  if (getTaskItems(task).length === 0) return task;

  const updateBin = (item: LoaderTaskItem, bin: TaskLocation): TaskLocation => {
    const concerns = (entry: Entry): entry is ScannedPutAwayItem =>
      entry?.primary_location.location_id === bin.location_id &&
      entry.expiry_date === item.expiry_date &&
      entry.batch_id === item.batch_id &&
      entry.copyFromSkuId === item.sku_id;

    let next = bin;
    if (concerns(placed)) {
      next = { ...next, quantity_at_bin: placed.primary_location.quantity_at_bin, is_processed: true };
    }
    if (concerns(safetyStock)) {
      next = addToLocation(next, 'quantity_at_safety_stock', safetyStock.primary_location);
    }
    if (concerns(damaged)) {
      next = {
        ...addToLocation(
          addToLocation(next, 'damaged', damaged.primary_location),
          'pilferage',
          damaged.primary_location,
        ),
        reason: damaged.primary_location.reason,
      };
    }
    return next;
  };

  return withTaskItems(
    task,
    getTaskItems(task).map((item) => {
      const primary = item.primary_location && updateBin(item, item.primary_location);
      const alternates = item.alternate_location?.map((bin) => updateBin(item, bin));
      const isUnchanged =
        primary === item.primary_location &&
        alternates?.every((bin, position) => bin === item.alternate_location?.[position]) !== false;
      return isUnchanged ? item : { ...item, primary_location: primary, alternate_location: alternates };
    }),
  );
}

/** Adds one kind of units of another record of the same bin. */
export function addToLocation(
  location: TaskLocation,
  kind: 'damaged' | 'pilferage' | 'quantity_at_safety_stock',
  added: TaskLocation,
): TaskLocation {
  const units = added[kind] ?? 0;
  return units > 0 ? { ...location, [kind]: (location[kind] ?? 0) + units } : location;
}

const TASK_TYPE_OF_JOB: Readonly<Record<JobType, TaskType>> = {
  JOB_TYPE_INVENTORY_QC: TaskType.TASK_TYPE_INVENTORY_QC,
  JOB_TYPE_CYCLE_COUNT: TaskType.TASK_TYPE_CYCLE_COUNT,
  JOB_TYPE_GRN: TaskType.TASK_TYPE_GRIN,
  JOB_TYPE_INWARDING: TaskType.TASK_TYPE_INWARDING,
  JOB_TYPE_INVENTORY_MOVEMENT: TaskType.TASK_TYPE_INVENTORY_MOVEMENT,
  JOB_TYPE_PUT_AWAY: TaskType.TASK_TYPE_PUT_AWAY,
  JOB_TYPE_PICKING: TaskType.TASK_TYPE_PUT_AWAY,
  JOB_TYPE_OUTWARDING: TaskType.TASK_TYPE_PUT_AWAY,
  JOB_TYPE_INVALID: TaskType.TASK_TYPE_PUT_AWAY,
};

/** A kind that the back end has learned since this version was built counts as a put-away; so for tasks, below. */
export const getTaskTypeFromJobState = (jobType: JobType): TaskType =>
  TASK_TYPE_OF_JOB[jobType] ?? TaskType.TASK_TYPE_PUT_AWAY;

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

export const getTaskTypeString = (taskType: TaskType): LoaderTaskNames =>
  TASK_NAMES[taskType] ?? LoaderTaskNames.PUTAWAY;

/** Since when a task is in hand; empty when it has no time. A start time that is missing may be the empty text. */
export function getAssignedOnText(task: Pick<LoaderTask, 'start_time' | 'created_at_time'>): string {
  const time = task.start_time || task.created_at_time;
  return time ? `${TEXTS.ASSIGNED_ON} ${formatAssignmentTime(time)}` : '';
}

export const isItemQCJob = (jobType?: JobType) => jobType === JobType.JOB_TYPE_INVENTORY_QC;
export const isGRNManagerJob = (jobType?: JobType) => jobType === JobType.JOB_TYPE_GRN;
export const isPutawayJob = (jobType?: JobType) => jobType === JobType.JOB_TYPE_PUT_AWAY;
export const isInwardingJob = (jobType?: JobType) => jobType === JobType.JOB_TYPE_INWARDING;

export const getInwardingNewTaskType = () => TaskState.TASK_STATE_CREATED;
export const getInwardingTaskCompleteType = () => TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED;
export const getInwardingTaskCompleteUnderReviewType = () =>
  TaskState.TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW;

export const getPRInvalidStatus = () => PurchaseReturnStatus.PURCHASE_RETURN_STATUS_INVALID;
export const getPRStatusRequested = () => PurchaseReturnStatus.PURCHASE_RETURN_STATUS_REQUESTED;
export const getPrReqiredFlag = (jobMeta?: JobMeta) => jobMeta?.finance_details?.is_pr_required;

export function calculateTotalUnitsForLocation(items: readonly LoaderTaskItem[], locationId: string): string {
  const here = items.filter((item) => item.primary_location?.location_id === locationId);
  return `${here.length} Items x ${sumOver(here, (item) => item.total_quantity)} Units`;
}

const aggregateOf = (taskMetaQc: TaskMetaQc | null | undefined): Partial<InventoryQcMeta> =>
  taskMetaQc?.inventory_qc_meta_aggregate ?? {};

export function calculateTotalUnitsForLocationInwarding(tasks: readonly LoaderTask[]): string {
  const units = sumOver(tasks, (task) => getQcAggregate(task).total_quantity);
  return `${tasks.length} Items / ${units} Units`;
}

/** Units that go back to the supplier. */
export function getReturnedItemsQty(taskMetaQc?: TaskMetaQc | null): number {
  const { damaged, expired, missing, excess_pr } = aggregateOf(taskMetaQc);
  return sumOver([damaged, expired, missing, excess_pr], (units) => units);
}

export const getAcceptedItemsQty = (taskMetaQc?: TaskMetaQc | null): number =>
  aggregateOf(taskMetaQc).good_to_go ?? 0;

/** Whether an entered MRP lies outside the tolerance, in percent, around the reference. */
export function isMRPExceed(mrp: number, referenceMrp: number, tolerance: number): boolean {
  if (!(referenceMrp > 0 && tolerance > 0)) return false;
  const margin = (referenceMrp * tolerance) / 100;
  return mrp > referenceMrp + margin || mrp < referenceMrp - margin;
}

/** Only returns are picked through the task service. */
export const isReturnTask = (task: LoaderTask): task is LoaderTask & RTVTask =>
  task.task_type === TaskType.TASK_TYPE_PICKING;

export const withoutTask = (tasks: LoaderTask[], taskId?: string) =>
  tasks.some((task) => task.task_id === taskId) ? tasks.filter((task) => task.task_id !== taskId) : tasks;
