import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

const PADDING = 16;

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  caption: {
    color: Colors.WHITE,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Large,
    marginBottom: 12,
    marginHorizontal: PADDING,
    marginTop: 16,
  },
  title: { ...typographyStyles.whiteTitleX, marginBottom: 12, textAlign: 'center' },
  list: { flex: 1 },
  listContent: { marginHorizontal: PADDING },
  subTitle: {
    color: Colors.WHITE,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Large,
    lineHeight: 22,
    marginBottom: 12,
    textAlign: 'center',
  },
  column: { paddingBottom: PADDING, paddingHorizontal: PADDING },
  centred: { flex: 1, justifyContent: 'center', paddingHorizontal: PADDING },
  frame: {
    borderColor: Colors.Orange,
    borderRadius: 4,
    borderStyle: 'dashed',
    borderWidth: 1,
    marginBottom: 20,
    padding: 12,
    paddingBottom: 0,
  },
  card: { paddingHorizontal: 12 },
  barcodeStrip: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 10,
    justifyContent: 'center',
    paddingTop: 8,
  },
  barcode: {
    color: Colors.DARK_GREY_TITLE,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Normal,
    textTransform: 'uppercase',
  },
  note: {
    color: Colors.Orange,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Large,
    marginBottom: 12,
    paddingVertical: 16,
    textAlign: 'center',
  },
  retry: { marginBottom: 12 },
  waiting: { marginTop: 8 },

  buttons: { flexDirection: 'row', gap: 12 },
  buttonsAtBottom: { padding: PADDING },
  button: { flex: 1 },

  options: { flexDirection: 'row', gap: 12, marginBottom: 20 },
  option: {
    alignItems: 'center',
    borderColor: Colors.WHITE,
    borderRadius: 4,
    borderWidth: 1,
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    padding: 12,
  },
  chosen: { borderColor: Colors.Orange },
  optionText: { color: Colors.WHITE, flexShrink: 1, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Normal },
  chosenText: { color: Colors.Orange },
});
