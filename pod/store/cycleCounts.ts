import type {
  CycleCountJob,
  CycleCountTask,
  ECycleCountFilterTag,
  ECycleCountReason,
} from '@/features/cycle-count/types';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { HOUR } from './dates';
import { type Product, productNamed } from './products';
import { openingShelves } from './racks';
import { STORE } from './stores';

interface Count {
  jobId: string;
  reason: ECycleCountReason;
  type: ECycleCountFilterTag;
  locationId: string;
  /** What should lie there. */
  items: string[];
}

const { AGGREGATE, BATCH } = {
  AGGREGATE: 'CYCLE_COUNT_TYPE_AGGREGATE',
  BATCH: 'CYCLE_COUNT_TYPE_BATCH',
} as const;

/** The bins to be counted, each in one way. */
export const COUNTS: readonly Count[] = [
  {
    jobId: 'J-5007',
    reason: 'Scheduled',
    type: AGGREGATE,
    locationId: 'C-02-01',
    items: ['Salted Crisps', 'Masala Crisps', 'Roasted Almonds'],
  },
  { jobId: 'J-5031', reason: 'CX Issues', type: AGGREGATE, locationId: 'D-02-03', items: ['Honey'] },
  {
    jobId: 'J-5032',
    reason: 'Scheduled',
    type: AGGREGATE,
    locationId: 'E-01-01',
    items: ['Cola', 'Lemon Soda'],
  },
  // Reported as empty; a loader may find something.
  { jobId: 'J-5033', reason: 'Ad-hoc', type: AGGREGATE, locationId: 'F-02-02', items: [] },
  {
    jobId: 'J-5034',
    reason: 'Regular audit',
    type: BATCH,
    locationId: 'C-01-03',
    items: ['Butter Cookies', 'Dark Chocolate'],
  },
  {
    jobId: 'J-5035',
    reason: 'High Value',
    type: BATCH,
    locationId: 'E-02-02',
    items: ['Ground Coffee', 'Kitchen Towels'],
  },
];

export const isCountedAs = (jobId: string, type: string) =>
  COUNTS.some((count) => count.jobId === jobId && count.type === type);

export const countPayload = ({ locationId, reason }: Count): CycleCountJob['job_payload'] => ({
  location_id: locationId,
  cycle_count_reason: reason,
});

/** What a task says of its product. */
export const describeCounted = ({ skuId, name, variant, image, barcode }: Product) => ({
  sku_id: skuId,
  name,
  variant,
  images: [image],
  barcode: [barcode],
  expiry_date: '',
});

export const countMeta = ({ shelfLifeDays }: Product) => ({
  effective_shelf_life: shelfLifeDays,
  sellable_shelf_life: Math.ceil(shelfLifeDays / 10),
  max_allowed_input_quantity: 500,
});

export const openingCountTasks = (now: number): LoaderTask<CycleCountTask['task_payload']>[] => {
  const shelves = openingShelves(now);
  return COUNTS.flatMap(({ jobId, locationId, type, items }) =>
    items.map((name, index) => {
      const product = productNamed(name);
      const shelf =
        shelves[product.skuId]?.find((one) => one.locationId === locationId) ?? shelves[product.skuId]?.[0];
      return {
        task_id: `T-${jobId.slice(2)}-${index + 1}`,
        job_id: jobId,
        task_type: 'TASK_TYPE_CYCLE_COUNT' as const,
        task_state: 'TASK_STATE_CREATED' as const,
        version: 1,
        store_id: STORE.id,
        created_at_time: now - 7 * HOUR,
        task_info: { sku_info: [describeCounted(product)] },
        task_payload: {
          cycle_count_type: type,
          cycle_count_meta: countMeta(product),
          ...(type === BATCH && {
            inventory_report: shelf?.batches.map(({ expiry }) => ({ expiry_date: expiry })),
          }),
        },
      };
    }),
  );
};
