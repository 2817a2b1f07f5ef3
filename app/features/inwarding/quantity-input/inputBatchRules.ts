import type { DateOrTime } from '@/core/utils/dateUtils';
import {
  getAlternateDateType,
  getCustomBatchesForLocation,
  getInwardingExpDate,
  isExpAllowed,
} from '../dispositionRules';
import { createBatch } from '../inwardingRules';
import type { BatchUiConfig, InwardingBatch, InwardingLocationEntry, InwardingTask } from '../types';

/** A task that names no batch still gets one, for the units that are there. */
export function getInputBatches(
  task: InwardingTask | null,
  entries: readonly InwardingLocationEntry[],
  locationId: string,
): InwardingBatch[] {
  const batches = getCustomBatchesForLocation(entries, locationId);
  if (batches.length > 0) return batches;
  const unnamed = entries.map((entry) => ({ ...entry, batches: [createBatch(task, '', '', locationId)] }));
  return getCustomBatchesForLocation(unnamed, locationId);
}

/** Whether all that was typed are numbers, and none is above the limit. */
export const areUnitsAllowed = (batches: readonly InwardingBatch[], limit: number): boolean =>
  batches.every(
    ({ qc_result: { received_quantity = 0, damaged_quantity } }) =>
      Math.max(received_quantity, damaged_quantity) <= limit,
  );

export const withUiConfig = (batch: InwardingBatch, changes: Partial<BatchUiConfig>): InwardingBatch => ({
  ...batch,
  ui_config: batch.ui_config && { ...batch.ui_config, ...changes },
});

export const withReceived =
  (text: string) =>
  (batch: InwardingBatch): InwardingBatch =>
    withUiConfig(
      { ...batch, qc_result: { ...batch.qc_result, received_quantity: Number(text) } },
      { hasReceivedInputTouched: text !== '' },
    );

export const withDamaged =
  (text: string) =>
  (batch: InwardingBatch): InwardingBatch =>
    withUiConfig(
      { ...batch, qc_result: { ...batch.qc_result, damaged_quantity: Number(text) } },
      { hasDamagedInputTouched: text !== '' },
    );

export function withPickedDate(batch: InwardingBatch, pickedDate: DateOrTime): InwardingBatch {
  const dated = {
    ...batch,
    batch: { ...batch.batch, expiry_date: getInwardingExpDate(pickedDate, batch) },
  };
  const isExpired = !isExpAllowed(dated, batch.ui_config?.inwardingCutoffDate ?? '');
  return withUiConfig(dated, { showDatePicker: false, isExpired });
}

export const withOtherDateType = (batch: InwardingBatch): InwardingBatch =>
  withUiConfig(batch, { date_type: getAlternateDateType(batch) });
