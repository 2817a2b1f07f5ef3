import type { DynamicShelfLifeSku } from '../racks/skuTypes';
import { getTaskItems, withTaskItems } from './taskRecords';
import type { LoaderTask } from './taskTypes';

/** The catalogue sends numbers as texts. An empty text says no more than none does. */
function readDays(value?: string | null) {
  const text = String(value ?? '').trim();
  return text && Number.isFinite(Number(text)) ? Number(text) : undefined;
}

/** Copies the catalogue's shelf life of the SKU into each item. What the catalogue lacks stays as it is. */
export function updateDynamicShelfLifeData(task: LoaderTask, sku?: DynamicShelfLifeSku): LoaderTask {
  const { shelfLifeNumber, inwardingCutoff, sellableShelfLife } = sku?.attributes ?? {};
  return withTaskItems(
    task,
    getTaskItems(task).map((item) => ({
      ...item,
      // A shelf life of 0 days means that nobody has entered one.
      shelf_life_days: readDays(shelfLifeNumber) || item.shelf_life_days,
      inwarding_cutoff: readDays(inwardingCutoff) ?? item.inwarding_cutoff,
      sellable_shelf_life_days: readDays(sellableShelfLife) ?? item.sellable_shelf_life_days,
    })),
  );
}
