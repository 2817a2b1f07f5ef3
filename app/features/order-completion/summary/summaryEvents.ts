import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { ScreenNamesForInstrumentation } from '../analytics';

const recorder = (eventType: string) => (orderId: string, objectName: string, value?: object | string) =>
  logGTMEvent({
    screenName: ScreenNamesForInstrumentation.ORDER_SUMMARY,
    objectName,
    objectValue: value,
    context: orderId,
    eventType,
  });

// What the worker did, and was shown, on an order's summary.
export const recordClick = recorder(EventNames.CLICK);
export const recordImpression = recorder(EventNames.IMPRESSION);
