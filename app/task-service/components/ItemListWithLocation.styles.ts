import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export const styles = StyleSheet.create({
  location: { alignItems: 'center', flexDirection: 'row', gap: 12, marginBottom: 12, marginTop: 5 },
  dot: { backgroundColor: Colors.Orange, borderRadius: 6.5, height: 13, width: 13 },
  locationId: {
    color: Colors.DARK_GREY_TITLE,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Large,
    letterSpacing: 1,
  },
  locationIdOnDark: { color: Colors.WHITE },
});
