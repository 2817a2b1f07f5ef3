/** The onboarding is skipped once its button was pressed more often than this. */
export const MAX_ONBOARDING_SCREEN_SHOWN_COUNT = 5;

export const isTrainingScreenRequired = (shownCount?: number): boolean =>
  shownCount !== undefined && shownCount <= MAX_ONBOARDING_SCREEN_SHOWN_COUNT;
