import { MOCK_ROUTE } from '@/core/config/constants';
import { encodeValue, getQueryParamsAsUrl } from '@/core/network/address';
import { GET_TASKS_BY_JOB_ID, PARTIALLY_COMPLETE_JOB } from '@/core/network/endpoints';
import type { ApiResponseBody } from '@/core/network/networkTypes';
import { getRequestHeadersWithMock } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import type { ServerJob } from '@/task-service/jobs/jobTypes';
import { changeRecord } from '@/task-service/tasks/changeRecord';
import { endJob, reportTask, type Suggestions, takeTask } from '@/task-service/tasks/taskService';
import { getFromTaskService } from '@/task-service/tasks/taskServiceRequest';
import { JobType, type TaskState } from '@/task-service/tasks/taskVocabulary';
import { INWARDING_ERROR_TEXTS } from './texts';
import type {
  AssignInwardingTaskRequest,
  InwardingLpnSummary,
  InwardingTask,
  InwardingTaskSummary,
} from './types';

/** The requests of inwarding. Each promise settles when its request has ended, however it ended. */

interface JobSummaries {
  task_summary?: InwardingTaskSummary | null;
  lpn_summary?: InwardingLpnSummary | null;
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
    getRequestHeadersWithMock(MOCK_ROUTE.INWARDING),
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
  onSuccess: OnBody<InwardingTask, Suggestions<InwardingTask>>,
  onError: OnError,
  body: AssignInwardingTaskRequest,
  taskId?: string,
) =>
  deliverAnswer(
    takeTask<InwardingTask>(
      body,
      { task_payload: { attributes: { in_progress_lpn: body.filterByTags?.TAG_KEY_LPN_ID } } },
      getRequestHeadersWithMock(MOCK_ROUTE.INWARDING, taskId ? { mock_task_id: true } : {}),
    ),
    { dispatch, onSuccess, onError, failureText: INWARDING_ERROR_TEXTS.SOMETHING_WENT_WRONG },
  );

/** The success callback gets the task with its new version. */
export const PartiallyCompleteTaskAPI = (
  dispatch: AppDispatch,
  onSuccess: (task: Partial<InwardingTask>) => void,
  onError: OnError<InwardingTask>,
  body: { task_id: string },
) =>
  deliverAnswer(reportTask<InwardingTask>(body, getRequestHeadersWithMock(MOCK_ROUTE.INWARDING)), {
    dispatch,
    onSuccess: ({ data }) => onSuccess(data ?? {}),
    onError,
    failureText: INWARDING_ERROR_TEXTS.FAILED_TO_PARTIALLY_COMPELTE_TASK,
    showToast: true,
  });

export const CompleteJobAPI = (
  onSuccess: OnBody<ServerJob>,
  onError: OnError,
  dispatch: AppDispatch,
  job_id: string,
  version: number,
) =>
  deliverAnswer(endJob({ job_id, version }), {
    dispatch,
    onSuccess,
    onError,
    failureText: INWARDING_ERROR_TEXTS.FAILED_TO_COMPLETE_JOB,
    showToast: true,
  });

export const partiallyCompleteJob = (
  body: object,
  onSuccess: OnBody<ServerJob>,
  onError: OnError,
  dispatch: AppDispatch,
) =>
  deliverAnswer(
    changeRecord<ServerJob>(PARTIALLY_COMPLETE_JOB, body, getRequestHeadersWithMock(MOCK_ROUTE.JOB)),
    {
      dispatch,
      onSuccess,
      onError,
      failureText: ERROR_TEXTS.FAILED_TO_PARTIALLY_COMPLETE_JOB,
      showToast: true,
    },
  );
