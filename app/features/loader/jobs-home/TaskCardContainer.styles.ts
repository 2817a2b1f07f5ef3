import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export const styles = StyleSheet.create({
  supplier: { color: Colors['BLACK-100'], fontFamily: Fonts.Bold, fontSize: Fonts.Size.Large },
  orderLabel: { color: Colors.LIGHT_GREY_TEXT, fontFamily: Fonts.Regular },
  corner: { alignItems: 'flex-end', gap: 4 },
  cold: { alignItems: 'center', flexDirection: 'row', gap: 4 },
  coldText: { color: Colors.SKY_BLUE, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Small },
  created: { color: Colors.LIGHT_GREY_TEXT, fontFamily: Fonts.Regular, fontSize: Fonts.Size.Small },
});
