import { ActiveOrderItemState } from '@/orders/types';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import { TaskState, TaskType, WORKFLOW_TYPE } from '@/task-service/tasks/taskVocabulary';
import {
  DEFAULT_QUANTITY,
  DEFAULT_VERSION,
  type SalesReturnInward,
  type SalesReturnItem,
  type SalesReturnItemData,
  type SalesReturnTask,
  type SalesReturnTaskCompletion,
} from './types';

type Maybe<Value> = Value | null | undefined;

// Item data, from SKUs and from tasks

export function transformSkuDetailsToItemData(sku: Partial<DynamicShelfLifeSku> = {}): SalesReturnItemData {
  const { attributes, locations } = sku;
  const quantity = Number(attributes?.quantity) || 1;
  return {
    sku_id: sku.id ?? '',
    name: attributes?.productName ?? '',
    variant: sku.variant ?? '',
    images: (sku.images ?? []).map(String),
    locationId: locations?.[0]?.locationId ?? '',
    locationQRCode: locations?.[0]?.qrCode ?? '',
    quantity,
    price: String(sku.price || ''),
    description: attributes?.productShortDescription ?? '',
    barcode: sku.barCodes?.[0] ?? '',
    expiryDate: '',
    availableQuantity: quantity,
    isReturnToWarehouse: sku.isReturnToWarehouse ?? false,
    taskId: '',
  };
}

export const transformSkuDetailsListToItemDataList = (skus: Maybe<DynamicShelfLifeSku[]>) =>
  (skus ?? []).map((sku) => transformSkuDetailsToItemData(sku));

export const areInwardsCountable = (inwards: Maybe<SalesReturnInward[]>) =>
  (inwards ?? []).every((inward) => Array.isArray(inward?.inward_results));

/** The units of a task taken back so far: 1 if its record can't be read, `NaN` if a count is missing. */
export function getTaskAcceptedQTY(inwards: Maybe<SalesReturnInward[]>) {
  if (!areInwardsCountable(inwards)) return 1;
  return (inwards ?? [])
    .flatMap((inward) => inward.inward_results ?? [])
    .reduce((total, { qc_result }) => total + Number(qc_result?.accepted_quantity ?? undefined), 0);
}

export function transformInwardingTaskToItemData(task: SalesReturnTask, barcode = ''): SalesReturnItemData {
  const { sku_id, attributes, requested_batches, inwards } = task.task_payload ?? {};
  const batch = requested_batches?.[0];
  const quantity = getTaskAcceptedQTY(inwards);
  return {
    sku_id: sku_id ?? '',
    name: attributes?.product_name ?? '',
    variant: attributes?.variant ?? '',
    images: [attributes?.image ?? ''],
    locationId: '',
    locationQRCode: '',
    quantity,
    price: String(batch?.mrp?.units ?? ''),
    description: '',
    barcode,
    expiryDate: batch?.expiry_date ?? '',
    availableQuantity: quantity,
    isReturnToWarehouse: attributes?.is_return_to_warehouse ?? false,
    taskId: task.task_id ?? '',
    version: task.version ?? 0,
    batch: { batch_id: batch?.batch_id ?? '', expiry_date: batch?.expiry_date ?? '' },
  };
}

export const trasnformInwardingTasksToItemDataList = (tasks: Maybe<SalesReturnTask[]>, barcode = '') =>
  (tasks ?? []).map((task) => transformInwardingTaskToItemData(task, barcode));

/** The candidate that the variant sheet shows. */
export const transformSkuToItemData = (item: Partial<SalesReturnItemData> = {}) => ({
  task_id: item.sku_id ?? '',
  version: 0,
  variant: item.variant ?? '',
  imageUrl: item.images?.[0] ?? '',
  qty: item.quantity || 0,
  title: item.name ?? '',
  shortDescription: item.description ?? '',
  mrp: item.price ?? '',
});

export const transformSKUsToItemData = (items: SalesReturnItemData[] = []) =>
  items.map((item) => transformSkuToItemData(item));

// Items of the scanning screen

/** A freshly scanned item starts at the default quantity; `keepQuantity` is for units taken back before. */
export const transformSkuItemToSalesReturnItem = (
  item: Partial<SalesReturnItemData> | undefined,
  index: number,
  itemProccessed = false,
  state: ActiveOrderItemState = ActiveOrderItemState.INIT,
  barcode = '',
  keepQuantity = false,
): SalesReturnItem => ({
  index,
  state,
  itemProccessed,
  itemData: {
    itemId: item?.sku_id ?? '',
    locationQRCode: item?.locationQRCode ?? '',
    locationId: item?.locationId ?? '',
    variant: item?.variant ?? '',
    storePrice: item?.price ?? '',
    description: item?.description ?? '',
    quantity: (keepQuantity && item?.quantity) || DEFAULT_QUANTITY,
    barcode: [barcode],
    isReturnToWarehouse: item?.isReturnToWarehouse ?? false,
    imageIds: item?.images ?? [],
    name: item?.name ?? '',
  },
  itemId: item?.sku_id ?? '',
  taskId: item?.taskId ?? '',
  version: item?.version || DEFAULT_VERSION,
  batch: { batch_id: item?.batch?.batch_id ?? '', expiry_date: item?.batch?.expiry_date ?? '' },
});

/** The items of a return job that were taken back already. */
export const transformInwardingTaskToSalesReturnItemList = (tasks: Maybe<SalesReturnTask[]>) =>
  (tasks ?? [])
    .filter((task) => task.task_state === TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED)
    .map((task, index) =>
      transformSkuItemToSalesReturnItem(
        transformInwardingTaskToItemData(task),
        index,
        true,
        ActiveOrderItemState.CONFIRMED,
        '',
        true,
      ),
    );

/** The request that confirms one item. If its task names no batch, the entered date stands for it. */
export function getCompleteTaskPayload(
  item: SalesReturnItem,
  jobId: string,
  expiryDate = '',
): { tasks: [SalesReturnTaskCompletion] } {
  const batch = {
    batch_id: item.batch.batch_id || expiryDate,
    expiry_date: item.batch.expiry_date || expiryDate,
  };
  return {
    tasks: [
      {
        task_id: item.taskId,
        version: item.version || 0,
        job_id: jobId,
        task_state: TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED,
        workflow_type: WORKFLOW_TYPE.SALES_RETURN,
        task_type: TaskType.TASK_TYPE_INWARDING,
        task_payload: {
          sku_id: item.itemId,
          inwards: [
            { inward_results: [{ qc_result: { accepted_quantity: item.itemData.quantity }, batch }] },
          ],
        },
      },
    ],
  };
}
