import { EMPTY_STRING } from '@/core/texts/texts';
import {
  isIceBoxBag,
  isNonReusableBag,
  isPackagingItemGiftBag,
  isReusableBag,
  isSubBagTypeNormal,
} from '@/orders/packaging/bagRules';
import {
  type Bags,
  getProcessedItems,
  getUserScannedBarcode,
  isPackingBegun,
} from '@/orders/packaging/packagingRules';
import {
  type AssetIssueRequest,
  type AssetReturnRequest,
  IPackagingItemState,
  type PackagingBag,
  type PackagingLists,
  type PackagingScanMatch,
} from '@/orders/packaging/types';

/** Scanned bags and a manager's decisions outlive fresh data; only the inventory is replaced. */
export function modifyPackagingDataForStoreMap(
  stored: PackagingLists,
  fresh?: PackagingLists | null,
): PackagingLists {
  if (!fresh) return stored;
  // Orders may come without the store's inventory. If none is stored, the stored bags are kept only once
  // packing has begun.
  const isKept = stored.packagingInventory || isPackingBegun(stored.packagingRecommendations);
  return stored.packagingRecommendations && isKept
    ? { ...stored, packagingInventory: fresh.packagingInventory }
    : fresh;
}

/** Finds the bag to whose kind the code belongs. The last one that fits wins. */
export function matchBag(candidates: readonly PackagingBag[], code: string): PackagingScanMatch {
  const lowerCode = code.toLowerCase();
  if (candidates.some((bag) => bag.lpnDetailsList?.[0]?.lpn?.toLowerCase() === lowerCode)) {
    return { isDuplicateQrScanned: true, isItemFromInventory: false };
  }
  const matched = candidates.findLast(
    (bag) =>
      !bag.itemProcessed && bag.itemQrPrefixes?.some((prefix) => lowerCode.startsWith(prefix.toLowerCase())),
  );
  if (!matched) return { isDuplicateQrScanned: false, isItemFromInventory: false };
  const matchedItem: PackagingBag = {
    ...matched,
    quantity: 1,
    itemProcessed: true,
    state: IPackagingItemState.CONFIRMED,
    lpnDetailsList: [{ lpn: code }],
  };
  return { isDuplicateQrScanned: false, matchedItem, isItemFromInventory: false };
}

/** Completes a match from the store's inventory, whose records may lack fields that the back end expects. */
export function asInventoryMatch(match: PackagingScanMatch): PackagingScanMatch {
  const bag = match.matchedItem;
  const matchedItem = bag && {
    ...bag,
    locationId: bag.locationId ?? EMPTY_STRING,
    qrCode: bag.qrCode ?? EMPTY_STRING,
  };
  return { ...match, matchedItem, isItemFromInventory: true };
}

/** Finds the bag in this list to whose kind the code belongs. Gift bags have a screen of their own. */
export function returnMatchedPackagingItem(
  bags: Bags,
  code: string,
  isFromInventory = false,
  skipReusableBags = false,
  skipCompostableBags = false,
): PackagingScanMatch {
  const candidates = (bags ?? []).filter(
    (bag) =>
      !(skipReusableBags && isReusableBag(bag) && !isIceBoxBag(bag)) &&
      !(skipCompostableBags && isNonReusableBag(bag)) &&
      !isPackagingItemGiftBag(bag),
  );
  const match = matchBag(candidates, code);
  return match.matchedItem && isFromInventory ? asInventoryMatch(match) : match;
}

/** Looks among the recommended bags first, then among all that the store has. */
export function onPrefixScanAndProcessItem(
  code: string | null | undefined,
  recommendations: Bags,
  inventory: Bags,
  skipReusableBags = false,
  skipCompostableBags = false,
): PackagingScanMatch {
  if (!code) return { isDuplicateQrScanned: false, isItemFromInventory: false };
  const lookIn = (bags: Bags, isFromInventory: boolean) =>
    returnMatchedPackagingItem(bags, code, isFromInventory, skipReusableBags, skipCompostableBags);
  const recommended = lookIn(recommendations, false);
  return recommended.isDuplicateQrScanned || recommended.matchedItem ? recommended : lookIn(inventory, true);
}

/** The request that gives a scanned bag to the order. */
export const getAssetIssueRequest = (bag: PackagingBag, orderId: string): AssetIssueRequest => ({
  lpn: getUserScannedBarcode(bag),
  spinId: bag.spinId ?? EMPTY_STRING,
  orderId,
  packagingContainerType: bag.packagingContainerType ?? EMPTY_STRING,
  packagingContainerSubType: bag.packagingContainerSubType ?? EMPTY_STRING,
});

export const getAssetReturnRequest = (bag: PackagingBag, storeId: string): AssetReturnRequest => ({
  lpn: getUserScannedBarcode(bag),
  spinId: bag.spinId ?? EMPTY_STRING,
  storeId,
});

/** Hands on the list with the scanned bags at its end. */
export function addExtraBagItemInStorage(
  newBags: readonly PackagingBag[],
  bags: Bags,
  onChange: (bags: PackagingBag[]) => void,
) {
  if (!bags) return;
  const lastId = bags.at(-1)?.id ?? 0;
  onChange([...bags, ...newBags.map((bag, index) => ({ ...bag, id: lastId + 1 + index }))]);
}

/** Hands on the list with one bag changed, or, in the state REMOVED, without it. */
export function updateItemInStorage(
  id: number,
  itemProcessed: boolean,
  state: IPackagingItemState,
  bags: Bags,
  onChange: (bags: PackagingBag[]) => void,
  code = EMPTY_STRING,
) {
  if (!bags?.length) return;
  onChange(
    state === IPackagingItemState.REMOVED
      ? bags.filter((bag) => bag.id !== id)
      : bags.map((bag) =>
          bag.id === id ? { ...bag, itemProcessed, state, lpnDetailsList: [{ lpn: code }] } : bag,
        ),
  );
}

export const areNoProcessedItemsPresent = (bags: Bags) => getProcessedItems(bags).length === 0;

/** Whether ice bags are recommended, but no other reusable ones. */
export function areAllReusableBagAreIceBox(bags: Bags) {
  const open = (bags ?? []).filter((bag) => !bag.itemProcessed);
  return open.some(isIceBoxBag) && !open.some((bag) => isReusableBag(bag) && isSubBagTypeNormal(bag));
}
