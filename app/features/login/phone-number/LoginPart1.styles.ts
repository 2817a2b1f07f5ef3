import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: 20 },
  input: {
    backgroundColor: Colors.OTP_BOX_BG,
    borderColor: Colors.OTP_BOX_BORDER,
    borderRadius: 5,
    borderWidth: 1,
    color: Colors.WHITE,
    fontFamily: Fonts.Medium,
    fontSize: Fonts.Size.XL,
    height: 54,
    marginHorizontal: 16,
    marginTop: 16,
    // No outline in the browser: the border shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingHorizontal: 16,
  },
  focusedInput: { borderColor: Colors.WHITE },
  error: {
    color: Colors.VALIDATION_ERROR,
    fontFamily: Fonts.Medium,
    fontSize: Fonts.Size.Normal,
    marginHorizontal: 16,
    marginTop: 12,
  },
  continue: { marginTop: 24 },
  // At the bottom where there is room, else below the button.
  version: { alignSelf: 'center', marginTop: 'auto', paddingTop: 20 },
  versionText: { color: Colors.LIGHT_GREY_TEXT, fontFamily: Fonts.Medium, fontSize: Fonts.Size.Small },
  buildType: { color: Colors.Orange, fontFamily: Fonts.Bold },
});
