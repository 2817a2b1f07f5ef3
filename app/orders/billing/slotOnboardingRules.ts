/** The onboarding still opens at this count. */
export const MAX_ONBOARDING_SCREEN_SHOWN_COUNT = 5;

export const isTrainingScreenRequired = (shownCount?: number): boolean =>
  shownCount !== undefined && shownCount <= MAX_ONBOARDING_SCREEN_SHOWN_COUNT;
