import { getBagTitleName } from '@/features/reviews/reviewRules';
import { anyBagsProcessed } from '@/orders/packaging/bagRules';
import { getSelectedOrderPackagingData, getUpdateItemsPayload } from '@/orders/packaging/packagingRules';
import type { PackagingBag } from '@/orders/packaging/types';
import {
  areAllPackagingReviewsDone,
  showDropdownIcon,
  updateRecommendationsWithReviewState,
} from './approval/packagingReviewRules';
import {
  addExtraBagItemInStorage,
  areAllReusableBagAreIceBox,
  modifyPackagingDataForStoreMap,
  onPrefixScanAndProcessItem,
  updateItemInStorage,
} from './bagScanRules';
import {
  anyReusableBagsAndIceBoxProcessed,
  areCompostableAndIceBagProcessed,
  getPackagingHeaderText,
  isCompostableIceBoxFlow,
  isPackedWithoutReusableBag,
} from './packagingPageRules';

const kinds = {
  paper: { skuId: 'paper', packagingContainerType: 'NORMAL_CONTAINER', itemQrPrefixes: ['PA'] },
  cloth: {
    skuId: 'cloth',
    packagingContainerType: 'REUSABLE_CONTAINER',
    packagingContainerSubType: 'NORMAL',
    itemQrPrefixes: ['CL'],
  },
  ice: {
    skuId: 'ice',
    packagingContainerType: 'REUSABLE_CONTAINER',
    packagingContainerSubType: 'ICE_BOX',
    itemQrPrefixes: ['IC'],
  },
  gift: { skuId: 'gift', packagingContainerType: 'GIFT_BAG', itemQrPrefixes: ['GI'] },
  sticker: {
    skuId: 'sticker',
    packagingContainerType: 'QR_STICKER',
    packagingContainerSubType: 'NORMAL',
    itemQrPrefixes: ['PAS'],
  },
} as const satisfies Record<string, object>;
const bag = (kind: keyof typeof kinds, more: Partial<PackagingBag> = {}): PackagingBag => ({
  ...kinds[kind],
  itemQrPrefixes: [...kinds[kind].itemQrPrefixes],
  quantity: 1,
  ...more,
});

const prepare = (packagingRecommendations: PackagingBag[], packagingInventory: PackagingBag[] = []) =>
  getSelectedOrderPackagingData({ packagingDetails: { packagingRecommendations, packagingInventory } }) ?? {};

it('prepares one record a recommended bag and numbers each list from 0', () => {
  const { packagingRecommendations, packagingInventory } = prepare(
    [bag('paper', { quantity: 2 }), bag('ice')],
    [bag('cloth', { quantity: 9 })],
  );
  expect(packagingRecommendations?.map(({ id, skuId, quantity }) => [id, skuId, quantity])).toEqual([
    [0, 'paper', 1],
    [1, 'paper', 1],
    [2, 'ice', 1],
  ]);
  expect(packagingInventory).toMatchObject([
    { id: 0, quantity: 9, itemProcessed: false, lpnDetailsList: [] },
  ]);
  expect(getSelectedOrderPackagingData({})).toBeUndefined();
});

it('keeps scanned bags when the job is fetched again', () => {
  const stored = {
    packagingRecommendations: [bag('paper', { itemProcessed: true })],
    packagingInventory: [],
  };
  const fresh = prepare([bag('cloth')], [bag('ice')]);
  expect(modifyPackagingDataForStoreMap(stored, fresh)).toEqual({
    packagingRecommendations: stored.packagingRecommendations,
    packagingInventory: fresh.packagingInventory,
  });
  const { packagingRecommendations } = stored;
  expect(modifyPackagingDataForStoreMap({ packagingRecommendations }, fresh)).toEqual({
    packagingRecommendations,
    packagingInventory: fresh.packagingInventory,
  });
  expect(modifyPackagingDataForStoreMap({ packagingRecommendations: [] }, fresh)).toBe(fresh);
  expect(modifyPackagingDataForStoreMap(stored, undefined)).toBe(stored);
});

describe('a scanned code finds its kind of bag', () => {
  const recommended = [
    bag('paper'),
    bag('cloth'),
    bag('gift'),
    bag('paper', { itemProcessed: true, lpnDetailsList: [{ lpn: 'Pa1' }] }),
  ];
  const inventory = [bag('ice'), bag('paper'), bag('sticker')];
  it.each([
    // code, without reusable bags, without compostable bags, kind found, in the inventory
    ['pa2', false, false, 'paper', false],
    ['CL1', false, false, 'cloth', false],
    ['CL1', true, false, undefined, false],
    ['IC1', true, false, 'ice', true],
    ['PA2', false, true, undefined, false],
    ['PAS1', false, true, 'sticker', true],
    ['GI1', false, false, undefined, false],
    ['XX1', false, false, undefined, false],
    ['', false, false, undefined, false],
  ])('%s, skipping %s and %s', (code, skipReusable, skipCompostable, skuId, isItemFromInventory) => {
    const match = onPrefixScanAndProcessItem(code, recommended, inventory, skipReusable, skipCompostable);
    expect(match).toMatchObject({ isDuplicateQrScanned: false, isItemFromInventory });
    expect(match.matchedItem?.skuId).toBe(skuId);
    expect(match.matchedItem?.lpnDetailsList).toEqual(skuId && [{ lpn: code }]);
  });

  it('once only, whatever the letter case', () => {
    const match = onPrefixScanAndProcessItem('PA1', recommended, inventory);
    expect(match).toEqual({ isDuplicateQrScanned: true, isItemFromInventory: false });
  });

  it('the last of two kinds that fit', () => {
    const match = onPrefixScanAndProcessItem('PAS1', [bag('sticker'), bag('paper')], []);
    expect(match.matchedItem?.skuId).toBe('paper');
  });
});

it('appends scanned bags and takes them out again without touching the list', () => {
  const { packagingRecommendations: bags = [] } = prepare([bag('paper', { quantity: 2 })]);
  const onChange = jest.fn<void, [PackagingBag[]]>();
  addExtraBagItemInStorage([bag('paper'), bag('ice')], bags, onChange);
  const [extended = []] = onChange.mock.lastCall ?? [];
  expect(extended.map(({ id }) => id)).toEqual([0, 1, 2, 3]);
  updateItemInStorage(2, false, 'REMOVED', extended, onChange);
  expect(onChange.mock.lastCall?.[0].map(({ id }) => id)).toEqual([0, 1, 3]);
  expect(bags).toHaveLength(2);
  updateItemInStorage(2, false, 'REMOVED', [], onChange);
  addExtraBagItemInStorage([bag('ice')], undefined, onChange);
  expect(onChange).toHaveBeenCalledTimes(2);
});

it('reports packed bags, and bags left out with approval where managers decide on them', () => {
  const scanned = bag('cloth', { itemProcessed: true, lpnDetailsList: [{ lpn: 'CL1' }] });
  const bags = updateRecommendationsWithReviewState(
    [bag('ice', { lpnDetailsList: [] }), scanned, bag('ice'), bag('paper')],
    [
      { skuId: 'ice', reviewState: 'APPROVED' },
      { skuId: 'lost', reviewState: 'APPROVED' },
    ],
  );
  expect(getUpdateItemsPayload(bags, true)).toMatchObject([
    { itemType: 'PACKAGING_ITEM', itemId: 'cloth', pickedQty: 1, lpnDetailsList: [{ lpn: 'CL1' }] },
    { itemId: 'ice', pickedQty: 0, lpnDetailsList: [] },
  ]);
  expect(getUpdateItemsPayload(bags, false)).toHaveLength(1);
  expect(getUpdateItemsPayload(undefined, true)).toEqual([]);
});

it('waits for open decisions and for those on bags that are not recommended', () => {
  const bags = [bag('ice', { reviewState: 'PENDING' })];
  expect(areAllPackagingReviewsDone([], bags)).toBe(true);
  expect(areAllPackagingReviewsDone([{ skuId: 'ice', reviewState: 'REJECTED' }], bags)).toBe(true);
  expect(areAllPackagingReviewsDone([{ skuId: 'ice', reviewState: 'PENDING' }], bags)).toBe(false);
  expect(areAllPackagingReviewsDone([{ skuId: 'cloth', reviewState: 'APPROVED' }], bags)).toBe(false);
  expect(bags.map(showDropdownIcon)).toEqual([false]);
});

it('tells what an order still needs', () => {
  const done = { itemProcessed: true };
  expect(areAllReusableBagAreIceBox([bag('ice'), bag('paper'), bag('cloth', done)])).toBe(true);
  expect(areAllReusableBagAreIceBox([bag('ice'), bag('cloth')])).toBe(false);
  expect(areAllReusableBagAreIceBox([])).toBe(false);
  expect(isCompostableIceBoxFlow([bag('ice', done)])).toBe(false);
  expect(anyBagsProcessed([bag('ice', done), bag('paper')])).toBe(true);
  expect(anyBagsProcessed([bag('ice', done), bag('paper')], true)).toBe(false);
  expect(anyBagsProcessed([bag('sticker', done)], true)).toBe(true);
  expect(isPackedWithoutReusableBag([bag('cloth'), bag('ice', done)], [bag('paper')])).toBe(false);
  expect(isPackedWithoutReusableBag([bag('cloth'), bag('ice', done)], [])).toBe(true);
  expect([bag('ice'), bag('cloth'), bag('sticker')].map(getBagTitleName)).toEqual([
    'Ice bag',
    'Reusable Bag',
    'QR Sticker',
  ]);
  expect(getPackagingHeaderText(false, true, false, true)).toBe('Scan Reusable Bag');
  expect(getPackagingHeaderText(true, true, true, true)).toBe('Ice Bag QR Code');
});

type Kind = keyof typeof kinds;
it.each<[recommended: Kind[], scanned: Kind[], inReusable: boolean, inCompostable: boolean]>([
  [['cloth', 'paper'], [], false, false],
  [['cloth', 'paper'], ['cloth'], true, false],
  [['cloth', 'paper'], ['ice'], false, false],
  [['cloth', 'ice'], ['cloth'], false, false],
  [['cloth', 'ice'], ['ice', 'cloth'], true, true],
  [['paper', 'ice'], ['ice'], true, false],
  [['paper', 'ice'], ['ice', 'paper'], true, true],
  [['ice'], ['paper'], false, false],
])('with %j recommended and %j scanned, knows whether the order is packed', (open, scanned, ...isPacked) => {
  const bags = [
    ...open.map((kind) => bag(kind)),
    ...scanned.map((kind) => bag(kind, { itemProcessed: true })),
  ];
  expect([anyReusableBagsAndIceBoxProcessed(bags), areCompostableAndIceBagProcessed(bags)]).toEqual(isPacked);
});
