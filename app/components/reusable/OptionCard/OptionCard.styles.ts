import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { elevate } from '@/components/theme/layout';

export const styles = StyleSheet.create({
  darkCard: {
    // Always there, so that choosing a card moves nothing.
    borderColor: 'transparent',
    borderRadius: 8,
    borderWidth: 1,
    ...elevate(2),
    marginVertical: 6,
    overflow: 'hidden',
  },
  selectedCard: { borderColor: Colors.GREEN_10 },
  lightCard: { width: '100%' },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 14,
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  darkRow: { backgroundColor: Colors.OTP_BOX_BG },
  text: { color: Colors.WHITE, flex: 1, fontFamily: Fonts.Regular, fontSize: Fonts.Size.XL },
  lightText: { color: Colors.BLACK },
});
