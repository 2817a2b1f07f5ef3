import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS, Fonts } from '@/components/theme/fonts';
import { elevate } from '@/components/theme/layout';
import { allCapsFont, bodyFont, headerH3Font, headerH5Font } from '@/components/theme/typography';

const { GREEN_1 } = COLOR_TOKENS.PRIMARY;

export const styles = StyleSheet.create({
  content: { alignItems: 'center', flexShrink: 1, width: '100%' },
  // On a low display the card shrinks, and in it the picture, so that the count below stays in sight.
  card: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderRadius: 16,
    flexShrink: 1,
    overflow: 'hidden',
    paddingBottom: 24,
    paddingTop: 48,
    width: '90%',
  },
  badge: {
    backgroundColor: COLOR_TOKENS.SECONDARY.YELLOW_2,
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
    paddingHorizontal: 10,
    paddingVertical: 4,
    position: 'absolute',
    top: 0,
  },
  badgeText: allCapsFont(COLOR_TOKENS.SECONDARY.YELLOW_3),
  image: { aspectRatio: 1, borderRadius: 12, flexShrink: 1, height: 120 },
  zoom: {
    alignItems: 'center',
    height: 48,
    justifyContent: 'center',
    position: 'absolute',
    right: 4,
    top: 4,
    width: 48,
  },
  title: { ...headerH5Font(), lineHeight: 24, marginTop: 16, textAlign: 'center', width: '90%' },
  variant: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE), marginTop: 6, textAlign: 'center' },
  mrp: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, Colors.TEXT_GREY, FontFamily.Gilroy.Medium),
    marginTop: 6,
  },
  message: {
    color: Colors.WHITE,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.X,
    marginTop: 32,
    textAlign: 'center',
  },
  pill: {
    backgroundColor: Colors.WHITE,
    borderRadius: 32,
    marginVertical: 16,
    paddingHorizontal: 32,
    paddingVertical: 12,
  },
  completePill: { ...elevate(8), backgroundColor: GREEN_1 },
  count: { ...headerH3Font(GREEN_1), fontVariant: ['tabular-nums'] },
  completeCount: { color: Colors.WHITE },
});
