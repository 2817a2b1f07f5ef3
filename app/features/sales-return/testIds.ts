export const SALES_RETURN_TEST_IDS = {
  MAIN_SCREEN: 'sales-return-main-screen-test-id',
  FALLBACK_TEXT: 'sales-return-fallback-text-test-id',
  HANSKSHAKE_ITEM: 'sales-return-handshake-item-test-id',
  HANDSHAKE_OTP_CTA: 'sales-return-handshake-otp-cta-test-id',
  START_SALES_RETURN_CTA: 'sales-return-start-sales-return-cta-test-id',
  HANDSHAKE_INFO: 'sales-return-handshake-info-test-id',
  SCAN_INDICATOR: 'sales-return-scan-indicator-test-id',
  SHOW_QR_SCANNER_LABEL: 'sales-return-show-qr-scanner-label-test-id',
  UNDO_LAST_SCAN: 'sales-return-undo-last-scan-test-id',
  LOCATION_LIST: {
    MAIN: 'sales-return-location-list-main-test-id',
    ITEM: 'sales-return-location-list-item-test-id',
    LIST_FOOTER_CONTAINER: 'sales-return-location-list-footer-container-test-id',
  },
  FULL_PAGE_MODAL_CLOSE: 'full-page-modal-close-test-id',
};
