import { Defaults } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask, ScannedPutAwayItem } from '@/task-service/tasks/taskTypes';

/** Events of a put-away screen with the general context in place of a task's id. */
export const createGeneralEvents = (screen: string) => createScreenEvents(screen, Defaults.CONTEXT);

/** The put-away in hand, as analytics knows it. */
export const describePutAway = (task: LoaderTask | null) => ({
  sku_info: getTaskItems(task)[0],
  invoice_id: task?.invoice_id,
  error: '',
});

/** Events of a put-away screen with the id of the put-away in hand as their context. */
export const createPutAwayEvents = (screen: string, task: LoaderTask | null) =>
  createScreenEvents(screen, task?.task_id ?? '', describePutAway(task));

/** Units of an item at a bin, as analytics knows them. */
export const describeUnits = (
  item: ScannedPutAwayItem,
  quantity: ScannedPutAwayItem['total_quantity'] | string,
  bin = item.primary_location,
) => ({
  sku_id: item.sku_id,
  quantity,
  expiry_date: item.expiry_date,
  price: item.price,
  variant: item.variant,
  location: bin.location_id,
  barocode: item.barcode,
  perishable: item.perishable,
  batch_id: item.batch_id,
});
