export const CHOOSE_VARIANT_TEXTS = {
  CHOOSE_VARIANT: 'Choose Variant',
  GO_BACK: 'Go Back',
  SELECT_VARIANT: 'Select Variant',
};
