import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { navigateScreen, nestedNavigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { isRolePicker } from '@/core/session/userRules';
import type { AppThunk } from '@/core/store/store';
import { OrderDataState, type OrderJobGroup } from '@/orders/types';
import { getTrimReplenishmentTaskId } from '@/task-service/tasks/taskRules';
import { checkA2CFlow } from '../jobGroupRules';
import { openActiveOrder } from '../openOrder';
import { addAckOrderJobId } from '../usePickingViewModel';

const { PICKER_NAVIGATOR, REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN, SALES_RETURN_HOME_SCREEN } = ScreenNames;

/** Opens the task in hand, which need not be the group's first. */
function openReplenishment(taskInHand: string | undefined, group: OrderJobGroup, isPicker: boolean) {
  const { taskId = '' } = group;
  if (isPicker) {
    nestedNavigateScreen(PICKER_NAVIGATOR, REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN, {
      taskId: getTrimReplenishmentTaskId(taskInHand ?? taskId),
    });
  }
  createScreenEvents(ScreenNamesForInstrumentation.REPLENISHMENT_HOME_SCREEN, taskId).logClick(
    ObjectNames.REPLENISHMENT_TASKS_VIEW,
    group,
  );
}

/** Opens what the worker sees of a group: its one waiting order, its task, or the list of its orders. */
export const openJobGroup =
  (group: OrderJobGroup): AppThunk<void> =>
  (dispatch, getState) => {
    const { updatedUserInfo, storeStatus, acknowledgedOrderJobId, activeJobs } = getState().Picking;
    const assignedId = checkA2CFlow(updatedUserInfo, storeStatus, acknowledgedOrderJobId, activeJobs);
    if (group.jobState === OrderDataState.REPLENISHMENT_TASK) {
      const { ongoingTask } = getState().Replenishment;
      openReplenishment(ongoingTask?.task_id, group, isRolePicker(updatedUserInfo));
    } else if (group.jobState === OrderDataState.PICKING && assignedId) {
      addAckOrderJobId(assignedId);
      dispatch(openActiveOrder(assignedId));
    } else if (group.jobState === OrderDataState.SALES_RETURN) {
      nestedNavigateScreen(PICKER_NAVIGATOR, SALES_RETURN_HOME_SCREEN);
    } else {
      navigateScreen(ScreenNames.ORDER_LISTING_SCREEN, { jobGroup: group });
    }
  };
