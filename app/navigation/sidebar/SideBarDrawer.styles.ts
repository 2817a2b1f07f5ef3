import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS, Fonts } from '@/components/theme/fonts';
import { bodyFont, captionFont } from '@/components/theme/typography';

const PINK = Colors.TOLVARIA_PINK_COLOR;

export const styles = StyleSheet.create({
  menu: { backgroundColor: Colors.WHITE, flex: 1 },
  ended: { backgroundColor: Colors.DarkBlue, flex: 1 },
  header: { alignItems: 'center', backgroundColor: PINK, gap: 6, padding: 16 },
  name: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.WHITE), lineHeight: 20, textTransform: 'uppercase' },
  role: {
    ...captionFont(PINK, FontSizeDLS.ALL_CAPS.SIZE),
    backgroundColor: Colors.WHITE,
    borderRadius: 11,
    lineHeight: 22,
    overflow: 'hidden',
    paddingHorizontal: 12,
    textTransform: 'capitalize',
  },
  mobile: { ...bodyFont(FontSizeDLS.BODY_B2.SIZE, Colors.WHITE, FontFamily.Gilroy.Medium), lineHeight: 18 },
  entries: { paddingVertical: 8 },
  title: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.DarkBlue, Fonts.Medium),
    lineHeight: 20,
    textTransform: 'capitalize',
  },
  keptTitle: { textTransform: 'none' },
  // The arrow is drawn pointing left.
  arrowDown: { transform: [{ rotate: '-90deg' }] },
  arrowUp: { transform: [{ rotate: '90deg' }] },
  store: { justifyContent: 'center', marginLeft: 28, minHeight: 44, paddingLeft: 24 },
  connector: {
    borderBottomWidth: 1,
    borderColor: PINK,
    borderLeftWidth: 1,
    height: 22,
    left: 0,
    position: 'absolute',
    top: 0,
    width: 16,
  },
  connectorFromStore: { height: 44, top: -22 },
  storeName: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, Colors.DarkBlue, FontFamily.Gilroy.Medium),
    lineHeight: 18,
    paddingRight: 16,
  },
});
