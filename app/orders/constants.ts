import dayjs from '@/core/utils/dayjs';
import { OrderDataState, type OrderHistoryFilters, type StoredHistoryFilters } from './types';

// order history
export const ITEMS_PER_PAGE = 10;
export const MAX_BUTTONS_TO_SHOW = 5;
/** The image CDN's rendition of item images. */
export const ITEM_IMAGE_FILTERS = 'w_240,fl_lossy,f_auto,q_auto,c_fill,fl_progressive';
export const ATTACHMENT_POPUP_IMAGE_SIZE = 200;
export const ORDER_HISTORY_LIST_WINDOW_SIZE = 10;
export const PLACHOLDER_IMAGE_SIZE = 100;
/** Delay in ms before the history is fetched again after a bill number was added. */
export const FETCH_HISTORY_TIMEOUT = 100;

export const VERBIAGES = {
  NO_JOB_MATCHING_CRITERIA: 'No Jobs matching the criteria',
  SOMETHING_WENT_WRONG: 'Something went wrong',
  STILL_LOADING: 'Loading...',
  TIMEOUT: 'Timeout, Unable To Connect',
};

export const DEFAULT_FILTERS: StoredHistoryFilters = { storeIds: [], pageSize: 10, page: 0 };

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

// picker home
/** Login hours that a picker should reach in a day. */
export const RECOMMENDED_LOGIN_HOURS = 8;
/** Full scale of the bar that shows them. */
export const LOGIN_HOURS_MAX_DURATION_HRS = 12;
export const PICKER_METRICS_LOGIN_HOURS_POINTER = [
  { value: 0, label: 'Start' },
  { value: 4, label: '4 hrs' },
  { value: 8, label: '8 hrs' },
  { value: 12, label: '12 hrs' },
];
/** Below this many hours the bar's marker stays at its left end. */
export const MINIMUM_PICKER_PERFORMANCE_HOURS = 0.6;

/** Rank of locations that are no real ones, so that they sort last. */
export const MAX_RANK = 1000000;

/** An order in one of these states opens the picking screens. */
export const pickingStates: readonly OrderDataState[] = [
  OrderDataState.NEW,
  OrderDataState.ON_HOLD,
  OrderDataState.ASSIGNED,
  OrderDataState.UN_ASSIGNED,
  OrderDataState.SCHEDULED,
  OrderDataState.PICKING,
];

/** An order in one of these states opens the order summary. */
export const pickedStates: readonly OrderDataState[] = [
  OrderDataState.UPCOMING,
  OrderDataState.DELIVERY_READY,
  OrderDataState.BILL_CONFIRMATION_REQUESTED,
  OrderDataState.PICKED,
];
