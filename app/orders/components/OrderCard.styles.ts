import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS, Fonts } from '@/components/theme/fonts';
import { elevate } from '@/components/theme/layout';
import { bodyFont, captionFont, headerH4Font } from '@/components/theme/typography';

const { HIGHEST_EMPHASIS, HIGH_EMPHASIS, LIGHT_MEDIUM_EMPHASIS } = COLOR_TOKENS.TEXTS;
const { Bold, Medium, Regular } = FontFamily.Gilroy;

export const styles = StyleSheet.create({
  card: {
    ...elevate(3),
    backgroundColor: Colors.WHITE,
    borderRadius: 8,
    marginBottom: 16,
    marginHorizontal: 16,
    padding: 16,
    paddingRight: 10,
  },
  late: { borderLeftColor: COLOR_TOKENS.SECONDARY.RED_1, borderLeftWidth: 5, paddingLeft: 11 },
  // As high as two chips: a cafe order's card with one chip doesn't grow when a status joins it.
  // The gaps here and in `iconLine` are small: beside a long date on a display of 4 inches, Android would otherwise
  // break the word "perishable)".
  columns: { flexDirection: 'row', gap: 4, marginTop: 6, minHeight: 52 },
  left: { flex: 1, gap: 6 },
  right: { alignItems: 'flex-end', flexShrink: 0, gap: 6, justifyContent: 'space-between', maxWidth: 180 },

  orderId: { ...headerH4Font(HIGHEST_EMPHASIS), lineHeight: 26 },
  plainOrderId: { ...headerH4Font(LIGHT_MEDIUM_EMPHASIS, Medium), lineHeight: 26 },
  orderIdEnd: { color: COLOR_TOKENS.SECONDARY.RED_1, fontFamily: Bold },
  iconLine: { flexDirection: 'row', gap: 4 },
  icon: { marginTop: 1 },
  line: { ...bodyFont(FontSizeDLS.BODY_B2.SIZE, HIGH_EMPHASIS, Medium), flexShrink: 1, lineHeight: 20 },
  strong: { fontFamily: Bold },

  chips: { alignItems: 'flex-end', gap: 4 },
  chip: {
    ...captionFont(undefined, Fonts.Size.Small, Bold),
    borderRadius: 4,
    lineHeight: 16,
    maxWidth: 180,
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 4,
    textAlign: 'right',
  },
  time: {
    ...bodyFont(FontSizeDLS.BODY_B3.SIZE, LIGHT_MEDIUM_EMPHASIS, Medium),
    lineHeight: 18,
    textAlign: 'right',
  },
  packagingQr: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, HIGH_EMPHASIS, Regular),
    lineHeight: 20,
    marginTop: 10,
  },
});

const { ORANGE_1, MID_DARK_ORANGE_COLOR } = Colors.ORANGE_PALETTE;

export const chipLooks = StyleSheet.create({
  green: { backgroundColor: Colors.GREEN_4, color: Colors.GREEN_87 },
  orange: { backgroundColor: ORANGE_1, color: MID_DARK_ORANGE_COLOR },
  red: { backgroundColor: Colors.VERY_PALE_RED, color: Colors.RED },
  blue: { backgroundColor: Colors.BLUE_31, color: Colors.BLACK },
});
