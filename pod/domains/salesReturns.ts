import { sumOver } from '@/core/utils/sumOver';
import type { DeHandshakeJob, ReturnOrderJob } from '@/features/sales-return/types';
import { filledText, list, number, openRecord, optional, record, text } from '../checks';
import { type Domain, refusal, route, success } from '../domain';
import type { Pod } from '../pod';
import { PICKER, pickerHeaders, requestHeaders, TASKS } from '../protocol';
import type { Job } from '../store/jobs';
import { findByScan, findBySku } from '../store/products';
import { BROUGHT_BACK, describeReturned, RETURN_PASSCODES } from '../store/returns';
import { itemsOf, noSuchOrder } from './orders';
import type { Worker } from './people';
import {
  changeTask,
  createTask,
  end,
  plainTasks,
  type Sent,
  type TaskKind,
  tasksOfJob,
  type WantedTask,
} from './taskBoard';

interface SalesReturnsState {
  /** By order. An order with a return job has its passcode in that job instead. */
  passcodes: Record<string, string>;
  /** Orders by the delivery executive who brings them back. */
  broughtBack: Record<string, string[]>;
  /** Units that came back of orders without a return job, by order. */
  takenBack: Record<string, number>;
}

export const SALES_RETURN = 'WORKFLOW_TYPE_SALES_RETURN';

const TAKEN_BACK = 'TASK_STATE_CREATED_PARTIALLY_COMPLETED';
const WAITING = ['SALES_RETURN_ELIGIBLE', 'SALES_RETURN_IN_PROGRESS'];

/** Orders whose return is recorded with the order itself, as the list of returns shows them. */
export const ordersToReturn = (pod: Pod): ReturnOrderJob[] =>
  Object.values(pod.state.orders.byId)
    .filter(({ metadata }) => WAITING.includes(metadata?.salesReturnState ?? ''))
    .map(({ orderJobId, orderJobCreateTime, metadata }) => ({
      orderJobId,
      orderJobCreateTime,
      metadata: {
        salesReturnState: metadata?.salesReturnState,
        salesReturnScanningEnabled: metadata?.salesReturnScanningEnabled,
      },
    }));

// Return jobs

/** The payload of a return job that is completed: with the OTP for the delivery executive. */
export const withReturnOtp = ({ job_id, job_payload }: Job) => ({
  ...job_payload,
  attributes: {
    ...job_payload?.attributes,
    return_otp: String(1000 + ((Number(job_id.replace(/\D/g, '')) * 7919) % 9000)),
  },
});

const payload = openRecord({
  sku_id: filledText,
  requested_quantity: optional(number),
  inwards: list(
    record({
      inward_results: list(
        openRecord({
          qc_result: record({ accepted_quantity: number }),
          batch: openRecord({}),
        }),
      ),
    }),
  ),
});

const unitsOf = ({ inwards }: ReturnType<typeof payload.read>) =>
  sumOver(
    inwards.flatMap(({ inward_results }) => inward_results),
    ({ qc_result }) => qc_result.accepted_quantity,
  );

/** Takes units of an expected item back, at most as many as were delivered. */
function takeReturn(pod: Pod, worker: Worker, sent: Sent) {
  const task = pod.state.tasks.byId[sent.task_id];
  if (!task) return refusal('There is no such task', 1, 404);
  const known = payload.read(task.task_payload, 'the task');
  const { inwards } = payload.read(sent.task_payload, 'the task_payload');
  const task_payload = { ...known, inwards: [...known.inwards, ...inwards] };
  const { requested_quantity = Number.POSITIVE_INFINITY } = known;
  if (unitsOf(task_payload) > requested_quantity) return refusal(`Only ${requested_quantity} were delivered`);
  return changeTask(pod, worker, sent, end(pod, TAKEN_BACK, { task_payload }));
}

/** Takes an item back that the return job doesn't expect. */
function createReturnTask(pod: Pod, wanted: WantedTask) {
  const returned = payload.read(wanted.task_payload, 'the task_payload');
  const product = findBySku(returned.sku_id);
  if (!product) return refusal('Unknown product');
  const task_payload = { ...returned, ...describeReturned(product) };
  const task = createTask(pod, { ...wanted, task_payload, task_state: TAKEN_BACK });
  // Versions may begin with 0, which the app also sends for an item without a task.
  task.version = 0;
  return success();
}

export const salesReturnTasks: TaskKind = {
  ...plainTasks,
  create: createReturnTask,
  partiallyComplete: takeReturn,
};

/** A return job's tasks for a scanned item. If the job doesn't expect it: what a new task would hold. */
export function findReturned(pod: Pod, jobId: string, barcode: string) {
  const product = findByScan(barcode);
  const tasks = tasksOfJob(pod, jobId).filter(
    ({ task_payload }) => payload.read(task_payload, 'the task').sku_id === product?.skuId,
  );
  if (tasks.length > 0) return success(tasks);
  const suggested_tasks = product ? [{ task_id: '', task_payload: describeReturned(product) }] : [];
  const message = 'No task has this barcode';
  return { status: 200, body: { statusCode: 5, message, statusMessage: message, suggested_tasks } };
}

const toHandshake = (pod: Pod, jobId: string): DeHandshakeJob => {
  const job = Object.values(pod.state.jobs.byId).find(
    ({ workflow_type, job_payload }) => workflow_type === SALES_RETURN && job_payload?.order_id === jobId,
  );
  const otp = pod.state.salesReturns.passcodes[jobId] ?? job?.job_payload?.attributes?.return_otp;
  return {
    jobId,
    attributes: otp
      ? { isOtpAvailable: true, otp }
      : { isOtpAvailable: false, missingOtpReason: `The items of order ${jobId} are not checked in yet` },
  };
};

/** Goods that come back from customers. */
export const salesReturns: Domain<SalesReturnsState> = {
  opening: () => ({ passcodes: { ...RETURN_PASSCODES }, broughtBack: { ...BROUGHT_BACK }, takenBack: {} }),
  codes: (pod, worker) => {
    if (worker?.role !== 'MANAGER') return [];
    const itemCode = (skuId: string, label: string) => ({ text: findBySku(skuId)?.barcode ?? '', label });
    const jobs = Object.values(pod.state.jobs.byId).filter(
      ({ workflow_type, job_state }) => workflow_type === SALES_RETURN && job_state !== 'JOB_STATE_COMPLETED',
    );
    const orderIds = [
      ...jobs.map(({ job_payload }) => job_payload?.order_id ?? ''),
      ...ordersToReturn(pod).map(({ orderJobId }) => orderJobId ?? ''),
    ];
    return [
      {
        title: 'Delivery executives to type in',
        codes: Object.entries(pod.state.salesReturns.broughtBack).map(([text, { length }]) => ({
          text,
          label: length > 0 ? `Brings back ${length} orders` : 'Brings nothing back',
        })),
      },
      ...orderIds.map((id) => ({
        title: `Return of order ${id}`,
        about: [id],
        codes: itemsOf(pod.state.orders.byId[id] ?? { orderData: [] }).map(({ itemId, name, quantity }) =>
          itemCode(itemId, `${quantity} × ${name}`),
        ),
      })),
    ];
  },

  routes: [
    route('PATCH', `${PICKER}/api/v1/zuno-picker/job/{orderJobId}/sales-return`, {
      headers: pickerHeaders,
      body: record({
        scannedItemList: optional(
          list(
            record({
              skuId: filledText,
              itemName: text,
              price: number,
              itemQty: number,
              variant: text,
            }),
          ),
        ),
      }),
      answer: ({ pod, params, body: { scannedItemList } }) => {
        const order = pod.state.orders.byId[params.orderJobId];
        if (!order) return noSuchOrder(params.orderJobId);
        const { metadata } = order;
        if (!WAITING.includes(metadata?.salesReturnState ?? ''))
          return refusal('This order has nothing to return');
        if (metadata?.salesReturnScanningEnabled && !scannedItemList?.length)
          return refusal('The items of this order have to be scanned');
        const sold = new Map(itemsOf(order).map(({ itemId, quantity }) => [itemId, quantity]));
        const wrong = scannedItemList?.find(({ skuId, itemQty }) => itemQty > (sold.get(skuId) ?? 0));
        if (wrong) return refusal(`${wrong.itemQty} × ${wrong.itemName} are not part of this order`);
        pod.state.salesReturns.takenBack[params.orderJobId] = sumOver(
          scannedItemList ?? [],
          ({ itemQty }) => itemQty,
        );
        order.metadata = {
          ...metadata,
          salesReturnState: 'SALES_RETURN_COMPLETED',
          showSalesReturnEligibleTag: false,
        };
        return success();
      },
    }),

    route('GET', `${TASKS}/api/v1/delivery/{deId}/jobs`, {
      headers: requestHeaders,
      answer: ({ pod, params }) => {
        const orderIds = pod.state.salesReturns.broughtBack[params.deId];
        if (!orderIds) return refusal('No delivery executive has this id');
        return success({ jobs: orderIds.map((id) => toHandshake(pod, id)) });
      },
    }),
  ],
};
