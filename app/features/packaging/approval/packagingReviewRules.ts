import { randomUUID } from 'expo-crypto';
import { ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import {
  isIceBoxBag,
  isQrStickerPackaging,
  isReusableBag,
  isSubBagTypeNormal,
} from '@/orders/packaging/bagRules';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import {
  IPackagingItemState,
  type PackagingBag,
  type PackagingSkuReview,
  type ReportBagUnavailableRequest,
} from '@/orders/packaging/types';

type Bags = readonly PackagingBag[] | null | undefined;

export const getReportBagUnavailableRequest = (skuId = ''): ReportBagUnavailableRequest => ({
  id: randomUUID(),
  issueType: ReviewIssueType.REMOVE_PACKAGING_BAG,
  skuId,
});

/** Notes the manager's decisions, each on the first record of its SKU. */
export function updateRecommendationsWithReviewState(
  bags: Bags,
  reviews: readonly PackagingSkuReview[],
): PackagingBag[] {
  const updated = [...(bags ?? [])];
  for (const { skuId, reason, reviewState } of reviews) {
    const position = updated.findIndex((bag) => bag.skuId === skuId);
    const bag = updated[position];
    if (!bag) continue;
    const state = reviewState === ReviewState.APPROVED ? IPackagingItemState.CONFIRMED : bag.state;
    updated[position] = { ...bag, reason, reviewState, state };
  }
  return updated;
}

/** Whether every report is decided, so that polling can stop. One of an unknown bag counts as open. */
export const areAllPackagingReviewsDone = (reviews: readonly PackagingSkuReview[], bags: Bags) =>
  reviews.every(
    ({ skuId, reviewState }) =>
      reviewState !== ReviewState.PENDING && (bags ?? []).some((bag) => bag.skuId === skuId),
  );

/** The recommended bags that may be left out. */
export const getApprovedPackagingRecommendations = (bags: Bags): PackagingBag[] =>
  (bags ?? []).filter(
    (bag) =>
      bag.reviewState === ReviewState.APPROVED &&
      (isQrStickerPackaging(bag) || (isReusableBag(bag) && (isIceBoxBag(bag) || isSubBagTypeNormal(bag)))),
  );

export const isItemScanned = (bag: Pick<PackagingBag, 'quantity' | 'itemProcessed' | 'state'>) =>
  (bag.quantity ?? 0) > 0 && bag.itemProcessed === true && bag.state === IPackagingItemState.CONFIRMED;

/** Whether the bag's code can still be typed, or the bag be reported as unavailable. */
export const showDropdownIcon = (bag: PackagingBag) =>
  bag.reviewState !== ReviewState.PENDING && !isItemScanned(bag);

export function getItemCardTitle(bag: PackagingBag) {
  const { ICE_BAG, REUSABLE_BAG, COMPOSTABLE_BAG } = PACKAGING_TEXTS.PACKAGING_APPROVAL;
  if (!isReusableBag(bag)) return bag.packagingMaterialType || COMPOSTABLE_BAG;
  if (isIceBoxBag(bag)) return ICE_BAG;
  return isSubBagTypeNormal(bag) ? REUSABLE_BAG : '';
}
