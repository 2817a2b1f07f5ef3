import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { elevate, ownOrder } from '@/components/theme/layout';

const text = (fontFamily: string, fontSize: number, color: string) => ({ color, fontFamily, fontSize });

const raised = { ...elevate(3), backgroundColor: Colors.WHITE, borderRadius: 4, zIndex: 2 };

export const styles = StyleSheet.create({
  card: {
    ...ownOrder,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    flexDirection: 'row',
    paddingVertical: 12,
  },
  imageBox: { marginRight: 14 },
  image: { height: 80, width: 80 },
  placeholder: { alignItems: 'center', height: 80, justifyContent: 'center', width: 80 },
  texts: { flexShrink: 1, height: 100, width: '70%' },
  title: {
    ...text(Fonts.Bold, Fonts.Size.Normal, Colors.DARK_GREY_TITLE),
    lineHeight: 17,
    marginRight: 16,
    textTransform: 'capitalize',
  },
  description: { ...text(Fonts.Regular, Fonts.Size.ExtraSmall, Colors.LIGHT_GREY_TEXT), marginTop: 4 },
  total: { ...text(Fonts.Bold, Fonts.Size.Small, Colors.ORANGE_PRIMARY), marginTop: 2 },
  weightRow: { flexDirection: 'row', marginTop: 4 },
  weight: { ...text(Fonts.Bold, Fonts.Size.Normal, Colors.DARK_GREY_TITLE), flexShrink: 0 },
  // A long one is cut short, so that the quantity behind it stays in sight.
  variant: { flexShrink: 1 },
  priceRow: { marginTop: 4 },
  price: text(Fonts.Regular, Fonts.Size.Small, Colors.LIGHT_GREY_TEXT),

  corner: { alignItems: 'flex-end', bottom: 10, position: 'absolute', right: 0 },
  // Keeps the freebie tag below the quantity, also when the name takes two lines.
  freebieCorner: { bottom: 3 },
  freebie: {
    ...text(Fonts.Bold, 10, Colors.DARK_GREY_TITLE),
    backgroundColor: Colors.LIGHT_SHADE_YELLOW,
    borderRadius: 4,
    lineHeight: 13,
    marginBottom: 2,
    overflow: 'hidden',
    paddingHorizontal: 6,
  },
  expiry: { paddingHorizontal: 6, paddingVertical: 2 },
  expiryColor: { backgroundColor: Colors.SELLABLE_GREEN },
  expiryText: text(Fonts.Bold, 10, Colors.DARK_GREY_TITLE),

  menu: { position: 'absolute', right: 0, top: 0, zIndex: 2 },
  // Reaches well beyond the three dots: they are hit with a glove on.
  dots: { paddingBottom: 14, paddingLeft: 24, paddingRight: 11.5, paddingTop: 9.5 },
  dot: { backgroundColor: Colors.SILVER, borderRadius: 1.5, height: 3, marginBottom: 2, width: 3 },
  oneAction: { ...raised, height: 30, position: 'absolute', right: 9.5, top: 27.5, width: 148 },
  twoActions: { ...raised, height: 60, position: 'absolute', right: 9.5, top: 27.5, width: 188 },
  oneActionTouch: { flex: 1, justifyContent: 'center', paddingHorizontal: 15 },
  manualEntryTouch: {
    borderBottomColor: Colors.GRAY_90,
    borderBottomWidth: 1,
    flex: 1,
    justifyContent: 'center',
    paddingLeft: 15,
  },
  removeTouch: { flex: 1, justifyContent: 'center', paddingLeft: 15 },
  action: text(Fonts.Regular, Fonts.Size.Small, Colors.DARK_GREY_TITLE),
  redAction: text(Fonts.Regular, Fonts.Size.Small, Colors.RED),

  strip: {
    backgroundColor: Colors.WHITE,
    borderBottomLeftRadius: 4,
    borderBottomRightRadius: 4,
    marginBottom: 16,
    paddingBottom: 8,
  },
  stripAbovePanel: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0, marginBottom: 0 },
  stripRule: { backgroundColor: Colors.GRAY_20, height: 1, marginBottom: 8 },
  stripText: text(Fonts.Regular, Fonts.Size.Small, Colors.LIGHT_GREY_TEXT),
});
