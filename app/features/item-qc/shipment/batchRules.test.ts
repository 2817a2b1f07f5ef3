import { updateDynamicShelfLifeData } from '@/task-service/tasks/shelfLifeRules';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import type { InputTypeKey } from '@/task-service/tasks/taskVocabulary';
import { getQcCounts } from '../qcRules';
import * as rules from './batchRules';
import type { QcForm } from './types';

const formOf = (...batches: Partial<LoaderTaskItem>[]) =>
  rules.createForm({
    task_id: 'T-1',
    job_id: 'J-1',
    task_type: 'TASK_TYPE_INVENTORY_QC',
    task_state: 'TASK_STATE_STARTED',
    version: 1,
    start_time: '2024-12-20T10:00:00',
    task_info: {
      sku_info: batches.map((batch) => ({
        sku_id: '1',
        name: 'Tea',
        variant: '25 bags',
        expiry_date: '2025-01-10',
        shelf_life_days: 30,
        inwarding_cutoff: 10,
        price: 100,
        catalog_price: 100,
        invoice_price: 80,
        sp_type: 'SP_TYPE_STANDARD',
        ...batch,
      })),
    },
  });

const type = ({ task, rows }: QcForm, input: InputTypeKey, text: string) =>
  rules.onDsdShipmentScreenTextInputChange('1', 0, input, text, task, rows, 20);
const day = (date: string) => new Date(`${date}T00:00:00`);

test.each([
  ['2025-01-19', { isDateInvalid: false, isDateExpired: false }],
  ['2025-01-20', { isDateInvalid: true, isDateExpired: false }],
  ['2024-12-30', { isDateInvalid: false, isDateExpired: false }],
  ['2024-12-29', { isDateInvalid: false, isDateExpired: true }],
])('the expiry %s is judged by the start of the task', (date, flags) => {
  expect(rules.onDsdShipmentScreenOnDateChange(formOf({}), 0, day(date)).rows[0]).toMatchObject(flags);
});

test.each([
  ['the catalogue’s shelf life holds', '20', 30, '2025-01-08'],
  ['the task’s holds where the catalogue has an empty text', '', 30, '2025-01-18'],
  ['the same where it has no number', 'n/a', 30, '2025-01-18'],
  ['the same where it has no day', '0', 30, '2025-01-18'],
  ['without either, the expiry itself must be entered', null, null, ''],
  ['the same where neither has a day', '0', 0, ''],
])('a date of packaging: %s', (_case, shelfLifeNumber, shelf_life_days, expiry) => {
  const { task } = formOf({ date_type: 'Packaging date', shelf_life_days });
  const form = rules.createForm(
    updateDynamicShelfLifeData(task, { id: '1', variant: null, attributes: { shelfLifeNumber } }),
  );
  const dated = rules.onDsdShipmentScreenOnDateChange(form, 0, day('2024-12-19'));
  expect(getTaskItems(dated.task)[0]?.expiry_date).toBe(expiry);
  const counted = type(dated, 'received_qty', '5');
  expect(rules.isFormComplete(counted, false)).toBe(expiry !== '');
  const retyped = rules.onExpriyTypeChange(counted, 0, 'Expiry date');
  expect(
    rules.isFormComplete(rules.onDsdShipmentScreenOnDateChange(retyped, 0, day('2025-01-05')), false),
  ).toBe(true);
});

test.each<[string, Partial<LoaderTaskItem>, InputTypeKey, string, boolean]>([
  ['an MRP at the edge of the tolerance', {}, 'mrp', '120', true],
  ['an MRP beyond it', {}, 'mrp', '120.5', false],
  ['an MRP beyond that of the lowest known one', { price_list: [100, 90] }, 'mrp', '110', false],
  ['an MRP lowered to the cost price', {}, 'mrp', '80', false],
  ['a cost price as high as the MRP', {}, 'invoice_price', '100', false],
  ['the same of a freebie', { item_type: 'ITEM_TYPE_FREEBIE' }, 'invoice_price', '100', true],
  ['its MRP, typed again', { item_type: 'ITEM_TYPE_FREEBIE', invoice_price: 100 }, 'mrp', '100', true],
  ['no cost price', {}, 'invoice_price', '', false],
  ['no number as the price of a freebie', { item_type: 'ITEM_TYPE_FREEBIE' }, 'mrp', 'NaN', false],
  ['no number of damaged units', {}, 'damaged_units', 'NaN', false],
  ['more units than are allowed', {}, 'received_qty', '1000', false],
  [
    'an item whose shelf life the catalogue lacks',
    { shelf_life_days: Number.NaN, inwarding_cutoff: Number.NaN },
    'mrp',
    '100',
    true,
  ],
])('%s', (_case, batch, input, text, isComplete) => {
  const counted = type(formOf(batch), 'received_qty', '5');
  expect(rules.isFormComplete(type(counted, input, text), false)).toBe(isComplete);
});

test('a further line with too many units, or more damaged than received ones, is neither saved nor submitted', () => {
  const enter = (form: QcForm, text: string, isDamaged: boolean) =>
    rules.onInputChangeWithinBatch(form, 0, 0, text, isDamaged);
  const added = enter(rules.addToThisBatch(type(formOf({}), 'received_qty', '1'), 0), '5', false);
  const lowered = enter(enter(added, '5', true), '2', false);
  for (const wrong of [
    enter(added, '6', true),
    lowered,
    enter(added, 'NaN', true),
    enter(added, '1000', false),
  ]) {
    expect(rules.isFormComplete(wrong, false)).toBe(false);
    expect(rules.mergeSubBatches(wrong, 0)).toEqual(wrong);
  }

  const saved = rules.mergeSubBatches(enter(lowered, '7', false), 0);
  expect(getTaskItems(saved.task).map(getQcCounts)).toMatchObject([{ received: 8, damaged: 5 }]);
  expect(saved.rows).toMatchObject([{ batches: [], showDamagedInput: true }]);
  expect(rules.isFormComplete(saved, false)).toBe(true);
});

test('a late MRP finds its batch, unless that is gone or has another date', () => {
  const asked = rules.onDsdShipmentScreenOnDateChange(
    formOf({}, {}),
    1,
    day('2025-01-05'),
    'INWARDING_TYPE_DSD',
  );
  const answer = (form: QcForm) =>
    rules.takeLookedUpMrps(form, asked.rows[1]?.key ?? '', '2025-01-05', [60, 55]);
  const pricesOf = (form: QcForm) => getTaskItems(form.task).map(({ price }) => price);

  const movedUp = answer(rules.onRemoveSkuBatch(asked, 0));
  expect(pricesOf(movedUp)).toEqual([55]);
  expect(movedUp.rows).toMatchObject([{ isMrpPending: false }]);
  expect(pricesOf(answer(rules.addSkuItemBatch(rules.onRemoveSkuBatch(asked, 1))))).toEqual([100, 100]);

  // A batch that was added during the lookup has the same date, and may be the one that stays.
  const replaced = answer(rules.onRemoveSkuBatch(rules.addSkuItemBatch(asked), 1));
  expect([pricesOf(replaced), replaced.rows[1]?.isMrpPending]).toEqual([[100, 55], false]);

  const redated = answer(
    rules.onDsdShipmentScreenOnDateChange(asked, 1, day('2025-01-06'), 'INWARDING_TYPE_DSD'),
  );
  expect(pricesOf(redated)).toEqual([100, 100]);
  expect(redated.rows[1]?.isMrpPending).toBe(true);
});
