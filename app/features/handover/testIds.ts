/** UI tests elsewhere rely on these exact texts. */
export const HANDOVER_TEST_IDS = {
  CARD_COLUMN: 'ThreeColumnCard-Column',
  SCAN_ORDER_BILL: 'OrderItemCard-ScanOrderBill-Btn',
  BAG_ROW: 'noBillCard-dashed',
  SCAN_SUCCESS_ICON: 'AlertWindowSuccessOrderScanScreen',
  BAG_ERROR_ICON: 'AlertWindowErrorBagReturnScanScreen',
};
