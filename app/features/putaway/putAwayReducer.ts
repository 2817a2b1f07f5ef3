import { createAction, createReducer, isAnyOf, original } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import { addInwardingOngoingTask, clearOngoingInwardingTask } from '@/task-service/jobTasksReducer';
import { withoutTask } from '@/task-service/tasks/taskRules';
import type { LoaderTask, ScannedPutAwayItem, TaskLocation } from '@/task-service/tasks/taskTypes';
import {
  addToLocation,
  computeAndUpdateOngoingTask,
  sortItemsBasedOnRank,
  validateSingleTaskEntity,
  validateTaskEntity,
  withoutEmptyImages,
} from './putAwayRules';

export interface PutAwayState {
  /** Put-away tasks of the open job, without the one that the loader has in hand. */
  tasks: LoaderTask[];
  /** The put-away being worked on. */
  ongoingTask: LoaderTask | null;
  /** Its items still to place, by the rank of their bins. */
  scannedItems: ScannedPutAwayItem[];
  placedItems: ScannedPutAwayItem[];
  /** Items with units that were reported as damaged or missing. */
  skippedItems: ScannedPutAwayItem[];
  safetyStockItems: ScannedPutAwayItem[];
  /** The bin that the service suggested, kept while the loader uses another one in its place. */
  ongoingPutAwayInitialPrimaryLocation: TaskLocation | null;
}

export const putAwayInitState: PutAwayState = {
  tasks: [],
  ongoingTask: null,
  scannedItems: [],
  placedItems: [],
  skippedItems: [],
  safetyStockItems: [],
  ongoingPutAwayInitialPrimaryLocation: null,
};

/** One confirmed quantity of a put-away, and where its units went. */
export interface QuantityConfirmation {
  primaryItem: ScannedPutAwayItem;
  newLocationItems: ScannedPutAwayItem[];
  safetyStockItems?: ScannedPutAwayItem;
  damagedItems?: ScannedPutAwayItem;
}

export const createScannedItems = createAction(
  ActionTypes.CREATE_SCANNED_ITEMS,
  (scannedItemData: ScannedPutAwayItem[]) => ({ payload: { scannedItemData } }),
);
export const addScannedItems = createAction(
  ActionTypes.ADD_SCANNED_ITEMS,
  (scannedItemData: ScannedPutAwayItem[]) => ({ payload: { scannedItemData } }),
);
export const removeScannedItem = createAction(ActionTypes.REMOVE_SCANNED_ITEM, (sku_id: string) => ({
  payload: { sku_id },
}));
export const addPlacedItems = createAction(
  ActionTypes.ADD_PLACED_ITEMS,
  (placedItemData: ScannedPutAwayItem) => ({ payload: { placedItemData } }),
);
export const addSkippedItems = createAction(
  ActionTypes.ADD_SKIPPED_ITEMS,
  (skippedItemData: ScannedPutAwayItem) => ({ payload: { skippedItemData } }),
);
export const addSafetyStockItem = createAction(
  ActionTypes.ADD_SAFETY_STOCK_ITEMS,
  (safetyStockItemData: ScannedPutAwayItem) => ({ payload: { safetyStockItemData } }),
);
export const setQuantityConfirmationValues = createAction(
  ActionTypes.SET_VALUES_BY_QTY_CONFIRMATION,
  (
    primaryItem: ScannedPutAwayItem,
    newLocationItems: ScannedPutAwayItem[],
    safetyStockItems?: ScannedPutAwayItem,
    damagedItems?: ScannedPutAwayItem,
  ): { payload: QuantityConfirmation } => ({
    payload: { primaryItem, newLocationItems, safetyStockItems, damagedItems },
  }),
);
export const setLoaderInitialPrimaryLocation = createAction(
  ActionTypes.SET_LOADER_INITIAL_PRIMARY_LOCATION,
  (initialPrimaryLocation: TaskLocation | null) => ({ payload: { initialPrimaryLocation } }),
);
export const clearLoaderState = createAction(ActionTypes.CLEAR_LOADER_STATE);
export const addLoaderTasksItems = createAction(ActionTypes.ADD_TASKS, (tasks: LoaderTask[]) => ({
  payload: { tasks },
}));
export const removeLoaderTasksItem = createAction(ActionTypes.REMOVE_TASK, (taskId: string) => ({
  payload: { taskId },
}));
export const addLoaderOngoingItem = createAction(ActionTypes.ADD_ONGOING_TASK, (ongoingTask: LoaderTask) => ({
  payload: { ongoingTask },
}));
export const raiseOngoingTaskVersion = createAction(
  ActionTypes.RAISE_ONGOING_TASK_VERSION,
  (version: number) => ({ payload: { version } }),
);
export const addLoaderOngoingItemByTaskId = createAction(
  ActionTypes.ADD_ONGOING_TASK_BY_TASKID,
  (taskId: string) => ({ payload: { taskId } }),
);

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

function confirmQuantity(state: PutAwayState, confirmation: QuantityConfirmation): PutAwayState {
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

function startPutAway(state: PutAwayState, task: LoaderTask | undefined, taskId: string) {
  state.tasks = withoutTask(state.tasks, taskId);
  state.ongoingTask = validateSingleTaskEntity(task);
}

/**
 * A put-away's progress. Beginning or ending a task of an item QC or a goods receipt takes the put-away out
 * of hand.
 */
export default createReducer(putAwayInitState, (builder) =>
  builder
    .addCase(ActionTypes.CLEAR_ALL, (state) => {
      Object.assign(state, putAwayInitState);
    })
    .addCase(clearLoaderState, (state) => {
      Object.assign(state, { ...putAwayInitState, tasks: state.tasks });
    })
    .addCase(createScannedItems, (state, { payload }) => {
      state.scannedItems = sortItemsBasedOnRank(payload.scannedItemData).map((item) => ({
        ...item,
        images: withoutEmptyImages(item.images),
      }));
      state.placedItems = [];
      state.skippedItems = [];
      state.safetyStockItems = [];
    })
    .addCase(addScannedItems, (state, { payload }) => {
      const { scannedItemData } = payload;
      const items = state.scannedItems.length
        ? scannedItemData.reduce(addOnce, state.scannedItems)
        : scannedItemData;
      state.scannedItems = sortItemsBasedOnRank(items);
    })
    .addCase(removeScannedItem, (state, { payload }) => {
      state.scannedItems = withoutItem(state.scannedItems, payload.sku_id);
    })
    .addCase(addPlacedItems, (state, { payload: { placedItemData: item } }) => {
      state.scannedItems = withoutItem(state.scannedItems, item.sku_id);
      state.placedItems = addOnce(state.placedItems, item);
    })
    .addCase(addSkippedItems, (state, { payload: { skippedItemData: item } }) => {
      state.scannedItems = withoutItem(state.scannedItems, item.sku_id);
      state.skippedItems = addOnce(state.skippedItems, item);
    })
    .addCase(addSafetyStockItem, (state, { payload }) => {
      state.safetyStockItems = addOnce(state.safetyStockItems, payload.safetyStockItemData);
    })
    .addCase(addLoaderTasksItems, (state, { payload }) => {
      const held = original(state)?.tasks ?? [];
      const tasks = validateTaskEntity(payload.tasks, state.ongoingTask?.task_id);
      state.tasks = keepUnchangedRecords(held, tasks, (task) => task.task_id);
    })
    .addCase(removeLoaderTasksItem, (state, { payload: { taskId } }) => {
      state.tasks = withoutTask(state.tasks, taskId);
      if (state.ongoingTask?.task_id === taskId) state.ongoingTask = null;
    })
    .addCase(addLoaderOngoingItemByTaskId, (state, { payload: { taskId } }) => {
      const task = original(state)?.tasks.find(({ task_id }) => task_id === taskId);
      startPutAway(state, task, taskId);
    })
    .addCase(addLoaderOngoingItem, (state, { payload: { ongoingTask } }) =>
      startPutAway(state, ongoingTask, ongoingTask.task_id),
    )
    .addCase(raiseOngoingTaskVersion, (state, { payload: { version } }) => {
      if (!state.ongoingTask || version <= state.ongoingTask.version) return;
      state.tasks = withoutTask(state.tasks, state.ongoingTask.task_id);
      state.ongoingTask.version = version;
    })
    .addCase(setQuantityConfirmationValues, (state, { payload }) =>
      confirmQuantity(original(state) ?? state, payload),
    )
    .addCase(setLoaderInitialPrimaryLocation, (state, { payload }) => {
      state.ongoingPutAwayInitialPrimaryLocation = payload.initialPrimaryLocation;
    })
    .addMatcher(isAnyOf(addInwardingOngoingTask, clearOngoingInwardingTask), (state) => {
      state.ongoingTask = null;
      state.ongoingPutAwayInitialPrimaryLocation = null;
    }),
);
