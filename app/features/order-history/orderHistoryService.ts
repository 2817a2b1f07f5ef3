import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { fillPath } from '@/core/network/address';
import { ADD_INVOICE, GET_ALL_JOB_STATES, ServiceURL } from '@/core/network/endpoints';
import { isRequestFailed, sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeaders } from '@/core/network/requestHeaders';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import type { OnBody, OnError, RequestOutcome } from '@/core/requests/deliverAnswer';
import type { AppDispatch, AppThunk, RootState } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import { isString } from '@/core/utils/valueChecks';
import { wait } from '@/core/utils/wait';
import { FetchHistoryData } from '@/orders/historyService';
import { GetJobDetails } from '@/orders/orderService';
import { deliverPickerAnswer, postTo } from '@/orders/pickerRequest';
import type { OrderHistoryEntry, PickerOrderJob } from '@/orders/types';
import { OrderHistoryScreenNamesForInstrumentation } from './analytics';
import { FETCH_HISTORY_TIMEOUT, getCurrentHistoryFilters } from './constants';
import { JOB_STATES, toHistoryEntry } from './orderHistoryRules';
import { updateOrderHistory } from './orderHistorySlice';

/** Asks for the whole order, return codes included. */
const DETAILS_QUERY = 'fetchReturnOtp=true';

const recordFailure = (eventName: string, error: string, further = {}) =>
  recordNREvent({
    eventName,
    error: error || '-',
    screen: OrderHistoryScreenNamesForInstrumentation.ORDER_HISTORY,
    ...further,
  });

/** Pages and searches fill the same list: only what was asked for last may. */
const listAnswers = createAnswerOrder();

/** The server takes the filters as they are, not encoded. */
const getPageQuery = ({ Picking }: RootState) =>
  `?filters=${JSON.stringify(getCurrentHistoryFilters(Picking.orderHistory.filters))}`;

/** One page of the orders that the filters let through. A poll's failure shows nothing. */
export const fetchHistory =
  (isPoll = false): AppThunk<Promise<RequestOutcome>> =>
  (dispatch, getState) => {
    const query = getPageQuery(getState());
    const isWanted = listAnswers.begin(query);
    return FetchHistoryData(
      dispatch,
      getState().Auth.tid,
      ({ data }) => {
        if (!isWanted()) return;
        const { history: held, filters } = getState().Picking.orderHistory;
        const history = keepUnchangedRecords(held, data?.content ?? [], ({ orderJobId }) => orderJobId);
        const totalPages = data?.totalPages ?? 0;
        const lastPage = Math.max(totalPages - 1, 0);
        // The page of the last visit may be gone. New filters make the screen fetch their page.
        if (history.length === 0 && filters.page > lastPage)
          dispatch(updateOrderHistory({ filters: { ...filters, page: lastPage } }));
        else dispatch(updateOrderHistory({ history, totalPages }));
      },
      (message) => {
        if (isPoll) return;
        if (isWanted()) BottomSnackBar(message);
        recordFailure(NR_EVENT_NAMES.ORDER_HISTORY_FETCH_FAILURE, message);
      },
      query,
      !isPoll,
    );
  };

/** The states that the page can be narrowed to. */
export const fetchJobStates =
  (isPoll: boolean): AppThunk<Promise<RequestOutcome>> =>
  (dispatch, getState) =>
    OrderHistoryJobStatesHandler(
      getState().Auth.tid,
      dispatch,
      ({ data }) =>
        dispatch(updateOrderHistory({ jobStates: [JOB_STATES.ALL, ...(data ?? []).filter(isString)] })),
      (message) => {
        if (!isPoll) BottomSnackBar(message);
      },
    );

const fetchOrder =
  (
    orderJobId: string,
    onSuccess: (order?: PickerOrderJob | null) => void,
    onError: OnError,
    isQuiet = false,
  ): AppThunk<Promise<RequestOutcome>> =>
  (dispatch, getState) =>
    GetJobDetails(
      getState().Auth.tid,
      dispatch,
      ({ data }) => onSuccess(data),
      onError,
      { orderJobId, isQuiet },
      DETAILS_QUERY,
      true,
      ERROR_TEXTS.SOMETHING_WENT_WRONG,
    );

/** Shows the one order with this id, or none, in place of the page. Without an answer the page stays. */
export const getOrderHistoryByID =
  (orderJobId: string, isPoll = false): AppThunk<Promise<RequestOutcome>> =>
  (dispatch) => {
    const isWanted = listAnswers.begin(orderJobId);
    const show = (history: OrderHistoryEntry[]) => {
      if (isWanted()) dispatch(updateOrderHistory({ history, totalPages: 1 }));
    };
    return dispatch(
      fetchOrder(
        orderJobId,
        (order) => show(order ? [toHistoryEntry(order)] : []),
        (message, answer) => {
          if (!isRequestFailed(answer)) show([]);
          if (isPoll) return;
          recordFailure(NR_EVENT_NAMES.ORDER_HISTORY_SEARCH_VALUE_API_FAILURE, message, {
            metaInfo: { orderJobId },
          });
        },
        isPoll,
      ),
    );
  };

const changeListed =
  (orderJobId: string, change: (entry: OrderHistoryEntry) => OrderHistoryEntry): AppThunk =>
  (dispatch, getState) => {
    const history = getState().Picking.orderHistory.history.map((entry) =>
      entry.orderJobId === orderJobId ? change(entry) : entry,
    );
    dispatch(updateOrderHistory({ history }));
  };

/** Fetches one order of the list again; without an answer it stays as it is. */
const refreshOrder =
  (orderJobId: string): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    dispatch(
      fetchOrder(
        orderJobId,
        (order) => {
          if (order) dispatch(changeListed(orderJobId, () => toHistoryEntry(order)));
        },
        () => undefined,
      ),
    );

/** Gives an order its vendor's bill number. What else has changed in the list follows a moment later. */
export const billInvoiceHandler =
  (
    orderJobId: string,
    billNumber: string,
    onSuccess: () => void,
    onError: (message: string) => void,
  ): AppThunk<Promise<unknown>> =>
  (dispatch, getState) =>
    AddInvoiceHandler(
      dispatch,
      async () => {
        dispatch(changeListed(orderJobId, (entry) => ({ ...entry, billNo: billNumber })));
        onSuccess();
        await wait(FETCH_HISTORY_TIMEOUT);
        // While a search's result is shown, even of a search made meanwhile, the page isn't fetched: it would
        // replace the result.
        const isPageShown = listAnswers.isAbout(getPageQuery(getState()));
        await dispatch(isPageShown ? fetchHistory() : refreshOrder(orderJobId));
      },
      getState().Auth.tid,
      orderJobId,
      billNumber,
      onError,
    );

export const addBillInvoiceAPI = (orderJobId: string, vendorBillNo: string, tid: string) =>
  sendRequest({
    ...postTo(fillPath(ADD_INVOICE, orderJobId), tid, { vendorBillNo }),
    headers: { ...getRequestHeaders(), 'x-tid': tid },
  });

/** Sends the bill number of a past order. */
export const AddInvoiceHandler = (
  dispatch: AppDispatch,
  onSuccess: OnBody,
  tid: string,
  orderJobId: string,
  vendorBillNo: string,
  onError?: OnError,
) =>
  deliverPickerAnswer(addBillInvoiceAPI(orderJobId, vendorBillNo, tid), {
    dispatch,
    onSuccess,
    onError,
    showToast: true,
  });

export const OrderHistoryJobStatesAPI = (tid: string) =>
  sendRequest<string[]>({
    host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
    url: GET_ALL_JOB_STATES,
    method: HTTPMethod.GET,
    headers: { ...getRequestHeaders(), 'x-tid': tid },
  });

export const OrderHistoryJobStatesHandler = (
  tid: string,
  dispatch: AppDispatch,
  onSuccess: OnBody<string[]>,
  onError?: OnError,
) => deliverPickerAnswer(OrderHistoryJobStatesAPI(tid), { dispatch, onSuccess, onError });
