import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  root: { flex: 1 },
  // The enlarged picture slides below the header, not over it.
  header: { zIndex: 1 },
  pinchArea: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    flex: 1,
    justifyContent: 'center',
    overflow: 'hidden',
  },
  picture: { height: '100%', width: '100%' },
  hint: {
    alignItems: 'center',
    backgroundColor: COLOR_TOKENS.SECONDARY.GREY_50,
    borderRadius: 60,
    bottom: 28,
    flexDirection: 'row',
    paddingHorizontal: 16,
    paddingVertical: 10,
    position: 'absolute',
  },
  hintText: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, undefined, FontFamily.Gilroy.Medium),
    marginLeft: 8,
  },
});
