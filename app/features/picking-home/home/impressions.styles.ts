import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { FontFamily, Fonts } from '@/components/theme/fonts';
import { headerH2Font, subHeaderFont } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    gap: 28,
    justifyContent: 'center',
    padding: 16,
  },
  title: { ...headerH2Font(Colors.WHITE, FontFamily.Gilroy.Heavy), lineHeight: 34, textAlign: 'center' },
  // The pictures give way on a low display: the button must be seen.
  picture: { flexShrink: 1, height: 272, width: 258 },
  trophy: { flexShrink: 1 },
  message: {
    ...subHeaderFont(Colors.WHITE, undefined, FontFamily.Gilroy.Medium),
    lineHeight: 26,
    textAlign: 'center',
  },
  heavy: { fontFamily: FontFamily.Gilroy.Heavy },
  value: {
    color: Colors.WHITE,
    fontFamily: FontFamily.Gilroy.Heavy,
    fontSize: Fonts.Size.SIZE_48,
    lineHeight: 56,
  },
  keepMoving: { borderRadius: 30, width: '90%' },
  yaay: { width: '70%' },
});
