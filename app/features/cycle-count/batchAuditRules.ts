import { DateFormat, type DateOrTime } from '@/core/utils/dateUtils';
import dayjs, { type Dayjs } from '@/core/utils/dayjs';
import { TaskType } from '@/task-service/tasks/taskVocabulary';
import { BATCH_STACK_IMPRESSION } from './constants';
import {
  type CycleCountTask,
  ECycleCountFilterTag,
  type InventoryReportBatch,
  type InventoryReportPayload,
  type InventoryValues,
} from './types';

type MaybeTask = CycleCountTask | null | undefined;
type SelectedBatch = Partial<InventoryReportBatch>;

const OLDEST_BATCH_YEARS = 4;
const NO_DATE = 'N/A';

const batchesOf = (task: MaybeTask) => task?.task_payload?.inventory_report ?? [];
export const shelfLifeOf = (task: MaybeTask) =>
  task?.task_payload?.cycle_count_meta?.effective_shelf_life ?? 0;
const toShownDate = (date: Dayjs) => (date.isValid() ? date.format(DateFormat.Do_MMM_YYYY) : NO_DATE);

/** A task lists each expiry date once, and goods that never expire as one batch without a date. */
const isSameBatch = (one: SelectedBatch, other: SelectedBatch) =>
  (one.expiry_date || null) === (other.expiry_date || null);

/** Both dates of a batch as shown. */
const getShownDates = (expiry: Dayjs, shelfLife: number) => ({
  ui_packaging_date: toShownDate(expiry.subtract(shelfLife, 'day')),
  ui_expiry_date: toShownDate(expiry),
});

export const isTaskTypeBatchAudit = (task: MaybeTask) =>
  task?.task_payload?.cycle_count_type === ECycleCountFilterTag.CYCLE_COUNT_TYPE_BATCH;

/** The task with the dates that its batches show. */
export function updateTaskWithBatchLevelUIConfigs(task: CycleCountTask): CycleCountTask {
  if (!task.task_payload?.inventory_report) return task;
  const inventory_report = batchesOf(task).map((batch) => ({
    ...batch,
    ...getShownDates(dayjs(batch.expiry_date ?? null), shelfLifeOf(task)),
  }));
  return { ...task, task_payload: { ...task.task_payload, inventory_report } };
}

export const getAuditCompletedBatches = (task: MaybeTask) =>
  batchesOf(task).filter((batch) => batch.is_audit_complete);

/** A task without batches is not done until one was added and counted. */
export const hasBatchAuditCompleted = (task: MaybeTask) =>
  batchesOf(task).length > 0 && batchesOf(task).every((batch) => batch.is_audit_complete);

/** A new record of the task from the back end, with the counts that so far only the device has. */
export function keepCountedBatches(task: CycleCountTask, held: MaybeTask): CycleCountTask {
  const counted = getAuditCompletedBatches(held);
  if (!task.task_payload || held?.task_id !== task.task_id || counted.length === 0) return task;
  const listed = batchesOf(task);
  const inventory_report = [
    ...listed.map((batch) => counted.find((one) => isSameBatch(one, batch)) ?? batch),
    ...counted.filter((batch) => !listed.some((one) => isSameBatch(one, batch))),
  ];
  return { ...task, task_payload: { ...task.task_payload, inventory_report } };
}

// New batches. The worker enters expiry dates in the expiry view, else packaging dates.

const getExpiryDay = (task: MaybeTask, date: DateOrTime, isExpiryView: boolean) =>
  dayjs(date).add(isExpiryView ? 0 : shelfLifeOf(task), 'day');

export const getExpiryDateFromSelectedDate = (task: MaybeTask, date: DateOrTime, isExpiryView: boolean) =>
  getExpiryDay(task, date, isExpiryView).format(DateFormat.YYYY_MM_DD);

export const updateNewBatchWithDate = (
  task: MaybeTask,
  date: DateOrTime,
  isExpiryView: boolean,
): InventoryReportBatch => ({
  expiry_date: getExpiryDateFromSelectedDate(task, date, isExpiryView),
  ...getShownDates(getExpiryDay(task, date, isExpiryView), shelfLifeOf(task)),
  ui_add_new_batch: true,
});

/** The latest date offered for a new batch: of one packed today. Without a shelf life there is no such limit. */
export function getMaxDateAllowedForNewBatch(isExpiryView: boolean, shelfLifeDays = 0) {
  if (!shelfLifeDays) return undefined;
  return dayjs()
    .add(isExpiryView ? shelfLifeDays : 0, 'day')
    .toDate();
}

export const getMinDateAllowedForNewBatch = (isExpiryView: boolean, shelfLifeDays = 0) =>
  dayjs()
    .subtract(OLDEST_BATCH_YEARS, 'year')
    .add(isExpiryView ? shelfLifeDays : 0, 'day')
    .toDate();

// Counting a batch

const toCount = (typed: string) => Number(typed) || 0;

/** The selected batch, marked as not found or not. Empty if it has left the task's list meanwhile. */
export function updateBatchNotFoundState(
  task: MaybeTask,
  selectedBatch: SelectedBatch,
  isBatchNotFound = false,
): SelectedBatch {
  const batch = selectedBatch.ui_add_new_batch
    ? selectedBatch
    : batchesOf(task).find((one) => isSameBatch(one, selectedBatch));
  return batch ? { ...batch, ui_batch_not_found: isBatchNotFound } : {};
}

function getCountedBatch(
  batch: InventoryReportBatch,
  { ui_batch_not_found }: SelectedBatch,
  { acceptedUnits, damagedUnits }: InventoryValues,
): InventoryReportBatch {
  const {
    ui_add_new_batch,
    ui_batch_not_found: _oldMark,
    accepted_quantity,
    damaged_quantity,
    ...rest
  } = batch;
  return {
    ...rest,
    is_audit_complete: true,
    ...(ui_batch_not_found !== undefined && { ui_batch_not_found }),
    ...(!ui_batch_not_found && {
      accepted_quantity: toCount(acceptedUnits),
      damaged_quantity: toCount(damagedUnits),
    }),
  };
}

/** The task with the selected batch counted. A batch that its list lacks is added to the list. */
export function updateTaskWithBatchInventory(
  task: CycleCountTask,
  selectedBatch: SelectedBatch,
  inventoryValues: InventoryValues,
): CycleCountTask {
  if (!task.task_payload) return task;
  const { expiry_date = null } = selectedBatch;
  const listed = batchesOf(task);
  const isListed = listed.some((batch) => isSameBatch(batch, selectedBatch));
  const batches = isListed ? listed : [...listed, { ...selectedBatch, expiry_date }];
  const inventory_report = batches.map((batch) =>
    isSameBatch(batch, selectedBatch) ? getCountedBatch(batch, selectedBatch, inventoryValues) : batch,
  );
  return { ...task, task_payload: { ...task.task_payload, inventory_report } };
}

/** Whether the batch may no longer be sold to customers. */
export const hasCxCutOffBreachedForBatch = (task: MaybeTask, { expiry_date }: SelectedBatch) =>
  expiry_date !== undefined &&
  dayjs(expiry_date)
    .subtract(task?.task_payload?.cycle_count_meta?.sellable_shelf_life ?? 0, 'day')
    .isBefore(dayjs(), 'day');

/** An empty value reads as 0. */
export const hasInputThresholdBreached = (value: number | string, limit: number | string) =>
  Number(value) > Number(limit);

// Where to place a counted batch: the older one goes in front

/** The picture for two batches. `count` says how many are counted: 1, or 2 if this one is counted again. */
export function getStackBatchImpression(
  expiryDate: string,
  auditCompletedBatches: InventoryReportBatch[],
  count: number,
) {
  const others = {
    1: auditCompletedBatches[0],
    2: auditCompletedBatches.find((batch) => batch.expiry_date !== expiryDate),
  };
  const other = count === 1 || count === 2 ? others[count] : undefined;
  return other && dayjs(expiryDate).isBefore(dayjs(other.expiry_date), 'day')
    ? BATCH_STACK_IMPRESSION.OLDER_BATCH_IN_FRONT_BATCH_2
    : BATCH_STACK_IMPRESSION.NEWER_BATCH_IN_BACK_BATCH_2;
}

/** The picture for a batch that is about to be counted. */
export function chooseStackBatchImpression(
  expiryDate: string,
  auditCompletedBatches: InventoryReportBatch[],
) {
  const count = auditCompletedBatches.length;
  const isRecount = auditCompletedBatches.some((batch) => isSameBatch(batch, { expiry_date: expiryDate }));
  if (count === 0 || (count === 1 && isRecount)) return BATCH_STACK_IMPRESSION.NEWER_BATCH_IN_BACK_BATCH_1;
  if (count === 1 || (count === 2 && isRecount)) {
    return getStackBatchImpression(expiryDate, auditCompletedBatches, count);
  }
  return BATCH_STACK_IMPRESSION.OLDER_BATCH_IN_FRONT_BATCH_3_OR_MORE;
}

export function getRequestBodyForCompleteTask(
  task: CycleCountTask,
  { acceptedUnits, damagedUnits }: InventoryValues,
  isBatchAudit: boolean,
): InventoryReportPayload {
  const agg_count = {
    accepted_quantity: toCount(acceptedUnits),
    damaged_quantity: toCount(damagedUnits),
  };
  return {
    task_id: task.task_id ?? '',
    task_type: TaskType.TASK_TYPE_CYCLE_COUNT,
    version: task.version || -1,
    task_payload: isBatchAudit ? { inventory_report: batchesOf(task) } : { agg_count },
  };
}
