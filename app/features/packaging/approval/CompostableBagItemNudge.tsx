import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Colors } from '@/components/theme/colors';
import { PlusIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { COMPOSTABLE_BADGE_ICON } from '../constants';
import { TEST_IDS } from '../testIds';

/** Calls for a compostable bag, which has no card of its own until it is scanned. */
export const CompostableBagItemNudge = () => (
  <View style={styles.card} testID={TEST_IDS.COMPOSTABLE_BAG_NUDGE}>
    <View style={styles.edge}>
      <View style={styles.plus}>
        <PlusIcon color={Colors.WHITE} height={14} width={14} />
      </View>
    </View>
    <CachedImage resizeMode="contain" style={styles.image} url={COMPOSTABLE_BADGE_ICON} />
    <Text style={styles.text}>{PACKAGING_TEXTS.TEXTS.SCAN_COMPOSTABLE_BAG_QE}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    borderColor: Colors.BORDER_GREY_MID,
    borderRadius: 12,
    borderWidth: 1,
    flexDirection: 'row',
    marginTop: 12,
    padding: 16,
  },
  edge: { alignItems: 'center', left: 0, position: 'absolute', right: 0, top: -12 },
  plus: {
    alignItems: 'center',
    backgroundColor: Colors.BRAND_SUCCESS,
    borderRadius: 12,
    height: 24,
    justifyContent: 'center',
    width: 24,
  },
  image: { height: 56, width: 56 },
  text: { ...typographyStyles.normalTextBold, color: Colors.WHITE, flex: 1, marginLeft: 16 },
});
