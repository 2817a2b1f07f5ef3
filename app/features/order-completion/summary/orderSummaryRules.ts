import { format } from '@/core/utils/stringUtils';
import { sumOver } from '@/core/utils/sumOver';
import { getDistinctItems } from '@/orders/jobs/orderItemRules';
import {
  isIceBoxBag,
  isPackagingItemGiftBag,
  isQrStickerPackaging,
  isReusableBag,
} from '@/orders/packaging/bagRules';
import { getBagsNotLeftOut, getRequiredBags } from '@/orders/packaging/bagTypeRules';
import { getProcessedItems } from '@/orders/packaging/packagingRules';
import type { PackagingBag } from '@/orders/packaging/types';
import type { PickerOrderItem } from '@/orders/types';
import { ORDER_SUMMARY_TEXTS } from '../texts';

/** What the customer bought: a line a product, the perishable goods last. */
export const getSummaryItems = (items: readonly PickerOrderItem[]) =>
  getDistinctItems([...items.filter((item) => !item.perishable), ...items.filter((item) => item.perishable)]);

/**
 * The order's bags as they count for going on. A scanned bag, be it of another kind, stands for one that was
 * prepared. One that may be left out counts no more: a manager has agreed, or no reusable or ice bag was at hand. A
 * gift bag always may, since a store can run out of them.
 */
export function getBagsToAccountFor(
  bags: readonly PackagingBag[] | null | undefined,
  isReusableSkipped: boolean,
) {
  if (!bags) return undefined;
  const isLeftOut = (bag: PackagingBag) =>
    isPackagingItemGiftBag(bag) || (isReusableSkipped && (isReusableBag(bag) || isIceBoxBag(bag)));
  const scanned = getProcessedItems(bags, false);
  // As long as the sticker is missing, it takes no other bag's place.
  const needed = scanned.some(isQrStickerPackaging) ? getRequiredBags(bags) : getBagsNotLeftOut(bags);
  const prepared = needed.filter((bag) => !isLeftOut(bag));
  return [...scanned, ...prepared.slice(getProcessedItems(bags).length)];
}

const MANY_UNITS = 6;

/** The printer's advice on how to carry the order. */
export function getCarryingAdvice(items: readonly Pick<PickerOrderItem, 'quantity'>[]) {
  const units = sumOver(items, ({ quantity }) => quantity);
  return units < MANY_UNITS
    ? 'Order has less than 6 items, please use a carry bag for picking'
    : 'Order has more than 5 items, please use a trolley for picking';
}

/** An amount of the bill, with two decimals. Its digits are shifted as text, so that halves such as 1.005 count up. */
export const formatTotal = (amount: number) =>
  format(ORDER_SUMMARY_TEXTS.CHARGES_IN_RUPEES, (Math.round(Number(`${amount}e2`)) / 100).toFixed(2));
