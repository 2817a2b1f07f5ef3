import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { navigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { INSTRUMENTATION } from '../analytics';
import { RTVSliceAction } from '../rtvSlice';
import type { RTVTask } from '../types';
import { useRTVViewModel } from '../useRTVViewModel';

export function useOnGoingTaskController() {
  const { dispatch } = useRTVViewModel();
  const onRedirectToResumeTask = (task: RTVTask) => {
    createScreenEvents(Screens.RTV_HOME_SCREEEN, INSTRUMENTATION.RESUME_TASK).logClick(
      ObjectNames['RESUME-TASK'],
      task,
    );
    dispatch(RTVSliceAction.addOnGoingTask(task));
    const screen = ScreenNames.RTV_INPUT_SCREEN;
    navigateScreen(screen, { screen, isCameViaHomeScreen: true });
  };
  return { onRedirectToResumeTask };
}
