import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import type { QCJobScreenParams } from '@/core/navigation/routeParams';
import { handleAccessRefusal, isAppObsolete, isRequestFailed } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { mergeAnswer } from '@/core/utils/received';
import {
  addCheckedInwardingTask,
  addInwardingOngoingTask,
  clearOngoingInwardingTask,
} from '@/task-service/jobTasksReducer';
import {
  fetchTasksInProgress,
  getTasksForInwardingByJobId,
  getTasksInProgress,
  getTasksInProgressByJobId,
  isJobOpen,
} from '@/task-service/tasks/ongoingTaskService';
import { inProgressAnswers } from '@/task-service/tasks/taskAnswerOrder';
import { getChangedTask, tellFailure } from '@/task-service/tasks/taskFailures';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { logTaskFindings } from './qcEvents';
import { completeInwardingLoaderTask } from './qcTaskService';

export type QcJob = Pick<QCJobScreenParams, 'jobId' | 'jobType' | 'typeOfInwarding'>;

/**
 * Takes the item out of hand if the server answers that it isn't the worker's any more. If it still is, takes
 * over the version that the server has.
 */
const checkTaskInHand =
  (tid: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isNewest = inProgressAnswers.begin();
    const answer = await fetchTasksInProgress(tid, dispatch);
    const inHand = getState().Loader.ongoingInwardingTask;
    if (!answer || !inHand || !isNewest()) return;
    const kept = answer.data?.find(({ task_id }) => task_id === inHand.task_id);
    if (!kept) dispatch(clearOngoingInwardingTask());
    else if (kept.version !== inHand.version)
      dispatch(addInwardingOngoingTask({ ...inHand, version: kept.version }));
  };

/**
 * Finds a task that the server has assigned to the worker although the app doesn't know it, as after a lost
 * answer. The lists of waiting tasks lack it, so he could not open it otherwise. If he has left the job, the
 * jobs home shows it. If a task is in hand already, only checks whether it is still his.
 */
export const findTaskInHand =
  (job: QcJob): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { Auth, Loader } = getState();
    if (Loader.ongoingInwardingTask) {
      await dispatch(checkTaskInHand(Auth.tid));
      if (!getState().Loader.ongoingInwardingTask) await dispatch(refreshTasks(job));
    } else if (isJobOpen(job.jobId)) await dispatch(getTasksInProgressByJobId(Auth.tid, job.jobId));
    else await dispatch(getTasksInProgress(Auth.tid));
  };

/** Fetches the job's tasks again, unless the worker has left the job meanwhile. */
export const refreshTasks =
  (job: QcJob, withRetry = true): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { jobId, jobType } = job;
    if (!isJobOpen(jobId)) return;
    await dispatch(getTasksForInwardingByJobId(getState().Auth.tid, jobId, jobType, withRetry));
    const { ongoingInwardingTask, startedInwardingTasks } = getState().Loader;
    // One of the started tasks may be this worker's, if the answer to its assignment was lost.
    if (!ongoingInwardingTask && startedInwardingTasks.length > 0) await dispatch(findTaskInHand(job));
  };

/**
 * Whether the login of an assignment is over, so that its answer must be dropped. After HTTP 401, logs the
 * worker out. HTTP 403 is told like any other refusal.
 */
export const endsLogin = (response: ApiResponse) => !isAppObsolete(response) && handleAccessRefusal(response);

/** Reports what was found of an item, and resolves with whether that was accepted. */
export const submitFindings =
  (
    task: LoaderTask,
    job: QcJob,
    { screen, needsData }: { screen: string; needsData?: boolean },
  ): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    logTaskFindings(task);
    const failure = {
      eventName: NR_EVENT_NAMES.PARTIALLY_COMPLETE_FAILURE,
      screen,
      jobId: job.jobId,
      taskId: task.task_id,
    };
    const tell = tellFailure(failure, { failureText: ERROR_TEXTS.FAILED_TO_COMPLETE_TASK });
    const accepted = await deliverAnswer(completeInwardingLoaderTask(getState().Auth.tid, task), {
      needsData,
      onError(message, answer) {
        tell(message, answer);
        // Without the task's new version, every further try would be refused too.
        const changed = getChangedTask(answer.data);
        const inHand = getState().Loader.ongoingInwardingTask;
        if (changed && inHand?.task_id === changed.task_id)
          dispatch(addInwardingOngoingTask({ ...inHand, version: changed.version }));
        // The task may be somebody else's by now, or may have been handed in before.
        if (!isRequestFailed(answer)) dispatch(findTaskInHand(job));
      },
    });
    if (!accepted) return false;
    if (getState().Loader.ongoingInwardingTask?.task_id === task.task_id)
      dispatch(clearOngoingInwardingTask());
    // Fetching the job's tasks may take a while, so the task is listed as checked at once. The answer may
    // hold only the task's version.
    const kept = accepted.data;
    const checked =
      kept && getTaskItems(kept).length > 0
        ? mergeAnswer(task, kept)
        : { ...task, version: kept?.version ?? task.version };
    if (isJobOpen(job.jobId)) dispatch(addCheckedInwardingTask(checked, job.jobType));
    dispatch(refreshTasks(job));
    return true;
  };
