/** The texts of the newer menu. */
export const SIDEBAR_TEXTS = {
  ANNOUCEMENTS: 'Announcements',
  PERFORMANCE: 'Performance',
  INCENTIVES: 'Incentives',
  ORDER_HISTORY: 'Order History',
  TOLVA_LEARN: 'Tolva Learn',
  LOGOUT: 'Logout',
  DEVICE_ID: 'Device ID',
  ITEM_QC_PUTWAY: 'Item QC / Putway',
  GRN_PUTWAY: 'GRN / Putway',
  CURRENT_ORDERS: 'Current Orders',
  CYCLE_COUNT: 'Cycle Count',
  RETURN_TO_VENDOR: 'Return to Vendor',
  ORDER_HANDOVER: 'Order Handover',
  REUSABLE_BAG_RETURN: 'Reusable Bag Return',
  LOCATION_MANAGEMENT: 'Location Management',
  ITEM_REVIEWS: 'Item Reviews',
  IMAGE_UPLOAD_ISSUES: 'Image Upload Issues',
  PRODUCT_CATALOGUE: 'Product Catalogue',
  PACKAGING_REVIEWS: 'Packaging Item Issues',
  UNLOADING: 'Unloading',
};

/** The older menu's own spellings. */
export const OLDER_SIDEBAR_TEXTS = {
  CYCLE_COUNT: 'Cycle Count',
  ITEM_QC_PUTAWAY: 'Item QC/Putaway',
  RTV: 'Return to Vendor',
};

/** Words of the menus that the picker's home and its pages show too. */
export const PICKER_MENU_TEXTS = {
  OPEN: 'OPEN',
  CLOSE: 'CLOSE',
  PERFORMANCE: 'Performance',
  INCENTIVES: 'Incentives',
  INCENTIVES_AND_EARNINGS: 'Earnings & Incentives',
};

export const MAIN_SIDEBAR_TESTS_IDS = {
  MAIN_SIDEBAR_SCREEN: {
    BODY: 'main_sidebar_body',
    ITEM: 'main_sidebar_item',
    SUB_ITEM: 'main_sidebar_sub_item',
  },
};
