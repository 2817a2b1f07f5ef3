import { fillPath } from '@/core/network/address';
import {
  FETCH_SALES_RETURN_OTP,
  GET_ALL_JOB_STATES,
  GET_HISTORY,
  GET_JOB_DETAILS,
  SALES_RETURN,
  ServiceURL,
} from '@/core/network/endpoints';
import { isRequestFailed, sendRequest } from '@/core/network/networkModule';
import { type ApiResponse, HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeaders, getRequestHeadersXTid } from '@/core/network/requestHeaders';
import type { OnBody, OnError } from '@/core/requests/deliverAnswer';
import { sendChange } from '@/core/requests/sendChange';
import type { AppDispatch, AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { format } from '@/core/utils/commonUtils';
import type { DeHandshakeJob } from '@/features/order-history/salesReturnTypes';
import {
  getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode,
  type SkuLookupOptions,
} from '@/task-service/racks/skuLookupService';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import { deliverPickerAnswer } from '../pickerRequest';
import { type OrderHistoryEntry, type PickerOrderJob, SALES_RETURN_STATE } from '../types';

const { PICKER_API_GATEWAY_SERVICE, SCM_API_GATEWAY } = ServiceURL;

// Order history

export interface HistoryPage {
  content?: OrderHistoryEntry[] | null;
  totalPages?: number | null;
}

/** The query goes as it is: "?filters=" and the filters as JSON text. */
export const GetHistoryDataAPI = (tid: string, query = '') =>
  sendRequest<HistoryPage>(
    {
      host: PICKER_API_GATEWAY_SERVICE,
      url: `${GET_HISTORY}${query}`,
      method: HTTPMethod.GET,
      headers: getRequestHeadersXTid(tid),
    },
    { retry: true },
  );

export const FetchHistoryData = (
  dispatch: AppDispatch,
  tid: string,
  onSuccess: OnBody<HistoryPage>,
  onError?: OnError,
  query?: string,
) => deliverPickerAnswer(GetHistoryDataAPI(tid, query), { dispatch, onSuccess, onError, showToast: true });

export const OrderHistoryJobStatesAPI = (tid: string) =>
  sendRequest<string[]>({
    host: PICKER_API_GATEWAY_SERVICE,
    url: GET_ALL_JOB_STATES,
    method: HTTPMethod.GET,
    headers: { ...getRequestHeaders(), 'x-tid': tid },
  });

export const OrderHistoryJobStatesHandler = (
  tid: string,
  dispatch: AppDispatch,
  onSuccess: OnBody<string[]>,
  onError?: OnError,
) => deliverPickerAnswer(OrderHistoryJobStatesAPI(tid), { dispatch, onSuccess, onError, showToast: true });

// Sales returns

export interface ReturnReport {
  /** Absent when an order is returned without scanning its items. */
  scannedItemList?: { itemName: string; itemQty: number }[];
}

export const PatchSalesReturnAPI = (tid: string, orderJobId: string, body: ReturnReport = {}) => {
  const order = { host: PICKER_API_GATEWAY_SERVICE, headers: getRequestHeadersXTid(tid) };
  return sendChange<ApiResponse, ReturnReport>({
    record: orderJobId,
    wanted: body,
    send: () =>
      sendRequest({
        ...order,
        url: fillPath(SALES_RETURN, orderJobId),
        method: HTTPMethod.PATCH,
        body,
      }),
    async findOutcome({ wanted }) {
      const url = fillPath(GET_JOB_DETAILS, orderJobId);
      const answer = await sendRequest<PickerOrderJob>({ ...order, url, method: HTTPMethod.GET });
      const state = answer.data.data?.metadata?.salesReturnState;
      const booked = wanted.scannedItemList?.map(({ itemName, itemQty }) => `${itemQty} × ${itemName}`);
      return { answer, isDone: state === SALES_RETURN_STATE.COMPLETED, booked: booked?.join(', ') };
    },
  });
};

export const PatchSalesReturn = (
  dispatch: AppDispatch,
  tid: string,
  onSuccess: OnBody,
  onError?: OnError,
  orderJobId = '',
  body?: ReturnReport,
) =>
  deliverPickerAnswer(PatchSalesReturnAPI(tid, orderJobId, body), {
    dispatch,
    onSuccess,
    onError,
    showToast: true,
  });

export interface ReturnJobs {
  jobs?: DeHandshakeJob[] | null;
}

export const FetchSalesReturnOTPAPI = (deId: string) =>
  sendRequest<ReturnJobs>(
    {
      host: SCM_API_GATEWAY,
      url: fillPath(FETCH_SALES_RETURN_OTP, deId),
      method: HTTPMethod.GET,
      headers: getRequestHeaders(),
    },
    { retry: true },
  );

/** The return jobs of a delivery executive. */
export const FetchSalesReturnOTP = (
  dispatch: AppDispatch,
  deId: string,
  onSuccess: OnBody<ReturnJobs>,
  onError?: OnError,
) => deliverPickerAnswer(FetchSalesReturnOTPAPI(deId), { dispatch, onSuccess, onError });

// Items

/** The SKUs that carry a scanned barcode; more than one for a product with variants. */
export const GetSKUDetailsByBarode = (
  dispatch: AppDispatch,
  tid: string,
  onSuccess: OnBody<{ skus?: DynamicShelfLifeSku[] | null }>,
  onError?: OnError,
  barcode = '',
  options?: SkuLookupOptions,
) =>
  deliverPickerAnswer(getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode(tid, barcode, options), {
    dispatch,
    onSuccess,
    onError,
    showToast: true,
  });

/** The SKUs that carry a barcode; there is at least one. */
export const findSkusByBarcode =
  (
    barcode: string,
    onSuccess: (skus: DynamicShelfLifeSku[]) => void,
    /** A lookup that failed says nothing about the barcode. */
    onError: (message: string, hasFailed: boolean) => void,
  ): AppThunk<Promise<unknown>> =>
  (dispatch, getState) =>
    GetSKUDetailsByBarode(
      dispatch,
      getState().Auth.tid,
      ({ data }) => {
        if (data?.skus?.length) onSuccess(data.skus);
        else onError(format(ERROR_TEXTS.NO_SKU_RELATED_TO_BARCODE, barcode), false);
      },
      (message, answer) => onError(message, isRequestFailed(answer)),
      barcode,
    );
