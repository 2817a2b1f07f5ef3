/** Texts of raising purchase returns. Other screens word the same captions in their own way. */
export const GRN_PR_TEXTS = {
  COMPLETE_GRN_WITHOUT_PR: 'Complete GRN',
  RETRY: 'Retry',
  GO_TO_HOME: 'Go To Home',
  COMPLETE_GRN: 'Complete GRN',
  MOVE_TO_NEXT: 'Move To Next',
  PRINT_PR: 'Print PR To Complete GRN',
  PLEASE_WAIT_FOR_FEW_MINS: 'Please wait for a few minutes &',
  DO_NOT_CLOSE_APP: 'Do not close the app',
  GRN_NUMBER: 'GRN Number',
  PR_NUMBER: 'PR Number',
  CHALLAN_NUMBER: 'Challan Number',
  NO_PR_REQUIRED: 'No PR required',
  GRN_COMPLETE: 'GRN Complete',
  PR_RAISED_SUCCESSFULLY: 'PR Raised Successfully',
  PR_UPLOADED_SUCCESSFULLY: 'All PR are uploaded successfully',
  INWARDING_IS_NOW_COMPLETE: 'Inwarding is now complete',
  INWARDING_IS_COMPLETE: 'Inwarding Is Complete',
  PR_GENERATION_FAILED: 'PR Generation Failed',
  DELIVERY_CHALLAN_CANNOT_BE_GENERATED:
    'Delivery Challan cannot be generated\nas it exceeds threshold amount.',
  PLEASE_WAIT_DELIVERY_CHALLAN: 'Please wait while we generate\nDelivery Challan',
  GRN_IS_COMPLETE: 'GRN Is Complete',
  PLEASE_PRINT_SHARE_PR_TO_COMPLETE_GRN: 'Please Print PR To Complete GRN',
} as const;

export const GRN_PR_ERROR_TEXTS = {
  INVALID_INVOICE_URL: 'Invalid Invoice URL',
  FAILED_TO_COMPLETE_GRN_JOB: 'Failed To Complete GRN Job. Please try again!',
  FAILED_TO_RETRY_PR_GENERATION: 'Failed To Retry PR Generation',
  FAILED_TO_PRINT_PR: 'Failed To Print PR. Please try again!',
} as const;

export const GRN_PR_BUTTON_TEXTS = { MOVE_TO_NEXT: 'Move To \nNext' } as const;

/** Title of the last step. */
export const INWARDING_STEPPER_TITLE = 'Inwarding';
