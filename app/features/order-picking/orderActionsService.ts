import { fillPath } from '@/core/network/address';
import {
  ACK_ORDER,
  CANCEL_ORDER,
  PICKER_REVIEW_ORDER_STATUS,
  REPORT_ITEM,
  ServiceURL,
  UPDATE_ITEMS,
  UPDATE_REVIEW_ORDER,
} from '@/core/network/endpoints';
import { isRequestFailed, sendRequest } from '@/core/network/networkModule';
import { HTTPMethod, HTTPStatusCode } from '@/core/network/networkTypes';
import { getRequestHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { UserRole } from '@/core/session/authTypes';
import type { AppDispatch } from '@/core/store/store';
import type { ReviewOrderDetails, ReviewSku } from '@/features/reviews/types';
import { deliverPickerAnswer, postTo } from '@/orders/pickerRequest';
import { PICKING_ERROR_TEXTS } from '@/orders/texts';
import type { OrderReviewStatus } from '@/orders/types';
import type { ECANCEL_REASONS, PickedItemUpdate, ReportItemPayload } from './types';

// What a picker does with an order

const postToOrder = (path: string, orderJobId: string, body: unknown) =>
  sendRequest(postTo(fillPath(path, orderJobId), undefined, body));

export interface AcknowledgeOrderBody {
  accepted: true;
  /** epoch ms */
  acknowledgeAt: number;
  role: typeof UserRole.PICKER;
  orderJobId: string;
}

export const AcknowledgeOrderApi = (
  onSuccess: () => void,
  onError: OnError,
  body: AcknowledgeOrderBody,
  dispatch: AppDispatch,
) =>
  deliverPickerAnswer(postToOrder(ACK_ORDER, body.orderJobId, body), {
    dispatch,
    onSuccess: () => onSuccess(),
    onError,
    failureText: PICKING_ERROR_TEXTS.FAILED_TO_ACK_ORDER,
    changesOrder: true,
  });

export const CancelOrderApi = (
  onSuccess: () => void,
  onError: OnError,
  body: { reasonId: ECANCEL_REASONS },
  orderJobId: string,
  dispatch: AppDispatch,
) =>
  deliverPickerAnswer(postToOrder(CANCEL_ORDER, orderJobId, body), {
    dispatch,
    onSuccess: () => onSuccess(),
    onError,
    failureText: PICKING_ERROR_TEXTS.FAILED_TO_CANCEL_ORDER,
    changesOrder: true,
  });

export const confirmOrderPickupApi = (
  onSuccess: OnBody,
  onError: OnError,
  dispatch: AppDispatch,
  orderJobId: string,
  body: PickedItemUpdate[],
) =>
  deliverPickerAnswer(postToOrder(UPDATE_ITEMS, orderJobId, body), {
    dispatch,
    onSuccess,
    onError,
    noAnswerText: PICKING_ERROR_TEXTS.FAILED_TO_CONFIRM_ORDER,
    changesOrder: true,
  });

// Items that a manager reviews during picking

const postReview = (path: string, orderId: string, body: unknown) =>
  sendRequest({
    host: ServiceURL.SCM_API_GATEWAY,
    url: fillPath(path, orderId),
    method: HTTPMethod.POST,
    headers: getRequestHeaders(),
    body,
  });

/** Reports an item that can't be picked, or one whose barcode doesn't scan. */
export const RemoveItemAPI = (
  onSuccess: OnBody,
  onError: OnError,
  dispatch: AppDispatch,
  body: ReportItemPayload,
  orderId: string,
) =>
  deliverPickerAnswer(postReview(REPORT_ITEM, orderId, body), {
    dispatch,
    onSuccess,
    onError,
    failureText: PICKING_ERROR_TEXTS.FAILED_TO_REMOVE_ISSUE,
    showToast: true,
  });

/** Takes a report back. */
export const ReplaceReviewItemAPI = (
  onSuccess: OnBody,
  onError: OnError,
  dispatch: AppDispatch,
  body: { orderDetails?: ReviewOrderDetails | null; sku: ReviewSku },
  orderId: string,
) =>
  deliverPickerAnswer(postReview(UPDATE_REVIEW_ORDER, orderId, body), {
    dispatch,
    onSuccess,
    onError,
    failureText: PICKING_ERROR_TEXTS.FAILED_TO_REPLACE_ITEM,
    showToast: true,
  });

/** Polled while a manager's decision is awaited: no failure shows a toast or logs the picker out. */
export const FetchManagerReviewAPI = (
  onSuccess: (reviews: OrderReviewStatus | undefined) => void,
  onError: (message: string) => void,
  orderId: string,
) => {
  const request = sendRequest<OrderReviewStatus>({
    host: ServiceURL.SCM_API_GATEWAY,
    url: fillPath(PICKER_REVIEW_ORDER_STATUS, orderId),
    method: HTTPMethod.GET,
    headers: getRequestHeaders(),
  });
  // Of an answer only the body counts, whatever the HTTP status.
  return deliverAnswer(
    request.then((answer) =>
      isRequestFailed(answer) ? answer : { ...answer, status: HTTPStatusCode.SUCCESS },
    ),
    {
      onSuccess: ({ data }) => onSuccess(data ?? undefined),
      onError: () => onError(PICKING_ERROR_TEXTS.FAILED_TO_FETCH_REVIEW_STATUS),
    },
  );
};
