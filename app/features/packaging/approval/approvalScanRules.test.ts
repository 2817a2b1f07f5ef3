import { BAGS, type BagName, bagCode, stockedBags } from '@/../pod/store/bags';
import { getUniquesTypesOfBagsFromRecommendations } from '@/orders/packaging/bagTypeRules';
import type { PackagingBag } from '@/orders/packaging/types';
import {
  getBagsWithCard,
  getScanRefusal,
  isPackingDone,
  matchChosenBag,
  onPrefixScanItem,
  showCompostableBagItemNudge,
  showCompostableBagOnlyNudge,
} from './approvalScanRules';

/** A recommended bag, perhaps with the state of its review, or a scanned one. */
type Bag = [BagName, ('PENDING' | 'APPROVED' | 'REJECTED' | 'scanned')?];

const order = (...bags: Bag[]) =>
  bags.map(([name, mark], id): PackagingBag => {
    const bag = { ...BAGS[name], id, itemProcessed: false, lpnDetailsList: [] };
    return mark === 'scanned'
      ? { ...bag, itemProcessed: true, state: 'CONFIRMED', lpnDetailsList: [{ lpn: bagCode(name, 1) }] }
      : { ...bag, reviewState: mark };
  });

const DUPLICATE = 'Bag QR already scanned';
const NOT_INCLUDED = 'You scanned a packaging that is not included in this order';
const PENDING = 'You scanned a packaging that is pending for approval';
const LEFT_OUT = 'Bag was removed by the manager';

it.each<[Bag[], string, string | undefined]>([
  [[['reusable'], ['reusable', 'scanned']], 'rub-000001', DUPLICATE],
  [[['reusable'], ['reusable', 'scanned']], 'rub-2', undefined],
  [[['reusable']], 'ICE-1', undefined],
  [[['gift']], 'GFT-1', NOT_INCLUDED],
  [[['reusable']], '', NOT_INCLUDED],
  [[['reusable', 'PENDING'], ['ice']], 'ICE-1', PENDING],
  [[['reusable', 'APPROVED'], ['reusable', 'PENDING'], ['ice']], 'ICE-1', undefined],
  [[['reusable'], ['ice', 'PENDING']], 'RUB-1', undefined],
  [[['reusable', 'PENDING']], 'CBM-1', undefined],
  [[['reusable', 'APPROVED']], 'RUB-1', LEFT_OUT],
  [[['reusable', 'REJECTED']], 'RUB-1', undefined],
  [[['sticker'], ['medium'], ['sticker', 'scanned']], 'CBM-1', NOT_INCLUDED],
  [[['sticker', 'APPROVED'], ['medium']], 'CBM-1', undefined],
  [[['sticker', 'APPROVED'], ['medium']], 'QRS-1', LEFT_OUT],
])('takes or refuses a bag: %j, %s', (bags, code, title) => {
  const recommendations = order(...bags);
  const match = onPrefixScanItem(code, recommendations, stockedBags());
  expect(getScanRefusal(match, recommendations)?.title).toBe(title);
});

it('takes a code typed for one bag only if it is that kind, and was not scanned before', () => {
  const bags = order(['reusable'], ['ice'], ['ice', 'scanned']);
  const [reusable = {}, ice = {}] = bags;
  expect(matchChosenBag('RUB-9', reusable, bags).matchedItem).toMatchObject({
    skuId: reusable.skuId,
    itemProcessed: true,
    lpnDetailsList: [{ lpn: 'RUB-9' }],
  });
  expect(matchChosenBag('CBM-9', reusable, bags).matchedItem).toBeUndefined();
  expect(matchChosenBag('ice-000001', ice, bags).isDuplicateQrScanned).toBe(true);
});

it.each<[Bag[], boolean]>([
  [[['reusable'], ['medium'], ['reusable', 'scanned']], false],
  [[['reusable'], ['medium'], ['reusable', 'scanned'], ['small', 'scanned']], true],
  [[['reusable', 'APPROVED'], ['reusable'], ['medium'], ['medium', 'scanned']], true],
  [[['reusable', 'PENDING'], ['medium'], ['medium', 'scanned']], false],
  [[['reusable'], ['ice'], ['ice', 'scanned']], false],
  [[['gift'], ['medium', 'scanned']], true],
  [[['medium', 'scanned']], true],
  [[['ice'], ['ice', 'scanned']], true],
  // An ice bag alone isn't enough: the other goods need a bag, too.
  [[['reusable', 'APPROVED'], ['ice'], ['ice', 'scanned']], false],
  [[['sticker', 'APPROVED'], ['ice'], ['ice', 'scanned'], ['gift', 'scanned']], false],
  [[['reusable', 'APPROVED'], ['ice'], ['ice', 'scanned'], ['medium', 'scanned']], true],
  // A QR sticker takes the place of compostable bags, unless a manager has approved leaving it out.
  [[['sticker'], ['medium'], ['sticker', 'scanned']], true],
  [[['sticker', 'APPROVED'], ['medium']], false],
])('knows whether an order is packed in all that it needs: %j', (bags, isPacked) => {
  expect(isPackingDone(order(...bags), stockedBags())).toBe(isPacked);
});

it.each<[Bag[], boolean]>([
  [[], true],
  [[['medium'], ['gift']], true],
  [[['medium'], ['medium', 'scanned']], false],
  [[['medium'], ['sticker']], false],
])('asks for compostable bags alone: %j', (bags, isAsked) => {
  expect(showCompostableBagOnlyNudge(order(...bags))).toBe(isAsked);
});

it.each<[Bag[], boolean, PackagingBag[]?]>([
  [[['reusable'], ['medium']], true],
  [[['reusable'], ['medium'], ['small', 'scanned']], false],
  [[['sticker'], ['medium']], false],
  [[['reusable', 'APPROVED'], ['reusable']], true],
  [[['reusable', 'APPROVED'], ['ice']], true],
  [[['reusable', 'APPROVED'], ['ice'], ['ice', 'scanned']], true],
  [[['reusable', 'APPROVED'], ['ice'], ['ice', 'scanned']], false, []],
  [[['ice']], false],
  [[['reusable', 'scanned']], false],
])('asks for a compostable bag among others: %j', (bags, isAsked, stocked = stockedBags()) => {
  expect(showCompostableBagItemNudge(order(...bags), stocked)).toBe(isAsked);
});

it.each<[Bag[], number[]]>([
  // A scan hides only the recommended bags of its own kind.
  [
    [['reusable'], ['ice'], ['medium'], ['reusable', 'scanned']],
    [1, 3],
  ],
  [
    [['reusable'], ['ice'], ['medium'], ['ice', 'scanned']],
    [0, 3],
  ],
  // A manager's approval to leave out one reusable bag counts for all of them, but not for ice bags.
  [[['reusable', 'APPROVED'], ['reusable'], ['ice']], [2]],
  [[['reusable', 'APPROVED'], ['reusable'], ['reusable', 'scanned']], [2]],
  [
    [['reusable', 'PENDING'], ['reusable'], ['ice', 'REJECTED']],
    [0, 1, 2],
  ],
])('shows the bags that are scanned or still needed: %j', (bags, shown) => {
  const recommendations = order(...bags);
  const processed = getUniquesTypesOfBagsFromRecommendations(recommendations, 'PROCESSED');
  expect(getBagsWithCard(recommendations, processed).map(({ id }) => id)).toEqual(shown);
});
