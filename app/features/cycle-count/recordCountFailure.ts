import { recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import { messageOf } from '@/core/utils/valueChecks';

interface CountFailure {
  eventName: string;
  screen: string;
  data: object;
  message?: string;
  error?: unknown;
  statusCode?: number;
}

/** The text of a thrown error; `otherwise` when nothing was thrown. */
export const describeError = (error: unknown, otherwise = '-') => messageOf(error) ?? otherwise;

/** Tells the performance monitor that the task service refused a change. */
export const recordCountFailure = ({
  eventName,
  screen,
  data,
  message,
  error,
  statusCode = -1,
}: CountFailure) =>
  recordNREvent({
    eventName,
    screen,
    data: reportText(data),
    error: describeError(error, message || eventName),
    statusCode,
  });
