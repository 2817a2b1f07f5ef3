import type { LoaderTaskItem, ScannedPutAwayItem } from '@/task-service/tasks/taskTypes';
import type { ScannedItemLocationGroup } from './types';

/** One group for each location, in the order in which the locations first occur. */
export function createScannedItemOriginalByLocationIdList(items: LoaderTaskItem[]) {
  const groups = new Map<string, ScannedItemLocationGroup>();
  for (const item of items) {
    const locationId = item.primary_location?.location_id ?? '';
    const group = groups.get(locationId) ?? {
      sku_id: item.sku_id,
      locationId,
      locationQRCode: locationId,
      data: [],
    };
    group.data.push({
      ...item,
      isPlacedItem: false,
      copyFromSkuId: '',
      originalTotalQuantity: item.total_quantity,
    });
    groups.set(locationId, group);
  }
  return [...groups.values()];
}

export interface PutawayLocationGroup {
  isActiveLocation: boolean;
  items: ScannedPutAwayItem[];
}

/**
 * Adds the items to the groups of their locations. A new group is active if its items are placed, or if it
 * is that of the first waiting item.
 */
export function groupByLocationId(
  groups: Record<string, PutawayLocationGroup>,
  items: ScannedPutAwayItem[],
  isPlaced: boolean,
) {
  const result = { ...groups };
  items.forEach((item, index) => {
    const locationId = item.primary_location.location_id;
    const group = result[locationId];
    result[locationId] = {
      isActiveLocation: group?.isActiveLocation ?? (isPlaced || index === 0),
      items: [...(group?.items ?? []), { ...item, isPlacedItem: isPlaced }],
    };
  });
  return result;
}
