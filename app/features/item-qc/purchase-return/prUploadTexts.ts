export const PR_UPLOAD_TEXTS = {
  PR_SIGN_TITLE: 'Get PR Signed',
  PR_SIGN_SUBTITLE_1: '1. Get signature from Delivery Personnel',
  PR_SIGN_SUBTITLE_2: "2. Put store's seal on the PR",
  TAKE_PHOTO_OF_PR: 'NEXT: TAKE PHOTO OF PR',
  IMAGE_UPLOAD_FAILED: 'Photo Upload Failed',
  TRY_AGAIN: 'TRY AGAIN',
  UPLOADING: 'UPLOADING IMAGE, PLEASE WAIT...',
  FINISH_PR_UPLOAD: 'FINISH UPLOADING SIGNED PR',
  MAX_IMAGE_SIZE_LIMIT_REACHED: 'Image size limit reached. Please try clicking another one.',
  PR_UPLOADED_SUCCESSFULLY: 'PR Uploaded Successfully',
  CAMERA_ISSUE: 'Camera Issue Occured',
};

export const PR_UPLOAD_ERROR_TEXTS = { PR_UPLOAD_STATUS_UPDATE_FAILED: 'Failed to update PR Upload Status' };

/** The two answers of the sign screen; the first means signed. */
export const PR_OPTION_CARD = ['PR is signed', 'PR is not signed'];

export const PR_UPLOAD_STEPPER = ['PR Raised', 'PR Uploaded'];

/** How long the toast about a photo's size stays, in milliseconds. */
export const BOTTOM_SNACKBAR_DURATION = 5000;

/** A path on the image CDN. */
export const SIGNATURE_IMG_URL_PATH = 'v1686808843/TolvariaAssets/B2B%20Assets/Need_Signature.png';
