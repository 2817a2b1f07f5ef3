import dayjs from '@/core/utils/dayjs';
import type { OrderHistoryFilters, StoredHistoryFilters } from '@/orders/types';
import { DEFAULT_FILTERS } from './orderHistorySlice';

export const MAX_BUTTONS_TO_SHOW = 5;

/** The image CDN's rendition of item images. */
export const ITEM_IMAGE_FILTERS = 'w_240,fl_lossy,f_auto,q_auto,c_fill,fl_progressive';

export const ATTACHMENT_POPUP_IMAGE_SIZE = 200;

export const ORDER_HISTORY_LIST_WINDOW_SIZE = 10;

export const PLACHOLDER_IMAGE_SIZE = 100;

/** Delay in ms before the history is fetched again after a bill number was added. */
export const FETCH_HISTORY_TIMEOUT = 100;

export const HISTORY_DATE = 'YYYY-M-DD';

/**
 * The filters to show and to send. The default dates are worked out here and not when the app starts, since
 * handhelds run for days.
 */
export const getCurrentHistoryFilters = (
  filters: StoredHistoryFilters = DEFAULT_FILTERS,
): OrderHistoryFilters => ({
  toDate: filters.toDate ?? dayjs().format(HISTORY_DATE),
  fromDate: filters.fromDate ?? dayjs().subtract(1, 'day').format(HISTORY_DATE),
  storeIds: filters.storeIds,
  pageSize: filters.pageSize,
  page: filters.page,
});

export const ITEMS_PER_PAGE = 10;

export const VERBIAGES = {
  NO_JOB_MATCHING_CRITERIA: 'No Jobs matching the criteria',
  SOMETHING_WENT_WRONG: 'Something went wrong',
  STILL_LOADING: 'Loading...',
  TIMEOUT: 'Timeout, Unable To Connect',
};
