export const FEATURE_FLEX_HANDLER_TEST_IDS = {
  LOGIN_AS_HANDLER_BTN: 'loginAsHandlerBtn',
  ASSIGN_HANDLER: 'assignHandler',
  HELP_HANDLER_BTN: 'helpHandlerBtn',
  BACKGROUND_CONTAINER: 'backgroundContainer',
  FLEX_HANDLER_LOW_GRADIENT: 'flexHandlerLowGradient',
};

export const POD_STRESS_HANDLER_TEST_IDS = {
  LOGIN_AS_PICKER_BTN: 'login_as_picker_btn_test_id',
  ASSIGN_PICKER: 'assign_picker_test_id',
  HELP_PICKER_BTN: 'help_picker_btn_test_id',
  BACKGROUND_CONTAINER: 'stress_handler_background_container_test_id',
  STRESS_PICKER_LOW_GRADIENT: 'pod_stress_picker_low_gradient_test_id',
};
