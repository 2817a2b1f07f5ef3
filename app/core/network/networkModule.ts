import { LoggerUtil } from '@/core/logging/loggerUtil';
import { recordErrorNC } from '@/core/logging/monitorEvents';
import { askAllAgain } from '@/core/requests/repetition';
import { type AppDispatch, type AppThunk, store } from '@/core/store/store';
import { isLengthyString } from '@/core/utils/valueChecks';
import { logInternetConnectivity } from './connectivity';
import { countLogouts } from './logouts';
import { type ApiRequest, type ApiResponse, type ApiResponseBody, STATUS_CODE } from './networkTypes';
import { send, sendWithRetry } from './transport';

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
export const isRequestFailed = (response: Pick<ApiResponse, 'status'> | null | undefined) =>
  !response?.status || response.status >= 500;

/** Whether the login under which the request was sent has ended since. */
export const isFromEndedLogin = (response: AnyResponse) =>
  (response?.logoutsBefore ?? countLogouts()) < countLogouts();

/**
 * The first step of every triage: tells whether nobody is left to hear of the answer. That is so after HTTP 401 (it
 * logs out) and 403 (it marks this version as no longer served), and when the request's login has ended.
 */
export function handleAccessRefusal(response: AnyResponse, dispatch: AppDispatch = store.dispatch) {
  if (!isAuthRevoked(response) && !isAppObsolete(response)) return isFromEndedLogin(response);
  if (!triageActions) throw new Error('An answer is triaged before start-up has set the triage actions');
  if (isAppObsolete(response)) dispatch(triageActions.onAppObsolate());
  else if (!isFromEndedLogin(response)) dispatch(triageActions.onAuthRevoked());
  return true;
}

/** The server's own words about the outcome; the empty text when it has none. A proxy may send a record there. */
export const getResponseMessage = (response: AnyResponse) => {
  const { message, statusMessage, msg } = response?.data ?? {};
  return [message, statusMessage, msg].find(isLengthyString) ?? '';
};

/** The code of a body beside an HTTP status other than 200. Beside 200 it tells no more than that it is no success. */
export const getFailureCode = ({ status, data }: ApiResponse) =>
  status === 200 ? undefined : (data.statusCode ?? undefined);

/** What stands for the answer that never came. Reports why there is none, together with the state of the network. */
export function toLostAnswer(error: unknown): ApiResponse<never, never> {
  LoggerUtil.logErrorEvent(error);
  LoggerUtil.logTimeout(error);
  recordErrorNC(error);
  logInternetConnectivity();
  return { data: {} as ApiResponseBody<never, never>, status: 0, url: '', error };
}

/** By method and address, the requests that failed the last time they were sent. */
const failing = new Set<string>();

/** The first answer to what has failed lets all be asked for that had failed too. */
export function noteOutcome(name: string, answer: Pick<ApiResponse, 'status'>) {
  if (isRequestFailed(answer)) failing.add(name);
  else if (failing.delete(name)) askAllAgain();
}

/**
 * Sends a request for a feature service. It never rejects: without an answer it resolves with the status 0. A service
 * hands it to `deliverAnswer` and returns that promise, which settles however the request ends, so that `useRequest`
 * knows when that is:
 *
 *   export const ackOrder = (orderId: string, onSuccess?: OnBody<Order>, onError?: OnError) =>
 *     deliverAnswer(
 *       sendRequest<Order>({
 *         host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
 *         url: fillPath(ACK_ORDER, orderId),
 *         method: HTTPMethod.POST,
 *         headers: getRequestHeadersXTid(),
 *       }),
 *       { onSuccess, onError, failureText: FAILED_TO_ACK_ORDER },
 *     );
 *
 * The promise carries the accepted body. A next step waits for it, and is given its subject instead of reading
 * "the current one" from the store again:
 *
 *   const accepted = await ackOrder(orderId, undefined, onError);
 *   if (accepted) await startPicking(orderId, accepted.data?.version);
 *
 * A controller that loads what its screen shows:
 *
 *   export function useOrderController(orderId: string) {
 *     const [order, setOrder] = useState<Received<Order>>();
 *     const { isFirst, tryAgain, fetch } = useFetchOnFocus(
 *       (live) => fetchOrder(orderId, ({ data }) => live(setOrder)(data ?? undefined)),
 *       { subject: orderId },
 *     );
 *     return { order, isLoading: isFirst, tryAgain, refresh: () => fetch() };
 *   }
 *
 * With `retry`, a lost request is repeated at once, a refused one never. (The task service's older client also repeats
 * after HTTP 5xx.) What has failed before is sent only once: a back end that is down needs rest.
 */
export async function sendRequest<Data = unknown, Extra = unknown>(
  request: ApiRequest,
  { retry = false } = {},
): Promise<ApiResponse<Data, Extra>> {
  const name = `${request.method} ${request.host}${request.url}`;
  const sendIt = retry && !failing.has(name) ? sendWithRetry : send;
  const answer = await sendIt<Data, Extra>(request).catch(toLostAnswer);
  noteOutcome(name, answer);
  return answer;
}
