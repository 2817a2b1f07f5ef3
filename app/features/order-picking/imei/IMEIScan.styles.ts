import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

const { ORANGE_1 } = COLOR_TOKENS.PRIMARY;
const whiteBold = { color: Colors.WHITE, fontFamily: Fonts.Bold };

export const styles = StyleSheet.create({
  page: { backgroundColor: Colors['BLACK-100'] },
  title: { fontSize: 13 },
  attachedTitle: { color: ORANGE_1, fontSize: 17 },
  action: { color: ORANGE_1, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Normal },
  // Shrinks on a low display, so that both IMEI numbers can be read.
  illustration: { alignItems: 'center', flexShrink: 1, marginTop: 50 },
  sheet: {
    backgroundColor: Colors.WHITE,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    bottom: 0,
    gap: 20,
    left: 0,
    padding: 20,
    position: 'absolute',
    right: 0,
  },
  sheetTitle: { ...typographyStyles.XTextBold, color: COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS },
  progress: {
    color: Colors.WHITE,
    fontFamily: Fonts.Medium,
    fontSize: Fonts.Size.Large,
    marginVertical: 24,
    textAlign: 'center',
  },
  row: {
    alignItems: 'center',
    borderColor: Colors.WHITE,
    borderRadius: 12,
    borderWidth: 1,
    flexDirection: 'row',
    marginBottom: 12,
    marginHorizontal: 20,
    paddingLeft: 12,
  },
  rowTexts: { flex: 1, paddingHorizontal: 12, paddingVertical: 10 },
  position: { color: Colors.WHITE, fontFamily: Fonts.Medium, fontSize: Fonts.Size.Small },
  imei: { ...whiteBold, fontSize: Fonts.Size.Large, marginTop: 2 },
  undo: { alignItems: 'center', height: 48, justifyContent: 'center', width: 48 },
  error: {
    alignItems: 'center',
    backgroundColor: COLOR_TOKENS.COMMS.NEGATIVE,
    borderRadius: 12,
    flexDirection: 'row',
    gap: 12,
    marginBottom: 12,
    marginHorizontal: 20,
    padding: 12,
  },
  errorText: { ...whiteBold, flex: 1, fontSize: Fonts.Size.Normal },
  confirm: { marginBottom: 20, marginHorizontal: 20, marginTop: 'auto' },
});
