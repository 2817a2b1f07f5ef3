export const TEXTS = {
  GET_STARTED: 'Get Started',
  ENTER_REGISTERED_MOBILE_NO: 'Enter a registered Mobile Number',
  MOBILE_NUMBER: 'Mobile Number',
  CONTINUE_CTA: 'CONTINUE',
  ENTER_ENV_NAME: 'Enter Environment Name',
  LOGIN_IS_TEMP_RESTRICTED: 'Login is temporarily restricted',
  MODULES_PENDING: 'Modules Pending',
  PLEASE_COMPLETE_MODULES: 'Please complete the remaining\nmodules and retry login later',
  SCAN_QR_CODE_TO_LOGIN_MAVLO_APP: 'Scan QR Code on your\nphone to access',
  MAVLO_APP: 'Mavlo App',
  GO_BACK_TO_LOGIN_SCREEN: 'go back to login screen',
  ENTER_OTP: 'Enter OTP',
  OTP_SENT_ON: 'OTP sent on ',
  otp_sent_successfully: 'OTP Sent successfully',
  something_went_wrong: 'Something went wrong',
  WELCOME_SALUTATION: 'Hi',
  SUBTITLE: 'Choose your role to start',
};

export const RESEND_TEXTS = { RESEND_OTP: 'Resend OTP', RESEND_IN: 'Resend in' };
