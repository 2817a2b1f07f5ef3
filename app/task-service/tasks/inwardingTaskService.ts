import { MOCK_ROUTE } from '@/core/config/constants';
import { encodeValue, getQueryParamsAsUrl } from '@/core/network/address';
import { ASSIGN_TASK, GET_TASKS_BY_JOB_ID, PARTIAL_COMPLETE_TASK } from '@/core/network/endpoints';
import { type ApiResponseBody, STATUS_CODE } from '@/core/network/networkTypes';
import { getMockHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import type { Received } from '@/core/utils/received';
import type {
  AssignInwardingTaskRequest,
  InwardingLpnSummary,
  InwardingTask,
  InwardingTaskSummary,
} from '@/features/inwarding/types';
import { completeJobV2 } from '../jobs/jobService';
import type { ServerJob } from '../jobs/jobTypes';
import { changeRecord } from './changeRecord';
import { INWARDING_ERROR_TEXTS } from './inwardingErrorTexts';
import { beginAssignment } from './taskAnswerOrder';
import { getFromTaskService } from './taskServiceRequest';
import { JobType, type TaskState } from './taskVocabulary';

/** The requests of inwarding. Each promise settles when its request has ended, however it ended. */

interface JobSummaries {
  task_summary?: InwardingTaskSummary | null;
  lpn_summary?: InwardingLpnSummary | null;
}

/** A barcode that fits several tasks is answered by suggestions. */
interface Suggestions {
  suggested_tasks?: InwardingTask[] | null;
}

export const GetInwardingTasksListByJobIdAPI = (
  onSuccess: (body: ApiResponseBody<InwardingTask[], JobSummaries>) => void,
  onError: OnError,
  dispatch: AppDispatch,
  jobId: string,
  includeOnlyTasksSummary: boolean,
  filterByTaskState?: TaskState,
  includeLpnSummary = false,
  showToast = true,
) => {
  const query = getQueryParamsAsUrl({
    includeOnlyTasksSummary,
    jobType: JobType.JOB_TYPE_INWARDING,
    ...(filterByTaskState && { filterByTaskState }),
    ...(includeLpnSummary && { includeLpnSummary }),
  });
  const request = getFromTaskService<InwardingTask[], JobSummaries>(
    `${GET_TASKS_BY_JOB_ID}/${encodeValue(jobId)}${query}`,
    getMockHeaders(MOCK_ROUTE.INWARDING),
  );
  return deliverAnswer(request, {
    dispatch,
    onSuccess,
    onError,
    failureText: INWARDING_ERROR_TEXTS.FAILED_TO_FETCH_TASK_SUMMARY,
    showToast,
  });
};

export const AssignTaskAPI = (
  dispatch: AppDispatch,
  onSuccess: (body: ApiResponseBody<InwardingTask, Suggestions>) => void,
  onError: OnError,
  body: AssignInwardingTaskRequest,
  taskId?: string,
) => {
  const mayTake = beginAssignment();
  const headers = getMockHeaders(MOCK_ROUTE.INWARDING, taskId ? { mock_task_id: true } : {});
  return deliverAnswer(changeRecord<InwardingTask, Suggestions>(ASSIGN_TASK, body, headers), {
    dispatch,
    onSuccess: (answer) => {
      // A task beside suggestions is one of them.
      const isChoice = !taskId && !!answer.suggested_tasks?.length;
      if (mayTake(isChoice ? null : answer.data)) onSuccess(answer);
    },
    onError,
    failureText: INWARDING_ERROR_TEXTS.SOMETHING_WENT_WRONG,
  });
};

/** The codes under which the server hands the task back as it is now. */
const TASK_CHANGED_CODES: readonly unknown[] = [3, STATUS_CODE.FAILED_PRECONDITION_CODE];

/** The fresh copy that a refused completion brings, if it does. */
export const getChangedTask = <Task extends { task_id: string }>(refusal?: ApiResponseBody<Task>) =>
  TASK_CHANGED_CODES.includes(refusal?.statusCode) && refusal?.data?.task_id ? refusal.data : undefined;

/**
 * The success callback gets the task with its new version. A task that has changed on the server goes to `onReset`
 * before the error callback runs.
 */
export function PartiallyCompleteTaskAPI<Task extends { task_id: string } = InwardingTask>(
  dispatch: AppDispatch,
  onSuccess: (task: Partial<Received<Task>>) => void,
  onError: OnError<Task>,
  body: { task_id: string },
  onReset?: (task: Received<Task>) => void,
) {
  const request = changeRecord<Task>(PARTIAL_COMPLETE_TASK, body, getMockHeaders(MOCK_ROUTE.INWARDING));
  return deliverAnswer(request, {
    dispatch,
    onSuccess: ({ data }) => onSuccess(data ?? {}),
    onError: (message, answer) => {
      const changed = getChangedTask(answer.data);
      if (changed) onReset?.(changed);
      onError(message, answer);
    },
    failureText: INWARDING_ERROR_TEXTS.FAILED_TO_PARTIALLY_COMPELTE_TASK,
    showToast: true,
  });
}

/** Ends an inwarding job or a sales return. The success callback gets the completed job. */
export const CompleteJobAPI = <Job = ServerJob>(
  onSuccess: (body: ApiResponseBody<Job>) => void,
  onError: OnError | undefined,
  dispatch: AppDispatch,
  job_id: string,
  version: number | string,
) =>
  deliverAnswer(completeJobV2<Job>({ job_id, version }), {
    dispatch,
    onSuccess,
    onError,
    failureText: INWARDING_ERROR_TEXTS.FAILED_TO_COMPLETE_JOB,
    showToast: true,
  });
