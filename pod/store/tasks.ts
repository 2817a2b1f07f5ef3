import type { InventoryMovementBatch } from '@/features/replenishment/types';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { MINUTE } from './dates';
import { binAt } from './locations';
import { productNamed } from './products';
import { openingShelves } from './racks';
import { STORE } from './stores';

const locationOf = (locationId: string) => ({ id: locationId, qr_code: binAt(locationId).qrCode });

function movement(productName: string, quantity: number, from: string, now: number): InventoryMovementBatch {
  const product = productNamed(productName);
  const shelf = openingShelves(now)[product.skuId]?.find(({ locationId }) => locationId === from);
  return {
    sku_id: product.skuId,
    quantity,
    expiry_date: shelf?.batches[0]?.expiry,
    attributes: {
      product_name: product.name,
      variant: product.variant,
      barcodes: [product.barcode],
      image: product.image,
    },
    from_location: locationOf(from),
    to_location: locationOf(product.locationId),
  };
}

/** Stock to be moved from the storage aisle to where pickers take it. */
export const replenishmentTask = (
  number: number,
  [productName, quantity, from]: [productName: string, quantity: number, from: string],
  now: number,
): LoaderTask => ({
  task_id: `T-REPL-${number}`,
  job_id: `J-REPL-${number}`,
  task_type: 'TASK_TYPE_INVENTORY_MOVEMENT',
  task_state: 'TASK_STATE_CREATED',
  version: 1,
  store_id: STORE.id,
  created_at_time: now - 12 * MINUTE,
  start_time: now - 12 * MINUTE,
  task_payload: { requested_inventory_movement_batches: [movement(productName, quantity, from, now)] },
});

export const openingTasks = (now: number): LoaderTask[] => [
  replenishmentTask(700101, ['Spring Water', 12, 'S-01-01'], now),
  replenishmentTask(700102, ['Basmati Rice', 6, 'S-01-03'], now),
];
