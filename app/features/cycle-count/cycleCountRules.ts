import type { LoggedInUser } from '@/core/session/authTypes';
import { getCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { type DateOrTime, formatDateTimeToSpecificFormat, getTimeDiff } from '@/core/utils/dateUtils';
import type { RackQrLookupResponse } from '@/task-service/racks/rackLocationTypes';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { JobType, TaskState, TaskType } from '@/task-service/tasks/taskVocabulary';
import { CYCLE_COUNT_TEXTS, MODAL_CTA, MODAL_TITLE } from './texts';
import {
  type CompleteCycleCountJobRequest,
  type CreateCycleCountTaskRequest,
  type CycleCountJob,
  type CycleCountJobsByReason,
  type CycleCountTask,
  type CycleCountTaskPayload,
  EAuditTaskType,
  ECycleCountFilterTag,
  EInventoryModalType,
  EItemCardPressHandlerTypes,
  EItemIdentifiedState,
  ENotFoundType,
  ETaskStatus,
} from './types';

type Maybe<Value> = Value | null | undefined;
type TaskList = Maybe<CycleCountTask[]>;
type StoreLocation = RackQrLookupResponse['storeLocation'];
type MappedSkus = RackQrLookupResponse['locations'];

/** A task counts one SKU. */
export const skuOf = (task: Maybe<Partial<CycleCountTask>>) => task?.task_info?.sku_info?.[0];

// The cards of the item list

function getCardState({ task_state }: CycleCountTask, isOnHold?: boolean | null): CycleCountTaskPayload {
  const open = { taskStatus: task_state, cardAction: null, isDisabled: false };
  const faded = { isDisabled: true, cardBodyDisabled: true };
  if (isOnHold) return { ...open, ...faded, taskStatus: ETaskStatus.ON_HOLD };
  switch (task_state) {
    case TaskState.TASK_STATE_CREATED:
      return { ...open, cardAction: EItemCardPressHandlerTypes.START_COUNTING };
    case TaskState.TASK_STATE_STARTED:
    case TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED:
      return { ...open, ...faded };
    case TaskState.TASK_STATE_COMPLETED:
      return { ...open, isDisabled: true };
    default:
      return open;
  }
}

/** The tasks with the state of their cards. One without a payload cannot be counted and is left out. */
export const transformSkUData = (tasks: Maybe<Maybe<CycleCountTask>[]>): CycleCountTask[] =>
  (tasks ?? []).flatMap((task) => {
    const payload = task?.task_payload;
    return task && payload
      ? [{ ...task, task_payload: { ...payload, ...getCardState(task, payload.on_hold) } }]
      : [];
  });

// Jobs and locations

/** A job without a reason is in no group, so that it never shows. */
export function transformCycleCountJobs(jobs: Maybe<CycleCountJob[]>): CycleCountJobsByReason {
  const groups: CycleCountJobsByReason = {};
  for (const job of jobs ?? []) {
    const reason = job.job_payload?.cycle_count_reason;
    if (reason) groups[reason] = [...(groups[reason] ?? []), job];
  }
  return groups;
}

/** The first job of the location; an empty record when the worker's list has none. */
export const getJobByMatchingLocationId = (
  jobs: Maybe<CycleCountJobsByReason>,
  locationId: string,
): Partial<CycleCountJob> =>
  Object.values(jobs ?? {})
    .flat()
    .find((job) => job.job_payload?.location_id === locationId) ?? {};

/** Whether a looked-up location exists and is of the worker's store; `showTitle` is told why not. */
export function checkIfLocationIsValid(
  storeLocation: StoreLocation,
  locations: MappedSkus,
  storeId: number | string,
  showTitle: (title: string) => void,
) {
  const found = storeLocation ?? locations?.[0];
  // The login and the lookup do not agree on whether a store id is a number.
  if (found && String(found.storeId) === String(storeId)) return true;
  showTitle(found ? MODAL_TITLE.LOCATION_IS_FROM_ANOTHER_STORE : MODAL_TITLE.UNKNOWN_LOCATION_SCANNED);
  return false;
}

export const getScannedLocationIdFromRackLocations = (storeLocation: StoreLocation, locations: MappedSkus) =>
  storeLocation ? storeLocation.locationId : locations?.[0]?.location?.locationId;

export const getModalDataFromOngoingTask = (task: Partial<Pick<LoaderTask, 'task_type'>>) =>
  task.task_type === TaskType.TASK_TYPE_CYCLE_COUNT
    ? { modalTitle: MODAL_TITLE.ALREADY_ASSIGNED_CYCLE_COUNT_TASK, modalCTA: MODAL_CTA.RESUME_COUNTING }
    : { modalTitle: MODAL_TITLE.ALREADY_ASSIGNED_ANOTHER_TASK, modalCTA: MODAL_CTA.OKAY_GOT_IT };

// Tasks and SKUs

export const doesSkuExistInTaskList = (tasks: TaskList, skuId: string) =>
  (tasks ?? []).some((task) => skuOf(task)?.sku_id === skuId);

export const getSelectedTaskById = (tasks: TaskList, taskId: string): Partial<CycleCountTask> =>
  tasks?.find((task) => task.task_id === taskId) ?? {};

export const getSelectedSkuFromTaskList = (tasks: TaskList, taskId: string) =>
  skuOf(tasks?.find((task) => task.task_id === taskId))?.sku_id ?? '';

/** Only the SKU of the chosen task counts when there is one. */
export const getValidSkusFromBarcodeRes = <Sku extends Pick<DynamicShelfLifeSku, 'id'>>(
  skus: Sku[],
  taskId: Maybe<string>,
  skuId: Maybe<string>,
) => (taskId && skuId ? skus.filter((sku) => sku.id === skuId) : skus);

export const hasUserComeFromScanNCountMoreItemsFlow = (type: Maybe<EItemCardPressHandlerTypes>) =>
  type === EItemCardPressHandlerTypes.SCAN_AND_COUNT_MORE_ITEMS;

export const isItemIdentified = (state: EItemIdentifiedState) => state === EItemIdentifiedState.IDENTIFIED;

const isCounted = (task: CycleCountTask) => task.task_state === TaskState.TASK_STATE_COMPLETED;

export const isAnyItemInCountedState = (tasks: TaskList) => (tasks ?? []).some(isCounted);

export const isAllItemPartialOrCompleteState = (tasks: TaskList) =>
  (tasks ?? []).every(
    (task) => isCounted(task) || task.task_state === TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED,
  );

export const getImageFromTask = (task: Maybe<CycleCountTask>) =>
  getCdnImageURL(skuOf(task)?.images?.[0] || ResourceURL.PLACE_HOLDER_IMAGE);

// Requests

export function getFilterTag(isAuditFlowActive: boolean, type: EAuditTaskType): ECycleCountFilterTag {
  if (!isAuditFlowActive) return ECycleCountFilterTag.NONE;
  return type === EAuditTaskType.BATCH_AUDIT
    ? ECycleCountFilterTag.CYCLE_COUNT_TYPE_BATCH
    : ECycleCountFilterTag.CYCLE_COUNT_TYPE_AGGREGATE;
}

export const getCreateTaskReqBody = (
  jobId: string,
  skuId: Maybe<string>,
  filterTag: ECycleCountFilterTag,
): CreateCycleCountTaskRequest => ({
  tasks: [
    {
      task_type: TaskType.TASK_TYPE_CYCLE_COUNT,
      job_id: jobId,
      task_payload: { sku_id: skuId ?? '', cycle_count_type: filterTag },
    },
  ],
});

export const getCompleteJobPayload = (
  jobId: string,
  filterTag: ECycleCountFilterTag,
  version?: number,
): CompleteCycleCountJobRequest => ({
  job_id: jobId,
  version: version || -1,
  job_type: JobType.JOB_TYPE_CYCLE_COUNT,
  ...(filterTag && { job_payload: { cycle_count_types: [filterTag] } }),
});

// Alerts

const OK_ALERTS: readonly string[] = [
  EInventoryModalType.TIME_OVER,
  EInventoryModalType.API_ERROR,
  EInventoryModalType.CX_CUTOFF_BREACHED,
];
const LIST_ALERTS: readonly string[] = [
  ENotFoundType.API_ERROR_COMPLETE_JOB,
  ENotFoundType.API_ERROR_PARTIAL_JOB,
];

export const showInventoryOkAlertModal = (modal: { type: EInventoryModalType }) =>
  OK_ALERTS.includes(modal.type);

export const showItemListAlertModal = (modal: { type: ENotFoundType }) => LIST_ALERTS.includes(modal.type);

// Texts

/** "05 Dec 23, 03:07 PM" in the device's time; empty when the time is not known. */
export const formatCreatedAtTime = (time: Maybe<number | string | Date>) =>
  time ? formatDateTimeToSpecificFormat(time, 'DD MMM YY, hh:mm A') : '';

export const getUnitsText = (count: number) =>
  `${Math.max(count, 0)} ${count > 1 ? CYCLE_COUNT_TEXTS.UNITS : CYCLE_COUNT_TEXTS.UNIT}`;

export const getTimeDiffInSecs = (start: DateOrTime, end: DateOrTime) =>
  Math.floor(getTimeDiff(start, end) / 1000);

/** The context of the cycle-count analytics events. */
export const getUserRole = (user: Maybe<Partial<LoggedInUser>>) => user?.role || '-';
