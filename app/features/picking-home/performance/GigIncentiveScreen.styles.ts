import { StyleSheet } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { headerH2Font } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  image: { height: 92, width: 130 },
  total: {
    ...headerH2Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS, FontFamily.Gilroy.Heavy),
    lineHeight: 36,
    marginTop: 12,
    textAlign: 'center',
  },
  month: { paddingHorizontal: 16 },
});
