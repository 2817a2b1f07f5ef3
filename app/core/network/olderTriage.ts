import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { runCallback } from '@/core/requests/runCallback';
import type { AppDispatch } from '@/core/store/store';
import { logInternetConnectivity } from './connectivity';
import { getResponseMessage, handleAccessRefusal } from './networkModule';
import { type ApiRequest, type ApiResponse, type ApiResponseBody, STATUS_CODE } from './networkTypes';
import { send, sendForm, sendWithRetry } from './transport';

// The older way to handle answers, which only tests use. New code uses `sendRequest` and `deliverAnswer`.

export interface TriageOptions<Data, Extra> {
  /** Nothing when the request got no answer. */
  response: ApiResponse<Data, Extra> | undefined;
  dispatch?: AppDispatch;
  callbackFn?: (body: ApiResponseBody<Data, Extra>) => void;
  /** Called without arguments when there is no `response`. */
  errCallback?: (message?: string, statusCode?: number, body?: ApiResponseBody<Data, Extra>) => void;
  /** The toast shows the server's message instead of `errorMessage`. */
  showErrMsgFromResponse?: boolean;
  errorMessage?: string;
  /** No toast without an answer or for an HTTP status other than 200. */
  hideToast?: boolean;
  /** No toast for HTTP 200 with a `statusCode` other than 0. */
  hideToastOnSuccess?: boolean;
  /** For HTTP 200 with a `statusCode` other than 0, hands `errCallback` the code and the body too. */
  getDataFronNonZeroStatusCode?: boolean;
}

/** Sorts an answer, calls back, and gives the body when it was accepted. */
function handleAPIResponse<Data, Extra>({
  response,
  dispatch,
  callbackFn,
  errCallback,
  showErrMsgFromResponse,
  errorMessage,
  hideToast,
  hideToastOnSuccess,
  getDataFronNonZeroStatusCode,
}: TriageOptions<Data, Extra>): ApiResponseBody<Data, Extra> | undefined {
  if (!response) {
    if (!hideToast) BottomSnackBar(errorMessage);
    runCallback(errCallback);
    logInternetConnectivity();
    return;
  }
  if (handleAccessRefusal(response, dispatch)) return;

  const body = response.data;
  const message = getResponseMessage(response);
  const toast = showErrMsgFromResponse ? message : errorMessage;
  if (response.status !== 200 || !body) {
    if (!hideToast) BottomSnackBar(toast);
    runCallback(errCallback, message, body?.statusCode ?? undefined);
  } else if (body.statusCode === STATUS_CODE.OK_CODE) {
    runCallback(callbackFn, body);
    return body;
  } else {
    if (getDataFronNonZeroStatusCode) runCallback(errCallback, message, body.statusCode ?? undefined, body);
    else runCallback(errCallback, message);
    if (!hideToastOnSuccess) BottomSnackBar(toast);
  }
}

/** @deprecated Use `deliverAnswer`. */
export function handleApiResponse<Data, Extra>(
  response: ApiResponse<Data, Extra> | undefined,
  dispatch: AppDispatch,
  callbackFn: (body: ApiResponseBody<Data, Extra>) => void,
  toast: string | undefined,
  errCallback?: () => void,
  _failureLabel?: string,
  _context?: unknown,
  isDataOptional = false,
): ApiResponseBody<Data, Extra> | undefined {
  if (!response) {
    BottomSnackBar(toast);
    runCallback(errCallback);
    logInternetConnectivity();
    return;
  }
  if (handleAccessRefusal(response, dispatch)) return;
  if (!response.status) logInternetConnectivity();

  const body = response.data;
  if (response.status !== 200 || !body || (!body.data && !isDataOptional)) {
    BottomSnackBar(toast);
    runCallback(errCallback);
  } else if (body.statusCode === STATUS_CODE.OK_CODE) {
    runCallback(callbackFn, body);
    return body;
  } else {
    runCallback(errCallback);
    BottomSnackBar(toast);
  }
}

/** @deprecated Use `sendRequest` and `deliverAnswer`. */
export const NetworkModule = {
  /** Resolves with every answer, whatever its status; rejects when none comes. */
  fetch: <Data = unknown, Extra = unknown>(request: ApiRequest) => send<Data, Extra>(request),
  /** As `fetch`; a GET, PUT or DELETE without an answer is sent up to three times. */
  fetchWithRetry: <Data = unknown, Extra = unknown>(request: ApiRequest, attempts?: number) =>
    sendWithRetry<Data, Extra>(request, attempts),
  /** For form data. Rejects with a response-like record unless the status is 2xx. */
  clientFetch: <Data = unknown, Extra = unknown>(request: ApiRequest) => sendForm<Data, Extra>(request),
  handleAPIResponse,
};
