import type { ScannedPutAwayItem, TaskLocation } from '@/task-service/tasks/taskTypes';
import { groupByLocationId } from './locationGroupRules';

/** Whether an entry is that of the task's item at a position. Its key also holds the bin, which may change. */
export const isEntryAt = (position: number) => (entry: ScannedPutAwayItem) =>
  entry.sku_id.endsWith(`,${entry.copyFromSkuId},${position}`);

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
