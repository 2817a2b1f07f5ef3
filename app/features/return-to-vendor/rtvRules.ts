import { COLOR_TOKENS } from '@/components/theme/colors';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { BatchDateType } from '@/core/texts/skuVocabulary';
import { EMPTY_STRING } from '@/core/texts/texts';
import { getDateTextInMonths } from '@/core/utils/dateUtils';
import { withoutNulls } from '@/core/utils/received';
import { format } from '@/core/utils/stringUtils';
import { sumOver } from '@/core/utils/sumOver';
import { JobState, JobType, TaskState, TaskType, WORKFLOW_TYPE } from '@/task-service/tasks/taskVocabulary';
import { ASSIGNMENT_ACTION_OBJECTS } from './analytics';
import {
  EMPTY_VALUE,
  RTV_BADGES_BACKGROUND_COLOR,
  RTV_STATUS_CODE,
  SCAN_ANOTHER_ERROR_STATUS,
} from './constants';
import { RTV_TEXTS } from './texts';
import {
  type ActionNames,
  IRTVJobsInvoiceStatus,
  RETURN_TYPE_LABEL,
  type RTVInputBatch,
  type RTVInvoiceRequest,
  type RTVItemCardData,
  type RTVJob,
  type RTVJobTaskList,
  type RTVLocationGroup,
  type RTVPartialCompleteRequest,
  type RTVTask,
  type RTVTaskCommonPayload,
  type RTVTasksAnswer,
  type RTVVariant,
  type RTVVariantData,
  type RTVVariantLocation,
} from './types';

type Maybe<Value> = Value | null | undefined;
type MaybeTask = Maybe<RTVTask>;

const { JOB_DETAILS_SCREEN } = RTV_TEXTS;

const attributesOf = (task: MaybeTask) => task?.task_payload?.attributes;
const batchesOf = (task: MaybeTask) => task?.task_payload?.batches ?? [];

// Tasks

export const getSkuImage = (task: MaybeTask) => attributesOf(task)?.images ?? EMPTY_STRING;
export const getSkuName = (task: MaybeTask) => attributesOf(task)?.product_name ?? EMPTY_STRING;
export const getVariants = (task: MaybeTask) => attributesOf(task)?.variant ?? EMPTY_STRING;
export const getSkuId = (task: MaybeTask) => task?.task_payload?.sku_id ?? EMPTY_STRING;
export const getLocation = (task: MaybeTask) => task?.task_payload?.location_id ?? EMPTY_STRING;
export const getSkuPrice = (task: MaybeTask) => String(attributesOf(task)?.mrp || EMPTY_STRING);
export const getSkuShelfLifeDays = (task: MaybeTask) =>
  Number(attributesOf(task)?.effective_shelf_life) || EMPTY_VALUE;

export const getQuantityFromSKU = (task: MaybeTask) =>
  sumOver(batchesOf(task), (batch) => batch.requested_quantity);

export const getScanedInfo = (task: MaybeTask) => ({
  requestedQuantity: getQuantityFromSKU(task),
  scannedQuantity: sumOver(batchesOf(task), (batch) => batch.picked_result?.picked_quantity),
});

/** This app treats such a task as done: its units were recorded, or reported as not found. */
export const isTaskPartiallyCompleted = (task: MaybeTask) =>
  task?.task_state === TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED;

export const getJobIdFromTasks = (tasks: Maybe<RTVTask[]>) => tasks?.[0]?.job_id ?? EMPTY_STRING;

export const transformTaskToIItem = (task: MaybeTask): RTVItemCardData => ({
  imageUrl: getSkuImage(task),
  title: getSkuName(task),
  qty: getQuantityFromSKU(task),
  variant: getVariants(task),
  task_id: task?.task_id ?? EMPTY_STRING,
  version: task?.version ?? EMPTY_VALUE,
  mrp: getSkuPrice(task),
});

/** The item's pack, and below it the locations of its tasks. No other line of a card stands out as much. */
export function getPackAndPlaces(tasks: readonly MaybeTask[]) {
  const places = new Set(tasks.map(getLocation).filter(Boolean));
  return [getVariants(tasks[0]), [...places].join(', ')].filter(Boolean).join('\n');
}

/** Two products can have the same name, pack and price, and even the same barcode. */
const isTwin = (task: MaybeTask, other: MaybeTask) =>
  getSkuId(task) === getSkuId(other) ||
  [getSkuName, getVariants, getSkuPrice].every((read) => read(task) === read(other));

/** The card for some tasks of one product. It names their places if another card of the list is a twin. */
function toCard(tasks: RTVTask[], list: RTVTask[][]): RTVItemCardData {
  const card = transformTaskToIItem(tasks[0]);
  const hasTwin = list.some((other) => other !== tasks && isTwin(other[0], tasks[0]));
  return hasTwin ? { ...card, variant: getPackAndPlaces(tasks) } : card;
}

/** One card for each task. */
export const transformTaskToItemList = (tasks: Maybe<RTVTask[]>) =>
  (tasks ?? []).map((task) => [task]).map((single, _index, list) => toCard(single, list));

export function getItemCardDateFromTask(task: MaybeTask, isDone: boolean) {
  const batches = batchesOf(task);
  const [first] = batches;
  if (!first) return undefined;
  const multipleBatches = batches.length > 1;
  const date = multipleBatches
    ? format(JOB_DETAILS_SCREEN.MULTIPLE_LABEL, batches.length)
    : getDateTextInMonths(first.expiry_date ?? EMPTY_STRING);
  const badge = { date, dateType: BatchDateType.EXPIRY, showBoldDate: true, multipleBatches };
  return isDone
    ? {
        ...badge,
        backgroundColor: 'transparent',
        color: COLOR_TOKENS.TEXTS.LOW_EMPHASIS,
        postion: 'right' as const,
      }
    : {
        ...badge,
        backgroundColor: COLOR_TOKENS.SECONDARY.YELLOW_1,
        color: COLOR_TOKENS.SECONDARY.RED_3,
      };
}

// Locations

/** Lists grouped by a key, in the order in which the keys first occur. */
function groupTasks(tasks: RTVTask[], keyOf: (task: RTVTask) => string) {
  const groups = new Map<string, RTVTask[]>();
  for (const task of tasks) {
    const group = groups.get(keyOf(task));
    if (group) group.push(task);
    else groups.set(keyOf(task), [task]);
  }
  return [...groups];
}

/** Tasks without a location belong to no group. */
const groupTasksByLocation = (tasks: RTVTask[]) => groupTasks(tasks.filter(getLocation), getLocation);

const FAILED_TASK_LIST: RTVJobTaskList = {
  statusCode: RTV_STATUS_CODE.FAILED,
  statusCodeDesc: ERROR_TEXTS.SOMETHING_WENT_WRONG,
  msg: ERROR_TEXTS.SOMETHING_WENT_WRONG,
  errorCode: null,
  requestId: EMPTY_STRING,
  data: { locations: [], summary: { total_items: 0, total_units: 0 } },
};

/** Groups a job's tasks by location. An answer without its summaries counts as failed. */
export function transfromTaskResposeToLocationGroup(answer: RTVTasksAnswer): RTVJobTaskList {
  const { data, task_summary: summary, ...envelope } = answer;
  const groups = groupTasksByLocation(data ?? []);
  const summaries = summary?.location_summary;
  if (!summary || (groups.length > 0 && !summaries)) return FAILED_TASK_LIST;
  const locations = groups.map(([location_id, tasks]) => ({
    location_id,
    tasks,
    summary: summaries?.[location_id],
  }));
  const { total_items, total_units } = summary;
  return { ...envelope, data: { summary: { total_items, total_units }, locations } };
}

/** The unfinished tasks whose barcode begins with the typed text. */
export const getTasksByQRCode = (locations: RTVLocationGroup[], typed: string) =>
  locations
    .flatMap(({ tasks }) => tasks)
    .filter(
      (task) =>
        (attributesOf(task)?.barcode ?? EMPTY_STRING).startsWith(typed) && !isTaskPartiallyCompleted(task),
    );

export const isLocationCompletelyScanned = (location: RTVLocationGroup) =>
  location.tasks.every(isTaskPartiallyCompleted);

export const checkIfAllTaskCompleted = (locations: RTVLocationGroup[] = []) =>
  locations.length > 0 && locations.every(isLocationCompletelyScanned);

export const checkIfAnyPartialTaskCompleted = (locations: RTVLocationGroup[]) =>
  locations.some(({ tasks }) => tasks.some(isTaskPartiallyCompleted));

export const getQuantityForLocations = (locations: RTVLocationGroup[] = []) =>
  sumOver(
    locations.flatMap(({ tasks }) => tasks),
    getQuantityFromSKU,
  );

export const getLocationTextArray = (locations: RTVLocationGroup[]) =>
  locations.map(({ location_id }) => location_id);

// Variants of an ambiguous scan

export const transformedSuggestedTask = (suggestedTasks: Maybe<RTVTask[]>): RTVVariant[] =>
  groupTasks(suggestedTasks ?? [], getSkuId).map(([sku_id, variants], _index, groups) => ({
    ...toCard(
      variants,
      groups.map(([, tasks]) => tasks),
    ),
    sku_id,
    variants,
    presentInMultipleLocation: variants.length > 1,
  }));

export const groupVariantByLocation = (tasks: Maybe<RTVTask[]>): RTVVariantLocation[] =>
  groupTasksByLocation(tasks ?? []).map(([location_id, group]) => ({
    location_id,
    tasks: group,
    hasMultipleItemOnSameLocation: group.length > 1,
  }));

export function rtvVariantData(suggestedTasks: Maybe<RTVTask[]>): RTVVariantData {
  const variants = transformedSuggestedTask(suggestedTasks);
  const isSingleVariant = variants.length === 1;
  const locationData = isSingleVariant ? groupVariantByLocation(variants[0]?.variants) : [];
  return { variants, isSingleVariant, locationData };
}

// Texts

/** The button of the popup for a failed assignment. */
export const getErrorCTAText = (statusCode = -1) =>
  SCAN_ANOTHER_ERROR_STATUS.includes(statusCode)
    ? JOB_DETAILS_SCREEN.SCAN_ANOTHER_ITEM
    : JOB_DETAILS_SCREEN.CTA_ACKNOWLEDGE;

export const getAssignmentAction = (action: ActionNames) => ASSIGNMENT_ACTION_OBJECTS[action] ?? EMPTY_STRING;

// Jobs

export const checkIfInvoiceStateRequested = (job: Maybe<RTVJob>) =>
  job?.job_payload?.invoice?.invoice_status === IRTVJobsInvoiceStatus.INVOICE_STATUS_REQUESTED;

export function getJobCardPropsFromJob(job: RTVJob) {
  const attributes = withoutNulls(job.job_payload?.attributes);
  const jobType = attributes.return_type ?? RETURN_TYPE_LABEL.RTV;
  return {
    jobType,
    dateInText: attributes.created_at_time,
    title: attributes.supplier_name ?? EMPTY_STRING,
    subTitle: attributes.return_id ?? EMPTY_STRING,
    actionCTA: attributes.state_label_text,
    actionCTATextColor: attributes.state_label_text_color,
    backgroundColor: attributes.job_card_color,
    iconType: attributes.job_card_icon,
    jobTypeBackgroundColor:
      RTV_BADGES_BACKGROUND_COLOR[jobType === RETURN_TYPE_LABEL.RTV ? 'RTV' : 'LIQUIDATION'],
    jobId: job.job_id,
  };
}

// Request bodies

export const getCommonPayloadForTask = (task: MaybeTask): RTVTaskCommonPayload => ({
  task_id: task?.task_id ?? EMPTY_STRING,
  version: task?.version ?? EMPTY_STRING,
  task_type: TaskType.TASK_TYPE_PICKING,
  workflow_type: WORKFLOW_TYPE.RTV,
});

export const getPartialTaskCompletePayload = (
  task: MaybeTask,
  batches: Maybe<RTVInputBatch[]>,
): RTVPartialCompleteRequest => ({
  ...getCommonPayloadForTask(task),
  task_payload: {
    sku_id: getSkuId(task),
    batches: (batches ?? []).map(({ expiry_date, requested_quantity, picked_result, qc_result }) => ({
      expiry_date,
      requested_quantity,
      picked_result: {
        ...picked_result,
        picked_quantity: qc_result.received_quantity,
        not_found: qc_result.received_quantity === 0,
      },
    })),
    location_id: getLocation(task),
  },
});

export const getReuestPayloadForUpdateJob = (
  jobId: string,
  version: Maybe<RTVJob['version']>,
): RTVInvoiceRequest => ({
  job_id: jobId,
  workflow_type: WORKFLOW_TYPE.RTV,
  job_payload: { invoice: { invoice_status: IRTVJobsInvoiceStatus.INVOICE_STATUS_REQUESTED } },
  job_type: JobType.JOB_TYPE_PICKING,
  version: version ?? EMPTY_STRING,
  job_state: JobState.JOB_STATE_STARTED,
});
