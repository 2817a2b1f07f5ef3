import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { isRequestFailed, isStatusSuccess, isVersionMismatchError } from '@/core/network/networkModule';
import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { markAllAsMissingItemQc } from '@/task-service/qc/qcDispositionRules';
import { assignLoaderTask } from '@/task-service/tasks/putAwayAndQcService';
import { beginAssignment } from '@/task-service/tasks/taskAnswerOrder';
import { recordRefusal, toRefusal } from '@/task-service/tasks/taskFailures';
import { getInwardingTaskCompleteType } from '@/task-service/tasks/taskRules';
import { logScanDetails } from '../qcEvents';
import { endsLogin, findTaskInHand, type QcJob, refreshTasks, submitFindings } from '../qcService';

const { FAILED_TO_MARK_ITEM_MISSING } = ERROR_TEXTS;

/** Takes a pending task and reports that none of its units came. */
export const markItemMissing =
  (taskId: string, job: QcJob): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { jobId } = job;
    const { Auth, Loader } = getState();
    const pending = Loader.inwardingTasks.find(({ task_id }) => task_id === taskId);
    if (!pending) return;

    const takeTurn = beginAssignment();
    const response = await assignLoaderTask(Auth.tid, taskId, pending.version, pending.task_type);
    if (endsLogin(response)) return;
    if (isRequestFailed(response)) dispatch(findTaskInHand(job));
    if (!response.status) return BottomSnackBar(FAILED_TO_MARK_ITEM_MISSING);
    if (!isVersionMismatchError(response)) dispatch(refreshTasks(job, false));
    if (!isStatusSuccess(response)) {
      BottomSnackBar(FAILED_TO_MARK_ITEM_MISSING);
      return recordRefusal(
        toRefusal(response),
        { eventName: NR_EVENT_NAMES.MARK_ITEM_AS_MISSING_FAILURE, screen: Screens.QC_SUMMARY, jobId, taskId },
        FAILED_TO_MARK_ITEM_MISSING,
      );
    }

    // The task is given back at once, so it is reported even if a later one is in hand by now.
    const assigned = response.data.data ?? pending;
    takeTurn(assigned);
    const task = markAllAsMissingItemQc({ ...assigned, task_state: getInwardingTaskCompleteType() });
    logScanDetails({ item: task.task_info?.sku_info ?? null, missing_item: true });
    const isDone = await dispatch(submitFindings(task, job, { screen: Screens.QC_SUMMARY, needsData: true }));
    if (isDone) return;
    dispatch(findTaskInHand(job));
    // The report may have been taken although its answer was lost.
    dispatch(refreshTasks(job, false));
  };
