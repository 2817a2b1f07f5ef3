import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, headerH5Font } from '@/components/theme/typography';

const { HIGHEST_EMPHASIS, LIGHT_MEDIUM_EMPHASIS } = COLOR_TOKENS.TEXTS;

export const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE, flex: 1 },
  header: { alignItems: 'center', flexDirection: 'row', minHeight: 56, paddingRight: 16 },
  close: { alignItems: 'center', height: 52, justifyContent: 'center', width: 52 },
  title: headerH5Font(HIGHEST_EMPHASIS),
  // Moves the clear icon down, which the field puts at its top.
  clear: { marginTop: 6 },
  content: { paddingHorizontal: 16, paddingTop: 16 },
  label: { ...bodyFont(FontSizeDLS.BODY_B2.SIZE, LIGHT_MEDIUM_EMPHASIS), marginTop: 20 },
  nothing: { alignItems: 'center', marginTop: 48 },
  nothingTitle: { ...headerH5Font(HIGHEST_EMPHASIS), lineHeight: 24, textAlign: 'center' },
  nothingText: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, LIGHT_MEDIUM_EMPHASIS, FontFamily.Gilroy.Regular),
    marginTop: 8,
    textAlign: 'center',
  },
  results: { paddingBottom: 24, paddingTop: 8 },
  row: { paddingHorizontal: 16, paddingVertical: 8 },
  card: { borderColor: Colors.WHITE, borderWidth: 1 },
  selectedCard: { borderColor: COLOR_TOKENS.PRIMARY.ORANGE_1 },
  cardTitle: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE, HIGHEST_EMPHASIS), lineHeight: 19 },
  cardVariant: bodyFont(FontSizeDLS.BODY_B2.SIZE, HIGHEST_EMPHASIS),
  footer: { padding: 16 },
});
