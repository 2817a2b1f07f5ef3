import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { reportText } from '@/core/logging/reportText';
import { store } from '@/core/store/store';

/** What the worker did with the order in the flow. Records are reported as JSON text. */
export const recordSlotClick = (screenName: string, objectName: string, value: object | string) =>
  logGTMEvent({
    screenName,
    objectName,
    objectValue: typeof value === 'string' ? value : reportText(value),
    context: store.getState().HandoverSlot.orderJobId,
  });
