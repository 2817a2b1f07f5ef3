import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { allCapsFont, bodyFont, captionFont, headerH5Font } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  card: { borderRadius: 12 },
  // The inner margin belongs to the touchable, so that the whole card takes the tap.
  touchable: { padding: 16, paddingTop: 20 },
  topLine: { flexDirection: 'row', gap: 12, justifyContent: 'space-between', marginBottom: 16 },
  jobType: { borderRadius: 4, flexShrink: 1, paddingHorizontal: 8, paddingVertical: 4 },
  jobTypeText: allCapsFont(Colors.WHITE, 1.6),
  date: { ...captionFont(undefined, undefined, FontFamily.Gilroy.Regular), paddingTop: 4 },
  title: { ...headerH5Font(Colors.DarkBlue), lineHeight: 23 },
  subTitle: {
    ...bodyFont(
      FontSizeDLS.BODY_B3.SIZE,
      COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS,
      FontFamily.Gilroy.Regular,
    ),
    lineHeight: 18,
    marginTop: 2,
  },
  status: { alignItems: 'center', flexDirection: 'row', gap: 6, marginTop: 20 },
  statusText: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE), flexShrink: 1 },
});
