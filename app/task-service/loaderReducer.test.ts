import { freeze, type UnknownAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import Loader, { type LoaderState, loaderInitState } from './loaderReducer';
import type { InventoryQcMeta, LoaderTask, ScannedPutAwayItem, TaskLocation } from './tasks/taskTypes';

const run = (state: LoaderState, ...actions: UnknownAction[]) => actions.reduce(Loader, freeze(state, true));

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
    { ...loaderInitState, tasks, ongoingInwardingTask: task('9') },
    { type: ActionTypes.ADD_ONGOING_TASK_BY_TASKID, payload: { taskId: '1' } },
    { type: ActionTypes.ADD_TASKS, payload: { tasks: [...tasks, unusable] } },
  );
  expect(idsOf(started.tasks)).toEqual(['2']);
  expect(started.ongoingTask?.task_id).toBe('1');
  expect(started.ongoingInwardingTask).toBeNull();

  const refused = run(started, { type: ActionTypes.ADD_ONGOING_TASK, payload: { ongoingTask: unusable } });
  expect(refused.ongoingTask).toBeNull();
});

test('a poll that brings nothing new changes no record', () => {
  const fetched = () => [task('1'), task('2')];
  const state = run(loaderInitState, { type: ActionTypes.ADD_TASKS, payload: { tasks: fetched() } });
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
    { ...loaderInitState, scannedItems: [first, second] },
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

test.each([
  ['JOB_TYPE_GRN', ['cold', 'new', 'old'], ['green']],
  ['JOB_TYPE_INVENTORY_QC', ['cold', 'new', 'old', 'green'], []],
] as const)('checked tasks of a %s are listed by what must be returned', (jobType, completed, accepted) => {
  const checked = (task_id: string, day: string, counts: Partial<InventoryQcMeta>, perishable = false) =>
    task(task_id, {
      task_state: 'TASK_STATE_CREATED_PARTIALLY_COMPLETED',
      created_at_time: `2025-06-${day}T08:00:00Z`,
      task_info: {
        sku_info: [{ ...scanned('S', 1), perishable }],
        task_meta_qc: {
          inventory_qc_meta_aggregate: {
            total_quantity: 2,
            received: 2,
            good_to_go: 2,
            damaged: 0,
            expired: 0,
            missing: 0,
            excess: 0,
            excess_pr: 0,
            ...counts,
          },
        },
      },
    });
  const state = run(
    { ...loaderInitState, ongoingInwardingTask: task('mine') },
    {
      type: ActionTypes.ADD_INWARDING_TASKS,
      payload: {
        jobType,
        tasks: [
          checked('green', '09', { excess: 1 }),
          checked('old', '01', { damaged: 1 }),
          checked('new', '05', { excess_pr: 1 }),
          checked('cold', '01', { missing: 1 }, true),
          task('mine'),
          task('todo'),
        ],
      },
    },
  );
  expect(idsOf(state.inwardingTasks)).toEqual(['todo']);
  expect(idsOf(state.completedInwardingTasks)).toEqual(completed);
  expect(idsOf(state.acceptedInwardingTasks)).toEqual(accepted);
  expect([state.totalInwardingTaskUnits, state.totalInwardingCompletedTaskUnits]).toEqual([
    '6 Items / 8 Units',
    '4 Items / 8 Units',
  ]);
});
