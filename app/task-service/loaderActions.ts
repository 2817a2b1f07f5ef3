import { ActionTypes } from '@/core/store/actionTypes';
import type { LoaderAction, QuantityConfirmation } from './loaderReducer';
import type { LoaderTask, ScannedPutAwayItem, TaskLocation } from './tasks/taskTypes';
import type { JobType } from './tasks/taskVocabulary';

/** What the loader flows do to their state. */

// Put-away

export const createScannedItems = (scannedItemData: ScannedPutAwayItem[]): LoaderAction => ({
  type: ActionTypes.CREATE_SCANNED_ITEMS,
  payload: { scannedItemData },
});

export const addScannedItems = (scannedItemData: ScannedPutAwayItem[]): LoaderAction => ({
  type: ActionTypes.ADD_SCANNED_ITEMS,
  payload: { scannedItemData },
});

export const removeScannedItem = (sku_id: string): LoaderAction => ({
  type: ActionTypes.REMOVE_SCANNED_ITEM,
  payload: { sku_id },
});

export const addPlacedItems = (placedItemData: ScannedPutAwayItem): LoaderAction => ({
  type: ActionTypes.ADD_PLACED_ITEMS,
  payload: { placedItemData },
});

export const addSkippedItems = (skippedItemData: ScannedPutAwayItem): LoaderAction => ({
  type: ActionTypes.ADD_SKIPPED_ITEMS,
  payload: { skippedItemData },
});

export const addSafetyStockItem = (safetyStockItemData: ScannedPutAwayItem): LoaderAction => ({
  type: ActionTypes.ADD_SAFETY_STOCK_ITEMS,
  payload: { safetyStockItemData },
});

export const setQuantityConfirmationValues = (
  primaryItem: ScannedPutAwayItem,
  newLocationItems: ScannedPutAwayItem[],
  safetyStockItems?: QuantityConfirmation['safetyStockItems'],
  damagedItems?: QuantityConfirmation['damagedItems'],
): LoaderAction => ({
  type: ActionTypes.SET_VALUES_BY_QTY_CONFIRMATION,
  payload: { primaryItem, newLocationItems, safetyStockItems, damagedItems },
});

export const setLoaderInitialPrimaryLocation = (
  initialPrimaryLocation: TaskLocation | null,
): LoaderAction => ({
  type: ActionTypes.SET_LOADER_INITIAL_PRIMARY_LOCATION,
  payload: { initialPrimaryLocation },
});

export const clearLoaderState = (): LoaderAction => ({ type: ActionTypes.CLEAR_LOADER_STATE });

// Tasks of the open job

export const setTasksFetchInProgressLoader = (tasksFetchProgressLoader: boolean): LoaderAction => ({
  type: ActionTypes.SET_TASKS_FETCH_IN_PROGRESS_LOADER,
  payload: { tasksFetchProgressLoader },
});

export const addLoaderTasksItems = (tasks: LoaderTask[]): LoaderAction => ({
  type: ActionTypes.ADD_TASKS,
  payload: { tasks },
});

export const removeLoaderTasksItem = (taskId: string): LoaderAction => ({
  type: ActionTypes.REMOVE_TASK,
  payload: { taskId },
});

export const addLoaderOngoingItem = (ongoingTask: LoaderTask): LoaderAction => ({
  type: ActionTypes.ADD_ONGOING_TASK,
  payload: { ongoingTask },
});

export const raiseOngoingTaskVersion = (version: number): LoaderAction => ({
  type: ActionTypes.RAISE_ONGOING_TASK_VERSION,
  payload: { version },
});

export const addLoaderOngoingItemByTaskId = (taskId: string): LoaderAction => ({
  type: ActionTypes.ADD_ONGOING_TASK_BY_TASKID,
  payload: { taskId },
});

export const addInwardingTasks = (tasks: LoaderTask[], jobType: JobType): LoaderAction => ({
  type: ActionTypes.ADD_INWARDING_TASKS,
  payload: { tasks, jobType },
});

/** A task of the open job whose QC has just been accepted. */
export const addCheckedInwardingTask = (task: LoaderTask, jobType: JobType): LoaderAction => ({
  type: ActionTypes.ADD_CHECKED_INWARDING_TASK,
  payload: { task, jobType },
});

export const addInwardingOngoingTask = (ongoingInwardingTask: LoaderTask): LoaderAction => ({
  type: ActionTypes.ADD_INWARDING_ONGOING_TASK,
  payload: { ongoingInwardingTask },
});

export const clearInwardingState = (): LoaderAction => ({ type: ActionTypes.CLEAR_LOADER_INWARDING_STATE });

export const clearOngoingInwardingTask = (): LoaderAction => ({
  type: ActionTypes.CLEAR_ONGOING_INWARDING_TASK,
});

// The worker

/** The task that the service reports as in progress for the worker, if any. */
export const addAllLoaderOngoingTask = (task?: LoaderTask | null): LoaderAction => ({
  type: ActionTypes.ADD_ALL_ONGOING_TASK,
  payload: { allOngoingTasks: task ? [task] : [] },
});

export const updateUserImpressionsCount = (): LoaderAction => ({
  type: ActionTypes.SET_USER_IMPRESSIONS_COUNT,
});
