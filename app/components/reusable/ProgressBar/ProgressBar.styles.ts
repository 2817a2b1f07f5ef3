import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  withPointers: { paddingBottom: 22 },
  track: { marginVertical: 1 },
  fill: { borderRadius: 2, height: 4, left: 0, position: 'absolute', top: 0 },
  head: { bottom: -10, justifyContent: 'center', position: 'absolute', right: 0, top: -10 },
  defaultIcon: {
    alignItems: 'center',
    borderColor: Colors.WHITE,
    borderRadius: 11,
    borderWidth: 1,
    height: 22,
    justifyContent: 'center',
    width: 22,
  },
  pointer: { alignItems: 'flex-end', left: 0, pointerEvents: 'none', position: 'absolute', top: 0 },
  centred: { alignItems: 'center' },
  atRight: { alignItems: 'flex-end' },
  dot: { backgroundColor: Colors.GREY_78, borderRadius: 2, height: 4, width: 4 },
  label: {
    ...typographyStyles.smallTextRegular,
    color: COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS,
    marginTop: 6,
  },
});
