import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

const PADDING = 16;
const text = (fontFamily: string, fontSize: number, color: string = Colors['BLACK-100']) => ({
  color,
  fontFamily,
  fontSize,
});
const { Size } = Fonts;

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.LIGHT_GREY, flex: 1 },
  strip: {
    backgroundColor: Colors.DarkBlue,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingBottom: 12,
    paddingHorizontal: PADDING,
    paddingTop: 4,
  },
  stripText: text(Fonts.Regular, Size.Small, Colors.WHITE),

  item: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderBottomColor: Colors.GRAY_90,
    borderBottomWidth: 1,
    flexDirection: 'row',
    paddingVertical: 12,
  },
  picture: { alignItems: 'center', width: '30%' },
  image: { height: 100, width: 100 },
  itemTexts: { gap: 4, paddingLeft: 8, width: '50%' },
  itemName: text(Fonts.Bold, Size.Normal),
  itemLine: text(Fonts.Regular, Size.Small, COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS),
  itemPrice: text(Fonts.Bold, Size.Small),
  quantity: { ...text(Fonts.Bold, Size.Large), textAlign: 'center', width: '20%' },

  bill: { backgroundColor: Colors.WHITE, gap: 14, marginTop: 12, padding: PADDING },
  row: { flexDirection: 'row', gap: 12, justifyContent: 'space-between' },
  label: text(Fonts.Regular, Size.Normal),
  value: text(Fonts.Bold, Size.Normal),
  link: { ...text(Fonts.Bold, Size.Normal, Colors.Orange), textDecorationLine: 'underline' },

  billPopup: { gap: 20, padding: PADDING, paddingTop: 56 },

  attachmentsTitle: { ...text(Fonts.Bold, Size.Normal), marginBottom: 12 },
  attachments: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  thumbnail: { borderRadius: 4, height: 72, width: 72 },
  attachment: { alignSelf: 'center', height: 200, marginVertical: 24, width: 200 },
});
