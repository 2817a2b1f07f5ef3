import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

const line = { borderColor: Colors.GREY_E6, borderTopWidth: 1 };

export const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE, flex: 1 },
  list: { backgroundColor: Colors.GREY_F5, gap: 16, padding: 16 },
  group: { backgroundColor: Colors.WHITE, borderRadius: 12, overflow: 'hidden' },
  groupTitle: { ...typographyStyles.titleLarge, padding: 16, paddingBottom: 12 },
  row: { ...line, justifyContent: 'center', minHeight: 48, paddingHorizontal: 16 },
  rowText: { ...typographyStyles.normalTextMedium, color: COLOR_TOKENS.PRIMARY.ORANGE_1 },
  story: { flex: 1 },
  tabs: { ...line, flexDirection: 'row' },
  tab: { alignItems: 'center', flex: 1, justifyContent: 'center', minHeight: 48 },
  tabText: { color: Colors.DarkBlue, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Normal },
  openTabText: { color: COLOR_TOKENS.PRIMARY.ORANGE_1 },
  panel: { ...line, flexGrow: 0, height: 260 },
  panelContent: { gap: 12, padding: 16 },
  control: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  name: { ...typographyStyles.smallTextMedium, color: Colors.DarkBlue, width: 120 },
  value: { ...typographyStyles.smallTextRegular, color: Colors.DarkBlue, flex: 1 },
  input: {
    ...typographyStyles.normalTextMedium,
    borderColor: Colors.GREY_C,
    borderRadius: 4,
    borderWidth: 1,
    color: Colors.DarkBlue,
    flex: 1,
    minHeight: 40,
    minWidth: 0,
    paddingHorizontal: 8,
    paddingVertical: 0,
  },
  wrongInput: { borderColor: Colors.ERROR_RED },
  swatch: { borderColor: Colors.GREY_C, borderRadius: 4, borderWidth: 1, height: 40, width: 40 },
  link: { ...typographyStyles.normalTextBold, color: COLOR_TOKENS.PRIMARY.ORANGE_1, paddingVertical: 8 },
});
