export const OrderHistoryScreenNamesForInstrumentation = { ORDER_HISTORY: 'Order History' };

export const OrderHistoryObjectNames = {
  HISTORY_PAGE_IMPRESSION: 'history-page-impression',
  HISTORY_PAGE__REDIRECTION_CLICK: 'history-page-redirection-click',
  HISTORY_DETAILS_IMPRESSION: 'history-page-details-impression',
  HISTORY_DETAILS_INVOICE_NUMBER_ADDED: 'history-details-invoice-number-added',
};
