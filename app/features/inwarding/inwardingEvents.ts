import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';

const logEvent =
  (eventType: string) => (screenName: string, objectName: string, context: string, details: object) =>
    logGTMEvent({ screenName, objectName, objectValue: details, context, eventType });

export const logInwardingClick = logEvent(EventNames.CLICK);
export const logInwardingImpression = logEvent(EventNames.IMPRESSION);

interface Failure {
  error: string;
  screen: string;
  [detail: string]: string | undefined;
}

export const recordInwardingFailure = (eventName: string, failure: Failure) =>
  recordNREvent({ eventName, ...failure });
