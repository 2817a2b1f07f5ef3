import type { ItemCardProps } from '@/components/reusable/ItemCard/ItemCard';
import type { PickerOrderItem } from '@/features/picking-home/types';
import { getItemImage, renderExpOrPkgDate } from '../pickingItemRules';

/** An order line as an item card shows it, with the units to pick. */
export function orderLineCard(item: PickerOrderItem): ItemCardProps {
  const date = renderExpOrPkgDate(item, false);
  return {
    title: item.name,
    imageUrl: getItemImage(item),
    variant: item.variant,
    mrp: String(item.storePrice ?? ''),
    qty: item.availableQuantity,
    date: date.date ? date : undefined,
  };
}
