import type { StoredHistoryFilters } from './types';

// order history
export const ITEMS_PER_PAGE = 10;

export const VERBIAGES = {
  NO_JOB_MATCHING_CRITERIA: 'No Jobs matching the criteria',
  SOMETHING_WENT_WRONG: 'Something went wrong',
  STILL_LOADING: 'Loading...',
  TIMEOUT: 'Timeout, Unable To Connect',
};

export const DEFAULT_FILTERS: StoredHistoryFilters = { storeIds: [], pageSize: 10, page: 0 };
