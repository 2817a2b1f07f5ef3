import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, headerH4Font } from '@/components/theme/typography';

const { Gilroy } = FontFamily;
const DOT = 13;

export const styles = StyleSheet.create({
  list: { flex: 1 },
  entry: { flexDirection: 'row' },
  timeline: { alignItems: 'center', marginRight: 12, paddingTop: 9.5, width: DOT },
  dot: { borderRadius: DOT / 2, height: DOT, width: DOT },
  // Reaches down to the dot of the next entry.
  line: { flex: 1, marginBottom: -9.5, width: 1.5 },
  body: { flex: 1, paddingBottom: 24 },
  titleRow: { alignItems: 'center', flexDirection: 'row', minHeight: 32 },
  titleWithoutProgress: { marginBottom: 8 },
  title: { ...headerH4Font(Colors.WHITE, Gilroy.Heavy), flexShrink: 1, letterSpacing: 2 },
  plainTitle: { fontSize: FontSizeDLS.BODY_B1.SIZE, letterSpacing: FontSizeDLS.BODY_B1.LETTER_SPACING },
  floor: { borderRadius: 4, marginLeft: 8, paddingHorizontal: 8, paddingVertical: 3 },
  floorText: bodyFont(FontSizeDLS.ALL_CAPS.SIZE, Colors.WHITE),
  success: { marginLeft: 'auto', paddingLeft: 8 },
  toggle: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44, paddingRight: 24 },
  unfoldedToggle: { marginTop: 8 },
  toggleText: bodyFont(undefined, COLOR_TOKENS.PRIMARY.ORANGE_1),
  progress: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', marginBottom: 8, marginTop: 4 },
  progressText: bodyFont(undefined, Colors.WHITE, Gilroy.Regular),
  progressDot: {
    backgroundColor: Colors.WHITE,
    borderRadius: 2,
    height: 4,
    marginHorizontal: 6,
    width: 4,
  },
});
