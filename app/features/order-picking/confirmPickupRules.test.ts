import type { OrderDataState, PickingItem } from '@/orders/types';
import {
  determineOrderAction,
  getOrderPrice,
  getPayloadForConfirmOrderPickupApi,
} from './confirmPickupRules';
import { pickingItem } from './pickingItemFixture';
import { getCurrentLocationSummary, getPickingItemQuantity } from './pickingItemRules';

const picked = (itemData: Parameters<typeof pickingItem>[0], item?: Partial<PickingItem>) =>
  pickingItem(itemData, { state: 'CONFIRMED', itemProccessed: true, ...item });
const removed = (itemData = {}) => pickingItem(itemData, { state: 'REMOVED', itemProccessed: true });

it('tells what was picked and what was taken out, line by line', () => {
  const lines = [
    picked(
      {
        itemId: 'A-42-9f1c-aa',
        itemIdORG: 'A-42',
        quantity: 5,
        availableQuantity: 2,
        expiryDate: '2024-06-01',
        locationId: 'L1',
      },
      { supplierSerialNumber: 'SN', pickedBatches: [{ isn: 'X' }] },
    ),
    removed({ itemId: '43' }),
    pickingItem({ itemId: '44' }),
  ];
  const before = structuredClone(lines);
  expect(getPayloadForConfirmOrderPickupApi(lines)).toEqual([
    {
      expiryDate: '2024-06-01',
      locationId: 'L1',
      itemType: 'SELLABLE_ITEM',
      supplierSerialNumber: 'SN',
      pickedBatches: [{ isn: 'X' }],
      itemId: 'A-42',
      isRemoved: false,
      isAltAvl: false,
      pickedQty: 2,
      itemIdOrg: 'A-42',
    },
    {
      expiryDate: '',
      locationId: '',
      itemType: 'SELLABLE_ITEM',
      supplierSerialNumber: '',
      pickedBatches: [],
      itemId: '43',
      isRemoved: true,
      isAltAvl: false,
    },
  ]);
  expect(lines).toEqual(before);
});

it.each([
  [{ quantity: 5, availableQuantity: 2 }, 2],
  [{ quantity: 5, availableQuantity: 0 }, 5],
  [{ quantity: 5 }, 5],
])('tells as many units of a line with %j as its card and its location show', (itemData, units) => {
  const line = picked(itemData);
  expect(getPayloadForConfirmOrderPickupApi([line])).toMatchObject([{ pickedQty: units }]);
  expect(getPickingItemQuantity(line.itemData, false)).toBe(units);
  expect(getCurrentLocationSummary([line]).summary.scanned_units).toBe(units);
});

it('splits lines picked by batch, and tells units of one date together', () => {
  const batched = (
    itemId: string,
    quantities: { packagingDate: string; pickedQuantity?: number; isOldBarcode?: true }[],
  ) =>
    picked({
      itemId,
      locationId: 'L1',
      availableQuantity: 4,
      shouldProcessBatches: true,
      itemLocation: [{ quantities }],
    });
  const updates = getPayloadForConfirmOrderPickupApi([
    batched('7-a', [
      { packagingDate: '2024-05-15', pickedQuantity: 2 },
      { packagingDate: '2024-05-16', pickedQuantity: 0 },
      { packagingDate: '', pickedQuantity: 1, isOldBarcode: true },
    ]),
    batched('7-b', [
      { packagingDate: '2024-05-15', pickedQuantity: 1 },
      { packagingDate: '', pickedQuantity: 1, isOldBarcode: true },
    ]),
    batched('8-a', [{ packagingDate: '2024-05-15' }]),
    // Two units were put back after they were scanned.
    batched('9-a', [
      { packagingDate: '2024-05-16', pickedQuantity: 1 },
      { packagingDate: '2024-05-15', pickedQuantity: 3 },
      { packagingDate: '2024-05-14', pickedQuantity: 2 },
    ]),
  ]);
  expect(
    updates.map((entry) => [entry.itemId, entry.packagingDate, entry.pickedQty, entry.locationId]),
  ).toEqual([
    ['7', '2024-05-15', 3, ''],
    ['7', undefined, 1, 'L1'],
    ['7', undefined, 1, 'L1'],
    ['8', undefined, 4, 'L1'],
    ['9', '2024-05-15', 2, ''],
    ['9', '2024-05-14', 2, ''],
  ]);
});

describe('the action that the picking screen offers', () => {
  const [open, done, out] = [pickingItem(), picked({}), removed()];
  const assigning = { autoAssignmentEnabled: true };
  it.each([
    // state, lines, store, role, action
    ['NEW', [open], {}, 'MANAGER', 'ACK_ORDER_BTN'],
    ['ON_HOLD', [open], assigning, 'PICKER', 'ACK_ORDER_BTN'],
    ['NEW', [open], assigning, 'MANAGER', 'SHOW_DISABLED_BTN'],
    ['PICKING', [open, done], {}, 'PICKER', undefined],
    ['PICKING', [out, done], {}, 'PICKER', 'CONFIRM_ORDER'],
    ['PICKING', [out, done], assigning, 'MANAGER', 'SHOW_DISABLED_BTN'],
    ['PICKING', [out, out], assigning, 'MANAGER', 'CANCEL_ORDER'],
    ['PICKING', [], {}, 'PICKER', 'CANCEL_ORDER'],
    ['PICKED', [done], {}, 'PICKER', undefined],
  ] as const)('%s %#', (state: OrderDataState, lines, storeConfig, role, action) => {
    expect(determineOrderAction({ state }, lines, storeConfig, { role })).toBe(action);
  });
});

it('adds up the confirmed lines', () => {
  const lines = [
    picked({ quantity: 2, storePrice: 10 }),
    removed({ quantity: 1, storePrice: 5 }),
    picked({ quantity: 3 }),
    picked({ quantity: 1, storePrice: 4 }),
  ];
  expect(getOrderPrice(lines)).toBe('₹ 24.00');
});
