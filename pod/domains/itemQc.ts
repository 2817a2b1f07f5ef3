import { sumOver } from '@/core/utils/sumOver';
import type { InventoryQcMeta, LoaderTask } from '@/task-service/tasks/taskTypes';
import { type Check, filledText, list, Malformed, number, openRecord, text } from '../checks';
import { productCode } from '../codes';
import { type CodeGroup, type Domain, type Reply, refusal, route, success } from '../domain';
import type { Pod } from '../pod';
import { TASKS, taskHeaders } from '../protocol';
import type { Job } from '../store/jobs';
import { findBySku, productNamed } from '../store/products';
import type { Worker } from './people';
import {
  changeTask,
  createTask,
  end,
  plainTasks,
  type Sent,
  skuOf,
  startBy,
  type TaskKind,
  tasksOfJob,
} from './taskBoard';

/** Deliveries checked batch by batch: a loader's item QC, then a manager's review of the goods receipt. */

interface ItemQcState {
  /** By purchase order and SKU, only where the invoice bills another number of units. */
  orderedUnits: Record<string, Record<string, number>>;
  /** The prices printed on an item's packs, by SKU. An item without an entry has only the catalogue's. */
  mrps: Record<string, number[]>;
}

const CHECKED = 'TASK_STATE_CREATED_PARTIALLY_COMPLETED';

const isItemCheck = (task?: LoaderTask) =>
  task?.task_type === 'TASK_TYPE_INVENTORY_QC' || task?.task_type === 'TASK_TYPE_GRIN';

const unitsOf = (tasks: LoaderTask[], ...kinds: (keyof InventoryQcMeta)[]) =>
  sumOver(tasks, ({ task_info }) =>
    sumOver(kinds, (kind) => task_info?.task_meta_qc?.inventory_qc_meta_aggregate?.[kind]),
  );

/** Suppliers who deliver directly take goods back without a document, unless they have asked for one. */
export const needsPurchaseReturn = (pod: Pod, job: Job) =>
  unitsOf(tasksOfJob(pod, job.job_id), 'damaged', 'expired', 'missing', 'excess_pr') > 0 &&
  (job.inwarding_type !== 'INWARDING_TYPE_DSD' || job.job_meta?.finance_details?.is_pr_required === true);

const units: Check<number> = {
  read(value, at) {
    const count = number.read(value, at);
    if (!Number.isInteger(count) || count < 0) throw new Malformed(`${at} can't be ${count}`);
    return count;
  },
};
const COUNTS = {
  received: units,
  good_to_go: units,
  damaged: units,
  expired: units,
  missing: units,
  excess: units,
  excess_pr: units,
};
const findings = openRecord({
  sku_info: list(
    openRecord({ sku_id: filledText, expiry_date: text, inventory_qc_meta: openRecord(COUNTS) }),
  ),
  task_meta_qc: openRecord({ inventory_qc_meta_aggregate: openRecord(COUNTS) }),
});

function finishItemCheck(pod: Pod, worker: Worker, sent: Sent): Reply {
  const task_info = findings.read(sent.task_info, 'the task_info');
  const batches = task_info.sku_info.map(({ inventory_qc_meta }) => inventory_qc_meta);
  const aggregate = task_info.task_meta_qc.inventory_qc_meta_aggregate;
  const isSummedUp = Object.keys(COUNTS).every(
    (kind) => aggregate[kind] === sumOver(batches, (batch) => Number(batch[kind])),
  );
  if (!isSummedUp) return refusal('The batches do not add up to the total');
  if (batches.some(({ damaged, received }) => damaged > received)) {
    return refusal('More units are damaged than were received');
  }
  if (!pod.state.tasks.assignedTo[sent.task_id]) return refusal('This task is not assigned to you', 9);
  return changeTask(pod, worker, sent, end(pod, CHECKED, { task_info }), ({ task_id }) => ({ task_id }));
}

export const itemCheckTasks: TaskKind = {
  ...plainTasks,
  assign: (pod, worker, asked) => changeTask(pod, worker, asked, startBy(pod, worker), (task) => task),
  partiallyComplete: finishItemCheck,
};

/**
 * Refuses every change of a QC's or goods receipt's job, such as its end, while one of its items is unchecked
 * or in somebody's hands.
 */
export function openItemsRefusal(pod: Pod, jobId: string): Reply | undefined {
  const open = tasksOfJob(pod, jobId).filter((task) => isItemCheck(task) && task.task_state !== CHECKED);
  return open.length > 0 ? refusal(`${open.length} item(s) are still open`, 9, 400) : undefined;
}

/** What a loader has checked goes to the managers as a goods receipt. */
export function openGoodsReceipt(pod: Pod, checked: Job) {
  const number = checked.job_id.slice(2);
  const job_id = `J-GRN-${number}`;
  pod.state.jobs.byId[job_id] = {
    ...checked,
    job_id,
    job_type: 'JOB_TYPE_GRN',
    job_state: 'JOB_STATE_CREATED',
    version: 1,
    created_at_time: pod.now(),
    job_meta: { finance_details: { ...checked.job_meta?.finance_details, grn_no: `GRN-${number}` } },
  };
  for (const task of tasksOfJob(pod, checked.job_id)) {
    createTask(pod, { ...structuredClone(task), job_id, task_type: 'TASK_TYPE_GRIN' });
    task.task_state = 'TASK_STATE_COMPLETED';
  }
}

function itemCodes(pod: Pod, job: Job): CodeGroup {
  const products = new Set(tasksOfJob(pod, job.job_id).flatMap((task) => findBySku(skuOf(task)) ?? []));
  return {
    title: `${job.job_type === 'JOB_TYPE_GRN' ? 'GRN' : 'Item QC'} of ${job.supplier_name}`,
    about: [job.job_id],
    codes: [
      ...[...products].map((product) => productCode(product)),
      productCode(productNamed('Shampoo'), 'not ordered'),
    ],
  };
}

const isWaitingFor = ({ role }: Worker, { job_type, job_state, job_meta }: Job) => {
  if (job_state === 'JOB_STATE_COMPLETED') return false;
  if (job_type === 'JOB_TYPE_INVENTORY_QC') return role === 'LOADER' || role === 'MANAGER';
  const isUnconfirmed =
    job_meta?.finance_details?.purchase_return_status === 'PURCHASE_RETURN_STATUS_INVALID';
  return job_type === 'JOB_TYPE_GRN' && role === 'MANAGER' && isUnconfirmed;
};

export const itemQc: Domain<ItemQcState> = {
  opening: () => ({
    orderedUnits: { 'PO-77098': { [productNamed('Butter Cookies').skuId]: 24 } },
    mrps: { [productNamed('Milk Buns').skuId]: [40, 38] },
  }),

  codes: (pod, worker) =>
    Object.values(pod.state.jobs.byId)
      .filter((job) => worker && isWaitingFor(worker, job))
      .map((job) => itemCodes(pod, job)),

  routes: [
    route('GET', `${TASKS}/api/v1/mrpLookup`, {
      headers: taskHeaders,
      query: { storeId: filledText, skuId: filledText, expiryDate: filledText, spType: filledText },
      answer: ({ pod, query: { skuId } }) => {
        const product = findBySku(skuId);
        return product ? success({ mrp: pod.state.itemQc.mrps[skuId] ?? [product.price] }) : success({});
      },
    }),

    route('GET', `${TASKS}/api/v1/procuredSkuDetails`, {
      headers: taskHeaders,
      query: { po: filledText, skuId: filledText, invoiceId: filledText },
      answer: ({ pod, query: { po, skuId, invoiceId } }) => {
        const lines = Object.values(pod.state.tasks.byId).filter(
          (task) =>
            task.task_state !== 'TASK_STATE_COMPLETED' &&
            task.po_number === po &&
            task.invoice_id === invoiceId &&
            skuOf(task) === skuId,
        );
        if (lines.length === 0) return refusal('This item is not on the invoice');
        const ordered = pod.state.itemQc.orderedUnits[po]?.[skuId] ?? unitsOf(lines, 'total_quantity');
        const accepted = unitsOf(lines, 'good_to_go');
        return success({ remaining_qty_po: ordered - accepted, qty_inwarded_for_invoice: accepted });
      },
    }),
  ],
};
