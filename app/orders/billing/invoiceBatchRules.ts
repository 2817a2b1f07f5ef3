import { withoutNulls } from '@/core/utils/received';
import { getServerItemId } from '../jobs/orderItemRules';
import type { EquipmentIdentifier, PickedBatch, PickingItem } from '../types';

export interface InvoiceBatch {
  isn?: string;
  batch_number?: string;
  expiry_date?: string;
  mrp?: number;
  picked_qty?: number;
}

/** The invoice service wants the batch number as `isn`, too; of a unit without one, the serial number. */
const toInvoiceBatch = ({ isn, batchNumber, expiryDate, mrp, pickedQty }: PickedBatch): InvoiceBatch =>
  withoutNulls({
    isn: batchNumber ?? isn,
    batch_number: batchNumber,
    expiry_date: expiryDate,
    mrp,
    picked_qty: pickedQty,
  });

/** What the invoice of an external pharmacy order tells besides the order: the batches picked of each item. */
export function getB2CInvoiceRequestBatches(orderId: string, items: readonly PickingItem[]) {
  const batchesBySku = new Map<string, InvoiceBatch[]>();
  for (const item of items) {
    const skuId = getServerItemId(item.itemData);
    // Scanned units are recorded on the picking item, equipment ids also in its data. The list in the data
    // may have come empty with the order, so its presence alone says nothing.
    const { pickedBatches: listed } = item.itemData;
    const picked = (listed?.length ? listed : item.pickedBatches) ?? [];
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

/** The same request for an order whose invoice lists equipment ids, such as IMEIs: one entry a line. */
export const getB2CInvoiceRequestBatchesForEquipments = (orderId: string, items: readonly PickingItem[]) => ({
  orderId,
  pickedBatches: items.map((item) => ({
    sku_id: getServerItemId(item.itemData),
    batches: (item.itemData.pickedBatches ?? []).map(toEquipmentBatch),
  })),
  invoiceRequiresEquipmentIds: true,
});
