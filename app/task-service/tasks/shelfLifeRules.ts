import type { DynamicShelfLifeSku } from '../racks/skuTypes';
import { getTaskItems, withTaskItems } from './taskRecords';
import type { LoaderTask } from './taskTypes';

/** The catalogue sends numbers as texts. An empty text says no more than none does. */
function readDays(value?: string | null) {
  const text = String(value ?? '').trim();
  return text && Number.isFinite(Number(text)) ? Number(text) : undefined;
}

/** The task with what the catalogue knows about the SKU's shelf life in each of its items; what it lacks stays. */
export function updateDynamicShelfLifeData(task: LoaderTask, sku?: DynamicShelfLifeSku): LoaderTask {
  const { shelfLifeNumber, inwardingCutoff, sellableShelfLife } = sku?.attributes ?? {};
  return withTaskItems(
    task,
    getTaskItems(task).map((item) => ({
      ...item,
      // Nothing keeps for no day: that stands for a shelf life that nobody has entered.
      shelf_life_days: readDays(shelfLifeNumber) || item.shelf_life_days,
      inwarding_cutoff: readDays(inwardingCutoff) ?? item.inwarding_cutoff,
      sellable_shelf_life_days: readDays(sellableShelfLife) ?? item.sellable_shelf_life_days,
    })),
  );
}
