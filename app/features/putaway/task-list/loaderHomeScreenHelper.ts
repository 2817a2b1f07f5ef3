import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import {
  getResponseMessage,
  handleAccessRefusal,
  isRequestFailed,
  isStatusSuccess,
} from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { isNotPartOfPo } from '@/features/loader/qc/qcRules';
import { getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode } from '@/features/loader/racks/skuLookupService';
import {
  getTasksForInwardingByJobId,
  isJobOpen,
  resumePutAway,
} from '@/features/loader/tasks/ongoingTaskService';
import { assignLoaderTask } from '@/features/loader/tasks/putAwayAndQcService';
import { beginAssignment } from '@/features/loader/tasks/taskAnswerOrder';
import { getTaskItems } from '@/features/loader/tasks/taskRecords';
import { type PutAwaySize, sizeOfPutAway } from '@/features/loader/tasks/taskRules';
import type { LoaderTask, LoaderTaskItem } from '@/features/loader/tasks/taskTypes';
import { JobType, type TaskType } from '@/features/loader/tasks/taskVocabulary';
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

function reportRefusal({ task_id: taskId }: LoaderTask, jobId: string, { status, data }: ApiResponse) {
  recordNREvent({
    eventName: NR_EVENT_NAMES.ASSIGN_PUTAWAY_TASK_FAILURE,
    screen: Screens.LOADING_HOME_SCREEN,
    data: reportText({ jobId, taskId }),
    error: data.message || NR_EVENT_NAMES.ASSIGN_PUTAWAY_TASK_FAILURE,
    statusCode: data.statusCode,
    status,
  });
}

export const LoaderHomeScreenHelper = {
  /** Finds the task of a scanned item and has it assigned, or says why there is none. */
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
    const response = await getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode(tid, barcode);
    setScanning(true);
    if (handleAccessRefusal(response)) return;
    if (!isStatusSuccess(response)) {
      BottomSnackBar(getResponseMessage(response) || ERROR_TEXTS.SOMETHING_WENT_WRONG);
      return;
    }

    const skuIds = (response?.data.data?.skus ?? []).map(({ id }) => id);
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

  async assignPutawayTask(
    tid: string,
    task: LoaderTask,
    jobId: string,
    setScanning: (isOn: boolean) => void,
    setOutcome: (outcome: ScanOutcome) => void,
    dispatch: AppDispatch,
    logFailure: (task: LoaderTask, message?: string) => void,
    onSuccess: (size: PutAwaySize) => void,
  ) {
    const mayTake = beginAssignment();
    await deliverAnswer(assignLoaderTask(tid, task.task_id, task.version), {
      dispatch,
      needsData: true,
      onSuccess: ({ data: assigned }) => {
        if (!assigned || !mayTake()) return;
        dispatch(resumePutAway(assigned));
        onSuccess(sizeOfPutAway(assigned));
      },
      onError: (_message, answer) => {
        if (isRequestFailed(answer)) {
          BottomSnackBar(ERROR_TEXTS.FAILED_TO_ASSIGN_PUTAWAY_TASK);
          logFailure(task, ERROR_TEXTS.FAILED_TO_ASSIGN_PUTAWAY_TASK);
          return;
        }
        if (isJobOpen(jobId)) dispatch(getTasksForInwardingByJobId(tid, jobId, JobType.JOB_TYPE_PUT_AWAY));
        setScanning(false);
        setOutcome({
          ...NO_SCAN_OUTCOME,
          errorType: LoaderHomeScreenScanErrorType.ANOTHER_LOADER_WORKING,
        });
        reportRefusal(task, jobId, answer);
      },
    });
  },
};
