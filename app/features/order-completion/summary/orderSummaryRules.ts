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

/** The recommended bags that the worker has to scan. A manager may have agreed to leave some out. */
function getBagsToScan(bags: readonly PackagingBag[], isReusableSkipped: boolean) {
  // A recommended QR sticker takes the place of the compostable bags, but only once it is scanned:
  // `getRequiredBags` gives the list without them.
  const isStickerScanned = getProcessedItems(bags, false).some(isQrStickerPackaging);
  const recommended = isStickerScanned ? getRequiredBags(bags) : getBagsNotLeftOut(bags);
  // A store can run out of gift bags, so no order waits for them.
  const withoutGiftBags = recommended.filter((bag) => !isPackagingItemGiftBag(bag));
  // The worker has said that neither reusable nor ice bags are at hand.
  return isReusableSkipped
    ? withoutGiftBags.filter((bag) => !isReusableBag(bag) && !isIceBoxBag(bag))
    : withoutGiftBags;
}

/** All bags that were scanned for the order, and after them those that are still missing. */
export function getScannedAndMissingBags(
  bags: readonly PackagingBag[] | null | undefined,
  isReusableSkipped: boolean,
) {
  if (!bags) return undefined;
  const scanned = getProcessedItems(bags, false);
  // A scan adds a bag to the list and leaves the recommended ones there. The new bag stands for one of them, even
  // of another kind. Only a gift bag stands for none.
  const standIns = scanned.filter((bag) => !isPackagingItemGiftBag(bag));
  const missing = getBagsToScan(bags, isReusableSkipped).slice(standIns.length);
  return [...scanned, ...missing];
}

const MANY_UNITS = 6;

/** Advice on how to carry the order. The printer's module gets it with the bill. */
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
