/** What the sheet and the alert of the location screen show. */
export const PutAwayModalType = {
  SKIPPED: 'SKIPPED',
  VIEW_PLACED_ITEM: 'VIEW_PLACED_ITEM',
  LOCATION_ERROR: 'LOCATION_ERROR',
  NONE: '',
} as const;
export type PutAwayModalType = (typeof PutAwayModalType)[keyof typeof PutAwayModalType];
