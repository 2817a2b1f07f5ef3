import type { OrderHistoryEntry } from '@/orders/types';
import { getCurrentHistoryFilters } from './constants';
import { OrderHistoryDetailsAdapter } from './OrderHistoryDetailsAdapter';
import { getRenderPaginationButtons } from './orderHistoryRules';
import { DEFAULT_FILTERS } from './orderHistorySlice';

const item = (storePrice: number | undefined, quantity: number) => ({ itemId: 'A', storePrice, quantity });
const items = [item(10, 2), item(-1, 5), item(undefined, 3)];
const deal = { handshakeStatus: 'DEAL', response: { vendorBillAmount: '250.5' } };

test.each<[string, Partial<OrderHistoryEntry> | undefined, itemBill: number, orderBill: number]>([
  ['the price of its items', { items }, 20, 20],
  [
    'that of all its groups of items, which may hold empty lines',
    { items: [{ items: [null, ...items] }, { items }] },
    40,
    40,
  ],
  ['and its packaging', { items, metadata: { charges: { packagingCharge: '5' } } }, 20, 25],
  ['what was agreed on', { items, deHandshakes: [deal] }, 250.5, 250.5],
  [
    'not what was agreed on before',
    { items, deHandshakes: [deal, { handshakeStatus: 'REQUESTED' }] },
    20,
    20,
  ],
  ['nothing without an order', undefined, 0, 0],
])('an order costs %s', (_name, order, itemBill, orderBill) => {
  const adapter = new OrderHistoryDetailsAdapter(order && { orderJobId: '1', state: 'DELIVERED', ...order });
  expect([adapter.itemBill, adapter.orderBill]).toEqual([itemBill, orderBill]);
});

test.each<[current: number, totalPages: number, buttons: string]>([
  [0, 10, '1 2 3 4 5 >'],
  [5, 10, '< 4 5 6 7 8 >'],
  [9, 10, '< 6 7 8 9 10'],
  [2, 3, '< 1 2 3'],
  [0, 0, '1'],
])('page %i of %i offers %s', (current, totalPages, buttons) => {
  expect(
    getRenderPaginationButtons(current, totalPages)
      .map(({ title }) => title)
      .join(' '),
  ).toBe(buttons);
});

it('works the history’s default dates out when they are used', () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 1, 12) });
  expect(JSON.stringify(getCurrentHistoryFilters(DEFAULT_FILTERS))).toBe(
    '{"toDate":"2024-3-01","fromDate":"2024-2-29","storeIds":[],"pageSize":10,"page":0}',
  );
  jest.useRealTimers();
});
