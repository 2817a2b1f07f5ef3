export const DEFAULT_IMAGE_DIMENTION = 200;
export const MAX_HEIGHT_BOTTOMSHEET = 400;
/** Milliseconds that the word of a successful update stays. */
export const MAX_TIME_BOTTOMSHEET = 2500;
