import type { DateOrTime } from '@/core/utils/dateUtils';
import { verifyInputLimit } from '@/core/utils/numberUtils';
import { isValidDigit } from '@/core/utils/valueChecks';
import {
  createCustomBatch,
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
  return getCustomBatchesForLocation(unnamed, locationId).map((batch) => createCustomBatch(batch));
}

/** What a typed text counts; nothing for what is no whole number. */
export function toUnits(text: string, limit?: number | null): { units: number; isFilled: boolean } | null {
  if (!isValidDigit(text)) return null;
  const allowed = verifyInputLimit(text, limit);
  return { units: Number(allowed), isFilled: allowed !== '' };
}

export const withUiConfig = (batch: InwardingBatch, changes: Partial<BatchUiConfig>): InwardingBatch => ({
  ...batch,
  ui_config: batch.ui_config && { ...batch.ui_config, ...changes },
});

export const withReceived =
  (units: number, hasReceivedInputTouched: boolean) =>
  (batch: InwardingBatch): InwardingBatch =>
    withUiConfig(
      { ...batch, qc_result: { ...batch.qc_result, received_quantity: units } },
      { hasReceivedInputTouched },
    );

export const withDamaged =
  (units: number, hasDamagedInputTouched: boolean) =>
  (batch: InwardingBatch): InwardingBatch =>
    withUiConfig(
      { ...batch, qc_result: { ...batch.qc_result, damaged_quantity: units } },
      { hasDamagedInputTouched },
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
