export const ObjectNames = {
  CONFIRM_TASK: 'confirm',
  FINISH_SALES_RETURN: 'Finish_SR',
  RETURN_ORDER_IDS: 'return_order_id',
  SALES_RETURN_ERROR: 'sales_return_error',
  SALES_RETURN_SUCCESS: 'sales_return_success',
  INFORMATION_MESSAGE_ELECTRONIC: 'information_message_electronic',
  DE_HANDSHAKE_GENERATE_OTP_FAILURE: 'de_handshake_generate_otp_failure',
  DE_HANDSHAKE_GENERATE_OTP_SUCCESS: 'de_handshake_generate_otp_success',
  DE_HANDSHAKE_OTP_ACKNOWLEDGED: 'de_handshake_otp_acknowledged',
};

/** Marks the events of the return list. */
export const EXTRA_INSTRUMENT_KEY = 'SALES_RETURN_MIGRATION';

/** The outcome in the event that ends a return. */
export const FINISH_SALES_RETURN = { SUCCESS: 'Sucessfull', FAILED: 'Unsuccessfull' };
