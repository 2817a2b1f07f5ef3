import { useCallback, useEffect } from 'react';
import { getDateWithAppendedSeconds } from '@/core/utils/dateUtils';
import { PickingObjectNames } from '../analytics';
import { createPickingEvents } from '../pickingEvents';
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

  const isClockToStart =
    isPickerTimerEnabledFromFirebase && remainingTimeToPickJobInSeconds !== 0 && !pickerEndTime;
  useEffect(() => {
    if (!isClockToStart) return;
    updateEndTimerMs(getDateWithAppendedSeconds(Date.now(), remainingTimeToPickJobInSeconds + 1));
    createPickingEvents(orderJobId).logImpression(PickingObjectNames.START_PICKER_TIMER, {
      totalTimeToPickJobInSeconds,
      remainingTimeToPickJobInSeconds,
    });
  }, [
    isClockToStart,
    remainingTimeToPickJobInSeconds,
    totalTimeToPickJobInSeconds,
    updateEndTimerMs,
    orderJobId,
  ]);

  const sendConfirmCTAClickEvent = useCallback(
    (secondsLeft: number) => {
      if (totalTimeToPickJobInSeconds === 0) return;
      const secondsTaken = totalTimeToPickJobInSeconds - secondsLeft;
      createPickingEvents(orderJobId).logImpression(
        PickingObjectNames.CONFIRM_PICKER_TIMER,
        String(secondsTaken || totalTimeToPickJobInSeconds),
      );
    },
    [totalTimeToPickJobInSeconds, orderJobId],
  );

  return {
    pickerEndTime,
    isAllItemsPicked,
    totalTimeToPickJobInSeconds,
    isPickerTimerEnabledFromFirebase,
    sendConfirmCTAClickEvent,
  };
}
