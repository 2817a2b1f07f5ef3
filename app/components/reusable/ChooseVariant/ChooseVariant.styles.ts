import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { elevate } from '@/components/theme/layout';
import { fontButton, headerH4Font } from '@/components/theme/typography';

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

export const itemsListStyles = StyleSheet.create({
  list: { backgroundColor: Colors.WHITE, gap: 20 },
  row: {
    ...elevate(2, COLOR_TOKENS.DISABLED.SLATE_ALPHA_30),
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderColor: COLOR_TOKENS.DISABLED.SLATE_15,
    borderRadius: 12,
    borderWidth: 0.5,
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 56,
    paddingHorizontal: 16,
    paddingVertical: 14,
  },
  text: { ...fontButton(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS), flexShrink: 1, marginRight: 16 },
});
