import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { recordNREvent, TL_APP_METRICS_EVENT_TYPE } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';

const logEvent =
  (eventType: string) => (screenName: string, objectName: string, context: string, details: object) =>
    logGTMEvent({ screenName, objectName, objectValue: reportText(details), context, eventType });

export const logInwardingClick = logEvent(EventNames.CLICK);
export const logInwardingImpression = logEvent(EventNames.IMPRESSION);

interface Failure {
  error: string;
  screen: string;
  [detail: string]: string | undefined;
}

export const recordInwardingFailure = (eventName: string, failure: Failure) =>
  recordNREvent({ eventType: TL_APP_METRICS_EVENT_TYPE, eventName, ...failure });
