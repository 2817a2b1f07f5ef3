import { fillPath } from '@/core/network/address';
import {
  FETCH_DROP_ASSET,
  FETCH_PICK_ASSET,
  GET_JOB_DETAILS,
  PICKER_REVIEW_ORDER_STATUS_V2,
  REPORT_ITEM,
  ServiceURL,
  UPDATE_ITEMS,
} from '@/core/network/endpoints';
import { getResponseMessage, NetworkModule, sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeaders, getRequestHeadersXTid } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { postTo } from '@/features/picking-home/pickerRequest';
import type { PickerOrderJob } from '@/features/picking-home/types';
import { WRONG_BAG_SCAN_STATUS } from './constants';
import { PACKAGING_TEXTS } from './texts';
import type {
  AssetIssueRequest,
  AssetReturnRequest,
  PackagingReviewStatus,
  PackagingUpdateItem,
  ReportBagUnavailableRequest,
} from './types';

const { PICKER_API_GATEWAY_SERVICE, SCM_API_GATEWAY } = ServiceURL;
const { ERROR_TEXTS } = PACKAGING_TEXTS;

/** Gets the server's words, which may be none, and whether an answer came at all. */
export type OnFailure = (message: string, isAnswered: boolean) => void;

const post = (url: string, tid: string, body: unknown) => sendRequest(postTo(url, tid, body));

/** One order as it stands, with the bags that are recommended for it. */
export async function GetJobDetails(
  tid: string,
  dispatch: AppDispatch,
  onSuccess: OnBody<PickerOrderJob>,
  onError: OnFailure,
  { orderJobId = '' }: { orderJobId?: string },
  query = '',
  hideToastOnSuccess = false,
) {
  const request = {
    host: PICKER_API_GATEWAY_SERVICE,
    url: fillPath(GET_JOB_DETAILS, orderJobId) + (query && `?${query}`),
    method: HTTPMethod.GET,
    headers: getRequestHeadersXTid(tid),
  };
  const response = await sendRequest<PickerOrderJob>(request, { retry: true });
  return NetworkModule.handleAPIResponse({
    response,
    dispatch,
    callbackFn: onSuccess,
    errCallback: (message = '') => onError(message, response !== undefined),
    showErrMsgFromResponse: true,
    errorMessage: ERROR_TEXTS.FAILED_TO_FETCH_PKG_DATA,
    hideToastOnSuccess,
  });
}

/** Gives a bag to an order. The status tells `onError` whether the bag itself was refused. */
export async function GetPickAssetPackaging(
  tid: string,
  dispatch: AppDispatch,
  onSuccess: OnBody,
  onError: (message: string, status: number) => void,
  body: AssetIssueRequest,
) {
  const response = await post(FETCH_PICK_ASSET, tid, body);
  const status = response?.status ?? 0;
  return NetworkModule.handleAPIResponse({
    response,
    dispatch,
    callbackFn: onSuccess,
    errCallback: (message = '') => onError(message, status),
    errorMessage:
      status === WRONG_BAG_SCAN_STATUS
        ? ERROR_TEXTS.SCAN_BAG_FROM_HANDLER
        : getResponseMessage(response) || ERROR_TEXTS.FAILED_TO_FETCH_PICK_ASSET_API,
  });
}

/** Takes a bag back from an order. */
export async function GetDropAssetPackaging(
  tid: string,
  dispatch: AppDispatch,
  onSuccess: OnBody,
  onError: (message: string) => void,
  body: AssetReturnRequest,
) {
  const response = await post(FETCH_DROP_ASSET, tid, body);
  return NetworkModule.handleAPIResponse({
    response,
    dispatch,
    callbackFn: onSuccess,
    errCallback: (message = '') => onError(message),
    errorMessage: getResponseMessage(response) || ERROR_TEXTS.FAILED_TO_FETCH_DROP_ASSET_API,
  });
}

/** Records the bags that an order was packed in. */
export async function UpdateOrder(
  tid: string,
  orderJobId: string,
  dispatch: AppDispatch,
  onSuccess: OnBody,
  onError: OnFailure,
  bags: readonly PackagingUpdateItem[],
) {
  const response = await post(fillPath(UPDATE_ITEMS, orderJobId), tid, bags);
  return NetworkModule.handleAPIResponse({
    response,
    dispatch,
    callbackFn: onSuccess,
    errCallback: (message = '') => onError(message, response !== undefined),
    showErrMsgFromResponse: true,
  });
}

// Bags that a picker can't find. Who asks shows the failure's text: the decisions are polled as well.

export const ReportBagUnavailable = (
  onSuccess: (reviews: PackagingReviewStatus | null | undefined) => void,
  onError: OnError,
  dispatch: AppDispatch,
  body: ReportBagUnavailableRequest,
  orderJobId: string,
) =>
  deliverAnswer(
    NetworkModule.fetch<PackagingReviewStatus>({
      host: SCM_API_GATEWAY,
      url: fillPath(REPORT_ITEM, orderJobId),
      method: HTTPMethod.POST,
      headers: getRequestHeaders(),
      body,
    }),
    {
      dispatch,
      onSuccess: ({ data }) => onSuccess(data),
      onError,
      failureText: ERROR_TEXTS.FAILED_TO_REPORT_BAG_UNAVAILABLE,
    },
  );

export const FetchPackagingBagReviewStatus = (
  onSuccess: (reviews: PackagingReviewStatus | null | undefined) => void,
  onError: OnError,
  dispatch: AppDispatch,
  orderJobId: string,
) =>
  deliverAnswer(
    NetworkModule.fetchWithRetry<PackagingReviewStatus>({
      host: SCM_API_GATEWAY,
      url: fillPath(PICKER_REVIEW_ORDER_STATUS_V2, orderJobId, ReviewIssueType.REMOVE_PACKAGING_BAG),
      method: HTTPMethod.GET,
      headers: getRequestHeaders(),
    }),
    {
      dispatch,
      onSuccess: ({ data }) => onSuccess(data),
      onError,
      failureText: ERROR_TEXTS.FAILED_TO_FETCH_REVIEW_STATUS,
    },
  );
