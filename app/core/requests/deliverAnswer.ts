import { recordErrorNC } from '@/core/logging/monitorEvents';
import { handleAccessRefusal, NetworkModule, reportRequestError } from '@/core/network/networkModule';
import type { ApiResponse, ApiResponseBody } from '@/core/network/networkTypes';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { runCallback } from './runCallback';

/** Gets the body of an accepted answer. */
export type OnBody<Data = unknown, Extra = unknown> = (body: ApiResponseBody<Data, Extra>) => void;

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
  /** Hands `onError` the code and the body of a refusal with HTTP status 200 too. */
  withRefusal?: boolean;
}

/**
 * Hands the outcome of a request to its callbacks. The promise resolves when the request has ended: with the body if
 * it was accepted, else with nothing. After an HTTP 401 or 403, and for a login that is over, neither callback runs.
 */
export async function deliverAnswer<Data, Extra>(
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
): Promise<ApiResponseBody<Data, Extra> | undefined> {
  let response: ApiResponse<Data, Extra> | undefined;
  try {
    response = await request;
  } catch (error) {
    reportRequestError(error);
    recordErrorNC(error);
    runCallback(onError, noAnswerText, undefined, error);
    return undefined;
  }
  if (handleAccessRefusal(response, dispatch)) return undefined;
  if (acceptedCode !== undefined && response?.status === 200 && response.data?.statusCode === acceptedCode) {
    runCallback(onSuccess, response.data);
    return response.data;
  }
  return NetworkModule.handleAPIResponse({
    response,
    dispatch,
    callbackFn: onSuccess,
    errCallback: (message, statusCode, body) =>
      onError?.(response ? message || failureText : noAnswerText, statusCode, undefined, body),
    showErrMsgFromResponse: showToast,
    getDataFronNonZeroStatusCode: withRefusal,
  });
}
