import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

export const SHUFFLE_KEYBOARD_HEIGHT = 220;

export const styles = StyleSheet.create({
  keypad: {
    backgroundColor: Colors.GREY_BLACK,
    bottom: 0,
    height: SHUFFLE_KEYBOARD_HEIGHT,
    left: 0,
    position: 'absolute',
    right: 0,
    zIndex: 2,
  },
  keys: { flex: 1 },
  row: { flex: 1, flexDirection: 'row' },
  key: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  digit: { ...typographyStyles.size24TextBold, color: Colors.GREY_WHITE },
});
