import type { ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import type { PickerOrderItem, PickingItem } from '@/features/picking-home/types';
import { getPayloadForConfirmOrderPickupApi } from './confirmPickupRules';
import { ItemReviewsHelper } from './itemReviewsHelper';
import { pickingItem } from './pickingItemFixture';
import { undoScanHandler } from './undoRules';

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
const combo = (comboQty: number) => ({
  itemType: 'COMBO' as const,
  combos: [{ comboSkuId: 'breakfast', comboQty, qty: 2 }],
});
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

/** The line is scanned in full: a serial number is noted, and its units are booked on a batch. */
const pickLine = (items: PickingItem[], itemId: string) =>
  items.map((item): PickingItem => {
    if (item.itemId !== itemId) return item;
    const quantities = [{ packagingDate: '2024-05-15', pickedQuantity: item.itemData.availableQuantity }];
    return {
      ...item,
      state: 'CONFIRMED',
      itemProccessed: true,
      pickedBatches: [{ isn: itemId }],
      itemData: {
        ...item.itemData,
        spType: 'FnV',
        shouldProcessBatches: true,
        itemLocation: [{ quantities }],
      },
    };
  });

const withoutTea = (items = order()) => onRemoveItemBarcodeItemV2('tea', items).itemsSorted;

it('opens the picked lines that a replacement gives units back to, with nothing booked on them', () => {
  const requested = withoutTea(pickLine(pickLine(order(), 'jam-b'), 'biscuit-a'));
  const [, ...others] = onUndoItemV2('tea', pickLine(requested, 'jam-a'), [], 'REMOVE_ITEM').itemListData;
  expect(
    others.map(({ state, itemProccessed, pickedBatches, itemData }) => [
      state,
      itemProccessed,
      pickedBatches.length,
      itemData.itemLocation?.[0]?.quantities?.[0]?.pickedQuantity,
    ]),
  ).toEqual([
    ['INIT', false, 0, 0],
    ['INIT', false, 0, 0],
    ['INIT', false, 0, undefined],
    ['CONFIRMED', true, 1, 1],
  ]);
});

it('doesn’t send the units of a batch that were put back with a broken combo', () => {
  const updates = getPayloadForConfirmOrderPickupApi(withoutTea(pickLine(order(), 'jam-a')), 'v2');
  expect(updates.filter(({ isRemoved }) => !isRemoved)).toMatchObject([
    { itemId: 'jam', packagingDate: '2024-05-15', pickedQty: 2 },
  ]);
});

it.each(['PENDING', 'APPROVED', 'REJECTED'] as const)(
  'an undo leaves alone what a removal that is %s took of a combo',
  (reviewState) => {
    const decided = updateItemsWithReviewsV2(withoutTea(), review('tea', 'REMOVE_ITEM', reviewState));
    const outcome = (items: PickingItem[]) => items.map((item) => [item.state, item.itemProccessed]);
    const undone = undoScanHandler({ itemId: 'jam-a' }, pickLine(decided, 'jam-a'));
    expect(outcome(undone)).toEqual(outcome(decided));
  },
);

describe('a replacement whose answer was lost', () => {
  const reverted = review('tea', 'REMOVE_ITEM', 'REVERTED');

  it('brings the lines back with the next status, and only once', () => {
    const restored = updateItemsWithReviewsV2(withoutTea(), reverted);
    expect(restored).toEqual(onUndoItemV2('tea', withoutTea(), [], 'REMOVE_ITEM').itemListData);
    const picked = pickLine(restored, 'tea-a');
    expect(updateItemsWithReviewsV2(picked, reverted)).toEqual(picked);
  });

  it.each(['jam', 'tea'])('doesn’t bring back what a later removal of the %s has taken', (skuId) => {
    const removed = onRemoveItemBarcodeItemV2(skuId, order()).itemsSorted;
    const skus = [...reverted.skus, ...review(skuId, 'REMOVE_ITEM', 'PENDING').skus];
    expect(updateItemsWithReviewsV2(removed, { skus })).toEqual(removed);
  });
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
    ['REVERTED', ['INIT', false], ['INIT', false]],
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
