import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import type { ReplenishmentTaskAdapter } from './replenishmentTaskAdapter';

const logEvent =
  (eventType: string) =>
  (
    task: ReplenishmentTaskAdapter,
    objectName: string,
    details: object,
    screenName: string = ScreenNamesForInstrumentation.REPLENISHMENT,
  ) =>
    logGTMEvent({
      screenName,
      objectName,
      objectValue: details,
      context: task.getTaskId,
      eventType,
    });

export const logReplenishmentClick = logEvent(EventNames.CLICK);
export const logReplenishmentImpression = logEvent(EventNames.IMPRESSION);

/** The batch to move, as most events name it. */
export const batchOf = (task: ReplenishmentTaskAdapter) => ({
  expiryDate: task.getExpiryDate,
  skuId: task.getSkuId,
  qty: task.getQuantity,
});
