import type { InventoryQcMeta, LoaderTask, LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import { DAY, isoDate } from './dates';
import type { Job } from './jobs';
import { productNamed } from './products';
import { itemOf } from './stockTasks';
import { STORE } from './stores';

/** One line of a supplier's invoice. */
interface Line {
  product: string;
  quantity: number;
  /** How many batches the supplier has announced; each expires a while before the one above it. */
  batches?: number;
  item?: Partial<LoaderTaskItem>;
  /** What the loader found, in a delivery whose QC is done. */
  found?: Partial<InventoryQcMeta>;
  isSentForPutAway?: boolean;
}

const INVOICES: Record<string, Line[]> = {
  'J-5004': [
    { product: 'Wholewheat Bread', quantity: 20 },
    { product: 'Milk Buns', quantity: 16, item: { date_type: 'Packaging date' } },
    { product: 'Butter Cookies', quantity: 30 },
  ],
  'J-5010': [
    { product: 'Mango Juice', quantity: 24, batches: 2 },
    { product: 'Lemon Soda', quantity: 12 },
    { product: 'Lemon Soda', quantity: 2, item: { item_type: 'ITEM_TYPE_FREEBIE', invoice_price: 0 } },
    { product: 'Green Tea', quantity: 6, item: { expiry_date: '', price: 0, invoice_price: 0 } },
  ],
  'J-5005': [
    { product: 'Basmati Rice', quantity: 15, found: { good_to_go: 14, damaged: 1 } },
    { product: 'Wheat Flour', quantity: 20, found: {} },
    { product: 'Sunflower Oil', quantity: 12, found: { received: 10, good_to_go: 10, missing: 2 } },
    { product: 'Red Lentils', quantity: 10, found: {}, isSentForPutAway: true },
  ],
  'J-5011': [
    { product: 'Dish Soap', quantity: 12, found: {} },
    { product: 'Floor Cleaner', quantity: 8, found: {} },
  ],
};

const countsOf = ({ quantity, found }: Line): InventoryQcMeta => ({
  total_quantity: quantity,
  received: found ? quantity : 0,
  good_to_go: found ? quantity : 0,
  damaged: 0,
  expired: 0,
  missing: 0,
  excess: 0,
  excess_pr: 0,
  ...found,
});

function batchesOf(line: Line, taskId: string, now: number): LoaderTaskItem[] {
  const { shelfLifeDays, spType } = productNamed(line.product);
  return Array.from({ length: line.batches ?? 1 }, (_, index) => ({
    ...itemOf(line.product, line.quantity, now),
    batch_id: `${taskId}-B${index + 1}`,
    expiry_date: isoDate(now + Math.floor(shelfLifeDays * (0.9 - index * 0.2)) * DAY),
    shelf_life_days: shelfLifeDays,
    sp_type: spType === 'FnV' ? 'SP_TYPE_FNV' : 'SP_TYPE_STANDARD',
    inventory_qc_meta: countsOf(line),
    ...line.item,
  }));
}

function toTask(job: Job, line: Line, position: number, now: number): LoaderTask {
  const taskId = `T-${job.job_id.slice(2)}-${position}`;
  const finance = job.job_meta?.finance_details;
  return {
    task_id: taskId,
    job_id: job.job_id,
    task_type: job.job_type === 'JOB_TYPE_GRN' ? 'TASK_TYPE_GRIN' : 'TASK_TYPE_INVENTORY_QC',
    task_state: line.found ? 'TASK_STATE_CREATED_PARTIALLY_COMPLETED' : 'TASK_STATE_CREATED',
    version: 1,
    store_id: STORE.id,
    total_units: line.quantity,
    created_at_time: job.created_at_time,
    updated_at_time: job.created_at_time,
    inwarding_type: job.inwarding_type,
    identifier: line.isSentForPutAway ? `PA-${taskId}` : '',
    po_number: finance?.purchase_order_no,
    invoice_id: finance?.invoice_id,
    task_info: {
      sku_info: batchesOf(line, taskId, now),
      task_meta_qc: { inventory_qc_meta_aggregate: countsOf(line) },
    },
  };
}

/** The deliveries that wait for their item QC, and those whose goods receipt waits for a manager. */
export const openingItemChecks = (jobs: Job[], now: number): LoaderTask[] =>
  jobs.flatMap((job) => (INVOICES[job.job_id] ?? []).map((line, index) => toTask(job, line, index + 1, now)));
