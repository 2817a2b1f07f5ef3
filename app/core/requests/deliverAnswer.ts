import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import {
  getResponseMessage,
  handleAccessRefusal,
  isRequestFailed,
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

/**
 * What became of a request: the accepted body, `false` if it was refused, or `null` if it failed, which means
 * no answer or HTTP 5xx. A failure says nothing about the store: a list that could not be read must not be
 * taken for an empty one.
 */
export type RequestOutcome<Data = unknown, Extra = unknown> = ApiResponseBody<Data, Extra> | false | null;

export interface Handling<Data, Extra> {
  dispatch?: AppDispatch;
  onSuccess?: OnBody<Data, Extra>;
  onError?: NoInfer<OnError<Data, Extra>>;
  /** For `onError` when the server has no words of its own. */
  failureText?: string;
  /** For `onError` when no answer came. */
  noAnswerText?: string;
  /** Shows the server's words in a toast, or the text given here if a failed request brought none. */
  showToast?: boolean | string;
  /** A `statusCode` besides 0 that is no failure. */
  acceptedCode?: number;
  /** An answer without `data` is no success. */
  needsData?: boolean;
}

/**
 * Hands the outcome of a request to its callbacks, and resolves with it when the request has ended. After an
 * HTTP 401 or 403, and for a login that is over, neither callback runs, and the outcome is `false`.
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
): Promise<RequestOutcome<Data, Extra>> {
  const answer = await request.catch(toLostAnswer);
  if (handleAccessRefusal(answer, dispatch)) return false;

  const { status, data } = answer;
  const isAccepted = isStatusSuccess(answer) || (status === 200 && data.statusCode === acceptedCode);
  if (isAccepted && (data.data || !needsData)) {
    if (!answer.isOvertaken) runCallback(onSuccess, data);
    if (answer.notice) BottomSnackBar(answer.notice);
    return data;
  }
  const message = getResponseMessage(answer);
  const ownWords = typeof showToast === 'string' && isRequestFailed(answer) ? showToast : '';
  if (showToast) BottomSnackBar(message || ownWords);
  runCallback(onError, message || (status ? failureText : noAnswerText), answer);
  return isRequestFailed(answer) ? null : false;
}
