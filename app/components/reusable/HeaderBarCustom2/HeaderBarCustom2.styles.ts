import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS, Fonts } from '@/components/theme/fonts';
import { elevate } from '@/components/theme/layout';
import { bodyFont, headerH5Font } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  bar: { overflow: 'hidden' },
  shadow: elevate(15),
  row: { alignItems: 'center', flexDirection: 'row', minHeight: 56 },
  action: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    minWidth: 48,
    paddingHorizontal: 14,
  },
  texts: { flex: 1, paddingVertical: 8 },
  textsAtStart: { paddingLeft: 16 },
  textsAtEnd: { paddingRight: 16 },
  titleRow: { alignItems: 'center', flexDirection: 'row' },
  title: { ...headerH5Font(), flexShrink: 1, lineHeight: 24 },
  attachedText: { color: Colors.WHITE, fontFamily: Fonts.Bold, fontSize: Fonts.Size.XL, lineHeight: 28 },
  attachedIcon: { justifyContent: 'center', marginVertical: -8, minHeight: 48, paddingHorizontal: 14 },
  subTitle: {
    ...bodyFont(FontSizeDLS.BODY_B3.SIZE, undefined, FontFamily.Gilroy.Regular),
    letterSpacing: Fonts.LetterSpacing.Near,
    lineHeight: 18,
  },
  compact: { alignItems: 'center', flexDirection: 'row' },
  compactTexts: { flexShrink: 1 },
  compactTitle: { color: Colors.WHITE, fontFamily: Fonts.Bold, fontSize: Fonts.Size.XL, lineHeight: 28 },
  compactSubTitle: {
    color: Colors.WHITE,
    fontFamily: Fonts.Medium,
    fontSize: Fonts.Size.Small,
    letterSpacing: Fonts.LetterSpacing.Near,
  },
});
