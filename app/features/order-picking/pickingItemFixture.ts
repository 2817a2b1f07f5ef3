import type { PickerOrderItem, PickingItem } from '@/orders/types';

/** A line of an order for tests, not picked yet. */
export function pickingItem(
  itemData: Partial<PickerOrderItem> = {},
  item: Partial<PickingItem> = {},
): PickingItem {
  const itemId = itemData.itemId ?? 'sku-1';
  return {
    index: 0,
    itemId,
    itemData: { itemId, itemIdORG: itemId.split('-')[0], quantity: 1, ...itemData },
    state: 'INIT',
    itemProccessed: false,
    externalPharmaOrder: false,
    pickedBatches: [],
    ...item,
  };
}
