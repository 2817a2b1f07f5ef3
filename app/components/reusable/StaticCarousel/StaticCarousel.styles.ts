import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { captionFont, headerH5Font, typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  // Not `flex: 1`, which on Android overrides the `flexBasis: 'auto'` that some screens pass in.
  panel: {
    alignItems: 'center',
    flexBasis: 0,
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: 24,
  },
  image: { height: 200, width: 200 },
  mainHeading: {
    ...typographyStyles.size32ExtraBold,
    color: Colors.WHITE,
    marginTop: 16,
    textAlign: 'center',
  },
  title: { ...headerH5Font(Colors.WHITE), lineHeight: 24, marginTop: 16, textAlign: 'center' },
  subTitle: {
    ...captionFont(Colors.GREY_PALETTE.SEMI_DARK_GREY, 12),
    lineHeight: 18,
    marginTop: 8,
    textAlign: 'center',
  },
});
