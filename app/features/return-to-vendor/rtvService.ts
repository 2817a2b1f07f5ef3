import { MOCK_ROUTE } from '@/core/config/constants';
import { RESET_TASK } from '@/core/network/endpoints';
import { type ApiResponseBody, STATUS_CODE } from '@/core/network/networkTypes';
import { getRequestHeadersWithMock } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { EMPTY_STRING } from '@/core/texts/texts';
import { changeRecord, UNDO_TASK } from '@/task-service/tasks/changeRecord';
import {
  changeJob,
  fetchJobsByJobType,
  getTaskListByJobId,
  reportTask,
  type Suggestions,
  type TaskChange,
  takeTask,
} from '@/task-service/tasks/taskService';
import { ITaskAssignBy, JobType, TaskType, WORKFLOW_TYPE } from '@/task-service/tasks/taskVocabulary';
import { RTV_ERROR_TEXTS, RTV_TEXTS } from './texts';
import type {
  RTVAssignRequest,
  RTVInvoiceRequest,
  RTVJob,
  RTVPartialCompleteRequest,
  RTVTask,
  RTVTaskCommonPayload,
  RTVTasksAnswer,
} from './types';

type TasksExtra = Pick<RTVTasksAnswer, 'task_summary'>;
export type AssignmentAnswer = ApiResponseBody<RTVTask, Suggestions<RTVTask>>;

const NO_ANSWER = -1;

const mock = (extra = {}) => getRequestHeadersWithMock(MOCK_ROUTE.NEW_TASK, extra);

const AssignTaskAPI = (body: RTVAssignRequest, mockIsSingleTask = false) =>
  takeTask<RTVTask>(
    body,
    { task_type: TaskType.TASK_TYPE_PICKING },
    mock(mockIsSingleTask ? { mock_is_single_task: true } : {}),
    STATUS_CODE.TASK_NOTASSIGNED_CODE,
  );

/** Records a task. With `isUndo`, takes the record back instead. */
const PartiallyCompleteTaskAPI = (body: TaskChange, isUndo = false) =>
  isUndo ? changeRecord<RTVTask>(UNDO_TASK, body, mock()) : reportTask<RTVTask>(body, mock());

const UpdateLoaderJobAPI = (body: RTVInvoiceRequest) => changeJob<{ challan_id?: string }>(body, mock());

export const ResetTask = (
  dispatch: AppDispatch,
  onSuccess: OnBody<RTVTask>,
  onError: OnError<RTVTask>,
  body: TaskChange,
) =>
  deliverAnswer(changeRecord<RTVTask>(RESET_TASK, body), {
    dispatch,
    onSuccess,
    onError,
    failureText: ERROR_TEXTS.FAILED_TO_UNDO_TASKS,
  });

/** The requests of returns. Each promise settles when its request has ended, however it ended. */
export const RTVRepository = {
  getJobsForRTV: (
    dispatch: AppDispatch,
    callbackFn: (body: ApiResponseBody<RTVJob[]>) => void,
    errCallback: OnError,
  ) =>
    deliverAnswer(fetchJobsByJobType<RTVJob>(JobType.JOB_TYPE_PICKING, WORKFLOW_TYPE.RTV), {
      dispatch,
      onSuccess: callbackFn,
      onError: errCallback,
      failureText: EMPTY_STRING,
      noAnswerText: RTV_ERROR_TEXTS.FAILED_TO_FETCH_JOBS,
    }),

  getTaskByJobId: (
    jobId: string,
    dispatch: AppDispatch,
    callbackFn: (body: RTVTasksAnswer) => void,
    errCallback: OnError,
  ) =>
    deliverAnswer(getTaskListByJobId<RTVTask, TasksExtra>(jobId, JobType.JOB_TYPE_PICKING, true), {
      dispatch,
      onSuccess: callbackFn,
      onError: errCallback,
      failureText: EMPTY_STRING,
      noAnswerText: RTV_ERROR_TEXTS.FAILED_TO_GET_TASKS,
    }),

  /** A barcode that fits several tasks is answered by suggestions, which count as a success. */
  assignRTVTask: (
    dispatch: AppDispatch,
    callbackFn: (body?: AssignmentAnswer, message?: string, statusCode?: number) => void,
    errCallback: (message: string, statusCode?: number, body?: AssignmentAnswer) => void,
    jobId: string,
    barcode?: string,
    taskId = EMPTY_STRING,
    version?: RTVTask['version'],
  ) => {
    const body: RTVAssignRequest = {
      job_id: jobId,
      id: barcode || taskId,
      assign_by_type: barcode ? ITaskAssignBy.BARCODE : ITaskAssignBy.TASK_ID,
      ...(version !== undefined && version !== null && { version }),
    };
    return deliverAnswer(AssignTaskAPI(body), {
      dispatch,
      onSuccess: (answer) => callbackFn(answer),
      onError: (message, { status, data, isOvertaken }) => {
        const statusCode = data.statusCode ?? undefined;
        if (!status) errCallback(RTV_ERROR_TEXTS.FAILED_TO_ASSIGN_TASKS, NO_ANSWER);
        else if (statusCode !== STATUS_CODE.TASK_NOTASSIGNED_CODE)
          errCallback(message || ERROR_TEXTS.SOMETHING_WENT_WRONG, statusCode, data);
        else if (!isOvertaken) callbackFn(status === 200 ? data : undefined, message, statusCode);
      },
      failureText: EMPTY_STRING,
    });
  },

  partiallyCompleteRTVTask: (
    dispatch: AppDispatch,
    callbackFn: (task: Partial<RTVTask>) => void,
    errCallback: OnError<RTVTask>,
    body: RTVPartialCompleteRequest | RTVTaskCommonPayload,
  ) =>
    deliverAnswer(PartiallyCompleteTaskAPI(body), {
      dispatch,
      onSuccess: ({ data }) => callbackFn(data ?? {}),
      onError: errCallback,
      failureText: EMPTY_STRING,
      noAnswerText: RTV_TEXTS.FAILED_TO_PARTIALLY_COMPELTE_TASK,
      showToast: true,
    }),

  completeRTVJob: (
    dispatch: AppDispatch,
    callbackFn: (data?: { challan_id?: string | null } | null) => void,
    errCallback: OnError,
    body: RTVInvoiceRequest,
  ) =>
    deliverAnswer(UpdateLoaderJobAPI(body), {
      dispatch,
      onSuccess: ({ data }) => callbackFn(data),
      onError: errCallback,
      failureText: RTV_ERROR_TEXTS.FAILED_TO_COMPLETE_JOB,
    }),
};
