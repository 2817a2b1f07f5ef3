import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, headerH5Font } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  screen: { flex: 1, paddingHorizontal: 16, paddingTop: 20 },
  heading: { ...headerH5Font(Colors.WHITE), marginBottom: 16 },
  summary: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, COLOR_TOKENS.TEXTS.INVERSE_HIGH_EMPHASIS, FontFamily.Gilroy.Medium),
    marginBottom: 12,
    marginTop: 4,
  },
  image: { height: 100, width: 100 },
  pickedImage: { height: 60, width: 72 },
  footer: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 12,
  },
  undo: { alignItems: 'center', flexDirection: 'row', gap: 6, minHeight: 48, paddingRight: 16 },
  undoText: bodyFont(FontSizeDLS.BODY_B2.SIZE, COLOR_TOKENS.PRIMARY.ORANGE_1),
  picked: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  pickedText: bodyFont(FontSizeDLS.BODY_B2.SIZE, COLOR_TOKENS.COMMS.POSITIVE),
});
