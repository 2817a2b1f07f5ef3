import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { ownOrder } from '@/components/theme/layout';
import { bodyFont } from '@/components/theme/typography';

const { Gilroy } = FontFamily;

export const styles = StyleSheet.create({
  // Room for the label on the border.
  main: { ...ownOrder, paddingTop: 8, width: '100%' },
  // Above the description, which slides out from behind it.
  field: {
    backgroundColor: Colors.WHITE,
    borderRadius: 16,
    borderWidth: 1.5,
    flexDirection: 'row',
    minHeight: 60,
    zIndex: 1,
  },
  input: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, undefined, Gilroy.Bold),
    flex: 1,
    letterSpacing: 0,
    minWidth: 0,
    // Hides the browser's ring around the focused field: the border shows the focus.
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingHorizontal: 14,
    paddingVertical: 0,
  },
  clear: { alignItems: 'center', alignSelf: 'center', justifyContent: 'center', minHeight: 48, width: 48 },
  clearDisc: {
    alignItems: 'center',
    backgroundColor: COLOR_TOKENS.DISABLED.SLATE_15,
    borderRadius: 10,
    height: 20,
    justifyContent: 'center',
    width: 20,
  },
  customClear: { alignSelf: 'flex-start', minHeight: 48, paddingHorizontal: 12, paddingTop: 12 },
  labelPlace: { left: 10, maxWidth: '80%', position: 'absolute', top: 0, transformOrigin: 'left center' },
  label: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, undefined, Gilroy.Regular),
    backgroundColor: Colors.WHITE,
    lineHeight: 20,
    paddingHorizontal: 4,
  },
  description: {
    backgroundColor: COLOR_TOKENS.DISABLED.SLATE_ALPHA_05,
    borderBottomLeftRadius: 16,
    borderBottomRightRadius: 16,
    marginTop: -12,
    paddingBottom: 8,
    paddingHorizontal: 14,
    paddingTop: 20,
  },
  descriptionText: {
    ...bodyFont(FontSizeDLS.BODY_B3.SIZE, COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS, Gilroy.Regular),
    flexShrink: 1,
    lineHeight: 18,
  },
  message: { flexDirection: 'row' },
  bullet: {
    backgroundColor: COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS,
    borderRadius: 2,
    height: 4,
    marginRight: 8,
    marginTop: 7,
    width: 4,
  },
});
