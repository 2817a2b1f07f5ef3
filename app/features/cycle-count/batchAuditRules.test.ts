import { freeze } from '@reduxjs/toolkit';
import {
  chooseStackBatchImpression,
  getMaxDateAllowedForNewBatch,
  getMinDateAllowedForNewBatch,
  getRequestBodyForCompleteTask,
  hasBatchAuditCompleted,
  hasCxCutOffBreachedForBatch,
  keepCountedBatches,
  updateBatchNotFoundState,
  updateNewBatchWithDate,
  updateTaskWithBatchInventory,
  updateTaskWithBatchLevelUIConfigs,
} from './batchAuditRules';
import { BATCH_STACK_IMPRESSION } from './constants';
import type { CycleCountTask, InventoryReportBatch } from './types';

const makeTask = (batches?: InventoryReportBatch[], shelfLife?: number): CycleCountTask =>
  freeze(
    {
      task_id: 'task',
      job_id: 'job',
      version: 0,
      task_type: 'TASK_TYPE_CYCLE_COUNT',
      task_state: 'TASK_STATE_STARTED',
      task_payload: {
        inventory_report: batches,
        cycle_count_meta: { effective_shelf_life: shelfLife, sellable_shelf_life: 10 },
      },
    },
    true,
  );

const typed = { acceptedUnits: '12', damagedUnits: '' };

beforeAll(() => jest.useFakeTimers({ now: new Date(2024, 5, 20, 18, 30) }));
afterAll(() => jest.useRealTimers());

describe('the dates of a batch', () => {
  it.each([
    [180, '12th Jan 2024'],
    [undefined, '10th Jul 2024'],
  ])('with a shelf life of %s days it was packed on %s', (shelfLife, packed) => {
    const batches = [{ expiry_date: '2024-07-10' }, { expiry_date: null }];
    const task = updateTaskWithBatchLevelUIConfigs(makeTask(batches, shelfLife));
    expect(task.task_payload?.inventory_report).toEqual([
      { expiry_date: '2024-07-10', ui_packaging_date: packed, ui_expiry_date: '10th Jul 2024' },
      { expiry_date: null, ui_packaging_date: 'N/A', ui_expiry_date: 'N/A' },
    ]);
  });

  it.each([
    [false, '2024-01-31', '1st Jan 2024', '31st Jan 2024'],
    [true, '2024-01-01', '2nd Dec 2023', '1st Jan 2024'],
  ])('of a new one, entered with the expiry view %s', (isExpiryView, expiry_date, packaging, expiry) => {
    expect(updateNewBatchWithDate(makeTask([], 30), new Date(2024, 0, 1, 23), isExpiryView)).toEqual({
      expiry_date,
      ui_packaging_date: packaging,
      ui_expiry_date: expiry,
      ui_add_new_batch: true,
    });
  });

  it('of a new one admit what was packed from four years ago until today', () => {
    const days = [
      getMinDateAllowedForNewBatch(false, 30),
      getMaxDateAllowedForNewBatch(false, 30),
      getMinDateAllowedForNewBatch(true, 30),
      getMaxDateAllowedForNewBatch(true, 30),
    ].map((date) => date?.toDateString());
    expect(days).toEqual(['Sat Jun 20 2020', 'Thu Jun 20 2024', 'Mon Jul 20 2020', 'Sat Jul 20 2024']);
  });

  it.each([
    ['2024-06-30', false],
    ['2024-06-29', true],
  ])('that expires on %s after the cut-off: %s', (expiry_date, isBreached) => {
    expect(hasCxCutOffBreachedForBatch(makeTask(), { expiry_date })).toBe(isBreached);
  });
});

describe('counting a batch', () => {
  it('stores the count of a listed batch and leaves the task it was given', () => {
    const task = makeTask([{ expiry_date: '2024-07-10' }, { expiry_date: '2024-08-10' }]);
    const counted = updateTaskWithBatchInventory(task, { expiry_date: '2024-07-10' }, typed);
    expect(counted.task_payload?.inventory_report).toEqual([
      { expiry_date: '2024-07-10', is_audit_complete: true, accepted_quantity: 12, damaged_quantity: 0 },
      { expiry_date: '2024-08-10' },
    ]);
    expect(hasBatchAuditCompleted(counted)).toBe(false);
  });

  it('adds a new batch to a task that has none', () => {
    const task = makeTask();
    const added = { expiry_date: '2024-07-10', ui_add_new_batch: true };
    const counted = updateTaskWithBatchInventory(task, added, typed);
    expect(counted.task_payload?.inventory_report).toEqual([
      { expiry_date: '2024-07-10', is_audit_complete: true, accepted_quantity: 12, damaged_quantity: 0 },
    ]);
    expect([hasBatchAuditCompleted(task), hasBatchAuditCompleted(counted)]).toEqual([false, true]);
  });

  it('drops the counts of a batch that was not found, until the mark is taken back', () => {
    const task = makeTask([{ expiry_date: '2024-07-10', accepted_quantity: 4, damaged_quantity: 1 }]);
    const marked = updateBatchNotFoundState(task, { expiry_date: '2024-07-10' }, true);
    const counted = updateTaskWithBatchInventory(task, marked, typed);
    expect(counted.task_payload?.inventory_report).toEqual([
      { expiry_date: '2024-07-10', is_audit_complete: true, ui_batch_not_found: true },
    ]);
    const cleared = updateBatchNotFoundState(counted, marked, false);
    expect(
      updateTaskWithBatchInventory(counted, cleared, typed).task_payload?.inventory_report?.[0],
    ).toMatchObject({ ui_batch_not_found: false, accepted_quantity: 12 });
    expect(updateBatchNotFoundState(task, { expiry_date: '2030-01-01' }, true)).toEqual({});
  });

  it.each([
    ['2024-07-10', [], 'NEWER_BATCH_IN_BACK_BATCH_1'],
    ['2024-07-10', ['2024-07-10'], 'NEWER_BATCH_IN_BACK_BATCH_1'],
    ['2024-07-10', ['2024-08-10'], 'OLDER_BATCH_IN_FRONT_BATCH_2'],
    ['2024-07-10', ['2024-06-10'], 'NEWER_BATCH_IN_BACK_BATCH_2'],
    ['2024-07-10', ['2024-07-10', '2024-08-10'], 'OLDER_BATCH_IN_FRONT_BATCH_2'],
    ['2024-07-10', ['2024-06-10', '2024-07-10'], 'NEWER_BATCH_IN_BACK_BATCH_2'],
    ['2024-07-10', ['2024-06-10', '2024-08-10'], 'OLDER_BATCH_IN_FRONT_BATCH_3_OR_MORE'],
    ['2024-07-10', ['2024-06-10', '2024-07-10', '2024-08-10'], 'OLDER_BATCH_IN_FRONT_BATCH_3_OR_MORE'],
  ] as const)('places %s beside %j: %s', (expiryDate, audited, picture) => {
    const batches = audited.map((expiry_date) => ({ expiry_date, is_audit_complete: true }));
    expect(chooseStackBatchImpression(expiryDate, batches)).toBe(BATCH_STACK_IMPRESSION[picture]);
  });
});

it('reports the batches or the typed quantities', () => {
  const batches = [{ expiry_date: '2024-07-10', ui_expiry_date: '10th Jul 2024' }];
  const common = { task_id: 'task', task_type: 'TASK_TYPE_CYCLE_COUNT', version: -1 };
  expect(getRequestBodyForCompleteTask(makeTask(batches), typed, true)).toEqual({
    ...common,
    task_payload: { inventory_report: batches },
  });
  expect(getRequestBodyForCompleteTask(makeTask(batches), typed, false)).toEqual({
    ...common,
    task_payload: { agg_count: { accepted_quantity: 12, damaged_quantity: 0 } },
  });
});

test('a task that is fetched again keeps the batches counted meanwhile, but takes none of another task', () => {
  const counted = { expiry_date: '2024-07-10', is_audit_complete: true, accepted_quantity: 3 };
  const added = { ...counted, expiry_date: '2024-09-01' };
  const held = makeTask([{ expiry_date: '2024-07-01' }, counted, added]);
  const fetched = makeTask([{ expiry_date: '2024-07-10' }, { expiry_date: '2024-08-01' }]);
  expect(keepCountedBatches(fetched, held).task_payload?.inventory_report).toEqual([
    counted,
    { expiry_date: '2024-08-01' },
    added,
  ]);
  expect(keepCountedBatches(fetched, { ...held, task_id: 'another' })).toBe(fetched);
});
