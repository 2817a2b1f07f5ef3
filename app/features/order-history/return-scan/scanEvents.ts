import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';

const { SALES_RETURN_PICKING_SCREEN, SALES_RETURN_CONFIRMATION_SCREEN } = ScreenNamesForInstrumentation;

const logEvent = (
  screenName: string,
  objectName: string,
  value: object,
  orderId: string,
  eventType?: string,
) => logGTMEvent({ screenName, objectName, objectValue: value, context: orderId || '-', eventType });

/** What the worker did with the scanned items of an order. */
export const logScanEvent = (objectName: string, value: object, orderId: string) =>
  logEvent(SALES_RETURN_PICKING_SCREEN, objectName, value, orderId);

/** The same for the item in hand. */
export const logReviewEvent = (objectName: string, value: object, orderId: string, eventType?: string) =>
  logEvent(SALES_RETURN_CONFIRMATION_SCREEN, objectName, value, orderId, eventType);
