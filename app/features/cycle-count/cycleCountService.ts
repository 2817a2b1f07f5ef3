import { MOCK_ROUTE } from '@/core/config/constants';
import { encodeValue } from '@/core/network/address';
import { GET_TASK_BY_TASK_ID } from '@/core/network/endpoints';
import type { ApiResponse, ApiResponseBody } from '@/core/network/networkTypes';
import { getRequestHeadersWithMock } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { EMPTY_STRING } from '@/core/texts/texts';
import type { Received } from '@/core/utils/received';
import { getRackLocationsByQrCode } from '@/task-service/racks/rackLocationService';
import type { RackQrLookupResponse } from '@/task-service/racks/rackLocationTypes';
import { getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode } from '@/task-service/racks/skuLookupService';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import {
  completeTask,
  createSingleLoaderTask,
  endJob,
  fetchJobByJobId,
  fetchJobsByJobType,
  getTaskListByJobId,
  reportTask,
  type TaskChange,
  takeTask,
} from '@/task-service/tasks/taskService';
import { getFromTaskService } from '@/task-service/tasks/taskServiceRequest';
import { JobType, TaskType } from '@/task-service/tasks/taskVocabulary';
import type {
  CompleteCycleCountJobRequest,
  CreateCycleCountTaskRequest,
  CycleCountJob,
  CycleCountTask,
  ECycleCountFilterTag,
} from './types';

const { TASK_TYPE_CYCLE_COUNT } = TaskType;
const { JOB_TYPE_CYCLE_COUNT } = JobType;

const mockTask = () => getRequestHeadersWithMock(MOCK_ROUTE.TASK, { mock_task_type: TASK_TYPE_CYCLE_COUNT });

const assignLoaderTaskV2 = (task: TaskChange) =>
  takeTask<CycleCountTask>(task, { task_type: TASK_TYPE_CYCLE_COUNT }, mockTask());
const partiallyCompleteLoaderTaskV2 = (task: TaskChange) => reportTask<CycleCountTask>(task, mockTask());
const completeLoaderTaskV2 = completeTask;
const completeJobV2 = endJob;
const getTaskByTaskId = (taskId: string) =>
  getFromTaskService<CycleCountTask>(`${GET_TASK_BY_TASK_ID}/${encodeValue(taskId)}`, mockTask());

/** As `deliverAnswer`, but if the server refuses without a word, the message for `onError` is empty. */
const report = <Data, Extra>(
  request: Promise<ApiResponse<Data, Extra>>,
  dispatch: AppDispatch,
  onSuccess: (body: ApiResponseBody<Data, Extra>) => void,
  onError: NoInfer<OnError<Data, Extra>>,
  noAnswerText: string,
  showToast = false,
) =>
  deliverAnswer(request, {
    dispatch,
    onSuccess,
    onError,
    failureText: EMPTY_STRING,
    noAnswerText,
    showToast,
  });

const toTags = (filterTag: ECycleCountFilterTag) =>
  filterTag ? { filterByTags: JSON.stringify({ TAG_KEY_CYCLE_COUNT_TYPE: filterTag }) } : undefined;

export const CycleCountRepository = {
  getJobsForCycleCount: (
    jobType: JobType,
    dispatch: AppDispatch,
    onSuccess: OnBody<CycleCountJob[]>,
    onError: OnError,
    filterTag: ECycleCountFilterTag,
  ) =>
    report(
      fetchJobsByJobType<CycleCountJob>(jobType, undefined, toTags(filterTag)),
      dispatch,
      onSuccess,
      onError,
      ERROR_TEXTS.FAILED_TO_FETCH_CYCLE_COUNT_LOCATIONS,
    ),

  doQRCodeLookup: (
    tid: string,
    storeId: string,
    qrCode: string,
    dispatch: AppDispatch,
    onSuccess: OnBody<RackQrLookupResponse>,
    onError: OnError,
  ) =>
    report(
      getRackLocationsByQrCode(tid, storeId, qrCode),
      dispatch,
      onSuccess,
      onError,
      ERROR_TEXTS.FAILED_TO_VALIDATE_CYCLE_COUNT_LOCATION_QR_CODE,
    ),

  getSkuDetailsFromBarcode: (
    tid: string,
    barcode: string,
    dispatch: AppDispatch,
    onSuccess: (skus: DynamicShelfLifeSku[]) => void,
    onError: OnError,
  ) =>
    report(
      getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode(tid, barcode),
      dispatch,
      ({ data }) => onSuccess(data?.skus ?? []),
      onError,
      ERROR_TEXTS.FAILED_TO_VALIDATE_CYCLE_COUNT_ITEM_BARCODE,
    ),

  assignCycleCountTask: (
    body: TaskChange & { task_payload: object },
    dispatch: AppDispatch,
    onSuccess: OnBody<CycleCountTask>,
    onError: OnError,
  ) =>
    report(
      assignLoaderTaskV2(body),
      dispatch,
      onSuccess,
      onError,
      ERROR_TEXTS.FAILED_TO_ASSIGN_CYCLE_COUNT_TASK,
    ),

  /** Reports that the task's item is not at the location. */
  partiallyCompleteCycleCountTask: (
    taskId: string,
    version: number | undefined,
    dispatch: AppDispatch,
    onSuccess: OnBody<CycleCountTask>,
    onError: OnError,
  ) => {
    const body = { task_id: taskId, task_type: TASK_TYPE_CYCLE_COUNT, version, task_info: {} };
    return report(
      partiallyCompleteLoaderTaskV2(body),
      dispatch,
      onSuccess,
      onError,
      ERROR_TEXTS.FAILED_TO_PARTIALLY_COMPLETE_CYCLE_COUNT_TASK,
    );
  },

  createCycleCountTask: (
    body: CreateCycleCountTaskRequest,
    dispatch: AppDispatch,
    onSuccess: (task?: CycleCountTask) => void,
    onError: OnError,
  ) =>
    report(
      createSingleLoaderTask<CycleCountTask>(body),
      dispatch,
      ({ data }) => onSuccess(data ?? undefined),
      onError,
      ERROR_TEXTS.FAILED_TO_CREATE_CYCLE_COUNT_TASK,
    ),

  fetchTaskByTaskId: (
    dispatch: AppDispatch,
    onSuccess: (task?: CycleCountTask) => void,
    onError: OnError,
    taskId: string,
  ) =>
    report(
      getTaskByTaskId(taskId),
      dispatch,
      ({ data }) => onSuccess(data ?? undefined),
      onError,
      ERROR_TEXTS.FAILED_TO_GET_SINGLE_TASK,
    ),

  completeCycleCountJob: (
    dispatch: AppDispatch,
    onSuccess: (job?: CycleCountJob) => void,
    onError: OnError,
    body: CompleteCycleCountJobRequest,
  ) =>
    report(
      completeJobV2<CycleCountJob>(body),
      dispatch,
      ({ data }) => onSuccess(data ?? undefined),
      onError,
      ERROR_TEXTS.FAILED_TO_COMPLETE_CC_JOB,
    ),

  /** With `showErrMsgFromResponse` a toast shows why the server refused. */
  completeTask: <Task = CycleCountTask>(
    dispatch: AppDispatch,
    onSuccess: (task?: Received<Task>) => void,
    onError: OnError<Task>,
    body: TaskChange,
    showErrMsgFromResponse = false,
  ) =>
    report(
      completeLoaderTaskV2<Task>(body),
      dispatch,
      ({ data }) => onSuccess(data ?? undefined),
      onError,
      ERROR_TEXTS.FAILED_TO_COMPLETE_TASK,
      showErrMsgFromResponse,
    ),

  fetchTaskList: (
    dispatch: AppDispatch,
    onSuccess: OnBody<CycleCountTask[]>,
    onError: OnError,
    jobId: string,
    filterTag: ECycleCountFilterTag,
  ) =>
    report(
      getTaskListByJobId<CycleCountTask>(jobId, JOB_TYPE_CYCLE_COUNT, false, toTags(filterTag)),
      dispatch,
      onSuccess,
      onError,
      ERROR_TEXTS.FAILED_TO_GET_TASKS,
    ),

  fetchJobByJobId: (
    dispatch: AppDispatch,
    onSuccess: (job?: CycleCountJob) => void,
    onError: OnError,
    jobId: string,
  ) =>
    report(
      fetchJobByJobId<CycleCountJob>(jobId, JOB_TYPE_CYCLE_COUNT),
      dispatch,
      ({ data }) => onSuccess(data ?? undefined),
      onError,
      ERROR_TEXTS.FAILED_TO_GET_SINGLE_JOB,
    ),
};
