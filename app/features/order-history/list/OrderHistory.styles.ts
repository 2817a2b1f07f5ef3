import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { elevate } from '@/components/theme/layout';
import { typographyStyles } from '@/components/theme/typography';

const PADDING = 16;
const BUTTON = 48;
const PAGE_BUTTON = 40;

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.LIGHT_GREY, flex: 1 },
  headerButton: { alignItems: 'center', height: BUTTON, justifyContent: 'center', width: BUTTON },
  disabled: { opacity: 0.3 },

  dropdown: {
    alignItems: 'center',
    alignSelf: 'flex-end',
    flexDirection: 'row',
    gap: 8,
    marginRight: PADDING,
    paddingVertical: 14,
  },
  dropdownText: {
    color: COLOR_TOKENS.TEXTS.HIGH_EMPHASIS,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Normal,
  },
  chevron: { transform: [{ rotate: '-90deg' }] },
  choices: { marginBottom: 8, marginHorizontal: 8, marginTop: 48 },
  choice: { borderRadius: 4, padding: 14 },
  chosen: { backgroundColor: Colors.ORANGE_PALETTE.ACCENT_LIGHT },
  choiceText: { color: Colors['BLACK-100'], fontFamily: Fonts.Regular, fontSize: Fonts.Size.Large },
  chosenText: { color: Colors.Orange, fontFamily: Fonts.Bold },

  list: { flex: 1 },
  listContent: { flexGrow: 1 },
  empty: {
    ...typographyStyles.largeTextMedium,
    flex: 1,
    marginTop: 64,
    textAlign: 'center',
  },
  waiting: { backgroundColor: 'transparent', flex: 1, height: undefined },

  pager: { flexDirection: 'row', justifyContent: 'center', paddingVertical: 12 },
  pageButton: {
    ...elevate(1),
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    height: PAGE_BUTTON,
    justifyContent: 'center',
    width: PAGE_BUTTON,
  },
  leftEnd: { borderBottomLeftRadius: 8, borderTopLeftRadius: 8 },
  rightEnd: { borderBottomRightRadius: 8, borderTopRightRadius: 8 },
  pageText: { color: Colors['BLACK-100'], fontFamily: Fonts.Bold, fontSize: Fonts.Size.Normal },

  sheet: { padding: PADDING },
  sheetScroll: { flex: 1 },
  sheetTitle: {
    color: Colors['BLACK-100'],
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Large,
    marginBottom: 16,
    marginTop: 8,
  },
  dates: { flexDirection: 'row', gap: 12, marginBottom: 24 },
  date: { flex: 1 },
  store: { marginBottom: 24 },
});
