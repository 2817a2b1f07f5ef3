import { createOngoingTaskInwards } from '../inwardingRules';
import type { InwardingTask } from '../types';
import {
  areUnitsAllowed,
  getInputBatches,
  withDamaged,
  withOtherDateType,
  withPickedDate,
  withReceived,
} from './inputBatchRules';

const task = (attributes: object, quantity: number, expiry_date = '2025-06-30'): InwardingTask => ({
  task_id: 'T-1',
  job_id: 'J-1',
  version: 1,
  task_type: 'TASK_TYPE_INWARDING',
  task_payload: {
    attributes,
    suggested_locations: [{ id: 'A-01-01', qr_code: 'QR' }],
    requested_batches: [{ batch_id: 'B-1', expiry_date, quantity }],
  },
});

const firstBatch = (opened: InwardingTask) => {
  const [batch] = getInputBatches(opened, [createOngoingTaskInwards(opened)], 'A-01-01');
  if (!batch) throw new Error('There is nothing to enter units for');
  return batch;
};

test.each([
  ['no batch', task({ expiry_date_editable: false, expiry_type: '' }, 0), ''],
  ['a batch without a date', task({ expiry_date_editable: false, expiry_type: '' }, 5, ''), 'B-1'],
])('units for which the task names %s can still be entered and dated', (_case, opened, batch_id) => {
  expect(firstBatch(opened)).toMatchObject({
    batch: { batch_id, expiry_date: '' },
    putaway_result: { location: { id: 'A-01-01' } },
    ui_config: { date_type: 'Expiry date', isExpiryDateEditable: true, isUnCollapsed: true },
  });
});

test('a picked manufacturing date is stored as the expiry date, which tells whether the batch is refused', () => {
  const batch = withOtherDateType(
    firstBatch(task({ effective_shelf_life: 180, inwarding_cut_off_date: '2025-06-30' }, 5)),
  );
  expect(batch.batch.expiry_date).toBe('2025-06-30');
  const cases = [
    ['2025-01-01', '2025-06-30', false],
    ['2024-12-31', '2025-06-29', true],
  ] as const;
  for (const [picked, expiry_date, isExpired] of cases) {
    expect(withPickedDate(batch, picked)).toMatchObject({ batch: { expiry_date }, ui_config: { isExpired } });
  }
});

test.each([
  ['', true],
  ['30', true],
  ['31', false],
  ['NaN', false],
])('nobody goes on with "%s" units where 30 are allowed: %s', (typed, isAllowed) => {
  const batch = firstBatch(task({}, 5));
  for (const withTyped of [withReceived, withDamaged]) {
    expect(areUnitsAllowed([batch, withTyped(typed)(batch)], 30)).toBe(isAllowed);
  }
});
