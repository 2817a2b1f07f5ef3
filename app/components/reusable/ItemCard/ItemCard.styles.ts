import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS, FontsWeight } from '@/components/theme/fonts';
import { elevate } from '@/components/theme/layout';
import { allCapsFont, bodyFont, captionFont, subHeaderFont } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderRadius: 12,
    flexDirection: 'row',
    paddingLeft: 12,
  },
  cardWithFooter: { backgroundColor: Colors.WHITE, borderRadius: 12 },
  cardOverFooter: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  shadow: elevate(4),
  picture: { marginVertical: 12 },
  image: { borderRadius: 8, height: 100, width: 100 },
  zoom: { bottom: 0, height: 88, justifyContent: 'flex-end', left: 0, position: 'absolute', width: 88 },
  zoomDisc: {
    alignItems: 'center',
    backgroundColor: Colors.TRANSPARENT_WHITE_BACKGROUND,
    borderRadius: 12,
    height: 24,
    justifyContent: 'center',
    width: 24,
  },
  details: { flex: 1, minHeight: 100, justifyContent: 'center', padding: 12, paddingVertical: 16 },
  detailsWithDate: { paddingTop: 25 },
  title: { ...bodyFont(), lineHeight: 17 },
  titleBesideMenu: { paddingRight: 24 },
  shortDescription: { ...captionFont(), lineHeight: 14, marginTop: 2 },
  line: {
    alignItems: 'center',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 4,
    justifyContent: 'space-between',
    marginTop: 4,
  },
  variant: bodyFont(FontSizeDLS.BODY_B1.SIZE),
  mrp: captionFont(COLOR_TOKENS.SECONDARY.GREY_100),
  quantity: {
    ...subHeaderFont(Colors.WHITE, undefined, FontFamily.Gilroy.Black),
    alignSelf: 'flex-start',
    backgroundColor: COLOR_TOKENS.PRIMARY.GREEN_3,
    borderRadius: 8,
    marginTop: 6,
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 3,
  },
  badge: {
    backgroundColor: COLOR_TOKENS.SECONDARY.TEAL_2,
    borderRadius: 4,
    paddingHorizontal: 8,
    paddingVertical: 2,
  },
  topEdge: { alignItems: 'flex-start', left: 12, position: 'absolute', right: 0, top: 0 },
  hangingBadge: { borderTopLeftRadius: 0, borderTopRightRadius: 0 },
  badgeText: allCapsFont(COLOR_TOKENS.SECONDARY.TEAL_1),
  boldBadgeText: { ...captionFont(), fontWeight: FontsWeight[600] },
  footer: {
    backgroundColor: Colors.WHITE,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
  },
  divider: { left: 0, position: 'absolute', top: 0 },
});
