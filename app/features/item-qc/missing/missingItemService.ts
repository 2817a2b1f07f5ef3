import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { isRequestFailed, isStatusSuccess, isVersionMismatchError } from '@/core/network/networkModule';
import { isInDoubt } from '@/core/requests/sendChange';
import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { addInwardingOngoingTask } from '@/task-service/jobTasksReducer';
import { isJobOpen } from '@/task-service/tasks/ongoingTaskService';
import { recordRefusal, toRefusal } from '@/task-service/tasks/taskFailures';
import { getInwardingTaskCompleteType } from '@/task-service/tasks/taskRules';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { markAllAsMissingItemQc } from '../qcDispositionRules';
import { logScanDetails } from '../qcEvents';
import { endsLogin, findTaskInHand, type QcJob, refreshTasks, submitFindings } from '../qcService';
import { assignLoaderTask } from '../qcTaskService';

const { FAILED_TO_MARK_ITEM_MISSING } = ERROR_TEXTS;

/** Assigns a waiting task to the worker. If that fails, tells him so and resolves with nothing. */
const takeWaitingTask =
  (pending: LoaderTask, job: QcJob, screen: string): AppThunk<Promise<LoaderTask | undefined>> =>
  async (dispatch, getState) => {
    const { task_id: taskId } = pending;
    const response = await assignLoaderTask(getState().Auth.tid, pending);
    if (endsLogin(response)) return undefined;
    if (isRequestFailed(response)) dispatch(findTaskInHand(job));
    if (response.status && !isVersionMismatchError(response)) dispatch(refreshTasks(job, false));
    if (!isStatusSuccess(response)) {
      BottomSnackBar(FAILED_TO_MARK_ITEM_MISSING);
      if (response.status) {
        recordRefusal(
          toRefusal(response),
          { eventName: NR_EVENT_NAMES.MARK_ITEM_AS_MISSING_FAILURE, screen, jobId: job.jobId, taskId },
          FAILED_TO_MARK_ITEM_MISSING,
        );
      }
      return undefined;
    }
    const assigned = response.data.data ?? pending;
    // If the report fails, the worker finds the item in hand. But it must not replace another item in hand.
    const isFree = !response.isOvertaken && isJobOpen(job.jobId) && !getState().Loader.ongoingInwardingTask;
    if (isFree) dispatch(addInwardingOngoingTask(assigned));
    return assigned;
  };

/** Reports that no unit came of an item, which may be in hand already. Resolves with whether that was accepted. */
export const reportItemMissing =
  (taskId: string, job: QcJob, screen: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const { inwardingTasks, ongoingInwardingTask: inHand } = getState().Loader;
    const pending = inwardingTasks.find(({ task_id }) => task_id === taskId);
    const held =
      inHand?.task_id === taskId
        ? inHand
        : pending && (await dispatch(takeWaitingTask(pending, job, screen)));
    if (!held) return false;

    const task = markAllAsMissingItemQc({ ...held, task_state: getInwardingTaskCompleteType() });
    logScanDetails({ item: task.task_info?.sku_info ?? null, missing_item: true });
    const isDone = await dispatch(submitFindings(task, job, { screen, needsData: true }));
    // The report may have been accepted although its answer was lost.
    if (!isDone && isInDoubt(taskId)) dispatch(findTaskInHand(job));
    return isDone;
  };
