import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export const PADDING = 20;

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  waiting: { flex: 1, justifyContent: 'center' },
  body: { flex: 1, paddingHorizontal: PADDING, paddingTop: 16 },
  section: { alignItems: 'center', flexDirection: 'row', gap: 12, marginBottom: 16 },
  sectionTitle: { color: Colors.Orange, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Normal },
  rule: { backgroundColor: Colors.Orange, flex: 1, height: 1 },
  empty: { color: Colors.WHITE, fontFamily: Fonts.Regular, fontSize: Fonts.Size.Large },
  list: { flex: 1 },
});
