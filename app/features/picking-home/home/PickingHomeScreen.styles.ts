import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, headerH4Font, subHeaderFont } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.LIGHT_GREY, flex: 1 },
  headerRight: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  storeChip: { borderRadius: 16, borderWidth: 1, height: 32, paddingHorizontal: 12, paddingVertical: 0 },
  storeChipText: bodyFont(FontSizeDLS.BODY_B3.SIZE, Colors.WHITE),
  body: { flex: 1 },
  list: { paddingBottom: 24 },
  greeting: {
    ...headerH4Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS),
    lineHeight: 26,
    marginBottom: 8,
    marginHorizontal: 16,
    marginTop: 4,
    textAlign: 'center',
  },
  waiting: { paddingVertical: 48 },
  announcement: { marginHorizontal: 16, marginVertical: 8 },
  cards: { marginHorizontal: 16, marginTop: 14 },
  closeStore: { height: 160 },
  question: {
    ...subHeaderFont(Colors.DarkBlue, FontSizeDLS.BODY_B1.SIZE, FontFamily.Gilroy.Medium),
    lineHeight: 24,
    textAlign: 'center',
  },
});
