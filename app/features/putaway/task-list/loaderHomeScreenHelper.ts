import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { isRequestFailed } from '@/core/network/networkModule';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode } from '@/task-service/racks/skuLookupService';
import {
  getTasksForInwardingByJobId,
  getTasksInProgressByJobId,
  isJobOpen,
} from '@/task-service/tasks/ongoingTaskService';
import { recordRefusal, toRefusal } from '@/task-service/tasks/taskFailures';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import type { PutAwaySize } from '@/task-service/tasks/taskRules';
import { isNotPartOfPo } from '@/task-service/tasks/taskRules';
import type { LoaderTask, LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import { JobType, type TaskType } from '@/task-service/tasks/taskVocabulary';
import { takePutAway } from '../takePutAway';
import { LoaderHomeScreenScanErrorType, NO_SCAN_OUTCOME, type ScanOutcome } from '../types';

/** The tasks whose item was scanned: those to put away, and the item of one that nobody had ordered. */
function findTasks(tasks: readonly LoaderTask[], skuIds: readonly string[]) {
  const candidates: LoaderTask[] = [];
  let unordered: LoaderTaskItem | null = null;
  for (const task of tasks) {
    const [item] = getTaskItems(task);
    if (!item || !skuIds.includes(item.sku_id)) continue;
    if (isNotPartOfPo(task)) unordered = item;
    else candidates.push(task);
  }
  return { candidates, unordered };
}

export const LoaderHomeScreenHelper = {
  /**
   * Finds the task of a scanned item and has it assigned, or says why there is none. While a task is in hand,
   * its item opens it again, and no other task can begin.
   */
  async onBarcodeScan(
    text: string,
    tid: string,
    ongoingTask: LoaderTask | null,
    tasks: readonly LoaderTask[],
    resumeOngoingTask: (taskType: TaskType, totalUnits?: number | null) => void,
    setScanning: (isOn: boolean) => void,
    setOutcome: (outcome: ScanOutcome) => void,
    assign: (task: LoaderTask) => void,
  ) {
    const barcode = text.trim();
    if (barcode === '') return;
    if (ongoingTask) {
      if (getTaskItems(ongoingTask)[0]?.barcode?.includes(barcode)) {
        resumeOngoingTask(ongoingTask.task_type, ongoingTask.total_units);
      } else {
        BottomSnackBar(ERROR_TEXTS.PLEASE_RESUME_THE_ONGOING_TASK);
      }
      return;
    }

    setScanning(false);
    const found = await deliverAnswer(
      getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode(tid, barcode),
      { onError: (message) => BottomSnackBar(message) },
    );
    setScanning(true);
    if (!found) return;

    const skuIds = (found.data?.skus ?? []).map(({ id }) => id);
    const { candidates, unordered } = findTasks(tasks, skuIds);
    const [task, ...others] = candidates;
    const show = (outcome: Partial<ScanOutcome>) => {
      setScanning(false);
      setOutcome({ ...NO_SCAN_OUTCOME, ...outcome });
    };
    if (task && others.length === 0) {
      assign(task);
    } else if (task) {
      show({ errorType: LoaderHomeScreenScanErrorType.CHOOSE_VARIANT, variant: candidates });
    } else if (skuIds.length > 0) {
      show({ errorType: LoaderHomeScreenScanErrorType.ITEM_NOT_PART_OF_PO, sku: unordered });
    } else {
      show({ errorType: LoaderHomeScreenScanErrorType.UNKOWN_ITEM_ERROR, barcode });
    }
  },

  assignPutawayTask(
    tid: string,
    task: LoaderTask,
    jobId: string,
    setScanning: (isOn: boolean) => void,
    setOutcome: (outcome: ScanOutcome) => void,
    dispatch: AppDispatch,
    logFailure: (task: LoaderTask, message?: string) => void,
    onSuccess: (size: PutAwaySize) => void,
  ) {
    return dispatch(
      takePutAway(task, onSuccess, (_message, answer) => {
        if (isRequestFailed(answer)) {
          BottomSnackBar(ERROR_TEXTS.FAILED_TO_ASSIGN_PUTAWAY_TASK);
          logFailure(task, ERROR_TEXTS.FAILED_TO_ASSIGN_PUTAWAY_TASK);
          // The task may be assigned although the request failed. It would then vanish from the waiting
          // tasks, so the app asks which task is in hand.
          if (isJobOpen(jobId)) dispatch(getTasksInProgressByJobId(tid, jobId));
          return;
        }
        if (isJobOpen(jobId)) dispatch(getTasksForInwardingByJobId(tid, jobId, JobType.JOB_TYPE_PUT_AWAY));
        setScanning(false);
        setOutcome({
          ...NO_SCAN_OUTCOME,
          errorType: LoaderHomeScreenScanErrorType.ANOTHER_LOADER_WORKING,
        });
        const eventName = NR_EVENT_NAMES.ASSIGN_PUTAWAY_TASK_FAILURE;
        const failure = { eventName, screen: Screens.LOADING_HOME_SCREEN, jobId, taskId: task.task_id };
        recordRefusal(toRefusal(answer), failure, eventName);
      }),
    );
  },
};
