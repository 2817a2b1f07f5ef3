import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  dialog: { padding: 16, paddingTop: 8 },
  title: { ...typographyStyles.titleXBlack, marginBottom: 24 },

  rows: { gap: 16 },
  row: { alignItems: 'center', flexDirection: 'row' },
  label: { ...typographyStyles.largeTextMedium, color: Colors['BLACK-100'], width: 112 },
  field: { flex: 1 },

  buttons: { flexDirection: 'row', gap: 16, marginTop: 24 },
  button: { flex: 1 },

  otpBox: { backgroundColor: Colors.WHITE, borderColor: Colors.SILVER, width: 64 },
  focusedOtpBox: { borderColor: Colors.Orange },
  otpDigit: { color: Colors['BLACK-100'] },
  note: { ...typographyStyles.normalTextMedium, color: Colors.TEXT_GREY, lineHeight: 20, marginVertical: 24 },

  centred: { alignItems: 'center' },
  instruction: {
    ...typographyStyles.largeTextMedium,
    color: Colors['BLACK-100'],
    lineHeight: 24,
    textAlign: 'center',
  },
  badge: {
    backgroundColor: Colors.YELLOW,
    borderRadius: 8,
    color: Colors['BLACK-100'],
    fontFamily: Fonts.ExtraBold,
    fontSize: Fonts.Size.SIZE_48,
    marginVertical: 24,
    minWidth: 112,
    overflow: 'hidden',
    paddingHorizontal: 24,
    paddingVertical: 8,
    textAlign: 'center',
  },
  wide: { alignSelf: 'stretch' },

  choices: { maxHeight: 400 },
  choice: { borderBottomColor: Colors.DIVIDER_GREY, borderBottomWidth: 1, padding: 16 },
  chosen: { backgroundColor: Colors.Orange },
  choiceText: { ...typographyStyles.largeTextMedium, color: Colors['BLACK-100'] },
  chosenText: { color: Colors.WHITE },
});
