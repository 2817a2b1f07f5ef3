import { freeze } from '@reduxjs/toolkit';
import { isMRPExceed } from '@/features/item-qc/qcRules';
import {
  computeAndUpdateOngoingTask,
  findAlternateLocationWithAvailableCapacity,
  validateSingleTaskEntity,
  validateTaskEntity,
} from '@/features/putaway/putAwayRules';
import { createScannedItemsFromLoaderTaskItem } from './taskRules';
import type { LoaderTask, LoaderTaskItem, TaskLocation } from './taskTypes';

const bin = (location_id: string, more: Partial<TaskLocation> = {}): TaskLocation => ({
  location_id,
  location_qr_code: `QR ${location_id}`,
  ...more,
});

const item = (sku_id: string, more: Partial<LoaderTaskItem> = {}): LoaderTaskItem => ({
  sku_id,
  name: sku_id,
  variant: '1 kg',
  expiry_date: '2025-06-30',
  total_quantity: 10,
  primary_location: bin('A-1-1'),
  ...more,
});

// Frozen, so that a rule which changes its input fails.
const task = (task_id: string, ...items: LoaderTaskItem[]): LoaderTask =>
  freeze(
    {
      task_id,
      job_id: 'J',
      task_type: 'TASK_TYPE_PUT_AWAY',
      task_state: 'TASK_STATE_CREATED',
      version: 1,
      task_info: { sku_info: items },
    },
    true,
  );

const homeless = item('S9', { primary_location: undefined });

test('only tasks with a bin for each item can be put away', () => {
  const tasks = [task('1', item('S1')), task('2', item('S1'), homeless), task('3'), task('4', item('S2'))];
  const usable = validateTaskEntity([...tasks, { ...task('5'), task_info: undefined }], '4');
  expect(usable.map(({ task_id }) => task_id)).toEqual(['1']);
  expect(usable[0]?.task_info?.sku_info?.[0]).toMatchObject({
    images: [],
    barcode: [],
    alternate_location: [],
  });

  expect(validateSingleTaskEntity(tasks[1])).toBeNull();
  expect(validateSingleTaskEntity(tasks[2])).toBeNull();
  expect(validateSingleTaskEntity(null)).toBeNull();
});

test('a put-away starts with unprocessed bins and without empty image addresses', () => {
  const started = validateSingleTaskEntity(
    task(
      '1',
      item('S1', {
        primary_location: bin('A', { is_processed: true }),
        alternate_location: [bin('B', { is_processed: true })],
        images: ['', 'a.png', ''],
      }),
      item('S2', { images: ['b.png', ''] }),
      item('S3', { images: null }),
    ),
  );
  const [first, second, third] = started?.task_info?.sku_info ?? [];
  expect(first?.primary_location?.is_processed).toBe(false);
  expect(first?.alternate_location?.[0]?.is_processed).toBe(false);
  expect(first?.images).toEqual(['a.png']);
  expect(second?.images).toEqual(['b.png', '']);
  expect(third?.images).toEqual([]);
});

test('two batches of a SKU in one bin stay apart on the put-away list', () => {
  const scanned = createScannedItemsFromLoaderTaskItem([
    item('S1'),
    item('S1', { expiry_date: '2025-07-31' }),
  ]);
  expect(scanned.map(({ sku_id }) => sku_id)).toEqual(['A-1-1,S1,0', 'A-1-1,S1,1']);
});

test.each<[string, TaskLocation[], string[], string | undefined]>([
  [
    'an empty capacity counts',
    [bin('X', { capacity: 5, rank: 1 }), bin('Y', { capacity: 0, rank: 3 })],
    [],
    'Y',
  ],
  [
    'equal capacity: lowest rank',
    [bin('X', { capacity: 5, rank: 2 }), bin('Y', { capacity: 5, rank: 1 })],
    [],
    'Y',
  ],
  ['in use', [bin('X', { capacity: 5, rank: 1 }), bin('Y', { capacity: 9, rank: 1 })], ['X'], 'Y'],
  ['processed', [bin('X', { capacity: 5, rank: 1, is_processed: true })], [], undefined],
  ['without a rank', [bin('X', { capacity: 5 })], [], undefined],
  ['no bins', [], [], undefined],
])('an alternate bin: %s', (_case, bins, inUse, expected) => {
  const ongoing = task('1', item('S1', { alternate_location: bins }));
  const find = (date: string) => findAlternateLocationWithAvailableCapacity('S1', date, ongoing, inUse);
  expect(find('2025-06-30')?.location_id).toBe(expected);
  expect(find('2025-07-01')).toBeNull();
});

test('a confirmed quantity is entered for its own bin, batch and SKU', () => {
  const ongoing = task(
    '1',
    item('S1', { alternate_location: [bin('B-1-1')] }),
    item('S1', { expiry_date: '2025-07-31' }),
    item('S1', { batch_id: 'of the same day' }),
    item('S2'),
  );
  const [entry] = createScannedItemsFromLoaderTaskItem(ongoing.task_info?.sku_info ?? []);
  if (!entry) throw new Error('no entry');
  const at = (location: Partial<TaskLocation>) => ({ ...entry, primary_location: bin('A-1-1', location) });

  const damaged = at({ damaged: 2, pilferage: 0, reason: 'Broken' });
  const first = computeAndUpdateOngoingTask(ongoing, at({ quantity_at_bin: 6 }), null, damaged);
  const second = computeAndUpdateOngoingTask(
    first,
    at({ quantity_at_bin: 4 }),
    at({ quantity_at_safety_stock: 3 }),
    damaged,
  );

  const [changed, ...others] = second?.task_info?.sku_info ?? [];
  expect(changed?.primary_location).toEqual(
    bin('A-1-1', {
      quantity_at_bin: 4,
      quantity_at_safety_stock: 3,
      damaged: 4,
      reason: 'Broken',
      is_processed: true,
    }),
  );
  expect(changed?.alternate_location).toEqual([bin('B-1-1')]);
  expect(others).toEqual(ongoing.task_info?.sku_info?.slice(1));
});

test.each([
  [110, 100, 10, false],
  [90, 100, 10, false],
  [110.01, 100, 10, true],
  [89.99, 100, 10, true],
  [500, 100, 0, false],
  [500, 0, 10, false],
])('MRP %d against %d with a tolerance of %d%%: refused %s', (mrp, reference, tolerance, expected) => {
  expect(isMRPExceed(mrp, reference, tolerance)).toBe(expected);
});
