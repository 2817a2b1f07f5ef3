import { getTaskItems, withTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask, ScannedPutAwayItem, TaskLocation } from '@/task-service/tasks/taskTypes';
import { findAlternateLocationWithAvailableCapacity, findPosition } from '../putAwayRules';

type Item = ScannedPutAwayItem;

const withLocation = (item: Item, change: Partial<TaskLocation>): Item => ({
  ...item,
  primary_location: { ...item.primary_location, ...change },
});

/** The item with the units that lie in its bin now. */
export const toPlaced = (item: Item, units: number): Item =>
  withLocation({ ...item, total_quantity: units }, { quantity_at_bin: units });

/** Units that didn't fit, on their way to another bin. */
export const toAlternate = (item: Item, bin: TaskLocation, units: number): Item => ({
  ...item,
  // The key begins with the bin.
  sku_id: bin.location_id + item.sku_id.slice(item.primary_location.location_id.length),
  total_quantity: units,
  primary_location: { ...bin, quantity_at_bin: 0, quantity_at_safety_stock: 0 },
});

export const toSafetyStock = (item: Item, units: number): Item =>
  withLocation(item, { quantity_at_safety_stock: units });

/** Units that are missing or damaged, with the reason that the loader chose. */
export const toReported = (item: Item, units: number, reason = '', isDamaged = false): Item =>
  withLocation(item, { [isDamaged ? 'damaged' : 'pilferage']: units, reason });

/** A bin for the units that did not fit. */
export function findAlternateBin(task: LoaderTask | null, item: Item): TaskLocation | null {
  if (!task) return null;
  // A bin of capacity 0 takes nothing, and one without a label can't be scanned. Its units would be lost.
  const position = findPosition(task, item);
  const usable = getTaskItems(task)
    .filter((_entry, at) => at === position)
    .map((entry) => ({
      ...entry,
      expiry_date: entry.expiry_date ?? '',
      alternate_location: entry.alternate_location?.filter(
        ({ capacity, location_qr_code }) => capacity !== 0 && location_qr_code,
      ),
    }));
  return findAlternateLocationWithAvailableCapacity(
    item.copyFromSkuId,
    item.expiry_date ?? '',
    withTaskItems(task, usable),
    [item.primary_location.location_id],
  );
}

/** How many units can be put into the bin at once. */
export const getMaxUnits = ({ total_quantity, primary_location: { capacity } }: Item) =>
  Math.min(total_quantity ?? 0, capacity ?? Number.POSITIVE_INFINITY);
