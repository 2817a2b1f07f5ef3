import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import { isRequestFailed } from '@/core/network/networkModule';
import { type ApiResponse, type ApiResponseBody, STATUS_CODE } from '@/core/network/networkTypes';
import type { OnError } from '@/core/requests/deliverAnswer';

export interface Refusal {
  status: number;
  statusCode?: number | null;
  message?: string | null;
}

export const toRefusal = ({ status, data }: ApiResponse): Refusal => ({
  status,
  statusCode: data.statusCode,
  message: data.message,
});

/** With these codes, a refusal can bring the current copy of the task. */
const TASK_CHANGED_CODES: readonly unknown[] = [3, STATUS_CODE.FAILED_PRECONDITION_CODE];

/** The fresh copy that a refused change brings, if it does. */
export const getChangedTask = <Task extends { task_id: string }>(refusal?: ApiResponseBody<Task>) =>
  TASK_CHANGED_CODES.includes(refusal?.statusCode) && refusal?.data?.task_id ? refusal.data : undefined;

/**
 * Whether the task must be read again after a refused change, which has brought no copy of it. Somebody may
 * have changed the task. Then every further try with the version that the app holds would be refused too.
 */
export const mustReadAgain = (answer: ApiResponse<{ task_id: string }>) =>
  !isRequestFailed(answer) && !getChangedTask(answer.data);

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

interface Telling {
  /** For the toast, unless an answer with HTTP status 200 has words of its own. */
  failureText: string;
  /** For the toast when the request failed, which says nothing about the task. */
  requestFailedText?: string;
  /** Wrapped by `live`, it tells only a worker who is still on the screen. */
  toast?: (text: string) => void;
}

/** Tells the worker that a change of a task, a QC or a goods receipt has not been accepted, and the monitor why. */
export const tellFailure =
  (
    failure: Failure,
    { failureText, requestFailedText = failureText, toast = BottomSnackBar }: Telling,
  ): OnError =>
  (_message, answer) => {
    const { status, data } = answer;
    const refusalText = (status === 200 && data.statusCode && data.message) || failureText;
    toast(isRequestFailed(answer) ? requestFailedText : refusalText);
    if (status) recordRefusal(toRefusal(answer), failure, failureText);
  };
