import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  body: { flex: 1 },
  message: { flex: 1, justifyContent: 'center' },
  content: { gap: 12, padding: 12 },
  countdown: {
    backgroundColor: COLOR_TOKENS.SECONDARY.RED_1,
    borderColor: Colors.WHITE,
    borderRadius: 8,
    borderWidth: 1,
    justifyContent: 'center',
    paddingVertical: 6,
    width: 115,
  },
  card: { borderRadius: 12 },
  locationId: { ...typographyStyles.size32ExtraBold, color: Colors.DarkBlue, letterSpacing: 2 },
  itemName: { ...typographyStyles.titleLarge, color: Colors.DarkBlue },
  itemVariant: { ...typographyStyles.normalTextMedium, color: Colors.GRAY_80 },
  itemImage: { height: 64, width: 64 },
  form: { backgroundColor: Colors.WHITE, borderRadius: 12, padding: 16 },
  notFound: { opacity: 0.4 },
  formTitle: { ...typographyStyles.titleLarge, marginBottom: 16 },
  label: { ...typographyStyles.normalTextMedium, color: Colors.GRAY_80, marginBottom: 8 },
  input: {
    borderColor: Colors.SILVER,
    borderRadius: 8,
    borderWidth: 1,
    color: Colors.DarkBlue,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.X,
    height: 52,
    paddingHorizontal: 16,
  },
  refused: { color: Colors.RED },
  lastInput: { marginTop: 16 },
  pageLoader: { backgroundColor: Colors.DarkBlue },
  popupText: {
    ...typographyStyles.normalTextMedium,
    color: Colors.GRAY_80,
    marginBottom: 16,
    textAlign: 'center',
  },
  cutOffAdvice: { lineHeight: 22, marginTop: 12, textAlign: 'center' },
  popupDate: { ...typographyStyles.titleLarge, color: Colors.DarkBlue },
});
