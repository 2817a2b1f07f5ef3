import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { getTaskItems } from '@/features/loader/taskRecords';
import type { LoaderTask } from '@/features/loader/taskTypes';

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
