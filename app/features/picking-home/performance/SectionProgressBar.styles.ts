import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

const HEIGHT = 24;
/** Room above the bar for the target's own element. */
const ROOM_ABOVE = 38;
/** Room for what is centred on a mark. */
const MARK_WIDTH = 120;

export const styles = StyleSheet.create({
  spaceAbove: { paddingTop: ROOM_ABOVE },
  spaceBelow: { paddingBottom: 20 },
  track: {
    backgroundColor: Colors.LIGHT_GREY_DISABLED,
    borderRadius: HEIGHT / 2,
    height: HEIGHT,
    overflow: 'hidden',
  },
  fill: { height: HEIGHT },
  marks: { height: HEIGHT, marginTop: -HEIGHT, pointerEvents: 'none' },
  pointer: { alignItems: 'center', marginLeft: -MARK_WIDTH / 2, position: 'absolute', width: MARK_WIDTH },
  tick: { backgroundColor: Colors.WHITE, height: HEIGHT, width: 2 },
  label: {
    ...typographyStyles.smallTextMedium,
    color: COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS,
    lineHeight: 16,
    marginTop: 4,
  },
  valueRow: { alignItems: 'center', flexDirection: 'row', height: HEIGHT },
  // Gives way, so that the value of a full bar stays inside.
  besideValue: { flexShrink: 1 },
  value: {
    ...typographyStyles.smallTextBold,
    color: COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS,
    flexShrink: 0,
    marginLeft: 6,
    marginRight: 10,
  },
  targetLayer: { height: HEIGHT, left: 0, position: 'absolute', top: 0, width: '97%' },
  target: {
    alignItems: 'center',
    marginLeft: -MARK_WIDTH / 2,
    paddingTop: HEIGHT,
    position: 'absolute',
    width: MARK_WIDTH,
  },
  aboveBar: {
    alignItems: 'center',
    height: ROOM_ABOVE,
    justifyContent: 'flex-end',
    position: 'absolute',
    top: -ROOM_ABOVE,
  },
});
