import {
  anyBagsProcessed,
  isNonReusableBagFlowEnabled,
  isReusableBagOrder,
} from '@/orders/packaging/bagRules';
import { IPackagingItemState, type PackagingBag, type PickedPackaging } from '@/orders/packaging/types';
import type { PickerOrderJob } from '@/orders/types';
import { OrderJobType } from './types';

type Order = PickerOrderJob | null | undefined;

const STORE_PROGRAMMES: readonly string[] = Object.values(OrderJobType);

/** Whether the order is of one of the store's own programmes, which bill here and use handover slots. */
export const isTolvariaOrder = (order: Order): boolean =>
  STORE_PROGRAMMES.includes(order?.metadata?.jobType ?? '');

export const getPickedPackaging = (order: Order): PickedPackaging[] =>
  order?.metadata?.packagingMetadata?.packagingPickedDetails ?? [];

/** The bags that the picker packed, one record a bag. */
export function getPickedBagsDetails(order: PickerOrderJob): PackagingBag[] {
  const { packagingInventory, packagingRecommendations } = order.packagingDetails ?? {};
  const kinds = [...(packagingInventory ?? []), ...(packagingRecommendations ?? [])];
  return getPickedPackaging(order).flatMap(({ skuId, lpnDetailsList }) => {
    const kind = kinds.find((bag) => bag.skuId === skuId);
    if (!kind) return [];
    return (lpnDetailsList ?? []).map((lpn, id) => ({
      ...kind,
      id,
      itemProcessed: true,
      state: IPackagingItemState.CONFIRMED,
      quantity: 1,
      lpnDetailsList: [lpn],
      locationId: lpn.locationId ?? '',
      images: kind.images ?? [],
    }));
  });
}

/** Whether the order's packaging lets the worker go on. */
export function isPackagingConditionsSatisfied(
  processedBags: readonly PackagingBag[],
  order: Order,
  recommendations: readonly PackagingBag[] | null | undefined,
  isConfirmed: boolean,
): boolean {
  if (!isConfirmed || !recommendations) return false;
  if (isReusableBagOrder(order) || isNonReusableBagFlowEnabled(order))
    return anyBagsProcessed(recommendations);
  return recommendations.length === 0 || processedBags.length === recommendations.length;
}
