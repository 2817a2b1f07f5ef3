import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1 },
  idEnd: { color: Colors.Orange, fontFamily: Fonts.ExtraBold },
  loader: { backgroundColor: Colors.WHITE },
  failure: { flex: 1, justifyContent: 'center' },
  content: { flexGrow: 1 },
  hidden: { display: 'none' },
});
