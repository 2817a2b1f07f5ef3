import { EMPTY_STRING, TEXTS } from '@/core/texts/texts';
import type { PickerOrderJob } from '../types';
import { ScreenNamesForInstrumentation } from './analytics';
import { BAG_TYPE_MAP } from './constants';
import { PACKAGING_TEXTS } from './texts';
import {
  type PackagingBag,
  PackagingContainerType,
  PackagingSubContainerType,
  PackagingUIType,
} from './types';

type MaybeBag = Pick<PackagingBag, 'packagingContainerType' | 'packagingContainerSubType'> | null | undefined;
type MaybeBags = readonly PackagingBag[] | null | undefined;

export const isReusableBag = (bag: MaybeBag) =>
  bag?.packagingContainerType === PackagingContainerType.REUSABLE_CONTAINER;

export const isNonReusableBag = (bag: MaybeBag) =>
  bag?.packagingContainerType === PackagingContainerType.NORMAL_CONTAINER;
export const isCompostableBag = isNonReusableBag;

export const isQrStickerPackaging = (bag: MaybeBag) =>
  bag?.packagingContainerType === PackagingContainerType.QR_STICKER;

export const isPackagingItemGiftBag = (bag: MaybeBag) =>
  bag?.packagingContainerType === PackagingContainerType.GIFT_BAG;

export const isIceBoxBag = (bag: MaybeBag) =>
  bag?.packagingContainerSubType === PackagingSubContainerType.ICE_BOX;

export const isSubBagTypeNormal = (bag: MaybeBag) =>
  bag?.packagingContainerSubType === PackagingSubContainerType.NORMAL;

/** Whether an ice bag is still to be scanned. */
export const isCompostableIceBoxFlow = (bags: MaybeBags) =>
  (bags ?? []).some((bag) => isIceBoxBag(bag) && !bag.itemProcessed);

/** Whether a bag was scanned; on request only compostable bags and QR stickers count. */
export const anyBagsProcessed = (bags: MaybeBags, isNonReusableOnly = false) =>
  (bags ?? []).some(
    (bag) =>
      bag.itemProcessed === true &&
      (!isNonReusableOnly || isNonReusableBag(bag) || isQrStickerPackaging(bag)),
  );

/**
 * Whether one bag of each recommended kind was scanned: the given kind and ice bags. Recommended records stay
 * unprocessed, scanned ones follow them. Where no ice bag is recommended, the other kind is needed in any case.
 */
function isEachKindProcessed(bags: readonly PackagingBag[], isOfKind: (bag: PackagingBag) => boolean) {
  const isRecommended = (isOf: typeof isOfKind) => bags.some((bag) => isOf(bag) && !bag.itemProcessed);
  const isScanned = (isOf: typeof isOfKind) => bags.some((bag) => isOf(bag) && bag.itemProcessed === true);
  if (!isRecommended(isIceBoxBag)) return isScanned(isOfKind);
  return isScanned(isIceBoxBag) && (isScanned(isOfKind) || !isRecommended(isOfKind));
}

export const anyReusableBagsAndIceBoxProcessed = (bags: readonly PackagingBag[]) =>
  isEachKindProcessed(bags, (bag) => isReusableBag(bag) && isSubBagTypeNormal(bag));

export const areCompostableAndIceBagProcessed = (bags: readonly PackagingBag[]) =>
  isEachKindProcessed(bags, isCompostableBag);

export const isReusableFlowV1_2_UI = (type: PackagingUIType | null | undefined) =>
  type === PackagingUIType.REUSABLE_V_1_2;

type Order = Pick<PickerOrderJob, 'metadata'> | null | undefined;

export const isReusableBagOrder = (order: Order): boolean => order?.metadata?.useReusablePackaging ?? false;

export const isNonReusableBagFlowEnabled = (order: Order): boolean =>
  !!order?.metadata?.useCompostablePackaging && !isReusableBagOrder(order);

export function getPackagingFlowType(order: Order): PackagingUIType {
  if (isReusableBagOrder(order)) return PackagingUIType.REUSABLE_V_1_2;
  return isNonReusableBagFlowEnabled(order) ? PackagingUIType.COMPOSTABLE : PackagingUIType.DEFAULT;
}

export const checkIsNoBillEnabled = (order: Order) => order?.metadata?.billGenerationDisabled === true;

export const getScreenNameForGTM = (showReusable: boolean) =>
  showReusable
    ? ScreenNamesForInstrumentation.REUSABLE_BAG_SCREEN
    : ScreenNamesForInstrumentation.COMPOSTABLE_BAG_SCREEN;

export const getImage = (bag: Pick<PackagingBag, 'images'> | null | undefined) =>
  bag?.images?.[0] ?? EMPTY_STRING;

export function getName(bag: Pick<PackagingBag, 'packagingMaterialType'> | null | undefined) {
  const material = bag?.packagingMaterialType ?? EMPTY_STRING;
  return BAG_TYPE_MAP[material] ?? material;
}

/** How the manager's reviews call a bag. */
export function getBagTitleName(bag: MaybeBag) {
  const { QR_STICKER, REUSABLE_BAG, ICE_BAG } = TEXTS.PACKAGING_REVIEWS_FLOW;
  if (isQrStickerPackaging(bag)) return QR_STICKER;
  return isSubBagTypeNormal(bag) ? REUSABLE_BAG : ICE_BAG;
}

export function getPackagingErrorMessage(isManualEntry: boolean, showReusable: boolean) {
  const texts = PACKAGING_TEXTS.TEXTS;
  if (isManualEntry) {
    return showReusable ? texts.WRONG_REUSABLE_BAG_ENTERED : texts.WRONG_COMPOSTABLE_BAG_ENTERED;
  }
  return showReusable ? texts.WRONG_REUSABLE_BAG_SCANNED : texts.WRONG_COMPOSTABLE_BAG_SCANNED;
}

export function getPackagingHeaderText(
  isManualEntry: boolean,
  showReusable: boolean,
  isCompostableIceBox: boolean,
  isGiftBagOrder: boolean,
) {
  const texts = PACKAGING_TEXTS.TEXTS;
  if (isGiftBagOrder && isCompostableIceBox) {
    return isManualEntry ? texts.ICE_BAG_QR_CODE : texts.SCAN_ICE_BAG_QR_CODE;
  }
  if (showReusable) return isManualEntry ? texts.REUSABLE_BAG_QR_CODE : texts.SCAN_REUSABLE_BAG;
  return isManualEntry ? texts.COMPOSTABLE_BAG_QR_CODE : texts.SCAN_COMPOSTABLE_BAG;
}
