import { MOCK_ROUTE } from '@/core/config/constants';
import { encodeJsonValue, fillPath } from '@/core/network/address';
import { FETCH_SALES_RETURN_OTP, SALES_RETURN, ServiceURL } from '@/core/network/endpoints';
import { isRequestFailed, isStatusSuccess, sendRequest } from '@/core/network/networkModule';
import {
  type ApiResponse,
  type ApiResponseBody,
  GET_FILTERED_BY_TAGS_REGEX,
  HTTPMethod,
} from '@/core/network/networkTypes';
import { getRequestHeadersWithMock, getRequestHeadersXTid } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import { sendChange } from '@/core/requests/sendChange';
import type { AppDispatch, AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { format } from '@/core/utils/stringUtils';
import { FetchHistoryData, type HistoryPage } from '@/orders/historyService';
import { fetchOrder } from '@/orders/orderService';
import { deliverPickerAnswer } from '@/orders/pickerRequest';
import { SALES_RETURN_STATE } from '@/orders/types';
import {
  createSingleLoaderTask,
  endJob,
  fetchJobsByJobType,
  getTaskListByJobId,
  reportTask,
} from '@/task-service/tasks/taskService';
import { getFromTaskService } from '@/task-service/tasks/taskServiceRequest';
import { JobType, TaskState, WORKFLOW_TYPE } from '@/task-service/tasks/taskVocabulary';
import { SRE_ERROR_TEXTS } from './texts';
import {
  type DeHandshakeJob,
  NO_TASK_FOUND_BY_BARCODE,
  type ReturnOrderJob,
  type SalesReturnJob,
  type SalesReturnJobList,
  type SalesReturnTask,
  type SalesReturnTaskCompletion,
} from './types';

/** The tasks of a return job. `suggested_tasks` come in their place when no task has the barcode. */
export type SalesReturnTaskList = ApiResponseBody<
  SalesReturnTask[],
  { suggested_tasks?: SalesReturnTask[] | null }
>;

const fetchReturns = (settings?: { retry: boolean }) =>
  fetchJobsByJobType<SalesReturnJob, { pickingJobs?: ReturnOrderJob[] }>(
    JobType.JOB_TYPE_INWARDING,
    WORKFLOW_TYPE.SALES_RETURN,
    undefined,
    settings,
  );

export const FetchSalesReturnInwardingData = (
  dispatch: AppDispatch,
  onSuccess: (body: SalesReturnJobList) => void,
  onError?: OnError,
  showToast = true,
) => deliverAnswer(fetchReturns(), { dispatch, onSuccess, onError, showToast });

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
  onError?: OnError<SalesReturnTask>,
) =>
  deliverAnswer(reportTask<SalesReturnTask>(task, getRequestHeadersWithMock(MOCK_ROUTE.NEW_TASK)), {
    dispatch,
    onSuccess,
    onError,
    showToast: true,
  });

/** Ends a return job, whose completed record holds the OTP. */
export const completeReturnJob = (
  dispatch: AppDispatch,
  job_id: string,
  version: number | string,
  onSuccess: OnBody<SalesReturnJob>,
  onError: OnError,
) =>
  deliverAnswer(endJob<SalesReturnJob>({ job_id, version }), {
    dispatch,
    onSuccess,
    onError,
    failureText: SRE_ERROR_TEXTS.FAILED_TO_COMPLETE_JOB,
    showToast: true,
  });

export const createLoaderTaskAPI = <Task = SalesReturnTask>(
  body: { tasks: [object] },
  dispatch: AppDispatch,
  onSuccess: OnBody<Task>,
  onError?: OnError<Task>,
) =>
  deliverAnswer(createSingleLoaderTask<Task>(body), {
    dispatch,
    onSuccess,
    onError,
    noAnswerText: ERROR_TEXTS.FAILED_TO_CREATE_TASK,
    showToast: true,
  });

// Sales returns

export interface ReturnReport {
  /** Absent when an order is returned without scanning its items. */
  scannedItemList?: { itemName: string; itemQty: number }[];
}

const describeReport = ({ scannedItemList }: ReturnReport) =>
  scannedItemList?.map(({ itemName, itemQty }) => `${itemQty} × ${itemName}`).join(', ');

/**
 * Asks how far an order's return has come. If the order doesn't say, the list of returns does: a return that
 * is missing there is completed.
 */
async function readReturnState(orderJobId: string, tid: string) {
  const order = await fetchOrder(orderJobId, tid, { retry: false });
  const told = order.data.data?.metadata?.salesReturnState;
  if (told || isRequestFailed(order)) return { answer: order, state: told };
  const answer = await fetchReturns({ retry: false });
  const listed = answer.data.pickingJobs?.find((job) => job.orderJobId === orderJobId);
  const hasLeft = isStatusSuccess(answer) && !listed;
  return { answer, state: hasLeft ? SALES_RETURN_STATE.COMPLETED : listed?.metadata?.salesReturnState };
}

export const PatchSalesReturnAPI = (tid: string, orderJobId: string, body: ReturnReport = {}) =>
  sendChange<ApiResponse, ReturnReport>({
    record: orderJobId,
    wanted: body,
    send: () =>
      sendRequest({
        host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
        url: fillPath(SALES_RETURN, orderJobId),
        method: HTTPMethod.PATCH,
        headers: getRequestHeadersXTid(tid),
        body,
      }),
    async findOutcome(sent) {
      const { answer, state } = await readReturnState(orderJobId, tid);
      const booked = describeReport(sent);
      return {
        answer,
        isDone: state === SALES_RETURN_STATE.COMPLETED,
        booked: booked === describeReport(body) ? undefined : booked,
      };
    },
  });

export const PatchSalesReturn = (
  dispatch: AppDispatch,
  tid: string,
  onSuccess: OnBody,
  onError?: OnError,
  orderJobId = '',
  body?: ReturnReport,
) =>
  deliverPickerAnswer(PatchSalesReturnAPI(tid, orderJobId, body), {
    dispatch,
    onSuccess,
    onError,
    showToast: true,
  });

export interface ReturnJobs {
  jobs?: DeHandshakeJob[] | null;
}

export const FetchSalesReturnOTPAPI = (deId: string) =>
  getFromTaskService<ReturnJobs>(fillPath(FETCH_SALES_RETURN_OTP, deId));

/** The return jobs of a delivery executive. */
export const FetchSalesReturnOTP = (
  dispatch: AppDispatch,
  deId: string,
  onSuccess: OnBody<ReturnJobs>,
  onError?: OnError,
) => deliverPickerAnswer(FetchSalesReturnOTPAPI(deId), { dispatch, onSuccess, onError });
