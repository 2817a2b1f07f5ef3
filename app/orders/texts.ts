import { PICKER_MENU_TEXTS } from '@/navigation/sidebar/sidebarTexts';

export const PICKING_TEXTS = {
  ...PICKER_MENU_TEXTS,
  // Store status and the store switch
  KEEP_OPEN: 'KEEP OPEN',
  CLOSE_STORE: 'CLOSE STORE',
  CLOSE_STORE_VERBIAGE: 'Are you sure you want to close your store?\nyou will stop receiving orders',
  NOT_ACCEPTING_ORDERS: 'Not Accepting Orders',
  OPEN_STORE_TO_START_ACCEPTING_ORDERS_AGAIN:
    'Open the store to start accepting orders again. Please ensure to fulfil the existing orders.',
  OPEN_NOW: 'OPEN NOW',
  // Picker home greeting and cards
  GOING_GOOD: ', good going today!',
  NEW_ORDER_SOON: 'You will receive\nan order soon...',
  TODAYS_PERFORMANCE: "Today's Performance",
  TODAYS_INCENTIVES: 'Your Incentives',
  ORDERS: 'Orders',
  C2B: 'C2B',
  IGCC_ORDERS: 'IGCC Orders',
  LOGIN_HOURS: 'Login hours: ',
  PICKING_HOURS: 'Picking hours: ',
  WOHOOO: 'WOHOO!!!!!!!',
  /** One line, its middle piece in bold. */
  LOGIN_HOURS_COMPLETED_GREET_MSG: [
    'Great job at successfully completing ',
    '8 login hours ',
    'today! ',
  ] as const,
  KEEP_MOVING: 'KEEP MOVING',
  ORDER_PROGRAM: 'Order Program',
  COMPLETE_X_ORDERS_TO_GET_INCENTIVES: 'Complete {0} more orders to\nget assured incentives',
  ORDER_PROGRAM_UNLOCKED: 'Order program incentive\nunlocked!',
  YOU_WILL_GET_ASSURED_INCENTIVE: ", you will get assured {0}\nincentive in this month's payout.",
  YAAY: 'Yaay!',
  // Notification of a new order
  NEW_ORDER: 'New Order',
  PLEASE_CHECK_APP_FOR_NEW_ORDER: 'Please check app for new order',
  // An order that the worker can't go on with
  ORDER_GONE: 'Order #{0} is no longer in your list',
  ORDER_CANCELLED: 'Order #{0} was cancelled',
  // Order listing and order cards
  SEARCH_BY_ORDER_ID: 'Search By Order ID',
  PERISHABLE_COUNT_X: '{0} ITEM(S) PERISHABLE',
  ITEMS: 'item(s)',
  CAFE_ORDER_TEXT: 'CAFE ORDER',
  PICKER: 'PICKER',
  ASSIGNED_AT: 'Assigned at',
  SERVICE_RECOVERY: 'SERVICE RECOVERY',
  RETURN_ELIGIBLE: 'Return Eligible',
  // Performance and incentive screens
  CURRENT_MONTHS_PERFORMANCE: "CURRENT MONTH'S PERFORMANCE",
  CURRENT_MONTHS_INCENTIVE: "CURRENT MONTH'S INCENTIVE",
  PERFORMANC_TILL_DATE: 'PERFORMANCE TILL DATE',
  TOTAL_INCENTIVES: 'TOTAL INCENTIVES',
  LOGIN_DAYS: 'Login days: ',
  AVG_LOGIN_HOURS: 'Avg. login hours: ',
  ORDER_COLON: 'Orders: ',
  C2B_COLON: 'C2B: ',
  TOTAL_LOGIN_HOURS: 'Total login hours: ',
  TOTAL_ORDERS_PICKED: 'Total orders picked: ',
  LOGIN_HRS: 'Login hrs',
  YOUR_EARNINGS: 'YOUR EARNINGS',
  THIS_WEEK: 'This Week',
  TOTAL_EARNINGS_THIS_WEEK: 'Total Earnings This Week',
  MINIMUM_WAGE: 'Minimum Wage',
  MINIMUM_WAGE_PLACEHOLDER: 'You are receiving minimum wage as\nyour login hours are higher than {0} hours',
  PER_ORDER: 'Per order',
  ORDERS_AND_LOGIN_HOURS_COMPLETED_DO_NOT_QUALIFY:
    'Orders and login hours completed do not qualify for daily payout',
  CLOSE_CC: 'Close',
  // Monitoring events
  PICKING_NATIVE_HOME_SCREEN_ON_APP_LAUNCH: 'PICKING_NATIVE_HOME_SCREEN_ON_APP_LAUNCH',
  PICKING_HOME_SCREEN_RESET_NAVIGATION: 'PICKING_HOME_SCREEN_RESET_NAVIGATION_BRIDGE_CALL',
};

/** Messages of failed calls. Most are used only if the server sends no words of its own. */
export const PICKING_ERROR_TEXTS = {
  FAILED_TO_REMOVE_ISSUE: 'Failed to remove item, please try again',
  FAILED_TO_FETCH_REVIEW_STATUS: 'Failed to fetch review status, please try again',
  FAILED_TO_REPLACE_ITEM: 'Failed to replace item, please try again',
  FAILED_TO_REMOVE_BARCODE_ITEM: 'Failed to report barcode issue, please try again',
  FAILED_TO_ACK_ORDER: 'Failed to acknowledge order, please try again',
  FAILED_TO_CANCEL_ORDER: 'Failed to cancel order, please try again',
  FAILED_TO_CONFIRM_ORDER: 'Failed to confirm order, please try again',
};

/** Monitoring events of packaging. */
export const PACKAGING_INSTRUMENTATION = {
  PACKAGING_NAVIGATION_BRIDGE_ERROR: 'PACKAGING_NAVIGATION_BRIDGE_ERROR',
  PACKAGING_NAVIGATION_BRIDGE_ERROR_CAPTURE: 'PACKAGING_NAVIGATION_BRIDGE_ERROR_CAPTURE',
  PACKAGING_WEB_VIEW_OPEN_ERROR: 'PACKAGING_WEB_VIEW_OPEN_ERROR',
  EMPTY_PACKAGING_DATA_WEB: 'EMPTY_PACKAGING_DATA_WEB',
  PACKAGING_B2C_API_CALL_SUCCESS: 'PACKAGING_B2C_API_CALL_SUCCESS',
  PACKAGING_B2C_API_CALL_FAILURE: 'PACKAGING_B2C_API_CALL_FAILURE',
};

/** The card of a scanned item. */
export const SCAN_ITEM_CARD_TEXTS = {
  QUANTITY_PICKED: 'Quantity Picked',
  EXP_PFG_DATE_ITEM_CARD: '{0} DT. {1}',
  MRP: 'MRP ₹{0}',
  QUANTITY_SCANNED: '{0} / {1} Qty',
};
