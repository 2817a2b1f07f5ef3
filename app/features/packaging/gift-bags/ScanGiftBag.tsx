import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import type { PackagingBag } from '@/orders/packaging/types';
import { GIFT_IMAGES } from '../constants';
import { TEST_IDS } from '../testIds';
import { GiftBagCard } from './GiftBagCard';

/** Stands in the place of the gift bags while none is scanned. */
export const ScanGiftBag = ({ item }: { item: PackagingBag }) => (
  <View style={styles.view}>
    <CachedImage resizeMode="contain" style={styles.image} url={GIFT_IMAGES.GIFT_BAG_SCAN} />
    <Text accessibilityRole="header" style={styles.title} testID={TEST_IDS.GIFT_BAG_SCAN_TITLE}>
      {PACKAGING_TEXTS.TEXTS.SCAN_GIFTBAG_QR_CODE}
    </Text>
    <GiftBagCard item={item} />
  </View>
);

const styles = StyleSheet.create({
  view: { alignItems: 'center', flex: 1, justifyContent: 'center', padding: 16 },
  image: { height: 200, width: 280 },
  title: { ...typographyStyles.XTextBold, color: Colors.WHITE, marginVertical: 24, textAlign: 'center' },
});
