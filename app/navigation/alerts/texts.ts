export const FLEX_HANDLER_TEXTS = {
  ALERT_TITLE: 'You will be logged out!\n',
  ALERT_DESC: 'Please login as a handler to continue',
  MFR_ORDER_PENDING: 'MFR Orders Pending',
  HELP_HANDLER: 'Help the handler to reduce pending \n MFR orders',
  ASSIGN_HANDLER: 'Okay, Assign Handler',
  LOGIN_AS_HANDLER: 'LOGIN AS HANDLER',
  ORDERS: 'Orders',
  PENDING_FOR_HANDOVER: 'pending for handover',
  YAY_MFR_ORDERS_REDUCED: 'Yay! MFR orders reduced! :)',
  HELP_HANDLER_BTN_TEXT: 'Help Handler',
  LOGIN: 'Login',
};

export const POD_STRESS_HANDLER_TEXTS = {
  ALERT_TITLE: 'You will be logged out!\n',
  ALERT_DESC: 'Please login as a picker to continue',
  ASSIGN_PICKER: 'Okay, Assign Picker',
  LOGIN_AS_PICKER: 'LOGIN AS PICKER',
  YAY_POD_STRESS_REDUCED: 'Yay! Pod stress reduced! :)',
  LOGIN_AS_PICKER_BTN_TEXT: 'Login As Picker',
  LOGIN: 'Login',
  HIGH_POD_STRESS: 'High Pod Stress - {0}',
  ACTIVE_PICKER_COUNT: 'Active Pickers - {0}',
  GUIDE_NUDGE_TEXT: 'Assign extra pickers to reduce stress',
  SERVICEABLE_TEXT: 'Serviceable ',
  UNSERVICEABLE_TEXT: 'Unserviceable ',
  LOW_STRESS_VIEW_TEXT: '|| Stress {0} || Pickers {1}',
};
