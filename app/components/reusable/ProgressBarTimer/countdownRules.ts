import { roundToTwoDecimal } from '@/core/utils/numberUtils';

/** How much of the time has passed. Below 0 when more is left than the whole. */
export const getWidthPercentage = (secondsLeft: number, totalSeconds: number) =>
  secondsLeft <= 0 ? 100 : roundToTwoDecimal(100 - (100 / totalSeconds) * secondsLeft);

export const getSecondsUntil = (endTime: number) => Math.max(0, Math.round((endTime - Date.now()) / 1000));
