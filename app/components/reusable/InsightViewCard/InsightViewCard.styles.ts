import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontSizeDLS } from '@/components/theme/fonts';
import { elevate } from '@/components/theme/layout';
import { bodyFont, captionFont } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.WHITE,
    borderRadius: 18,
    flexDirection: 'row',
    padding: 20,
    ...elevate(6),
  },
  pictureColumn: { flexShrink: 1, paddingRight: 15, width: 140 },
  picture: { borderRadius: 14, height: 110 },
  texts: { flex: 1, minWidth: 118 },
  headerLine: { alignItems: 'center', flexDirection: 'row', gap: 4 },
  headerText: { ...captionFont(COLOR_TOKENS.TEXTS.LOW_EMPHASIS), flexShrink: 1, lineHeight: 14 },
  title: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS),
    lineHeight: 19,
    marginBottom: 8,
    marginTop: 10,
  },
  cta: { alignItems: 'center', flexDirection: 'row', gap: 6, marginTop: 'auto' },
  ctaText: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, COLOR_TOKENS.PRIMARY.ORANGE_1),
    flexShrink: 1,
    lineHeight: 18,
  },
  arrowDisc: {
    alignItems: 'center',
    backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_1,
    borderRadius: 9,
    height: 18,
    justifyContent: 'center',
    width: 18,
  },
  arrow: { transform: [{ rotate: '180deg' }] },
});
