import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

const SCAN_HEIGHT = 56;

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1 },
  body: { paddingBottom: SCAN_HEIGHT + 24 },
  badge: {
    backgroundColor: Colors.ORANGE_PALETTE.ACCENT_LIGHT,
    color: Colors.ORANGE_PALETTE.ACCENT_BUTTON,
    fontFamily: Fonts.ExtraBold,
    fontSize: Fonts.Size.Small,
    letterSpacing: 1,
    paddingVertical: 12,
    textAlign: 'center',
  },
  steps: { gap: 32, paddingHorizontal: 16, paddingTop: 32 },
  scan: { borderRadius: 0, bottom: 0, height: SCAN_HEIGHT, left: 0, position: 'absolute', right: 0 },
});
