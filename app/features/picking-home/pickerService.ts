import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { MOCK_ROUTE } from '@/core/config/constants';
import { GET_ACTIVE_JOBS, GET_ONGOING_LOADER_TASK, ServiceURL } from '@/core/network/endpoints';
import {
  getResponseMessage,
  handleAccessRefusal,
  isRequestFailed,
  isStatusSuccess,
  sendRequest,
} from '@/core/network/networkModule';
import { type ApiResponseBody, HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeadersWithMock, getRequestHeadersXTid } from '@/core/network/requestHeaders';
import type { OnError } from '@/core/requests/deliverAnswer';
import type { IUserStatus, LoggedInUser } from '@/core/session/authTypes';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import type { ReplenishmentTask } from '@/features/replenishment/types';
import { deliverPickerAnswer } from '@/orders/pickerRequest';
import type { PickerOrderJob } from '@/orders/types';
import { TaskType } from '@/task-service/tasks/taskVocabulary';

export type OnDone = () => void;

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
    host: ServiceURL.SCM_API_GATEWAY,
    url: `${GET_ONGOING_LOADER_TASK}?filterByTags=${JSON.stringify({ taskTypes })}`,
    method: HTTPMethod.GET,
    headers: getRequestHeadersWithMock(MOCK_ROUTE.LOADER, { pickingTasks: true }),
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
 * The active jobs, or null after an HTTP 401 or 403 and for a login that is over. Rejects when no answer
 * came, and with a `JobsRefusal` for any other answer. A toast shows the server's words, unless a poll asked.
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
      host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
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
