import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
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
import { sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeaders, getRequestHeadersXTid } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { postTo } from '../pickerRequest';
import type { PickerOrderJob } from '../types';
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

const post = (url: string, tid: string, body: unknown) => sendRequest(postTo(url, tid, body));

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

/** Gives a bag to an order. The answer's status tells `onError` whether the bag itself was refused. */
export const GetPickAssetPackaging = (
  tid: string,
  dispatch: AppDispatch,
  onSuccess: OnBody,
  onError: OnError,
  body: AssetIssueRequest,
) =>
  deliverAnswer(post(FETCH_PICK_ASSET, tid, body), {
    dispatch,
    onSuccess,
    onError: (message, answer) => {
      BottomSnackBar(
        answer.status === WRONG_BAG_SCAN_STATUS
          ? ERROR_TEXTS.SCAN_BAG_FROM_HANDLER
          : message || ERROR_TEXTS.FAILED_TO_FETCH_PICK_ASSET_API,
      );
      onError(message, answer);
    },
    failureText: '',
  });

/** Takes a bag back from an order. */
export const GetDropAssetPackaging = (
  tid: string,
  dispatch: AppDispatch,
  onSuccess: OnBody,
  onError: OnError,
  body: AssetReturnRequest,
) =>
  deliverAnswer(post(FETCH_DROP_ASSET, tid, body), {
    dispatch,
    onSuccess,
    onError: (message, answer) => {
      BottomSnackBar(message || ERROR_TEXTS.FAILED_TO_FETCH_DROP_ASSET_API);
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
  deliverAnswer(post(fillPath(UPDATE_ITEMS, orderJobId), tid, bags), {
    dispatch,
    onSuccess,
    onError,
    failureText: '',
    showToast: true,
  });

// Bags that a picker can't find. Who asks shows the failure's text: the decisions are polled as well.

export const ReportBagUnavailable = (
  onSuccess: (reviews: PackagingReviewStatus | null | undefined) => void,
  onError: OnError,
  dispatch: AppDispatch,
  body: ReportBagUnavailableRequest,
  orderJobId: string,
) =>
  deliverAnswer(
    sendRequest<PackagingReviewStatus>({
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
    sendRequest<PackagingReviewStatus>(
      {
        host: SCM_API_GATEWAY,
        url: fillPath(PICKER_REVIEW_ORDER_STATUS_V2, orderJobId, ReviewIssueType.REMOVE_PACKAGING_BAG),
        method: HTTPMethod.GET,
        headers: getRequestHeaders(),
      },
      { retry: true },
    ),
    {
      dispatch,
      onSuccess: ({ data }) => onSuccess(data),
      onError,
      failureText: ERROR_TEXTS.FAILED_TO_FETCH_REVIEW_STATUS,
    },
  );
