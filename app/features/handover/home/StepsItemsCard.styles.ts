import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS, Fonts } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';

const { PURPLE_LIGHT, DEEP_PURPLE } = Colors.PURPLE_PALETTE;

export const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    borderColor: PURPLE_LIGHT,
    borderRadius: 16,
    borderWidth: 2,
    flexDirection: 'row',
    paddingHorizontal: 16,
    paddingVertical: 20,
  },
  label: {
    ...bodyFont(FontSizeDLS.BODY_B3.SIZE, DEEP_PURPLE, Fonts.ExtraBold),
    backgroundColor: PURPLE_LIGHT,
    borderRadius: 6,
    left: 14,
    lineHeight: 24,
    overflow: 'hidden',
    paddingHorizontal: 10,
    position: 'absolute',
    top: -14,
  },
  title: {
    ...bodyFont(FontSizeDLS.SUBHEADER.SIZE, Colors.DarkBlue),
    flex: 3,
    lineHeight: 26,
  },
  message: { fontFamily: FontFamily.Gilroy.Regular },
  picture: { flex: 1, height: 100 },
});
