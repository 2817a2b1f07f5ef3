import { StyleSheet, View } from 'react-native';
import { ReviewState } from '@/core/texts/reviewVocabulary';
import { isPackagingItemGiftBag } from '@/orders/packaging/bagRules';
import type { PackagingBag } from '@/orders/packaging/types';
import { ScanBag } from '../components/ScanBag';
import { showCompostableBagItemNudge } from './approvalScanRules';
import { CompostableBagItemNudge } from './CompostableBagItemNudge';
import { PackagingScanningItem, type PackagingScanningItemProps } from './PackagingScanningItem';

interface PackagingScanningListProps extends Omit<PackagingScanningItemProps, 'packagingItem'> {
  packagingRecommendations: readonly PackagingBag[];
  packagingInventory: readonly PackagingBag[];
  showCompostableBagNudge: boolean;
}

/** The bags that the order still needs, and those scanned. */
export function PackagingScanningList({
  packagingRecommendations,
  packagingInventory,
  showCompostableBagNudge,
  ...itemProps
}: PackagingScanningListProps) {
  if (packagingRecommendations.length === 0 || showCompostableBagNudge) {
    return <ScanBag isApprovalFlowEnabled />;
  }
  return (
    <View style={styles.list}>
      {packagingRecommendations
        .filter((bag) => !isPackagingItemGiftBag(bag) && bag.reviewState !== ReviewState.APPROVED)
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
