import { encodeJsonValue } from '@/core/network/address';
import { type ApiResponseBody, GET_FILTERED_BY_TAGS_REGEX } from '@/core/network/networkTypes';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch, AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { format } from '@/core/utils/commonUtils';
import { FetchHistoryData, type HistoryPage } from '@/orders/jobs/lookupService';
import { fetchJobsByJobType } from '@/task-service/jobs/jobService';
import { PartiallyCompleteTaskAPI } from '@/task-service/tasks/returnsService';
import { createSingleLoaderTask, getTaskListByJobId } from '@/task-service/tasks/taskService';
import { JobType, TaskState, WORKFLOW_TYPE } from '@/task-service/tasks/taskVocabulary';
import {
  NO_TASK_FOUND_BY_BARCODE,
  type ReturnOrderJob,
  type SalesReturnJob,
  type SalesReturnJobList,
  type SalesReturnTask,
  type SalesReturnTaskCompletion,
} from './salesReturnTypes';

/** The tasks of a return job. `suggested_tasks` come in their place when no task has the barcode. */
export type SalesReturnTaskList = ApiResponseBody<
  SalesReturnTask[],
  { suggested_tasks?: SalesReturnTask[] | null }
>;

export const FetchSalesReturnInwardingData = (
  dispatch: AppDispatch,
  onSuccess: (body: SalesReturnJobList) => void,
  onError?: OnError,
) =>
  deliverAnswer(
    fetchJobsByJobType<SalesReturnJob, { pickingJobs?: ReturnOrderJob[] }>(
      JobType.JOB_TYPE_INWARDING,
      WORKFLOW_TYPE.SALES_RETURN,
    ),
    { dispatch, onSuccess, onError, showToast: true },
  );

/** Past orders with their return passcodes. */
export const fetchSalesReturnDataFromHistoryAPI =
  (onSuccess: OnBody<HistoryPage>, onError: OnError, query: string): AppThunk<Promise<unknown>> =>
  (dispatch, getState) =>
    FetchHistoryData(dispatch, getState().Auth.tid, onSuccess, onError, query);

const fetchTasks = (jobId: string, query: Parameters<typeof getTaskListByJobId>[3]) =>
  getTaskListByJobId<SalesReturnTask, { suggested_tasks?: SalesReturnTask[] | null }>(
    jobId,
    JobType.JOB_TYPE_INWARDING,
    false,
    { workflowType: WORKFLOW_TYPE.SALES_RETURN, ...query },
  );

/** The tasks whose items were taken back already. */
export const getSalesReturnInwardingTaskByJobId = (
  dispatch: AppDispatch,
  jobId: string,
  onSuccess: (body: SalesReturnTaskList) => void,
  onError?: OnError,
) =>
  deliverAnswer(fetchTasks(jobId, { filterByState: TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED }), {
    dispatch,
    onSuccess,
    onError,
  });

/** A barcode that no task has is a success too, with `NO_TASK_FOUND_BY_BARCODE` as its code. */
export const getSalesReturnInwardingTaskByBarcode = (
  dispatch: AppDispatch,
  jobId: string,
  barcode: string,
  onSuccess: (body: SalesReturnTaskList) => void,
  onError?: OnError,
) =>
  deliverAnswer(
    fetchTasks(jobId, { filterByTags: format(GET_FILTERED_BY_TAGS_REGEX, encodeJsonValue(barcode)) }),
    {
      dispatch,
      onSuccess,
      onError,
      acceptedCode: NO_TASK_FOUND_BY_BARCODE,
    },
  );

export const patchSREPartiallyCompleteTask = (
  dispatch: AppDispatch,
  task: SalesReturnTaskCompletion,
  onSuccess: OnBody<SalesReturnTask>,
  onError?: OnError,
) =>
  deliverAnswer(PartiallyCompleteTaskAPI<SalesReturnTask>(task), {
    dispatch,
    onSuccess,
    onError,
    showToast: true,
  });

export const createLoaderTaskAPI = <Task = SalesReturnTask>(
  body: { tasks: [object] },
  dispatch: AppDispatch,
  onSuccess: OnBody<Task>,
  onError?: OnError,
) =>
  deliverAnswer(createSingleLoaderTask<Task>(body), {
    dispatch,
    onSuccess,
    onError,
    noAnswerText: ERROR_TEXTS.FAILED_TO_CREATE_TASK,
    showToast: true,
  });
