import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

const FADE = 24;
const CORNER = 8;

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  body: { flex: 1, paddingTop: 8 },
  searchBar: { paddingVertical: 4 },
  caption: { ...typographyStyles.boldWhiteTitle, marginBottom: 12, marginHorizontal: 16, marginTop: 4 },
  accent: { backgroundColor: Colors.Orange, borderRadius: 1, height: 2, marginVertical: 8, width: 40 },

  invoice: { gap: 4, marginHorizontal: 16 },
  invoiceLine: { flexDirection: 'row', gap: 16, justifyContent: 'space-between' },
  invoiceLabel: { ...typographyStyles.normalTextMedium, color: Colors.GREY_WHITE },
  invoiceValue: { ...typographyStyles.normalTextBold, color: Colors.WHITE, flexShrink: 1 },

  frameWindow: { marginHorizontal: 8, overflow: 'hidden' },
  frame: {
    borderColor: Colors.Orange,
    borderRadius: CORNER,
    borderStyle: 'dotted',
    borderWidth: 1.5,
    paddingTop: CORNER,
  },
  openAbove: { marginTop: -CORNER },
  openBelow: { marginBottom: -CORNER, paddingBottom: CORNER },
  accepted: { marginHorizontal: 16, marginTop: 4 },
  acceptedTitle: typographyStyles.boldWhiteTitle,
  acceptedLine: { alignSelf: 'flex-start', paddingVertical: 6 },
  acceptedCount: { ...typographyStyles.normalTextMedium, color: Colors.GREY_WHITE },
  link: { ...typographyStyles.normalTextBold, color: Colors.Orange },

  sheetHead: { marginBottom: 4, marginHorizontal: 16 },
  sheetTitle: typographyStyles.titleX,
  sheetList: { flexShrink: 1, height: 400 },

  footer: { padding: 16, paddingTop: 0 },
  fade: { height: FADE, marginTop: -FADE / 2, pointerEvents: 'none' },
});
