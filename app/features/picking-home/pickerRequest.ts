import { recordErrorNC } from '@/core/logging/monitorEvents';
import { isFromEndedLogin, NetworkModule, reportRequestError } from '@/core/network/networkModule';
import type { ApiResponse, ApiResponseBody } from '@/core/network/networkTypes';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';

/** The order of the active-jobs answers. */
export const activeJobsAnswers = createAnswerOrder();

/** Gets the server's words, else the call's own; with the body's code when the HTTP status was not 200. */
export type OnError = (message: string, statusCode?: number) => void;

interface Handling<Data, Extra> {
  dispatch?: AppDispatch;
  onSuccess: (body: ApiResponseBody<Data, Extra>) => void;
  onError?: OnError;
  /** For `onError` when the server has no words of its own. */
  failureText?: string;
  /** For `onError` when no answer came. */
  noAnswerText?: string;
  /** A toast shows the server's words. */
  showToast?: boolean;
  /** A success moves an order on, so that active jobs asked for earlier no longer count. */
  changesOrder?: boolean;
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
    changesOrder,
  }: Handling<Data, Extra>,
) {
  try {
    const response = await request;
    if (isFromEndedLogin(response)) return;
    NetworkModule.handleAPIResponse({
      response,
      dispatch,
      callbackFn: (body) => {
        if (changesOrder) activeJobsAnswers.outdate();
        onSuccess(body);
      },
      errCallback: (message, statusCode) => onError?.(message || failureText, statusCode),
      showErrMsgFromResponse: showToast,
    });
  } catch (error) {
    reportRequestError(error);
    recordErrorNC(error);
    onError?.(noAnswerText);
  }
}
