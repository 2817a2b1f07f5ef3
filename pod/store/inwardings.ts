import type { InwardingTask, InwardingTaskPayload } from '@/features/inwarding/types';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { DAY, HOUR, isoDate } from './dates';
import { binAt } from './locations';
import { productNamed } from './products';
import { STORE } from './stores';

export type StockIntake = LoaderTask<InwardingTaskPayload> & InwardingTask;

interface Delivered {
  jobId: string;
  product: string;
  /** Units by batch. Each batch expires a while before the previous one. */
  batches: number[];
  /** Storage bins for what doesn't fit into the product's own bin. */
  further?: string[];
  /** Units by crate. */
  crates?: Record<string, number>;
}

const DELIVERED: Delivered[] = [
  { jobId: 'J-5001', product: 'Full Cream Milk', batches: [24], further: ['S-02-01'] },
  { jobId: 'J-5001', product: 'Paneer', batches: [6, 4], further: ['S-02-03'] },
  { jobId: 'J-5001', product: 'Salted Butter', batches: [12] },
  { jobId: 'J-5001', product: 'Plain Curd', batches: [10], further: ['S-02-02'] },
  { jobId: 'J-5001', product: 'Sweet Curd', batches: [5] },

  {
    jobId: 'J-5002',
    product: 'Spring Water',
    batches: [18],
    further: ['S-01-01'],
    crates: { 'LPN-20481': 12, 'LPN-20482': 6 },
  },
  { jobId: 'J-5002', product: 'Cola', batches: [10], further: ['S-01-02'], crates: { 'LPN-20481': 10 } },
  { jobId: 'J-5002', product: 'Basmati Rice', batches: [4], crates: { 'LPN-20482': 4 } },

  { jobId: 'J-5003', product: 'Honey', batches: [8] },
  { jobId: 'J-5003', product: 'Wheat Flour', batches: [15] },
];

function toTask(
  { jobId, product: name, batches, further = [], crates }: Delivered,
  position: number,
  now: number,
) {
  const product = productNamed(name);
  const total = batches.reduce((sum, units) => sum + units, 0);
  const taskId = `T-${jobId.slice(2)}-IN-${position}`;
  const task: StockIntake = {
    task_id: taskId,
    job_id: jobId,
    task_type: 'TASK_TYPE_INWARDING',
    task_state: 'TASK_STATE_CREATED',
    version: 1,
    store_id: STORE.id,
    created_at_time: now - HOUR,
    task_payload: {
      sku_id: product.skuId,
      attributes: {
        image: product.image,
        product_name: product.name,
        variant: product.variant,
        effective_shelf_life: product.shelfLifeDays,
        expiry_date_editable: true,
        inwarding_cut_off_date: isoDate(now + Math.ceil(product.shelfLifeDays / 3) * DAY),
        min_allowed_expiry_date: isoDate(now),
        expiry_type: 'Expiry date',
        max_allowed_input_quantity: 999,
      },
      max_pending_inwardable_quantity: total,
      suggested_locations: [product.locationId, ...further].map((id, index) => ({
        id,
        qr_code: binAt(id).qrCode,
        putaway_priority: index + 1,
        floor_level: binAt(id).floorLevel,
      })),
      requested_batches: batches.map((quantity, index) => ({
        batch_id: `${taskId}-B${index + 1}`,
        expiry_date: isoDate(now + Math.ceil(product.shelfLifeDays * (0.9 - index * 0.2)) * DAY),
        quantity,
      })),
      batch_aggregated_qc: {},
      ...(crates && {
        lpn_inwarding_details: Object.entries(crates).map(([id, expected_quantity]) => ({
          id,
          expected_quantity,
          accepted_quantity: 0,
          damaged_quantity: 0,
          expired_quantity: 0,
        })),
      }),
    },
  };
  return task;
}

/** What deliveries brought, item by item. */
export const intakesOf = (delivered: readonly Delivered[], now: number): StockIntake[] =>
  delivered.map((item, index) => toTask(item, index + 1, now));

export const openingIntakes = (now: number) => intakesOf(DELIVERED, now);
