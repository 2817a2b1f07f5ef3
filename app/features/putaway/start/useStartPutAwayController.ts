import { useCallback, useEffect, useMemo, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import {
  replaceCurrentScreen,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { tellFailure } from '@/task-service/tasks/taskFailures';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import type { PutAwaySize } from '@/task-service/tasks/taskRules';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { createScannedItemOriginalByLocationIdList } from '../locationGroupRules';
import { createGeneralEvents } from '../putAwayEvents';
import { takePutAway } from '../takePutAway';

const events = createGeneralEvents(Screens.LOADING_TASK_ITEM_PAGE);
// These two events are sent with their own name in place of the screen's.
const REFUSAL = ObjectNames['ERROR-TASK-ALREADY-ASSIGNED'];
const refusalEvents = createGeneralEvents(REFUSAL);
const BACK = ObjectNames['BACK-TO-HOMEPAGE'];
const backEvents = createGeneralEvents(BACK);

const openPutAway = (size: PutAwaySize) => replaceCurrentScreen(ScreenNames.PUTAWAY, size);

export function useStartPutAwayController() {
  const close = useClose();
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const { taskId, totalUnit } = useRouteWrapper<typeof ScreenNames.START_PUTAWAY_SCREEN>().params;
  const user = useSelectorWrapper(({ Auth }) => Auth.user);
  const hasOngoingTask = useSelectorWrapper(({ Loader }) => Loader.ongoingTask !== null);
  const known = useSelectorWrapper(({ Loader }) => Loader.tasks.find(({ task_id }) => task_id === taskId));
  // Stays on screen when it is no longer among the tasks that wait.
  const [task, setTask] = useState(known);
  if (known && known !== task) setTask(known);
  const groups = useMemo(() => createScannedItemOriginalByLocationIdList(getTaskItems(task)), [task]);

  useEffect(() => {
    if (isFocused && user && task) events.logImpression(ObjectNames['LOADING-TASKS-ITEM-VIEW'], task);
  }, [isFocused, user, task]);

  const { run, isLoading } = useRequest((live, wanted: LoaderTask) =>
    dispatch(
      takePutAway(wanted, live(openPutAway), (message, answer) => {
        if (answer.status === 200 && answer.data.statusCode) refusalEvents.logImpression(REFUSAL, message);
        tellFailure(
          {
            eventName: NR_EVENT_NAMES.ASSIGN_PUTAWAY_TASK_FAILURE,
            screen: Screens.START_PUTAWAY,
            taskId: wanted.task_id,
          },
          { failureText: ERROR_TEXTS.FAILED_TO_ASSIGN_PUTAWAY_TASK, toast: live(BottomSnackBar) },
        )(message, answer);
      }),
    ),
  );

  const start = () => {
    if (!task || hasOngoingTask) return;
    events.logClick(ObjectNames['START-PUTAWAY'], task);
    run(task);
  };

  const leave = useCallback(() => {
    backEvents.logClick(BACK);
    close();
  }, [close]);

  return { totalUnit, groups, hasOngoingTask, isLoading, start, leave };
}
