import { GET_HISTORY, ServiceURL } from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeadersXTid } from '@/core/network/requestHeaders';
import type { OnBody, OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { deliverPickerAnswer } from './pickerRequest';
import type { OrderHistoryEntry } from './types';

/** One page of past orders. */
export interface HistoryPage {
  content?: OrderHistoryEntry[] | null;
  totalPages?: number | null;
}

/** `query` is added to the address unchanged: "?filters=" and the filters as JSON text. */
export const GetHistoryDataAPI = (tid: string, query = '') =>
  sendRequest<HistoryPage>(
    {
      host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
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
  showToast = true,
) => deliverPickerAnswer(GetHistoryDataAPI(tid, query), { dispatch, onSuccess, onError, showToast });
