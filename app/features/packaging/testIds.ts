/** Test ids of the packaging screens. UI tests elsewhere rely on these exact texts. */
export const TEST_IDS = {
  MANUAL_SCAN_BUTTON_VIEW: 'manual-scan-button-view',
  PACKAGING_LIST: 'packaging-list',
  PACKAGING_LIST_IMAGE: 'packaging-list-image',
  UNDO_SCAN: 'undo-scan',
  SCAN_MORE_BAGS_CARD: 'scan-more-bags-card',
  ENTER_QR_CODE_INPUT: 'enter-qr-code-input',
  REUSABLE_BAG_NOT_AVAILABLE: 'reusable-bag-not-available',

  // Where a manager decides on missing bags
  SCAN_QR_CODE_BANNER: 'scan-qr-code-banner',
  COMPOSTABLE_BAG_NUDGE: 'compostable-bag-nudge',
  APPROVED_BAG: 'approved-bag',
  BAG_MENU_BUTTON: 'bag-menu-button',
  ENTER_QR_CODE_OPTION: 'enter-qr-code-option',
  REPORT_UNAVAILABLE_OPTION: 'report-unavailable-option',

  // Gift bags
  GIFT_BAG_CLOSE: 'gift-bag-close',
  GIFT_BAG_POPUP_BUTTON: 'gift-bag-popup-button',
  GIFT_BAG_PROGRESS_BUTTON: 'gift-bag-progress-button',
  GIFT_BAG_SCAN_TITLE: 'gift-bag-scan-title',
  GIFT_BAG_IMAGE: 'gift-bag-image',
};
