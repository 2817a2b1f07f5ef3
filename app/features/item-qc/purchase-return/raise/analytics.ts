export const ScreenNamesForInstrumentation = { RAISE_PR_SCREEN: 'raise_pr_screen' } as const;

export const ObjectNames = {
  FETCH_JOB_DETAILS_SUCCESS: 'fetch-job-details-success',
  FETCH_JOB_DETAILS_FAILURE: 'fetch-job-details-failure',
  PRINT_PDF: 'print-pdf',
  PRINT_PDF_FAILED: 'print-pdf-failed',
  PR_RETRY_SUCCESS: 'pr-retry-success',
  PR_RETRY_FAILURE: 'pr-retry-failure',
  GRN_COMPLETE_SUCCESS: 'grn-complete-success',
  GRN_COMPLETE_FAILURE: 'grn-complete-failure',
  GO_BACK: 'go-back',
  GO_TO_HOME: 'go-to-home',
} as const;
