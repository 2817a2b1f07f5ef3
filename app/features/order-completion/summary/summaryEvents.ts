import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { recordNREvent, TL_APP_METRICS_EVENT_TYPE } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import { ScreenNamesForInstrumentation } from '../analytics';

const recorder = (eventType: string) => (orderId: string, objectName: string, value?: object | string) =>
  logGTMEvent({
    screenName: ScreenNamesForInstrumentation.ORDER_SUMMARY,
    objectName,
    objectValue: typeof value === 'object' ? reportText(value) : value,
    context: orderId,
    eventType,
  });

// What the worker did, and was shown, on an order's summary. Records are reported as JSON text.
export const recordClick = recorder(EventNames.CLICK);
export const recordImpression = recorder(EventNames.IMPRESSION);

export const recordEvent = (eventName: string) =>
  recordNREvent({ eventType: TL_APP_METRICS_EVENT_TYPE, eventName });
