import type { LoaderTask, LoaderTaskItem } from '@/features/loader/taskTypes';
import type { TaskType } from '@/features/loader/taskVocabulary';
import { DAY, HOUR, isoDate } from './dates';
import { binAt } from './locations';
import { productNamed } from './products';
import { STORE } from './stores';

const placeFor = (locationId: string, capacity: number) => {
  const { qrCode, rank } = binAt(locationId);
  return { location_id: locationId, location_qr_code: qrCode, capacity, rank };
};

function itemOf(productName: string, quantity: number, now: number): LoaderTaskItem {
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
  item: LoaderTaskItem,
): LoaderTask => ({
  task_id: taskId,
  job_id: jobId,
  task_type: taskType,
  task_state: 'TASK_STATE_CREATED',
  version: 1,
  store_id: STORE.id,
  total_units: item.total_quantity,
  created_at_time: created,
  task_info: { sku_info: [item] },
});

const PUT_AWAY: [product: string, quantity: number, capacity: number, alternate: string][] = [
  ['Full Cream Milk', 24, 18, 'S-02-01'],
  ['Plain Curd', 12, 20, 'S-02-02'],
  ['Paneer', 10, 6, 'S-02-03'],
];

const DELIVERED: [product: string, quantity: number][] = [
  ['Wholewheat Bread', 20],
  ['Milk Buns', 16],
  ['Butter Cookies', 30],
];

const GRAINS: [product: string, quantity: number, damaged: number][] = [
  ['Basmati Rice', 15, 1],
  ['Wheat Flour', 20, 0],
];

/** What has to be checked in and put away of the deliveries that arrived today. */
export function openingStockTasks(now: number): LoaderTask[] {
  const putAway = PUT_AWAY.map(([name, quantity, capacity, alternate], index) =>
    task(`T-5006-${index + 1}`, 'J-5006', 'TASK_TYPE_PUT_AWAY', now - 6 * HOUR, {
      ...itemOf(name, quantity, now),
      primary_location: placeFor(productNamed(name).locationId, capacity),
      alternate_location: [placeFor(alternate, 50)],
    }),
  );
  const checks = DELIVERED.map(([name, quantity], index) => ({
    ...task(
      `T-5004-${index + 1}`,
      'J-5004',
      'TASK_TYPE_INVENTORY_QC',
      now - 4 * HOUR,
      itemOf(name, quantity, now),
    ),
    inwarding_type: 'INWARDING_TYPE_DSD' as const,
    po_number: 'PO-77098',
    invoice_id: 'SB-918',
  }));
  const receipts = GRAINS.map(([name, quantity, damaged], index): LoaderTask => {
    const counts = {
      total_quantity: quantity,
      received: quantity,
      good_to_go: quantity - damaged,
      damaged,
      expired: 0,
      missing: 0,
      excess: 0,
      excess_pr: 0,
    };
    const item = { ...itemOf(name, quantity, now), inventory_qc_meta: counts };
    return {
      ...task(`T-5005-${index + 1}`, 'J-5005', 'TASK_TYPE_GRIN', now - 5 * HOUR, item),
      task_state: 'TASK_STATE_CREATED_PARTIALLY_COMPLETED',
      task_info: { sku_info: [item], task_meta_qc: { inventory_qc_meta_aggregate: counts } },
    };
  });
  return [...putAway, ...checks, ...receipts];
}
