import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { recordNREvent, TL_APP_METRICS_EVENT_TYPE } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';

const SCREEN = ScreenNamesForInstrumentation.NEW_SALES_RETURN_SCREEN;

/** What the worker did with the list of returns, or was shown of it. A click unless said otherwise. */
export const logReturnEvent = (objectName: string, value: object, context?: string, eventType?: string) =>
  logGTMEvent({
    screenName: SCREEN,
    objectName,
    objectValue: reportText(value),
    context: context || '-',
    eventType,
  });

/** For the monitor: something about returns went wrong. */
export const recordReturnFailure = (eventName: string, attributes?: Record<string, string>) =>
  recordNREvent({ eventType: TL_APP_METRICS_EVENT_TYPE, eventName, screen: SCREEN, ...attributes });
