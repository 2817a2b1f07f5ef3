/** Test ids of the picker home, the order listing, the cards of orders and items, and the gig screens. */
export const PICKING_TEST_IDS = {
  HOME_SCREEN: { TAB: 'homescreen-tab', GREET: 'homescreen-greet' },
  NO_ORDER_PLACED: { BODY: 'no-order-placed-body' },
  LISTING_SCREEN: { SEARCH_BTN: 'listing-screen-search-btn' },
  ORDER_JOB_CARD: { MAIN: 'order-job-card-main' },
  METRIC_CARD: { BODY: 'metric-card-body', CTA: 'metric-card-cta' },
  PICKER_PERFORMANCE: { MAIN: 'picker-performance-main', DATE: 'picker-performance-date' },
  PICKER_INCENTIVES: { MAIN: 'picker-incentives-main' },
  LOGIN_HOURS_COMPLETE_IMPRESSION: {
    MAIN: 'login-hours-complete-impression-main',
    CLOSE: 'login-hours-complete-impression-close',
  },
  ORDER_PROGRAM_UNLOCKED_IMPRESSION: {
    MAIN: 'order-program-unlocked-impression-main',
    CLOSE: 'order-program-unlocked-impression-close',
  },
  STORE_CLOSE_PLACEHOLDER: { MAIN: 'store-close-placeholder-main', BTN: 'store-close-placeholder-btn' },
  PICKER_STATUS: 'picker-status',
  PICKED_QUANTITY: 'PICKED_QUANTITY',
  PERFORMANCE_HISTORY_TAB: 'performance-history-tab',
  PERFORMANCE_HISTORY_TAB_CTA: 'performance-history-cta',
  GIG_PERFORMANCE_SCREEN: {
    MAIN: 'gig-performance-screen-main',
    LIST_HEADER: 'gig-performance-screen-list-header',
  },
  GIG_INCENTIVE_SCREEN: {
    MAIN: 'gig-incentive-screen-main',
    LIST_HEADER: 'gig-incentive-screen-list-header',
  },
  INCENTIVE_PAYOUT: { MAIN: 'incentive-payout-main' },
  GIG_PAYOUT_HALF_CARD: { BODY: 'gig-payout-half-card-body' },
};
