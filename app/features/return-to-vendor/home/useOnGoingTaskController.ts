import { recordGTMEvent } from '@/core/logging/analyticsEvents';
import {
  EventNames,
  Keys,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { navigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { INSTRUMENTATION } from '../analytics';
import { RTVSliceAction } from '../rtvSlice';
import type { RTVTask } from '../types';
import { useRTVViewModel } from '../useRTVViewModel';

export function useOnGoingTaskController() {
  const { dispatch } = useRTVViewModel();
  const onRedirectToResumeTask = (task: RTVTask) => {
    recordGTMEvent({
      [Keys.SCREEN_NAME]: Screens.RTV_HOME_SCREEEN,
      [Keys.EVENT]: EventNames.CLICK,
      [Keys.OBJECT_NAME]: ObjectNames['RESUME-TASK'],
      [Keys.CONTEXT]: INSTRUMENTATION.RESUME_TASK,
      [Keys.OBJECT_VALUE]: task,
    });
    dispatch(RTVSliceAction.addOnGoingTask(task));
    const screen = ScreenNames.RTV_INPUT_SCREEN;
    navigateScreen(screen, { screen, isCameViaHomeScreen: true });
  };
  return { onRedirectToResumeTask };
}
