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
 * The bags that decide whether the order may go on: those scanned, and those prepared but not scanned yet. A
 * scanned bag counts for a prepared one, even of another kind. Some bags need not be scanned: gift bags,
 * since a store can run out of them, kinds that a manager agreed to leave out, and reusable and ice bags if
 * none was at hand.
 */
export function getBagsToAccountFor(
  bags: readonly PackagingBag[] | null | undefined,
  isReusableSkipped: boolean,
) {
  if (!bags) return undefined;
  const isLeftOut = (bag: PackagingBag) =>
    isPackagingItemGiftBag(bag) || (isReusableSkipped && (isReusableBag(bag) || isIceBoxBag(bag)));
  const scanned = getProcessedItems(bags, false);
  // A QR sticker replaces the compostable bags, but only once it is scanned.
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

/**
 * An amount of the bill, with two decimals. The decimal point is moved as text: 1.005 * 100 gives a little
 * less than 100.5 and would be rounded down.
 */
export const formatTotal = (amount: number) =>
  format(ORDER_SUMMARY_TEXTS.CHARGES_IN_RUPEES, (Math.round(Number(`${amount}e2`)) / 100).toFixed(2));
