import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, captionFont } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  list: { gap: 12 },
  image: { height: 120, width: 100 },
  smallImage: { height: 72, width: 60 },
  settledTexts: { paddingLeft: 20 },
  cardWithoutFooter: { alignItems: 'flex-start' },
  title: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE), lineHeight: FontSizeDLS.BODY_B1.LINE_HEIGHT },
  variant: captionFont(Colors.DARK_GREY_TITLE, FontSizeDLS.BODY_B3.SIZE),
  zoomSubtitle: { alignItems: 'center', flexDirection: 'row' },
  zoomSubtitleText: bodyFont(undefined, Colors.WHITE),
  zoomSubtitleDot: {
    backgroundColor: Colors.WHITE,
    borderRadius: 2,
    height: 4,
    marginHorizontal: 6,
    width: 4,
  },
});
