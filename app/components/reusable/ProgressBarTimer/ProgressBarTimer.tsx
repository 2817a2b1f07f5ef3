import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { elevate } from '@/components/theme/layout';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { useInterval } from '@/core/utils/timerHooks';
import { GrowingView } from '@/platform/GrowingView';
import { TEST_IDS } from '../testIds';
import { getSecondsUntil, getWidthPercentage } from './countdownRules';

const TICK_IN_MS = 1000;

export interface TimerHandle {
  /** The seconds left. */
  countDown: number;
}

interface ProgressBarTimerProps {
  height: number;
  /** Read when the bar is first shown. */
  remainingTimeInSec: number;
  /** The whole time in seconds. */
  maxValue: number;
  /** Gets the percentage that has passed. */
  barColor: (percentage: number) => string;
  trackColor?: string;
  /** What lies over the bar. */
  renderInnerComponent: (percentage: number, secondsLeft: number) => ReactNode;
  ref?: Ref<TimerHandle>;
}

/** A bar that fills as time runs out. It stands still while its screen is covered, and then catches up. */
export function ProgressBarTimer({
  height,
  remainingTimeInSec,
  maxValue,
  barColor,
  trackColor = COLOR_TOKENS.TEXTS.LOW_EMPHASIS,
  renderInnerComponent,
  ref,
}: ProgressBarTimerProps) {
  const isFocused = useIsFocusedWrapper();
  const [endTime] = useState(() => Date.now() + remainingTimeInSec * 1000);
  const [countDown, setCountDown] = useState(() => Math.max(0, remainingTimeInSec));
  const percentage = getWidthPercentage(countDown, maxValue);
  useImperativeHandle(ref, () => ({ countDown }), [countDown]);

  useEffect(() => {
    if (isFocused) setCountDown(getSecondsUntil(endTime));
  }, [isFocused, endTime]);
  useInterval(() => setCountDown(getSecondsUntil(endTime)), isFocused && countDown > 0 && TICK_IN_MS);

  return (
    <View testID={TEST_IDS.PROGRESS_BAR_TIMER}>
      <View style={[styles.track, { backgroundColor: trackColor, height }]}>
        <GrowingView
          durationInMs={TICK_IN_MS}
          share={Math.min(percentage / 100, 1)}
          style={[styles.fill, { backgroundColor: barColor(percentage) }]}
        />
      </View>
      {renderInnerComponent(percentage, countDown)}
    </View>
  );
}

const styles = StyleSheet.create({
  track: {
    ...elevate(4),
    left: 0,
    overflow: 'hidden',
    position: 'absolute',
    right: 0,
    top: 0,
  },
  fill: { flex: 1 },
});
