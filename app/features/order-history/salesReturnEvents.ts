import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';

const SCREEN = ScreenNamesForInstrumentation.NEW_SALES_RETURN_SCREEN;

/** What the worker did with the list of returns, or was shown of it. A click unless said otherwise. */
export const logReturnEvent = (objectName: string, value: object, context?: string, eventType?: string) =>
  logGTMEvent({
    screenName: SCREEN,
    objectName,
    objectValue: value,
    context: context || '-',
    eventType,
  });

/** For the monitor: something about returns went wrong. */
export const recordReturnFailure = (eventName: string, attributes?: Record<string, string | object>) =>
  recordNREvent({ eventName, screen: SCREEN, ...attributes });
