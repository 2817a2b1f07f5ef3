import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { type AppDispatch, type AppThunk, store } from '@/core/store/store';
import { logInternetConnectivity } from './connectivity';
import { type ApiRequest, type ApiResponse, type ApiResponseBody, STATUS_CODE } from './networkTypes';
import { countLogouts, send, sendForm, sendWithRetry } from './transport';

export { markLogout } from './transport';

interface TriageActions {
  onAuthRevoked: () => AppThunk<unknown>;
  onAppObsolate: () => AppThunk<unknown>;
}

let triageActions: TriageActions | undefined;

/** The session's answers to HTTP 401 and 403. Start-up hands them over: the session itself sends requests. */
export function setTriageActions(actions: TriageActions) {
  triageActions = actions;
}

type AnyResponse = ApiResponse | null | undefined;

export const isAuthRevoked = (response: AnyResponse) => response?.status === 401;
export const isAppObsolete = (response: AnyResponse) => response?.status === 403;
export const statusNotSuccess = (response: AnyResponse) =>
  Boolean(response?.status) && response?.status !== 200;
export const isStatusSuccess = (response: AnyResponse) =>
  response?.status === 200 && response.data?.statusCode === STATUS_CODE.OK_CODE;
export const isVersionMismatchError = (response: AnyResponse) =>
  response?.data?.statusCode === STATUS_CODE.FAILED_PRECONDITION_CODE;

/** No answer, or a broken server: it says nothing about the code, item or bill that was asked for. */
export const isRequestFailed = (response: AnyResponse) => !response?.status || response.status >= 500;

/** Whether the login under which the request was sent has ended since. */
export const isFromEndedLogin = (response: AnyResponse) =>
  (response?.logoutsBefore ?? countLogouts()) < countLogouts();

/**
 * Does what HTTP 401 (logout) and 403 (this version is no longer served) ask for, and tells whether it was one of
 * them: then nobody is left to hear of the answer. A late 401 leaves the next login alone.
 */
export function handleAccessRefusal(response: AnyResponse, dispatch: AppDispatch = store.dispatch) {
  if (!isAuthRevoked(response) && !isAppObsolete(response)) return false;
  if (!triageActions) throw new Error('An answer is triaged before start-up has set the triage actions');
  if (isAppObsolete(response)) dispatch(triageActions.onAppObsolate());
  else if (!isFromEndedLogin(response)) dispatch(triageActions.onAuthRevoked());
  return true;
}

/** The server's own words about the outcome; the empty text when it has none. */
export const getResponseMessage = (response: AnyResponse) => {
  const { message, statusMessage, msg } = response?.data ?? {};
  return message || statusMessage || msg || '';
};

export interface TriageOptions<Data, Extra> {
  /** Nothing when the request got no answer. */
  response: ApiResponse<Data, Extra> | undefined;
  dispatch?: AppDispatch;
  callbackFn: (body: ApiResponseBody<Data, Extra>) => void;
  /** Without arguments when there was no answer. */
  errCallback?: (message?: string, statusCode?: number, body?: ApiResponseBody<Data, Extra>) => void;
  /** The toast shows the server's message instead of `errorMessage`. */
  showErrMsgFromResponse?: boolean;
  errorMessage?: string;
  /** No toast without an answer or for an HTTP status other than 200. */
  hideToast?: boolean;
  /** No toast for HTTP 200 with a `statusCode` other than 0. */
  hideToastOnSuccess?: boolean;
  /** Hands `errCallback` the code and the body of such an answer too. */
  getDataFronNonZeroStatusCode?: boolean;
}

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
}: TriageOptions<Data, Extra>) {
  if (!response) {
    if (!hideToast) BottomSnackBar(errorMessage);
    errCallback?.();
    logInternetConnectivity();
    return;
  }
  if (handleAccessRefusal(response, dispatch)) return;

  const body = response.data;
  const message = getResponseMessage(response);
  const toast = showErrMsgFromResponse ? message : errorMessage;
  if (response.status !== 200 || !body) {
    if (!hideToast) BottomSnackBar(toast);
    errCallback?.(message, body?.statusCode);
  } else if (body.statusCode === STATUS_CODE.OK_CODE) {
    callbackFn(body);
  } else {
    if (getDataFronNonZeroStatusCode) errCallback?.(message, body.statusCode, body);
    else errCallback?.(message);
    if (!hideToastOnSuccess) BottomSnackBar(toast);
  }
}

/** The triage for the task-service clients' answers. `errCallback` reads what it needs from the response. */
export function handleApiResponse<Data, Extra>(
  response: ApiResponse<Data, Extra> | undefined,
  dispatch: AppDispatch,
  callbackFn: (body: ApiResponseBody<Data, Extra>) => void,
  toast: string | undefined,
  errCallback?: () => void,
  _failureLabel?: string,
  _context?: unknown,
  isDataOptional = false,
) {
  if (!response) {
    BottomSnackBar(toast);
    errCallback?.();
    logInternetConnectivity();
    return;
  }
  if (!response.status) logInternetConnectivity();
  if (handleAccessRefusal(response, dispatch)) return;

  const body = response.data;
  if (response.status !== 200 || !body || (!body.data && !isDataOptional)) {
    BottomSnackBar(toast);
    errCallback?.();
  } else if (body.statusCode === STATUS_CODE.OK_CODE) {
    callbackFn(body);
  } else {
    errCallback?.();
    BottomSnackBar(toast);
  }
}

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

/** For a request that threw: reports it together with the state of the network. */
export function reportRequestError(error: unknown) {
  LoggerUtil.logErrorEvent(error);
  LoggerUtil.logTimeout(error);
  logInternetConnectivity();
}

/**
 * Sends a request for a feature service. It never rejects: without an answer it reports the error and resolves
 * with nothing, which the triage takes as a failure. A service keeps its callbacks and returns the promise that
 * settles however the request ends, so that `useRequest` knows when that is:
 *
 *   export async function ackOrder(orderId: string, onSuccess: () => void, onError?: (message?: string) => void) {
 *     const response = await sendRequest({
 *       host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
 *       url: fillPath(ACK_ORDER, orderId),
 *       method: HTTPMethod.POST,
 *       headers: getRequestHeadersXTid(),
 *     });
 *     NetworkModule.handleAPIResponse({ response, callbackFn: onSuccess, errCallback: onError });
 *   }
 */
export async function sendRequest<Data = unknown, Extra = unknown>(
  request: ApiRequest,
  { retry = false } = {},
): Promise<ApiResponse<Data, Extra> | undefined> {
  try {
    return await (retry ? sendWithRetry<Data, Extra>(request) : send<Data, Extra>(request));
  } catch (error) {
    reportRequestError(error);
    return undefined;
  }
}

const WEBVIEW_LOADING_TIMEOUT = 12000;
let webviewLoadingTimeout = WEBVIEW_LOADING_TIMEOUT;

/** How long the hosted web picker page may take to load, in milliseconds. */
export const getWebviewTimeout = () => webviewLoadingTimeout;

export function updateWebviewTimeout(config: { webview_loading_timeout_duration?: number }) {
  webviewLoadingTimeout = config.webview_loading_timeout_duration || webviewLoadingTimeout;
}
