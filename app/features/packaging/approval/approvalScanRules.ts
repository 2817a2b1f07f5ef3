import { ReviewState } from '@/core/texts/reviewVocabulary';
import {
  anyBagsProcessed,
  isCompostableBag,
  isIceBoxBag,
  isPackagingItemGiftBag,
  isQrStickerPackaging,
  isReusableBag,
} from '@/orders/packaging/bagRules';
import {
  areRequirementsFulfilled,
  type BagTypeFlags,
  getBagsNotLeftOut,
  getBagsTypeOnReviewState,
  getUniquesTypesOfBagsFromRecommendations,
  getUniqueTypesOfBagsRequired,
  isOfKinds,
} from '@/orders/packaging/bagTypeRules';
import { getProcessedItems } from '@/orders/packaging/packagingRules';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { ESELECTEDT_BAGS, type PackagingBag, type PackagingScanMatch } from '@/orders/packaging/types';
import { areNoProcessedItemsPresent, asInventoryMatch, returnMatchedPackagingItem } from '../bagScanRules';
import { isItemScanned } from './packagingReviewRules';

type Bags = readonly PackagingBag[];

/** Finds the bag in this list to whose kind the code belongs. */
export const getMatchingBagFronPackagingDetails = (
  code: string,
  bags: Bags,
  skipReusableBags: boolean,
  skipCompostableBags: boolean,
  skipIceBoxes: boolean,
): PackagingScanMatch =>
  returnMatchedPackagingItem(
    skipIceBoxes ? bags.filter((bag) => !isIceBoxBag(bag)) : bags,
    code,
    false,
    skipReusableBags,
    skipCompostableBags,
  );

/** Looks among the candidates first, then among all that the store has. */
export function getMatchingBagItem(
  code: string,
  candidates: Bags,
  inventory: Bags,
  ...skips: [skipReusableBags: boolean, skipCompostableBags: boolean, skipIceBoxes: boolean]
): PackagingScanMatch {
  const match = getMatchingBagFronPackagingDetails(code, candidates, ...skips);
  if (match.isDuplicateQrScanned || match.matchedItem) return match;
  return asInventoryMatch(getMatchingBagFronPackagingDetails(code, inventory, ...skips));
}

/** Finds the bag that a code is printed on. */
export function onPrefixScanItem(code: string, candidates: Bags, inventory: Bags): PackagingScanMatch {
  const open = getUniquesTypesOfBagsFromRecommendations(
    [...candidates, ...inventory],
    ESELECTEDT_BAGS.UNPROCESSED,
  );
  return getMatchingBagItem(
    code,
    candidates,
    inventory,
    !open.isReusableBagPresent,
    !open.isCompostableBagPresent,
    !open.isIceBagPresent,
  );
}

/**
 * Finds the bag for a typed code when the worker has chosen one of the order's bags first. Scanned bags are
 * searched, too, so that none counts twice.
 */
export const matchChosenBag = (code: string, chosen: PackagingBag, bags: Bags) =>
  onPrefixScanItem(code, [chosen, ...getProcessedItems(bags)], []);

export interface ScanRefusal {
  title: string;
  description: string;
  /** The order needs a QR sticker, and this is none. */
  isStickerMissing?: boolean;
}

const {
  BAG_SKIP_ALREADY_APPROVED,
  BAG_SKIP_ALREADY_APPROVED_DESCRIPTION,
  DUPLICATE_BAG_SCAN,
  DUPLICATE_BAG_SCAN_DESCRIPTION,
  PENDING_FOR_APPROVAL,
  PENDING_FOR_APPROVAL_DESCRIPTION,
  WRONG_BAG_SCAN,
  WRONG_BAG_SCAN_DESCRIPTION,
} = PACKAGING_TEXTS.ERROR_TEXTS;

const DUPLICATE: ScanRefusal = { title: DUPLICATE_BAG_SCAN, description: DUPLICATE_BAG_SCAN_DESCRIPTION };
const NOT_INCLUDED: ScanRefusal = { title: WRONG_BAG_SCAN, description: WRONG_BAG_SCAN_DESCRIPTION };
const PENDING: ScanRefusal = { title: PENDING_FOR_APPROVAL, description: PENDING_FOR_APPROVAL_DESCRIPTION };
const LEFT_OUT: ScanRefusal = {
  title: BAG_SKIP_ALREADY_APPROVED,
  description: BAG_SKIP_ALREADY_APPROVED_DESCRIPTION,
};

/**
 * Whether a manager's review of these kinds concerns the bag. A reusable ice bag is of two kinds, so that a
 * review of either concerns it. Compostable bags can't be reported, and so are never reviewed.
 */
const isHeldUpBy = (kinds: BagTypeFlags, bag: PackagingBag) =>
  (kinds.isReusableBagPresent && isReusableBag(bag)) ||
  (kinds.isIceBagPresent && isIceBoxBag(bag)) ||
  (kinds.isQrStrickerPresent && isQrStickerPackaging(bag));

/** Why a scanned bag can't be packed with the order; undefined if it can. */
export function getScanRefusal(
  { isDuplicateQrScanned, matchedItem: bag }: PackagingScanMatch,
  recommendations: Bags,
): ScanRefusal | undefined {
  if (isDuplicateQrScanned) return DUPLICATE;
  if (!bag) return NOT_INCLUDED;
  // Once a manager has approved leaving out a kind, other open reports of that kind hold nothing up.
  if (isHeldUpBy(getBagsTypeOnReviewState(getBagsNotLeftOut(recommendations)), bag)) return PENDING;
  const required = getUniqueTypesOfBagsRequired(recommendations);
  if (isOfKinds(bag, required)) return undefined;
  if (isHeldUpBy(getBagsTypeOnReviewState(recommendations, ReviewState.APPROVED), bag)) return LEFT_OUT;
  return required.isQrStrickerPresent ? { ...NOT_INCLUDED, isStickerMissing: true } : undefined;
}

/** Ice bags hold what must stay cold, gift bags have a screen of their own. */
const getMainBags = (bags: Bags) => bags.filter((bag) => !isIceBoxBag(bag) && !isPackagingItemGiftBag(bag));

/**
 * Whether the goods outside the ice bags still lack a bag. If a manager approved leaving out the recommended
 * one, a compostable bag takes its place. Where neither the order nor the store lists a compostable one, none
 * is missing.
 */
function isMainBagMissing(recommendations: Bags, stocked: Bags) {
  const mainBags = getMainBags(recommendations);
  return (
    mainBags.length > 0 &&
    !anyBagsProcessed(mainBags) &&
    [...mainBags, ...getMainBags(stocked)].some(isCompostableBag)
  );
}

/** Whether the order is packed in all that it needs, and in a bag at all. */
export const isPackingDone = (recommendations: Bags, stocked: Bags) =>
  anyBagsProcessed(recommendations.filter((bag) => !isPackagingItemGiftBag(bag))) &&
  !isMainBagMissing(recommendations, stocked) &&
  areRequirementsFulfilled(
    getUniqueTypesOfBagsRequired(recommendations),
    getUniquesTypesOfBagsFromRecommendations(recommendations, ESELECTEDT_BAGS.PROCESSED),
  );

/**
 * Whether only compostable bags are recommended, gift bags aside, and no bag was scanned yet: then there is
 * no card to show.
 */
export function showCompostableBagOnlyNudge(recommendations: Bags) {
  const open = getUniquesTypesOfBagsFromRecommendations(recommendations, ESELECTEDT_BAGS.UNPROCESSED);
  return (
    areNoProcessedItemsPresent(recommendations) &&
    !open.isIceBagPresent &&
    !open.isReusableBagPresent &&
    !open.isQrStrickerPresent
  );
}

const isAnyPresent = (kinds: BagTypeFlags) => Object.values(kinds).includes(true);

/** Whether the cards end with a call for a compostable bag: one is recommended, or takes the place of those left out. */
export function showCompostableBagItemNudge(recommendations: Bags, stocked: Bags) {
  const open = getUniquesTypesOfBagsFromRecommendations(recommendations, ESELECTEDT_BAGS.UNPROCESSED);
  const scanned = getUniquesTypesOfBagsFromRecommendations(recommendations, ESELECTEDT_BAGS.PROCESSED);
  const required = getUniqueTypesOfBagsRequired(recommendations);
  if (scanned.isCompostableBagPresent || required.isQrStrickerPresent) return false;
  if (open.isCompostableBagPresent) return true;
  return isMainBagMissing(recommendations, stocked)
    ? !required.isReusableBagPresent
    : !isAnyPresent(required) && !isAnyPresent(scanned);
}

/**
 * Whether a bag that isn't scanned has no card. Compostable ones never have one, others lose theirs once a
 * bag of their kind is scanned.
 */
const isCardHidden = (bag: PackagingBag, processed: BagTypeFlags) =>
  isCompostableBag(bag) ||
  (isIceBoxBag(bag) && processed.isIceBagPresent) ||
  (isReusableBag(bag) && !isIceBoxBag(bag) && processed.isReusableBagPresent) ||
  (isQrStickerPackaging(bag) && processed.isQrStrickerPresent);

/** The bags that have a card: those that are scanned, or still needed. */
export function getBagsWithCard(recommendations: Bags, processed: BagTypeFlags) {
  const needed = getBagsNotLeftOut(recommendations);
  return recommendations.filter(
    (bag) =>
      !isPackagingItemGiftBag(bag) &&
      (isItemScanned(bag) || (needed.includes(bag) && !isCardHidden(bag, processed))),
  );
}
