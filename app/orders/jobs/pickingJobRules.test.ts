import { pickingItem } from '@/features/order-picking/pickingItemFixture';
import { filterJobsByGroup } from '@/features/picking-home/jobGroupRules';
import {
  getB2CInvoiceRequestBatches,
  getB2CInvoiceRequestBatchesForEquipments,
} from '../billing/invoiceBatchRules';
import type { OrderDataState, PickerOrderJob } from '../types';
import { getItemInfoVerbiage, getNameFromAcknowledgement, getTotalItemCountVerbiage } from './orderJobRules';

describe('the jobs behind a tile', () => {
  const job = (
    orderJobId: string,
    state: OrderDataState,
    time: number,
    more: Partial<PickerOrderJob> = {},
  ) => ({
    orderJobId,
    state,
    stateDesc: state,
    storeId: '7',
    orderJobCreateTime: time,
    ...more,
  });
  const late = { extremelyDelayed: true };
  const jobs: PickerOrderJob[] = [
    job('new', 'NEW', 1, { metadata: { ...late, cafeOrder: true } }),
    job('newer', 'NEW', 2),
    job('assigned', 'PICKED', 3, {
      metadata: { ...late, orderAssignmentTimestamp: 50 },
      acknowledgment: { acknowledgeBy: '', acknowledgeAt: 0 },
    }),
    job('acknowledged', 'PICKING', 4, {
      metadata: late,
      acknowledgment: { acknowledgeBy: '', acknowledgeAt: 40 },
    }),
    job('unknown', 'PICKING', 5, { metadata: { ...late, cafeOrder: true } }),
    job('ready', 'DELIVERY_READY', 6, { metadata: { cafeOrder: true } }),
  ];
  it.each([
    ['Delayed Orders', ['unknown', 'acknowledged', 'assigned']],
    ['Cafe Orders', ['new', 'unknown']],
    ['NEW', ['newer', 'new']],
    [undefined, []],
  ])('%s', (jobStateDesc, expected) => {
    const listed = filterJobsByGroup(jobs, jobStateDesc === undefined ? null : { jobStateDesc });
    expect(listed.map(({ orderJobId }) => orderJobId)).toEqual(expected);
  });
});

describe('the batches of an invoice', () => {
  const line = (serverId: string, digit: number) => `${serverId}-${digit}1111111-2222-4333-8444-555555555555`;
  const batch = (batchNumber: string) => ({ batchNumber, expiryDate: '2024-06-01', mrp: 9, pickedQty: 2 });

  it('are told by product, under the server’s own id', () => {
    const body = getB2CInvoiceRequestBatches('order', [
      pickingItem({ itemId: line('med-1', 1), pickedBatches: [batch('A')] }),
      pickingItem({ itemId: line('soap', 2) }),
      pickingItem(
        { itemId: line('med-1', 3) },
        { pickedBatches: [{ isn: 'S1', batchNumber: 'B', pickedQty: 1 }] },
      ),
    ]);
    const told = { isn: 'A', batch_number: 'A', expiry_date: '2024-06-01', mrp: 9, picked_qty: 2 };
    expect(body).toEqual({
      orderId: 'order',
      externalPharmaOrder: true,
      pickedBatches: [
        { sku_id: 'med-1', batches: [told, { isn: 'B', batch_number: 'B', picked_qty: 1 }] },
        { sku_id: 'soap', batches: [] },
      ],
    });
  });

  it('carry equipment ids line by line', () => {
    const equipmentIdentifiers = [{ equipmentId: '123456789012345', equipmentIdType: 'IMEI' as const }];
    const phone = (digit: number) =>
      pickingItem({ itemId: line('phone', digit), pickedBatches: [{ equipmentIdentifiers }] });
    const entry = { sku_id: 'phone', batches: [{ equipmentIdentifiers }] };
    const body = getB2CInvoiceRequestBatchesForEquipments('order', [phone(1), phone(2)]);
    expect(JSON.parse(JSON.stringify(body))).toEqual({
      orderId: 'order',
      invoiceRequiresEquipmentIds: true,
      pickedBatches: [entry, entry],
    });
  });
});

it('puts a job into words', () => {
  const items = [
    { itemId: '1', name: 'Milk', quantity: 2, perishable: true },
    { itemId: '2', name: 'Soap', quantity: 1 },
  ];
  expect(getTotalItemCountVerbiage(items)).toBe('2 item(s)\n(1 item(s) perishable)');
  expect(getTotalItemCountVerbiage(items.slice(1))).toBe('1 item(s)');
  expect(getItemInfoVerbiage({ orderData: [{ items }] })).toBe('Milk x 2, Soap x 1');
  expect(getItemInfoVerbiage({})).toBe(' ');
  expect(getNameFromAcknowledgement({ acknowledgeBy: 'PICKER Asha Rao (77)' })).toBe('Asha Rao');
  expect(getNameFromAcknowledgement({ acknowledgeBy: 'PICKER 77' })).toBe('');
});
