import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export const styles = StyleSheet.create({
  bin: { flexDirection: 'row', paddingHorizontal: 20 },
  timeline: { alignItems: 'center', marginRight: 14, width: 13 },
  dot: {
    backgroundColor: Colors.LIGHT_GREY_TEXT,
    borderRadius: 6.5,
    height: 13,
    marginTop: 10,
    width: 13,
  },
  // Runs on to the next bin's dot.
  line: { backgroundColor: Colors.LIGHT_GREY_TEXT, flex: 1, marginBottom: -10, width: 1 },
  activeMark: { backgroundColor: Colors.Orange },
  content: { flex: 1, paddingBottom: 28 },
  header: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between', minHeight: 32 },
  locationId: {
    color: Colors.LIGHT_GREY_TEXT,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.X,
    letterSpacing: 1,
  },
  activeLocationId: { color: Colors.WHITE },
  hint: {
    color: Colors.LIGHT_GREY_TEXT,
    fontFamily: Fonts.Regular,
    fontSize: Fonts.Size.Normal,
    lineHeight: 20,
    marginTop: 4,
  },
  activeHint: { color: Colors.WHITE },
  link: { color: Colors.Orange, fontFamily: Fonts.Bold },
  strip: { backgroundColor: Colors.WHITE, borderRadius: 4, marginTop: 12 },
  image: { height: 82, margin: 3, width: 82 },
  emptyTile: { backgroundColor: Colors.WHITE, height: 88, width: 88 },
});
