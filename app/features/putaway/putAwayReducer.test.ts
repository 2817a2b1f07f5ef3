import { freeze, type UnknownAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import type { LoaderTask, ScannedPutAwayItem, TaskLocation } from '@/task-service/tasks/taskTypes';
import putAway, { type PutAwayState, putAwayInitState } from './putAwayReducer';

const run = (state: PutAwayState, ...actions: UnknownAction[]) =>
  actions.reduce(putAway, freeze(state, true));

const scanned = (
  sku_id: string,
  rank: number,
  more: Partial<ScannedPutAwayItem> = {},
): ScannedPutAwayItem => ({
  sku_id,
  copyFromSkuId: sku_id,
  name: sku_id,
  variant: '1 kg',
  expiry_date: '2025-06-30',
  originalTotalQuantity: 5,
  total_quantity: 5,
  isPlacedItem: false,
  primary_location: { location_id: `bin of ${sku_id}`, location_qr_code: '', rank },
  alternate_location: [],
  images: [],
  barcode: [],
  ...more,
});

const located = (item: ScannedPutAwayItem, location: Partial<TaskLocation>): ScannedPutAwayItem => ({
  ...item,
  primary_location: { ...item.primary_location, ...location },
});

const task = (task_id: string, more: Partial<LoaderTask> = {}): LoaderTask => ({
  task_id,
  job_id: 'J',
  task_type: 'TASK_TYPE_PUT_AWAY',
  task_state: 'TASK_STATE_CREATED',
  version: 1,
  task_info: { sku_info: [scanned('S', 1)] },
  ...more,
});

const idsOf = (tasks: LoaderTask[]) => tasks.map(({ task_id }) => task_id);

test('put-away tasks and the one being worked on exclude each other', () => {
  const unusable = task('3', {
    task_info: { sku_info: [{ ...scanned('S', 1), primary_location: undefined }] },
  });
  const tasks = [task('1'), task('2')];
  const started = run(
    { ...putAwayInitState, tasks },
    { type: ActionTypes.ADD_ONGOING_TASK_BY_TASKID, payload: { taskId: '1' } },
    { type: ActionTypes.ADD_TASKS, payload: { tasks: [...tasks, unusable] } },
  );
  expect(idsOf(started.tasks)).toEqual(['2']);
  expect(started.ongoingTask?.task_id).toBe('1');

  const refused = run(started, { type: ActionTypes.ADD_ONGOING_TASK, payload: { ongoingTask: unusable } });
  expect(refused.ongoingTask).toBeNull();
});

test('a poll that brings nothing new changes no record', () => {
  const fetched = () => [task('1'), task('2')];
  const state = run(putAwayInitState, { type: ActionTypes.ADD_TASKS, payload: { tasks: fetched() } });
  const polled = run(state, { type: ActionTypes.ADD_TASKS, payload: { tasks: fetched() } });
  expect(polled.tasks).toBe(state.tasks);
});

test('a confirmed quantity moves units between the lists', () => {
  const [first, second] = [scanned('A', 1), scanned('B', 1)];
  const confirm = (damaged: Partial<TaskLocation>): UnknownAction => ({
    type: ActionTypes.SET_VALUES_BY_QTY_CONFIRMATION,
    payload: {
      primaryItem: first,
      newLocationItems: [first, located(scanned('C', 0), { capacity: 0 })],
      safetyStockItems: located(first, { quantity_at_safety_stock: 2 }),
      damagedItems: located(first, damaged),
    },
  });
  const state = run(
    { ...putAwayInitState, scannedItems: [first, second] },
    confirm({ damaged: 1, pilferage: 1 }),
    confirm({ damaged: 0, pilferage: 5 }),
  );
  expect(state.scannedItems.map((item) => [item.sku_id, item.total_quantity])).toEqual([
    ['B', 5],
    ['A', 15],
  ]);
  expect(state.safetyStockItems.map((item) => item.primary_location.quantity_at_safety_stock)).toEqual([4]);
  expect(state.skippedItems.map(({ primary_location: bin }) => [bin.damaged, bin.pilferage])).toEqual([
    [1, 6],
  ]);
});
