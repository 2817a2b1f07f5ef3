import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { store } from '@/core/store/store';

/** What the worker did with the order in the flow. Records are reported as JSON text. */
export const recordSlotClick = (screenName: string, objectName: string, value: object | string) =>
  logGTMEvent({
    screenName,
    objectName,
    objectValue: value,
    context: store.getState().HandoverSlot.orderJobId,
  });
