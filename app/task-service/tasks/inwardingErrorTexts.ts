export const INWARDING_ERROR_TEXTS = {
  FAILED_TO_FETCH_TASK_SUMMARY: 'Failed to fetch task summary',
  FAILED_TO_ASSIGN_TASK: 'Failed to assign task',
  SOMETHING_WENT_WRONG: 'Something went wrong please try again',
  FAILED_TO_COMPLETE_JOB: 'Failed to complete job. Please try again.',
  FAILED_TO_LOAD_SUMMARY: 'Failed to load summary. Please try again.',
  FAILED_TO_LOAD_TASK_LIST: 'Failed to load task list. Please try again.',
  FAILED_TO_PARTIALLY_COMPELTE_TASK: 'Failed to partially complete task. Please try again.',
  WRONG_LOCATION_SCANNED_FOR_PUTAWAY: 'Wrong location scanned for put-away',
  FAILED_TO_ADD_LOCATION: 'Failed to add location. Please try again.',
  FAILED_TO_PARTIALLY_COMPLETE_JOB: 'Failed to partially complete job. Please try again.',
};
