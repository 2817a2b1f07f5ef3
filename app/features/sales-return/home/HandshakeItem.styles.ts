import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

const { ORANGE_1 } = COLOR_TOKENS.PRIMARY;

export const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.WHITE,
    borderColor: Colors.GREY_C,
    borderRadius: 12,
    borderWidth: 1,
    marginBottom: 12,
    overflow: 'hidden',
  },
  finishedCard: { backgroundColor: COLOR_TOKENS.PRIMARY.GREEN_4, borderColor: COLOR_TOKENS.PRIMARY.GREEN_1 },
  top: {
    alignItems: 'flex-start',
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    padding: 12,
  },
  info: { flexShrink: 1, gap: 6 },
  titleLine: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  serial: {
    ...typographyStyles.smallTextBold,
    backgroundColor: Colors.DarkBlue,
    borderRadius: 4,
    color: Colors.WHITE,
    overflow: 'hidden',
    paddingHorizontal: 6,
    paddingVertical: 3,
  },
  title: { ...typographyStyles.normalTextMedium, color: Colors.TEXT_GREY },
  orderNumber: { ...typographyStyles.largeTextMedium, color: Colors.TEXT_GREY },
  orderNumberEnd: { color: Colors.DarkBlue, fontFamily: Fonts.ExtraBold, fontSize: Fonts.Size.X },
  executive: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  executiveLogo: {
    alignItems: 'center',
    backgroundColor: ORANGE_1,
    borderRadius: 10,
    height: 20,
    justifyContent: 'center',
    width: 20,
  },
  executiveName: { ...typographyStyles.normalTextMedium, color: Colors.DarkBlue, flexShrink: 1 },
  small: { minWidth: 108 },
  strip: {
    backgroundColor: COLOR_TOKENS.DISABLED.SLATE_ALPHA_05,
    flexDirection: 'row',
    gap: 24,
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  bags: { flexShrink: 1 },
  stripLabel: { ...typographyStyles.smallTextRegular, color: Colors.TEXT_GREY },
  stripValue: { ...typographyStyles.normalTextBold, color: Colors.DarkBlue, marginTop: 2 },
  action: {
    alignItems: 'center',
    borderTopColor: Colors.DIVIDER_GREY,
    borderTopWidth: 1,
    justifyContent: 'center',
    minHeight: 48,
  },
  actionText: { ...typographyStyles.normalTextBold, color: ORANGE_1 },
  disabledText: { color: Colors.GREY_9 },
});
