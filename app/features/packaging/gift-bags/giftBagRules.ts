import { isPackagingItemGiftBag } from '@/orders/packaging/bagRules';
import { getProcessedItems } from '@/orders/packaging/packagingRules';
import type { PackagingBag } from '@/orders/packaging/types';
import { matchBag } from '../bagScanRules';

type Bags = readonly PackagingBag[];

/** The kind of gift bag that the order is packed in. Every scanned one is a copy of its record. */
export const getGiftBagRecommendation = (bags: Bags) => bags.find(isPackagingItemGiftBag);

export const getProcessedGiftbags = (bags: Bags) =>
  getProcessedItems(bags, false).filter(isPackagingItemGiftBag);

export function matchGiftBag(code: string, bags: Bags) {
  const recommended = getGiftBagRecommendation(bags);
  const kind = recommended ? [{ ...recommended, itemProcessed: false, lpnDetailsList: [] }] : [];
  return matchBag([...kind, ...getProcessedGiftbags(bags)], code);
}
