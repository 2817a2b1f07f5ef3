import { ReviewState } from '@/core/texts/reviewVocabulary';
import { isCompostableBag, isIceBoxBag, isQrStickerPackaging, isReusableBag } from './bagRules';
import { ESELECTEDT_BAGS, type PackagingBag, PackagingContainerType } from './types';

type Bags = readonly PackagingBag[];

/** The kinds of bags found in a list. Gift bags are packed elsewhere and never count. */
export interface BagTypeFlags {
  isIceBagPresent: boolean;
  isReusableBagPresent: boolean;
  isCompostableBagPresent: boolean;
  isQrStrickerPresent: boolean;
}

const FLAG_OF_CONTAINER: Readonly<Partial<Record<PackagingContainerType, keyof BagTypeFlags>>> = {
  [PackagingContainerType.REUSABLE_CONTAINER]: 'isReusableBagPresent',
  [PackagingContainerType.NORMAL_CONTAINER]: 'isCompostableBagPresent',
  [PackagingContainerType.QR_STICKER]: 'isQrStrickerPresent',
};

const isReusableIceBox = (bag: PackagingBag) => isReusableBag(bag) && isIceBoxBag(bag);

const getFlag = (bag: PackagingBag, isIceBag = isIceBoxBag(bag)) =>
  isIceBag ? 'isIceBagPresent' : bag.packagingContainerType && FLAG_OF_CONTAINER[bag.packagingContainerType];

export function isOfKinds(bag: PackagingBag, kinds: BagTypeFlags) {
  const flag = getFlag(bag);
  return flag ? kinds[flag] : false;
}

function getFlags(bags: Bags, isIceBag: (bag: PackagingBag) => boolean): BagTypeFlags {
  const found = new Set(bags.map((bag) => getFlag(bag, isIceBag(bag))));
  return {
    isIceBagPresent: found.has('isIceBagPresent'),
    isReusableBagPresent: found.has('isReusableBagPresent'),
    isCompostableBagPresent: found.has('isCompostableBagPresent'),
    isQrStrickerPresent: found.has('isQrStrickerPresent'),
  };
}

/** The kinds among all bags, or only among the scanned ones (`PROCESSED`) or the others (`UNPROCESSED`). */
export const getUniquesTypesOfBagsFromRecommendations = (
  bags: Bags = [],
  selected: ESELECTEDT_BAGS = ESELECTEDT_BAGS.ALL,
) =>
  getFlags(
    bags.filter(
      ({ itemProcessed }) =>
        selected === ESELECTEDT_BAGS.ALL ||
        Boolean(itemProcessed) === (selected === ESELECTEDT_BAGS.PROCESSED),
    ),
    isReusableIceBox,
  );

/** The kinds of the bags whose review is in this state; by default it waits for the manager's decision. */
export const getBagsTypeOnReviewState = (bags: Bags, reviewState: ReviewState = ReviewState.PENDING) =>
  getFlags(
    bags.filter((bag) => bag.reviewState === reviewState),
    isIceBoxBag,
  );

// What an order must be packed in. Where managers decide on missing bags, scanning, confirming and billing
// all use these rules, so that no step refuses what another has accepted. In other stores only billing does.

/**
 * The recommended bags, except for those that may be left out with a manager's approval. One approval counts
 * for all bags of its kind.
 */
export function getBagsNotLeftOut(bags: Bags) {
  const recommended = bags.filter(({ itemProcessed }) => !itemProcessed);
  const leftOut = getBagsTypeOnReviewState(recommended, ReviewState.APPROVED);
  return recommended.filter((bag) => !isOfKinds(bag, leftOut));
}

/** The recommended bags that are to be scanned: a QR sticker takes the place of compostable bags. */
export function getRequiredBags(bags: Bags) {
  const recommended = getBagsNotLeftOut(bags);
  return recommended.some(isQrStickerPackaging)
    ? recommended.filter((bag) => !isCompostableBag(bag) || isIceBoxBag(bag))
    : recommended;
}

export const getUniqueTypesOfBagsRequired = (bags: Bags = []) => getFlags(getRequiredBags(bags), isIceBoxBag);

/** Whether a bag of every required kind was scanned. */
export const areRequirementsFulfilled = (required: BagTypeFlags, processed: BagTypeFlags) =>
  (!required.isIceBagPresent || processed.isIceBagPresent) &&
  (!required.isReusableBagPresent || processed.isReusableBagPresent) &&
  (!required.isCompostableBagPresent || processed.isCompostableBagPresent) &&
  (!required.isQrStrickerPresent || processed.isQrStrickerPresent);
