import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(40,44,63,1)', zIndex: 2 },
  backdrop: { flex: 1, justifyContent: 'flex-end' },
  backdropTitle: {
    ...typographyStyles.whiteTitleX,
    marginBottom: 80,
    marginHorizontal: 20,
    textAlign: 'center',
  },
  sheet: {
    backgroundColor: Colors.WHITE,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
  },
  grabBar: {
    alignSelf: 'center',
    backgroundColor: Colors.GRAY_90,
    borderRadius: 10,
    height: 5,
    marginBottom: 14,
    marginTop: 10,
    width: 30,
  },
  title: {
    ...typographyStyles.normalTextSemiBold,
    color: Colors.DARK_GREY_TITLE,
    marginBottom: 10,
    marginHorizontal: 20,
  },
  list: { flexGrow: 0, flexShrink: 1 },
  card: { marginHorizontal: 20, paddingHorizontal: 12 },
  compactTexts: { height: 80 },
  buttons: { flexDirection: 'row' },
  button: { borderRadius: 0, height: 56, width: '50%' },
  goBackText: { color: Colors.DARK_GREY_TITLE, fontFamily: Fonts.Bold },
});
