import { useCallback, useEffect } from 'react';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { reportText } from '@/core/logging/reportText';
import { getDateWithAppendedSeconds } from '@/core/utils/dateUtils';
import { PickingObjectNames, PickingScreenNamesForInstrumentation } from '../analytics';
import { usePickerTimerModel } from './usePickerTimerModel';

/** Starts an order's clock when it is first shown. Every later timer of the order counts to the same end. */
export function usePickerTimerContoller(orderJobId: string) {
  const {
    pickerEndTime,
    isAllItemsPicked,
    isPickerTimerEnabledFromFirebase,
    remainingTimeToPickJobInSeconds,
    totalTimeToPickJobInSeconds,
    updateEndTimerMs,
  } = usePickerTimerModel(orderJobId);

  const report = useCallback(
    (objectName: string, objectValue: string) =>
      logGTMEvent({
        screenName: PickingScreenNamesForInstrumentation.PICKING_SCREEN,
        objectName,
        objectValue,
        context: orderJobId,
        eventType: EventNames.IMPRESSION,
      }),
    [orderJobId],
  );

  const isClockToStart =
    isPickerTimerEnabledFromFirebase && remainingTimeToPickJobInSeconds !== 0 && !pickerEndTime;
  useEffect(() => {
    if (!isClockToStart) return;
    updateEndTimerMs(getDateWithAppendedSeconds(Date.now(), remainingTimeToPickJobInSeconds + 1));
    report(
      PickingObjectNames.START_PICKER_TIMER,
      reportText({ totalTimeToPickJobInSeconds, remainingTimeToPickJobInSeconds }),
    );
  }, [
    isClockToStart,
    remainingTimeToPickJobInSeconds,
    totalTimeToPickJobInSeconds,
    updateEndTimerMs,
    report,
  ]);

  const sendConfirmCTAClickEvent = useCallback(
    (secondsLeft: number) => {
      if (totalTimeToPickJobInSeconds === 0) return;
      const secondsTaken = totalTimeToPickJobInSeconds - secondsLeft;
      report(PickingObjectNames.CONFIRM_PICKER_TIMER, String(secondsTaken || totalTimeToPickJobInSeconds));
    },
    [totalTimeToPickJobInSeconds, report],
  );

  return {
    pickerEndTime,
    isAllItemsPicked,
    totalTimeToPickJobInSeconds,
    isPickerTimerEnabledFromFirebase,
    sendConfirmCTAClickEvent,
  };
}
