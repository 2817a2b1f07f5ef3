import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import {
  navigate,
  replaceCurrentScreen,
  useNavigationWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { useLeaveWhen } from '@/core/navigation/screenFocus';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { isPartiallyCompletedReplenishmentTask } from '../replenishmentRules';
import { useReplenishmentViewModel } from '../useReplenishmentViewModel';

export function useTaskStartScreenController() {
  const { taskId } = useRouteWrapper<typeof ScreenNames.REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN>().params;
  const navigation = useNavigationWrapper();
  const { replenishmentTask } = useReplenishmentViewModel();

  // The task can be over before it is begun.
  useLeaveWhen(!replenishmentTask, useClose());

  return {
    taskId,
    navigateToNextScreen() {
      // The second of two quick presses comes when this screen is left already.
      if (!navigation.isFocused()) return;
      if (isPartiallyCompletedReplenishmentTask(replenishmentTask)) {
        navigate(ScreenNames.REPLENISHMENT_SCREEN_5_DESTINATION_LOCATION_SCAN_SCREEN, { isCompleted: true });
      } else {
        replaceCurrentScreen(ScreenNames.REPLENISHMENT_SCREEN_2_ITEM_SCANNING_SCREEN);
      }
      createScreenEvents(ScreenNamesForInstrumentation.REPLENISHMENT, taskId).logClick(
        ObjectNames.START_REPLENISHMENT,
      );
    },
  };
}
