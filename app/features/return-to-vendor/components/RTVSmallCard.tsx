import { ItemCard } from '@/components/reusable/ItemCard';
import { getQuantityForLocations, getSkuImage, getSkuName, getVariants } from '../rtvRules';
import type { RTVVariantLocation } from '../types';
import { SkuIdText } from './SkuIdText';

/** One item with its units at all the given locations. */
export function RTVSmallCard({ locations = [] }: { locations?: RTVVariantLocation[] }) {
  const task = locations[0]?.tasks[0];
  return (
    <ItemCard
      customSubTitle={<SkuIdText task={task} />}
      enableShadow
      imageUrl={getSkuImage(task)}
      qty={getQuantityForLocations(locations)}
      title={getSkuName(task)}
      variant={getVariants(task)}
    />
  );
}
