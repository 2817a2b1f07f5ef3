import { recordNREvent } from '@/core/logging/monitorEvents';
import { getFailureCode } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import { messageOf } from '@/core/utils/valueChecks';

interface CountFailure {
  eventName: string;
  screen: string;
  data: object;
  message?: string;
  /** Absent where the answer was accepted but is of no use. */
  answer?: ApiResponse;
}

/** The text of a thrown error; `otherwise` when nothing was thrown. */
export const describeError = (error: unknown, otherwise = '-') => messageOf(error) ?? otherwise;

/** Tells the performance monitor that a change has failed. */
export const recordCountFailure = ({ eventName, screen, data, message, answer }: CountFailure) =>
  recordNREvent({
    eventName,
    screen,
    data,
    error: describeError(answer?.error, message || eventName),
    statusCode: (answer && getFailureCode(answer)) ?? -1,
  });
