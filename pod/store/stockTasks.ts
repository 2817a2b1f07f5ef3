import { sumOver } from '@/core/utils/sumOver';
import type { LoaderTask, LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import type { TaskType } from '@/task-service/tasks/taskVocabulary';
import { DAY, HOUR, isoDate } from './dates';
import { binAt } from './locations';
import { productNamed } from './products';
import { STORE } from './stores';

const placeFor = (locationId: string, capacity: number) => {
  const { qrCode, rank } = binAt(locationId);
  return { location_id: locationId, location_qr_code: qrCode, capacity, rank };
};

export function itemOf(productName: string, quantity: number, now: number): LoaderTaskItem {
  const product = productNamed(productName);
  return {
    sku_id: product.skuId,
    name: product.name,
    description: `${product.name}, ${product.variant}`,
    variant: product.variant,
    images: [product.image],
    barcode: [product.barcode],
    price: product.price,
    invoice_price: Math.round(product.price * 0.8),
    catalog_price: product.price,
    total_quantity: quantity,
    expiry_date: isoDate(now + product.shelfLifeDays * DAY),
    date_type: 'Expiry date',
    perishable: product.isCold,
    batch_id: `B-${product.skuId}-1`,
  };
}

const task = (
  taskId: string,
  jobId: string,
  taskType: TaskType,
  created: number,
  ...items: LoaderTaskItem[]
): LoaderTask => ({
  task_id: taskId,
  job_id: jobId,
  task_type: taskType,
  task_state: 'TASK_STATE_CREATED',
  version: 1,
  store_id: STORE.id,
  total_units: sumOver(items, (item) => item.total_quantity),
  created_at_time: created,
  task_info: { sku_info: items },
});

/** `capacity`: the room left in the bin. `earlier`: how many days before a fresh batch this one expires. */
interface Stow {
  product: string;
  quantity: number;
  capacity: number;
  alternate?: string;
  earlier?: number;
}

const PUT_AWAY: Stow[][] = [
  [{ product: 'Full Cream Milk', quantity: 24, capacity: 18, alternate: 'S-02-01' }],
  [{ product: 'Plain Curd', quantity: 12, capacity: 20, alternate: 'S-02-02' }],
  [{ product: 'Paneer', quantity: 10, capacity: 6, alternate: 'S-02-03' }],
  [
    { product: 'Salted Butter', quantity: 8, capacity: 30 },
    { product: 'Cheese Slices', quantity: 12, capacity: 12 },
    { product: 'Salted Butter', quantity: 6, capacity: 30, earlier: 40 },
  ],
  [{ product: 'Plain Curd', quantity: 5, capacity: 20, alternate: 'S-02-02', earlier: 4 }],
];

function stow({ product, quantity, capacity, alternate, earlier = 0 }: Stow, now: number): LoaderTaskItem {
  const item = itemOf(product, quantity, now - earlier * DAY);
  return {
    ...item,
    batch_id: `${item.batch_id}-${earlier}`,
    primary_location: placeFor(productNamed(product).locationId, capacity),
    alternate_location: alternate ? [placeFor(alternate, 50)] : [],
  };
}

/** What has to be put away of the deliveries that arrived today. */
export function openingStockTasks(now: number): LoaderTask[] {
  const putAway = PUT_AWAY.map((items, index) =>
    task(
      `T-5006-${index + 1}`,
      'J-5006',
      'TASK_TYPE_PUT_AWAY',
      now - 6 * HOUR,
      ...items.map((item) => stow(item, now)),
    ),
  );
  // Came with the delivery, though nobody had ordered it.
  const unordered = task('T-5006-6', 'J-5006', 'TASK_TYPE_PUT_AWAY', now - 6 * HOUR, {
    ...stow({ product: 'Toned Milk', quantity: 4, capacity: 20 }, now),
    is_not_part_of_po: true,
  });
  return [...putAway, unordered];
}
