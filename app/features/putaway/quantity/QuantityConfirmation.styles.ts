import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  panel: { backgroundColor: Colors.DarkBlue, flex: 1 },
  content: { alignItems: 'center', paddingVertical: 16 },
  // Below its label, and as wide.
  card: { borderTopLeftRadius: 0, borderTopRightRadius: 0, marginHorizontal: 0 },
  quantity: { width: 240 },
  quantityTitle: { ...typographyStyles.boldWhiteTitle, marginBottom: 16, marginTop: 24 },
  notice: {
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: Colors.TOAST_RED,
    borderRadius: 20,
    flexDirection: 'row',
    gap: 12,
    marginBottom: 12,
    marginHorizontal: 16,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  noticeText: { ...typographyStyles.smallTextMedium, color: Colors.WHITE, flexShrink: 1 },
  button: { borderRadius: 0, minHeight: 58 },

  question: { ...typographyStyles.titleX, textAlign: 'center' },
  highlight: { color: Colors.Orange },
  explanation: { ...typographyStyles.greyTextNormal, marginTop: 8, textAlign: 'center' },
  strong: { fontFamily: Fonts.Bold },
});
