export const DEFAULT_CTA_TEXT = { GO_BACK: 'No, later', YES_CONTINUE: 'Yes, I will' };

export const MAX_HEIGHT = 300;

export const APP_SPACING = {
  REGULAR: 16,
  MEDIUM: 16,
  SMALL: 8,
  EXTRA_SMALL: 4,
  LARGE: 24,
  EXTRA_LARGE: 32,
  EXTRA_EXTRA_LARGE: 48,
  MARGINAL_SPACE: 2,
};
