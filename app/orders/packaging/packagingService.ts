import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { fillPath } from '@/core/network/address';
import { GET_JOB_DETAILS, ServiceURL, UPDATE_ITEMS } from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeadersXTid } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { postTo } from '../pickerRequest';
import type { PickerOrderJob } from '../types';
import { PACKAGING_TEXTS } from './texts';
import type { PackagingUpdateItem } from './types';

export const { PICKER_API_GATEWAY_SERVICE, SCM_API_GATEWAY } = ServiceURL;
export const { ERROR_TEXTS } = PACKAGING_TEXTS;

export const post = (url: string, tid: string, body: unknown) => sendRequest(postTo(url, tid, body));

/** One order as it stands, with the bags that are recommended for it. */
export function GetJobDetails(
  tid: string,
  dispatch: AppDispatch,
  onSuccess: OnBody<PickerOrderJob>,
  onError: OnError,
  { orderJobId = '' }: { orderJobId?: string },
  query = '',
  hideToastOnSuccess = false,
  noAnswerText: string = ERROR_TEXTS.FAILED_TO_FETCH_PKG_DATA,
) {
  const request = {
    host: PICKER_API_GATEWAY_SERVICE,
    url: fillPath(GET_JOB_DETAILS, orderJobId) + (query && `?${query}`),
    method: HTTPMethod.GET,
    headers: getRequestHeadersXTid(tid),
  };
  return deliverAnswer(sendRequest<PickerOrderJob>(request, { retry: true }), {
    dispatch,
    onSuccess,
    onError: (message, answer) => {
      const isHidden = hideToastOnSuccess && answer.status === 200;
      if (!isHidden) BottomSnackBar(answer.status ? message : noAnswerText);
      onError(message, answer);
    },
    failureText: '',
  });
}

/** Records the bags that an order was packed in. */
export const UpdateOrder = (
  tid: string,
  orderJobId: string,
  dispatch: AppDispatch,
  onSuccess: OnBody,
  onError: OnError,
  bags: readonly PackagingUpdateItem[],
) =>
  deliverAnswer(post(fillPath(UPDATE_ITEMS, orderJobId), tid, bags), {
    dispatch,
    onSuccess,
    onError,
    failureText: '',
    showToast: true,
  });
