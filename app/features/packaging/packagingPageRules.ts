import { EMPTY_STRING } from '@/core/texts/texts';
import { ScreenNamesForInstrumentation } from '@/orders/packaging/analytics';
import {
  anyBagsProcessed,
  isCompostableBag,
  isIceBoxBag,
  isQrStickerPackaging,
  isReusableBag,
  isSubBagTypeNormal,
  type MaybeBags,
} from '@/orders/packaging/bagRules';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { type PackagingBag, PackagingUIType } from '@/orders/packaging/types';
import { BAG_TYPE_MAP } from './constants';

/** Whether an ice bag is recommended. That stays so once one is scanned. */
export const isCompostableIceBoxFlow = (bags: MaybeBags) =>
  (bags ?? []).some((bag) => isIceBoxBag(bag) && !bag.itemProcessed);

/**
 * Whether an ice bag and a bag of the given kind were scanned, each if it is recommended. Without a
 * recommended ice bag, the given kind is always needed. A scan adds a processed record and leaves the
 * recommended one as it is.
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

/**
 * Whether a compostable bag or a QR sticker was scanned. If neither is recommended or listed among the
 * store's bags, any other scanned bag will do, such as an ice bag.
 */
export const isPackedWithoutReusableBag = (bags: readonly PackagingBag[], stocked: readonly PackagingBag[]) =>
  anyBagsProcessed(
    bags,
    [...bags, ...stocked].some((bag) => isCompostableBag(bag) || isQrStickerPackaging(bag)),
  );

export const isReusableFlowV1_2_UI = (type: PackagingUIType | null | undefined) =>
  type === PackagingUIType.REUSABLE_V_1_2;

export const getScreenNameForGTM = (showReusable: boolean) =>
  showReusable
    ? ScreenNamesForInstrumentation.REUSABLE_BAG_SCREEN
    : ScreenNamesForInstrumentation.COMPOSTABLE_BAG_SCREEN;

export function getName(bag: Pick<PackagingBag, 'packagingMaterialType'> | null | undefined) {
  const material = bag?.packagingMaterialType ?? EMPTY_STRING;
  return BAG_TYPE_MAP[material] ?? material;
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
