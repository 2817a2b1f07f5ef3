import { IMAGE_CAPTURE_TEXTS } from '../texts';

/** What is asked or told at the bottom of the photo screen. */
export const EBottomPromptTypes = {
  /** a manager decides about the reported issue */
  REPORT_ISSUE: 'REPORT_ISSUE',
  CONFIRM_BACK: 'CONFIRM_BACK',
  IMAGE_SUBMISSION_FAILED: 'IMAGE_SUBMISSION_FAILED',
} as const;
export type EBottomPromptTypes = (typeof EBottomPromptTypes)[keyof typeof EBottomPromptTypes];

export const bottomPromptConfig = {
  [EBottomPromptTypes.REPORT_ISSUE]: {
    title: IMAGE_CAPTURE_TEXTS.PLEASE_WAIT,
    description: IMAGE_CAPTURE_TEXTS.INFORM_MANAGER,
  },
  [EBottomPromptTypes.IMAGE_SUBMISSION_FAILED]: {
    title: IMAGE_CAPTURE_TEXTS.IMAGE_SUBMISSION_FAILED,
    description: IMAGE_CAPTURE_TEXTS.PLEASE_TRY_AGAIN,
  },
};

/** For a store that names no limit of its own. */
export const MAX_IMAGE_SIZE_KB = 200;

export const TOAST_TIMEOUT_DURATION = 5000;
export const TIMEOUT_3S = 3000;
export const TIMEOUT_5S = 5000;
/** Lets the picker read why the pickup is confirmed without photos. */
export const CONFIRM_WITHOUT_PHOTOS_AFTER_MS = 1500;
/** While the manager's decision can't be fetched, the pickup is confirmed again: a request may get lost. */
export const CONFIRM_AGAIN_AFTER_MS = 60_000;

export const IMAGE_CAPTURE_TEST_IDS = {
  CAPTURE_PHOTO: 'CapturePhoto',
  CAPTURE_PHOTO_PLACEHOLDER: 'CapturePhotoPlaceholder',
};
