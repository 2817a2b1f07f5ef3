import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { allCapsFont, headerH3Font } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  root: { backgroundColor: Colors.DarkBlue, flex: 1 },
  header: {
    alignItems: 'flex-end',
    backgroundColor: Colors.DARK_GREY_TITLE,
    borderBottomLeftRadius: 20,
    borderBottomRightRadius: 20,
    flexDirection: 'row',
    height: 120,
    justifyContent: 'space-between',
    overflow: 'hidden',
    paddingLeft: 16,
  },
  headerTexts: { flex: 1, paddingBottom: 20 },
  headerTitle: allCapsFont(COLOR_TOKENS.TEXTS.INVERSE_HIGH_EMPHASIS, 1),
  headerSubTitle: { ...headerH3Font(Colors.WHITE), lineHeight: 28, marginTop: 12 },
  headerPicture: { height: 120, width: 170 },
  content: { alignItems: 'center', flex: 1, justifyContent: 'center', paddingHorizontal: 24 },
  contentTitle: { ...headerH3Font(Colors.WHITE), lineHeight: 30, marginBottom: 60, textAlign: 'center' },
  contentPicture: { height: 140, width: 170 },
  footer: { marginBottom: 24, marginHorizontal: 16 },
});
