export const PR_TEST_IDS = {
  BILL: 'prBill',
  RETRY: 'retryPrBtnPR',
  MOVE_TO_NEXT: 'moveToNext',
  PRINT: 'sharePrBtnPR',
  COMPLETE_GRN: 'completeGrnPR',
  COMPLETE_GRN_WITHOUT_PR: 'completeGrnWithoutPR',
  GO_TO_HOME: 'goToHomeBtnPR',
} as const;
