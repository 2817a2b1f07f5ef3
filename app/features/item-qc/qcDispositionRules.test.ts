import { freeze } from '@reduxjs/toolkit';
import { BatchDateType } from '@/core/texts/skuVocabulary';
import { NO_UNITS } from '@/task-service/tasks/taskRecords';
import type { InventoryQcMeta, LoaderTask } from '@/task-service/tasks/taskTypes';
import { calculateAggregateMissingAndExcess, markAllAsMissingItemQc } from './qcDispositionRules';
import {
  getFilteredItemsByTag,
  getInvoiceTotalForPrSummary,
  getLabelDate,
  getLabelType,
  isPRRequired,
  segregateRedOrangeGreen,
} from './qcRules';
import type { ItemQcBatchInput, ItemQcSubBatch } from './qcTypes';

interface Batch {
  expires: string;
  received: number;
  damaged?: number;
  isExpired?: boolean;
  parts?: ItemQcSubBatch[];
}

/** With a count that this version of the app doesn't know. */
const RECEIVED = { ...NO_UNITS, short_dated: 3 };

const toTask = (expected: number, batches: Batch[]): LoaderTask => ({
  task_id: 'T',
  job_id: 'J',
  task_type: 'TASK_TYPE_INVENTORY_QC',
  task_state: 'TASK_STATE_CREATED_PARTIALLY_COMPLETED',
  version: 1,
  task_info: {
    sku_info: batches.map(({ expires, received, damaged = 0 }, index) => ({
      sku_id: 'S',
      name: 'Rice',
      variant: '1 kg',
      expiry_date: expires,
      date_type: '',
      invoice_price: 10 + index,
      inventory_qc_meta: { ...RECEIVED, received, damaged },
    })),
    task_meta_qc: { inventory_qc_meta_aggregate: { ...RECEIVED, total_quantity: expected } },
  },
});

const toInputs = (batches: Batch[]): ItemQcBatchInput[] =>
  batches.map(({ expires, isExpired = false, parts = [] }) => ({
    expDate: expires,
    isDateExpired: isExpired,
    isDateInvalid: false,
    showDamagedInput: false,
    showMRPExceedError: false,
    showInvoicePriceExceedError: false,
    showDamagedExceedError: false,
    batches: parts,
  }));

function settle(expected: number, batches: Batch[], available?: number) {
  const task = freeze(toTask(expected, batches), true);
  const details = available === undefined ? null : { remaining_qty_po: available };
  return calculateAggregateMissingAndExcess(task, freeze(toInputs(batches), true), details);
}

const JUNE = '2025-06-30';
const MAY = '2025-05-31';

test.each<[string, number, Batch[], number | undefined, Partial<InventoryQcMeta>]>([
  [
    'exactly what was expected',
    10,
    [{ expires: JUNE, received: 10 }],
    undefined,
    { received: 10, good_to_go: 10 },
  ],
  [
    'too many, some damaged',
    10,
    [{ expires: JUNE, received: 12, damaged: 3 }],
    undefined,
    { received: 12, good_to_go: 9, damaged: 1, excess: 2 },
  ],
  [
    'too few, one damaged',
    10,
    [{ expires: JUNE, received: 8, damaged: 1 }],
    undefined,
    { received: 8, good_to_go: 7, damaged: 1, missing: 2 },
  ],
  ['nothing arrived', 10, [{ expires: JUNE, received: 0 }], undefined, { missing: 10 }],
  [
    'beyond the purchase order',
    10,
    [{ expires: JUNE, received: 10 }],
    6,
    { received: 10, good_to_go: 6, excess_pr: 4 },
  ],
  [
    'beyond the purchase order and damaged',
    10,
    [{ expires: JUNE, received: 12, damaged: 2 }],
    6,
    { received: 12, good_to_go: 6, excess: 2, excess_pr: 4 },
  ],
  [
    'within the purchase order',
    10,
    [{ expires: JUNE, received: 8 }],
    10,
    { received: 8, good_to_go: 8, missing: 2 },
  ],
  [
    'counted in parts',
    10,
    [
      {
        expires: JUNE,
        received: 3,
        parts: [
          { received: 3, damaged: 0, showDamaged: false },
          { received: 4, damaged: 1, showDamaged: true },
        ],
      },
    ],
    undefined,
    { received: 10, good_to_go: 9, damaged: 1 },
  ],
])('units of one batch: %s', (_case, expected, batches, available, counts) => {
  const settled = settle(expected, batches, available);
  expect(settled.task_info?.task_meta_qc?.inventory_qc_meta_aggregate).toEqual({
    ...RECEIVED,
    total_quantity: expected,
    ...counts,
  });
});

test('the batch that keeps longest is served first, also when it was entered last', () => {
  const settled = settle(10, [
    { expires: MAY, received: 5, damaged: 2, isExpired: true },
    { expires: JUNE, received: 6 },
  ]);
  const batches = settled.task_info?.sku_info ?? [];
  expect(batches.map((batch) => [batch.expiry_date, batch.invoice_price])).toEqual([
    [JUNE, 10],
    [MAY, 10],
  ]);
  expect(batches[0]?.inventory_qc_meta).toMatchObject({ good_to_go: 6, expired: 0, excess: 0 });
  expect(batches[1]?.inventory_qc_meta).toMatchObject({ good_to_go: 0, expired: 4, damaged: 0, excess: 1 });
});

test('an item marked missing loses all expected units from its earliest batch, whatever was found before', () => {
  const marked = markAllAsMissingItemQc(
    freeze(
      toTask(10, [
        { expires: MAY, received: 4 },
        { expires: JUNE, received: 6, damaged: 1 },
      ]),
      true,
    ),
  );
  expect(marked.task_info?.sku_info?.map((batch) => batch.inventory_qc_meta)).toEqual([
    RECEIVED,
    { ...RECEIVED, missing: 10 },
  ]);
  expect(marked.task_info?.task_meta_qc?.inventory_qc_meta_aggregate).toEqual({
    ...RECEIVED,
    total_quantity: 10,
    missing: 10,
  });
});

test('only rejected and missing units need a purchase return', () => {
  const onlyExcess = settle(10, [{ expires: JUNE, received: 12 }]);
  const short = settle(10, [{ expires: JUNE, received: 8, damaged: 1 }]);
  expect(isPRRequired([onlyExcess])).toBe(false);
  expect(isPRRequired([onlyExcess, short])).toBe(true);

  const { tagWiseData, totalSkus } = getFilteredItemsByTag([onlyExcess, short]);
  expect(tagWiseData.excess).toEqual([]);
  expect(totalSkus).toHaveLength(2);
  expect(getInvoiceTotalForPrSummary(tagWiseData)).toEqual([30, 2]);
  expect(getInvoiceTotalForPrSummary(null)).toEqual([0, 0]);

  expect(segregateRedOrangeGreen(short)?.header).toMatchObject({
    mrpType: 'EXP',
    manufacturingDate: '30/JUN/2025',
  });
  const quantities = (task: LoaderTask) => {
    const summary = segregateRedOrangeGreen(task);
    return [summary?.placeItems, summary?.returnItems, summary?.reviewItems].map((lines) =>
      lines?.map((line) => line.quantity),
    );
  };
  expect(quantities(onlyExcess)).toEqual([['10'], ['2'], []]);
  expect(quantities(short)).toEqual([[], [], ['10']]);
});

test.each([
  ['that day', 30, 'PKG 29/MAY/2025'],
  ['its expiry where it has no shelf life', 0, 'EXP 30/JUN/2025'],
])('a batch known by the day of its packaging is shown with %s', (_shown, shelf_life_days, label) => {
  const batch = {
    sku_id: 'S',
    name: 'Rice',
    variant: '1 kg',
    expiry_date: JUNE,
    date_type: BatchDateType.PACKAGING,
    shelf_life_days,
    meta: { expiry_date_delta: 2 },
  };
  expect(`${getLabelType(batch)} ${getLabelDate(batch)}`).toBe(label);
});
