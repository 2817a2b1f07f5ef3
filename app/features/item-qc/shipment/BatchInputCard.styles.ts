import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

const { normalTextBold, normalTextMedium, smallTextMedium, smallTextRegular, largeTextMedium } =
  typographyStyles;

export const styles = StyleSheet.create({
  card: { borderBottomColor: Colors.GRAY_90, borderBottomWidth: 1, paddingTop: 8 },
  title: { ...typographyStyles.titleLarge, marginTop: 4 },
  row: { flexDirection: 'row', gap: 16, marginTop: 12 },
  spread: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  half: { flex: 1 },
  label: { ...normalTextMedium, color: Colors.TEXT_GREY },
  fieldLabel: { ...normalTextMedium, color: Colors.TEXT_GREY, marginBottom: 6 },
  note: { ...smallTextMedium, color: Colors.TEXT_GREY, marginTop: 6 },
  error: { ...smallTextRegular, color: Colors.RED, marginTop: 4 },
  red: { color: Colors.RED },

  link: { justifyContent: 'center', minHeight: 44 },
  linkText: { ...normalTextBold, color: Colors.Orange },
  inactive: { color: Colors.SILVER },
  underlined: { textDecorationLine: 'underline' },
  quiet: { ...smallTextMedium, color: Colors.TEXT_GREY },
  besideField: { flex: 1, paddingTop: 25 },
  toTheRight: { marginLeft: 'auto' },

  dateBox: {
    alignItems: 'center',
    borderColor: Colors.LIGHT_GREY_TEXT,
    borderRadius: 4,
    borderWidth: 1,
    flexDirection: 'row',
    minHeight: 48,
  },
  wrongBox: { borderColor: Colors.RED },
  readOnly: { backgroundColor: Colors.GRAY_20 },
  datePart: { ...largeTextMedium, color: Colors.INPUT_TEXT_COLOR, flex: 1, textAlign: 'center' },
  placeholder: { color: Colors.INPUT_PLACEHOLDER_TEXT_COLOR },
  slash: { ...typographyStyles.XLTextBold, color: Colors.Orange },

  besideArrow: { paddingRight: 40 },
  arrow: {
    alignItems: 'center',
    height: 48,
    justifyContent: 'center',
    position: 'absolute',
    right: 0,
    top: 0,
    width: 44,
  },
  prices: { borderColor: Colors.GRAY_90, borderRadius: 4, borderWidth: 1, marginTop: 4, overflow: 'hidden' },
  price: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 16 },
  chosenPrice: { backgroundColor: Colors.ORANGE_PALETTE.ACCENT_LIGHT },
  priceText: { ...largeTextMedium, color: Colors.INPUT_TEXT_COLOR },
});
