import { roundOffNumber } from '@/core/utils/numberUtils';

/** The tasks done, or those that are left. */
export const getCountToShowInTaskSummary = (showCompleted: boolean, completed: number, total: number) =>
  showCompleted ? completed : total - completed;

export const getProgressPercentageToShow = (showCompleted: boolean, completed: number, total: number) =>
  total <= 0
    ? 0
    : roundOffNumber((getCountToShowInTaskSummary(showCompleted, completed, total) / total) * 100, 1);
