import { StyleSheet, View } from 'react-native';
import { distinctKeys } from '@/core/utils/distinctKeys';
import type { BagTypeFlags } from '@/orders/packaging/bagTypeRules';
import type { PackagingBag } from '@/orders/packaging/types';
import { ScanBag } from '../components/ScanBag';
import { getBagsWithCard, showCompostableBagItemNudge } from './approvalScanRules';
import { CompostableBagItemNudge } from './CompostableBagItemNudge';
import { PackagingScanningItem, type PackagingScanningItemProps } from './PackagingScanningItem';

interface PackagingScanningListProps extends Omit<PackagingScanningItemProps, 'packagingItem'> {
  packagingRecommendations: readonly PackagingBag[];
  packagingInventory: readonly PackagingBag[];
  processedItemsTypes: BagTypeFlags;
  showCompostableBagNudge: boolean;
}

/** The bags that the order still needs, and those scanned. */
export function PackagingScanningList({
  packagingRecommendations,
  packagingInventory,
  processedItemsTypes,
  showCompostableBagNudge,
  ...itemProps
}: PackagingScanningListProps) {
  if (packagingRecommendations.length === 0 || showCompostableBagNudge) {
    return <ScanBag isApprovalFlowEnabled />;
  }
  const bagsWithCard = getBagsWithCard(packagingRecommendations, processedItemsTypes);
  // Bags from the web picker have no id, so their keys are numbered. That is done in the full list: so a bag
  // keeps its key when other cards go.
  const keyOf = distinctKeys(packagingRecommendations, ({ id }) => String(id));
  return (
    <View style={styles.list}>
      {packagingRecommendations.map(
        (bag, place) =>
          bagsWithCard.includes(bag) && (
            <PackagingScanningItem key={keyOf(bag, place)} packagingItem={bag} {...itemProps} />
          ),
      )}
      {showCompostableBagItemNudge(packagingRecommendations, packagingInventory) && (
        <CompostableBagItemNudge />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 12 } });
