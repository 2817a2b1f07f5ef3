import { pickingItem } from '@/features/order-picking/pickingItemFixture';
import { getB2CInvoiceRequestBatches, getB2CInvoiceRequestBatchesForEquipments } from './invoiceBatchRules';

describe('the batches of an invoice', () => {
  const line = (itemIdORG: string, place: number) => ({ itemIdORG, itemId: `${itemIdORG}-${place}` });
  const batch = (batchNumber: string) => ({ batchNumber, expiryDate: '2024-06-01', mrp: 9, pickedQty: 2 });

  it('are told by product, under the server’s own id', () => {
    const body = getB2CInvoiceRequestBatches('order', [
      pickingItem({ ...line('med-1', 1), pickedBatches: [batch('A')] }),
      pickingItem(line('soap', 2)),
      pickingItem(
        { ...line('med-1', 3), pickedBatches: [] },
        {
          pickedBatches: [
            { isn: 'S1', batchNumber: 'B', pickedQty: 1 },
            { isn: 'S2', pickedQty: 1 },
          ],
        },
      ),
    ]);
    const told = { isn: 'A', batch_number: 'A', expiry_date: '2024-06-01', mrp: 9, picked_qty: 2 };
    expect(body).toEqual({
      orderId: 'order',
      externalPharmaOrder: true,
      pickedBatches: [
        {
          sku_id: 'med-1',
          batches: [told, { isn: 'B', batch_number: 'B', picked_qty: 1 }, { isn: 'S2', picked_qty: 1 }],
        },
        { sku_id: 'soap', batches: [] },
      ],
    });
  });

  it('carry equipment ids line by line', () => {
    const equipmentIdentifiers = [{ equipmentId: '123456789012345', equipmentIdType: 'IMEI' as const }];
    const phone = (place: number) =>
      pickingItem({ ...line('phone', place), pickedBatches: [{ equipmentIdentifiers }] });
    const entry = { sku_id: 'phone', batches: [{ equipmentIdentifiers }] };
    const body = getB2CInvoiceRequestBatchesForEquipments('order', [phone(1), phone(2)]);
    expect(JSON.parse(JSON.stringify(body))).toEqual({
      orderId: 'order',
      invoiceRequiresEquipmentIds: true,
      pickedBatches: [entry, entry],
    });
  });
});
