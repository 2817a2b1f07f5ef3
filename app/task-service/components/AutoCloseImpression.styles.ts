import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  notice: { ...StyleSheet.absoluteFill, zIndex: 2 },
  backdrop: { alignItems: 'center', flex: 1, paddingTop: '50%' },
  page: { alignItems: 'center', backgroundColor: Colors.DarkBlue, flex: 1 },
  scan: { alignItems: 'flex-end', alignSelf: 'stretch', marginBottom: 10, marginHorizontal: 10 },
  title: { ...typographyStyles.whiteTitleX, marginHorizontal: 20, textAlign: 'center' },
  subTitle: { ...typographyStyles.whiteTextNormal, marginTop: 8, textAlign: 'center' },
  errorIcon: { marginBottom: 12, marginTop: 30 },
  errorTitle: { ...typographyStyles.boldWhiteTitle, marginHorizontal: 20, textAlign: 'center' },
  buttonBar: {
    backgroundColor: Colors.DarkBlue,
    bottom: 0,
    left: 0,
    paddingBottom: 15,
    paddingHorizontal: 10,
    position: 'absolute',
    right: 0,
  },
  pageButtonBar: { paddingBottom: 0, paddingHorizontal: 0 },
  button: { borderRadius: 0, height: 60 },

  confirmation: { alignSelf: 'stretch', flex: 1 },
  confirmationContent: { paddingBottom: 90 },
  capacity: { alignItems: 'center', backgroundColor: Colors.WHITE, paddingVertical: 12, width: '100%' },
  capacityLabel: {
    color: Colors.GREY_6,
    fontFamily: Fonts.Regular,
    fontSize: Fonts.Size.Normal,
    fontWeight: '500',
  },
  capacityValue: { ...typographyStyles.size32TextBold, color: Colors.GRAY_80, lineHeight: 56, marginTop: -7 },
});
