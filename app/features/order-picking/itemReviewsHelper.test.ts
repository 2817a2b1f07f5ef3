import type { ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import type { PickerOrderItem, PickingItem } from '@/features/picking-home/types';
import { ItemReviewsHelper } from './itemReviewsHelper';
import { pickingItem } from './pickingItemFixture';

const { onRemoveItemBarcodeItemV2, updateItemsWithReviewsV2, onUndoItemV2, getBarcodeRemoveItemList } =
  ItemReviewsHelper;

const line = (itemId: string, availableQuantity: number, itemData: Partial<PickerOrderItem> = {}) =>
  pickingItem({ itemId, quantity: availableQuantity, availableQuantity, combos: null, ...itemData });

const review = (skuId: string, issueType: ReviewIssueType, reviewState: ReviewState) => ({
  skus: [{ skuId, issueType, reviewState, itemData: { skuId } }],
});

/** id, state, units to pick, units to put back, whether it is hidden */
const shown = (items: PickingItem[]) =>
  items.map(({ itemId, state, itemData }) => [
    itemId,
    state,
    itemData.availableQuantity,
    itemData.activeQuantity,
    itemData.display === 'none',
  ]);

/** Four units of jam make a combo with the tea; the biscuit belongs to none. */
const combo = (comboQty: number) => ({ combos: [{ comboSkuId: 'breakfast', comboQty, qty: 2 }] });
const order = () => [
  line('tea-a', 2, combo(1)),
  line('jam-a', 3, { ...combo(2), expiryDate: '2024-06-01' }),
  line('jam-b', 1, { ...combo(2), expiryDate: '2024-08-01' }),
  line('jam-c', 2, { ...combo(2), expiryDate: '2024-07-01' }),
  line('biscuit-a', 1),
];

it('removes a SKU with what it leaves of its combo, the units that expire last first', () => {
  const items = order();
  const before = structuredClone(items);
  const { itemsSorted, itemsTobeRemoving } = onRemoveItemBarcodeItemV2('tea', items);
  expect(shown(itemsSorted)).toEqual([
    ['tea-a', 'REMOVED', 2, 2, true],
    ['jam-a', 'INIT', 2, 1, false],
    ['jam-b', 'REMOVED', 1, 1, true],
    ['jam-c', 'REMOVED', 2, 2, true],
    ['biscuit-a', 'INIT', 1, 1, false],
  ]);
  expect(itemsTobeRemoving.map(({ itemId }) => itemId)).toEqual(['tea-a', 'jam-b', 'jam-c', 'jam-a']);
  expect(itemsSorted.some((item) => item.itemProccessed)).toBe(false);
  expect(items).toEqual(before);
});

it('settles an approved removal once, whether or not the list holds the request', () => {
  const approval = review('tea', 'REMOVE_ITEM', 'APPROVED');
  const requested = onRemoveItemBarcodeItemV2('tea', order()).itemsSorted;
  for (const items of [requested, order()]) {
    const settled = updateItemsWithReviewsV2(items, approval);
    expect(settled.map(({ state, itemProccessed }) => [state, itemProccessed])).toEqual([
      ['REMOVED', true],
      ['INIT', false],
      ['REMOVED', true],
      ['REMOVED', true],
      ['INIT', false],
    ]);
    expect(settled[1]?.itemData.availableQuantity).toBe(2);
    expect(updateItemsWithReviewsV2(settled, approval)).toEqual(settled);
  }
});

it('gives everything back when a refused removal is replaced', () => {
  const refused = updateItemsWithReviewsV2(order(), review('tea', 'REMOVE_ITEM', 'REJECTED'));
  expect(refused[0]).toMatchObject({ state: 'REMOVED', itemProccessed: false });
  const { skus } = review('tea', 'REMOVE_ITEM', 'REJECTED');
  const { itemListData, reviewItemsData } = onUndoItemV2('tea', refused, skus, 'REMOVE_ITEM');
  expect(shown(itemListData).map(([id, state, units, , isHidden]) => [id, state, units, isHidden])).toEqual(
    order().map((item) => [item.itemId, 'INIT', item.itemData.availableQuantity, false]),
  );
  expect(reviewItemsData[0]?.reviewState).toBe('REVERTED');
});

describe('a barcode report', () => {
  const items = () => [
    line('tea-a', 1),
    pickingItem({ itemId: 'tea-b' }, { state: 'CONFIRMED', itemProccessed: true }),
    line('jam-a', 1),
  ];
  it.each([
    // decision, state and visibility of the two tea lines
    ['PENDING', ['INIT', true], ['CONFIRMED', true]],
    ['REJECTED', ['INIT', true], ['CONFIRMED', true]],
    ['APPROVED', ['CONFIRMED', false], ['CONFIRMED', true]],
    ['REVERTED', ['INIT', true], ['CONFIRMED', true]],
  ] as const)('that is %s', (reviewState, first, second) => {
    const reported = getBarcodeRemoveItemList(items(), 'tea');
    const decided = updateItemsWithReviewsV2(reported, review('tea', 'BARCODE_ISSUE', reviewState));
    expect(decided.map((item) => [item.state, item.itemData.display === 'none'])).toEqual([
      first,
      second,
      ['INIT', false],
    ]);
    const { itemListData } = onUndoItemV2('tea', decided, [], 'BARCODE_ISSUE');
    expect(itemListData.every((item) => item.state === 'INIT' && !item.itemData.display)).toBe(true);
  });
});

it('leaves the list as it is while nothing was decided', () => {
  const items = order();
  expect(updateItemsWithReviewsV2(items, null)).toBe(items);
  expect(updateItemsWithReviewsV2(items, { skus: [] })).toBe(items);
  expect(updateItemsWithReviewsV2(items, review('tea', 'REMOVE_ITEM', 'PENDING'))).toEqual(items);
});

it('confirms a line with what was gathered while it was scanned', () => {
  const identifiers = [{ equipmentId: '123456789012345', equipmentIdType: 'IMEI' as const }];
  const scanned = pickingItem(
    {
      itemId: 'phone-a',
      availableQuantity: 1,
      pickedBatches: [{ equipmentIdentifiers: identifiers }],
      nudgeCount: 3,
    },
    { supplierSerialNumber: 'SN', pickedBatches: [{ equipmentIdentifiers: identifiers }] },
  );
  const [phone, tea] = ItemReviewsHelper.confirmItemUpdate(
    { items: [line('phone-a', 2), line('tea-a', 1)] },
    'phone-a',
    scanned,
  );
  expect(phone).toMatchObject({
    state: 'CONFIRMED',
    itemProccessed: true,
    supplierSerialNumber: 'SN',
    pickedBatches: scanned.pickedBatches,
    itemData: { availableQuantity: 1, pickedBatches: scanned.itemData.pickedBatches },
  });
  expect(phone?.itemData.nudgeCount).toBeUndefined();
  expect(tea?.state).toBe('INIT');
});
