import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';

const { Medium } = FontFamily.Gilroy;
const { HIGHEST_EMPHASIS, LIGHT_MEDIUM_EMPHASIS } = COLOR_TOKENS.TEXTS;

const cell = {
  ...bodyFont(FontSizeDLS.BODY_B3.SIZE, HIGHEST_EMPHASIS, Medium),
  lineHeight: 17,
  paddingRight: 6,
};

export const styles = StyleSheet.create({
  block: { backgroundColor: Colors.WHITE, borderRadius: 12, padding: 16 },
  fact: { marginBottom: 20 },
  heading: bodyFont(FontSizeDLS.BODY_B2.SIZE, LIGHT_MEDIUM_EMPHASIS, Medium),
  value: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE, HIGHEST_EMPHASIS), lineHeight: 22, marginTop: 2 },
  row: { flexDirection: 'row', marginTop: 12 },
  firstCell: { ...cell, width: '28%' },
  cell: { ...cell, width: '24%' },
  columnHeading: { color: LIGHT_MEDIUM_EMPHASIS, fontSize: 12, paddingRight: 0 },
  outOfStock: { color: COLOR_TOKENS.COMMS.NEGATIVE, paddingRight: 0 },
  footer: {
    borderTopColor: COLOR_TOKENS.DISABLED.SLATE_15,
    borderTopWidth: 1,
    marginTop: 20,
    paddingTop: 16,
  },
});
