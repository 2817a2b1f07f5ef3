import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, backgroundColor: Colors.WHITE },
  dark: { backgroundColor: Colors.DarkBlue },
  halfBackground: { height: '45%', left: 0, position: 'absolute', right: 0, top: 0 },
  cards: { gap: 16, padding: 16 },

  body: { flex: 1 },
  inputContent: { flexGrow: 1 },
  strip: { backgroundColor: Colors.DarkBlue, height: 8 },
  section: { backgroundColor: Colors.GRAY_20, flexGrow: 1, padding: 16 },
  subTitle: { ...typographyStyles.normalTextMedium, color: Colors.GREY_6 },
  locationId: { ...typographyStyles.size32TextBold, color: Colors.DarkBlue, marginBottom: 16, marginTop: 4 },
  inputs: { backgroundColor: Colors.WHITE, borderRadius: 8, padding: 16 },
  inputsTitle: { ...typographyStyles.largeTextSemiBold, color: Colors.DarkBlue },
  quantity: { marginTop: 16 },
  heading: { ...typographyStyles.normalTextMedium, color: Colors.GREY_6, marginBottom: 6 },
  input: { borderColor: Colors.SILVER, borderRadius: 4, borderWidth: 1, overflow: 'hidden' },
  inputText: { flexGrow: 1, paddingHorizontal: 12 },
  message: {
    alignItems: 'center',
    backgroundColor: Colors.RED,
    borderRadius: 8,
    flexDirection: 'row',
    marginTop: 16,
    padding: 12,
  },
  messageText: { ...typographyStyles.normalTextMedium, color: Colors.WHITE, flex: 1 },
  messageRule: { backgroundColor: Colors.WHITE, height: 16, marginHorizontal: 12, width: 1 },
});
