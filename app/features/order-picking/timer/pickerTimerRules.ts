import { Colors } from '@/components/theme/colors';
import { PICKER_TIMER_MSG } from '../texts';

const HALF = 50;
const WHOLE = 100;

/** Whole seconds, never below 0. */
export const getRemainingTimeSeconds = (endTime: number) =>
  Math.max(0, Math.floor((endTime - Date.now()) / 1000));

/** What the picker is told when this percentage of the time has passed. */
export function getActionMsg(percentage: number, isAllItemsPicked: boolean) {
  if (isAllItemsPicked) {
    return percentage < WHOLE
      ? PICKER_TIMER_MSG.DONE_ON_TIME_MSG
      : PICKER_TIMER_MSG.START_PACKAGING_PROCESS_MSG;
  }
  if (percentage >= WHOLE) return PICKER_TIMER_MSG.TIME_OVER_MSG;
  return percentage >= HALF ? PICKER_TIMER_MSG.FIFTY_PERCENT_MSG : PICKER_TIMER_MSG.REMAINING_TIME_MSG;
}

export function getBarColor(percentage: number, isAllItemsPicked: boolean) {
  const isInTime = percentage < HALF || (isAllItemsPicked && percentage < WHOLE);
  return isInTime ? Colors.BRAND_SUCCESS : Colors.RED_OVERUSED;
}
