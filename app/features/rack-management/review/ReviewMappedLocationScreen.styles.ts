import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  content: { paddingBottom: 16 },
  reading: { marginVertical: 40 },
  card: { marginHorizontal: 16, marginTop: 16 },
  masked: {
    ...typographyStyles.normalTextBold,
    backgroundColor: Colors.RED,
    color: Colors.WHITE,
    padding: 12,
    textAlign: 'center',
  },
});
