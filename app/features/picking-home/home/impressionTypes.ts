/** What can lie over the picker home. */
export const PickingHomeScreenImpressionType = {
  NONE: '',
  LOGIN_HOURS_COMPLETE: 'LOGIN_HOURS_COMPLETE',
  STORE_TOGGLE_HALF_CARD: 'STORE_TOGGLE_HALF_CARD',
  ORDER_PROGRAM_UNLOCKED: 'ORDER_PROGRAM_UNLOCKED',
} as const;
export type PickingHomeScreenImpressionType =
  (typeof PickingHomeScreenImpressionType)[keyof typeof PickingHomeScreenImpressionType];
