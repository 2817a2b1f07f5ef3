import { StyleSheet, Text } from 'react-native';
import { Popup } from '@/components/reusable/Popup';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import type { ScannedFloor } from './floorRules';
import { UNLOADING_TEXTS } from './texts';

/** Names a floor, on the floor's colour. It goes by itself, so it has no button. */
export const ShowResultPopup = ({ label, bgColor }: ScannedFloor) => (
  <Popup
    disableBackDropClose
    extraStyles={[styles.card, { backgroundColor: bgColor }]}
    hideCloseCTA
    isVisible
  >
    <Text accessibilityRole="alert" style={styles.text}>
      {UNLOADING_TEXTS.FLOOR + label}
    </Text>
  </Popup>
);

const styles = StyleSheet.create({
  card: { alignItems: 'center', justifyContent: 'center', padding: 32 },
  text: { color: Colors.WHITE, fontFamily: Fonts.Bold, fontSize: Fonts.Size.XXL, textAlign: 'center' },
});
