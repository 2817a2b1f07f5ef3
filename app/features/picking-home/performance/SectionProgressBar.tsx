import type { ReactNode } from 'react';
import { Animated, type DimensionValue, Text, View } from 'react-native';
import { useGrowingWidth } from '@/components/reusable/ProgressBar/useGrowingWidth';
import { TEST_IDS } from '@/components/reusable/testIds';
import { COLOR_TOKENS } from '@/components/theme/colors';
import type { ProgressBarMark } from './metricsRules';
import { styles } from './SectionProgressBar.styles';
import { getWidthPercentage } from './sectionProgressRules';

const IDS = TEST_IDS.SECTION_PROGRESS_BAR;

interface Props {
  currentValue: number;
  maxValue: number;
  progressBarColor?: string;
  pointers?: readonly (Pick<ProgressBarMark, 'value'> & Partial<ProgressBarMark>)[];
  /** Marked below the bar by its label, and above it by the element. */
  target?: { value: number; label: string; customElm?: ReactNode };
}

/** A bar in sections, with the value in it. */
export function SectionProgressBar({
  currentValue,
  maxValue,
  progressBarColor = COLOR_TOKENS.COMMS.POSITIVE,
  pointers = [],
  target,
}: Props) {
  const width = useGrowingWidth(getWidthPercentage(currentValue, maxValue));
  const leftOf = (value: number): DimensionValue => `${getWidthPercentage(value, maxValue)}%`;
  const hasLabels = target !== undefined || pointers.some(({ label }) => label);
  return (
    <View
      accessibilityRole="progressbar"
      aria-valuemax={maxValue}
      aria-valuemin={0}
      aria-valuenow={currentValue}
      style={[target?.customElm !== undefined && styles.spaceAbove, hasLabels && styles.spaceBelow]}
    >
      <View style={styles.track}>
        <Animated.View
          style={[styles.fill, { backgroundColor: progressBarColor, width }]}
          testID={IDS.PROGRESS_BAR}
        />
      </View>
      <View style={styles.marks}>
        {pointers.map(({ value, label }, place) => (
          <View key={place} style={[styles.pointer, { left: leftOf(value) }]} testID={IDS.POINTER}>
            <View style={styles.tick} />
            {label && <Text style={styles.label}>{label}</Text>}
          </View>
        ))}
        <View style={styles.valueRow}>
          <Animated.View style={[styles.besideValue, { width }]} />
          <Text style={styles.value}>{currentValue}</Text>
        </View>
        {target && (
          <View style={styles.targetLayer}>
            <View style={[styles.target, { left: leftOf(target.value) }]}>
              <View style={styles.aboveBar}>{target.customElm}</View>
              <Text style={styles.label}>{target.label}</Text>
            </View>
          </View>
        )}
      </View>
    </View>
  );
}
