import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { headerH4Font } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderColor: COLOR_TOKENS.DISABLED.SLATE_ALPHA_15,
    borderRadius: 16,
    borderWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: 16,
    marginVertical: 8,
    padding: 16,
  },
  text: { ...headerH4Font(COLOR_TOKENS.TEXTS.HIGH_EMPHASIS), lineHeight: 28 },
});
