/** Names that inwarding uses in its analytics, beside those in the app-wide tables of the same names. */
export const ScreenNamesForInstrumentation = {
  MANAGER_REVIEW_SCREEN: 'manager_review_screen',
  MANAGER_TASK_LIST_SCREEN: 'manager_task_list_screen',
  MANAGER_DISPOSITION_SCREEN: 'manager_disposition_screen',
} as const;

export const ObjectNames = {
  GO_BACK_HANDLER: 'go_back_handler',
  FETCH_LIST_SUCCESS: 'fetch_list_success',
  FETCH_LIST_ERROR: 'fetch_list_error',
  COMPLETE_INWARDING_CTA: 'complete_inwarding_cta',
  JOB_COMPLETE_SUCCESS: 'job_complete_success',
  JOB_COMPLETE_ERROR: 'job_complete_error',
  PULL_TO_REFRESH: 'pull_to_refresh',
  TAB_CLICK_NAVIGATION: 'tab_click_navigation',
  PARTIALLY_COMPLETE_TASK_SUCCESS: 'partially_complete_task_success',
  PARTIALLY_COMPLETE_TASK_ERROR: 'partially_complete_task_error',
  MARK_ITEM_AS_MISSING_CTA: 'mark_item_as_missing_cta',
  FOUND_DISCREPANCIES_CTA: 'found_discrepenies_cta',
  CONFIRM_DISPOSITION: 'confirm_disposition',
  PARTIALLY_JOB_COMPLETE_SUCCESS: 'partially_job_complete_success',
  PARTIALLY_JOB_COMPLETE_ERROR: 'partially_job_complete_error',
  FETCH_LPN_JOB: 'fetch-lpn-job-inwarding',
  LPN_SCAN: 'lpn-scan',
  LPN_SCAN_PAGE_CHANGE: 'lpn-scan-page-change',
  LPN_INPUT_QUANTITY_MISMATCH: 'lpn-input-quantity-mismatch',
  MARKED_LPN_COMPLETE: 'marked-lpn-complete',
  SWITCH_TO_ITEM_BASED_INWARDING: 'switch-to-item-based-inwarding',
  LPN_TASK_LIST_VIEW: 'tasks-to-do',
} as const;
