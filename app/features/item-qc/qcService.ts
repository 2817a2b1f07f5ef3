import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import type { QCJobScreenParams } from '@/core/navigation/routeParams';
import { handleAccessRefusal, isAppObsolete, isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { clearOngoingInwardingTask } from '@/features/loader/loaderActions';
import { completeInwardingLoaderTask } from '@/features/loader/loaderTaskService';
import {
  getTasksForInwardingByJobId,
  getTasksInProgressByJobId,
  isJobOpen,
} from '@/features/loader/ongoingTaskService';
import type { LoaderTask } from '@/features/loader/taskTypes';
import { logTaskFindings, type QcFailure, recordErrorEvent } from './qcEvents';

export type QcJob = Pick<QCJobScreenParams, 'jobId' | 'jobType' | 'typeOfInwarding'>;

/** Fetches the job's tasks again, unless the worker has left the job meanwhile. */
export const refreshTasks =
  ({ jobId, jobType }: QcJob, withRetry = true): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isJobOpen(jobId)) {
      await dispatch(getTasksForInwardingByJobId(getState().Auth.tid, jobId, jobType, withRetry));
    }
  };

/** After a failure a task may be the worker's all the same. It then stands in no list but that of the ongoing one. */
export const findTaskInHand =
  ({ jobId }: QcJob): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (isJobOpen(jobId)) await dispatch(getTasksInProgressByJobId(getState().Auth.tid, jobId));
  };

/** Whether an assignment's answer has ended the login. HTTP 403 is told like any other refusal of it. */
export const endsLogin = (response: ApiResponse) => !isAppObsolete(response) && handleAccessRefusal(response);

interface Failing extends QcFailure {
  /** For a refusal without words of its own. */
  refusalText: string;
  noAnswerText?: string;
  needsData?: boolean;
}

/** Whether the service has accepted a change. If not, the worker and the monitor are told. */
export function isAccepted(
  response: ApiResponse | undefined,
  { refusalText, noAnswerText = refusalText, needsData = false, ...failure }: Failing,
): boolean {
  if (!response) {
    BottomSnackBar(noAnswerText);
    return false;
  }
  if (handleAccessRefusal(response)) return false;
  const isWhole = response.status === 200 && (!needsData || Boolean(response.data?.data));
  if (isWhole && isStatusSuccess(response)) return true;
  const reason = response.data?.message || refusalText;
  BottomSnackBar(isWhole ? reason : refusalText);
  recordErrorEvent(response, failure, reason);
  return false;
}

/** Reports what was found of an item, and resolves with whether that was accepted. */
export const submitFindings =
  (task: LoaderTask, job: QcJob, from: Pick<Failing, 'screen' | 'needsData'>): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    logTaskFindings(task);
    const isDone = isAccepted(await completeInwardingLoaderTask(getState().Auth.tid, task), {
      ...from,
      eventName: NR_EVENT_NAMES.PARTIALLY_COMPLETE_FAILURE,
      jobId: job.jobId,
      taskId: task.task_id,
      refusalText: ERROR_TEXTS.FAILED_TO_COMPLETE_TASK,
    });
    if (!isDone) return false;
    if (getState().Loader.ongoingInwardingTask?.task_id === task.task_id)
      dispatch(clearOngoingInwardingTask());
    dispatch(refreshTasks(job));
    return true;
  };
