import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  bins: { paddingVertical: 16 },
  button: { borderRadius: 0, minHeight: 58 },
  outlined: { borderColor: Colors.NAPLES_YELLOW, borderRadius: 4, borderWidth: 1, margin: 12 },
  outlinedText: { color: Colors.NAPLES_YELLOW },

  issues: {
    borderTopColor: Colors.BORDER_GREY_MID,
    borderTopWidth: StyleSheet.hairlineWidth,
    gap: 4,
    padding: 20,
  },
  issuesTitle: { ...typographyStyles.boldWhiteTitle },
  issuesText: { ...typographyStyles.whiteTextNormal },
  link: { color: Colors.Orange, fontFamily: Fonts.Bold },

  sheet: { flexShrink: 1, paddingHorizontal: 16, paddingTop: 8 },
  sheetTitle: { ...typographyStyles.titleX },
  sheetRule: { backgroundColor: Colors.Orange, height: 2, marginBottom: 16, marginTop: 8, width: 40 },
  card: { paddingHorizontal: 12 },
  image: { height: 70, width: 70 },
  lowCard: { height: 70 },
  promptTitle: { ...typographyStyles.titleLarge, textAlign: 'center' },
});
