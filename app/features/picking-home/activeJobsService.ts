import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import {
  getCurrentRouteName,
  nestedNavigateScreen,
  popNavigation,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { countLogouts } from '@/core/network/transport';
import type { LoggedInUser } from '@/core/session/authTypes';
import { type AppDispatch, type AppThunk, type RootState, store } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { isRoleManager, isRolePicker } from '@/core/utils/commonUtils';
import { REPLENISHMENT_SCREENS } from '@/features/replenishment/constants';
import { getTrimReplenishmentTaskId } from '@/features/replenishment/replenishmentRules';
import { ReplenishmentFlowSliceAction } from '@/features/replenishment/replenishmentSlice';
import type { ReplenishmentTask } from '@/features/replenishment/types';
import { localTaskNotification } from '@/navigation/notifications/localNotifications';
import { LRUCache } from '@/navigation/notifications/notificationFilter';
import { INotificationTypes, NOTIFICATION_ID } from '@/navigation/notifications/notificationTypes';
import { checkA2CFlow, checkA2CReplenishmentFlow, mergeActiveJobs } from './jobGroupRules';
import { isNewJob } from './orderJobRules';
import { openActiveOrder } from './orderRouting';
import { activeJobsAnswers } from './pickerRequest';
import { type ActiveJobsAnswer, GetInProgressPickingTasks } from './pickerService';
import { PickingFlowSliceAction } from './pickingSlice';
import { PICKING_TEXTS } from './texts';
import type { PickerOrderJob } from './types';

/** The open task stays the one in hand, whatever else comes to wait before it. */
function taskInHand(tasks: readonly ReplenishmentTask[]) {
  const heldId = store.getState().Replenishment.ongoingTask?.task_id;
  const held = tasks.find(({ task_id }) => task_id === heldId);
  return held ?? (REPLENISHMENT_SCREENS.includes(getCurrentRouteName()) ? undefined : tasks[0]);
}

/** Stores one answer of active jobs. Without a list of orders it says nothing about their saved progress. */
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

/** Orders and tasks that have opened by themselves, each with its login. */
const openedBefore = new Set<string>();

/**
 * Tells whether an order or a task may open by itself, and takes note that it did. The state knows only the last
 * one opened, so that of two in hand each would open again on the way back from the other.
 */
function isFirstOpening(id: string, last: string | null) {
  const keyOf = (opened: string) => `${countLogouts()} ${opened}`;
  if (last) openedBefore.add(keyOf(last));
  if (openedBefore.has(keyOf(id))) return false;
  openedBefore.add(keyOf(id));
  return true;
}

/** Opens an order that the server assigned to the picker; once, however many answers name it. */
function openAssignedOrder(orderJobId: string, isToBeShown: boolean) {
  if (!isFirstOpening(orderJobId, store.getState().Picking.acknowledgedOrderJobId)) return;
  store.dispatch(PickingFlowSliceAction.addAcknowledgedOrderJobId(orderJobId));
  if (isToBeShown) store.dispatch(openActiveOrder(orderJobId));
}

function openReplenishmentTask(taskId: string, tasks: readonly ReplenishmentTask[]) {
  const screen = ScreenNames.REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN;
  const task = tasks.find(({ task_id }) => task_id === taskId);
  if (!task) return;
  if (!isFirstOpening(taskId, store.getState().Replenishment.acknowledgedTaskId)) return;
  store.dispatch(ReplenishmentFlowSliceAction.addTask(task));
  store.dispatch(ReplenishmentFlowSliceAction.addAcknowledgedTaskId(taskId));
  nestedNavigateScreen(ScreenNames.PICKER_NAVIGATOR, screen, { taskId: getTrimReplenishmentTaskId(taskId) });
}

/**
 * In some stores the one thing that is waiting for the picker opens by itself. What counts as opened before is
 * what was known when the jobs were asked for.
 */
function openByItself(before: RootState, tasks: readonly ReplenishmentTask[], mayRedirect: boolean) {
  const { updatedUserInfo, storeStatus, acknowledgedOrderJobId } = before.Picking;
  const { activeJobs } = store.getState().Picking;
  const orderJobId = checkA2CFlow(updatedUserInfo, storeStatus, acknowledgedOrderJobId, activeJobs);
  if (orderJobId) {
    openAssignedOrder(orderJobId, mayRedirect);
    return;
  }
  const { acknowledgedTaskId } = before.Replenishment;
  const taskId = checkA2CReplenishmentFlow(updatedUserInfo, acknowledgedTaskId, tasks);
  if (taskId && mayRedirect) openReplenishmentTask(taskId, tasks);
}

/** The logged-in user with the status that came with the answer. */
const withStatus = (user: LoggedInUser | null, answer: ActiveJobsAnswer): LoggedInUser | null =>
  user && { ...user, status: answer.user_info?.status };

const recordFetch = (eventName: string, errorMessage?: string) => recordNREvent({ eventName, errorMessage });

/** The login for which jobs have arrived. */
let loadedLogin: number | undefined;

interface FetchOptions {
  redirectToOrderScreen?: boolean;
  /** The worker asked for it, so a failure is told. */
  isPressed?: boolean;
  /** Gets the orders as they are stored. */
  onSuccess?: (orders: PickerOrderJob[]) => void;
}

/** Fetches the active jobs for a screen. The promise settles when all is done, and never rejects. */
export const fetchActiveJobs =
  ({
    redirectToOrderScreen = false,
    isPressed = false,
    onSuccess,
  }: FetchOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = getState();
    const screen = getCurrentRouteName();
    const isNewest = activeJobsAnswers.begin();
    // Later fetches refresh what is already there: they show neither a loading state nor a toast.
    const isPoll = loadedLogin === countLogouts();
    if (!isPoll) dispatch(PickingFlowSliceAction.setActiveJobsLoading(true));
    try {
      const answer = await GetInProgressPickingTasks(dispatch, isPoll);
      if (!answer) return;
      if (!isNewest()) {
        onSuccess?.(getState().Picking.activeJobs);
        return;
      }
      const tasks = answer.data ?? [];
      updateJobsData(dispatch, answer.picking_jobs, withStatus(before.Auth.user, answer), tasks);
      loadedLogin = countLogouts();
      const orders = getState().Picking.activeJobs;
      onSuccess?.(orders);
      // Whoever has moved on to another screen is not called back from there; the next visit opens the order.
      const isScreenLeft = getCurrentRouteName() !== screen;
      if (!redirectToOrderScreen || !isScreenLeft) openByItself(before, tasks, redirectToOrderScreen);
      sendNotificationForNewOrder(before.Picking.updatedUserInfo, orders);
      recordFetch(NR_EVENT_NAMES.GET_ACTIVE_JOBS_V2_SUCCESS);
    } catch (error) {
      recordFetch(NR_EVENT_NAMES.GET_ACTIVE_JOBS_V2_FAILURE, String(error));
      if (isPressed) BottomSnackBar(ERROR_TEXTS.SOMETHING_WENT_WRONG);
    } finally {
      dispatch(PickingFlowSliceAction.setActiveJobsLoading(false));
    }
  };

/** The same from outside the screens, after a push message. */
export const addPickerJobs =
  ({ redirectToOrderScreen = false }: Pick<FetchOptions, 'redirectToOrderScreen'>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const before = getState();
    if (!before.Auth.tid) return;
    const isNewest = activeJobsAnswers.begin();
    // A failure needs no word here: the home's next poll asks again.
    const answer = await GetInProgressPickingTasks(dispatch, true).catch(() => null);
    if (!answer || !isNewest()) return;
    const user = withStatus(before.Auth.user, answer);
    updateJobsData(dispatch, answer.picking_jobs, user, answer.data ?? []);
    if (!redirectToOrderScreen) return;
    const { storeStatus, acknowledgedOrderJobId } = before.Picking;
    const orders = getState().Picking.activeJobs;
    const orderJobId = checkA2CFlow(user, storeStatus, acknowledgedOrderJobId, orders);
    if (orderJobId) openAssignedOrder(orderJobId, true);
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
