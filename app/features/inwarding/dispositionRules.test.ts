import { freeze } from '@reduxjs/toolkit';
import { BatchDateType } from '@/core/texts/skuVocabulary';
import {
  calculateInwardingDisposition,
  checkBothExpiryWithQtyFilledAndSameExpiryCheck,
  combineBatchesAndCalculateExcessAndExpired,
  createCustomBatch,
  findNextLocaion,
  getCustomBatchesForLocation,
  getInwardingDateText,
  getInwardingExpDate,
  getReceivedInputText,
  isQuantityMismatchInLPNLevel,
  lpnRemainingQuantity,
  updateBatchesByLocation,
} from './dispositionRules';
import { createBatch, createOngoingTaskInwards } from './inwardingRules';
import type { BatchUiConfig, InwardingBatch, InwardingTask } from './types';

const task: InwardingTask = freeze(
  {
    task_id: 'T',
    job_id: 'J',
    version: 1,
    task_type: 'TASK_TYPE_INWARDING',
    task_payload: {
      sku_id: 'S',
      attributes: { inwarding_cut_off_date: '2025-06-30', effective_shelf_life: 180 },
      suggested_locations: ['A', 'B', 'C'].map((id) => ({ id, qr_code: id })),
      requested_batches: [{ batch_id: '1', expiry_date: '2025-06-30' }],
      lpn_inwarding_details: [
        { id: 'LPN', expected_quantity: 11, accepted_quantity: 2, damaged_quantity: 1, expired_quantity: 1 },
      ],
    },
  },
  true,
);

function batch(expiry: string, received: number, uiConfig: Partial<BatchUiConfig> = {}): InwardingBatch {
  const [first] = getCustomBatchesForLocation([createOngoingTaskInwards(task)], 'A');
  if (!first?.ui_config) throw new Error('no batch');
  return {
    ...createBatch(task, '', expiry),
    qc_result: { ...first.qc_result, received_quantity: received },
    ui_config: { ...first.ui_config, ...uiConfig },
  };
}

const fresh = (received: number) => batch('2025-12-31', received);
const expired = (received: number) => batch('2025-06-29', received, { isExpired: true });
const INVOICE = ['1', '2'].map((batch_id) => ({ batch_id, expiry_date: '2025-12-31' }));
const billed = (batch_id: string): InwardingBatch => ({
  ...fresh(1),
  batch: { batch_id, expiry_date: '2025-12-31' },
});

// accepted, expired, excess, at the bin, in safety stock
type Units = [number, number, number, number, number];

test.each<[string, number, InwardingBatch[], number | undefined, Units[], number]>([
  [
    'an expired batch gets the rest',
    10,
    [fresh(6), expired(7)],
    undefined,
    [
      [6, 0, 0, 6, 0],
      [0, 4, 3, 0, 0],
    ],
    0,
  ],
  ['all expected', 10, [fresh(4)], undefined, [[4, 0, 0, 4, 0]], 6],
  ['safety stock', 10, [fresh(4)], 3, [[7, 0, 0, 4, 3]], 3],
  ['too much safety stock', 10, [fresh(4)], 8, [[10, 0, 2, 4, 6]], 0],
  ['expired safety stock', 10, [expired(4)], 3, [[0, 7, 0, 0, 0]], 3],
  ['nothing expected', 0, [fresh(5)], 2, [[0, 0, 7, 0, 0]], 0],
  ['no batch', 5, [], 2, [], 5],
])('counted units: %s', (_case, remaining, batches, safetyStock, units, left) => {
  const first = calculateInwardingDisposition(freeze(batches, true), remaining);
  // A second run starts from what was counted, not from the first result.
  const result = calculateInwardingDisposition(
    first.batches,
    remaining,
    safetyStock !== undefined,
    safetyStock,
  );
  expect(
    result.batches.map(({ qc_result: qc, putaway_result: put }) => [
      qc.accepted_quantity,
      qc.expired_quantity,
      qc.excess_quantity,
      put.quantity_at_bin,
      put.quantity_at_safety_stock,
    ]),
  ).toEqual(units);
  expect(result.remainingQtyLeft).toBe(left);
});

test.each([
  ['2025-06-30', false],
  ['2025-06-29', true],
  ['', false],
  ['soon', true],
])('a batch that expires on "%s" is refused: %s', (expiry_date, isExpired) => {
  const entry = createOngoingTaskInwards({
    ...task,
    task_payload: { ...task.task_payload, requested_batches: [{ expiry_date }] },
  });
  expect(getCustomBatchesForLocation([entry], 'A')[0]?.ui_config?.isExpired).toBe(isExpired);
  expect(getCustomBatchesForLocation([entry], 'Z')).toEqual([]);
});

test('a batch dated by packaging shows the day on its pack', () => {
  const packed = batch('2025-06-30', 0, { date_type: BatchDateType.PACKAGING });
  expect(getInwardingDateText(packed)).toBe('01/01/2025');
  expect(getInwardingExpDate('2025-01-01', packed)).toBe('2025-06-30');
  expect(getInwardingDateText(batch('2025-06-30', 0))).toBe('30/06/2025');
  expect(getInwardingDateText(createCustomBatch(packed))).toBeUndefined();
});

test.each([
  ['a lone batch without units', [batch('2025-06-30', 0)], true],
  ['a second batch without units', [fresh(1), batch('2025-06-30', 0)], false],
  ['one date twice', [fresh(1), fresh(1)], false],
  ['an added batch with a date of the invoice', [billed('1'), fresh(1)], false],
  ['one date twice on the invoice', [billed('1'), billed('2')], true],
  ['a batch of the invoice that was given another one’s date', [billed('1'), billed('3')], false],
  ['no date', [batch('', 3)], false],
  ['two batches', [fresh(1), expired(1)], true],
])('the input is complete: %s', (_case, batches, expected) => {
  expect(checkBothExpiryWithQtyFilledAndSameExpiryCheck(batches, INVOICE)).toBe(expected);
});

test.each([
  ['both batches of the invoice', 2, true],
  ['an added one beside them', 3, false],
])('an invoice without ids names one date twice: %s', (_case, count, expected) => {
  const invoice = INVOICE.map(({ expiry_date }) => ({ expiry_date }));
  const batches = Array.from({ length: count }, () => fresh(1));
  expect(checkBothExpiryWithQtyFilledAndSameExpiryCheck(batches, invoice)).toBe(expected);
});

test('an LPN is checked against what it still expects', () => {
  const entered = (units: Partial<InwardingBatch['qc_result']>) => {
    const counted = fresh(0);
    return [{ ...counted, qc_result: { ...counted.qc_result, ...units } }];
  };
  const isInvalid = (lpnId: string, units: Partial<InwardingBatch['qc_result']>) =>
    isQuantityMismatchInLPNLevel(task, lpnId, entered(units)).isInvalid;
  expect(lpnRemainingQuantity(task, 'LPN')).toBe(7);
  expect(lpnRemainingQuantity(task, 'other')).toBe(0);
  expect(isInvalid('LPN', { accepted_quantity: 5, damaged_quantity: 2 })).toBe(false);
  expect(isInvalid('LPN', { accepted_quantity: 7, excess_quantity: 1 })).toBe(false);
  expect(isInvalid('LPN', { accepted_quantity: 6 })).toBe(true);
  expect(isInvalid('', { accepted_quantity: 6 })).toBe(false);
});

test('a finished location leads to the next one, and its returns are grouped by date', () => {
  const entries = freeze([createOngoingTaskInwards(task)], true);
  expect(findNextLocaion(entries, 'B', task)?.id).toBe('C');
  expect(findNextLocaion([...entries, createOngoingTaskInwards(task, 'C')], 'B', task)).toBeNull();
  const unlabelled = { task_payload: { suggested_locations: [{ id: 'B', qr_code: '' }] } };
  expect(findNextLocaion(entries, 'A', { ...task, ...unlabelled })).toBeNull();

  const packed = { date_type: BatchDateType.PACKAGING };
  const { batches } = calculateInwardingDisposition(
    [batch('2025-06-30', 4, packed), batch('2025-06-30', 3, { isExpired: true }), batch('2025-07-01', 0)],
    5,
  );
  const [entry] = updateBatchesByLocation('A', entries, batches);
  expect(entry).toMatchObject({ isCompleted: true, unitsPlaced: 4 });
  expect(combineBatchesAndCalculateExcessAndExpired(entry ? [entry] : [], task)).toEqual([
    { date: '2025-06-30', dateType: BatchDateType.EXPIRY, qty: 3, imageId: '' },
  ]);
});

test('a count of 0 shows once it was typed', () => {
  expect(getReceivedInputText(fresh(0))).toBe('');
  expect(getReceivedInputText(batch('', 0, { hasReceivedInputTouched: true }))).toBe('0');
  expect(getReceivedInputText(createBatch(task))).toBe('');
});
