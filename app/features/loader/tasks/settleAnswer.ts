import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import { handleAccessRefusal, isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import type { Live } from '@/core/requests/useRequest';

export interface Refusal {
  status: number;
  statusCode?: number | null;
  message?: string | null;
}

export const toRefusal = ({ status, data }: ApiResponse): Refusal => ({
  status,
  statusCode: data?.statusCode,
  message: data?.message,
});

/** Which event tells of a refusal, and what that concerns. */
export interface Failure {
  eventName: string;
  screen: string;
  jobId?: string;
  taskId?: string;
  grnNumber?: string;
}

/** Tells the monitor of a refusal: in the server's words, else in `failureText`. */
export const recordRefusal = (
  { status, statusCode, message }: Refusal,
  { eventName, screen, ...subject }: Failure,
  failureText: string,
) =>
  recordNREvent({
    eventName,
    screen,
    data: reportText(subject),
    statusCode: statusCode ?? -1,
    status,
    error: message || failureText,
  });

/** In place of `live`, where a worker who has left the screen must learn of a failure all the same. */
export const onAnyScreen: Live = (callback) => callback;

interface Outcomes {
  onAccepted?: () => void;
  /** For the toast, unless an answer with HTTP status 200 has words of its own. */
  failureText: string;
  /** For the toast when no answer came. */
  noAnswerText?: string;
  /** An answer without `data` is no success. */
  needsData?: boolean;
  /** Reports an answer that was no success. */
  onRefused: (refusal: Refusal) => void;
}

/** Acts on the raw answer to a change of a task, a QC or a goods receipt, and tells whether it was accepted. */
export function settleAnswer(live: Live, response: ApiResponse | undefined, outcomes: Outcomes): boolean {
  const { onAccepted, failureText, noAnswerText = failureText, needsData = false, onRefused } = outcomes;
  if (!response) live(BottomSnackBar)(noAnswerText);
  if (!response || handleAccessRefusal(response)) return false;
  const isWhole = response.status === 200 && (!needsData || Boolean(response.data?.data));
  if (isWhole && isStatusSuccess(response)) {
    if (onAccepted) live(onAccepted)();
    return true;
  }
  live(BottomSnackBar)((isWhole && response.data?.message) || failureText);
  onRefused(toRefusal(response));
  return false;
}
