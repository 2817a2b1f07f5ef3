import { useEffect, useState } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { createCustomBatch } from '../dispositionRules';
import { getInputLimit } from '../inwardingRules';
import type { InwardingBatch } from '../types';
import { useInwardingLoaderViewModel } from '../useInwardingLoaderViewModel';
import {
  getInputBatches,
  withDamaged,
  withOtherDateType,
  withPickedDate,
  withReceived,
  withUiConfig,
} from './inputBatchRules';

const recordDateChange = (taskId: string, before: InwardingBatch, after: InwardingBatch) =>
  recordNREvent({
    eventName: NR_EVENT_NAMES.INWARDING_EXP_DATE_CHANGE,
    data: { oldExpDate: before.batch.expiry_date, newExpDate: after.batch.expiry_date },
    taskId,
    batchId: before.batch.batch_id,
  });

/** The batches found at a location, as they are being typed. Leaving the screen drops them. */
export function useBatchInput(locationId: string, lpnId: string) {
  const { ongoingTask, ongoingTaskInwards } = useInwardingLoaderViewModel();
  const [batches, setBatches] = useState<InwardingBatch[]>([]);
  const taskId = ongoingTask?.task_id ?? '';
  const jobId = ongoingTask?.job_id;

  // biome-ignore lint/correctness/useExhaustiveDependencies: another copy of the same task must not drop what was typed
  useEffect(() => {
    const loaded = getInputBatches(ongoingTask, ongoingTaskInwards, locationId);
    const isDone = ongoingTaskInwards.some((entry) => entry.locationId === locationId && entry.isCompleted);
    // Once the location is done, its screen closes. Until it is gone, it keeps showing what was typed.
    if (!isDone) setBatches(loaded);
    createScreenEvents(Screens.ITEM_INWARDING, taskId).logImpression(ObjectNames.ITEM_BATCH_DETAILS, {
      batches: loaded,
      locationId,
      jobId,
      lpnId,
    });
  }, [jobId, taskId, ongoingTaskInwards, locationId]);

  const change = (index: number, edit: (batch: InwardingBatch) => InwardingBatch) =>
    setBatches((current) => current.map((batch, position) => (position === index ? edit(batch) : batch)));

  return {
    batches,
    limit: getInputLimit(ongoingTask),
    onReceivedChange: (text: string, index: number) => change(index, withReceived(text)),
    onDamageChange: (text: string) => change(0, withDamaged(text)),
    onShowDamagePress: () => change(0, (batch) => withUiConfig(batch, { showDamage: true })),
    openDatePicker: (index: number) =>
      change(index, (batch) => withUiConfig(batch, { showDatePicker: true })),
    onDateChange(pickedDate: Date | undefined, index: number, drawn: InwardingBatch) {
      if (!pickedDate) {
        change(index, (batch) => withUiConfig(batch, { showDatePicker: false }));
        return;
      }
      const dated = withPickedDate(drawn, pickedDate);
      change(index, (batch) => withPickedDate(batch, pickedDate));
      if (dated.batch.expiry_date !== drawn.batch.expiry_date) recordDateChange(taskId, drawn, dated);
    },
    onDateTypeToggle: (index: number) => change(index, withOtherDateType),
    onToggleBatchDetailsView: (index: number) =>
      change(index, (batch) => withUiConfig(batch, { isUnCollapsed: !batch.ui_config?.isUnCollapsed })),
    onAddBatch: () =>
      setBatches((current) => (current[0] ? [...current, createCustomBatch(current[0])] : current)),
    onRemoveBatch: (index: number) =>
      setBatches((current) => current.filter((_, position) => position !== index)),
  };
}

export type BatchEdits = Omit<ReturnType<typeof useBatchInput>, 'batches'>;
