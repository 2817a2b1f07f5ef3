import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { SYMBOL_TEXTS } from '@/core/texts/texts';
import type { PackagingBag } from '@/orders/packaging/types';
import { GIFT_IMAGES } from '../constants';
import { getName } from '../packagingPageRules';
import { TEST_IDS } from '../testIds';

/** One gift bag to take along, however many the order may need. */
export const GiftBagCard = ({ item }: { item: PackagingBag }) => (
  <View style={styles.card}>
    <View testID={TEST_IDS.GIFT_BAG_IMAGE}>
      <CachedImage resizeMode="contain" style={styles.image} url={GIFT_IMAGES.GIFT_BAG_IMAGE} />
    </View>
    <View style={styles.details}>
      <Text style={styles.name}>{getName(item)}</Text>
      <Text style={styles.sku}>{`SKU ID: ${item.skuId ?? ''}`}</Text>
      <Text style={styles.count}>{`${SYMBOL_TEXTS.SMALL_CROSS} 1`}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    alignSelf: 'stretch',
    backgroundColor: Colors.WHITE,
    borderRadius: 12,
    flexDirection: 'row',
    padding: 16,
  },
  image: { height: 72, width: 72 },
  details: { alignItems: 'flex-start', flex: 1, marginLeft: 16 },
  name: { ...typographyStyles.titleLarge, color: Colors.DarkBlue },
  sku: { ...typographyStyles.smallTextMedium, color: Colors.TEXT_GREY, marginTop: 4 },
  count: {
    ...typographyStyles.normalTextBold,
    backgroundColor: COLOR_TOKENS.PRIMARY.GREEN_1,
    borderRadius: 12,
    color: Colors.WHITE,
    marginTop: 8,
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 4,
  },
});
