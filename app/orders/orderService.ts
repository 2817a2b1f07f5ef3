import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { fillPath } from '@/core/network/address';
import { GET_JOB_DETAILS, ServiceURL, UPDATE_ITEMS } from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeadersXTid } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { PACKAGING_TEXTS } from './packaging/texts';
import type { PackagingUpdateItem } from './packaging/types';
import { postTo } from './pickerRequest';
import type { PickerOrderJob } from './types';

const { ERROR_TEXTS } = PACKAGING_TEXTS;

/** One order as it stands, with the bags that are recommended for it. Resolves with the raw answer. */
export const fetchOrder = (orderJobId: string, tid: string, { query = '', retry = true } = {}) =>
  sendRequest<PickerOrderJob>(
    {
      host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
      url: fillPath(GET_JOB_DETAILS, orderJobId) + (query && `?${query}`),
      method: HTTPMethod.GET,
      headers: getRequestHeadersXTid(tid),
    },
    { retry },
  );

/** Fetches one order. With `isQuiet`, such as for a poll, a failure is neither retried nor shown. */
export const GetJobDetails = (
  tid: string,
  dispatch: AppDispatch,
  onSuccess: OnBody<PickerOrderJob>,
  onError: OnError,
  { orderJobId = '', isQuiet = false }: { orderJobId?: string; isQuiet?: boolean },
  query = '',
  hideToastOnSuccess = false,
  noAnswerText: string = ERROR_TEXTS.FAILED_TO_FETCH_PKG_DATA,
) =>
  deliverAnswer(fetchOrder(orderJobId, tid, { query, retry: !isQuiet }), {
    dispatch,
    onSuccess,
    onError: (message, answer) => {
      const isHidden = isQuiet || (hideToastOnSuccess && answer.status === 200);
      if (!isHidden) BottomSnackBar(answer.status ? message : noAnswerText);
      onError(message, answer);
    },
    failureText: '',
  });

/** Records the bags that an order was packed in. */
export const UpdateOrder = (
  tid: string,
  orderJobId: string,
  dispatch: AppDispatch,
  onSuccess: OnBody,
  onError: OnError,
  bags: readonly PackagingUpdateItem[],
) =>
  deliverAnswer(sendRequest(postTo(fillPath(UPDATE_ITEMS, orderJobId), tid, bags)), {
    dispatch,
    onSuccess,
    onError,
    failureText: '',
    showToast: true,
  });
