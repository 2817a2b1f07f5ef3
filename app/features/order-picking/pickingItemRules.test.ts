import { getDefaultItemList } from '@/orders/jobs/orderItemRules';
import { pickingItem } from './pickingItemFixture';
import {
  filterReviewItems,
  getAttachedTitle,
  getBackgroundColor,
  getCurrentLocationSummary,
  getLocationListTransformedData,
  getOrderHeaderTitle,
  getPickingItemQuantity,
  renderExpOrPkgDate,
  transformItemToIItemList,
} from './pickingItemRules';

it('lists the lines of an order with their location, leaving out empty entries', () => {
  const item = (itemId: string) => ({ itemId, quantity: 1 });
  const items = getDefaultItemList({
    metadata: { externalPharmaOrder: true },
    orderData: [
      { locationId: 'A', qrCode: 'QA', floorLevel: 2, items: [null, item('1-x')] },
      { locationId: 'B', items: [item('1-y')] },
    ],
  });
  expect(items).toMatchObject([
    { index: 0, itemId: '1-x', itemData: { locationId: 'A', locationQRCode: 'QA', floorLevel: 2 } },
    { index: 1, itemId: '1-y', externalPharmaOrder: true, itemData: { locationId: 'B', locationQRCode: '' } },
  ]);
  expect(getDefaultItemList({})).toEqual([]);
});

it('groups by location, numbered shelves first', () => {
  const items = ['B', '10', 'A', '2', '010', 'B'].map((locationId) => pickingItem({ locationId }));
  const groups = getLocationListTransformedData(items);
  expect(Object.keys(groups)).toEqual(['2', '10', 'B', 'A', '010']);
  expect(groups.B).toEqual([items[0], items[5]]);
});

describe('the progress of a location', () => {
  const open = pickingItem({ availableQuantity: 2 });
  const done = pickingItem({ availableQuantity: 3 }, { state: 'CONFIRMED', itemProccessed: true });
  const out = pickingItem({ availableQuantity: 4 }, { state: 'REMOVED', itemProccessed: true });
  it.each([
    ['12', [open, done, out], '1 / 3 Items Picked', '3 / 9 Units Picked', false, false],
    ['NA', [done, out], '1 / 2 Items Picked', '3 / 7 Units Picked', false, true],
    ['na', [open, out], 'Overordered. Remove items', '', false, false],
    ['na', [out], 'All Item(s) Removed', '', true, true],
    ['12', [], 'All Item(s) Removed', '', true, true],
  ])('at %s %#', (locationId, items, firstText, secondText, hideViewHideCTA, isLocationCompletelyPicked) => {
    expect(getCurrentLocationSummary(items, locationId)).toMatchObject({
      parentProvidedHeaderText: { firstText, secondText },
      hideViewHideCTA,
      isLocationCompletelyPicked,
    });
  });
});

it('shows a card as its reader needs it', () => {
  const quantities = { quantity: 5, availableQuantity: 2 };
  expect(getPickingItemQuantity(quantities, false)).toBe(2);
  expect(getPickingItemQuantity(quantities, true)).toBe(5);
  expect(getBackgroundColor(false, true, { state: 'REMOVED' })).toBe('#fff');
  expect(getBackgroundColor(false, false, { state: 'REMOVED' })).not.toBe('#fff');
  const item = { itemId: '1', quantity: 1, expiryDate: '2024-06-01', packagingDate: '2024-05-01' };
  const [withoutDate] = transformItemToIItemList([{ itemData: { ...item, expiryDate: null } }], false);
  expect(withoutDate?.date).toBeUndefined();
  expect(renderExpOrPkgDate(item, false)).toMatchObject({ date: '2024-06-01', dateTypeText: 'EXP DT. ' });
  expect(renderExpOrPkgDate({ ...item, spType: 'FnV' }, true)).toMatchObject({
    date: '2024-05-01',
    dateTypeText: 'PKG DT. ',
    postion: 'right',
  });
});

it.each([
  ['ORD12345', 'Order #ORD1', '2345'],
  ['1234', 'Order #', '1234'],
  ['123', 'Order #12', '3'],
  ['12', 'Order #', '12'],
  ['', '', ''],
])('splits the order id %s for the title', (id, title, attached) => {
  expect([getOrderHeaderTitle(id), getAttachedTitle(id)]).toEqual([title, attached]);
});

it('sorts reviews into buckets and drops what has no known state', () => {
  const answer = '[{"reviewState":"PENDING"},{"reviewState":"REJECTED"},{"reviewState":"LOST"}]';
  const { pending, approved, rejected, reverted } = filterReviewItems(JSON.parse(answer));
  expect([pending, approved, rejected, reverted].map((bucket) => bucket.length)).toEqual([1, 0, 1, 0]);
});
