import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, headerH4Font } from '@/components/theme/typography';

const BODY_SIZE = FontSizeDLS.BODY_B1.SIZE;

export const styles = StyleSheet.create({
  dimmed: { backgroundColor: Colors.TRANSPARENT_BLUE_BACKGROUND },
  card: { borderRadius: 20, width: '90%' },
  body: { paddingTop: 50 },
  title: { ...headerH4Font(), marginTop: 50 },
  description: {
    ...bodyFont(BODY_SIZE, COLOR_TOKENS.TEXTS.HIGH_EMPHASIS, FontFamily.Gilroy.Regular),
    lineHeight: 22,
    marginTop: 20,
  },
  buttonContainer: { borderRadius: 20, marginBottom: 6, marginTop: 32, maxWidth: '100%', width: 238 },
  button: { backgroundColor: Colors.ORANGE_PALETTE.ACCENT_BUTTON, borderRadius: 12 },
  buttonText: bodyFont(BODY_SIZE, Colors.WHITE),
});
