import { ReviewState } from '@/core/texts/reviewVocabulary';
import {
  isCompostableBag,
  isIceBoxBag,
  isQrStickerPackaging,
  isReusableBag,
} from '@/orders/packaging/bagRules';
import { ESELECTEDT_BAGS, type PackagingBag, PackagingContainerType } from '@/orders/packaging/types';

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

function getFlags(bags: Bags, isIceBag: (bag: PackagingBag) => boolean): BagTypeFlags {
  const found = new Set(
    bags.map((bag) =>
      isIceBag(bag)
        ? 'isIceBagPresent'
        : bag.packagingContainerType && FLAG_OF_CONTAINER[bag.packagingContainerType],
    ),
  );
  return {
    isIceBagPresent: found.has('isIceBagPresent'),
    isReusableBagPresent: found.has('isReusableBagPresent'),
    isCompostableBagPresent: found.has('isCompostableBagPresent'),
    isQrStrickerPresent: found.has('isQrStrickerPresent'),
  };
}

/** The kinds among all bags, or among those scanned or not scanned. */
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

/** The kinds of which a bag waits for the manager, or has the given decision. */
export const getBagsTypeOnReviewState = (bags: Bags, reviewState: ReviewState = ReviewState.PENDING) =>
  getFlags(
    bags.filter((bag) => bag.reviewState === reviewState),
    isIceBoxBag,
  );

/**
 * The kinds that the order must be packed in. One bag that may be left out lifts the duty for its whole kind, and a
 * QR sticker takes the place of compostable bags.
 */
export function getUniqueTypesOfBagsRequired(bags: Bags = []): BagTypeFlags {
  const recommended = bags.filter(({ itemProcessed }) => !itemProcessed);
  const present = getFlags(recommended, isIceBoxBag);
  const leftOut = getBagsTypeOnReviewState(recommended, ReviewState.APPROVED);
  const isQrStrickerPresent = present.isQrStrickerPresent && !leftOut.isQrStrickerPresent;
  return {
    isIceBagPresent: present.isIceBagPresent && !leftOut.isIceBagPresent,
    isReusableBagPresent: present.isReusableBagPresent && !leftOut.isReusableBagPresent,
    isCompostableBagPresent:
      present.isCompostableBagPresent && !leftOut.isCompostableBagPresent && !isQrStrickerPresent,
    isQrStrickerPresent,
  };
}

/** Whether a bag of every required kind was scanned. */
export const areRequirementsFulfilled = (required: BagTypeFlags, processed: BagTypeFlags) =>
  (!required.isIceBagPresent || processed.isIceBagPresent) &&
  (!required.isReusableBagPresent || processed.isReusableBagPresent) &&
  (!required.isCompostableBagPresent || processed.isCompostableBagPresent) &&
  (!required.isQrStrickerPresent || processed.isQrStrickerPresent);

/** Whether a bag that isn't scanned has no card: compostable ones never have, others give way to a scanned one. */
export const isCardHidden = (bag: PackagingBag, processed: BagTypeFlags) =>
  isCompostableBag(bag) ||
  (isIceBoxBag(bag) && processed.isIceBagPresent) ||
  (isReusableBag(bag) && !isIceBoxBag(bag) && processed.isReusableBagPresent) ||
  (isQrStickerPackaging(bag) && processed.isQrStrickerPresent);
