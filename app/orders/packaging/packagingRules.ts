import { ReviewState } from '@/core/texts/reviewVocabulary';
import { EMPTY_STRING } from '@/core/texts/texts';
import { withoutNulls } from '@/core/utils/received';
import type { PickerOrderJob } from '../types';
import { isPackagingItemGiftBag } from './bagRules';
import {
  EItemType,
  IPackagingItemState,
  type PackagingBag,
  type PackagingLists,
  type PackagingUpdateItem,
} from './types';

export type Bags = readonly PackagingBag[] | null | undefined;
export type Order = Pick<PickerOrderJob, 'packagingDetails'> | null | undefined;

// Preparing an order's lists

/** One record for each recommended bag. */
export const updateRecomendation = (bags: Bags): PackagingBag[] =>
  (bags ?? []).flatMap((bag) =>
    bag.quantity && bag.quantity > 1
      ? Array.from({ length: bag.quantity }, () => ({ ...bag, quantity: 1 }))
      : [bag],
  );

export const addExtraProperty = (bag: PackagingBag, id: number): PackagingBag => ({
  ...bag,
  id,
  state: IPackagingItemState.INIT,
  itemProcessed: false,
  lpnDetailsList: [],
});

/** The bag lists of an order, ready for scanning. That of the store's bags may be missing. */
export function getSelectedOrderPackagingData(order: Order): PackagingLists | undefined {
  const details = order?.packagingDetails;
  if (!details) return undefined;
  return {
    ...details,
    packagingRecommendations: updateRecomendation(details.packagingRecommendations).map(addExtraProperty),
    packagingInventory: details.packagingInventory?.map(addExtraProperty),
  };
}

/** Whether a bag was scanned or reported. The lists that come with an order know nothing of that. */
export const isPackingBegun = (bags: Bags) =>
  (bags ?? []).some(({ itemProcessed, reviewState }) => itemProcessed || reviewState);

// Scanning

export const getUserScannedBarcode = (bag: Pick<PackagingBag, 'lpnDetailsList'> | null | undefined) =>
  bag?.lpnDetailsList?.[0]?.lpn ?? EMPTY_STRING;

export const getProcessedItems = (bags: Bags, excludeGiftBags = true): PackagingBag[] =>
  (bags ?? []).filter(
    (bag) => bag.itemProcessed === true && !(excludeGiftBags && isPackagingItemGiftBag(bag)),
  );

/**
 * What the back end is told of an order's bags. In stores where managers decide on missing bags, those that were
 * left out with approval are told with a quantity of 0.
 */
export function getUpdateItemsPayload(
  bags: Bags,
  managerApprovalFlowEnabled: boolean,
): PackagingUpdateItem[] {
  const isLeftOut = (bag: PackagingBag) =>
    managerApprovalFlowEnabled && bag.reviewState === ReviewState.APPROVED;
  return [...getProcessedItems(bags, false), ...(bags ?? []).filter(isLeftOut)]
    .map((record) => withoutNulls(record))
    .map((bag) => ({
      itemType: EItemType.PACKAGING_ITEM,
      itemId: bag.skuId,
      isRemoved: false,
      pickedQty: isLeftOut(bag) ? 0 : bag.quantity,
      isAltAvl: false,
      altItemDetail: null,
      objectExpiryDate: '',
      locationId: bag.locationId,
      qrCode: bag.qrCode,
      lpnDetailsList: bag.lpnDetailsList,
      packagingContainerType: bag.packagingContainerType,
      packagingContainerSubType: bag.packagingContainerSubType,
      spinId: bag.spinId,
    }));
}
