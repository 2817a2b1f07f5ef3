import { useCallback, useState } from 'react';
import { resetNavigation, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { useTimeout } from '@/core/utils/timerHooks';
import { getTasksInProgress } from '@/task-service/tasks/ongoingTaskService';

export function useTaskUnassignController() {
  const dispatch = useDispatchWrapper();
  const { params } = useRouteWrapper<typeof ScreenNames.TASK_UNASSIGN_ERROR_SCREEN>();
  const tid = useSelectorWrapper((state) => state.Auth.tid);
  const delay = useSelectorWrapper((state) => state.Loader.unassignTaskPopupGoToHomeCTADelay);
  const known = useSelectorWrapper(({ Loader }) =>
    [Loader.ongoingInwardingTask, Loader.ongoingTask].find((task) => task?.task_id === params.taskId),
  );
  // Once found, the task stays on screen although the state forgets it.
  const [task, setTask] = useState(known);
  if (known && known !== task) setTask(known);

  const [isReady, setIsReady] = useState(false);
  const [isLeaving, setIsLeaving] = useState(false);
  useTimeout(() => setIsReady(true), delay);

  const goHome = useCallback(() => {
    setIsLeaving(true);
    dispatch(getTasksInProgress(tid));
    resetNavigation(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR);
    return true;
  }, [dispatch, tid]);
  useHardwareBackHandler(goHome);

  return { title: params.title ?? '', task, isReady, isLeaving, goHome };
}
