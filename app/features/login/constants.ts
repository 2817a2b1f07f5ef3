export const MAX_PHONE_NUMBER_LENGTH = 10;
export const MAX_OTP_LENGTH = 6;

// Milliseconds.
export const RESEND_OTP_COUNTDOWN_TIMER = 1000;
export const DEFAULT_TOAST_DURATION = 2000;
/** After this time the roadblock can be left. */
export const BUTTON_ENABLE_TIMOUT = 6000;
/** The keyboard stays this long after the last digit, so that the worker sees the digit in the field. */
export const KEYBOARD_DISMISS_DELAY = 500;
