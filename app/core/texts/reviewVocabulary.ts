/** What a picker asks a manager to review. */
export const ReviewIssueType = {
  /** A scanned barcode does not lead to the expected item. */
  BARCODE_ISSUE: 'BARCODE_ISSUE',
  REMOVE_ITEM: 'REMOVE_ITEM',
  /** The photos of a picked order have a problem. */
  IMAGE_UPLOAD: 'IMAGE_UPLOAD',
  /** A packaging bag that the order needs is not available. */
  REMOVE_PACKAGING_BAG: 'REMOVE_PACKAGING_BAG',
} as const;
export type ReviewIssueType = (typeof ReviewIssueType)[keyof typeof ReviewIssueType];

export const ReviewState = {
  PENDING: 'PENDING',
  APPROVED: 'APPROVED',
  REJECTED: 'REJECTED',
  /** The picker withdrew the review by undoing the item. */
  REVERTED: 'REVERTED',
} as const;
export type ReviewState = (typeof ReviewState)[keyof typeof ReviewState];

/** The reason sent with a manager's decision. */
export const ReviewApprovalReason = {
  EMPTY: '',
  WRONG_BARCODE: 'Wrong Barcode',
  TECH_ISSUE: 'Tech Issue',
  /** Sent with every approval of an item that the manager hasn't scanned. */
  MISSING_BARCODE: 'Missing Barcode',
} as const;
export type ReviewApprovalReason = (typeof ReviewApprovalReason)[keyof typeof ReviewApprovalReason];
