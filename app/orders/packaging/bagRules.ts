import { EMPTY_STRING } from '@/core/texts/texts';
import type { PickerOrderJob } from '../types';
import {
  type PackagingBag,
  PackagingContainerType,
  PackagingSubContainerType,
  PackagingUIType,
} from './types';

export type MaybeBag =
  Pick<PackagingBag, 'packagingContainerType' | 'packagingContainerSubType'> | null | undefined;
export type MaybeBags = readonly PackagingBag[] | null | undefined;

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

/** Whether any bag was scanned. With `isNonReusableOnly`, only compostable bags and QR stickers count. */
export const anyBagsProcessed = (bags: MaybeBags, isNonReusableOnly = false) =>
  (bags ?? []).some(
    (bag) =>
      bag.itemProcessed === true &&
      (!isNonReusableOnly || isNonReusableBag(bag) || isQrStickerPackaging(bag)),
  );

type Order = Pick<PickerOrderJob, 'metadata'> | null | undefined;

export const isReusableBagOrder = (order: Order): boolean => order?.metadata?.useReusablePackaging ?? false;

export const isNonReusableBagFlowEnabled = (order: Order): boolean =>
  !!order?.metadata?.useCompostablePackaging && !isReusableBagOrder(order);

export function getPackagingFlowType(order: Order): PackagingUIType {
  if (isReusableBagOrder(order)) return PackagingUIType.REUSABLE_V_1_2;
  return isNonReusableBagFlowEnabled(order) ? PackagingUIType.COMPOSTABLE : PackagingUIType.DEFAULT;
}

export const checkIsNoBillEnabled = (order: Order) => order?.metadata?.billGenerationDisabled === true;

export const getImage = (bag: Pick<PackagingBag, 'images'> | null | undefined) =>
  bag?.images?.[0] ?? EMPTY_STRING;
