import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  page: { backgroundColor: Colors['BLACK-100'], justifyContent: 'flex-end' },
  sheet: {
    backgroundColor: Colors.WHITE,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    flexGrow: 0,
    height: '80%',
  },
  form: { gap: 16, padding: 20 },
  close: {
    alignItems: 'center',
    height: 48,
    justifyContent: 'center',
    position: 'absolute',
    right: 4,
    top: 4,
    width: 48,
    zIndex: 1,
  },
  heading: { ...typographyStyles.size20TextExtraBold, color: Colors.DARK_GREY_TITLE, marginRight: 40 },
  warning: { ...typographyStyles.largeTextSemiBold, color: COLOR_TOKENS.COMMS.WARNING },
  done: { alignItems: 'center', gap: 20, justifyContent: 'center' },
  doneText: { ...typographyStyles.XTextBold, color: Colors.DARK_GREY_TITLE },
});
