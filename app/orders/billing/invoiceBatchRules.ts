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

/** In `isn` the invoice service wants the batch number, and the serial number only of a unit without one. */
const toInvoiceBatch = ({ isn, batchNumber, expiryDate, mrp, pickedQty }: PickedBatch): InvoiceBatch =>
  withoutNulls({
    isn: batchNumber ?? isn,
    batch_number: batchNumber,
    expiry_date: expiryDate,
    mrp,
    picked_qty: pickedQty,
  });

/** The request for the invoice of an external pharmacy order, with the batches picked of each item. */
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

/** The request for an invoice that lists equipment ids, such as IMEIs: one entry for each line. */
export const getB2CInvoiceRequestBatchesForEquipments = (orderId: string, items: readonly PickingItem[]) => ({
  orderId,
  pickedBatches: items.map((item) => ({
    sku_id: getServerItemId(item.itemData),
    batches: (item.itemData.pickedBatches ?? []).map(toEquipmentBatch),
  })),
  invoiceRequiresEquipmentIds: true,
});
