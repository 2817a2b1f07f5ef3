import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, headerH3Font } from '@/components/theme/typography';

const { HIGHEST_EMPHASIS } = COLOR_TOKENS.TEXTS;
const { SIZE: BODY_SIZE } = FontSizeDLS.BODY_B1;

/** The alerts of the cycle-count screens. */
export const cycleCountStyles = StyleSheet.create({
  modalCard: { width: '90%' },
  modalTitle: headerH3Font(HIGHEST_EMPHASIS, FontFamily.Gilroy.Heavy),
  modalDescription: bodyFont(BODY_SIZE, HIGHEST_EMPHASIS, FontFamily.Gilroy.Regular),
  modalDescriptionBold: bodyFont(BODY_SIZE, HIGHEST_EMPHASIS, FontFamily.Gilroy.Bold),
  modalButton: { backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_1, borderRadius: 12 },
  modalButtonText: bodyFont(BODY_SIZE, Colors.WHITE, FontFamily.Gilroy.Bold),
});
