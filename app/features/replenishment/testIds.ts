export const REPLENISHMENT_FLOW_TEST_IDS = {
  REPLENISHMENT_LOCATION_PICKUP_LIST: { UNDO_BUTTON: 'replenishment-location-pickup-list-undo-button' },
  SCREEN_2_SOURCE_SCANNING_SCREEN: {
    FOOTER: 'screen-2-source-scanning-screen-footer',
    FOOTER_CTA: 'screen-2-source-scanning-screen-footer-cta',
  },
  SCREEN_4_INPUT_SCREEN: {
    MAIN: 'screen-4-input-screen-main',
    INPUT_FIELD: 'screen-4-input-screen-input-field',
    FOOTER: 'screen-4-input-screen-footer',
    CONFIRM: 'screen-4-input-screen-confirm',
  },
  SCREEN_5_DESTINATION_LOCATION_SCAN_SCREEN: {
    MAIN: 'screen-5-destination-location-scan-screen-main',
    SUCCESS_POPUP: 'screen-5-destination-location-scan-screen-success-popup',
  },
};
