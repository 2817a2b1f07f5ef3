import { sumOver } from '@/core/utils/sumOver';
import type {
  BatchAggregatedQc,
  InwardingLpnSummary,
  InwardingTaskPayload,
} from '@/features/inwarding/types';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { filledText, list, number, openRecord, optional, record, text } from '../checks';
import { binCode, spareBinCodes, unitsLabel } from '../codes';
import { type Code, type CodeGroup, type Reply, refusal, success } from '../domain';
import type { Pod } from '../pod';
import { findByScan, findBySku } from '../store/products';
import { changeUnits } from '../store/racks';
import type { Worker } from './people';
import {
  type Asked,
  changeTask,
  end,
  plainTasks,
  type Sent,
  startBy,
  type TaskKind,
  takeBack,
  tasksOfJob,
} from './taskBoard';

/** Deliveries on their way into the racks: loaders count and place them, managers settle differences. */

type Intake = LoaderTask<InwardingTaskPayload>;

const NOT_FOUND = 5;
const OPEN: LoaderTask['task_state'][] = ['TASK_STATE_CREATED', 'TASK_STATE_STARTED'];

export const isInwardingJob = (pod: Pod, jobId: string) => {
  const job = pod.state.jobs.byId[jobId];
  return job?.job_type === 'JOB_TYPE_INWARDING' && job.workflow_type === undefined;
};

const isIntake = (pod: Pod, task: LoaderTask | undefined): task is Intake =>
  task?.task_type === 'TASK_TYPE_INWARDING' && isInwardingJob(pod, task.job_id);

const intakesOf = (pod: Pod, jobId: string) =>
  tasksOfJob(pod, jobId).filter((task): task is Intake => isIntake(pod, task));

const cratesOf = (task: Intake) => task.task_payload?.lpn_inwarding_details ?? [];

/** Some item of the delivery waits for a loader, or is in one's hands. */
export const isMoreToTakeIn = (pod: Pod, jobId: string) =>
  intakesOf(pod, jobId).some(({ task_state }) => OPEN.includes(task_state));

const takenFrom = ({ accepted_quantity, damaged_quantity, expired_quantity }: BatchAggregatedQc) =>
  (accepted_quantity ?? 0) + (damaged_quantity ?? 0) + (expired_quantity ?? 0);

/** The crates of a delivery. Once all of them were begun, the rest may be taken in item by item. */
export function summariseCrates(pod: Pod, jobId: string): InwardingLpnSummary | undefined {
  const crates = intakesOf(pod, jobId).flatMap(cratesOf);
  const lpn_details = [...new Set(crates.map(({ id }) => id))].map((lpn_id) => ({
    lpn_id,
    inwarding_started: crates.some((crate) => crate.id === lpn_id && takenFrom(crate) > 0),
  }));
  if (lpn_details.length === 0) return undefined;
  const started = lpn_details.filter(({ inwarding_started }) => inwarding_started).length;
  return {
    total_lpn_count: lpn_details.length,
    started_lpn_count: started,
    lpn_details,
    enable_item_based_inwarding: started === lpn_details.length,
  };
}

/** How long a manager can dispute a loader's report, if the delivery itself has no deadline. */
const REVIEW_MS = 30 * 60_000;

/** What no manager has disputed in time stands as the loader reported it. */
export function releaseLateReviews(pod: Pod, jobId: string) {
  const deadline = pod.state.jobs.byId[jobId]?.job_payload?.attributes?.putaway_expiry_timestamp;
  for (const task of intakesOf(pod, jobId)) {
    if (task.task_state !== 'TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW') continue;
    if (pod.now() < (deadline ?? Number(task.end_time ?? pod.now()) + REVIEW_MS)) continue;
    pod.state.tasks.byId[task.task_id] = {
      ...task,
      task_state: 'TASK_STATE_CREATED_PARTIALLY_COMPLETED',
      version: task.version + 1,
    };
  }
}

const filter = openRecord({
  TAG_KEY_MANIFEST_NO: optional(filledText),
  TAG_KEY_ORDER_GROUP_IDENTIFIER: optional(filledText),
  TAG_KEY_LPN_ID: optional(filledText),
});

/** Gives the worker the task with a scanned item, or names those that it may be. */
function assignIntake(
  pod: Pod,
  worker: Worker,
  { job_id = '', id = '', assign_by_type, version, filterByTags = {} }: Asked,
): Reply {
  const { byId, assignedTo } = pod.state.tasks;
  const tags = filter.read(filterByTags, 'filterByTags');
  const payload = pod.state.jobs.byId[job_id]?.job_payload;
  if (payload?.attributes?.is_gamma && tags.TAG_KEY_MANIFEST_NO !== payload.manifest_no) {
    return refusal('The manifest of this shipment is missing');
  }
  const lpnId = tags.TAG_KEY_LPN_ID;
  const fitting = intakesOf(pod, job_id).filter(
    (task) =>
      OPEN.includes(task.task_state) &&
      (!lpnId || cratesOf(task).some((crate) => crate.id === lpnId && takenFrom(crate) === 0)) &&
      (assign_by_type === 'TASK_ID'
        ? task.task_id === id
        : findBySku(task.task_payload?.sku_id ?? '')?.barcode === findByScan(id)?.barcode),
  );
  const [task, ...others] = fitting;
  if (!task) return refusal(`This item is not expected in ${lpnId ?? 'this delivery'}`, NOT_FOUND);
  if (others.length > 0) return success(undefined, { suggested_tasks: fitting });

  const begin = (current: LoaderTask) => {
    // A loader who begins with an item has left the item before it.
    for (const other of Object.values(byId)) {
      if (isIntake(pod, other) && other !== task && assignedTo[other.task_id] === worker.mobile) {
        byId[other.task_id] = takeBack(pod)(other);
      }
    }
    pod.state.tasks.crateInHand[task.task_id] = lpnId;
    return startBy(pod, worker)(current);
  };
  return changeTask(pod, worker, { task_id: task.task_id, version }, begin, (changed) => changed);
}

/** The task in hand as its loader finds it when he comes back: with the crate that the item is taken from. */
export function withCrate(pod: Pod, task: LoaderTask): LoaderTask {
  const in_progress_lpn = pod.state.tasks.crateInHand[task.task_id];
  if (!in_progress_lpn || !isIntake(pod, task)) return task;
  const attributes = { ...task.task_payload?.attributes, in_progress_lpn };
  return { ...task, task_payload: { ...task.task_payload, attributes } };
}

const units = optional(number);
const report = record({
  sku_id: filledText,
  inwards: list(
    record({
      lpn_id: text,
      inward_results: list(
        openRecord({
          batch: record({ batch_id: text, expiry_date: optional(text) }),
          qc_result: record({
            received_quantity: units,
            accepted_quantity: units,
            damaged_quantity: units,
            excess_quantity: units,
            expired_quantity: units,
            missing_quantity: units,
          }),
          putaway_result: openRecord({
            location: optional(openRecord({ id: filledText })),
            quantity_at_bin: units,
            quantity_at_safety_stock: units,
          }),
        }),
      ),
    }),
  ),
});

type Result = ReturnType<typeof report.read>['inwards'][number]['inward_results'][number];

const QC_KEYS = [
  'accepted_quantity',
  'damaged_quantity',
  'excess_quantity',
  'expired_quantity',
  'missing_quantity',
] as const;

const add = (one: BatchAggregatedQc, other: BatchAggregatedQc): BatchAggregatedQc =>
  Object.fromEntries(QC_KEYS.map((key) => [key, (one[key] ?? 0) + (other[key] ?? 0)]));

const isUnmapped = (pod: Pod, skuId: string, { putaway_result: place }: Result) =>
  (place.quantity_at_bin ?? 0) > 0 &&
  !pod.state.racks.shelves[skuId]?.some((shelf) => shelf.isMapped && shelf.locationId === place.location?.id);

/** Books what a loader counted and placed, or what a manager changes in a batch's units. */
function takeIn(pod: Pod, worker: Worker, sent: Sent): Reply {
  const task = pod.state.tasks.byId[sent.task_id];
  if (!isIntake(pod, task)) return refusal('There is no such task', 1, 404);
  const { sku_id, inwards } = report.read(sent.task_payload, 'the task_payload');
  const results = inwards.flatMap(({ inward_results }) => inward_results);
  const lpnId = inwards[0]?.lpn_id;
  const unmapped = results.find((result) => isUnmapped(pod, sku_id, result));
  if (unmapped) return refusal(`The item is not mapped to ${unmapped.putaway_result.location?.id}`);

  const isManager = worker.role === 'MANAGER';
  const known = task.task_payload ?? {};
  const requested_batches = [...(known.requested_batches ?? [])];
  const aggregates = { ...known.batch_aggregated_qc };
  let told: BatchAggregatedQc = {};
  for (const { batch, qc_result } of results) {
    const id = batch.batch_id || `${task.task_id}-${batch.expiry_date}`;
    if (!requested_batches.some(({ batch_id }) => batch_id === id)) {
      requested_batches.push({ batch_id: id, expiry_date: batch.expiry_date, quantity: 0 });
    }
    const units = add(aggregates[id] ?? {}, qc_result);
    if (Object.values(units).some((count) => count < 0))
      return refusal('More units are taken back than were told');
    aggregates[id] = units;
    told = add(told, qc_result);
  }

  const expected = sumOver(requested_batches, ({ quantity }) => quantity);
  const all = Object.values(aggregates).reduce<BatchAggregatedQc>(add, {});
  const left = Math.max(0, expected - takenFrom(all));
  const crates = cratesOf(task).map((crate) =>
    crate.id === lpnId ? { ...crate, ...sumOf(crate, told) } : crate,
  );
  const isMoreToCome = Boolean(lpnId) && crates.some((crate) => takenFrom(crate) === 0);
  // A manager can dispute units that go back to the vendor, but none that never came.
  const isClear = !all.damaged_quantity && !all.expired_quantity && !all.excess_quantity;

  const task_payload: InwardingTaskPayload = {
    ...known,
    requested_batches,
    batch_aggregated_qc: aggregates,
    max_pending_inwardable_quantity: left,
    ...(crates.length > 0 && { lpn_inwarding_details: crates }),
  };
  return changeTask(pod, worker, sent, (current) => {
    for (const { batch, putaway_result: place } of results) {
      if (!place.quantity_at_bin || !place.location) continue;
      const { shelves } = pod.state.racks;
      changeUnits(shelves, sku_id, place.location.id, batch.expiry_date ?? '', place.quantity_at_bin);
    }
    if (isMoreToCome) return { ...takeBack(pod)(current), task_payload };
    const state =
      isManager || isClear
        ? 'TASK_STATE_CREATED_PARTIALLY_COMPLETED'
        : 'TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW';
    return end(pod, state, { task_payload: { ...task_payload } })(current);
  });
}

const sumOf = (crate: BatchAggregatedQc, told: BatchAggregatedQc) => {
  const { accepted_quantity, damaged_quantity, expired_quantity } = add(crate, told);
  return { accepted_quantity, damaged_quantity, expired_quantity };
};

export const intakeTasks: TaskKind = { ...plainTasks, assign: assignIntake, partiallyComplete: takeIn };

/** An item with its units, or with those in one crate. */
function describe({ task_payload }: Intake, lpnId?: string) {
  const { sku_id, requested_batches, lpn_inwarding_details } = task_payload ?? {};
  const crate = lpn_inwarding_details?.find(({ id }) => id === lpnId);
  const units = crate ? [crate.expected_quantity] : (requested_batches ?? []).map(({ quantity }) => quantity);
  return unitsLabel(units, findBySku(sku_id ?? '')?.name);
}

function itemCodes(task: Intake): Code[] {
  const text = findBySku(task.task_payload?.sku_id ?? '')?.barcode ?? '';
  const fullCrates = cratesOf(task).filter((crate) => takenFrom(crate) === 0);
  if (fullCrates.length === 0) return [{ text, label: describe(task) }];
  return fullCrates.map(({ id }) => ({ text, label: `${describe(task, id)}, ${id}` }));
}

/** The bins of the item in hand, or the items and crates that wait. */
export function inwardingCodes(pod: Pod, { mobile }: Worker): CodeGroup[] {
  const { byId, assignedTo, crateInHand } = pod.state.tasks;
  const intakes = Object.values(byId).filter((task): task is Intake => isIntake(pod, task));
  const inHand = intakes.find(({ task_id }) => assignedTo[task_id] === mobile);
  if (inHand) {
    const { sku_id, suggested_locations } = inHand.task_payload ?? {};
    const bins = (suggested_locations ?? []).map(({ id }) => binCode(id));
    return [
      {
        title: `Bins for ${describe(inHand, crateInHand[inHand.task_id])}`,
        about: [inHand.job_id],
        codes: [...bins, ...spareBinCodes(findBySku(sku_id ?? ''))],
      },
    ];
  }
  return Object.values(pod.state.jobs.byId)
    .filter(({ job_id }) => isInwardingJob(pod, job_id))
    .map(({ job_id, job_payload }) => {
      const waiting = intakes.filter((task) => task.job_id === job_id && OPEN.includes(task.task_state));
      const crates = summariseCrates(pod, job_id)?.lpn_details ?? [];
      return {
        title: `Delivery of ${job_payload?.attributes?.supplier_name}`,
        about: [job_id],
        codes: [
          ...crates.map(({ lpn_id }) => ({ text: lpn_id, label: `Crate ${lpn_id}` })),
          ...waiting.flatMap(itemCodes),
        ],
      };
    });
}
