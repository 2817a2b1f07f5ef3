import { type HandoverIssueReport, HandoverIssueType } from './types';

/** For the header, with the delivery executive's id. */
export const DE_ID_LABEL = 'ID: {0}';
/** Between a bag and how many there are. */
export const BAGS_VALUE_SEPARATOR = ' x ';
/** The order list assumes this height for every card instead of measuring it. */
export const ITEM_CARD_HEIGHT_HANDLER_FLOW = 173;

export const NR_EVENT_NAME = { API_FAILURE_FOR_GET_HANDOVER: 'api_failure_for_get_handover' };

interface HandoverIssue {
  type: HandoverIssueReport['issue_type'];
  text: string;
}

export const ISSUES_LIST: readonly HandoverIssue[] = [
  { type: HandoverIssueType.ORDER_NOT_FOUND, text: "Can't find the order" },
  { type: HandoverIssueType.ORDER_NOT_FIT, text: 'Order not fit for handover' },
  { type: HandoverIssueType.BILL_NOT_FOUND, text: 'Order in the pigeon hole has no bill or order id' },
];

/** For orders without a printed bill. */
export const NO_BILL_ISSUES_LIST: readonly HandoverIssue[] = [
  { type: HandoverIssueType.BAG_NOT_FOUND, text: "Can't find the bag(s)" },
  { type: HandoverIssueType.ORDER_NOT_FIT, text: 'Order not fit for handover' },
  { type: HandoverIssueType.QR_NOT_VISIBLE, text: 'QR on the bag is not visible' },
];

/** In milliseconds. */
export const BAG_SUCCESS_RETURN_IMPRESSION_VAL = 1000;
