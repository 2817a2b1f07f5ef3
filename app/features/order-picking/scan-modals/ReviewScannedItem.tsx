import { StyleSheet, View } from 'react-native';
import { TEST_IDS } from '@/components/reusable/testIds';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { Colors } from '@/components/theme/colors';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { ScannedItemCard } from '@/orders/components/ScannedItemCard';
import type { PickingItem } from '@/orders/types';
import { getItemImage, getItemQty, renderExpOrPkgDate } from '../pickingItemRules';
import { ORDER_PICKING_TEST_IDS } from '../testIds';

export interface ReviewScannedItemProps {
  item: PickingItem;
  scannedQuantity: number;
  onClose: () => void;
  onZoomImageHandler: (isZoomed: boolean) => void;
}

const { QUANTITY_CONFIRMATION, QTY_SCANNING_SCREEN } = ORDER_PICKING_TEST_IDS;

/**
 * The item whose units are being scanned. It lies over the picking screen instead of opening a window of its
 * own: that would take the focus from the scanner's field, and the next scan could fall between the two.
 */
export function ReviewScannedItem({
  item: { itemData },
  scannedQuantity,
  onClose,
  onZoomImageHandler,
}: ReviewScannedItemProps) {
  useHardwareBackHandler(() => {
    onClose();
    return true;
  });
  return (
    <View accessibilityViewIsModal style={styles.page} testID={TEST_IDS.FULL_PAGE_MODAL}>
      <CloseButton
        color={Colors.WHITE}
        onPress={onClose}
        size={20}
        style={styles.close}
        testID={QUANTITY_CONFIRMATION.HEADER}
      />
      <View style={styles.content} testID={QTY_SCANNING_SCREEN.QTY_SCANNING_SCREEN}>
        <ScannedItemCard
          date={renderExpOrPkgDate(itemData, false)}
          image={getItemImage(itemData)}
          itemId={itemData.itemId}
          mrp={String(itemData.storePrice ?? '')}
          onZoomImageHandler={onZoomImageHandler}
          quantity={getItemQty(itemData)}
          scannedQuantity={scannedQuantity}
          title={itemData.name ?? ''}
          variant={itemData.variant}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, backgroundColor: Colors.DarkBlue },
  close: { alignItems: 'center', height: 56, justifyContent: 'center', width: 56 },
  content: { flex: 1, paddingTop: 24 },
});
