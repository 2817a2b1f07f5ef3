import {
  ActiveOrderItemState,
  ItemDisplay,
  ItemType,
  type PickedBatch,
  type PickingItem,
} from '@/orders/types';
import { undoFnVItemScan } from './batchRules';
import { isFEFOBatchNudgeEnabled } from './labelRules';
import type { ScannedSku } from './types';

const { INIT, REMOVED } = ActiveOrderItemState;

const isComboItem = ({ itemData }: PickingItem) =>
  itemData.itemType === ItemType.COMBO || itemData.itemType === ItemType.BOTH;

const combosOf = (item: PickingItem) => (isComboItem(item) ? (item.itemData.combos ?? []) : []);

const reopen = (item: PickingItem): PickingItem => ({
  ...item,
  itemData: { ...item.itemData, display: ItemDisplay.BLOCK },
  state: INIT,
  itemProccessed: false,
});

/** The ids of a line's combos. Every line that shares one of the ids found so far adds those of its own. */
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
  // The invoice takes the equipment ids from the item's data, so those of units that were put back must go.
  const { pickedBatches: _putBack, ...itemData } = item.itemData;
  return {
    ...item,
    itemData: isFEFOBatchNudgeEnabled(itemData) ? undoFnVItemScan(itemData) : itemData,
    pickedBatches: [],
    supplierSerialNumber: '',
  };
}

/**
 * Opens a picked or removed line again, and with it the removed lines of its combos. Lines that a report has
 * removed stay so until the report is taken back.
 */
export function undoScanHandler(undone: Pick<PickingItem, 'itemId'>, items: readonly PickingItem[]) {
  const target = items.find(({ itemId }) => itemId === undone.itemId);
  if (!target) return [...items];
  const touchedCombos = findTouchedCombos(target, items);
  const isTouched = (item: PickingItem) =>
    item.state === REMOVED &&
    item.itemData.display !== ItemDisplay.NONE &&
    combosOf(item).some(({ comboSkuId }) => touchedCombos.has(comboSkuId));
  return items.map((item) => {
    if (item === target) return reopen(withoutPickedUnits(item));
    return isTouched(item) ? reopen(item) : item;
  });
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
