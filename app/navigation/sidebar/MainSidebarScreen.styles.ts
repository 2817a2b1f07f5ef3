import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, captionFont, subHeaderFont } from '@/components/theme/typography';

const INK = COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS;

export const styles = StyleSheet.create({
  menu: { backgroundColor: Colors.WHITE, flex: 1 },
  header: { backgroundColor: INK, flexDirection: 'row', gap: 14, paddingHorizontal: 16, paddingVertical: 20 },
  worker: { alignItems: 'flex-start', flex: 1, gap: 8 },
  name: { ...subHeaderFont(Colors.WHITE), lineHeight: 22 },
  role: {
    ...captionFont(Colors.WHITE),
    borderColor: COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS_INVERSE,
    borderRadius: 10,
    borderWidth: 1,
    lineHeight: 12,
    minHeight: 20,
    minWidth: 40,
    paddingHorizontal: 8,
    paddingVertical: 3,
    textTransform: 'uppercase',
  },
  mobile: { ...bodyFont(FontSizeDLS.BODY_B2.SIZE, Colors.WHITE, FontFamily.Gilroy.Medium), lineHeight: 18 },
  list: { gap: 26, paddingHorizontal: 16, paddingVertical: 24 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 24 },
  logo: { alignItems: 'center', marginRight: 2, minWidth: 24 },
  title: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE, INK), flexShrink: 1, lineHeight: 20 },
  collapsed: { transform: [{ rotate: '-90deg' }] },
  expanded: { transform: [{ rotate: '90deg' }] },
  badge: {
    ...bodyFont(FontSizeDLS.BODY_B3.SIZE, Colors.WHITE, FontFamily.Gilroy.Heavy),
    backgroundColor: COLOR_TOKENS.COMMS.NEGATIVE,
    borderRadius: 10,
    lineHeight: 20,
    minWidth: 20,
    overflow: 'hidden',
    paddingHorizontal: 7,
    textAlign: 'center',
  },
  subRow: { justifyContent: 'center', marginLeft: 32, minHeight: 44 },
  subTitle: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, COLOR_TOKENS.TEXTS.HIGH_EMPHASIS, FontFamily.Gilroy.Medium),
    lineHeight: 18,
  },
});
