import { StyleSheet } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';

const { HIGHEST_EMPHASIS } = COLOR_TOKENS.TEXTS;

export const styles = StyleSheet.create({
  margins: { marginBottom: 20, marginHorizontal: 16 },
  status: { ...bodyFont(FontSizeDLS.BODY_B2.SIZE), flexShrink: 1, lineHeight: 20, textAlign: 'right' },
  bubble: {
    alignItems: 'center',
    backgroundColor: HIGHEST_EMPHASIS,
    borderRadius: 8,
    flexDirection: 'row',
    gap: 4,
    justifyContent: 'center',
    minWidth: 50,
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
  bubbleAtEnd: { right: 20 },
  value: { ...bodyFont(FontSizeDLS.BODY_B3.SIZE, COLOR_TOKENS.SECONDARY.YELLOW_1), lineHeight: 18 },
  triangle: {
    borderLeftColor: 'transparent',
    borderLeftWidth: 5,
    borderRightColor: 'transparent',
    borderRightWidth: 5,
    borderTopColor: HIGHEST_EMPHASIS,
    borderTopWidth: 6,
    marginBottom: 2,
  },
  counts: { marginTop: 16 },
});
