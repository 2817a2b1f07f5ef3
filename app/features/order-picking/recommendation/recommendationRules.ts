import type { Order } from '@/orders/packaging/packagingRules';
import type { PackagingBag } from '@/orders/packaging/types';

/** The recommended bags with what the store holds of each. */
export function getPackagingRecommendations(order: Order): PackagingBag[] {
  const { packagingRecommendations, packagingInventory } = order?.packagingDetails ?? {};
  return (packagingRecommendations ?? []).map((bag) => ({
    ...bag,
    availableQuantity: packagingInventory?.find(({ skuId }) => skuId === bag.skuId)?.quantity ?? 0,
  }));
}
