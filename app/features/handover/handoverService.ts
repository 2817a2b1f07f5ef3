import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { encodeValue, withQuery } from '@/core/network/address';
import {
  GET_HANDOVER_ORDER_API,
  HANDOVER_CONFIRM_BAG_RETURN,
  HANDOVER_CONFIRM_PICKUP,
  HANDOVER_DE_OTP_VERIFICATION,
  HANDOVER_SCAN_ORDER,
  REPORT_ISSUE_HANDOVER_ORDER_API,
} from '@/core/network/endpoints';
import { isStatusSuccess } from '@/core/network/networkModule';
import { type ApiResponse, HTTPStatusCode, STATUS_CODE } from '@/core/network/networkTypes';
import { getTidHeaders } from '@/core/network/requestHeaders';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { deliverAnswer, type OnBody, type OnError, type RequestOutcome } from '@/core/requests/deliverAnswer';
import { createLoadingFlag } from '@/core/requests/loadingFlag';
import { sendChange } from '@/core/requests/sendChange';
import { ActionTypes } from '@/core/store/actionTypes';
import { dispatchAndLog } from '@/core/store/dispatchAndLog';
import { type AppDispatch, type AppThunk, store } from '@/core/store/store';
import { getFromTaskService, postToTaskService } from '@/task-service/tasks/taskServiceRequest';
import { addHandoverOrders, setHandoverFetchLoader } from './handoverReducer';
import { handlerDeIdTransform, removeAllprefixZerosFromString } from './handoverRules';
import {
  ENTITY_TYPE_REQUEST,
  HandlerState,
  type HandoverIssueReport,
  type HandoverOrder,
  type HandoverOrderRow,
  type HandoverScannedText,
  SCANNED_TYPE,
} from './types';

const { NOT_FOUND, BAD_REQUEST, SUCCESS } = HTTPStatusCode;

// What the store keeps of the handover

/** Lookups can overlap, and outlast the handover that they were sent for. */
const lookups = createAnswerOrder();

/** Changes an order in the list by the server's answer, since fetching the list again may fail. */
const changeOrder =
  (id: string, change: (order: HandoverOrder) => HandoverOrder[]): AppThunk =>
  (dispatch, getState) => {
    const { orders } = getState().HandoverFlow;
    // The handover is over. An answer that is on its way is the next DE's, and must not be dropped below.
    if (!orders.some(({ order_job_id }) => order_job_id === id)) return;
    // Drops the answer to a lookup that was sent before the change: its list doesn't show the change.
    lookups.begin()();
    dispatch(
      addHandoverOrders(orders.flatMap((order) => (order.order_job_id === id ? change(order) : order))),
    );
  };

const dropOrder = (id: string) => changeOrder(id, () => []);

/** Ends the handover. */
export const clearHandoverState = (): AppThunk => (dispatch) => {
  lookups.outdate();
  dispatchAndLog(dispatch, { type: ActionTypes.CLEAR_HANDOVER_STATE });
};

// Requests. They resolve with the raw answer, whose status is 0 when none came.

const post = <Data = unknown>(tid: string, url: string, body: object) =>
  postToTaskService<Data>(url, body, getTidHeaders(tid));

interface LookupQuery {
  scanned_text: string;
  scan_type: ENTITY_TYPE_REQUEST;
}

export const getHandoverOrderApi = (tid: string, { scanned_text, scan_type }: LookupQuery) =>
  getFromTaskService<HandoverOrderRow[]>(
    withQuery(GET_HANDOVER_ORDER_API, {
      [scan_type]:
        scan_type === ENTITY_TYPE_REQUEST.DE_ID ? removeAllprefixZerosFromString(scanned_text) : scanned_text,
    }),
    getTidHeaders(tid),
    { retry: false },
  );

const queryFor = (scannedText: HandoverScannedText | null): LookupQuery => ({
  scanned_text: scannedText?.value ?? '',
  scan_type:
    scannedText?.type === SCANNED_TYPE.DE_ID ? ENTITY_TYPE_REQUEST.DE_ID : ENTITY_TYPE_REQUEST.HANDOVER_ID,
});

/**
 * The answer for an order that the list lacks. It is no success: the order may have been cancelled, or be
 * another DE's by now.
 */
const GONE = { status: NOT_FOUND, data: {} };

/**
 * Sends a request that takes orders off the DE's list. If the last one for them got no answer, the list is
 * read first. If it lacks one of the orders, nothing is sent. The answer is then `ifGone` if that last
 * request went to the same `url`, else `GONE`.
 */
const takeOffList = (
  tid: string,
  orderIds: readonly string[],
  url: string,
  body: object,
  ifGone: Pick<ApiResponse, 'status' | 'data'> = GONE,
) =>
  sendChange<ApiResponse, string>({
    record: orderIds.join(),
    wanted: url,
    send: () => post(tid, url, body),
    async findOutcome(sent) {
      const answer = await getHandoverOrderApi(tid, queryFor(store.getState().HandoverFlow.scannedText));
      const isDone =
        answer.status === NOT_FOUND ||
        (isStatusSuccess(answer) &&
          !orderIds.every((id) => answer.data.data?.some((order) => order.order_id === id)));
      return { answer: isDone ? { ...answer, ...(sent === url ? ifGone : GONE) } : answer, isDone };
    },
  });

export const handoverReportIssueAPI = (tid: string, body: HandoverIssueReport) =>
  takeOffList(tid, [body.order_id], REPORT_ISSUE_HANDOVER_ORDER_API, body, {
    status: SUCCESS,
    data: { statusCode: STATUS_CODE.OK_CODE },
  });

export const scanOrderBill = (tid: string, orderId: string) =>
  post(tid, HANDOVER_SCAN_ORDER, { order_job_id: orderId });

/** Takes the order ids as one text, separated by commas. */
export const handlerConfirmPickup = (tid: string, orderIds: string) =>
  takeOffList(tid, orderIds.split(','), `${HANDOVER_CONFIRM_PICKUP}${encodeValue(orderIds)}`, {});

export const handlerBagReturn = (tid: string, qrText: string) =>
  post(tid, HANDOVER_CONFIRM_BAG_RETURN, {
    scan_result_text: qrText,
    scan_type: 'SCAN_TYPE_QR_CODE',
    quantity: 1,
  });

export const DeOTPVerificationAPI = (tid: string, body: { otp: string; store_id: string }) =>
  post<HandoverOrder[]>(tid, HANDOVER_DE_OTP_VERIFICATION, body);

// What the screens call. Neither callback runs after an HTTP 401 or 403, or for a login that is over; the
// promise settles all the same.

type OnOrdersFound = (firstOrderId: string, count: number, orders: HandoverOrder[]) => void;
/** Without an `httpStatus` the lookup got no answer, or wasn't sent, since the report before it failed. */
type OnNoOrders = (isFailure: boolean, httpStatus?: number, statusCode?: number | null) => void;

/** Looks up the orders of a delivery executive (DE) and keeps them. */
export async function getHandoverOrderApiController(
  tid: string,
  text: string,
  isHandoverId: boolean,
  _storeId: string,
  dispatch: AppDispatch,
  onSuccess: OnOrdersFound,
  onError: OnNoOrders,
) {
  const isNewest = lookups.begin();
  const request = getHandoverOrderApi(tid, {
    scanned_text: text,
    scan_type: isHandoverId ? ENTITY_TYPE_REQUEST.HANDOVER_ID : ENTITY_TYPE_REQUEST.DE_ID,
  });
  await deliverAnswer(request, {
    dispatch,
    onSuccess: ({ data, statusCode }) => {
      const orders = handlerDeIdTransform(data);
      if (orders.length === 0) return onError(false, SUCCESS, statusCode);
      if (isNewest()) dispatch(addHandoverOrders(orders));
      onSuccess(orders[0]?.order_job_id ?? '', orders.length, orders);
    },
    onError: (message, { status, data }) => {
      // The screen says more about these itself.
      if (status !== NOT_FOUND && status !== BAD_REQUEST) BottomSnackBar(message);
      onError(true, status || undefined, data.statusCode);
    },
    failureText: '',
  });
}

const whileFetching = createLoadingFlag();

/** Fetches again the orders of the DE who is being served. */
export async function fetchGetOrderDetailsAPI(
  tid: string,
  scannedText: HandoverScannedText | null,
  dispatch: AppDispatch,
  /** Gets 200 when no answer came. */
  onError?: (httpStatus: number) => void,
  isPoll = false,
): Promise<RequestOutcome> {
  if (!scannedText) return {};
  const isNewest = lookups.begin();
  const fetched = deliverAnswer(getHandoverOrderApi(tid, queryFor(scannedText)), {
    dispatch,
    onSuccess: ({ data }) => {
      const orders = handlerDeIdTransform(data);
      if (orders.length > 0 && isNewest()) dispatch(addHandoverOrders(orders));
    },
    onError: (_message, { status }) => onError?.(status || SUCCESS),
  });
  return isPoll ? fetched : whileFetching((isOn) => dispatch(setHandoverFetchLoader(isOn)), fetched);
}

/**
 * Reports an order that can't be handed over, then looks the DE's orders up again. A report that was stored
 * is no failure, whatever becomes of that lookup. Once the handover has ended nothing is looked up: the list
 * is the next DE's.
 */
export async function reportHandoverIssueAPI(
  tid: string,
  text: string,
  isHandoverId: boolean,
  storeId: string,
  body: HandoverIssueReport,
  dispatch: AppDispatch,
  onSuccess: OnOrdersFound,
  onError: OnNoOrders,
): Promise<RequestOutcome> {
  const isSameHandover = lookups.watch();
  const stored = await deliverAnswer(handoverReportIssueAPI(tid, body), {
    dispatch,
    onError: (message, { status }) => {
      onError(true);
      // Shown last, since it replaces the screen's own message and says more.
      if (status !== NOT_FOUND) BottomSnackBar(message);
      else if (isSameHandover()) dispatch(dropOrder(body.order_id));
    },
    failureText: '',
  });
  if (!stored || !isSameHandover()) return stored;
  await getHandoverOrderApiController(
    tid,
    text,
    isHandoverId,
    storeId,
    dispatch,
    onSuccess,
    (isFailure, httpStatus, statusCode) => {
      if (isFailure) dispatch(dropOrder(body.order_id));
      onError(false, httpStatus, statusCode);
    },
  );
  return stored;
}

export const fetchScanOrderBillAPI = (
  tid: string,
  orderId: string,
  dispatch: AppDispatch,
  onSuccess: OnBody,
  onError: OnError,
) =>
  deliverAnswer(scanOrderBill(tid, orderId), {
    dispatch,
    onSuccess: (body) => {
      const handler_state = HandlerState.HANDOVER_BILL_SCANNED;
      dispatch(changeOrder(orderId, (order) => [{ ...order, handler_state }]));
      onSuccess(body);
    },
    onError,
    failureText: '',
    showToast: true,
  });

export async function fetchHandoverConfirmPickupAPI(
  tid: string,
  orders: readonly HandoverOrder[],
  dispatch: AppDispatch,
  onSuccess: OnBody,
  onError: OnError,
) {
  if (!orders?.length) return;
  const orderIds = orders.map(({ order_job_id }) => order_job_id).join(',');
  await deliverAnswer(handlerConfirmPickup(tid, orderIds), {
    dispatch,
    onSuccess,
    onError,
    failureText: '',
    showToast: true,
  });
}

export const fetchBagReturnAPI = (
  tid: string,
  qrText: string,
  dispatch: AppDispatch,
  onSuccess: OnBody,
  onError: OnError,
) => deliverAnswer(handlerBagReturn(tid, qrText), { dispatch, onSuccess, onError, failureText: '' });

/** Identifies a DE by a one-time password; the answer's orders are kept as they come. */
export async function fetchDeOTPVerificationAPI(
  tid: string,
  otp: string,
  storeId: string,
  dispatch: AppDispatch,
  onSuccess: OnOrdersFound,
  onError: (isFailure: boolean) => void,
) {
  const isNewest = lookups.begin();
  await deliverAnswer(DeOTPVerificationAPI(tid, { otp, store_id: storeId }), {
    dispatch,
    onSuccess: ({ data: orders }) => {
      if (!orders?.length) return onError(false);
      if (isNewest()) dispatch(addHandoverOrders(orders));
      onSuccess(orders[0]?.order_job_id ?? '', orders.length, orders);
    },
    onError: () => onError(true),
    showToast: true,
  });
}
