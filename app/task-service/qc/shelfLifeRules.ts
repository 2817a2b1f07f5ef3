import { withoutNulls } from '@/core/utils/received';
import type { DynamicShelfLifeSku } from '../racks/skuTypes';
import { getTaskItems, withTaskItems } from '../tasks/taskRecords';
import type { LoaderTask } from '../tasks/taskTypes';

/** The task with what the catalogue knows about the SKU's shelf life in each of its items. */
export function updateDynamicShelfLifeData(task: LoaderTask, sku?: DynamicShelfLifeSku): LoaderTask {
  if (!sku?.attributes) return task;
  const { shelfLifeNumber, inwardingCutoff, sellableShelfLife } = withoutNulls(sku.attributes);
  const days = {
    shelf_life_days: Number(shelfLifeNumber),
    inwarding_cutoff: Number(inwardingCutoff),
    sellable_shelf_life_days: Number(sellableShelfLife),
  };
  return withTaskItems(
    task,
    getTaskItems(task).map((item) => ({ ...item, ...days })),
  );
}
