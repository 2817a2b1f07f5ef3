import dayjs from '@/core/utils/dayjs';
import { sumOver } from '@/core/utils/sumOver';
import { ActiveOrderItemState, type ItemCombo, ItemDisplay, type PickingItem } from '@/orders/types';
import { getItemQty, withItemData } from './pickingItemRules';
import { withoutPickedUnits } from './undoRules';

// Takes items out of an order, and puts them back. An item that lies at two places has a line for each.
//
// The customer gets a combo as a whole or not at all. So when one item of a combo is taken out, the combo is
// broken: the units of its other items leave the order, too. Example: three jams are ordered, two of them in
// a combo with a tea. Without the tea, one jam is left to pick. When the tea is put back, so are two jams.
//
// What a line counts once a broken combo has taken a part of it, such as the jam without the tea:
//   orgQuantity        3    its own units
//   brokenCombos       2    those that left with broken combos, by combo
//   availableQuantity  1    those to pick
//   activeQuantity     2    those that the picker has to put back on the shelf
//
// `activeQuantity` has this meaning only in the lines that a removal returns as `itemsTobeRemoving`.

const { INIT, CONFIRMED, REMOVED } = ActiveOrderItemState;

export const isOfSku = (line: PickingItem, skuId: string) => line.itemData.itemIdORG === skuId;

/** Notes the line's own units before a removal takes the first of them, and its place in the list. */
export function preserveOriginalQty(line: PickingItem, index: number): PickingItem {
  if (line.itemData.brokenCombos) return { ...line, index };
  const units = getItemQty(line.itemData);
  return {
    ...withItemData(line, { activeQuantity: units, orgQuantity: units, brokenCombos: {} }),
    index,
  };
}

/** The line's own units without those that left with broken combos. */
const getUnitsLeft = ({ itemData: { orgQuantity, brokenCombos } }: PickingItem) =>
  (orgQuantity ?? 0) - sumOver(Object.values(brokenCombos ?? {}), (units) => units);

// A line has left the order for one of two reasons:

/** Its item was taken out. */
export const isTakenOut = (line: PickingItem) => line.state === REMOVED && getUnitsLeft(line) > 0;

/** Broken combos have left nothing of it. */
const isUsedUp = (line: PickingItem) => line.state === REMOVED && getUnitsLeft(line) <= 0;

/**
 * Hides a line that leaves the order, and forgets what was noted when its units were picked. Once the manager
 * has approved the removal, the line is done.
 */
export const removeItem = (line: PickingItem, isApproved = false): PickingItem => ({
  ...withItemData(withoutPickedUnits(line), {
    display: ItemDisplay.NONE,
    activeQuantity: getItemQty(line.itemData),
    availableQuantity: line.itemData.orgQuantity,
  }),
  state: REMOVED,
  ...(isApproved && { itemProccessed: true, hasapprovedByManager: true }),
});

export const updateItem = (
  line: PickingItem,
  display: ItemDisplay | null | undefined,
  activeQuantity: number,
  availableQuantity: number,
  itemProccessed = line.itemProccessed,
  state = line.state,
): PickingItem => ({
  ...withItemData(line, { display, activeQuantity, availableQuantity }),
  itemProccessed,
  state,
});

/** Shows a line again, with this many units to pick and none of them picked. */
export const toPickAgain = (line: PickingItem, units: number): PickingItem => ({
  ...updateItem(withoutPickedUnits(line), ItemDisplay.BLOCK, units, units, false, INIT),
  hasapprovedByManager: false,
});

const getExpiryTime = ({ itemData }: PickingItem) =>
  itemData.expiryDate ? dayjs(itemData.expiryDate).valueOf() || 0 : 0;

/** Latest expiry first; lines without a date come last. */
export const sortItemListDataWithExpiryDatesDscOrder = (lines: readonly PickingItem[]) =>
  [...lines].sort((a, b) => getExpiryTime(b) - getExpiryTime(a));

export const revertSortingItemList = (lines: readonly PickingItem[]) =>
  [...lines].sort((a, b) => a.index - b.index);

/** The ids of all combos that break when these lines are taken out. */
const createRemovedComboIdMap = (lines: readonly PickingItem[]) =>
  new Set(lines.flatMap(({ itemData }) => (itemData.combos ?? []).map(({ comboSkuId }) => comboSkuId)));

const getItemOrgIdPlusComboId = (line: PickingItem, comboSkuId: string) =>
  `${line.itemData.itemIdORG}-${comboSkuId}`;

/** By SKU and combo, how many units of the SKU the combo still holds. The lines of a SKU share them. */
const createComboQtyLeftMap = (lines: readonly PickingItem[]) =>
  new Map(
    lines.flatMap((line) =>
      (line.itemData.combos ?? []).map(({ comboSkuId, comboQty, qty }) => {
        const ofSku = lines.filter(({ itemData }) => itemData.itemIdORG === line.itemData.itemIdORG);
        const gone = sumOver(ofSku, ({ itemData }) => itemData.brokenCombos?.[comboSkuId]);
        return [getItemOrgIdPlusComboId(line, comboSkuId), comboQty * qty - gone];
      }),
    ),
  );

/** Counts anew what to pick of a line that has just lost units with a combo. `before` still has them. */
function countUnitsAnew(line: PickingItem, before: PickingItem): PickingItem {
  const units = getUnitsLeft(line);
  if (units === 0) return removeItem(line);
  // Nobody knows which serial numbers went back to the shelf, so the units that stay are scanned anew.
  const isScannedAnew = line.state === CONFIRMED && line.pickedBatches.length > 0;
  return withItemData(isScannedAnew ? toPickAgain(line, units) : line, {
    activeQuantity: getUnitsLeft(before) - units,
    availableQuantity: units,
  });
}

/**
 * Takes the units of broken combos from the lines that `canGive` allows, those that expire last first. What
 * left with such a combo before isn't taken again.
 */
function breakCombos(
  lines: PickingItem[],
  broken: ReadonlySet<string>,
  canGive: (line: PickingItem) => boolean,
) {
  if (broken.size === 0) return lines;
  const comboQtyLeft = createComboQtyLeftMap(lines);

  /** Notes what the line gives up with one combo. */
  function giveUnits(line: PickingItem, { comboSkuId }: ItemCombo) {
    const combo = getItemOrgIdPlusComboId(line, comboSkuId);
    const qtyLeft = comboQtyLeft.get(combo) ?? 0;
    const units = Math.min(qtyLeft, getUnitsLeft(line));
    if (units <= 0) return line;
    comboQtyLeft.set(combo, qtyLeft - units);
    const { brokenCombos } = line.itemData;
    const gone = (brokenCombos?.[comboSkuId] ?? 0) + units;
    return withItemData(line, { brokenCombos: { ...brokenCombos, [comboSkuId]: gone } });
  }

  const reduced = sortItemListDataWithExpiryDatesDscOrder(lines).map((line) => {
    if (!canGive(line)) return line;
    const combos = (line.itemData.combos ?? []).filter(({ comboSkuId }) => broken.has(comboSkuId));
    const rest = combos.reduce(giveUnits, line);
    return rest === line ? line : countUnitsAnew(rest, line);
  });
  return revertSortingItemList(reduced);
}

const getChangedLines = (lines: readonly PickingItem[], before: readonly PickingItem[]) =>
  lines.filter((line) => line !== before[line.index]);

/**
 * Once a SKU is out for good, nobody decides any more on the lines that its combos have used up: they are
 * done. That may come late: a line that the picker brings back into the order can turn out to be used up.
 */
function settleUsedUpLines(lines: readonly PickingItem[], skuId: string) {
  const broken = createRemovedComboIdMap(
    lines.filter((line) => isOfSku(line, skuId) && line.state === REMOVED),
  );
  const isSettled = (line: PickingItem) =>
    isUsedUp(line) &&
    !line.itemProccessed &&
    (line.itemData.combos ?? []).some(({ comboSkuId }) => broken.has(comboSkuId));
  return lines.map((line) => (isSettled(line) ? removeItem(line, true) : line));
}

/**
 * Takes a SKU out of the order: when the picker has reported it, and again with the manager's decision.
 * `itemsTobeRemoving` are the lines that lose units, picked or not: the picker is told to put these back.
 */
export function onRemoveItemBarcodeItemV2(skuId: string, items: readonly PickingItem[], isApproved = false) {
  // The picker's request takes whatever is still in the order, also what he has picked. The approval takes
  // only lines that aren't done by then. A line that was picked after all is done, so it stays.
  const canLeave = (line: PickingItem) => (isApproved ? !line.itemProccessed : line.state !== REMOVED);
  const isTaken = (line: PickingItem) => isOfSku(line, skuId) && canLeave(line);

  const lines = items.map(preserveOriginalQty);
  const withoutSku = lines.map((line) => (isTaken(line) ? removeItem(line, isApproved) : line));
  const reduced = breakCombos(
    withoutSku,
    createRemovedComboIdMap(lines.filter(isTaken)),
    (line) => line.state !== REMOVED && canLeave(line),
  );
  return {
    itemsSorted: isApproved ? settleUsedUpLines(reduced, skuId) : reduced,
    itemsTobeRemoving: [
      ...getChangedLines(withoutSku, lines),
      ...sortItemListDataWithExpiryDatesDscOrder(getChangedLines(reduced, withoutSku)),
    ],
  };
}

/**
 * Puts a SKU back into the order, and with it what its combos took from other lines. Combos of which another
 * item was taken out stay broken.
 */
export function undoRemoval(skuId: string, items: readonly PickingItem[]) {
  const isPutBack = (line: PickingItem) => isOfSku(line, skuId);
  const lines = items.map(preserveOriginalQty);
  const stillBroken = createRemovedComboIdMap(lines.filter((line) => !isPutBack(line) && isTakenOut(line)));
  const mended = createRemovedComboIdMap(lines.filter(isPutBack));
  for (const comboSkuId of stillBroken) mended.delete(comboSkuId);

  const restored = lines.map((line) => {
    const losses = Object.entries(line.itemData.brokenCombos ?? {});
    const whole = withItemData(line, {
      brokenCombos: Object.fromEntries(losses.filter(([comboSkuId]) => !mended.has(comboSkuId))),
    });
    const units = getUnitsLeft(whole);
    const getsUnits = units > getUnitsLeft(line) && !isTakenOut(line);
    const isOpened = isPutBack(line) ? units > 0 : getsUnits;
    return isOpened ? toPickAgain(whole, units) : whole;
  });
  // While the SKU was out, no broken combo took units from it. Those that are still broken take theirs now.
  return breakCombos(restored, stillBroken, isPutBack);
}
