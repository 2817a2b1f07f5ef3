import { recordErrorNC } from '@/core/logging/monitorEvents';
import { isFromEndedLogin, NetworkModule, reportRequestError } from '@/core/network/networkModule';
import type { ApiResponse, ApiResponseBody } from '@/core/network/networkTypes';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';

/**
 * Gets the server's words, else the call's own; with the body's code when the HTTP status was not 200, or the
 * error when no answer came.
 */
export type OnError<Data = unknown, Extra = unknown> = (
  message: string,
  statusCode?: number,
  error?: unknown,
  refusal?: ApiResponseBody<Data, Extra>,
) => void;

export interface Handling<Data, Extra> {
  dispatch?: AppDispatch;
  onSuccess: (body: ApiResponseBody<Data, Extra>) => void;
  onError?: OnError<Data, Extra>;
  /** For `onError` when the server has no words of its own. */
  failureText?: string;
  /** For `onError` when no answer came. */
  noAnswerText?: string;
  /** A toast shows the server's words. */
  showToast?: boolean;
  /** A `statusCode` besides 0 that is no failure. */
  acceptedCode?: number;
  /** Hands `onError` the code and the body of a refusal with HTTP status 200 too. */
  withRefusal?: boolean;
}

/**
 * Hands the outcome of a request to its callbacks. The promise settles when the request has ended; after an HTTP
 * 401 or 403, and for a login that is over, neither callback runs.
 */
export async function handOver<Data, Extra>(
  request: Promise<ApiResponse<Data, Extra> | undefined>,
  {
    dispatch,
    onSuccess,
    onError,
    failureText = ERROR_TEXTS.SOMETHING_WENT_WRONG,
    noAnswerText = failureText,
    showToast,
    acceptedCode,
    withRefusal = false,
  }: Handling<Data, Extra>,
) {
  let response: ApiResponse<Data, Extra> | undefined;
  try {
    response = await request;
  } catch (error) {
    reportRequestError(error);
    recordErrorNC(error);
    onError?.(noAnswerText, undefined, error);
    return;
  }
  if (isFromEndedLogin(response)) return;
  NetworkModule.handleAPIResponse({
    response,
    dispatch,
    callbackFn: onSuccess,
    errCallback: (message, statusCode, body) => {
      if (body && statusCode === acceptedCode) onSuccess(body);
      else onError?.(message || failureText, statusCode, undefined, body);
    },
    showErrMsgFromResponse: showToast,
    getDataFronNonZeroStatusCode: acceptedCode !== undefined || withRefusal,
  });
}
