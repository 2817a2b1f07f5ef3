import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { FullPageModal } from '@/components/reusable/FullPageModal';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { Colors } from '@/components/theme/colors';
import { CloseIcon } from '@/components/theme/icons';
import type { PickingItem } from '@/features/picking-home/types';
import { ScannedItemCard } from '../components/ScannedItemCard';
import { getItemImage, getUnitsToPick, renderExpOrPkgDate } from '../pickingItemRules';
import { ORDER_PICKING_TEST_IDS } from '../testIds';

export interface ReviewScannedItemProps {
  item: PickingItem;
  scannedQuantity: number;
  isScanEnabled: boolean;
  isFocused: boolean;
  onClose: () => void;
  onBarcodeScan: (text: string) => void;
  onZoomImageHandler: (isZoomed: boolean) => void;
}

const { QUANTITY_CONFIRMATION, QTY_SCANNING_SCREEN } = ORDER_PICKING_TEST_IDS;

/** The item whose units are being scanned. It takes the scans itself until all are there. */
export const ReviewScannedItem = ({
  item: { itemData },
  scannedQuantity,
  isScanEnabled,
  isFocused,
  onClose,
  onBarcodeScan,
  onZoomImageHandler,
}: ReviewScannedItemProps) => (
  <FullPageModal animationType="none" modalContainerStyles={styles.page} onClose={onClose} visible>
    {isScanEnabled && isFocused && <HiddenInputWithoutDebounce onScanned={onBarcodeScan} />}
    <TouchableOpacity
      accessibilityLabel="Close"
      accessibilityRole="button"
      onPress={onClose}
      style={styles.close}
      testID={QUANTITY_CONFIRMATION.HEADER}
    >
      <CloseIcon color={Colors.WHITE} height={20} width={20} />
    </TouchableOpacity>
    <View style={styles.content} testID={QTY_SCANNING_SCREEN.QTY_SCANNING_SCREEN}>
      <ScannedItemCard
        date={renderExpOrPkgDate(itemData, false)}
        image={getItemImage(itemData)}
        itemId={itemData.itemId}
        mrp={String(itemData.storePrice ?? '')}
        onZoomImageHandler={onZoomImageHandler}
        quantity={getUnitsToPick(itemData)}
        scannedQuantity={scannedQuantity}
        title={itemData.name ?? ''}
        variant={itemData.variant}
      />
    </View>
  </FullPageModal>
);

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.DarkBlue },
  close: { alignItems: 'center', height: 56, justifyContent: 'center', width: 56 },
  content: { flex: 1, paddingTop: 24 },
});
