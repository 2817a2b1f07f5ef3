/** The onboarding is skipped once it was shown more often than this. */
export const MAX_ONBOARDING_SCREEN_SHOWN_COUNT = 5;

export const isTrainingScreenRequired = (shownCount?: number): boolean =>
  shownCount !== undefined && shownCount <= MAX_ONBOARDING_SCREEN_SHOWN_COUNT;
