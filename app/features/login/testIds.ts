export const LOGIN_TEST_IDS = {
  ROADBLOCK_POPUP: { MAIN: 'roadblock-popup-main', CTA: 'roadblock-popup-cta' },
};
