import type { ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import type { PickerOrderItem, PickingItem } from '@/orders/types';
import { getPayloadForConfirmOrderPickupApi } from './confirmPickupRules';
import { ItemReviewsHelper } from './itemReviewsHelper';
import { pickingItem } from './pickingItemFixture';
import { getItemQty, withItemData } from './pickingItemRules';
import { resumeItem } from './savedItemRules';
import { undoScanHandler } from './undoRules';

const { onRemoveItemBarcodeItemV2, updateItemsWithReviewsV2, onUndoItemV2, getBarcodeRemoveItemList } =
  ItemReviewsHelper;

const line = (itemId: string, availableQuantity: number, itemData: Partial<PickerOrderItem> = {}) =>
  pickingItem({ itemId, quantity: availableQuantity, availableQuantity, combos: null, ...itemData });

const review = (skuId: string, issueType: ReviewIssueType, reviewState: ReviewState) => ({
  skus: [{ skuId, issueType, reviewState, itemData: { skuId } }],
});

/** By line: id, state, units to pick, `activeQuantity`, and whether it is hidden. */
const shown = (items: PickingItem[]) =>
  items.map(({ itemId, state, itemData }) => [
    itemId,
    state,
    itemData.availableQuantity,
    itemData.activeQuantity,
    itemData.display === 'none',
  ]);

/** Two combos are ordered, each of one tea and two jams. The biscuit belongs to none. */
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

it('settles a replaced item that had all its units in a combo which is out for good', () => {
  const [tea, jam] = [line('tea-a', 3, combo(1)), line('jam-a', 4, combo(2))];
  const requested = withoutTea(onRemoveItemBarcodeItemV2('jam', [tea, jam]).itemsSorted);
  const approval = review('tea', 'REMOVE_ITEM', 'APPROVED');
  const replaced = onUndoItemV2('jam', updateItemsWithReviewsV2(requested, approval), [], 'REMOVE_ITEM');
  const settled = updateItemsWithReviewsV2(replaced.itemListData, approval);
  expect(settled.map(({ state, itemProccessed }) => [state, itemProccessed])).toEqual([
    ['REMOVED', true],
    ['REMOVED', true],
  ]);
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

it('keeps a picked item in the order when its removal is refused', () => {
  // The report was made on another device, or its answer was lost.
  const picked = pickLine(order(), 'biscuit-a');
  expect(updateItemsWithReviewsV2(picked, review('biscuit', 'REMOVE_ITEM', 'REJECTED'))).toEqual(picked);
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
  const picked = pickLine(order(), 'jam-a').map((item) => ({ ...item, pickedBatches: [] }));
  const updates = getPayloadForConfirmOrderPickupApi(withoutTea(picked));
  expect(updates.filter(({ isRemoved }) => !isRemoved)).toMatchObject([
    { itemId: 'jam', packagingDate: '2024-05-15', pickedQty: 2 },
  ]);
});

describe('every line keeps track of its own units', () => {
  const acts = {
    report: (items: PickingItem[], skuId: string) => onRemoveItemBarcodeItemV2(skuId, items).itemsSorted,
    reportBarcode: getBarcodeRemoveItemList,
    approve: (items: PickingItem[], skuId: string) =>
      updateItemsWithReviewsV2(items, review(skuId, 'REMOVE_ITEM', 'APPROVED')),
    approveBarcode: (items: PickingItem[], skuId: string) =>
      updateItemsWithReviewsV2(items, review(skuId, 'BARCODE_ISSUE', 'APPROVED')),
    replace: (items: PickingItem[], skuId: string) =>
      onUndoItemV2(skuId, items, [], 'REMOVE_ITEM').itemListData,
    pick: pickLine,
    undo: (items: PickingItem[], itemId: string) => undoScanHandler({ itemId }, items),
  };

  /** One combo of each name, with so many units of the line. */
  const inCombos = (units: Record<string, number>): Partial<PickerOrderItem> => ({
    itemType: 'BOTH',
    combos: Object.entries(units).map(([comboSkuId, comboQty]) => ({ comboSkuId, comboQty, qty: 1 })),
  });
  const tea = (units = 1) => line('tea-a', units, inCombos({ X: 1 }));
  const rusk = line('rusk-a', 1, inCombos({ Y: 1 }));
  const jam = (units: number, combos: Record<string, number> = { X: 2 }) =>
    line('jam-a', units, inCombos(combos));
  /** Three are ordered, which lie at two places. */
  const cola = [line('cola-a', 1, { quantity: 3 }), line('cola-b', 2, { quantity: 3 })];
  const sharedJam = [
    line('jam-a', 1, { ...inCombos({ X: 1 }), quantity: 3 }),
    line('jam-b', 2, { ...inCombos({ X: 1 }), quantity: 3 }),
  ];
  const unplaced = [tea(), jam(5)].map((item) => withItemData(item, { availableQuantity: undefined }));

  it.each<[string, PickingItem[], string, (number | 'picked' | 'removed')[]]>([
    [
      'a product at two places comes back with the units of each',
      [tea(), ...cola],
      'pick tea-a, undo tea-a, report cola, replace cola',
      [1, 1, 2],
    ],
    [
      'also after the report of a barcode',
      [tea(), ...cola],
      'reportBarcode tea, report cola, replace cola',
      [1, 1, 2],
    ],
    [
      'an undo leaves the picked lines of a combo closed',
      [tea(), ...sharedJam, rusk],
      'report rusk, pick tea-a, pick jam-a, pick jam-b, undo tea-a',
      [1, 'picked', 'picked', 'removed'],
    ],
    [
      'a replacement gives back what its own report took, and no more',
      [tea(), rusk, jam(5, { X: 2, Y: 2 })],
      'report tea, approve tea, report rusk, replace rusk',
      ['removed', 1, 3],
    ],
    [
      'an item comes back without the units of a combo that stays broken',
      [tea(), jam(3)],
      'report tea, approve tea, report jam, replace jam',
      ['removed', 1],
    ],
    [
      'also when the combo’s other item was reported after it, and one that was reported stays out',
      [tea(2), jam(3)],
      'report jam, report tea, replace jam',
      ['removed', 1],
    ],
    [
      'an approved removal takes the combo’s units, whatever was undone before',
      [tea(), jam(3), rusk],
      'pick rusk-a, undo rusk-a, approve tea, approve tea',
      ['removed', 1, 1],
    ],
    [
      'a combo is broken once, though two of its items are removed',
      [tea(), line('rusk-a', 2, inCombos({ X: 1 })), jam(3)],
      'report tea, report rusk',
      ['removed', 'removed', 1],
    ],
    [
      'the approval of a barcode closes no line that was opened since',
      cola,
      'pick cola-a, reportBarcode cola, approveBarcode cola, undo cola-a, approveBarcode cola',
      [1, 'picked'],
    ],
    ['lines without a place give up no more than their combo', unplaced, 'report tea', ['removed', 3]],
  ])('%s', (_, items, history, expected) => {
    const changed = history.split(', ').reduce((list, step) => {
      const [act, id = ''] = step.split(' ');
      return acts[act as keyof typeof acts](list, id);
    }, items);
    const outcomes = { INIT: undefined, REPLACED: undefined, CONFIRMED: 'picked', REMOVED: 'removed' };
    expect(changed.map(({ state, itemData }) => outcomes[state] ?? getItemQty(itemData))).toEqual(expected);
  });
});

it('goes on with a removal that was saved before the combos of its units were noted', () => {
  const combos = { itemType: 'COMBO' as const, combos: [{ comboSkuId: 'X', comboQty: 2, qty: 1 }] };
  const hidden = { state: 'REMOVED' as const };
  const inTwo = { combos: [...combos.combos, { comboSkuId: 'Y', comboQty: 1, qty: 1 }] };
  const out = { ...combos, orgQuantity: 2, activeQuantity: 2, display: 'none' as const };
  const saved = [
    { ...line('tea-a', 2, { ...out, ...inTwo }), ...hidden },
    { ...line('rusk-a', 2, out), ...hidden },
    line('jam-a', 1, { ...combos, quantity: 3, orgQuantity: 3, activeQuantity: 2 }),
    line('cola-a', 1, { quantity: 3, orgQuantity: 3, activeQuantity: 3 }),
    { ...line('milk-a', 3, { ...out, ...inTwo, orgQuantity: 3, activeQuantity: 1 }), ...hidden },
  ].map(resumeItem);
  const approved = updateItemsWithReviewsV2(saved, review('tea', 'REMOVE_ITEM', 'APPROVED'));
  const replaced = onUndoItemV2('tea', saved, [], 'REMOVE_ITEM').itemListData;
  const outcome = (items: PickingItem[]) =>
    items.map(({ itemProccessed, itemData }) => (itemProccessed ? 'settled' : getItemQty(itemData)));
  expect(outcome(approved)).toEqual(['settled', 'settled', 1, 1, 'settled']);
  expect(outcome(replaced)).toEqual([2, 2, 3, 1, 3]);
  expect(replaced.every(({ state }) => state === 'INIT')).toBe(true);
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

it('sends all units of an item that a manager confirms in the middle of its count', () => {
  const jam = line('jam-a', 2, {
    spType: 'FnV',
    shouldProcessBatches: true,
    itemLocation: [{ quantities: [{ packagingDate: '2024-05-15', pickedQuantity: 1 }] }],
  });
  const confirmed = updateItemsWithReviewsV2([jam], review('jam', 'BARCODE_ISSUE', 'APPROVED'));
  expect(getPayloadForConfirmOrderPickupApi(confirmed)).toMatchObject([{ itemId: 'jam', pickedQty: 2 }]);
});

describe('a barcode report', () => {
  const items = () => [
    line('tea-a', 1),
    pickingItem({ itemId: 'tea-b' }, { state: 'CONFIRMED', itemProccessed: true }),
    line('jam-a', 1),
  ];
  it.each([
    // The decision, then the state of each tea line and whether it is hidden.
    ['PENDING', ['INIT', true], ['CONFIRMED', true]],
    ['REJECTED', ['INIT', true], ['CONFIRMED', true]],
    ['APPROVED', ['CONFIRMED', false], ['CONFIRMED', false]],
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
    expect(itemListData.every((item) => item.state === 'INIT' && item.itemData.display !== 'none')).toBe(
      true,
    );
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
