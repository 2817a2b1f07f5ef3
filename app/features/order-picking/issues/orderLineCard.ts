import type { ItemCardProps } from '@/components/reusable/ItemCard/ItemCard';
import type { PickerOrderItem } from '@/orders/types';
import { styles } from '../item-list/OrderPickingItemList.styles';
import { getDateBadge, getItemImage, getItemQty } from '../pickingItemRules';

/** The texts look as in the list of the order's items. */
export const CARD_TEXTS = { titleStyle: styles.title, variantCustomStyle: styles.variant };

/** An order line as an item card shows it, with the units to pick. */
export function orderLineCard(item: PickerOrderItem): ItemCardProps {
  return {
    title: item.name,
    imageUrl: getItemImage(item),
    variant: item.variant,
    ...CARD_TEXTS,
    mrp: String(item.storePrice ?? ''),
    qty: getItemQty(item),
    date: getDateBadge(item),
  };
}
