import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { MOCK_ROUTE } from '@/core/config/constants';
import { fillPath } from '@/core/network/address';
import {
  ACK_ORDER,
  CANCEL_ORDER,
  GET_ACTIVE_JOBS,
  GET_ONGOING_LOADER_TASK,
  PICKER_REVIEW_ORDER_STATUS,
  REPORT_ITEM,
  ServiceURL,
  STORE_STATUS,
  STORE_STATUS_UPDATE,
  UPDATE_ITEMS,
  UPDATE_REVIEW_ORDER,
} from '@/core/network/endpoints';
import {
  getResponseMessage,
  handleAccessRefusal,
  isRequestFailed,
  isStatusSuccess,
  sendRequest,
} from '@/core/network/networkModule';
import { type ApiResponseBody, HTTPMethod, HTTPStatusCode } from '@/core/network/networkTypes';
import { getMockHeaders, getRequestHeaders, getRequestHeadersXTid } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { IUserStatus, LoggedInUser, UserRole } from '@/core/session/authTypes';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import type { ECANCEL_REASONS, PickedItemUpdate, ReportItemPayload } from '@/features/order-picking/types';
import type { ReplenishmentTask } from '@/features/replenishment/types';
import type { ReviewOrderDetails, ReviewSku } from '@/features/reviews/types';
import { TaskType } from '@/task-service/tasks/taskVocabulary';
import { deliverPickerAnswer, postTo } from '../pickerRequest';
import { PICKING_ERROR_TEXTS } from '../texts';
import {
  type OrderReviewStatus,
  type PickerOrderJob,
  type PickerStoreStatus,
  StoreStatusFlag,
} from '../types';

const { PICKER_API_GATEWAY_SERVICE, SCM_API_GATEWAY } = ServiceURL;

type OnDone = () => void;

// Active jobs

interface OrdersAndStatus {
  picking_jobs?: PickerOrderJob[] | null;
  user_info?: { status?: IUserStatus | null } | null;
}

/** `data` holds the replenishment tasks; the orders stand beside it. */
export type ActiveJobsAnswer = ApiResponseBody<ReplenishmentTask[], OrdersAndStatus>;

export function GetInProgressPickingTasksAPI() {
  const taskTypes = [TaskType.TASK_TYPE_PICKING, TaskType.TASK_TYPE_INVENTORY_MOVEMENT].join(',');
  return sendRequest<ReplenishmentTask[], OrdersAndStatus>({
    host: SCM_API_GATEWAY,
    url: `${GET_ONGOING_LOADER_TASK}?filterByTags=${JSON.stringify({ taskTypes })}`,
    method: HTTPMethod.GET,
    headers: { ...getRequestHeaders(), ...getMockHeaders(MOCK_ROUTE.LOADER, { pickingTasks: true }) },
  });
}

/** An answer without the active jobs. */
export class JobsRefusal extends Error {
  constructor(
    /** The server's own; empty when it had none. */
    readonly words: string,
    readonly isFailure: boolean,
  ) {
    super(words || ERROR_TEXTS.SOMETHING_WENT_WRONG);
  }
}

/**
 * The active jobs, or nothing when the login is over. Rejects with the server's words. A toast shows them too,
 * unless the call is one of a poll's.
 */
export async function GetInProgressPickingTasks(
  dispatch: AppDispatch,
  isPoll = false,
): Promise<ActiveJobsAnswer | null> {
  const answer = await GetInProgressPickingTasksAPI();
  if (handleAccessRefusal(answer, dispatch)) return null;
  if (isStatusSuccess(answer)) return answer.data;
  if (answer.error) throw answer.error;
  const message = getResponseMessage(answer);
  if (!isPoll) BottomSnackBar(message);
  throw new JobsRefusal(message, isRequestFailed(answer));
}

export const GetActiveJobsAPI = (tid: string) =>
  sendRequest<PickerOrderJob[], { userInfo?: LoggedInUser | null }>(
    {
      host: PICKER_API_GATEWAY_SERVICE,
      url: GET_ACTIVE_JOBS,
      method: HTTPMethod.GET,
      headers: getRequestHeadersXTid(tid),
    },
    { retry: true },
  );

export const GetActiveJobs = (
  dispatch: AppDispatch,
  tid: string,
  onSuccess: (jobs: PickerOrderJob[], userInfo: LoggedInUser | null) => void,
  onError?: OnError,
) =>
  deliverPickerAnswer(GetActiveJobsAPI(tid), {
    dispatch,
    onSuccess: ({ data, userInfo }) => onSuccess(data ?? [], userInfo ?? null),
    onError,
    showToast: true,
  });

// Store status

export const StoreStatusAPI = (tid: string, storeId: string) =>
  sendRequest<PickerStoreStatus>({
    host: PICKER_API_GATEWAY_SERVICE,
    url: fillPath(STORE_STATUS, storeId),
    method: HTTPMethod.GET,
    headers: getRequestHeadersXTid(tid),
  });

/** Polled, so a failure shows nothing. */
export const GetStoreStatus = (
  dispatch: AppDispatch,
  tid: string,
  storeId: string,
  onSuccess: (details: PickerStoreStatus | null) => void,
  onError?: OnError,
) =>
  deliverPickerAnswer(StoreStatusAPI(tid, storeId), {
    dispatch,
    onSuccess: ({ data }) => onSuccess(data ?? null),
    onError,
  });

export const StoreStatusSwitchAPI = (tid: string, storeId: string, isStoreOpen: boolean) =>
  sendRequest(
    postTo(fillPath(STORE_STATUS_UPDATE, storeId), tid, {
      action: isStoreOpen ? StoreStatusFlag.OFF : StoreStatusFlag.ON,
    }),
  );

/** Closes a store that is open, and the other way round. */
export const UpdateStoreStatus = (
  dispatch: AppDispatch,
  tid: string,
  storeId: string,
  isStoreOpen: boolean,
  onSuccess: OnDone,
  onError?: OnError,
) =>
  deliverPickerAnswer(StoreStatusSwitchAPI(tid, storeId, isStoreOpen), {
    dispatch,
    onSuccess: () => onSuccess(),
    onError,
    showToast: true,
  });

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
  onSuccess: OnDone,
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
  onSuccess: OnDone,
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
    host: SCM_API_GATEWAY,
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

/** Asked all the while an order is picked: no failure of it shows a toast or logs the picker out. */
export const FetchManagerReviewAPI = (
  onSuccess: (reviews: OrderReviewStatus | undefined) => void,
  onError: (message: string) => void,
  orderId: string,
) => {
  const request = sendRequest<OrderReviewStatus>({
    host: SCM_API_GATEWAY,
    url: fillPath(PICKER_REVIEW_ORDER_STATUS, orderId),
    method: HTTPMethod.GET,
    headers: getRequestHeaders(),
  });
  // Only the body counts, whatever the HTTP status.
  return deliverAnswer(
    request.then((answer) => ({ ...answer, status: HTTPStatusCode.SUCCESS })),
    {
      onSuccess: ({ data }) => onSuccess(data ?? undefined),
      onError: () => onError(PICKING_ERROR_TEXTS.FAILED_TO_FETCH_REVIEW_STATUS),
    },
  );
};
