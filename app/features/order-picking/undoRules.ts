import { withoutNulls } from '@/core/utils/received';
import {
  ActiveOrderItemState,
  ItemDisplay,
  ItemType,
  type PickedBatch,
  type PickerOrderItem,
  type PickingItem,
} from '@/features/picking-home/types';
import { undoFnVItemScan } from './batchRules';
import { isFEFOBatchNudgeEnabled } from './labelRules';
import { withItemData } from './pickingItemRules';
import type { ScannedSku } from './types';

const { INIT, REMOVED } = ActiveOrderItemState;

const isComboItem = ({ itemData }: PickingItem) =>
  itemData.itemType === ItemType.COMBO || itemData.itemType === ItemType.BOTH;

const combosOf = (item: PickingItem) => (isComboItem(item) ? (item.itemData.combos ?? []) : []);

const reopen = (item: PickingItem, itemData: Partial<PickerOrderItem> = {}): PickingItem => ({
  ...withItemData(item, itemData),
  state: INIT,
  itemProccessed: false,
});

function withQuantitiesToReturnTo(item: PickingItem) {
  const { quantity, activeQuantity, orgQuantity } = item.itemData;
  if (activeQuantity && orgQuantity) return item;
  return withItemData(item, {
    activeQuantity: activeQuantity || quantity,
    orgQuantity: orgQuantity || quantity,
  });
}

/** The combo offers that one item can have touched: its own, and those of the items it shares one with. */
function findTouchedCombos(undone: PickingItem, items: readonly PickingItem[]) {
  const touched = new Set(combosOf(undone).map(({ comboSkuId }) => comboSkuId));
  for (const item of items) {
    const combos = combosOf(item).map(({ comboSkuId }) => comboSkuId);
    if (combos.some((id) => touched.has(id))) for (const id of combos) touched.add(id);
  }
  return touched;
}

/** The line without what was noted about its units when they were picked. */
export function withoutPickedUnits(item: PickingItem): PickingItem {
  // The invoice lists the equipment ids that lie in the item's data: none of a unit that was put back.
  const { pickedBatches: _putBack, ...itemData } = item.itemData;
  return {
    ...item,
    itemData: isFEFOBatchNudgeEnabled(itemData) ? undoFnVItemScan(itemData) : itemData,
    pickedBatches: [],
    supplierSerialNumber: '',
  };
}

function undo(item: PickingItem): PickingItem {
  const line = withoutPickedUnits(item);
  if (!isComboItem(line)) return reopen(line);
  const quantity = line.itemData.orgQuantity || line.itemData.quantity;
  return reopen(line, item.state === REMOVED ? { quantity, activeQuantity: quantity } : { quantity });
}

/** A report has hidden the line or taken some of its units. Only its review can give them back. */
function isChangedByReport({ itemData }: PickingItem) {
  const { display, availableQuantity, orgQuantity = 0 } = withoutNulls(itemData);
  return display === ItemDisplay.NONE || (availableQuantity !== undefined && availableQuantity < orgQuantity);
}

/** Gives a combo item back what the handling of the undone one took from it. */
function restoreSibling(item: PickingItem, touchedCombos: ReadonlySet<string>): PickingItem {
  if (isChangedByReport(item)) return item;
  const combos = combosOf(item);
  if (item.state === REMOVED) {
    const isTouched = combos.some(({ comboSkuId }) => touchedCombos.has(comboSkuId));
    return isTouched ? reopen(item, { activeQuantity: item.itemData.quantity }) : item;
  }
  let restored = item;
  for (const touched of touchedCombos) {
    for (const { comboSkuId, comboQty, qty } of combos) {
      if (comboSkuId !== touched) continue;
      const { quantity, orgQuantity = 0, activeQuantity } = withoutNulls(restored.itemData);
      if (orgQuantity !== quantity) restored = reopen(restored);
      const withCombo = quantity + comboQty * qty;
      const active = withCombo <= orgQuantity ? withCombo : activeQuantity;
      restored = withItemData(restored, { activeQuantity: active, quantity: active || quantity });
    }
  }
  return restored;
}

/** The order's items with a picked or removed one open again. */
export function undoScanHandler(undone: Pick<PickingItem, 'itemId'>, items: readonly PickingItem[]) {
  const lines = items.map(withQuantitiesToReturnTo);
  const target = lines.find(({ itemId }) => itemId === undone.itemId);
  if (!target) return lines;
  const touchedCombos = findTouchedCombos(target, lines);
  return lines.map((line) => (line === target ? undo(line) : restoreSibling(line, touchedCombos)));
}

/** The units that were not taken yet, neither for a line of the order nor in the count under way. */
export function isBarcodeIsnScannedAlready<Sku extends ScannedSku>(
  items: readonly Pick<PickingItem, 'pickedBatches'>[],
  skus: readonly Sku[],
  countedBatches: readonly PickedBatch[] = [],
) {
  const batches = [...countedBatches, ...items.flatMap(({ pickedBatches }) => pickedBatches ?? [])];
  const taken = new Set(batches.map(({ isn }) => isn));
  return skus.filter(({ isnToItemMapping }) => !taken.has(isnToItemMapping?.isn ?? 'NA'));
}
