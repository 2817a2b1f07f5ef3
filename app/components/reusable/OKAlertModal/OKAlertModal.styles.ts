import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  dimmed: {
    alignItems: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
    flex: 1,
    justifyContent: 'center',
  },
  card: { backgroundColor: Colors.WHITE, borderRadius: 5, maxHeight: '92%', width: '70%' },
  largeCard: { borderRadius: 20, width: '90%' },
  close: { padding: 12, position: 'absolute', right: 0, top: 0, zIndex: 1 },
  body: { alignItems: 'center', flexShrink: 1, padding: 25 },
  message: { alignSelf: 'stretch', flexGrow: 0, flexShrink: 1 },
  messageContent: { alignItems: 'center' },
  title: {
    ...typographyStyles.XLTextBold,
    color: Colors.DarkBlue,
    marginTop: 10,
    paddingHorizontal: 4,
    textAlign: 'center',
  },
  titleHighlight: { color: Colors.Orange },
  description: {
    ...typographyStyles.largeTextSemiBold,
    color: Colors.TEXT_GREY,
    marginTop: 10,
    textAlign: 'center',
  },
  rows: { alignSelf: 'stretch', marginVertical: 20 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  largeRow: { flexDirection: 'row', justifyContent: 'center' },
  rowText: { ...typographyStyles.normalTextBold, flexShrink: 1 },
  rowKey: { color: Colors.TEXT_GREY },
  rowValue: { color: Colors.BLACK, marginLeft: 12, textAlign: 'right' },
  largeRowValue: { color: Colors.BLACK, textAlign: 'left' },
  broken: { borderStyle: 'dashed', marginVertical: 10 },
  buttonContainer: { marginTop: 20, width: '75%' },
  button: { backgroundColor: Colors.BUTTON_BLUE_VARIANT, borderRadius: 3 },
  largeButton: { backgroundColor: Colors.ORANGE_PRIMARY, borderRadius: 12 },
  largeButtonText: { fontFamily: Fonts.Bold, fontSize: Fonts.Size.Normal },
});
