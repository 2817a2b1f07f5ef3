import { getDeviceDetails } from '@/core/config/constants';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { ScreenNames } from '@/core/navigation/screenNames';
import { isRequestFailed } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import { getTidHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { mapChosenLocation } from '@/task-service/racks/mapChosenLocation';
import { clearRackManagementState } from '@/task-service/racks/rackLocationService';
import { getTaskStatus } from '@/task-service/tasks/ongoingTaskService';
import { tellFailure } from '@/task-service/tasks/taskFailures';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import { isBegunAnew } from '@/task-service/tasks/taskRules';
import { completeTask, readChangedTask } from '@/task-service/tasks/taskService';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { TaskState } from '@/task-service/tasks/taskVocabulary';
import { createPutAwayEvents } from '../putAwayEvents';
import { clearLoaderState, raiseOngoingTaskVersion } from '../putAwayReducer';
import { PutAwayScreenHelper } from './putAwayScreenHelper';

/** Maps the item to the bin that the loader added. Resolves with whether it is mapped there. */
const mapToNewLocation =
  (task: LoaderTask, onFailure: (error: string) => void): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const [item] = getTaskItems(task);
    const { logImpression } = createPutAwayEvents(Screens.PUT_AWAY, task);
    logImpression(ObjectNames['ADD-ITEM-MAPPING-FOR-NEW-LOCATION'], {
      overridePrimaryLocation: item?.overridePrimaryLocation,
      isItemAlreadyMappedToNewLocation: !item?.isItemAlreadyMappedToNewLocation,
    });
    const { isMapped, error } = await dispatch(
      mapChosenLocation({
        skuId: item?.sku_id ?? '',
        locationId: item?.primary_location?.location_id,
        qrCode: item?.primary_location?.location_qr_code,
        readAgain: true,
      }),
    );
    if (isMapped) logImpression(ObjectNames['ADD-ITEM-MAPPING-SUCCESS']);
    if (error) {
      logImpression(ObjectNames['ADD-ITEM-MAPPING-FAILURE'], { error });
      onFailure(error);
    }
    return isMapped;
  };

/**
 * If somebody has changed the refused task, every further try must name its new version. But if a colleague has begun
 * the task, the old version stays, so that further tries are refused too. The loader is then led away from the screen,
 * as always when the task is no longer his.
 */
const settleRefusal =
  (task: LoaderTask, refusal: ApiResponse<LoaderTask>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const changed = await readChangedTask(task.task_id, refusal);
    const isInHand = getState().Loader.ongoingTask?.task_id === changed?.task_id;
    if (changed && isInHand && !isBegunAnew(task, changed)) {
      dispatch(raiseOngoingTaskVersion(changed.version));
    }
    await getTaskStatus(ScreenNames.PUTAWAY, { isRefused: true });
  };

/**
 * Resolves with whether the finished task was accepted. Without an answer there is nothing to settle: the
 * next `completeTask` finds out what became of this one.
 */
const handIn =
  (task: LoaderTask): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const failure = {
      eventName: NR_EVENT_NAMES.COMPLETE_PUTAWAY_TASK_FAILURE,
      screen: Screens.PUT_AWAY,
      jobId: task.job_id,
      taskId: task.task_id,
    };
    const tell = tellFailure(failure, { failureText: ERROR_TEXTS.FAILED_TO_COMPLETE_TASK });
    let refusal: ApiResponse<LoaderTask> | undefined;
    const accepted = await deliverAnswer(completeTask(task, getTidHeaders(getState().Auth.tid)), {
      onError: (message, answer) => {
        tell(message, answer);
        if (!isRequestFailed(answer)) refusal = answer;
      },
    });
    if (refusal) await dispatch(settleRefusal(task, refusal));
    return !!accepted;
  };

function reportCompletion(task: LoaderTask, placed: unknown, skipped: unknown) {
  const { logClick } = createScreenEvents(Screens.PUT_AWAY, task.task_id);
  logClick(ObjectNames['COMPLETE-PUTAWAY'], { no_of_items_placed: placed, no_of_items_skipped: skipped });
  logClick('COMPLETE_PUTAWAY_TASK_INFO', {
    task_info: task.task_info ?? null,
    appVersion: getDeviceDetails().appVersion,
  });
}

/** Forgets the completed put-away and its bins, unless the worker has begun another one since. */
const forgetPutAway =
  (taskId: string): AppThunk =>
  (dispatch, getState) => {
    const inHand = getState().Loader.ongoingTask;
    if (inHand && inHand.task_id !== taskId) return;
    if (inHand) dispatch(clearLoaderState());
    dispatch(clearRackManagementState());
  };

/**
 * Hands the finished put-away in. If the loader chose a bin to which the item isn't mapped yet, maps it there
 * first.
 */
export const completePutAway =
  (onCompleted: () => void, onMappingFailure: (error: string) => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { ongoingTask, ongoingPutAwayInitialPrimaryLocation, placedItems, skippedItems } =
      getState().Loader;
    if (!ongoingTask) return;
    const needsMapping = PutAwayScreenHelper.shouldAddItemMappingForNewLocation(ongoingTask);
    if (needsMapping && !(await dispatch(mapToNewLocation(ongoingTask, onMappingFailure)))) return;

    const finished = PutAwayScreenHelper.modifyOngoingTaskDataForPutAway(
      { ...ongoingTask, task_state: TaskState.TASK_STATE_COMPLETED },
      ongoingPutAwayInitialPrimaryLocation,
    );
    if (!(await dispatch(handIn(finished)))) return;
    reportCompletion(finished, placedItems, skippedItems);
    onCompleted();
    dispatch(forgetPutAway(finished.task_id));
  };
