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

function reportCompletion(taskId: string, body: LoaderTask, placed: unknown, skipped: unknown) {
  const { logClick } = createScreenEvents(Screens.PUT_AWAY, taskId);
  logClick(ObjectNames['COMPLETE-PUTAWAY'], { no_of_items_placed: placed, no_of_items_skipped: skipped });
  logClick('COMPLETE_PUTAWAY_TASK_INFO', {
    task_info: body.task_info ?? null,
    appVersion: getDeviceDetails().appVersion,
  });
}

const completeLoaderTask = (tid: string, task: LoaderTask) => completeTask(task, getTidHeaders(tid));

/** Hands the finished put-away in. If the loader added a bin, the item is first mapped to it. */
export const completePutAway =
  (onCompleted: () => void, onMappingFailure: (error: string) => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { Auth, Loader } = getState();
    const { ongoingTask: task, ongoingPutAwayInitialPrimaryLocation, placedItems, skippedItems } = Loader;
    if (!task) return;
    if (
      PutAwayScreenHelper.shouldAddItemMappingForNewLocation(task) &&
      !(await dispatch(mapToNewLocation(task, onMappingFailure)))
    ) {
      return;
    }

    const body = PutAwayScreenHelper.modifyOngoingTaskDataForPutAway(
      { ...task, task_state: TaskState.TASK_STATE_COMPLETED },
      ongoingPutAwayInitialPrimaryLocation,
    );
    const failure = {
      eventName: NR_EVENT_NAMES.COMPLETE_PUTAWAY_TASK_FAILURE,
      screen: Screens.PUT_AWAY,
      jobId: task.job_id,
      taskId: task.task_id,
    };
    const tell = tellFailure(failure, { failureText: ERROR_TEXTS.FAILED_TO_COMPLETE_TASK });
    let refusal: ApiResponse<LoaderTask> | undefined;
    const accepted = await deliverAnswer(completeLoaderTask(Auth.tid, body), {
      onError: (message, answer) => {
        tell(message, answer);
        if (!isRequestFailed(answer)) refusal = answer;
      },
    });
    if (refusal) {
      // Every further try must name the task's new version. That is not taken over if somebody else has begun
      // the task: then a further refusal is right.
      const changed = await readChangedTask(task.task_id, refusal);
      const isInHand = getState().Loader.ongoingTask?.task_id === changed?.task_id;
      if (changed && isInHand && !isBegunAnew(task, changed))
        dispatch(raiseOngoingTaskVersion(changed.version));
      await getTaskStatus(ScreenNames.PUTAWAY, { isRefused: true });
    }
    if (!accepted) return;

    reportCompletion(task.task_id, body, placedItems, skippedItems);
    onCompleted();
    const inHand = getState().Loader.ongoingTask;
    if (inHand && inHand.task_id !== task.task_id) return;
    if (inHand) dispatch(clearLoaderState());
    dispatch(clearRackManagementState());
  };
