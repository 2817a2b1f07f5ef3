import { store } from '@/core/store/store';
import { sumOver } from '@/core/utils/sumOver';
import { updateHandoverScannedText } from '@/features/handover/handoverReducer';
import { handlerConfirmPickup, handoverReportIssueAPI } from '@/features/handover/handoverService';
import {
  getCompleteTaskPayload as getReturnReport,
  transformSkuItemToSalesReturnItem as scanItem,
} from '@/features/sales-return/salesReturnItemRules';
import { PatchSalesReturnAPI } from '@/features/sales-return/salesReturnService';
import type { SalesReturnTaskCompletion } from '@/features/sales-return/types';
import type { PickerOrderJob } from '@/orders/types';
import { createSingleLoaderTask, endJob, reportTask } from '@/task-service/tasks/taskService';
import type { Job } from '../../pod/store/jobs';
import { productNamed } from '../../pod/store/products';
import { HANDLER, jobNamed, MANAGER, type TaskWith, taskNamed, type Work } from './work';

const tid = () => store.getState().Auth.tid;

// What customers send back

type Returned = TaskWith<SalesReturnTaskCompletion['task_payload'] & { requested_quantity?: number }>;

const countReturned = (task?: Returned) =>
  sumOver(task?.task_payload.inwards ?? [], (inward) =>
    sumOver(inward.inward_results, (result) => result.qc_result.accepted_quantity),
  );

/** A manager takes units back one report after the other; they add up. */
const returnOf = (skuId: string): Omit<Work<Returned | undefined>, 'find'> => ({
  who: MANAGER,
  count: countReturned,
  isOver: (task, _part, goal) => countReturned(task) >= goal,
  report: (seen, goal) => {
    const { itemData, ...item } = scanItem(
      { sku_id: skuId, taskId: seen?.task_id, version: seen?.version },
      0,
    );
    const quantity = goal - countReturned(seen);
    const body = getReturnReport({ ...item, itemData: { ...itemData, quantity } }, 'J-5009', '2027-03-31');
    return seen ? reportTask(body.tasks[0]) : createSingleLoaderTask(body);
  },
});

const HONEY = taskNamed<Returned['task_payload']>('T-5009-2');

const expectedReturn: Work<Returned | undefined> = {
  ...returnOf(productNamed('Honey').skuId),
  prepare: (state) => {
    HONEY(state).task_payload.requested_quantity = 99;
  },
  find: HONEY,
};

const RICE = productNamed('Basmati Rice').skuId;

const unexpectedReturn: Work<Returned | undefined> = {
  ...returnOf(RICE),
  // Should the task be created twice, the units of both tasks count.
  find: ({ tasks }) => {
    const [task, ...others] = Object.values(tasks.byId)
      .filter(({ job_id }) => job_id === 'J-5009')
      .map((one) => one as Returned)
      .filter(({ task_payload }) => task_payload.sku_id === RICE);
    const inwards = [task, ...others].flatMap((one) => one?.task_payload.inwards ?? []);
    return task && { ...task, task_payload: { ...task.task_payload, inwards } };
  },
  isUnguarded: true,
};

const endOfReturn: Work<Job> = {
  who: MANAGER,
  goals: [1],
  find: jobNamed('J-5009'),
  count: ({ job_state }) => Number(job_state === 'JOB_STATE_COMPLETED'),
  report: ({ job_id, version }) => endJob({ job_id, version }),
};

const returnedOrder: Work<number> = {
  who: MANAGER,
  goals: [1, 2],
  find: ({ salesReturns }) => salesReturns.takenBack['411952'] ?? 0,
  count: (units) => units,
  isOver: (units) => units > 0,
  report: (_seen, itemQty) => {
    const { skuId, name, variant } = productNamed('Dark Chocolate');
    const scanned = { skuId, itemName: name, price: 99, itemQty, variant };
    return PatchSalesReturnAPI(tid(), '411952', { scannedItemList: [scanned] });
  },
  isUnguarded: true,
};

// What they get

interface Handover {
  order?: PickerOrderJob;
  issue?: string;
}
const [HANDED_OVER, REPORTED] = [1, 2];

const handover: Work<Handover> = {
  who: HANDLER,
  goals: [HANDED_OVER, REPORTED],
  prepare: ({ handover }) => {
    handover.scanned = ['412011'];
    store.dispatch(updateHandoverScannedText({ type: 'DE_ID', value: '00418273' }));
  },
  find: ({ orders, handover }) => ({ order: orders.byId['412011'], issue: handover.issues['412011'] }),
  count: ({ order, issue }) => (order?.state === 'DELIVERED' ? HANDED_OVER : issue ? REPORTED : 0),
  isOver: ({ order, issue }) => order?.state !== 'DELIVERY_READY' || !!issue,
  report: async (seen, goal) => {
    const answer = await (goal === HANDED_OVER
      ? handlerConfirmPickup(tid(), '412011')
      : handoverReportIssueAPI(tid(), { order_id: '412011', issue_type: 'ISSUE_TYPE_BILL_NOT_FOUND' }));
    // The screen reads the list again, which lacks the order.
    if (answer.status === 404) delete seen.order;
    return answer;
  },
  // An order that the list lacks may have been handed over or reported: the list doesn't tell which.
  isUnguarded: true,
};

export const CUSTOMER_WORK: Record<string, Work> = {
  'an item that a customer returns': expectedReturn,
  'an item that nobody expected from a customer': unexpectedReturn,
  'the end of a customer’s return': endOfReturn,
  'a returned order without a return job': returnedOrder,
  'an order that is handed over, or can’t be': handover,
};
