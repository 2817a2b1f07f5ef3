import { memo, useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ProgressBarTimer, type TimerHandle } from '@/components/reusable/ProgressBarTimer';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { formatTimeRemaining } from '@/core/utils/dateUtils';
import { useLatest } from '@/core/utils/timerHooks';
import { getActionMsg, getBarColor, getRemainingTimeSeconds } from './pickerTimerRules';
import { usePickerTimerContoller } from './usePickerTimerContoller';

const HEIGHT = 35;

interface PickerTimerProps {
  orderJobId: string;
  /** The picker has pressed the button that confirms the order. */
  iscCTAClicked?: boolean;
}

/** The time left to pick an order. Draws nothing for an order without a time limit. */
export const PickerTimer = memo(function PickerTimer({
  orderJobId,
  iscCTAClicked = false,
}: PickerTimerProps) {
  const bar = useRef<TimerHandle>(null);
  const {
    pickerEndTime,
    isAllItemsPicked,
    totalTimeToPickJobInSeconds,
    isPickerTimerEnabledFromFirebase,
    sendConfirmCTAClickEvent,
  } = usePickerTimerContoller(orderJobId);

  const latestSend = useLatest(sendConfirmCTAClickEvent);
  useEffect(() => {
    if (iscCTAClicked) latestSend.current(bar.current?.countDown ?? 0);
  }, [iscCTAClicked, latestSend]);

  if (!isPickerTimerEnabledFromFirebase || !pickerEndTime || !totalTimeToPickJobInSeconds) return null;
  return (
    <ProgressBarTimer
      barColor={(percentage) => getBarColor(percentage, isAllItemsPicked)}
      height={HEIGHT}
      key={pickerEndTime}
      maxValue={totalTimeToPickJobInSeconds}
      ref={bar}
      remainingTimeInSec={getRemainingTimeSeconds(pickerEndTime)}
      renderInnerComponent={(percentage, secondsLeft) => (
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.text}>
            {getActionMsg(percentage, isAllItemsPicked)}
          </Text>
          <Text style={[styles.text, styles.time]} testID="pickerTimerTime">
            {formatTimeRemaining(secondsLeft, false)}
          </Text>
        </View>
      )}
    />
  );
});

const styles = StyleSheet.create({
  texts: {
    alignItems: 'center',
    flexDirection: 'row',
    height: HEIGHT,
    justifyContent: 'space-between',
    paddingHorizontal: 10,
  },
  text: { color: Colors.WHITE, flexShrink: 1, fontFamily: Fonts.Bold, fontSize: 13 },
  time: { flexShrink: 0, fontVariant: ['tabular-nums'] },
});
