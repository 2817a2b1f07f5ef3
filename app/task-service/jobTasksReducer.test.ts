import { freeze, type UnknownAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import jobTasks, { type JobTasksState, jobTasksInitState } from './jobTasksReducer';
import type { InventoryQcMeta, LoaderTask, LoaderTaskItem } from './tasks/taskTypes';

const run = (state: JobTasksState, ...actions: UnknownAction[]) =>
  actions.reduce(jobTasks, freeze(state, true));

const item: LoaderTaskItem = {
  sku_id: 'S',
  name: 'S',
  variant: '1 kg',
  expiry_date: '2025-06-30',
  total_quantity: 5,
};

const task = (task_id: string, more: Partial<LoaderTask> = {}): LoaderTask => ({
  task_id,
  job_id: 'J',
  task_type: 'TASK_TYPE_PUT_AWAY',
  task_state: 'TASK_STATE_CREATED',
  version: 1,
  task_info: { sku_info: [item] },
  ...more,
});

const idsOf = (tasks: LoaderTask[]) => tasks.map(({ task_id }) => task_id);

test('beginning a put-away ends the task in hand', () => {
  const begin = { type: ActionTypes.ADD_ONGOING_TASK_BY_TASKID, payload: { taskId: '1' } };
  const inHand = { ...jobTasksInitState, ongoingInwardingTask: task('9') };
  expect(run(inHand, begin).ongoingInwardingTask).toBeNull();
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
        sku_info: [{ ...item, perishable }],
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
    { ...jobTasksInitState, ongoingInwardingTask: task('mine') },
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
