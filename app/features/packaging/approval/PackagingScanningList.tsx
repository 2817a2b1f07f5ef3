import { StyleSheet, View } from 'react-native';
import type { BagTypeFlags } from '@/orders/packaging/bagTypeRules';
import type { PackagingBag } from '@/orders/packaging/types';
import { ScanBag } from '../components/ScanBag';
import { hasCard, showCompostableBagItemNudge } from './approvalScanRules';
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
  return (
    <View style={styles.list}>
      {packagingRecommendations
        .filter((bag) => hasCard(bag, processedItemsTypes))
        .map((bag) => (
          <PackagingScanningItem key={bag.id} packagingItem={bag} {...itemProps} />
        ))}
      {showCompostableBagItemNudge(packagingRecommendations, packagingInventory) && (
        <CompostableBagItemNudge />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 12 } });
