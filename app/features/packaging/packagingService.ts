import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { fillPath } from '@/core/network/address';
import {
  FETCH_DROP_ASSET,
  FETCH_PICK_ASSET,
  PICKER_REVIEW_ORDER_STATUS_V2,
  REPORT_ITEM,
} from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { WRONG_BAG_SCAN_STATUS } from '@/orders/packaging/constants';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import type {
  AssetIssueRequest,
  AssetReturnRequest,
  PackagingReviewStatus,
  ReportBagUnavailableRequest,
} from '@/orders/packaging/types';
import { postTo } from '@/orders/pickerRequest';
import { getFromTaskService, postToTaskService } from '@/task-service/tasks/taskServiceRequest';

const { ERROR_TEXTS } = PACKAGING_TEXTS;

/** Gives a bag to an order. The answer's status tells `onError` whether the bag itself was refused. */
export const GetPickAssetPackaging = (
  tid: string,
  dispatch: AppDispatch,
  onSuccess: OnBody,
  onError: OnError,
  body: AssetIssueRequest,
) =>
  deliverAnswer(sendRequest(postTo(FETCH_PICK_ASSET, tid, body)), {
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
  deliverAnswer(sendRequest(postTo(FETCH_DROP_ASSET, tid, body)), {
    dispatch,
    onSuccess,
    onError: (message, answer) => {
      BottomSnackBar(message || ERROR_TEXTS.FAILED_TO_FETCH_DROP_ASSET_API);
      onError(message, answer);
    },
    failureText: '',
  });

// Bags that a picker can't find. The callers decide whether to show a failure, since the manager's decisions
// are polled for as well.

export const ReportBagUnavailable = (
  onSuccess: (reviews: PackagingReviewStatus | null | undefined) => void,
  onError: OnError,
  dispatch: AppDispatch,
  body: ReportBagUnavailableRequest,
  orderJobId: string,
) =>
  deliverAnswer(postToTaskService<PackagingReviewStatus>(fillPath(REPORT_ITEM, orderJobId), body), {
    dispatch,
    onSuccess: ({ data }) => onSuccess(data),
    onError,
    failureText: ERROR_TEXTS.FAILED_TO_REPORT_BAG_UNAVAILABLE,
  });

export const FetchPackagingBagReviewStatus = (
  onSuccess: (reviews: PackagingReviewStatus | null | undefined) => void,
  onError: OnError,
  dispatch: AppDispatch,
  orderJobId: string,
) =>
  deliverAnswer(
    getFromTaskService<PackagingReviewStatus>(
      fillPath(PICKER_REVIEW_ORDER_STATUS_V2, orderJobId, ReviewIssueType.REMOVE_PACKAGING_BAG),
    ),
    {
      dispatch,
      onSuccess: ({ data }) => onSuccess(data),
      onError,
      failureText: ERROR_TEXTS.FAILED_TO_FETCH_REVIEW_STATUS,
    },
  );
