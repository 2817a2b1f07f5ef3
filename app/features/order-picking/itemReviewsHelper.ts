import { randomUUID } from 'expo-crypto';
import { ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import dayjs from '@/core/utils/dayjs';
import { withoutNulls } from '@/core/utils/received';
import { sumOver } from '@/core/utils/sumOver';
import type { ReviewSku } from '@/features/reviews/types';
import { getServerItemId } from '@/orders/jobs/orderItemRules';
import {
  ActiveOrderItemState,
  type ItemCombo,
  ItemDisplay,
  type OngoingPickingJob,
  type OrderReviewStatus,
  type PickerOrderItem,
  type PickingItem,
} from '@/orders/types';
import { isFEFOBatchNudgeEnabled } from './labelRules';
import { getItemQty, withItemData } from './pickingItemRules';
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
  skuId: getServerItemId(line),
  primaryLocation: withoutNulls({ locationId: line.locationId, locationQrCode: line.locationQRCode }),
});

/** Notes the line's own units before a removal takes the first of them, and its place in the list. */
function preserveOriginalQty(item: PickingItem, index: number): PickingItem {
  if (item.itemData.brokenCombos) return { ...item, index };
  const units = getItemQty(item.itemData);
  return {
    ...withItemData(item, { activeQuantity: units, orgQuantity: units, brokenCombos: {} }),
    index,
  };
}

/** The line's own units without those that went with broken combos. */
const getUnitsLeft = ({ itemData: { orgQuantity, brokenCombos } }: PickingItem) =>
  (orgQuantity ?? 0) - sumOver(Object.values(brokenCombos ?? {}), (units) => units);

/** Whether the line was taken out for its own sake, and not because broken combos left nothing of it. */
const isRemovedItself = (item: PickingItem) => item.state === REMOVED && getUnitsLeft(item) > 0;

/** The line's units go back to the shelf, and with them what was noted when they were picked. */
const removeItem = (item: PickingItem, isApproved = false): PickingItem => ({
  ...withItemData(withoutPickedUnits(item), {
    display: ItemDisplay.NONE,
    activeQuantity: getItemQty(item.itemData),
    availableQuantity: item.itemData.orgQuantity,
  }),
  state: REMOVED,
  ...(isApproved && { itemProccessed: true, hasapprovedByManager: true }),
});

const updateItem = (
  item: PickingItem,
  display: ItemDisplay | null | undefined,
  activeQuantity: number,
  availableQuantity: number,
  itemProccessed = item.itemProccessed,
  state = item.state,
): PickingItem => ({
  ...withItemData(item, { display, activeQuantity, availableQuantity }),
  itemProccessed,
  state,
});

/** A manager confirmed that the item was picked, though its barcode does not scan: all of it, whatever was counted. */
const confirmPickItem = (item: PickingItem): PickingItem => ({
  ...withItemData(withoutPickedUnits(item), { display: undefined }),
  itemProccessed: true,
  state: CONFIRMED,
  hasapprovedByManager: true,
});

/** Ends a barcode report that was approved. A line that was opened since is picked like any other. */
function settleBarcode(item: PickingItem): PickingItem {
  if (item.state === CONFIRMED) return withItemData(item, { display: undefined });
  return item.state === INIT && item.itemData.display !== ItemDisplay.BLOCK ? confirmPickItem(item) : item;
}

/** Shows a line again, with this many units to pick and none of them picked. */
const toPickAgain = (item: PickingItem, units: number): PickingItem => ({
  ...updateItem(withoutPickedUnits(item), ItemDisplay.BLOCK, units, units, false, INIT),
  hasapprovedByManager: false,
});

const getExpiryTime = ({ itemData }: PickingItem) =>
  itemData.expiryDate ? dayjs(itemData.expiryDate).valueOf() || 0 : 0;

/** Latest expiry first; lines without a date come last. */
const sortItemListDataWithExpiryDatesDscOrder = (items: readonly PickingItem[]) =>
  [...items].sort((a, b) => getExpiryTime(b) - getExpiryTime(a));

const revertSortingItemList = (items: readonly PickingItem[]) => [...items].sort((a, b) => a.index - b.index);

const getItemOrgIdPlusComboId = (item: PickingItem, comboSkuId: string) =>
  `${item.itemData.itemIdORG}-${comboSkuId}`;

/** How many units of each SKU its combos still hold. */
const createComboQtyLeftMap = (items: readonly PickingItem[]) =>
  new Map(
    items.flatMap((item) =>
      (item.itemData.combos ?? []).map(({ comboSkuId, comboQty, qty }) => {
        const ofSku = items.filter(({ itemData }) => itemData.itemIdORG === item.itemData.itemIdORG);
        const taken = sumOver(ofSku, ({ itemData }) => itemData.brokenCombos?.[comboSkuId]);
        return [getItemOrgIdPlusComboId(item, comboSkuId), comboQty * qty - taken];
      }),
    ),
  );

const createRemovedComboIdMap = (removedItems: readonly PickingItem[]) =>
  new Set(removedItems.flatMap(({ itemData }) => (itemData.combos ?? []).map((combo) => combo.comboSkuId)));

/**
 * A combo is broken when one of its items is removed: the units of its other items then leave the order, too.
 * Takes them from the lines that `canGive` allows, those that expire last first.
 */
function breakCombos(
  items: PickingItem[],
  broken: ReadonlySet<string>,
  canGive: (item: PickingItem) => boolean,
) {
  if (broken.size === 0) return items;
  const comboQtyLeft = createComboQtyLeftMap(items);

  const giveUnits = (item: PickingItem, { comboSkuId }: ItemCombo) => {
    const key = getItemOrgIdPlusComboId(item, comboSkuId);
    const qtyLeft = comboQtyLeft.get(key) ?? 0;
    const units = Math.min(qtyLeft, getUnitsLeft(item));
    if (!broken.has(comboSkuId) || units <= 0) return item;
    comboQtyLeft.set(key, qtyLeft - units);
    const { brokenCombos } = item.itemData;
    const taken = (brokenCombos?.[comboSkuId] ?? 0) + units;
    return withItemData(item, { brokenCombos: { ...brokenCombos, [comboSkuId]: taken } });
  };

  const reduced = sortItemListDataWithExpiryDatesDscOrder(items).map((item) => {
    const rest = canGive(item) ? (item.itemData.combos ?? []).reduce(giveUnits, item) : item;
    if (rest === item) return item;
    const units = getUnitsLeft(rest);
    if (units === 0) return removeItem(rest);
    // Nobody knows which serial numbers went back to the shelf, so the units that stay are scanned anew.
    const isOpenAgain = item.state === CONFIRMED && item.pickedBatches.length > 0;
    const left = isOpenAgain ? toPickAgain(rest, units) : rest;
    return updateItem(left, left.itemData.display, getUnitsLeft(item) - units, units);
  });
  return revertSortingItemList(reduced);
}

const getChangedLines = (lines: readonly PickingItem[], before: readonly PickingItem[]) =>
  lines.filter((line) => line !== before[line.index]);

/**
 * Marks lines as done that lost all their units with the combos of a SKU whose removal was approved. A line
 * that is put back after the approval can still lose them, so all removed lines of the SKU count.
 */
function settleUsedUpLines(items: readonly PickingItem[], skuId: string) {
  const broken = createRemovedComboIdMap(
    items.filter((line) => isOfSku(line, skuId) && line.state === REMOVED),
  );
  const isUsedUp = (line: PickingItem) =>
    line.state === REMOVED &&
    !line.itemProccessed &&
    !isRemovedItself(line) &&
    (line.itemData.combos ?? []).some(({ comboSkuId }) => broken.has(comboSkuId));
  return items.map((line) => (isUsedUp(line) ? removeItem(line, true) : line));
}

/**
 * Takes a SKU out of the order, on the picker's request or by the manager's decision. The units of other
 * items in its combos go with it, unless the picker's request has taken them already.
 */
function onRemoveItemBarcodeItemV2(skuId: string, items: readonly PickingItem[], isApproved = false) {
  const isEligible = (item: PickingItem) => (isApproved ? !item.itemProccessed : item.state !== REMOVED);
  const lines = items.map(preserveOriginalQty);
  const removedLines = lines.filter((line) => isOfSku(line, skuId) && isEligible(line));
  const broken = createRemovedComboIdMap(removedLines);
  const withoutSku = lines.map((line) => (removedLines.includes(line) ? removeItem(line, isApproved) : line));
  const reduced = breakCombos(
    withoutSku,
    broken,
    (line) => !isOfSku(line, skuId) && line.state !== REMOVED && isEligible(line),
  );
  return {
    itemsSorted: isApproved ? settleUsedUpLines(reduced, skuId) : reduced,
    itemsTobeRemoving: [
      ...getChangedLines(withoutSku, lines),
      ...sortItemListDataWithExpiryDatesDscOrder(getChangedLines(reduced, withoutSku)),
    ],
  };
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
  const lines = items.filter((item) => isOfSku(item, skuId));
  const isApproved = reviewState === ReviewState.APPROVED;
  // A refused removal is applied as well: the picker then puts the item back from the list of his reports. If
  // the item was picked meanwhile, it stays, for that is what the manager wants.
  const isRefused = reviewState === ReviewState.REJECTED && lines.some(({ state }) => state === INIT);
  if (lines.length === 0 || !(isApproved || isRefused)) return items;
  if (issueType === ReviewIssueType.REMOVE_ITEM) {
    return onRemoveItemBarcodeItemV2(skuId, items, isApproved).itemsSorted;
  }
  if (issueType !== ReviewIssueType.BARCODE_ISSUE || !isApproved) return items;
  return items.map((item) => (isOfSku(item, skuId) ? settleBarcode(item) : item));
}

/**
 * Puts a removed SKU back into the order, and with it the units that its combos lost, except for combos that
 * another removed SKU still breaks.
 */
function undoRemoval(skuId: string, items: readonly PickingItem[]) {
  const lines = items.map(preserveOriginalQty);
  const isReplaced = (line: PickingItem) => isOfSku(line, skuId);
  const replacedCombos = createRemovedComboIdMap(lines.filter(isReplaced));
  const stillBroken = createRemovedComboIdMap(
    lines.filter((line) => !isReplaced(line) && isRemovedItself(line)),
  );
  const isBroken = ([comboSkuId]: [string, number]) =>
    !replacedCombos.has(comboSkuId) || stillBroken.has(comboSkuId);

  const restored = lines.map((line) => {
    const broken = Object.entries(line.itemData.brokenCombos ?? {}).filter(isBroken);
    const mended = withItemData(line, { brokenCombos: Object.fromEntries(broken) });
    const units = getUnitsLeft(mended);
    const getsUnits = isReplaced(line) ? units > 0 : units > getUnitsLeft(line) && !isRemovedItself(line);
    return getsUnits ? toPickAgain(mended, units) : mended;
  });
  // If the SKU was removed before another one, the other's removal has taken no units from it yet.
  return breakCombos(restored, stillBroken, isReplaced);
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
      ? isRemovedItself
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
