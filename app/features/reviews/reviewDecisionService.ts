import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { fillPath } from '@/core/network/address';
import { UPDATE_REVIEW_ORDER } from '@/core/network/endpoints';
import { isStatusSuccess } from '@/core/network/networkModule';
import { getRequestHeaders, getTidHeaders, type RequestHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import { postToTaskService } from '@/task-service/tasks/taskServiceRequest';
import { outdateReviewLists } from './reviewsService';
import type { ReviewDecisionRequest, ReviewOrder, ReviewOrderDetails } from './types';

/** The answer to a decision: the decided order. */
export interface DecidedOrder {
  orderDetails?: Partial<ReviewOrderDetails> | null;
}

type Headers = Partial<RequestHeaders>;

async function postDecision(orderId: string, headers: Headers, body: ReviewDecisionRequest) {
  const response = await postToTaskService<DecidedOrder>(
    fillPath(UPDATE_REVIEW_ORDER, orderId),
    body,
    headers,
  );
  if (isStatusSuccess(response)) outdateReviewLists();
  return response;
}

/** Sends the decision on an item, or on an order's photos. The caller handles the answer, also a failure. */
export const updateItemForReview = (tid: string, orderId: string, body: ReviewDecisionRequest) =>
  postDecision(orderId, getTidHeaders(tid), body);

/** Lets a picker skip the photos of an order, or not. */
export async function updateReviewOrderAPI(
  { orderDetails }: ReviewOrder,
  decision: ReviewState,
  tid: string,
  dispatch: AppDispatch,
  onSuccess: OnBody<DecidedOrder>,
  onError: () => void,
) {
  const isRejection = decision === ReviewState.REJECTED;
  const request = updateItemForReview(tid, orderDetails.orderId, {
    orderDetails,
    imageUploadIssueDetails: { status: isRejection ? ReviewState.REJECTED : ReviewState.APPROVED },
    issueType: ReviewIssueType.IMAGE_UPLOAD,
  });
  await deliverAnswer(request, {
    dispatch,
    onSuccess,
    onError() {
      BottomSnackBar(
        isRejection
          ? ERROR_TEXTS.FAILED_TO_REJECT_IMAGE_UPLOAD_REQUEST
          : ERROR_TEXTS.FAILED_TO_APPROVE_IMAGE_UPLOAD_REQUEST,
      );
      onError();
    },
  });
}

/** Decides on a bag. `onError` gets the server's words, if it has any; the screen shows them. */
export const updateReviewStatusAPI = (
  orderId: string,
  dispatch: AppDispatch,
  onSuccess: OnBody<DecidedOrder>,
  onError: OnError<DecidedOrder>,
  body: ReviewDecisionRequest,
) =>
  deliverAnswer(postDecision(orderId, getRequestHeaders(), body), {
    dispatch,
    onSuccess,
    onError,
    failureText: '',
  });
