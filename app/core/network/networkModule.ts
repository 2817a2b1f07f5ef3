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

/**
 * Sets what happens after HTTP 401 and 403. Start-up calls it: the session can't be imported here, as it
 * sends requests itself.
 */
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

/** Whether no answer came, or the server failed. Neither says anything about the item or bill asked for. */
export const isRequestFailed = (response: Pick<ApiResponse, 'status'> | null | undefined) =>
  !response?.status || response.status >= 500;

/** Whether the login under which the request was sent has ended since. */
export const isFromEndedLogin = (response: AnyResponse) =>
  (response?.logoutsBefore ?? countLogouts()) < countLogouts();

/**
 * The first step in handling an answer. True means that no callback may hear of it: after HTTP 401, which
 * logs out, after 403, which marks this version as no longer served, and when the request's login has ended.
 */
export function handleAccessRefusal(response: AnyResponse, dispatch: AppDispatch = store.dispatch) {
  if (!isAuthRevoked(response) && !isAppObsolete(response)) return isFromEndedLogin(response);
  if (!triageActions) throw new Error('An answer is triaged before start-up has set the triage actions');
  if (isAppObsolete(response)) dispatch(triageActions.onAppObsolate());
  else if (!isFromEndedLogin(response)) dispatch(triageActions.onAuthRevoked());
  return true;
}

/** The server's own words about the outcome, or the empty text. A proxy may send a record in their place. */
export const getResponseMessage = (response: AnyResponse) => {
  const { message, statusMessage, msg } = response?.data ?? {};
  return [message, statusMessage, msg].find(isLengthyString) ?? '';
};

/**
 * The `statusCode` beside an HTTP status other than 200. Beside 200 it is left out: it says only that the
 * request was refused.
 */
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

/**
 * Remembers which requests fail. When one of them is answered again, the back end is up, and all failed reads
 * are repeated at once.
 */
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
 * The promise carries the accepted body. A next step waits for it, and gets the order's id as an argument:
 * the "current" order in the store may be another one by then.
 *
 *   const accepted = await ackOrder(orderId, undefined, onError);
 *   if (accepted) await startPicking(orderId, accepted.data?.version);
 *
 * A controller that loads what its screen shows:
 *
 *   export function useOrderController(orderId: string) {
 *     const [order, setOrder] = useState<Received<Order>>();
 *     const { isFirst, isRefreshing, tryAgain, fetch } = useFetchOnFocus(
 *       (live, reason) =>
 *         fetchOrder(
 *           orderId,
 *           ({ data }) => live(setOrder)(data ?? undefined),
 *           // Nobody waits for a poll or a repetition, so its failure isn't told.
 *           (message) => reason !== 'poll' && BottomSnackBar(message),
 *         ),
 *       { subject: orderId },
 *     );
 *     return { order, isLoading: isFirst, isRefreshing, tryAgain, refresh: () => fetch() };
 *   }
 *
 * With `retry`, a GET, PUT or DELETE without an answer is repeated at once, up to twice; an answered request
 * never. (The task service's older client also repeats after HTTP 5xx.) A request that failed the last time
 * is sent only once, to spare a back end that is down.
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
