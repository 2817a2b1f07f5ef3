import { randomUUID } from 'expo-crypto';
import { ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import dayjs from '@/core/utils/dayjs';
import { withoutNulls } from '@/core/utils/received';
import { sumOver } from '@/core/utils/sumOver';
import {
  ActiveOrderItemState,
  ItemDisplay,
  type OngoingPickingJob,
  type OrderReviewStatus,
  type PickerOrderItem,
  type PickingItem,
} from '@/features/picking-home/types';
import type { ReviewSku } from '@/features/reviews/types';
import { isFEFOBatchNudgeEnabled } from './labelRules';
import { withItemData } from './pickingItemRules';
import type { ReportItemPayload } from './types';
import { withoutPickedUnits } from './undoRules';

const { INIT, CONFIRMED, REMOVED } = ActiveOrderItemState;

const isOfSku = (item: PickingItem, skuId: string) => item.itemData.itemIdORG === skuId;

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
  skuId: line.itemIdORG || line.itemId,
  primaryLocation: withoutNulls({ locationId: line.locationId, locationQrCode: line.locationQRCode }),
});

/** Notes the quantity to return to, unless an earlier change has. */
const preserveOriginalQty = (item: PickingItem) => {
  const { activeQuantity, orgQuantity, availableQuantity } = item.itemData;
  return withItemData(item, {
    activeQuantity: activeQuantity || availableQuantity,
    orgQuantity: orgQuantity || availableQuantity,
  });
};

function removeItem(item: PickingItem, isApproved = false): PickingItem {
  const { availableQuantity, orgQuantity = 0 } = withoutNulls(item.itemData);
  return {
    ...withItemData(item, {
      display: ItemDisplay.NONE,
      activeQuantity: availableQuantity,
      availableQuantity: orgQuantity,
    }),
    state: REMOVED,
    ...(isApproved && { itemProccessed: true, hasapprovedByManager: true }),
  };
}

function updateItem(
  item: PickingItem,
  display?: ItemDisplay,
  activeQuantity = item.itemData.availableQuantity,
  availableQuantity = item.itemData.orgQuantity ?? 0,
  itemProccessed = item.itemProccessed,
  state = item.state,
): PickingItem {
  return { ...withItemData(item, { display, activeQuantity, availableQuantity }), itemProccessed, state };
}

/** A manager confirmed that the item was picked, though its barcode does not scan. */
const confirmPickItem = (item: PickingItem): PickingItem => ({
  ...withItemData(item, { display: undefined }),
  itemProccessed: true,
  state: CONFIRMED,
  hasapprovedByManager: true,
});

const getExpiryTime = ({ itemData }: PickingItem) =>
  itemData.expiryDate ? dayjs(itemData.expiryDate).valueOf() || 0 : 0;

/** Latest expiry first; lines without a date come last. */
const sortItemListDataWithExpiryDatesDscOrder = (items: readonly PickingItem[]) =>
  [...items].sort((a, b) => getExpiryTime(b) - getExpiryTime(a));

const revertSortingItemList = (items: readonly PickingItem[]) => [...items].sort((a, b) => a.index - b.index);

const getItemOrgIdPlusComboId = (item: PickingItem, comboSkuId: string) =>
  `${item.itemData.itemIdORG}-${comboSkuId}`;

/** How many units of each SKU belong to each of its combos. */
const createComboQtyLeftMap = (items: readonly PickingItem[]) =>
  new Map(
    items.flatMap((item) =>
      (item.itemData.combos ?? []).map(({ comboSkuId, comboQty, qty }) => [
        getItemOrgIdPlusComboId(item, comboSkuId),
        { comboSkuId, qtyLeft: comboQty * qty },
      ]),
    ),
  );

const createRemovedComboIdMap = (removedItems: readonly PickingItem[]) =>
  new Set(removedItems.flatMap(({ itemData }) => (itemData.combos ?? []).map((combo) => combo.comboSkuId)));

const pick = (items: readonly PickingItem[], positions: readonly number[]) =>
  positions.flatMap((position) => items[position] ?? []);

/**
 * Takes a SKU out of the order, on the picker's request or by the manager's decision. What it leaves of a broken
 * combo goes with it: units of the other SKUs, those that expire last first.
 */
function onRemoveItemBarcodeItemV2(
  skuId: string,
  items: readonly PickingItem[],
  isApproved = false,
  reviewState?: ReviewState,
) {
  const isEligible = (item: PickingItem) => (isApproved ? !item.itemProccessed : item.state !== REMOVED);
  const lines = items.map((item, index) => ({ ...preserveOriginalQty(item), index }));
  const removedLines = lines.filter((line) => isOfSku(line, skuId) && isEligible(line));
  const removedCombos = createRemovedComboIdMap(removedLines);
  const changedPositions = removedLines.map(({ index }) => index);
  const withoutSku = lines.map((line) => (removedLines.includes(line) ? removeItem(line, isApproved) : line));

  /** Passes the lines of other SKUs on, once for each combo that they shared with the removed one. */
  const settleSiblings = (
    list: readonly PickingItem[],
    settle: (line: PickingItem, comboSkuId: string) => PickingItem,
  ) =>
    list.map((line) =>
      isOfSku(line, skuId) || !isEligible(line)
        ? line
        : (line.itemData.combos ?? [])
            .filter(({ comboSkuId }) => removedCombos.has(comboSkuId))
            .reduce((settled, { comboSkuId }) => settle(settled, comboSkuId), line),
    );

  // The picker's request already reduced the siblings; the decision on it only settles those removed then.
  const isReducedAlready = isApproved && items.some((item) => typeof item.itemData.orgQuantity === 'number');
  if (isReducedAlready) {
    const settled =
      reviewState === ReviewState.APPROVED
        ? settleSiblings(withoutSku, (line) => (line.state === REMOVED ? removeItem(line, true) : line))
        : withoutSku;
    return { itemsSorted: settled, itemsTobeRemoving: pick(settled, changedPositions) };
  }

  const comboQtyLeft = createComboQtyLeftMap(items);
  const reduced = settleSiblings(sortItemListDataWithExpiryDatesDscOrder(withoutSku), (line, comboSkuId) => {
    const combo = comboQtyLeft.get(getItemOrgIdPlusComboId(line, comboSkuId));
    if (!combo || combo.qtyLeft <= 0) return line;
    const { availableQuantity = 0, orgQuantity = 0 } = withoutNulls(line.itemData);
    const remaining = Math.max(availableQuantity - combo.qtyLeft, 0);
    combo.qtyLeft = Math.max(combo.qtyLeft - availableQuantity, 0);
    if (remaining > 0 && remaining >= orgQuantity) return line;
    changedPositions.push(line.index);
    return remaining === 0
      ? removeItem(line, isApproved)
      : updateItem(line, undefined, availableQuantity - remaining, remaining);
  });
  const itemsSorted = revertSortingItemList(reduced);
  return { itemsSorted, itemsTobeRemoving: pick(itemsSorted, changedPositions) };
}

/** Hides the items whose barcode a manager still looks into, or has refused to let pass. */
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
  const isApproved = reviewState === ReviewState.APPROVED;
  const isDecided = isApproved || reviewState === ReviewState.REJECTED;
  if (!isDecided || !items.some((item) => isOfSku(item, skuId))) return items;
  if (issueType === ReviewIssueType.REMOVE_ITEM) {
    return onRemoveItemBarcodeItemV2(skuId, items, isApproved, reviewState).itemsSorted;
  }
  if (issueType !== ReviewIssueType.BARCODE_ISSUE || !isApproved) return items;
  return items.map((item) => (isOfSku(item, skuId) && item.state === INIT ? confirmPickItem(item) : item));
}

/** Shows a line again, with this many units to pick and none of them picked. */
const toPickAgain = (item: PickingItem, units: number | undefined) =>
  updateItem(withoutPickedUnits(item), undefined, units, units, false, INIT);

/** Puts a SKU back into the order after its replacement was asked for, with what was taken of its combos. */
function onUndoItemV2(
  skuId = '',
  items: readonly PickingItem[] = [],
  reviews: readonly ReviewSku[] = [],
  issueType?: ReviewIssueType,
) {
  const isRemoval = issueType === ReviewIssueType.REMOVE_ITEM;
  const revivedCombos = createRemovedComboIdMap(items.filter((item) => isOfSku(item, skuId)));

  const restore = (item: PickingItem): PickingItem => {
    const { availableQuantity, orgQuantity, combos = [] } = withoutNulls(item.itemData);
    if (isOfSku(item, skuId)) {
      if (isRemoval) return toPickAgain(item, orgQuantity);
      return issueType === ReviewIssueType.BARCODE_ISSUE && item.state !== REMOVED
        ? toPickAgain(item, availableQuantity)
        : item;
    }
    if (!isRemoval || !combos.some(({ comboSkuId }) => revivedCombos.has(comboSkuId))) return item;
    const isPickedShort = item.state === CONFIRMED && (availableQuantity ?? 0) < (orgQuantity ?? 0);
    return item.state === REMOVED || isPickedShort
      ? toPickAgain(item, orgQuantity)
      : updateItem(item, undefined, orgQuantity, orgQuantity);
  };

  return {
    itemListData: items.map((item, index) => ({ ...restore(item), index })),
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
  const hidden = items.filter((item) => isOfSku(item, skuId) && item.itemData.display === ItemDisplay.NONE);
  if (issueType !== ReviewIssueType.REMOVE_ITEM) return hidden.some(({ state }) => state !== REMOVED);

  const removed = hidden.filter(({ state }) => state === REMOVED);
  if (removed.length === 0) return false;
  // The removal of another SKU takes no more than the units of the combos that it breaks.
  const removals = standing.filter((review) => review.issueType === ReviewIssueType.REMOVE_ITEM);
  const brokenCombos = createRemovedComboIdMap(
    items.filter((item) => removals.some((review) => isOfSku(item, review.skuId))),
  );
  const takenByOthers = sumOver([...createComboQtyLeftMap(removed).values()], ({ comboSkuId, qtyLeft }) =>
    brokenCombos.has(comboSkuId) ? qtyLeft : 0,
  );
  return (
    takenByOthers === 0 || sumOver(removed, ({ itemData }) => itemData.availableQuantity) > takenByOthers
  );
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
  items.map((item) => {
    const { quantity, activeQuantity, orgQuantity, display } = item.itemData;
    return withItemData(item, {
      display: isOfSku(item, skuId) ? ItemDisplay.NONE : display,
      activeQuantity: activeQuantity || quantity,
      orgQuantity: orgQuantity || quantity,
    });
  });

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
 * Every function returns new records and leaves those it was given alone.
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
