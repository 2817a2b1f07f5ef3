export const ENTER_MANUAL_CODE_TEXTS = {
  ENTER_BARCODE_MANUALLY: 'Enter barcode manually',
  ENTER_BARCODE_HERE: 'Enter barcode here',
  CHOOSE_VARIANT: 'Choose Variant',
  OOPS_NO_MATCHING_RESULTS_FOUND: 'OOPS! NO matching results FOUND',
  TRY_MODIFYING_BARCODE: 'Try modifying the barcode',
  PROCEED_WITH_VARIANT: 'Proceed with variant',
};

export const ENTER_MANUAL_CODE_MIN_LENGTH_FOR_SEARCH = 4;
export const ENTER_MANUAL_CODE_CROSS_ICON_SIZE = 20;
