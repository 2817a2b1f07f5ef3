import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { headerH4Font } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: 24, borderTopRightRadius: 24, marginTop: -20 },
  list: { flexGrow: 0, flexShrink: 1 },
  listContent: { paddingBottom: 8, paddingHorizontal: 24, paddingTop: 28 },
  title: { ...headerH4Font(), marginBottom: 16 },
  item: { marginBottom: 16 },
  card: { borderColor: Colors.WHITE, borderWidth: 1 },
  chosenCard: { borderColor: COLOR_TOKENS.PRIMARY.ORANGE_1, borderWidth: 1 },
  footer: { paddingBottom: 24, paddingHorizontal: 16, paddingTop: 20 },
});
