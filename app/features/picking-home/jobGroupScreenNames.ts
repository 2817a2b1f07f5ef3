import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';

/** Titles that the back end gives job groups. */
const JobGroups = {
  NEW_ORDERS: 'New Orders',
  CONFIRMATION_IN_PROGRESS: 'Confirmation in Progress',
  BILLING_IN_PROGRESS: 'Billing in Progress',
  READY_FOR_DELIVERY: 'Ready For Delivery',
} as const;

const SCREEN_NAMES = new Map<string, string>([
  [JobGroups.NEW_ORDERS, ScreenNamesForInstrumentation.NEW_ORDERS],
  [JobGroups.CONFIRMATION_IN_PROGRESS, ScreenNamesForInstrumentation.CONFIRM_IN_PROGRESS],
  [JobGroups.BILLING_IN_PROGRESS, ScreenNamesForInstrumentation.BILLING_IN_PROGRESS],
  [JobGroups.READY_FOR_DELIVERY, ScreenNamesForInstrumentation.READY_FOR_DELIVERY],
]);

/** Under which name analytics know the list of a job group, if they know it. */
export const getScreenNameByQueryParam = (groupTitle: string) => SCREEN_NAMES.get(groupTitle);
