export const SUMMARY_TEXTS = {
  INVOICE_NUMBER: 'Invoice Number',
  INVOICE_AMOUNT: 'Invoice Amount',
  INVOICE_DATE: 'Invoice Date',
  ITEMS: ' Items',
  VIEW_ITEMS: ' • View Items',
  ABOUT_RETURNED: 'About returned units',
  RETURNED_INFO: 'Damaged, expired, missing or not ordered',
  ABOUT_PRICES: 'About prices',
  PRICE_INFO: 'Prices are per unit',
} as const;
