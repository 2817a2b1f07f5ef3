import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { headerH5Font, typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  title: { fontSize: 16 },
  attachedTitle: { color: Colors.ORANGE_PRIMARY, fontSize: 18 },
  reportIssue: { color: Colors.ERROR_RED, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Normal },
  placeholder: { height: '70%' },
  photos: { flex: 1, marginBottom: 88, marginHorizontal: 16 },
  button: { bottom: 20, left: 20, position: 'absolute', right: 20 },
  confirmBack: { height: 150 },
  question: { ...typographyStyles.largeTextMedium, color: Colors.DARK_GREY_TITLE, textAlign: 'center' },
  sheet: {
    alignItems: 'center',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    height: 210,
    justifyContent: 'center',
    paddingHorizontal: 20,
  },
  sheetTitle: { ...headerH5Font(), lineHeight: 24, marginTop: 12, textAlign: 'center' },
  sheetText: {
    ...typographyStyles.normalTextMedium,
    color: Colors.TEXT_GREY,
    lineHeight: 20,
    marginTop: 8,
    textAlign: 'center',
  },
  errorTitle: { fontSize: 16 },
  loader: { zIndex: 3 },
});
