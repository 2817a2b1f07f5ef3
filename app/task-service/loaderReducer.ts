import { ActionTypes } from '@/core/store/actionTypes';
import type { StoreFloorConfig } from '@/core/utils/floorUtils';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import { sortItemsBasedOnRank, sortTasks } from './tasks/sortRules';
import {
  addToLocation,
  calculateTotalUnitsForLocationInwarding,
  computeAndUpdateOngoingTask,
  validateSingleTaskEntity,
  validateTaskEntity,
  withoutEmptyImages,
} from './tasks/taskRules';
import type { LoaderTask, ScannedPutAwayItem, TaskLocation } from './tasks/taskTypes';
import { JobType, TaskState } from './tasks/taskVocabulary';

export interface LoaderState {
  /** Put-away tasks of the open job that nobody works on here. */
  tasks: LoaderTask[];
  tasksFetchProgressLoader: boolean;
  /** The put-away being worked on. */
  ongoingTask: LoaderTask | null;
  /** Its items still to place, by the rank of their bins. */
  scannedItems: ScannedPutAwayItem[];
  placedItems: ScannedPutAwayItem[];
  /** Skipped, or reported damaged or missing. */
  skippedItems: ScannedPutAwayItem[];
  safetyStockItems: ScannedPutAwayItem[];
  impressionsCount: number;
  isInwardingDetailsEditable?: boolean;
  qcEditThresholdvalue: number;
  /** Milliseconds. */
  inactivityThreshold: number;
  /** Milliseconds. */
  unassignTaskPopupGoToHomeCTADelay: number;
  /** The store whose pod configuration is in force. */
  persistedStoreId: string | null;
  enabledForPutawayLocationOverride: boolean;
  putAwayDefaultCapacity: number | null;
  disableReportItemInPutaway: boolean;
  /** New tasks of the open inwarding, item-QC or GRN job. */
  inwardingTasks: LoaderTask[];
  /** Those that somebody else has begun. */
  startedInwardingTasks: LoaderTask[];
  /** The task of such a job being worked on. */
  ongoingInwardingTask: LoaderTask | null;
  completedInwardingTasks: LoaderTask[];
  totalInwardingTaskUnits: string;
  totalInwardingCompletedTaskUnits: string;
  /** The one task that the service reports as in progress for the user, if any. */
  allOngoingTasks: LoaderTask[];
  /** The bin that the service suggested, while the user maps another. */
  ongoingPutAwayInitialPrimaryLocation: TaskLocation | null;
  /** For a GRN job the completed tasks without returned units. */
  acceptedInwardingTasks: LoaderTask[];
  storeFloorConfig: StoreFloorConfig;
}

// What holds for a pod whose configuration lacks the key.
export const DEFAULT_EDITABLE_FLAG_QC = true;
export const DEFAULT_MRP_THRESHOLD_FLAG = 200;
export const DEAFULT_INACTIVITY_THRESHOLD = 10000;
export const DEFAULT_BIN_CAPACITY = 200;
export const ENABLED_FOR_PUTAWAY_LOCATION_OVERRIDE = false;
export const DEAFULT_DISABLE_REPORT_PUTAWAY = true;
export const DEFAULT_STORE_FLOOR_CONFIG: StoreFloorConfig = { multi_floor: false };

export const loaderInitState: LoaderState = {
  tasks: [],
  tasksFetchProgressLoader: false,
  ongoingTask: null,
  scannedItems: [],
  placedItems: [],
  skippedItems: [],
  safetyStockItems: [],
  impressionsCount: 0,
  isInwardingDetailsEditable: DEFAULT_EDITABLE_FLAG_QC,
  qcEditThresholdvalue: DEFAULT_MRP_THRESHOLD_FLAG,
  inactivityThreshold: DEAFULT_INACTIVITY_THRESHOLD,
  unassignTaskPopupGoToHomeCTADelay: 0,
  persistedStoreId: null,
  enabledForPutawayLocationOverride: ENABLED_FOR_PUTAWAY_LOCATION_OVERRIDE,
  putAwayDefaultCapacity: DEFAULT_BIN_CAPACITY,
  disableReportItemInPutaway: DEAFULT_DISABLE_REPORT_PUTAWAY,
  inwardingTasks: [],
  startedInwardingTasks: [],
  ongoingInwardingTask: null,
  completedInwardingTasks: [],
  totalInwardingTaskUnits: '',
  totalInwardingCompletedTaskUnits: '',
  allOngoingTasks: [],
  ongoingPutAwayInitialPrimaryLocation: null,
  acceptedInwardingTasks: [],
  storeFloorConfig: DEFAULT_STORE_FLOOR_CONFIG,
};

type LoaderConfig = Pick<
  LoaderState,
  | 'isInwardingDetailsEditable'
  | 'qcEditThresholdvalue'
  | 'unassignTaskPopupGoToHomeCTADelay'
  | 'persistedStoreId'
  | 'enabledForPutawayLocationOverride'
  | 'putAwayDefaultCapacity'
  | 'disableReportItemInPutaway'
  | 'storeFloorConfig'
>;

/** One confirmed quantity of a put-away, and where its units went. */
export interface QuantityConfirmation {
  primaryItem: ScannedPutAwayItem;
  newLocationItems: ScannedPutAwayItem[];
  safetyStockItems?: ScannedPutAwayItem;
  damagedItems?: ScannedPutAwayItem;
}

export type LoaderAction =
  | {
      type:
        | typeof ActionTypes.CLEAR_ALL
        | typeof ActionTypes.CLEAR_LOADER_STATE
        | typeof ActionTypes.CLEAR_LOADER_INWARDING_STATE
        | typeof ActionTypes.CLEAR_ONGOING_INWARDING_TASK
        | typeof ActionTypes.SET_USER_IMPRESSIONS_COUNT;
    }
  | {
      type: typeof ActionTypes.CREATE_SCANNED_ITEMS | typeof ActionTypes.ADD_SCANNED_ITEMS;
      payload: { scannedItemData: ScannedPutAwayItem[] };
    }
  | { type: typeof ActionTypes.REMOVE_SCANNED_ITEM; payload: { sku_id: string } }
  | { type: typeof ActionTypes.ADD_PLACED_ITEMS; payload: { placedItemData: ScannedPutAwayItem } }
  | { type: typeof ActionTypes.ADD_SKIPPED_ITEMS; payload: { skippedItemData: ScannedPutAwayItem } }
  | { type: typeof ActionTypes.ADD_SAFETY_STOCK_ITEMS; payload: { safetyStockItemData: ScannedPutAwayItem } }
  | {
      type: typeof ActionTypes.SET_TASKS_FETCH_IN_PROGRESS_LOADER;
      payload: { tasksFetchProgressLoader: boolean };
    }
  | { type: typeof ActionTypes.ADD_TASKS; payload: { tasks: LoaderTask[] } }
  | {
      type: typeof ActionTypes.REMOVE_TASK | typeof ActionTypes.ADD_ONGOING_TASK_BY_TASKID;
      payload: { taskId: string };
    }
  | { type: typeof ActionTypes.ADD_ONGOING_TASK; payload: { ongoingTask: LoaderTask } }
  | { type: typeof ActionTypes.RAISE_ONGOING_TASK_VERSION; payload: { version: number } }
  | { type: typeof ActionTypes.SET_VALUES_BY_QTY_CONFIRMATION; payload: QuantityConfirmation }
  | { type: typeof ActionTypes.ADD_INWARDING_TASKS; payload: { tasks: LoaderTask[]; jobType: JobType } }
  | { type: typeof ActionTypes.ADD_CHECKED_INWARDING_TASK; payload: { task: LoaderTask; jobType: JobType } }
  | { type: typeof ActionTypes.ADD_INWARDING_ONGOING_TASK; payload: { ongoingInwardingTask: LoaderTask } }
  | { type: typeof ActionTypes.ADD_INWARDING_CONFIG; payload: LoaderConfig }
  | {
      type: typeof ActionTypes.SET_LOADER_INITIAL_PRIMARY_LOCATION;
      payload: { initialPrimaryLocation: TaskLocation | null };
    }
  | { type: typeof ActionTypes.ADD_ALL_ONGOING_TASK; payload: { allOngoingTasks: LoaderTask[] } };

const taskIdOf = (task: LoaderTask) => task.task_id;

const withoutTask = (tasks: LoaderTask[], taskId?: string) =>
  tasks.some((task) => task.task_id === taskId) ? tasks.filter((task) => task.task_id !== taskId) : tasks;

const withoutItem = (items: ScannedPutAwayItem[], skuId: string) =>
  items.some((item) => item.sku_id === skuId) ? items.filter((item) => item.sku_id !== skuId) : items;

const addOnce = (items: ScannedPutAwayItem[], item: ScannedPutAwayItem) =>
  items.some(({ sku_id }) => sku_id === item.sku_id) ? items : [...items, item];

/** Adds an item's units to the entry that the list has for it, which moves to the end. */
function addUnits(
  items: ScannedPutAwayItem[],
  item: ScannedPutAwayItem,
  add: (held: ScannedPutAwayItem) => ScannedPutAwayItem,
) {
  const held = items.find(({ sku_id }) => sku_id === item.sku_id);
  return [...withoutItem(items, item.sku_id), held ? add(held) : item];
}

function confirmQuantity(state: LoaderState, confirmation: QuantityConfirmation): LoaderState {
  const {
    primaryItem,
    newLocationItems,
    safetyStockItems: safetyStock,
    damagedItems: damaged,
  } = confirmation;

  const scannedItems = newLocationItems
    .filter((item) => item.primary_location.capacity !== 0)
    .reduce(
      (items, item) =>
        sortItemsBasedOnRank(
          addUnits(items, item, (held) => ({
            ...held,
            total_quantity: (held.total_quantity ?? 0) + (item.total_quantity ?? 0),
          })),
        ),
      state.scannedItems,
    );

  const safetyStockItems = safetyStock
    ? addUnits(state.safetyStockItems, safetyStock, (held) => ({
        ...held,
        primary_location: addToLocation(
          held.primary_location,
          'quantity_at_safety_stock',
          safetyStock.primary_location,
        ),
      }))
    : state.safetyStockItems;

  const skippedItems = damaged
    ? addUnits(state.skippedItems, damaged, (held) => ({
        ...held,
        primary_location: addToLocation(
          addToLocation(held.primary_location, 'damaged', damaged.primary_location),
          'pilferage',
          damaged.primary_location,
        ),
      }))
    : state.skippedItems;

  return {
    ...state,
    ongoingTask: computeAndUpdateOngoingTask(state.ongoingTask, primaryItem, safetyStock, damaged),
    scannedItems,
    safetyStockItems,
    skippedItems,
  };
}

const unitsOf = (tasks: LoaderTask[]) => (tasks.length ? calculateTotalUnitsForLocationInwarding(tasks) : '');

function listCheckedTasks(state: LoaderState, checked: LoaderTask[], jobType: JobType): LoaderState {
  const sorted = sortTasks(checked, jobType === JobType.JOB_TYPE_GRN);
  return {
    ...state,
    completedInwardingTasks: keepUnchangedRecords(
      state.completedInwardingTasks,
      sorted.completedTasks,
      taskIdOf,
    ),
    acceptedInwardingTasks: keepUnchangedRecords(
      state.acceptedInwardingTasks,
      sorted.greenCompletedTasks,
      taskIdOf,
    ),
    totalInwardingCompletedTaskUnits: unitsOf(checked),
  };
}

function addInwardingTasks(state: LoaderState, tasks: LoaderTask[], jobType: JobType): LoaderState {
  const inState = (taskState: TaskState) =>
    withoutTask(
      tasks.filter((task) => task.task_state === taskState),
      state.ongoingInwardingTask?.task_id,
    );
  const listed = listCheckedTasks(state, inState(TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED), jobType);
  return {
    ...listed,
    inwardingTasks: keepUnchangedRecords(
      state.inwardingTasks,
      inState(TaskState.TASK_STATE_CREATED),
      taskIdOf,
    ),
    startedInwardingTasks: inState(TaskState.TASK_STATE_STARTED),
    totalInwardingTaskUnits: unitsOf(tasks),
    tasksFetchProgressLoader: false,
  };
}

function addCheckedTask(state: LoaderState, task: LoaderTask, jobType: JobType): LoaderState {
  const checked = withoutTask(
    [...state.completedInwardingTasks, ...state.acceptedInwardingTasks],
    task.task_id,
  );
  return {
    ...listCheckedTasks(state, [...checked, task], jobType),
    inwardingTasks: withoutTask(state.inwardingTasks, task.task_id),
  };
}

const startPutAway = (state: LoaderState, task: LoaderTask | undefined, taskId: string): LoaderState => ({
  ...state,
  tasks: withoutTask(state.tasks, taskId),
  ongoingTask: validateSingleTaskEntity(task),
  ongoingInwardingTask: null,
});

export default function Loader(state: LoaderState = loaderInitState, action: LoaderAction): LoaderState {
  switch (action.type) {
    case ActionTypes.CLEAR_ALL:
      return loaderInitState;
    case ActionTypes.CLEAR_LOADER_STATE:
      return {
        ...state,
        tasksFetchProgressLoader: false,
        ongoingTask: null,
        scannedItems: loaderInitState.scannedItems,
        placedItems: loaderInitState.placedItems,
        skippedItems: loaderInitState.skippedItems,
        safetyStockItems: loaderInitState.safetyStockItems,
        allOngoingTasks: loaderInitState.allOngoingTasks,
        acceptedInwardingTasks: loaderInitState.acceptedInwardingTasks,
        ongoingPutAwayInitialPrimaryLocation: null,
      };
    case ActionTypes.CREATE_SCANNED_ITEMS:
      return {
        ...state,
        scannedItems: sortItemsBasedOnRank(action.payload.scannedItemData).map((item) => ({
          ...item,
          images: withoutEmptyImages(item.images),
        })),
        placedItems: [],
        skippedItems: [],
        safetyStockItems: [],
      };
    case ActionTypes.ADD_SCANNED_ITEMS: {
      const { scannedItemData } = action.payload;
      const items = state.scannedItems.length
        ? scannedItemData.reduce(addOnce, state.scannedItems)
        : scannedItemData;
      return { ...state, scannedItems: sortItemsBasedOnRank(items) };
    }
    case ActionTypes.REMOVE_SCANNED_ITEM:
      return { ...state, scannedItems: withoutItem(state.scannedItems, action.payload.sku_id) };
    case ActionTypes.ADD_PLACED_ITEMS: {
      const { placedItemData: item } = action.payload;
      return {
        ...state,
        scannedItems: withoutItem(state.scannedItems, item.sku_id),
        placedItems: addOnce(state.placedItems, item),
      };
    }
    case ActionTypes.ADD_SKIPPED_ITEMS: {
      const { skippedItemData: item } = action.payload;
      return {
        ...state,
        scannedItems: withoutItem(state.scannedItems, item.sku_id),
        skippedItems: addOnce(state.skippedItems, item),
      };
    }
    case ActionTypes.ADD_SAFETY_STOCK_ITEMS:
      return {
        ...state,
        safetyStockItems: addOnce(state.safetyStockItems, action.payload.safetyStockItemData),
      };
    case ActionTypes.SET_TASKS_FETCH_IN_PROGRESS_LOADER:
      return { ...state, tasksFetchProgressLoader: action.payload.tasksFetchProgressLoader };
    case ActionTypes.ADD_TASKS: {
      const tasks = validateTaskEntity(action.payload.tasks, state.ongoingTask?.task_id);
      return {
        ...state,
        tasks: keepUnchangedRecords(state.tasks, tasks, taskIdOf),
        tasksFetchProgressLoader: false,
      };
    }
    case ActionTypes.REMOVE_TASK: {
      const { taskId } = action.payload;
      return {
        ...state,
        tasks: withoutTask(state.tasks, taskId),
        ongoingTask: state.ongoingTask?.task_id === taskId ? null : state.ongoingTask,
      };
    }
    case ActionTypes.ADD_ONGOING_TASK_BY_TASKID: {
      const { taskId } = action.payload;
      return startPutAway(
        state,
        state.tasks.find((task) => task.task_id === taskId),
        taskId,
      );
    }
    case ActionTypes.ADD_ONGOING_TASK: {
      const { ongoingTask } = action.payload;
      return startPutAway(state, ongoingTask, ongoingTask.task_id);
    }
    case ActionTypes.RAISE_ONGOING_TASK_VERSION: {
      const { ongoingTask, tasks } = state;
      const { version } = action.payload;
      if (!ongoingTask || version <= ongoingTask.version) return state;
      return {
        ...state,
        tasks: withoutTask(tasks, ongoingTask.task_id),
        ongoingTask: { ...ongoingTask, version },
      };
    }
    case ActionTypes.SET_VALUES_BY_QTY_CONFIRMATION:
      return confirmQuantity(state, action.payload);
    case ActionTypes.SET_USER_IMPRESSIONS_COUNT:
      return { ...state, impressionsCount: state.impressionsCount + 1 };
    case ActionTypes.CLEAR_LOADER_INWARDING_STATE:
      return {
        ...state,
        tasksFetchProgressLoader: false,
        inwardingTasks: loaderInitState.inwardingTasks,
        startedInwardingTasks: loaderInitState.startedInwardingTasks,
        completedInwardingTasks: loaderInitState.completedInwardingTasks,
        acceptedInwardingTasks: loaderInitState.acceptedInwardingTasks,
        ongoingInwardingTask: null,
        totalInwardingTaskUnits: '',
        totalInwardingCompletedTaskUnits: '',
      };
    case ActionTypes.ADD_INWARDING_TASKS:
      return addInwardingTasks(state, action.payload.tasks, action.payload.jobType);
    case ActionTypes.ADD_CHECKED_INWARDING_TASK:
      return addCheckedTask(state, action.payload.task, action.payload.jobType);
    case ActionTypes.ADD_INWARDING_ONGOING_TASK: {
      const { ongoingInwardingTask } = action.payload;
      return {
        ...state,
        ongoingInwardingTask,
        inwardingTasks: withoutTask(state.inwardingTasks, ongoingInwardingTask.task_id),
        completedInwardingTasks: withoutTask(state.completedInwardingTasks, ongoingInwardingTask.task_id),
        ongoingTask: null,
        ongoingPutAwayInitialPrimaryLocation: null,
      };
    }
    case ActionTypes.CLEAR_ONGOING_INWARDING_TASK:
      return {
        ...state,
        ongoingInwardingTask: null,
        ongoingTask: null,
        allOngoingTasks: loaderInitState.allOngoingTasks,
        ongoingPutAwayInitialPrimaryLocation: null,
      };
    case ActionTypes.ADD_INWARDING_CONFIG:
      return { ...state, ...action.payload };
    case ActionTypes.SET_LOADER_INITIAL_PRIMARY_LOCATION:
      return {
        ...state,
        ongoingPutAwayInitialPrimaryLocation: action.payload.initialPrimaryLocation,
      };
    case ActionTypes.ADD_ALL_ONGOING_TASK:
      return {
        ...state,
        allOngoingTasks: keepUnchangedRecords(
          state.allOngoingTasks,
          action.payload.allOngoingTasks,
          taskIdOf,
        ),
      };
    default:
      return state;
  }
}
