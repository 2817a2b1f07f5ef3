export const DEFAULT_IMAGE_DIMENTION = 200;
export const MAX_HEIGHT_BOTTOMSHEET = 400;
/** Milliseconds for which the message about a successful update shows. */
export const MAX_TIME_BOTTOMSHEET = 2500;
