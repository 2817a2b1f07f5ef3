import { withoutNulls } from '@/core/utils/received';
import { sumOver } from '@/core/utils/sumOver';
import { ActiveOrderItemState, type PickingItem } from '@/orders/types';
import { undoFnVItemScan } from './batchRules';
import { getItemQty, withItemData } from './pickingItemRules';

/** A count that was cut off, by a restart say, begins again. So its units are taken off their batches. */
const withoutUnfinishedCount = (item: PickingItem): PickingItem =>
  item.state === ActiveOrderItemState.INIT && item.itemData.shouldProcessBatches
    ? { ...item, itemData: { ...undoFnVItemScan(item.itemData), nudgeCount: item.itemData.nudgeCount } }
    : item;

/**
 * An older version of the app noted how many units removals took from a line, but not with which combos they
 * went: they count as taken from the first ones.
 */
function withBrokenCombos(item: PickingItem): PickingItem {
  const { orgQuantity, activeQuantity = 0, brokenCombos, combos = [] } = withoutNulls(item.itemData);
  if (!orgQuantity || brokenCombos) return item;
  const isRemoved = item.state === ActiveOrderItemState.REMOVED;
  const unitsLeft = isRemoved ? 0 : getItemQty(item.itemData);
  const isReduced = !isRemoved && activeQuantity < orgQuantity;
  // Of a removal that broke several combos, that version noted only what went with the last one.
  const before = sumOver(combos.slice(0, -1), ({ comboQty, qty }) => comboQty * qty);
  const removed = before + activeQuantity === orgQuantity ? orgQuantity : activeQuantity;
  let missing = isReduced ? orgQuantity - unitsLeft : isRemoved ? removed : 0;
  const taken = combos.map(({ comboSkuId, comboQty, qty }): [string, number] => {
    const units = Math.min(missing, comboQty * qty);
    missing -= units;
    return [comboSkuId, units];
  });
  return withItemData(item, {
    orgQuantity: isRemoved ? removed : unitsLeft + sumOver(taken, ([, units]) => units),
    brokenCombos: Object.fromEntries(taken),
  });
}

/** A line as it was saved on the device, ready to go on with. */
export const resumeItem = (item: PickingItem) => withBrokenCombos(withoutUnfinishedCount(item));
