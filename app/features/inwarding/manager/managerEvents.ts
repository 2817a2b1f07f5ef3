import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { reportText } from '@/core/logging/reportText';
import { messageOf } from '@/core/utils/valueChecks';
import { logInwardingClick, logInwardingImpression, recordInwardingFailure } from '../inwardingEvents';

/** What a manager's screen reports about its job or batch. */
export function createManagerEvents(screen: string, subjectId: string) {
  const context = subjectId || '-';
  return {
    logClick: (objectName: string, details: object) =>
      logInwardingClick(screen, objectName, context, details),
    logImpression: (objectName: string, details: object) =>
      logInwardingImpression(screen, objectName, context, details),

    /** Tells the manager too. An error that was thrown has the more exact words. */
    tellFailure(
      failure: { message: string; error?: unknown; fallback: string },
      { eventName, data, objectName, details }: FailureReport,
    ) {
      const thrown = messageOf(failure.error);
      const text = thrown || failure.message || failure.fallback;
      BottomSnackBar(text);
      recordInwardingFailure(eventName, { error: text, screen, data: reportText(data) });
      logInwardingImpression(screen, objectName, context, {
        ...details,
        errMsg: failure.message || '-',
        error: thrown || '-',
      });
    },
  };
}

interface FailureReport {
  eventName: string;
  data: object;
  objectName: string;
  details: object;
}
