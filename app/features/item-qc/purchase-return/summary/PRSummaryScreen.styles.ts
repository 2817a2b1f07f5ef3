import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

const ink = { color: Colors.DarkBlue };
const faint = { color: Colors.TEXT_GREY };

export const styles = StyleSheet.create({
  empty: { ...typographyStyles.boldWhiteTitle, marginVertical: 'auto', textAlign: 'center' },
  bill: { backgroundColor: Colors.WHITE, borderRadius: 12, margin: 16, marginBottom: 0, padding: 14 },
  title: typographyStyles.titleXBlack,
  invoice: { ...typographyStyles.normalTextMedium, ...faint, marginTop: 4 },
  totals: {
    backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_2,
    borderRadius: 8,
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginTop: 14,
    padding: 12,
  },
  total: { ...ink, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Large },
  headings: {
    borderBottomColor: Colors.DIVIDER_GREY,
    borderBottomWidth: 1,
    flexDirection: 'row',
    paddingBottom: 8,
    paddingTop: 16,
  },
  heading: { ...typographyStyles.smallTextBold, ...faint },
  nameColumn: { paddingRight: 8, width: '36%' },
  priceColumn: { width: '32%' },
  amountColumn: { textAlign: 'right', width: '32%' },
  section: {
    ...typographyStyles.smallTextBold,
    ...typographyStyles.uppercase,
    color: COLOR_TOKENS.PRIMARY.ORANGE_1,
    paddingBottom: 8,
    paddingTop: 12,
  },
  separator: { backgroundColor: Colors.DIVIDER_GREY, height: 1 },
  row: { alignItems: 'flex-start', flexDirection: 'row' },
  name: { ...typographyStyles.normalTextBold, ...ink, textTransform: 'capitalize' },
  detail: { ...typographyStyles.smallTextMedium, ...faint, marginTop: 2 },
  price: { alignItems: 'center', flexDirection: 'row' },
  figure: { ...typographyStyles.normalTextMedium, ...ink, flexShrink: 1 },
  amount: { ...typographyStyles.normalTextBold, ...ink },
  underRow: { alignItems: 'flex-start', height: 28, paddingTop: 3 },
  tag: { borderRadius: 4, flexDirection: 'row', gap: 4, paddingVertical: 2 },
  tagText: { ...ink, fontFamily: Fonts.Bold, fontSize: Fonts.Size.ExtraSmall },
  freebie: { backgroundColor: Colors.NAPLES_YELLOW },
  cold: { backgroundColor: Colors.BLUE_31 },
});
