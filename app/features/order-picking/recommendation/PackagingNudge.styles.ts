import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

const BAND = 110;
const DISC = 170;
const BUTTON_ROOM = 100;

export const styles = StyleSheet.create({
  nudge: { flex: 1 },
  band: {
    alignItems: 'center',
    backgroundColor: COLOR_TOKENS.SECONDARY.GREY_100,
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
    flexDirection: 'row',
    height: BAND,
    justifyContent: 'space-between',
    overflow: 'hidden',
    paddingHorizontal: 20,
  },
  disc: {
    borderRadius: DISC / 2,
    bottom: -70,
    height: DISC,
    opacity: 0.9,
    position: 'absolute',
    right: -36,
    width: DISC,
  },
  order: { flexShrink: 1 },
  newOrder: {
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Normal,
    letterSpacing: 3,
    textTransform: 'uppercase',
  },
  orderId: { ...typographyStyles.size24TextBold, color: Colors.WHITE, marginTop: 4 },
  picture: { height: 100, width: 100 },
  content: { paddingBottom: BUTTON_ROOM, paddingHorizontal: 20, paddingTop: 28 },
  heading: { ...typographyStyles.XTextBold, color: Colors.WHITE },
  bags: { columnGap: 16, flexDirection: 'row', flexWrap: 'wrap', marginTop: 8 },
  tile: { alignItems: 'center', marginTop: 24, width: '28%' },
  card: {
    alignItems: 'center',
    aspectRatio: 1,
    backgroundColor: Colors.WHITE,
    borderRadius: 16,
    justifyContent: 'center',
    width: '100%',
  },
  bag: { height: '70%', width: '70%' },
  quantity: {
    backgroundColor: COLOR_TOKENS.PRIMARY.GREEN_3,
    borderRadius: 12,
    color: Colors.WHITE,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Normal,
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 3,
    position: 'absolute',
    top: -12,
  },
  material: {
    color: Colors.GREY_PALETTE.SEMI_DARK_GREY,
    fontFamily: Fonts.Medium,
    fontSize: Fonts.Size.Small,
    marginTop: 8,
    textAlign: 'center',
  },
  button: { bottom: 20, left: 20, position: 'absolute', right: 20 },
});
