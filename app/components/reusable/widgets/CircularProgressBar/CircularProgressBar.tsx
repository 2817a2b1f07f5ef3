import { StyleSheet, Text, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, Fonts } from '@/components/theme/fonts';
import { TEST_IDS } from '../../testIds';

export const CIRCULAR_PROGRESS_BAR_DEFAULT_SIZE = 48;
export const CIRCULAR_PROGRESS_BAR_DEFAULT_WIDTH = 6;

export const getCircularProgressBarCoordinates = (size: number) => ({ cx: size / 2, cy: size / 2 });

/** How far the ring's one stroke is shifted so that only the part done shows. */
export const getProgressCompleted = (circumference: number, percentage: number) =>
  circumference - (percentage / 100) * circumference;

export interface CircularProgressBarProps {
  /** Absent while it is not known. */
  progressPercentage?: number;
  size?: number;
  barWidth?: number;
}

export function CircularProgressBar({
  progressPercentage,
  size = CIRCULAR_PROGRESS_BAR_DEFAULT_SIZE,
  barWidth = CIRCULAR_PROGRESS_BAR_DEFAULT_WIDTH,
}: CircularProgressBarProps) {
  const r = (size - barWidth) / 2;
  const circumference = 2 * Math.PI * r;
  const ring = { ...getCircularProgressBarCoordinates(size), r, fill: 'none', strokeWidth: barWidth };
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemax={100}
      aria-valuemin={0}
      aria-valuenow={progressPercentage}
      accessible
      style={styles.border}
    >
      <Svg height={size} style={styles.startAtTop} width={size}>
        <Circle {...ring} stroke={Colors.GREY_E6} />
        <Circle
          {...ring}
          stroke={COLOR_TOKENS.COMMS.POSITIVE}
          strokeDasharray={[circumference, circumference]}
          strokeDashoffset={getProgressCompleted(circumference, progressPercentage ?? 0)}
        />
      </Svg>
      <View style={styles.middle}>
        <Text style={styles.text} testID={TEST_IDS.CIRCULAR_PROGRESS_PERCENTAGE_BAR}>
          {progressPercentage !== undefined && `${progressPercentage}%`}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  border: {
    alignSelf: 'flex-start',
    borderColor: Colors.BLACK,
    borderRadius: 1000,
    borderWidth: 1.5,
    padding: 4,
  },
  startAtTop: { transform: [{ rotate: '-90deg' }] },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  text: { color: Colors.BLACK, fontFamily: FontFamily.Gilroy.Black, fontSize: Fonts.Size.ExtraSmall },
});
