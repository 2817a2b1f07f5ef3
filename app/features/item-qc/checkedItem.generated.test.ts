import fc from 'fast-check';
import { sumOver } from '@/core/utils/sumOver';
import { getQcAggregate, NO_UNITS } from '@/task-service/tasks/taskRecords';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { cases } from '../../../pod/generatedCases';
import { calculateAggregateMissingAndExcess } from './qcDispositionRules';
import { createForm, onDsdShipmentScreenTextInputChange } from './shipment/batchRules';
import type { QcForm } from './shipment/types';

/**
 * A loader counts an item of a delivery batch by batch. Each unit that the supplier has billed is then
 * accepted, missing or sent back, and only what came above that is excess. Opening the check again and
 * confirming it unchanged changes nothing.
 */

interface Delivery {
  billed: number;
  /** Units that the purchase order allows, where that is known. */
  ordered: number | null;
  batches: { received: number; damaged: number; isExpired: boolean }[];
}

const units = fc.integer({ min: 0, max: 12 });
const batch = fc.record({ received: units, damaged: units, isExpired: fc.boolean() });
const delivery: fc.Arbitrary<Delivery> = fc.record({
  billed: fc.integer({ min: 1, max: 20 }),
  ordered: fc.option(units),
  batches: fc.array(batch, { minLength: 1, maxLength: 3 }),
});

const toTask = ({ billed, batches }: Delivery): LoaderTask => ({
  task_id: 'T',
  job_id: 'J',
  task_type: 'TASK_TYPE_INVENTORY_QC',
  task_state: 'TASK_STATE_STARTED',
  version: 1,
  start_time: '2025-03-01T10:00:00',
  task_info: {
    sku_info: batches.map(({ isExpired }, at) => ({
      sku_id: '1',
      name: 'Tea',
      variant: null,
      expiry_date: `2025-0${isExpired ? 2 : 5}-0${at + 1}`,
    })),
    task_meta_qc: { inventory_qc_meta_aggregate: { ...NO_UNITS, total_quantity: billed } },
  },
});

function count(form: QcForm, { batches }: Delivery): QcForm {
  const type = ({ task, rows }: QcForm, at: number, input: 'received_qty' | 'damaged_units', value: number) =>
    onDsdShipmentScreenTextInputChange('1', at, input, String(value), task, rows, 0);
  return batches.reduce(
    (held, { received, damaged }, at) =>
      type(type(held, at, 'received_qty', received), at, 'damaged_units', Math.min(damaged, received)),
    form,
  );
}

test('each billed unit of a checked item is kept or goes back, also when the check is confirmed again', () => {
  fc.assert(
    fc.property(delivery, (given) => {
      const { billed, ordered, batches } = given;
      const procured = ordered === null ? null : { remaining_qty_po: ordered };
      const confirm = ({ task, rows }: QcForm) => calculateAggregateMissingAndExcess(task, rows, procured);

      const checked = confirm(count(createForm(toTask(given)), given));
      const { good_to_go, damaged, expired, missing, excess_pr, excess } = getQcAggregate(checked);
      expect(good_to_go + damaged + expired + missing + excess_pr).toBe(billed);
      expect(excess).toBe(Math.max(0, sumOver(batches, ({ received }) => received) - billed));
      expect(confirm(createForm(checked))).toEqual(checked);
    }),
    cases(1000),
  );
});
