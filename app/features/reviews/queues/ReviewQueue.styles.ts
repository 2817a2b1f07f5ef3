import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { allCapsFont } from '@/components/theme/typography';

const PADDING = 20;

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  waiting: { flex: 1, justifyContent: 'center' },
  section: { alignItems: 'center', flexDirection: 'row', gap: 12, paddingLeft: PADDING, paddingTop: 16 },
  sectionTitle: { color: Colors.Orange, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Normal },
  rule: { backgroundColor: Colors.Orange, flex: 1, height: 1 },
  list: { flexGrow: 1, padding: PADDING, paddingBottom: 4, paddingTop: 16 },
  empty: { color: Colors.WHITE, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Large },

  // Cards
  label: allCapsFont(Colors.WHITE),
  corner: { alignItems: 'flex-end', gap: 4 },
  line: { alignItems: 'center', flexDirection: 'row', gap: 4 },
  cold: { color: Colors.SKY_BLUE, fontFamily: Fonts.Bold, fontSize: Fonts.Size.ExtraSmall },
  time: { color: Colors.LIGHT_GREY_TEXT, fontFamily: Fonts.Regular, fontSize: Fonts.Size.ExtraSmall },
  status: { color: Colors.Orange, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Small },
  decisions: { flexDirection: 'row' },
  decision: { alignItems: 'center', flex: 1, height: 44, justifyContent: 'center' },
  reject: { backgroundColor: COLOR_TOKENS.SECONDARY.RED_1 },
  accept: { backgroundColor: COLOR_TOKENS.PRIMARY.GREEN_1 },
  decisionText: {
    color: Colors.WHITE,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Normal,
    textTransform: 'uppercase',
  },

  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
    gap: 16,
    justifyContent: 'center',
    zIndex: 2,
  },
  overlayText: { color: Colors.WHITE, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Large },
});
