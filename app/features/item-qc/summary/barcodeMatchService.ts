import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { getResponseMessage, isRequestFailed, isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { addInwardingOngoingTask } from '@/task-service/jobTasksReducer';
import { getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode } from '@/task-service/racks/skuLookupService';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import { isJobOpen } from '@/task-service/tasks/ongoingTaskService';
import { updateDynamicShelfLifeData } from '@/task-service/tasks/shelfLifeRules';
import { toRefusal } from '@/task-service/tasks/taskFailures';
import { getTaskItems, withTaskItems } from '@/task-service/tasks/taskRecords';
import { isNotPartOfPo } from '@/task-service/tasks/taskRules';
import type { LoaderTask, LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import { logScanDetails, recordErrorEvent } from '../qcEvents';
import { isCompletedTask, isDsdShipment } from '../qcRules';
import { endsLogin, findTaskInHand, type QcJob, refreshTasks } from '../qcService';
import { assignLoaderTask } from '../qcTaskService';
import { getMRPLookupForExpiry } from '../skuDetailsService';
import { canBeChecked, findTasksOfSkus, getSkuId } from './barcodeMatchRules';
import type { ScanNotice, SummaryView } from './types';

const { FAILED_TO_ASSIGN_TASK } = ERROR_TEXTS;

/** The summary on which an item was scanned. */
export interface ScanScreen {
  job: QcJob;
  view: SummaryView;
  /** False once the summary is closed. Then nothing may open: the worker may be at another item. */
  isOpen: () => boolean;
  show: (notice: ScanNotice) => void;
  /** `isResumed`: the task was in hand already, so its prices are still to be looked up. */
  openTask: (taskId: string, isResumed: boolean) => void;
}

/** What the catalogue has for a scanned code. If several tasks fit, also the one that the worker chose. */
export interface Match {
  skus: DynamicShelfLifeSku[];
  barcode?: string;
  chosenTaskId?: string;
}

const scanDetails = (barcode: string, task?: LoaderTask, isOngoing = false) => ({
  barcode,
  ongoing_task: isOngoing,
  task_id: task?.task_id ?? '',
  job_id: task?.job_id ?? '',
});

/** The task with its batches' MRPs. If one can't be looked up, tells the worker and resolves with nothing. */
async function withPrices(task: LoaderTask, tid: string): Promise<LoaderTask | undefined> {
  const priced: LoaderTaskItem[] = [];
  for (const item of getTaskItems(task)) {
    const { sku_id, expiry_date, sp_type } = item;
    if (!expiry_date || !sp_type) {
      priced.push(item);
      continue;
    }
    const accepted = await deliverAnswer(
      getMRPLookupForExpiry(tid, task.store_id ?? '', sku_id, expiry_date, sp_type),
      { onError: () => BottomSnackBar(ERROR_TEXTS.OOPS_SOMETHING_WENT_WRONG_TRY_AGAIN) },
    );
    if (!accepted) return undefined;
    const mrps = accepted.data?.mrp;
    if (!mrps?.length) {
      BottomSnackBar(ERROR_TEXTS.MRP_NOT_AVAILABLE);
      return undefined;
    }
    priced.push({ ...item, price: Math.min(...mrps), price_list: mrps });
  }
  return withTaskItems(task, priced);
}

/** Tells the worker and the monitor why he doesn't get a task. A refusal without a reason means: a colleague has it. */
function tellRefusal(
  response: ApiResponse<LoaderTask>,
  task: LoaderTask,
  barcode: string,
  { job, show }: ScanScreen,
) {
  const { status, data } = response;
  // Some refusals bring the task. Their reason is told only to the monitor.
  const isReasonHidden = status === 200 && Boolean(data.data);
  const reason = isReasonHidden ? data.message : getResponseMessage(response);
  recordErrorEvent(
    { ...toRefusal(response), message: reason },
    {
      eventName: NR_EVENT_NAMES.ASSIGN_QC_TASK_FAILURE,
      screen: Screens.QC_SUMMARY,
      jobId: job.jobId,
      taskId: task.task_id,
    },
    FAILED_TO_ASSIGN_TASK,
  );
  if (isReasonHidden) return BottomSnackBar(FAILED_TO_ASSIGN_TASK);
  if (reason) BottomSnackBar(reason);
  else if (isRequestFailed(response)) BottomSnackBar(FAILED_TO_ASSIGN_TASK);
  else show({ kind: 'inProgress' });
  logScanDetails({ item: task, ...scanDetails(barcode, task), another_loader_error: true });
}

/** Asks for a task, and opens it if the worker gets it. */
const assign =
  (task: LoaderTask, barcode: string, screen: ScanScreen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { job, openTask } = screen;
    const response = await assignLoaderTask(getState().Auth.tid, task);
    if (endsLogin(response)) return;
    // No answer came, or a server error: the worker may have got the task all the same.
    if (isRequestFailed(response)) dispatch(findTaskInHand(job));
    if (!response.status) return BottomSnackBar(FAILED_TO_ASSIGN_TASK);

    const { data: assigned } = response.data;
    if (!assigned || !isStatusSuccess(response)) {
      tellRefusal(response, task, barcode, screen);
    } else if (response.isOvertaken || !isJobOpen(job.jobId)) {
      // The worker has gone on to another task or job, so this one must not open.
      dispatch(findTaskInHand(job));
    } else {
      dispatch(addInwardingOngoingTask(withTaskItems(assigned, getTaskItems(task))));
      openTask(task.task_id, false);
      logScanDetails({ item: task, ...scanDetails(barcode, task) }, task.task_id);
    }
    dispatch(refreshTasks(job));
  };

/**
 * Begins the check of an item. For a first check, it must be known where the item is placed and, in a direct
 * delivery, which MRPs its batches have.
 */
const begin =
  (candidate: LoaderTask, { skus, barcode = '' }: Match, screen: ScanScreen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const sku = skus.find(({ id }) => id === getSkuId(candidate));
    const isFirstCheck = !isCompletedTask(candidate);
    if (isFirstCheck && !sku?.locations?.length) {
      return BottomSnackBar(ERROR_TEXTS.LOCATION_MISSING_PLEASE_REACH_OUT_TO_STORE_MANAGER);
    }
    const dated = updateDynamicShelfLifeData(candidate, sku);
    const needsPrices = isFirstCheck && isDsdShipment(screen.job.typeOfInwarding);
    const task = needsPrices ? await withPrices(dated, getState().Auth.tid) : dated;
    if (task && screen.isOpen()) await dispatch(assign(task, barcode, screen));
  };

/** While an item is in hand, a scan opens only that one, and only in the view that shows it. */
const resume =
  (ongoing: LoaderTask, { skus, barcode = '' }: Match, { view, show, openTask }: ScanScreen): AppThunk =>
  (dispatch) => {
    if (view !== 'ongoing') return BottomSnackBar(ERROR_TEXTS.PLEASE_RESUME_THE_ONGOING_TASK);
    const sku = skus.find(({ id }) => id === getSkuId(ongoing));
    if (sku) {
      dispatch(addInwardingOngoingTask(updateDynamicShelfLifeData(ongoing, sku)));
      openTask(ongoing.task_id, true);
    } else {
      show({ kind: 'unknown', code: barcode });
      logScanDetails({ unknown_item_scan: true, ...scanDetails(barcode, ongoing, true) });
    }
  };

/** Opens the item that a scan means, or tells why it doesn't open. */
export const onBarcodeMatchUtil =
  (match: Match, screen: ScanScreen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { skus, chosenTaskId } = match;
    const { job, view, show } = screen;
    const { Loader } = getState();
    if (Loader.ongoingInwardingTask) return dispatch(resume(Loader.ongoingInwardingTask, match, screen));

    const skuIds = skus.map(({ id }) => id);
    const tasks = findTasksOfSkus(
      job.jobType,
      Loader.inwardingTasks,
      [...Loader.completedInwardingTasks, ...Loader.acceptedInwardingTasks],
      view === 'completed',
      skuIds,
    ).filter(({ task_id }) => !chosenTaskId || task_id === chosenTaskId);

    const [task, ...others] = tasks.filter(canBeChecked);
    if (others.length > 0) return show({ kind: 'variants', skus });
    if (task) return dispatch(begin(task, match, screen));

    // An item that can't be checked was not ordered, or is sent for put-away.
    const notOrdered = tasks.filter(isNotPartOfPo).at(-1);
    if (notOrdered) return show({ kind: 'notInPo', item: getTaskItems(notOrdered)[0] });
    const sent = tasks.at(-1);
    if (sent) return show({ kind: 'alreadySent', item: getTaskItems(sent)[0] });

    if (Loader.startedInwardingTasks.some((started) => skuIds.includes(getSkuId(started)))) {
      show({ kind: 'inProgress' });
      // The task may be finished by now. Or it is this worker's own, and the assignment's answer was lost.
      dispatch(refreshTasks(job));
      dispatch(findTaskInHand(job));
      return;
    }

    // The job has no such item. The worker isn't told so of an item that he chose from the job's own list.
    if (chosenTaskId) logScanDetails({ unknown_item_scan: true, ...scanDetails('') });
    else show({ kind: 'notInPo' });
  };

/** Looks a scanned code up in the catalogue, and goes on with the item that it stands for. */
export const matchScannedCode =
  (barcode: string, screen: ScanScreen): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { tid } = getState().Auth;
    const showUnknown = (message?: string | null) =>
      screen.show({ kind: 'unknown', code: barcode, message: message ?? undefined });
    const accepted = await deliverAnswer(
      getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode(tid, barcode),
      {
        failureText: ERROR_TEXTS.OOPS_SOMETHING_WENT_WRONG_TRY_AGAIN,
        onError(message, answer) {
          // A failed request says nothing about the code.
          if (!isRequestFailed(answer)) showUnknown(answer.data.statusMessage);
          else if (screen.isOpen()) BottomSnackBar(message);
        },
      },
    );
    if (!accepted || !screen.isOpen()) return;
    const skus = accepted.data?.skus;
    if (skus?.length) await dispatch(onBarcodeMatchUtil({ skus, barcode }, screen));
    else showUnknown();
  };
