import { useEffect, useRef, useState } from 'react';
import { ScrollView, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { CurrentStepIcon, DoneIcon, type IconComponent } from '@/components/theme/icons';
import { BrokenLine } from '../widgets/BrokenLine';
import { STEPPER_TEST_IDS, styles } from './Stepper.styles';

export interface StepperProps {
  items?: readonly string[];
  /** How many steps are reached; the last of them is the current one. */
  activeStep?: number;
  showActiveStepIcon?: boolean;
  CompletedStepsIcon?: IconComponent;
  ActiveStepIcon?: IconComponent;
  stepStyle?: StyleProp<ViewStyle>;
  lineStyle?: StyleProp<ViewStyle>;
}

export function Stepper({
  items = [],
  activeStep = 0,
  showActiveStepIcon = false,
  CompletedStepsIcon = DoneIcon,
  ActiveStepIcon = CurrentStepIcon,
  stepStyle,
  lineStyle,
}: StepperProps) {
  const scroll = useRef<ScrollView>(null);
  const [shownWidth, setShownWidth] = useState(0);
  const [fullWidth, setFullWidth] = useState(0);
  // Of more steps than fit, the current one stays in sight.
  const x = Math.max(0, (fullWidth * (activeStep - 0.5)) / (items.length || 1) - shownWidth / 2);
  useEffect(() => {
    scroll.current?.scrollTo({ x, animated: false });
  }, [x]);
  if (!activeStep || items.length === 0) return null;
  return (
    <ScrollView
      contentContainerStyle={styles.row}
      horizontal
      onContentSizeChange={setFullWidth}
      onLayout={({ nativeEvent }) => setShownWidth(nativeEvent.layout.width)}
      ref={scroll}
      showsHorizontalScrollIndicator={false}
      style={styles.scroll}
    >
      {items.map((title, place) => {
        const isReached = place < activeStep;
        const isCurrent = showActiveStepIcon && place + 1 === activeStep;
        return (
          <View key={place} style={styles.step} testID={STEPPER_TEST_IDS.STEP_ITEM}>
            {/* Each step draws its halves of the lines, so that they meet whatever the widths of the titles. */}
            {place > 0 && <Line style={[styles.lineBefore, lineStyle]} />}
            {place < items.length - 1 && <Line style={[styles.lineAfter, lineStyle]} />}
            <View
              style={[styles.circle, isReached && styles.reachedCircle, isCurrent && stepStyle]}
              testID={STEPPER_TEST_IDS.STEP_CHECK}
            >
              {isCurrent && (
                <View style={styles.currentIcon} testID={STEPPER_TEST_IDS.STEP_ACTIVE}>
                  <ActiveStepIcon height={20} width={20} />
                </View>
              )}
              {isReached && !isCurrent && (
                <View testID={STEPPER_TEST_IDS.STEP_COMPLETED}>
                  <CompletedStepsIcon height={16} width={16} />
                </View>
              )}
            </View>
            <Text
              style={[styles.title, isReached && styles.reachedTitle, isCurrent && styles.currentTitle]}
              testID={STEPPER_TEST_IDS.STEP_TITLE}
            >
              {title}
            </Text>
          </View>
        );
      })}
    </ScrollView>
  );
}

const Line = ({ style }: { style: StyleProp<ViewStyle> }) => (
  <View style={style}>
    <BrokenLine color={Colors.GREY_9} thickness={2} />
  </View>
);
