import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { navigateScreen, nestedNavigateScreen } from '@/core/navigation/navigationService';
import { openAfter } from '@/core/navigation/openWhenKnown';
import { ScreenNames } from '@/core/navigation/screenNames';
import { isRolePicker } from '@/core/session/userRules';
import type { AppThunk } from '@/core/store/store';
import { OrderDataState, type OrderJobGroup } from '@/orders/types';
import { getTrimReplenishmentTaskId } from '@/task-service/tasks/taskRules';
import { fetchActiveJobs } from '../activeJobsService';
import { checkA2CFlow } from '../jobGroupRules';
import { openActiveOrder } from '../openOrder';
import { addAckOrderJobId } from '../usePickingViewModel';

const { PICKER_NAVIGATOR, REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN, SALES_RETURN_HOME_SCREEN } = ScreenNames;

/** Opens the replenishment task in hand, if there is one. It need not be the group's first. */
const openTaskInHand = (): AppThunk<void> => (_dispatch, getState) => {
  const { ongoingTask } = getState().Replenishment;
  if (!ongoingTask) return;
  nestedNavigateScreen(PICKER_NAVIGATOR, REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN, {
    taskId: getTrimReplenishmentTaskId(ongoingTask.task_id),
  });
};

const openReplenishment =
  (group: OrderJobGroup): AppThunk<void> =>
  (dispatch, getState) => {
    createScreenEvents(ScreenNamesForInstrumentation.REPLENISHMENT_HOME_SCREEN, group.taskId ?? '').logClick(
      ObjectNames.REPLENISHMENT_TASKS_VIEW,
      group,
    );
    const { Picking, Replenishment } = getState();
    if (!isRolePicker(Picking.updatedUserInfo)) return;
    if (Replenishment.ongoingTask) dispatch(openTaskInHand());
    // Which task follows a finished one, only the next answer tells.
    else openAfter(dispatch(fetchActiveJobs({ reason: 'refresh' })), () => dispatch(openTaskInHand()));
  };

/** Opens what the tile of a group stands for. */
export const openJobGroup =
  (group: OrderJobGroup): AppThunk<void> =>
  (dispatch, getState) => {
    const { updatedUserInfo, storeStatus, acknowledgedOrderJobId, activeJobs } = getState().Picking;
    const assignedId = checkA2CFlow(updatedUserInfo, storeStatus, acknowledgedOrderJobId, activeJobs);
    if (group.jobState === OrderDataState.REPLENISHMENT_TASK) {
      dispatch(openReplenishment(group));
    } else if (group.jobState === OrderDataState.PICKING && assignedId) {
      addAckOrderJobId(assignedId);
      dispatch(openActiveOrder(assignedId));
    } else if (group.jobState === OrderDataState.SALES_RETURN) {
      nestedNavigateScreen(PICKER_NAVIGATOR, SALES_RETURN_HOME_SCREEN);
    } else {
      navigateScreen(ScreenNames.ORDER_LISTING_SCREEN, { jobGroup: group });
    }
  };
