import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';

export const styles = StyleSheet.create({
  page: { backgroundColor: Colors.DarkBlue, flex: 1 },
  content: { flexGrow: 1 },
  close: { left: 8, padding: 16, position: 'absolute', top: 4, zIndex: 3 },
  band: { height: 130 },
  card: { left: 24, position: 'absolute', right: 24, top: 66, zIndex: 2 },
  cardInset: { paddingVertical: 4 },
  body: {
    backgroundColor: Colors.WHITE,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    flexGrow: 1,
    paddingTop: 60,
  },
});
