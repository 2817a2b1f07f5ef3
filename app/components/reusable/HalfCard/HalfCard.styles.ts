import { StyleSheet } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, headerH3Font } from '@/components/theme/typography';
import { APP_SPACING } from './HalfCard.constants';

export const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: 24, borderTopRightRadius: 24 },
  close: {
    alignItems: 'center',
    backgroundColor: COLOR_TOKENS.DISABLED.SLATE_15,
    borderRadius: 18,
    height: 36,
    justifyContent: 'center',
    position: 'absolute',
    right: 20,
    top: 20,
    width: 36,
    zIndex: 1,
  },
  header: { flexGrow: 0, flexShrink: 1 },
  headerContent: { paddingHorizontal: APP_SPACING.REGULAR, paddingTop: APP_SPACING.LARGE },
  besideClose: { paddingRight: 64 },
  titleRow: { alignItems: 'center', flexDirection: 'row' },
  titleIcon: { marginRight: APP_SPACING.SMALL },
  title: { ...headerH3Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS), flexShrink: 1 },
  subTitle: {
    ...bodyFont(
      FontSizeDLS.BODY_B1.SIZE,
      COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS,
      FontFamily.Gilroy.Regular,
    ),
    lineHeight: 22,
    marginTop: APP_SPACING.SMALL,
  },
  content: { flexShrink: 1 },
  footer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingBottom: APP_SPACING.LARGE,
    paddingHorizontal: APP_SPACING.REGULAR,
    paddingTop: 28,
  },
  half: { paddingHorizontal: 8, width: '48%' },
  whole: { width: '100%' },
});
