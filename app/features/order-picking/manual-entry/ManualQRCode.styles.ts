import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { body3Regular, bodyFont } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  page: { flex: 1 },
  header: { paddingHorizontal: 20, paddingTop: 8 },
  titleRow: { alignItems: 'center', flexDirection: 'row', marginLeft: -14 },
  close: { alignItems: 'center', height: 48, justifyContent: 'center', width: 48 },
  title: body3Regular(undefined, COLOR_TOKENS.DISABLED.SLATE_ALPHA_75),
  label: {
    ...bodyFont(undefined, COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS, FontFamily.Gilroy.Bold),
    marginHorizontal: 20,
    marginTop: 20,
  },
  list: { flex: 1, marginTop: 12 },
  rows: { gap: 16, paddingBottom: 20, paddingHorizontal: 20, paddingTop: 4 },
  card: { borderColor: Colors.WHITE, borderWidth: 1 },
  chosenCard: { borderColor: COLOR_TOKENS.PRIMARY.ORANGE_1, borderWidth: 1 },
  footer: { paddingBottom: 20, paddingHorizontal: 20, paddingTop: 8 },
});
