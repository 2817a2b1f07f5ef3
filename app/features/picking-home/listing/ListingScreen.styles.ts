import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.LIGHT_GREY, flex: 1 },
  refresh: { alignItems: 'center', height: 48, justifyContent: 'center', width: 48 },
  waiting: { paddingVertical: 48 },
  list: { paddingTop: 16 },
});
