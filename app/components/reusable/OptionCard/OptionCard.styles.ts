import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export const styles = StyleSheet.create({
  darkCard: {
    // Always there, so that choosing a card moves nothing.
    borderColor: 'transparent',
    borderRadius: 8,
    borderWidth: 1,
    elevation: 2,
    marginVertical: 6,
    overflow: 'hidden',
  },
  selectedCard: { borderColor: Colors.GREEN_10 },
  lightCard: { width: '100%' },
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  darkRow: { backgroundColor: Colors.OTP_BOX_BG },
  selector: {
    alignItems: 'center',
    borderColor: Colors.GREY_9,
    borderRadius: 10,
    borderWidth: 1.5,
    height: 20,
    justifyContent: 'center',
    marginRight: 14,
    width: 20,
  },
  selectedSelector: { borderColor: Colors.GREEN_10 },
  dot: { backgroundColor: Colors.GREEN_10, borderRadius: 5, height: 10, width: 10 },
  text: { color: Colors.WHITE, flex: 1, fontFamily: Fonts.Regular, fontSize: Fonts.Size.XL },
  lightText: { color: Colors.BLACK },
});
