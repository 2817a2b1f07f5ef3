import { sumOver } from '@/core/utils/sumOver';
import type { CycleCountTask } from '@/features/cycle-count/types';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { filledText, list, number, openRecord, optional, text } from '../checks';
import { binCode, productCode } from '../codes';
import type { CodeGroup } from '../domain';
import { type Reply, refusal } from '../domain';
import type { Pod } from '../pod';
import { COUNTS, countMeta, describeCounted } from '../store/cycleCounts';
import { DAY, isoDate } from '../store/dates';
import { findBySku, PRODUCTS } from '../store/products';
import { changeUnits } from '../store/racks';
import type { Worker } from './people';
import {
  changeTask,
  end,
  plainTasks,
  type Sent,
  skuOf,
  startBy,
  type TaskKind,
  takeBack,
  tasksOfJob,
  type WantedTask,
} from './taskBoard';

/** Loaders and managers count what lies in a bin. */

type Payload = CycleCountTask['task_payload'];

const SECONDS_TO_COUNT = 600;
/** Other work holds the item. The app reads this code only if the HTTP status isn't 200. */
const onHold = () => refusal('Other tasks are active for this item', 9, 400);

const isCount = (task: LoaderTask | undefined) => task?.task_type === 'TASK_TYPE_CYCLE_COUNT';

const payloadOf = (task: LoaderTask) => (task.task_payload ?? {}) as NonNullable<Payload>;

const secondsLeft = (pod: Pod, { start_time }: LoaderTask) =>
  SECONDS_TO_COUNT - Math.floor((pod.now() - Number(start_time ?? pod.now())) / 1000);

/** Takes counts back whose time ran out, so that somebody can begin them anew. */
export function releaseLateCounts(pod: Pod) {
  const { byId } = pod.state.tasks;
  for (const task of Object.values(byId)) {
    if (isCount(task) && task.task_state === 'TASK_STATE_STARTED' && secondsLeft(pod, task) <= 0) {
      byId[task.task_id] = { ...takeBack(pod)(task), version: task.version + 1 };
    }
  }
}

/** The task as the worker who counts gets it. */
export const withTimeLeft = (pod: Pod, task: LoaderTask): LoaderTask =>
  isCount(task) && task.task_state === 'TASK_STATE_STARTED'
    ? {
        ...task,
        task_payload: { ...payloadOf(task), remaining_duration: { seconds: secondsLeft(pod, task) } },
      }
    : task;

export const isOfCountType = (task: LoaderTask, type?: string) =>
  !type || payloadOf(task).cycle_count_type === type;

const changeCount: typeof changeTask = (pod, worker, wanted, ...change) => {
  const task = pod.state.tasks.byId[wanted.task_id ?? ''];
  return task && payloadOf(task).on_hold ? onHold() : changeTask(pod, worker, wanted, ...change);
};

const quantity = optional(number);
const reported = openRecord({
  agg_count: optional(openRecord({ accepted_quantity: number, damaged_quantity: number })),
  inventory_report: optional(
    list(
      openRecord({ expiry_date: optional(text), accepted_quantity: quantity, damaged_quantity: quantity }),
    ),
  ),
});

/** Makes the bin hold what was counted. */
function correctStock(
  pod: Pod,
  task: LoaderTask,
  { agg_count, inventory_report }: ReturnType<typeof reported.read>,
) {
  const locationId = COUNTS.find(({ jobId }) => jobId === task.job_id)?.locationId ?? '';
  const skuId = skuOf(task);
  const { shelves } = pod.state.racks;
  const change = (expiry: string, units: number) => changeUnits(shelves, skuId, locationId, expiry, units);
  const held = shelves[skuId]?.find((shelf) => shelf.locationId === locationId)?.batches ?? [];
  if (inventory_report) {
    for (const { expiry, units } of held) change(expiry, -units);
    for (const { expiry_date = '', accepted_quantity = 0 } of inventory_report) {
      if (accepted_quantity > 0) change(expiry_date, accepted_quantity);
    }
    return;
  }
  // Nobody looked at the dates: missing units are taken for the oldest, surplus ones for more of those.
  let missing = sumOver(held, ({ units }) => units) - (agg_count?.accepted_quantity ?? 0);
  for (const { expiry, units } of [...held]) {
    const taken = Math.min(missing, units);
    if (taken !== 0) change(expiry, -taken);
    missing -= taken;
  }
  const shelfLife = findBySku(skuId)?.shelfLifeDays ?? 0;
  if (missing < 0) change(isoDate(pod.now() + Math.ceil(shelfLife / 2) * DAY), -missing);
}

function finishCount(pod: Pod, worker: Worker, body: Sent): Reply {
  const report = reported.read(body.task_payload, 'the task_payload');
  if (!report.agg_count && !report.inventory_report) return refusal('Nothing was counted', 3, 400);
  const finish = (task: LoaderTask) => {
    correctStock(pod, task, report);
    return end(pod, 'TASK_STATE_COMPLETED', { task_payload: { ...payloadOf(task), ...report } })(task);
  };
  return changeCount(pod, worker, body, finish, ({ end_time }) => ({ end_time }));
}

const wanted = openRecord({ sku_id: filledText });

/** Puts an item on the list of a count: it lies in the bin, though nobody expected it there. */
function createCount(pod: Pod, task: WantedTask): Reply {
  const product = findBySku(wanted.read(task.task_payload, 'the task_payload').sku_id);
  if (!product) return refusal('There is no such item', 5);
  if (tasksOfJob(pod, task.job_id).some((other) => skuOf(other) === product.skuId)) {
    return refusal(`${product.name} is already on the list`, 6);
  }
  const type = COUNTS.find(({ jobId }) => jobId === task.job_id)?.type;
  return plainTasks.create(pod, {
    ...task,
    task_info: { sku_info: [describeCounted(product)] },
    task_payload: { cycle_count_type: type, cycle_count_meta: countMeta(product) },
  });
}

export const countTasks: TaskKind = {
  ...plainTasks,
  create: createCount,
  assign: (pod, worker, asked) => changeCount(pod, worker, asked, startBy(pod, worker), (task) => task),
  // The item is not in its bin.
  partiallyComplete: (pod, worker, sent) =>
    changeCount(pod, worker, sent, end(pod, 'TASK_STATE_CREATED_PARTIALLY_COMPLETED', {})),
  complete: finishCount,
};

const isOpen = ({ task_state }: LoaderTask) =>
  task_state !== 'TASK_STATE_COMPLETED' && task_state !== 'TASK_STATE_CREATED_PARTIALLY_COMPLETED';

/** Why the bin's count can't be closed yet, if so. */
export const countFault = (pod: Pod, jobId: string) =>
  tasksOfJob(pod, jobId).some(isOpen) ? 'Some items are not counted yet' : undefined;

/** The bins of the open counts, and what lies or could lie in them. */
export function countCodes(pod: Pod): CodeGroup[] {
  return COUNTS.filter(({ jobId }) => pod.state.jobs.byId[jobId]?.job_state === 'JOB_STATE_CREATED').map(
    ({ jobId, locationId }) => {
      const listed = tasksOfJob(pod, jobId).map(skuOf);
      const unlisted = PRODUCTS.find(({ skuId }) => !listed.includes(skuId));
      return {
        title: `Count of ${locationId}`,
        about: [jobId],
        codes: [
          binCode(locationId),
          ...listed.flatMap((skuId) => findBySku(skuId) ?? []).map((product) => productCode(product)),
          ...(unlisted ? [productCode(unlisted, 'not on the list')] : []),
        ],
      };
    },
  );
}
