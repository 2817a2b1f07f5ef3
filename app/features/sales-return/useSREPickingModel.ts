import { useMemo } from 'react';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import { type AppDispatch, store } from '@/core/store/store';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { fetchJobByJobId } from '@/task-service/tasks/taskService';
import { JobState, JobType } from '@/task-service/tasks/taskVocabulary';
import {
  completeReturnJob,
  createLoaderTaskAPI,
  FetchSalesReturnInwardingData,
  getSalesReturnInwardingTaskByBarcode,
  getSalesReturnInwardingTaskByJobId,
  patchSREPartiallyCompleteTask,
} from './salesReturnService';
import { salesReturnSliceAction } from './salesReturnSlice';
import { SRE_ERROR_TEXTS } from './texts';
import {
  DEFAULT_VERSION,
  NO_TASK_FOUND_BY_BARCODE,
  type SalesReturnJob,
  type SalesReturnJobList,
  type SalesReturnTask,
  type SalesReturnTaskCompletion,
} from './types';

type OnTask = OnBody<SalesReturnTask>;
type OnFailed = OnError<SalesReturnTask>;

const { initializeLoading, initializeError, setHistoryData, updateInwardingList, updatedSavedJob } =
  salesReturnSliceAction;

const listAnswers = createAnswerOrder();

const makeModel = (dispatch: AppDispatch) => {
  /** Nobody waits for a poll: if it fails, everything stays as it was. */
  const getJobsForSRE = async (
    onSuccess?: (body: SalesReturnJobList) => void,
    onError?: OnError,
    isPoll = false,
  ) => {
    const isNewest = listAnswers.begin();
    const fail = (message: string) => {
      if (!isPoll && isNewest()) dispatch(initializeError(message || SRE_ERROR_TEXTS.FAILED_TO_FETCH_JOBS));
    };
    if (!isPoll) dispatch(initializeLoading());
    const fetched = await FetchSalesReturnInwardingData(
      dispatch,
      (body) => {
        if (isNewest()) {
          dispatch(setHistoryData(body.pickingJobs ?? []));
          dispatch(updateInwardingList(body.data ?? []));
        }
        onSuccess?.(body);
      },
      (message, ...details) => {
        fail(message);
        onError?.(message, ...details);
      },
      !isPoll,
    );
    // After HTTP 401 or 403 no callback runs, so the loading is ended here.
    if (!fetched && store.getState().SalesReturn.isLoading) fail('');
    return fetched;
  };

  /**
   * A failed completion may have been carried out all the same. The server's list may then lack the job,
   * whose OTP the delivery executive needs. So the job is fetched by its id.
   */
  const keepIfCompleted = async (jobId: string) => {
    const request = fetchJobByJobId<SalesReturnJob>(jobId, JobType.JOB_TYPE_INWARDING);
    const fetched = await deliverAnswer(request, { dispatch });
    const job = fetched ? fetched.data : undefined;
    if (job?.job_state === JobState.JOB_STATE_COMPLETED) dispatch(updatedSavedJob(job));
    await getJobsForSRE();
  };

  return {
    getJobsForSRE,

    /** The tasks of a return job whose items were taken back already. */
    getSRETasksByJobId: (jobId: string, onResult: (tasks: SalesReturnTask[]) => void, onError: OnError) =>
      getSalesReturnInwardingTaskByJobId(dispatch, jobId, ({ data }) => onResult(data ?? []), onError),

    /** If no task has the barcode, `onResult` gets the tasks that the server suggests, and true. */
    getSRETaskByBarcode: (
      jobId: string,
      barcode: string,
      onResult: (tasks: SalesReturnTask[], isSuggestion: boolean) => void,
      onError: OnError,
    ) =>
      getSalesReturnInwardingTaskByBarcode(
        dispatch,
        jobId,
        barcode,
        ({ statusCode, data, suggested_tasks }) =>
          statusCode === NO_TASK_FOUND_BY_BARCODE
            ? onResult(suggested_tasks ?? [], true)
            : onResult(data ?? [], false),
        onError,
      ),

    patchSRECompleteTask: (task: SalesReturnTaskCompletion, onSuccess: OnTask, onError: OnFailed) =>
      patchSREPartiallyCompleteTask(dispatch, task, onSuccess, onError),

    createSRETask: (payload: { tasks: [SalesReturnTaskCompletion] }, onSuccess: OnTask, onError: OnFailed) =>
      createLoaderTaskAPI(payload, dispatch, onSuccess, onError),

    /** Ends a return job. The list of the server may no longer hold it, so it is kept here, with its OTP. */
    completeSalesReturn: async (
      jobId: string,
      onSuccess: (returnOtp: string) => void,
      onError: OnError,
      version: number | string = DEFAULT_VERSION,
    ) => {
      const completed = await completeReturnJob(
        dispatch,
        jobId,
        version,
        ({ data }) => onSuccess(data?.job_payload?.attributes?.return_otp || '-'),
        (...failure) => {
          onError(...failure);
          keepIfCompleted(jobId);
        },
      );
      if (!completed) return;
      dispatch(updatedSavedJob(completed.data));
      await getJobsForSRE();
    },
  };
};

export function useSREPickingModel() {
  const dispatch = useDispatchWrapper();
  return useMemo(() => makeModel(dispatch), [dispatch]);
}
