import { StyleSheet } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, headerH4Font } from '@/components/theme/typography';

const { HIGHEST_EMPHASIS, LOW_EMPHASIS } = COLOR_TOKENS.TEXTS;

export const styles = StyleSheet.create({
  header: { backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_2, paddingHorizontal: 16, paddingVertical: 20 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, justifyContent: 'space-between' },
  heavy: { ...headerH4Font(HIGHEST_EMPHASIS, FontFamily.Gilroy.Heavy), lineHeight: 26 },
  work: { alignItems: 'center', flexDirection: 'row', marginTop: 8 },
  breakdown: { paddingHorizontal: 16, paddingTop: 20 },
  reason: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE, HIGHEST_EMPHASIS), lineHeight: 22 },
  rate: {
    ...bodyFont(FontSizeDLS.BODY_B3.SIZE, LOW_EMPHASIS, FontFamily.Gilroy.Medium),
    lineHeight: 18,
    marginTop: 4,
  },
  minimum: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, COLOR_TOKENS.COMMS.WARNING, FontFamily.Gilroy.Medium),
    lineHeight: 20,
    marginTop: 6,
  },
});
