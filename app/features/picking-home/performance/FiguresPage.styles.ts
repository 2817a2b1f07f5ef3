import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { allCapsFont, headerH3Font } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.LIGHT_GREY, flex: 1 },
  ground: { flex: 1 },
  content: { paddingBottom: 24 },
  back: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    height: 44,
    justifyContent: 'center',
    marginLeft: 8,
    width: 44,
  },
  heading: { alignItems: 'center', paddingBottom: 16 },
  title: { ...headerH3Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS), lineHeight: 30, marginTop: 8 },
  caption: {
    ...allCapsFont(COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS, 2),
    lineHeight: 16,
    marginTop: 4,
  },
});
