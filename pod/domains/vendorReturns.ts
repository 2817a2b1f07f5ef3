import { sumOver } from '@/core/utils/sumOver';
import type { RTVTask } from '@/features/return-to-vendor/types';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { filledText, flag, list, number, openRecord, record } from '../checks';
import { unitsLabel } from '../codes';
import { type CodeGroup, type Reply, refusal, success } from '../domain';
import type { Pod } from '../pod';
import { findBySku } from '../store/products';
import { changeUnits } from '../store/racks';
import { challanAsked } from '../store/vendorReturns';
import type { Worker } from './people';
import {
  type Asked,
  changeTask,
  end,
  giveTo,
  plainTasks,
  type Sent,
  type TaskKind,
  takeBack,
  tasksOfJob,
  type Wanted,
} from './taskBoard';

/** Stock on its way back to suppliers: loaders collect it task by task, then ask for the delivery challan. */

const VENDOR_RETURN = 'WORKFLOW_TYPE_RETURN';

const COLLECTED = 'TASK_STATE_CREATED_PARTIALLY_COMPLETED';
const UNCLEAR = 9;
const CHANGED = 10;
const SCAN_ANOTHER = 5;

type ReturnTask = LoaderTask<RTVTask['task_payload']>;

const isReturn = (task: LoaderTask | undefined): task is ReturnTask =>
  task?.task_type === 'TASK_TYPE_PICKING';

const returnsOfJob = (pod: Pod, jobId: string) => tasksOfJob(pod, jobId).filter(isReturn);
const batchesOf = ({ task_payload }: ReturnTask) => task_payload?.batches ?? [];
const requested = (task: ReturnTask) =>
  sumOver(batchesOf(task), ({ requested_quantity }) => requested_quantity);
const collected = (task: ReturnTask) =>
  sumOver(batchesOf(task), ({ picked_result }) => picked_result.picked_quantity);

function count(tasks: ReturnTask[]) {
  const done = tasks.filter(({ task_state }) => task_state === COLLECTED);
  return {
    total_items: tasks.length,
    total_units: sumOver(tasks, requested),
    scanned_items: done.length,
    scanned_units: sumOver(done, collected),
  };
}

/** A return's list and its assignments leave out the `task_type`, unlike the list of tasks in progress. */
const withoutType = ({ task_type: _, ...task }: LoaderTask) => task;

/** The tasks of a return, its totals, and how much is collected at each location. */
export function listReturn(pod: Pod, jobId: string): Reply {
  const tasks = returnsOfJob(pod, jobId);
  const locations = new Set(tasks.map(({ task_payload }) => task_payload?.location_id ?? ''));
  const { total_items, total_units } = count(tasks);
  const location_summary = Object.fromEntries(
    [...locations].map((id) => [id, count(tasks.filter((task) => task.task_payload?.location_id === id))]),
  );
  return success(tasks.map(withoutType), { task_summary: { total_items, total_units, location_summary } });
}

export const isVendorReturn = (pod: Pod, jobId: string) =>
  pod.state.jobs.byId[jobId]?.workflow_type === VENDOR_RETURN;

/** Gives the worker the task with a scanned item, or names those that it may be. */
function assignReturn(pod: Pod, worker: Worker, asked: Asked): Reply {
  const { job_id = '', id = '', assign_by_type, version } = asked;
  const assign = (wanted: Wanted) => changeTask(pod, worker, wanted, giveTo(pod, worker), withoutType);
  if (assign_by_type === 'TASK_ID') return assign({ task_id: id, version });
  const fitting = returnsOfJob(pod, job_id).filter(
    ({ task_state, task_payload }) =>
      task_state === 'TASK_STATE_CREATED' && task_payload?.attributes?.barcode === id,
  );
  const [task, ...others] = fitting;
  if (!task) return refusal('This item is not part of the return', SCAN_ANOTHER);
  if (others.length === 0) return assign({ task_id: task.task_id });
  const message = `${fitting.length} tasks have this barcode`;
  return { status: 200, body: { statusCode: UNCLEAR, message, suggested_tasks: fitting.map(withoutType) } };
}

const report = openRecord({
  sku_id: filledText,
  location_id: filledText,
  batches: list(
    record({
      expiry_date: filledText,
      requested_quantity: number,
      picked_result: openRecord({ picked_quantity: number, not_found: flag }),
    }),
  ),
});

/** Moves what a task has collected out of its bin, or back into it. */
function moveUnits(pod: Pod, task: ReturnTask, direction: 1 | -1) {
  const { sku_id, location_id } = task.task_payload ?? {};
  for (const { expiry_date, picked_result } of batchesOf(task)) {
    if (picked_result.picked_quantity === 0) continue;
    const units = direction * picked_result.picked_quantity;
    changeUnits(pod.state.racks.shelves, sku_id ?? '', location_id ?? '', expiry_date ?? '', units);
  }
}

/** Records the good units of every batch. A report without a payload says that the item was not found. */
function collectReturn(pod: Pod, worker: Worker, { task_id, version, task_payload }: Sent): Reply {
  const task = pod.state.tasks.byId[task_id];
  if (!isReturn(task)) return refusal('There is no such task', 1, 404);
  if (version !== task.version) return refusal('This task has changed meanwhile', CHANGED, 200, task);
  const batches = task_payload
    ? report.read(task_payload, 'the task_payload').batches
    : batchesOf(task).map((batch) => ({
        ...batch,
        picked_result: { picked_quantity: 0, not_found: true },
      }));
  const isTooMuch = batches.some(
    ({ requested_quantity, picked_result }) => picked_result.picked_quantity > requested_quantity,
  );
  if (isTooMuch) return refusal('More units than are to go back');
  const done = { ...task, task_payload: { ...task.task_payload, batches } };
  return changeTask(pod, worker, { task_id }, (current) => {
    // A report that is sent again takes the place of the first.
    if (task.task_state === COLLECTED) moveUnits(pod, task, 1);
    moveUnits(pod, done, -1);
    return end(pod, COLLECTED, { task_payload: done.task_payload })(current);
  });
}

/** Lays what was collected back and opens the task again. */
function undoReturn(pod: Pod, worker: Worker, { task_id, version }: Sent): Reply {
  const task = pod.state.tasks.byId[task_id];
  if (!isReturn(task) || task.task_state !== COLLECTED) return refusal('Nothing was recorded for this task');
  return changeTask(pod, worker, { task_id, version }, (current) => {
    moveUnits(pod, task, 1);
    const batches = batchesOf(task).map((batch) => ({
      ...batch,
      picked_result: { picked_quantity: 0, not_found: false },
    }));
    return takeBack(pod)({ ...current, task_payload: { ...task.task_payload, batches } });
  });
}

export const vendorReturnTasks: TaskKind = {
  ...plainTasks,
  assign: assignReturn,
  partiallyComplete: collectReturn,
  reset: undoReturn,
};

/** Ends the collecting: what is there goes back, with a challan that is printed outside the app. */
export function askForChallan(pod: Pod, jobId: string, version: unknown): Reply {
  const job = pod.state.jobs.byId[jobId];
  if (!job) return refusal('There is no such job', 1, 404);
  if (version !== job.version) return refusal('This job has changed meanwhile');
  if (job.job_payload?.invoice?.invoice_status === 'INVOICE_STATUS_REQUESTED') {
    return refusal('The challan is asked for already');
  }
  if (!returnsOfJob(pod, jobId).some(({ task_state }) => task_state === COLLECTED)) {
    return refusal('Nothing is collected yet');
  }
  const job_payload = { ...job.job_payload, ...challanAsked(job.job_payload) };
  pod.state.jobs.byId[jobId] = { ...job, job_payload, version: job.version + 1 };
  return success({ challan_id: `DC-${jobId.slice(2)}` });
}

/** The items that wait to go back, by job. */
export const vendorReturnCodes = (pod: Pod): CodeGroup[] =>
  Object.values(pod.state.jobs.byId)
    .filter(({ job_id }) => isVendorReturn(pod, job_id))
    .map(({ job_id, job_payload }) => ({
      title: `Return to ${job_payload?.attributes?.supplier_name}`,
      about: [job_id],
      codes: returnsOfJob(pod, job_id)
        .filter(({ task_state }) => task_state === 'TASK_STATE_CREATED')
        .map((task) => {
          const units = batchesOf(task).map(({ requested_quantity }) => requested_quantity);
          const { sku_id, location_id, attributes } = task.task_payload ?? {};
          return {
            text: attributes?.barcode ?? '',
            label: `${unitsLabel(units, findBySku(sku_id ?? '')?.name)}, ${location_id}`,
          };
        }),
    }))
    .filter(({ codes }) => codes.length > 0);
