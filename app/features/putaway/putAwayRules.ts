import { sumOver } from '@/core/utils/sumOver';
import { getTaskItems, withTaskItems } from '@/task-service/tasks/taskRecords';
import type {
  LoaderTask,
  LoaderTaskItem,
  ScannedPutAwayItem,
  TaskLocation,
} from '@/task-service/tasks/taskTypes';
import { groupByLocationId } from './locationGroupRules';

/** Whether an entry is that of the task's item at a position. Its key also holds the bin, which may change. */
export const isEntryAt = (position: number) => (entry: ScannedPutAwayItem) =>
  entry.sku_id.endsWith(`,${entry.copyFromSkuId},${position}`);

/** Which of the task's items an entry belongs to. Two of them may share SKU, date, batch and bin. */
export function findPosition(task: LoaderTask, entry: ScannedPutAwayItem): number {
  const items = getTaskItems(task);
  const position = items.findIndex((_item, at) => isEntryAt(at)(entry));
  if (position >= 0) return position;
  // State saved by an earlier version of the app may have keys without the position.
  return items.findIndex(
    ({ sku_id, expiry_date, batch_id }) =>
      sku_id === entry.copyFromSkuId && expiry_date === entry.expiry_date && batch_id === entry.batch_id,
  );
}

/** A bin before anything was placed or reported there. */
export const withoutCounts = (bin: TaskLocation): TaskLocation => ({
  ...bin,
  pilferage: 0,
  damaged: 0,
  quantity_at_bin: 0,
  quantity_at_safety_stock: 0,
  reason: '',
  is_processed: false,
});

export interface PutAwayBin {
  locationId: string;
  items: ScannedPutAwayItem[];
  images: string[];
  isActive: boolean;
  itemScannedCount: number;
}

/** The bins that hold placed items, in the order of placing, then the others by their rank. */
export const toBins = (placed: ScannedPutAwayItem[], remaining: ScannedPutAwayItem[]): PutAwayBin[] =>
  Object.entries(groupByLocationId(groupByLocationId({}, placed, true), remaining, false)).map(
    ([locationId, { items, isActiveLocation }]) => ({
      locationId,
      items,
      images: items.flatMap(({ images }) => images.slice(0, 1)).slice(0, 3),
      isActive: isActiveLocation,
      itemScannedCount: items.filter(({ isPlacedItem }) => isPlacedItem).length,
    }),
  );

const rankOf = (item: LoaderTaskItem) => item.primary_location?.rank ?? 0;

export const sortItemsBasedOnRank = <Item extends LoaderTaskItem>(items: readonly Item[]): Item[] =>
  [...items].sort((a, b) => rankOf(a) - rankOf(b));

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

  const updateBin = (position: number, bin: TaskLocation): TaskLocation => {
    const concerns = (entry: Entry): entry is ScannedPutAwayItem =>
      entry?.primary_location.location_id === bin.location_id && findPosition(task, entry) === position;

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
    getTaskItems(task).map((item, position) => {
      const primary = item.primary_location && updateBin(position, item.primary_location);
      const alternates = item.alternate_location?.map((bin) => updateBin(position, bin));
      const isUnchanged =
        primary === item.primary_location &&
        alternates?.every((bin, at) => bin === item.alternate_location?.[at]) !== false;
      return isUnchanged ? item : { ...item, primary_location: primary, alternate_location: alternates };
    }),
  );
}

/** Adds the units of one kind that another record of the same bin names. */
export function addToLocation(
  location: TaskLocation,
  kind: 'damaged' | 'pilferage' | 'quantity_at_safety_stock',
  added: TaskLocation,
): TaskLocation {
  const units = added[kind] ?? 0;
  return units > 0 ? { ...location, [kind]: (location[kind] ?? 0) + units } : location;
}

export function calculateTotalUnitsForLocation(items: readonly LoaderTaskItem[], locationId: string): string {
  const here = items.filter((item) => item.primary_location?.location_id === locationId);
  return `${here.length} Items x ${sumOver(here, (item) => item.total_quantity)} Units`;
}
