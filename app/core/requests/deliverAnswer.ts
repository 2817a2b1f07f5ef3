import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import {
  getResponseMessage,
  handleAccessRefusal,
  isStatusSuccess,
  toLostAnswer,
} from '@/core/network/networkModule';
import { type ApiResponse, type ApiResponseBody, STATUS_CODE } from '@/core/network/networkTypes';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { runCallback } from './runCallback';

/** Gets the body of an accepted answer. */
export type OnBody<Data = unknown, Extra = unknown> = (body: ApiResponseBody<Data, Extra>) => void;

/** Gets the server's words, else the call's own, and the answer itself, whose status is 0 when none came. */
export type OnError<Data = unknown, Extra = unknown> = (
  message: string,
  answer: ApiResponse<Data, Extra>,
) => void;

export interface Handling<Data, Extra> {
  dispatch?: AppDispatch;
  onSuccess?: OnBody<Data, Extra>;
  onError?: NoInfer<OnError<Data, Extra>>;
  /** For `onError` when the server has no words of its own. */
  failureText?: string;
  /** For `onError` when no answer came. */
  noAnswerText?: string;
  /** A toast shows the server's words. */
  showToast?: boolean;
  /** A `statusCode` besides 0 that is no failure. */
  acceptedCode?: number;
  /** An answer without `data` is no success. */
  needsData?: boolean;
}

/**
 * Hands the outcome of a request to its callbacks. The promise resolves when the request has ended: with the body if
 * it was accepted, else with nothing. After an HTTP 401 or 403, and for a login that is over, neither callback runs.
 */
export async function deliverAnswer<Data, Extra>(
  request: Promise<ApiResponse<Data, Extra>>,
  {
    dispatch,
    onSuccess,
    onError,
    failureText = ERROR_TEXTS.SOMETHING_WENT_WRONG,
    noAnswerText = failureText,
    showToast = false,
    acceptedCode = STATUS_CODE.OK_CODE,
    needsData = false,
  }: Handling<Data, Extra>,
): Promise<ApiResponseBody<Data, Extra> | undefined> {
  const answer = await request.catch(toLostAnswer);
  if (handleAccessRefusal(answer, dispatch)) return undefined;

  const { status, data } = answer;
  const isAccepted = isStatusSuccess(answer) || (status === 200 && data.statusCode === acceptedCode);
  if (isAccepted && (data.data || !needsData)) {
    runCallback(onSuccess, data);
    if (answer.notice) BottomSnackBar(answer.notice);
    return data;
  }
  const message = getResponseMessage(answer);
  if (showToast) BottomSnackBar(message);
  runCallback(onError, message || (status ? failureText : noAnswerText), answer);
  return undefined;
}
