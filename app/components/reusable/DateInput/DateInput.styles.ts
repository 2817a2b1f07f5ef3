import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { ownOrder } from '@/components/theme/layout';
import { bodyFont } from '@/components/theme/typography';

const { Gilroy } = FontFamily;

export const styles = StyleSheet.create({
  // Room for the label on the border.
  main: { ...ownOrder, paddingTop: 8, width: '100%' },
  // Above the note, which is tucked under its lower edge.
  field: {
    backgroundColor: Colors.WHITE,
    borderRadius: 16,
    borderWidth: 1.5,
    justifyContent: 'center',
    minHeight: 60,
    padding: 16,
    zIndex: 1,
  },
  text: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE, undefined, Gilroy.Bold), letterSpacing: 0 },
  placeholder: bodyFont(FontSizeDLS.BODY_B1.SIZE, undefined, Gilroy.Regular),
  smallLabel: {
    ...bodyFont(FontSizeDLS.BODY_B3.SIZE, undefined, Gilroy.Regular),
    backgroundColor: Colors.WHITE,
    left: 12,
    lineHeight: 16,
    maxWidth: '90%',
    paddingHorizontal: 4,
    position: 'absolute',
    top: -9,
  },
  note: {
    backgroundColor: COLOR_TOKENS.DISABLED.SLATE_ALPHA_05,
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    marginTop: -10,
    paddingBottom: 8,
    paddingHorizontal: 16,
    paddingTop: 18,
  },
  noteText: { ...bodyFont(FontSizeDLS.BODY_B3.SIZE), lineHeight: 18 },
});
