import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import {
  getCurrentRouteName,
  nestedNavigateScreen,
  popNavigation,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import type { RequestOutcome } from '@/core/requests/deliverAnswer';
import type { FetchReason } from '@/core/requests/useFetchOnFocus';
import type { LoggedInUser } from '@/core/session/authTypes';
import { isRoleManager, isRolePicker } from '@/core/session/userRules';
import { type AppDispatch, type AppThunk, type RootState, store } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { ReplenishmentFlowSliceAction } from '@/features/replenishment/replenishmentSlice';
import { EReplenishmentTaskState, type ReplenishmentTask } from '@/features/replenishment/types';
import { localTaskNotification } from '@/navigation/notifications/localNotifications';
import { LRUCache } from '@/navigation/notifications/notificationFilter';
import { INotificationTypes, NOTIFICATION_ID } from '@/navigation/notifications/notificationTypes';
import { activeJobsAnswers } from '@/orders/pickerRequest';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import { PICKING_TEXTS } from '@/orders/texts';
import { OrderDataState, type PickerOrderJob } from '@/orders/types';
import { getTrimReplenishmentTaskId } from '@/task-service/tasks/taskRules';
import { isNewJob } from './homeRules';
import { checkA2CFlow, checkA2CReplenishmentFlow, mergeActiveJobs } from './jobGroupRules';
import { openActiveOrder } from './openOrder';
import { PickerHomeAction } from './pickerHomeSlice';
import { type ActiveJobsAnswer, GetInProgressPickingTasks, JobsRefusal } from './pickerService';

/**
 * The replenishment task to work on. The one in hand stays as long as it is listed, even if another now comes
 * first. While a replenishment screen is open, no other takes its place.
 */
function taskInHand(tasks: readonly ReplenishmentTask[]) {
  const heldId = store.getState().Replenishment.ongoingTask?.task_id;
  const held = tasks.find(({ task_id }) => task_id === heldId);
  return held ?? (REPLENISHMENT_SCREENS.includes(getCurrentRouteName()) ? undefined : tasks[0]);
}

/** Stores one answer of active jobs. If it has no list of orders, their saved progress stays. */
export function updateJobsData(
  dispatch: AppDispatch,
  orders: readonly PickerOrderJob[] | null | undefined,
  user: LoggedInUser | null,
  tasks: readonly ReplenishmentTask[],
) {
  const merged = mergeActiveJobs(store.getState().Picking, orders, isRoleManager(user), tasks);
  dispatch(PickingFlowSliceAction.addActiveJobs(merged.activeJobs));
  dispatch(PickingFlowSliceAction.addUpdatedUserInfo(user));
  dispatch(PickingFlowSliceAction.updateOnGoingJobs(merged.ongoingJobs));
  const task = taskInHand(tasks);
  if (task) dispatch(ReplenishmentFlowSliceAction.addTask(task));
}

/** Announces the first new order, unless that was done before. */
export function sendNotificationForNewOrder(
  userInfo: Pick<LoggedInUser, 'role'> | null,
  orders: readonly PickerOrderJob[],
) {
  const order = isRolePicker(userInfo) ? orders.find(isNewJob) : undefined;
  if (!order || LRUCache.supressNotification(order.orderJobId, true)) return false;
  localTaskNotification(
    NOTIFICATION_ID,
    PICKING_TEXTS.NEW_ORDER,
    PICKING_TEXTS.PLEASE_CHECK_APP_FOR_NEW_ORDER,
    INotificationTypes.NEW_ORDER_RECEIVED,
  );
  return true;
}

/**
 * Whether the order or task `id` was put aside for the one that is in hand now and isn't finished. Then it
 * must not open by itself. Otherwise the two would take turns: the worker leaves one, and the other opens.
 */
const isInterrupted = (id: string, interruptedId: string | null, isLastInHand: boolean) =>
  id === interruptedId && isLastInHand;

/** The order that the server assigned to the picker and that is due to open. */
function findAssignedOrder(user: LoggedInUser | null, before: RootState['Picking']) {
  const { activeJobs, acknowledgedOrderJobId, previousAcknowledgedOrderJobId } = store.getState().Picking;
  const id = checkA2CFlow(user, before.storeStatus, before.acknowledgedOrderJobId, activeJobs);
  const isLastInHand = activeJobs.some(
    ({ orderJobId, state }) => orderJobId === acknowledgedOrderJobId && state === OrderDataState.PICKING,
  );
  return id && !isInterrupted(id, previousAcknowledgedOrderJobId, isLastInHand) ? id : null;
}

/** Opens an assigned order; once, however many answers name it. */
function openAssignedOrder(orderJobId: string) {
  if (orderJobId === store.getState().Picking.acknowledgedOrderJobId) return;
  store.dispatch(PickerHomeAction.addAcknowledgedOrderJobId(orderJobId));
  store.dispatch(openActiveOrder(orderJobId));
}

/**
 * Opens an order that the worker has chosen. If it is the one that would open by itself, it counts as opened,
 * so that it doesn't open a second time.
 */
export const openChosenOrder =
  (orderJobId: string): AppThunk<void> =>
  (dispatch, getState) => {
    const { updatedUserInfo, storeStatus, acknowledgedOrderJobId, activeJobs } = getState().Picking;
    if (orderJobId === checkA2CFlow(updatedUserInfo, storeStatus, acknowledgedOrderJobId, activeJobs))
      dispatch(PickerHomeAction.addAcknowledgedOrderJobId(orderJobId));
    dispatch(openActiveOrder(orderJobId));
  };

function openReplenishmentTask(taskId: string, tasks: readonly ReplenishmentTask[]) {
  const { acknowledgedTaskId, previousAcknowledgedTaskId, ongoingTask } = store.getState().Replenishment;
  const task = tasks.find(({ task_id }) => task_id === taskId);
  if (!task || taskId === acknowledgedTaskId) return;
  // Only one task's progress is kept, so a task that was begun has to end first.
  const isBegun = ongoingTask !== null && ongoingTask.userActions.state !== EReplenishmentTaskState.PENDING;
  if (isBegun && ongoingTask.task_id !== taskId) return;
  const isLastInHand = tasks.some(({ task_id }) => task_id === acknowledgedTaskId);
  if (isInterrupted(taskId, previousAcknowledgedTaskId, isLastInHand)) return;
  store.dispatch(ReplenishmentFlowSliceAction.addTask(task));
  store.dispatch(ReplenishmentFlowSliceAction.addAcknowledgedTaskId(taskId));
  nestedNavigateScreen(ScreenNames.PICKER_NAVIGATOR, ScreenNames.REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN, {
    taskId: getTrimReplenishmentTaskId(taskId),
  });
}

/**
 * Opens the one thing that is waiting for the picker: an order, in stores that assign orders by themselves,
 * or else a replenishment task. `before` is the state when the jobs were asked for: it tells what had been
 * opened by then.
 */
function openByItself(before: RootState, tasks: readonly ReplenishmentTask[]) {
  const { updatedUserInfo } = before.Picking;
  const orderJobId = findAssignedOrder(updatedUserInfo, before.Picking);
  if (orderJobId) {
    openAssignedOrder(orderJobId);
    return;
  }
  const { acknowledgedTaskId } = before.Replenishment;
  const taskId = checkA2CReplenishmentFlow(updatedUserInfo, acknowledgedTaskId, tasks);
  if (taskId) openReplenishmentTask(taskId, tasks);
}

/** Stores the orders and tasks of an answer, and the status of the worker for whom it was fetched. */
const storeAnswer = ({ picking_jobs, data, user_info }: ActiveJobsAnswer, { Auth: { user } }: RootState) =>
  updateJobsData(store.dispatch, picking_jobs, user && { ...user, status: user_info?.status }, data ?? []);

/** Ends a fetch that brought no jobs. Gives null after a failure, so that the screen keeps asking. */
function endWithoutJobs(error: unknown, reason: FetchReason): RequestOutcome {
  recordNREvent({ eventName: NR_EVENT_NAMES.GET_ACTIVE_JOBS_V2_FAILURE, errorMessage: String(error) });
  const refusal = error instanceof JobsRefusal ? error : undefined;
  // `GetInProgressPickingTasks` has shown the server's own words already.
  if (reason === 'refresh' && !refusal?.words) BottomSnackBar(ERROR_TEXTS.SOMETHING_WENT_WRONG);
  return refusal && !refusal.isFailure ? false : null;
}

interface FetchOptions {
  /**
   * Decides what a failure shows: after a poll nothing, after a visit the server's message, after a refresh
   * at least a general one.
   */
  reason?: FetchReason;
  /** Whether the one order or task that waits for the picker may open by itself. */
  redirectToOrderScreen?: boolean;
  /** Asked when the answer has come. If the worker has left by then, the answer opens nothing. */
  isInFront?: () => boolean;
  /** Called once these orders, or newer ones, are stored. */
  onSuccess?: () => void;
}

/** Fetches the active jobs for a screen. The promise settles when all is done, and never rejects. */
export const fetchActiveJobs =
  ({
    reason = 'visit',
    redirectToOrderScreen = false,
    isInFront = () => true,
    onSuccess,
  }: FetchOptions = {}): AppThunk<Promise<RequestOutcome>> =>
  async (dispatch, getState) => {
    const before = getState();
    const isNewest = activeJobsAnswers.begin();
    const isPoll = reason === 'poll';
    if (!isPoll) dispatch(PickerHomeAction.setActiveJobsLoading(true));
    try {
      const answer = await GetInProgressPickingTasks(dispatch, isPoll);
      // The login is over, or this version of the app is no longer served.
      if (!answer) return false;
      if (!isNewest()) {
        // What is stored is newer: a later answer came first, or an order was changed meanwhile.
        onSuccess?.();
        return answer;
      }
      storeAnswer(answer, before);
      onSuccess?.();
      if (redirectToOrderScreen && isInFront()) openByItself(before, answer.data ?? []);
      sendNotificationForNewOrder(before.Picking.updatedUserInfo, getState().Picking.activeJobs);
      recordNREvent({ eventName: NR_EVENT_NAMES.GET_ACTIVE_JOBS_V2_SUCCESS });
      return answer;
    } catch (error) {
      return endWithoutJobs(error, reason);
    } finally {
      if (!isPoll) dispatch(PickerHomeAction.setActiveJobsLoading(false));
    }
  };

/** As `fetchActiveJobs`, but from outside the screens, such as after a push message. */
export const addPickerJobs =
  ({ redirectToOrderScreen = false }: Pick<FetchOptions, 'redirectToOrderScreen'>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = getState();
    if (!before.Auth.tid) return;
    const isNewest = activeJobsAnswers.begin();
    // A failure needs no word here: the home's next poll asks again.
    const answer = await GetInProgressPickingTasks(dispatch, true).catch(() => null);
    if (!answer || !isNewest()) return;
    storeAnswer(answer, before);
    if (!redirectToOrderScreen) return;
    const orderJobId = findAssignedOrder(before.Auth.user, before.Picking);
    if (orderJobId) openAssignedOrder(orderJobId);
  };

export const fetchPickingJobsOnNative = ({ redirectToOrderScreen = false }) =>
  store.dispatch(addPickerJobs({ redirectToOrderScreen }));

/** Screens that a picker leaves for a new order. */
export const NON_P0_PICKING_SCREENS: readonly string[] = [
  ScreenNames.GIG_PERFORMANCE_SCREEN,
  ScreenNames.GIG_INCENTIVE_SCREEN,
];

export function navigateToPickingHomescreenOnNewOrder() {
  if (NON_P0_PICKING_SCREENS.includes(getCurrentRouteName())) popNavigation(1);
}

/** The screens of a replenishment, in their order. */
export const REPLENISHMENT_SCREENS: readonly string[] = [
  ScreenNames.REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN,
  ScreenNames.REPLENISHMENT_SCREEN_2_ITEM_SCANNING_SCREEN,
  ScreenNames.REPLENISHMENT_SCREEN_3_ENTER_MANUAL_BARCODE_SCREEN,
  ScreenNames.REPLENISHMENT_SCREEN_4_INPUT_SCREEN,
  ScreenNames.REPLENISHMENT_SCREEN_5_DESTINATION_LOCATION_SCAN_SCREEN,
];
