import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  body: { flex: 1 },
  list: { paddingHorizontal: 16, paddingVertical: 12 },
  label: {
    alignItems: 'center',
    backgroundColor: Colors.GRAY_30,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 6,
  },
  labelText: { ...typographyStyles.smallTextBold, color: Colors.DARK_GREY_TITLE },
  card: { borderTopLeftRadius: 0, borderTopRightRadius: 0, paddingHorizontal: 12 },
  quantity: StyleSheet.absoluteFill,
});
