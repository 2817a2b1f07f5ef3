import { StyleSheet, Text } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { GIFT_IMAGES } from '../constants';
import { NudgePage } from './NudgePage';

const { CONFIRM_SMALL, PLACE_ICE_IN_BAG } = PACKAGING_TEXTS.TEXTS;

interface IceBagNudgeProps {
  onClose: () => void;
  onConfirm: () => void;
}

export const IceBagNudge = ({ onClose, onConfirm }: IceBagNudgeProps) => (
  <NudgePage onClose={onClose} sheetStyle={styles.sheet}>
    <CachedImage resizeMode="contain" style={styles.image} url={GIFT_IMAGES.ICEBOX_NUDGE} />
    <Text accessibilityRole="header" style={styles.title}>
      {PLACE_ICE_IN_BAG}
    </Text>
    <Button defaultColor={Colors.Orange} onPress={onConfirm} style={styles.button} title={CONFIRM_SMALL} />
  </NudgePage>
);

const styles = StyleSheet.create({
  sheet: { alignItems: 'center' },
  image: { height: 180, width: 240 },
  title: { ...typographyStyles.XTextBold, color: Colors.DarkBlue, marginVertical: 20, textAlign: 'center' },
  button: { alignSelf: 'stretch', borderRadius: 12 },
});
