import type { V1PackagingItem } from './types';

/** After this many failed invoice requests, one more lets the order go on without a printed bill. */
export const PRINT_BILL_RETRIES = 2;

// Milliseconds.
export const MARK_DELIVERY_FOR_POPUP_TIMER = 1000;
export const VERIFY_OTP_TIMER = 3000;

const toPackaging = (type: string, barcode: string): V1PackagingItem => ({
  type,
  barcode,
  selected: false,
  quantity: 1,
});

/** The packaging that a picker records by hand. */
export const packingData: readonly V1PackagingItem[] = [
  toPackaging('Paper bag (Small)', '1'),
  toPackaging('Paper bag (Medium)', '12'),
  toPackaging('Paper bag (Large with handle)', '123'),
  toPackaging('Cloth bag (Small)', '1234'),
  toPackaging('Cloth bag (Medium)', '12345'),
  toPackaging('Cloth bag (Large)', '123456'),
  toPackaging('Insulation pouch', '1234567'),
  toPackaging('Gel Pack', '12345678'),
  toPackaging('XS Paper Bag', '123456789'),
  toPackaging('Brown Paper Bar', '1234567810'),
  toPackaging('No Bag Needed', '123456781011'),
];
