import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { getTaskItems } from '@/features/loader/tasks/taskRecords';
import type { LoaderTask, ScannedPutAwayItem } from '@/features/loader/tasks/taskTypes';

/** Tells analytics what happened to the put-away in hand. */
export const logPutAwayEvent = (
  screenName: string,
  task: LoaderTask | null,
  objectName: string,
  details: object = {},
  eventType: string = EventNames.IMPRESSION,
) =>
  logGTMEvent({
    screenName,
    objectName,
    objectValue: {
      sku_info: getTaskItems(task)[0],
      invoice_id: task?.invoice_id,
      error: '',
      ...details,
    },
    context: task?.task_id ?? '',
    eventType,
  });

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
