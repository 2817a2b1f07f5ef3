import { StyleSheet } from 'react-native';

export const styles = StyleSheet.create({
  image: { height: 82, width: 120 },
  card: { marginBottom: 20, marginHorizontal: 16, paddingHorizontal: 16, paddingVertical: 0 },
  counts: { flexDirection: 'row', paddingVertical: 14 },
  left: { minWidth: '40%', paddingRight: 16 },
  month: { paddingHorizontal: 16 },
});
