import { useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { ClockIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { formatTimeRemaining } from '@/core/utils/dateUtils';
import { useInterval } from '@/core/utils/timerHooks';

export const ETimerType = { STATIC: 'static', COUNTDOWN: 'countdown', COUNTUP: 'countup' } as const;
export type ETimerType = (typeof ETimerType)[keyof typeof ETimerType];

const TICK_IN_MS = 1000;

export const getEndTimeinMs = (seconds: number) => Date.now() + seconds * 1000;

export const getRemainingTimeInSeconds = (endTime: number) =>
  Math.max(Math.ceil((endTime - Date.now()) / 1000), 0);

interface TimerProps {
  /** Seconds; a new value starts a new countdown. */
  timeRemaining: number;
  timerType?: ETimerType;
  iconSize?: number;
  /** Called once for each countdown, one tick after it shows 00:00, or at once if `timeRemaining` is 0. */
  onTimerEnd?: () => void;
  timerContainerStyle?: StyleProp<ViewStyle>;
  iconWrapperStyle?: StyleProp<ViewStyle>;
  timerTextStyle?: StyleProp<TextStyle>;
}

export function Timer({
  timeRemaining,
  timerType = ETimerType.COUNTDOWN,
  iconSize = 14,
  onTimerEnd,
  timerContainerStyle,
  iconWrapperStyle,
  timerTextStyle,
}: TimerProps) {
  const [shownSeconds, setShownSeconds] = useState(timeRemaining);
  const countdown = useRef({ endTime: 0, isEndReported: false }).current;

  const reportEnd = () => {
    if (countdown.isEndReported) return;
    countdown.isEndReported = true;
    onTimerEnd?.();
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new time starts a new countdown
  useEffect(() => {
    countdown.isEndReported = false;
    if (timeRemaining === 0) {
      reportEnd();
      return;
    }
    countdown.endTime = getEndTimeinMs(timeRemaining);
    setShownSeconds(timeRemaining);
  }, [timeRemaining]);

  useInterval(
    () => {
      setShownSeconds(getRemainingTimeInSeconds(countdown.endTime));
      if (shownSeconds === 0) reportEnd();
    },
    timerType === ETimerType.COUNTDOWN && TICK_IN_MS,
  );

  return (
    <View accessibilityRole="timer" style={[styles.timer, timerContainerStyle]}>
      <View style={[styles.icon, iconWrapperStyle]}>
        <ClockIcon color={Colors.WHITE} height={iconSize} width={iconSize} />
      </View>
      <Text style={[styles.text, timerTextStyle]}>{formatTimeRemaining(shownSeconds)}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  timer: { alignItems: 'center', flexDirection: 'row' },
  icon: { marginRight: 6 },
  text: {
    ...typographyStyles.normalTextBold,
    color: Colors.WHITE,
    flexShrink: 0,
    fontVariant: ['tabular-nums'],
  },
});
