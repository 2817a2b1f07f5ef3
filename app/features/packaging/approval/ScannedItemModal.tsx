import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FullPageModal } from '@/components/reusable/FullPageModal';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { Colors } from '@/components/theme/colors';
import { ScannedItemCard } from '@/orders/components/ScannedItemCard';
import { getImage } from '@/orders/packaging/bagRules';
import { getUserScannedBarcode } from '@/orders/packaging/packagingRules';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import type { PackagingBag } from '@/orders/packaging/types';
import { getItemCardTitle } from './packagingReviewRules';

interface ScannedItemModalProps {
  item: PackagingBag;
  closeScannedNudge: () => void;
  /** The scanner's field: while this page is open, only what lies on it gets scans. */
  children?: ReactNode;
}

/** Shows for a moment which bag was scanned. */
export const ScannedItemModal = ({ item, closeScannedNudge, children }: ScannedItemModalProps) => (
  <FullPageModal modalContainerStyles={styles.page} visible>
    {children}
    <CloseButton color={Colors.WHITE} onPress={closeScannedNudge} size={20} style={styles.close} />
    <View style={styles.content}>
      <ScannedItemCard
        customMessage={PACKAGING_TEXTS.TEXTS.PACKAGING_SCANNED}
        hideZoomIcon
        image={getImage(item)}
        itemId={item.skuId ?? ''}
        quantity={1}
        scannedQuantity={1}
        title={getItemCardTitle(item)}
        variant={`QR: ${getUserScannedBarcode(item)}`}
      />
    </View>
  </FullPageModal>
);

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.DarkBlue },
  close: { alignItems: 'center', height: 56, justifyContent: 'center', width: 56 },
  content: { flex: 1, paddingTop: 24 },
});
