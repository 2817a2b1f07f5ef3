import { randomUUID } from 'expo-crypto';
import { ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import { withoutNulls } from '@/core/utils/received';
import type { ReviewSku } from '@/features/reviews/types';
import { getServerItemId } from '@/orders/jobs/orderItemRules';
import {
  ActiveOrderItemState,
  ItemDisplay,
  type OngoingPickingJob,
  type OrderReviewStatus,
  type PickerOrderItem,
  type PickingItem,
} from '@/orders/types';
import { isFEFOBatchNudgeEnabled } from './labelRules';
import { getItemQty, withItemData } from './pickingItemRules';
import {
  isOfSku,
  isTakenOut,
  onRemoveItemBarcodeItemV2,
  preserveOriginalQty,
  removeItem,
  revertSortingItemList,
  sortItemListDataWithExpiryDatesDscOrder,
  toPickAgain,
  undoRemoval,
  updateItem,
} from './removalRules';
import type { ReportItemPayload } from './types';
import { withoutPickedUnits } from './undoRules';

const { INIT, CONFIRMED, REMOVED } = ActiveOrderItemState;

/** The body of a picker's report of an item. */
const formatRemoveItemPayload = (
  line: PickerOrderItem,
  issueType: ReportItemPayload['issueType'],
  orderJobId: string,
  scannedText = '',
): ReportItemPayload => ({
  id: randomUUID(),
  orderId: orderJobId,
  userScannedBarcode: scannedText,
  issueType,
  skuId: getServerItemId(line),
  primaryLocation: withoutNulls({ locationId: line.locationId, locationQrCode: line.locationQRCode }),
});

/**
 * Closes a line whose barcode doesn't scan, once a manager has confirmed that it was picked. All its units
 * count as picked, however many were counted.
 */
const confirmPickItem = (item: PickingItem): PickingItem => ({
  ...withItemData(withoutPickedUnits(item), { display: undefined }),
  itemProccessed: true,
  state: CONFIRMED,
  hasapprovedByManager: true,
});

/** Ends an approved barcode report. A line that was opened again since is picked like any other. */
function settleBarcode(item: PickingItem): PickingItem {
  if (item.state === CONFIRMED) return withItemData(item, { display: undefined });
  return item.state === INIT && item.itemData.display !== ItemDisplay.BLOCK ? confirmPickItem(item) : item;
}

/** Hides the items whose barcode report waits for the manager, or was refused by him. */
function filterOnReviewState(items: readonly PickingItem[], review: OrderReviewStatus): PickingItem[] {
  const hiddenSkus = (review.skus ?? [])
    .filter(
      ({ issueType, reviewState }) =>
        issueType !== ReviewIssueType.REMOVE_ITEM &&
        (reviewState === ReviewState.PENDING || reviewState === ReviewState.REJECTED),
    )
    .map(({ skuId }) => skuId);
  return items.map((item) =>
    hiddenSkus.some((skuId) => isOfSku(item, skuId))
      ? withItemData(item, { display: ItemDisplay.NONE })
      : item,
  );
}

function applyVerdict(items: PickingItem[], { skuId, issueType, reviewState }: ReviewSku): PickingItem[] {
  const lines = items.filter((item) => isOfSku(item, skuId));
  const isApproved = reviewState === ReviewState.APPROVED;
  // A refused removal is applied as well: the picker can then bring the item back into the order from the
  // list of his reports. If the item was picked meanwhile, it stays, for that is what the manager wants.
  const isRefused = reviewState === ReviewState.REJECTED && lines.some(({ state }) => state === INIT);
  if (lines.length === 0 || !(isApproved || isRefused)) return items;
  if (issueType === ReviewIssueType.REMOVE_ITEM) {
    return onRemoveItemBarcodeItemV2(skuId, items, isApproved).itemsSorted;
  }
  if (issueType !== ReviewIssueType.BARCODE_ISSUE || !isApproved) return items;
  return items.map((item) => (isOfSku(item, skuId) ? settleBarcode(item) : item));
}

/** Puts a SKU back into the order after its replacement was asked for. */
function onUndoItemV2(
  skuId = '',
  items: readonly PickingItem[] = [],
  reviews: readonly ReviewSku[] = [],
  issueType?: ReviewIssueType,
) {
  const showAgain = (item: PickingItem) =>
    isOfSku(item, skuId) && item.state !== REMOVED ? toPickAgain(item, getItemQty(item.itemData)) : item;
  return {
    itemListData:
      issueType === ReviewIssueType.REMOVE_ITEM ? undoRemoval(skuId, items) : items.map(showAgain),
    reviewItemsData: reviews.map((review) =>
      review.skuId === skuId ? { ...review, reviewState: ReviewState.REVERTED } : review,
    ),
  };
}

/** Whether lines are still hidden by a report that was taken back, and not by one of those that stand. */
function isStillHidden(
  items: readonly PickingItem[],
  { skuId, issueType }: ReviewSku,
  standing: readonly ReviewSku[],
) {
  if (standing.some((review) => review.skuId === skuId)) return false;
  const isHidden =
    issueType === ReviewIssueType.REMOVE_ITEM
      ? isTakenOut
      : ({ state, itemData }: PickingItem) => state !== REMOVED && itemData.display === ItemDisplay.NONE;
  return items.some((item) => isOfSku(item, skuId) && isHidden(item));
}

/** Catches up on replacements that the server has stored, though its answer never came. */
function applyReplacements(items: PickingItem[], reviews: readonly ReviewSku[]) {
  const isReverted = ({ reviewState }: ReviewSku) => reviewState === ReviewState.REVERTED;
  const standing = reviews.filter((review) => !isReverted(review));
  return reviews
    .filter(isReverted)
    .reduce(
      (list, review) =>
        isStillHidden(list, review, standing)
          ? onUndoItemV2(review.skuId, list, [], review.issueType).itemListData
          : list,
      items,
    );
}

/** Brings the manager's decisions into an order's items. */
function updateItemsWithReviewsV2(
  items: PickingItem[],
  review: OrderReviewStatus | null | undefined,
): PickingItem[] {
  if (!review?.skus?.length) return items;
  return filterOnReviewState(review.skus.reduce(applyVerdict, applyReplacements(items, review.skus)), review);
}

/** Hides a SKU whose barcode was reported. */
const getBarcodeRemoveItemList = (items: readonly PickingItem[], skuId: string) =>
  items.map((item) => (isOfSku(item, skuId) ? withItemData(item, { display: ItemDisplay.NONE }) : item));

/** Takes over what was gathered about a line while it was scanned. */
function withScannedData(item: PickingItem, scanned: PickingItem): PickingItem {
  const { pickedBatches, availableQuantity, activeQuantity, orgQuantity } = scanned.itemData;
  const { nudgeCount, shouldProcessBatches, itemLocation } = scanned.itemData;
  return {
    ...withItemData(item, {
      pickedBatches,
      availableQuantity,
      activeQuantity,
      orgQuantity,
      ...(isFEFOBatchNudgeEnabled(item.itemData) && { nudgeCount, shouldProcessBatches, itemLocation }),
    }),
    supplierSerialNumber: scanned.supplierSerialNumber,
    pickedBatches: scanned.pickedBatches,
  };
}

/** The order's items with one line confirmed. */
const confirmItemUpdate = (
  job: Pick<OngoingPickingJob, 'items'> | null | undefined,
  itemId: string,
  scanned?: PickingItem,
): PickingItem[] =>
  (job?.items ?? []).map((item) => {
    if (item.itemId !== itemId) return item;
    const line = scanned ? withScannedData(item, scanned) : item;
    return { ...line, itemProccessed: true, state: CONFIRMED };
  });

/**
 * Turns reports and a manager's decisions into changes of an order's items. Lines are hidden, never deleted.
 * No function changes the records that it is given.
 */
export const ItemReviewsHelper = {
  formatRemoveItemPayload,
  onRemoveItemBarcodeItemV2,
  updateItemsWithReviewsV2,
  filterOnReviewState,
  onUndoItemV2,
  getBarcodeRemoveItemList,
  confirmItemUpdate,
  removeItem,
  updateItem,
  confirmPickItem,
  preserveOriginalQty,
  sortItemListDataWithExpiryDatesDscOrder,
  revertSortingItemList,
};
