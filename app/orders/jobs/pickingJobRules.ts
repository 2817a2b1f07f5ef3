import { withoutNulls } from '@/core/utils/received';
import {
  ActiveOrderItemState,
  type EquipmentIdentifier,
  OrderDataState,
  type OrderHistoryEntry,
  type PickedBatch,
  type PickerOrderJob,
  type PickingItem,
} from '../types';

const DELAYED_STATES: readonly OrderDataState[] = [OrderDataState.PICKING, OrderDataState.PICKED];
const CAFE_STATES: readonly OrderDataState[] = [
  OrderDataState.UN_ASSIGNED,
  OrderDataState.ASSIGNED,
  OrderDataState.NEW,
  OrderDataState.PICKING,
  OrderDataState.PICKED,
];

type Job = Pick<OrderHistoryEntry, 'state' | 'metadata'>;

export const checkIfDelayedJob = (job: Job) =>
  job.metadata?.extremelyDelayed === true && DELAYED_STATES.some((state) => state === job.state);

export const checkIfCafeOrder = (job: Job) =>
  job.metadata?.cafeOrder === true && CAFE_STATES.some((state) => state === job.state);

export const getAssignedTime = (job: Pick<PickerOrderJob, 'acknowledgment' | 'metadata'>) =>
  job.acknowledgment?.acknowledgeAt || job.metadata?.orderAssignmentTimestamp || 0;

const LINE_SUFFIX = /-[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i;

/** The server's id of an order line, without the suffix that the app adds when it stores the order. */
const getServerItemId = (itemId: string) => itemId.replace(LINE_SUFFIX, '');

export interface InvoiceBatch {
  isn?: string;
  batch_number?: string;
  expiry_date?: string;
  mrp?: number;
  picked_qty?: number;
}

/** The invoice service takes the batch number under both names. */
const toInvoiceBatch = ({ batchNumber, expiryDate, mrp, pickedQty }: PickedBatch): InvoiceBatch =>
  withoutNulls({
    isn: batchNumber,
    batch_number: batchNumber,
    expiry_date: expiryDate,
    mrp,
    picked_qty: pickedQty,
  });

/** What the invoice of an external pharmacy order tells besides the order: the batches picked of each item. */
export function getB2CInvoiceRequestBatches(orderId: string, items: readonly PickingItem[]) {
  const batchesBySku = new Map<string, InvoiceBatch[]>();
  for (const item of items) {
    const skuId = getServerItemId(item.itemId);
    // Scanned units are recorded on the picking item; only equipment ids lie in its data as well.
    const picked = item.itemData.pickedBatches ?? item.pickedBatches ?? [];
    batchesBySku.set(skuId, [...(batchesBySku.get(skuId) ?? []), ...picked.map(toInvoiceBatch)]);
  }
  const pickedBatches = [...batchesBySku].map(([sku_id, batches]) => ({ sku_id, batches }));
  return { orderId, externalPharmaOrder: true, pickedBatches };
}

interface EquipmentBatch {
  equipmentIdentifiers?: EquipmentIdentifier[];
  expiry_date?: string;
}

function toEquipmentBatch(batch: PickedBatch): EquipmentBatch {
  const { equipmentIdentifiers, expiryDate } = withoutNulls(batch);
  return expiryDate ? { equipmentIdentifiers, expiry_date: expiryDate } : { equipmentIdentifiers };
}

/** The same for an order whose invoice lists the equipment ids of its items, one entry a line. */
export const getB2CInvoiceRequestBatchesForEquipments = (orderId: string, items: readonly PickingItem[]) => ({
  orderId,
  pickedBatches: items.map((item) => ({
    sku_id: getServerItemId(item.itemId),
    batches: (item.itemData.pickedBatches ?? []).map(toEquipmentBatch),
  })),
  invoiceRequiresEquipmentIds: true,
});

/** One entry for each line of the order, none of them picked yet. */
export function getDefaultItemList(
  order: Pick<PickerOrderJob, 'orderData' | 'metadata'> | null | undefined,
): PickingItem[] {
  const externalPharmaOrder = order?.metadata?.externalPharmaOrder ?? false;
  const lines = (order?.orderData ?? []).flatMap(({ items, locationId, qrCode, floorLevel }) =>
    (items ?? []).flatMap((item) =>
      item ? [{ ...item, locationId, locationQRCode: qrCode ?? '', floorLevel }] : [],
    ),
  );
  return lines.map((itemData, index) => ({
    index,
    itemId: itemData.itemId,
    itemData,
    state: ActiveOrderItemState.INIT,
    itemProccessed: false,
    externalPharmaOrder,
    pickedBatches: [],
  }));
}

/** Marks the order as packed without reusable bags. */
export const setSkipReusableFlowReducerHelper = (
  skipReusablePackaging: Readonly<Record<string, boolean>> | null | undefined,
  orderJobId: string,
): Record<string, boolean> => ({ ...skipReusablePackaging, [orderJobId]: true });
