import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  fill: { flex: 1 },
  message: { flex: 1, justifyContent: 'center' },
  list: { gap: 12, padding: 16 },
  heading: bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.WHITE, FontFamily.Gilroy.Bold),
  location: { fontFamily: FontFamily.Gilroy.Heavy, fontSize: 24, letterSpacing: 3 },
  foundMore: {
    backgroundColor: Colors.WHITE,
    borderColor: Colors.GREY_C,
    borderRadius: 24,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 14,
  },
  foundMoreText: bodyFont(12, Colors.ORANGE_PRIMARY, FontFamily.Gilroy.Bold),
  // Small enough for the location's id to stay in one piece.
  countMoreText: { fontSize: 13 },
  countMore: { borderRadius: 12 },
  countMoreBelowMessage: { padding: 16 },
  bottomButton: { borderRadius: 0, height: 56 },
  bottomButtonText: bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.WHITE, FontFamily.Gilroy.Bold),
  busy: { zIndex: 1 },
  successText: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS, FontFamily.Gilroy.Regular),
    marginBottom: 16,
    textAlign: 'center',
  },
});
