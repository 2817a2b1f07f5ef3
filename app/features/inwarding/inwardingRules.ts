import type { BatchDateType } from '@/core/texts/skuVocabulary';
import { getKnownDateType } from '@/core/utils/dateUtils';
import { MAX_QTY_ALLOWED } from '@/core/utils/numberUtils';
import { withoutNulls } from '@/core/utils/received';
import { sumOver } from '@/core/utils/sumOver';
import { getInwardingTaskCompleteType } from '@/task-service/tasks/taskRules';
import { EInwardingQCMetaType, EInwardingTaskType, TaskState } from '@/task-service/tasks/taskVocabulary';
import type {
  BatchAggregatedQc,
  InwardingBatch,
  InwardingLocationEntry,
  InwardingQcResult,
  InwardingTask,
  InwardingTaskCompletePayload,
  InwardingTaskPayload,
  InwardingTotals,
  QcTagDetails,
  RequestedBatch,
  ReviewedBatch,
  SuggestedLocation,
} from './types';

type Task = InwardingTask | null | undefined;

const attributesOf = (task: Task) => task?.task_payload?.attributes ?? {};

export const getSkuId = (task: Task): string => task?.task_payload?.sku_id ?? '';
export const getSkuImage = (task: Task): string => attributesOf(task).image ?? '';
export const getSkuName = (task: Task): string => attributesOf(task).product_name ?? '';
export const getSkuVariant = (task: Task): string => attributesOf(task).variant ?? '';

/** The most units that a field takes. */
export const getInputLimit = (task: Task): number =>
  attributesOf(task).max_allowed_input_quantity ?? MAX_QTY_ALLOWED;

export const getSkuIDFormatted = (payload?: InwardingTaskPayload | null): string =>
  `SKU ID: ${payload?.sku_id ?? ''}`;
export const getSkuInwardableQty = (task: Task): number =>
  task?.task_payload?.max_pending_inwardable_quantity ?? 0;
export const getSkuPrimaryLocation = (task: Task): SuggestedLocation | undefined =>
  task?.task_payload?.suggested_locations?.[0];
export const getSkuShelfLifeDays = (task: Task): number => attributesOf(task).effective_shelf_life ?? 0;
export const getInwardingCutOffDate = (task: Task): string => attributesOf(task).inwarding_cut_off_date ?? '';
export const getMinExpDate = (task: Task): string => attributesOf(task).min_allowed_expiry_date ?? '';
/** Which date the loader reads from the packs. */
export const getDateType = (task: Task): BatchDateType =>
  getKnownDateType(attributesOf(task).expiry_type, getSkuShelfLifeDays(task));
export const extractRequestedBatches = (task: Task): RequestedBatch[] =>
  task?.task_payload?.requested_batches ?? [];

export function isExpiryDateEditable(task: Task): boolean {
  const { expiry_date_editable: isEditable } = attributesOf(task);
  return isEditable === undefined || isEditable === true;
}

export const isTaskViewForPendingInwarding = (state?: TaskState) => state === getInwardingNewTaskType();
export const isTaskViewForPartiallyCompleted = (state?: TaskState) =>
  state === getInwardingTaskCompleteType();

export const NO_QC_UNITS: InwardingQcResult = {
  accepted_quantity: 0,
  damaged_quantity: 0,
  excess_quantity: 0,
  expired_quantity: 0,
  missing_quantity: 0,
};

export function createBatch(task: Task, batchId = '', expiryDate = '', locationId?: string): InwardingBatch {
  const primary = getSkuPrimaryLocation(task);
  return {
    batch: { batch_id: batchId, expiry_date: expiryDate },
    qc_result: { ...NO_QC_UNITS },
    putaway_result: {
      location: { id: locationId || primary?.id || '', user_added: primary?.user_added ?? false },
      quantity_at_bin: 0,
      quantity_at_safety_stock: 0,
    },
  };
}

/** A batch without a quantity still gets a line, one of 0 units doesn't. */
export const getInitialBatches = (task: Task, locationId?: string): InwardingBatch[] =>
  extractRequestedBatches(task)
    .filter((batch) => batch.quantity !== 0)
    .map((batch) => createBatch(task, batch.batch_id ?? '', batch.expiry_date ?? '', locationId));

export function createOngoingTaskInwards(
  task: Task,
  locationId?: string,
  locationQrCode?: string,
  floorLevel?: number | null,
): InwardingLocationEntry {
  const primary = getSkuPrimaryLocation(task);
  return {
    locationId: locationId || primary?.id || '',
    locationQrCode: locationQrCode || primary?.qr_code || '',
    unitsPlaced: 0,
    unitsDamaged: 0,
    isCompleted: false,
    userAdded: primary?.user_added ?? false,
    effectiveShelfLifeDays: getSkuShelfLifeDays(task),
    isExpiryDateEditable: isExpiryDateEditable(task),
    minAllowedExpDate: getMinExpDate(task),
    inwardingCutoffDate: getInwardingCutOffDate(task),
    dateType: getDateType(task),
    primaryFcOperationType: primary?.primary_fc_operation_type ?? '',
    batches: getInitialBatches(task, locationId),
    floor_level: floorLevel === undefined ? primary?.floor_level : floorLevel,
  };
}

/** The task with the location that the loader chose as its only one. */
export const updateOngoingTaskLocation = (
  task: InwardingTask,
  locationId: string,
  locationQrCode: string,
  primaryFcOperationType: string,
  isItemAlreadyMappedToNewLocation: boolean,
): InwardingTask => ({
  ...task,
  task_payload: {
    ...task.task_payload,
    suggested_locations: [
      {
        id: locationId,
        qr_code: locationQrCode,
        putaway_priority: 1,
        user_added: true,
        primary_fc_operation_type: primaryFcOperationType,
      },
    ],
  },
  is_item_already_mapped_to_new_location: isItemAlreadyMappedToNewLocation,
});

export const getPartialTaskCompletePayload = (
  task: InwardingTask,
  locationEntries: readonly InwardingLocationEntry[] = [],
  extraBatches: readonly (InwardingBatch | ReviewedBatch)[] = [],
  lpnId = '',
): InwardingTaskCompletePayload => ({
  task_id: task.task_id,
  version: task.version,
  task_type: EInwardingTaskType.TASK_TYPE_INWARDING,
  task_payload: {
    sku_id: getSkuId(task),
    inwards: [
      {
        inward_results: [...locationEntries.flatMap((entry) => entry.batches), ...extraBatches],
        lpn_id: lpnId,
      },
    ],
  },
});

/** Of several outcomes the first in this order names the tag. */
function pickTag(...[missing, damaged, excess, expired]: (number | null | undefined)[]): QcTagDetails {
  const outcomes: [EInwardingQCMetaType, number][] = [
    [EInwardingQCMetaType.SHORTAGE, missing ?? 0],
    [EInwardingQCMetaType.DAMAGE, damaged ?? 0],
    [EInwardingQCMetaType.EXCESS, excess ?? 0],
    [EInwardingQCMetaType.EXPIRED, expired ?? 0],
  ];
  const [tagTitle, qty] = outcomes.find(([, units]) => units > 0) ?? [EInwardingQCMetaType.NONE, 0];
  return { tagTitle, qty };
}

export const getBatchLevelTag = (aggregate?: BatchAggregatedQc): EInwardingQCMetaType =>
  pickTag(
    aggregate?.missing_quantity,
    aggregate?.damaged_quantity,
    aggregate?.excess_quantity,
    aggregate?.expired_quantity,
  ).tagTitle;

export const getAggregatedBatchLevelTag = (payload?: InwardingTaskPayload): QcTagDetails =>
  pickTag(
    payload?.total_missing_qty,
    payload?.total_damaged_qty,
    payload?.total_excess_qty,
    payload?.total_expired_qty,
  );

/** Missing units are neither received nor returned. */
function withRecordedUnits(batch: RequestedBatch, aggregate?: BatchAggregatedQc): RequestedBatch {
  if (!aggregate || Object.keys(aggregate).length === 0) return batch;
  const {
    accepted_quantity = 0,
    excess_quantity = 0,
    damaged_quantity = 0,
    expired_quantity = 0,
  } = withoutNulls(aggregate);
  const returned = excess_quantity + damaged_quantity + expired_quantity;
  return {
    ...batch,
    returned_qty_of_batch: returned,
    received_qty_of_batch: accepted_quantity + returned,
    tag_title: getBatchLevelTag(aggregate),
  };
}

function getTotals(
  batches: readonly RequestedBatch[],
  aggregates: readonly BatchAggregatedQc[],
): InwardingTotals {
  return {
    total_invoice_qty: sumOver(batches, (batch) => batch.quantity),
    total_received_qty: sumOver(batches, (batch) => batch.received_qty_of_batch),
    total_returned_qty: sumOver(batches, (batch) => batch.returned_qty_of_batch),
    total_accepted_qty: sumOver(aggregates, (aggregate) => aggregate.accepted_quantity),
    total_excess_qty: sumOver(aggregates, (aggregate) => aggregate.excess_quantity),
    total_damaged_qty: sumOver(aggregates, (aggregate) => aggregate.damaged_quantity),
    total_expired_qty: sumOver(aggregates, (aggregate) => aggregate.expired_quantity),
    total_missing_qty: sumOver(aggregates, (aggregate) => aggregate.missing_quantity),
  };
}

/** A job's tasks with their units summed up; those listed under review also get a tag. */
export function getModifiedInwardingTasks(
  tasks: readonly InwardingTask[],
  listedState?: TaskState,
): InwardingTask[] {
  const isUnderReview = listedState === getInwardingTaskCompleteUnderReviewType();
  return tasks.map((task) => {
    const requested = extractRequestedBatches(task);
    const aggregateOf = ({ batch_id }: RequestedBatch) =>
      task.task_payload?.batch_aggregated_qc?.[batch_id ?? ''];
    const batches = requested.map((batch) => withRecordedUnits(batch, aggregateOf(batch)));
    const payload: InwardingTaskPayload = {
      ...task.task_payload,
      ...(task.task_payload?.requested_batches && { requested_batches: batches }),
      ...getTotals(
        batches,
        requested.map((batch) => aggregateOf(batch) ?? {}),
      ),
    };
    const tagDetails = getAggregatedBatchLevelTag(payload);
    return {
      ...task,
      task_payload:
        isUnderReview && requested.length ? { ...payload, pending_review: { tagDetails } } : payload,
    };
  });
}

export const getInwardingNewTaskType = () => TaskState.TASK_STATE_CREATED;

export const getInwardingTaskCompleteUnderReviewType = () =>
  TaskState.TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW;
