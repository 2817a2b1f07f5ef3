import { useCallback, useEffect, useMemo, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import {
  EventNames,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import {
  replaceCurrentScreen,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { handleAccessRefusal, isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { resumePutAway } from '@/features/loader/tasks/ongoingTaskService';
import { assignLoaderTask } from '@/features/loader/tasks/putAwayAndQcService';
import { beginAssignment } from '@/features/loader/tasks/taskAnswerOrder';
import { recordRefusal, toRefusal } from '@/features/loader/tasks/taskFailures';
import { getTaskItems } from '@/features/loader/tasks/taskRecords';
import { type PutAwaySize, sizeOfPutAway } from '@/features/loader/tasks/taskRules';
import type { LoaderTask } from '@/features/loader/tasks/taskTypes';
import { createScannedItemOriginalByLocationIdList } from '../locationGroupRules';

const { FAILED_TO_ASSIGN_PUTAWAY_TASK } = ERROR_TEXTS;

const openPutAway = (size: PutAwaySize) => replaceCurrentScreen(ScreenNames.PUTAWAY, size);

/** Tells the worker why the task could not be begun. */
function reportFailure(response: ApiResponse<LoaderTask>, taskId: string) {
  const { statusCode, message } = response.data ?? {};
  const error = message || FAILED_TO_ASSIGN_PUTAWAY_TASK;
  const isRefused = response.status === 200 && Boolean(statusCode);
  if (isRefused) {
    logGTMEvent({
      screenName: ObjectNames['ERROR-TASK-ALREADY-ASSIGNED'],
      objectName: ObjectNames['ERROR-TASK-ALREADY-ASSIGNED'],
      objectValue: error,
      eventType: EventNames.IMPRESSION,
    });
  }
  BottomSnackBar(isRefused ? error : FAILED_TO_ASSIGN_PUTAWAY_TASK);
  recordRefusal(
    toRefusal(response),
    { eventName: NR_EVENT_NAMES.ASSIGN_PUTAWAY_TASK_FAILURE, screen: Screens.START_PUTAWAY, taskId },
    FAILED_TO_ASSIGN_PUTAWAY_TASK,
  );
}

export function useStartPutAwayController() {
  const close = useClose();
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const { taskId, totalUnit } = useRouteWrapper<typeof ScreenNames.START_PUTAWAY_SCREEN>().params;
  const { user, tid } = useSelectorWrapper(({ Auth }) => Auth);
  const hasOngoingTask = useSelectorWrapper(({ Loader }) => Loader.ongoingTask !== null);
  const known = useSelectorWrapper(({ Loader }) => Loader.tasks.find(({ task_id }) => task_id === taskId));
  // Stays on screen when it is no longer among the tasks that wait.
  const [task, setTask] = useState(known);
  if (known && known !== task) setTask(known);
  const groups = useMemo(() => createScannedItemOriginalByLocationIdList(getTaskItems(task)), [task]);

  useEffect(() => {
    if (!isFocused || !user || !task) return;
    logGTMEvent({
      screenName: Screens.LOADING_TASK_ITEM_PAGE,
      objectName: ObjectNames['LOADING-TASKS-ITEM-VIEW'],
      objectValue: task,
      eventType: EventNames.IMPRESSION,
    });
  }, [isFocused, user, task]);

  const { run, isLoading } = useRequest(async (live, wanted: LoaderTask) => {
    const mayTake = beginAssignment();
    const response = await assignLoaderTask(tid, wanted.task_id, wanted.version);
    if (handleAccessRefusal(response, dispatch)) return;
    const assigned = response.data.data;
    if (isStatusSuccess(response) && assigned) {
      if (!mayTake()) return;
      dispatch(resumePutAway(assigned));
      live(openPutAway)(sizeOfPutAway(assigned));
    } else if (response.status) {
      live(reportFailure)(response, wanted.task_id);
    } else {
      live(BottomSnackBar)(FAILED_TO_ASSIGN_PUTAWAY_TASK);
    }
  });

  const start = () => {
    if (!task || hasOngoingTask) return;
    logGTMEvent({
      screenName: Screens.LOADING_TASK_ITEM_PAGE,
      objectName: ObjectNames['START-PUTAWAY'],
      objectValue: task,
    });
    run(task);
  };

  const leave = useCallback(() => {
    logGTMEvent({
      screenName: ObjectNames['BACK-TO-HOMEPAGE'],
      objectName: ObjectNames['BACK-TO-HOMEPAGE'],
    });
    close();
  }, [close]);

  return { totalUnit, groups, hasOngoingTask, isLoading, start, leave };
}
