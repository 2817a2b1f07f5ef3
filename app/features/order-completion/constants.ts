import type { V1PackagingItem } from './types';

/** Names of the events exchanged with the host app and the web picker page. */
export const EVENT_TYPE = {
  GENERIC: 'GENERIC',
  /** from the host: an analytics event */
  EVENT_GTM_TAG_NAME: 'GTM_ANALYTICS',
  /** from the host: how a print ended; passed on to the page */
  PRINTER_STATUS: 'PRINTER_STATUS',
  /** to the page: a notification has come */
  STRING_EVENTS: 'STRING_EVENTS',
} as const;

/** How many failed invoice requests a press on "print" survives. */
export const PRINT_BILL_RETRIES = 2;

// Milliseconds.
export const DEFAULT_TIMEOUT_VALUE = 30000;
export const MARK_DELIVERY_FOR_POPUP_TIMER = 1000;
export const VERIFY_OTP_TIMER = 3000;

/** The item type of a free item on an invoice. */
export const FREEBIE = 'freebie';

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
