import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { createScreenEvents } from '@/core/logging/screenEvents';
import type { OnError } from '@/core/requests/deliverAnswer';
import { messageOf } from '@/core/utils/valueChecks';

interface FailureReport {
  eventName: string;
  data: object;
  objectName: string;
  details: object;
}

/** What a manager's screen reports about its job or batch. */
export function createManagerEvents(screen: string, subjectId: string) {
  const events = createScreenEvents(screen, subjectId || '-');
  return {
    ...events,

    /** Also tells the manager of the failure. A thrown error's text comes first: it is the most exact. */
    tellFailure:
      (failureText: string, { eventName, data, objectName, details }: FailureReport): OnError =>
      (message, { error }) => {
        const thrown = messageOf(error);
        const text = thrown || message || failureText;
        BottomSnackBar(text);
        events.recordFailure(eventName, text, data);
        events.logImpression(objectName, { ...details, errMsg: message || '-', error: thrown || '-' });
      },
  };
}
