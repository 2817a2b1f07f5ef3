import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  withPointers: { paddingBottom: 22 },
  track: { marginVertical: 1 },
  fill: { borderRadius: 2, height: 4, left: 0, position: 'absolute', top: 0 },
  // As wide as the fill, so that a style can also place the icon from the bar's left end.
  head: {
    alignItems: 'flex-end',
    bottom: -10,
    justifyContent: 'center',
    left: 0,
    position: 'absolute',
    right: 0,
    top: -10,
  },
  defaultIcon: {
    alignItems: 'center',
    borderColor: Colors.WHITE,
    borderRadius: 11,
    borderWidth: 1,
    height: 22,
    justifyContent: 'center',
    width: 22,
  },
  pointer: {
    alignItems: 'flex-end',
    left: 0,
    // The first label is wider than its share of a narrow bar.
    minWidth: 28,
    pointerEvents: 'none',
    position: 'absolute',
    top: 0,
  },
  centred: { alignItems: 'center' },
  atRight: { alignItems: 'flex-end' },
  dot: { backgroundColor: Colors.GREY_78, borderRadius: 2, height: 4, width: 4 },
  label: {
    ...typographyStyles.smallTextRegular,
    color: COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS,
    marginTop: 6,
  },
});
