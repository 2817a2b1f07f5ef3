import type { ReactNode } from 'react';
import { Animated, type DimensionValue, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { ClockIcon } from '@/components/theme/icons';
import { TEST_IDS } from '../testIds';
import { BrokenLine } from '../widgets/BrokenLine';
import { styles } from './ProgressBar.styles';
import { getWidthPercentage, indexInMiddle } from './progressRules';
import { useGrowingWidth } from './useGrowingWidth';

/** Keeps the label of a pointer at 0 inside the bar. */
const WIDTH_OF_FIRST_POINTER = 10;

export interface ProgressPointer {
  value: number;
  label?: string;
  customElm?: ReactNode;
}

export interface ProgressBarProps {
  currentValue: number;
  maxValue: number;
  icon?: ReactNode;
  iconStyle?: StyleProp<ViewStyle>;
  progressBarColor?: string;
  pointers?: readonly ProgressPointer[];
}

export function ProgressBar({
  currentValue,
  maxValue,
  icon,
  iconStyle,
  progressBarColor = COLOR_TOKENS.COMMS.POSITIVE,
  pointers = [],
}: ProgressBarProps) {
  const width = useGrowingWidth(getWidthPercentage(currentValue, maxValue));
  const ids = TEST_IDS.PROGRESS_BAR;
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemax={maxValue}
      aria-valuemin={0}
      aria-valuenow={currentValue}
      style={pointers.length > 0 && styles.withPointers}
      testID={ids.BODY}
    >
      <BrokenLine color={Colors.GREY_C} style={styles.track} thickness={2} />
      <Animated.View
        style={[styles.fill, { backgroundColor: progressBarColor, width }]}
        testID={ids.PROGRESS_BAR}
      >
        <View style={styles.head}>
          {icon ?? (
            <View style={[styles.defaultIcon, { backgroundColor: progressBarColor }, iconStyle]}>
              <ClockIcon color={Colors.WHITE} height={14} width={14} />
            </View>
          )}
        </View>
      </Animated.View>
      {pointers.map((pointer, place) => (
        <Pointer key={place} maxValue={maxValue} {...pointer} />
      ))}
    </View>
  );
}

function Pointer({ value, label, customElm, maxValue }: ProgressPointer & { maxValue: number }) {
  const width: DimensionValue = `${getWidthPercentage(value, maxValue) || WIDTH_OF_FIRST_POINTER}%`;
  return (
    <View style={[styles.pointer, { width }]} testID={TEST_IDS.PROGRESS_BAR.POINTER}>
      {customElm ?? (
        <View style={indexInMiddle(value, maxValue) ? styles.centred : styles.atRight}>
          <View style={styles.dot} />
          <Text style={styles.label}>{label}</Text>
        </View>
      )}
    </View>
  );
}
