import { StyleSheet, Text } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Popup } from '@/components/reusable/Popup';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { GIFT_IMAGES } from '../constants';
import { TEST_IDS } from '../testIds';

interface GiftBagErrorPopupProps {
  title?: string;
  subtitle?: string;
  onClose: () => void;
}

export const GiftBagErrorPopup = ({ title = '', subtitle = '', onClose }: GiftBagErrorPopupProps) => (
  <Popup extraStyles={styles.card} hideCloseCTA isVisible onClose={onClose}>
    <CachedImage resizeMode="contain" style={styles.image} url={GIFT_IMAGES.GIFT_BAG_ICON} />
    <Text accessibilityRole="header" style={styles.title}>
      {title}
    </Text>
    <Text style={styles.subtitle}>{subtitle}</Text>
    <Button
      defaultColor={Colors.Orange}
      onPress={onClose}
      style={styles.button}
      testId={TEST_IDS.GIFT_BAG_POPUP_BUTTON}
      title={PACKAGING_TEXTS.TEXTS.GIFT_ONLY_ORDER_ERROR_CTA}
    />
  </Popup>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', padding: 24 },
  image: { height: 80, width: 80 },
  title: { ...typographyStyles.XTextBold, color: Colors.DarkBlue, marginTop: 16, textAlign: 'center' },
  subtitle: {
    ...typographyStyles.normalTextMedium,
    color: Colors.TEXT_GREY,
    lineHeight: 20,
    marginBottom: 24,
    marginTop: 8,
    textAlign: 'center',
  },
  button: { alignSelf: 'stretch', borderRadius: 12 },
});
