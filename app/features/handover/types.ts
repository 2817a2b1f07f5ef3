/** How a delivery executive (DE) was identified. */
export const SCANNED_TYPE = { DE_ID: 'DE_ID', HANDOVER_ID: 'HANDOVER_ID' } as const;
export type SCANNED_TYPE = (typeof SCANNED_TYPE)[keyof typeof SCANNED_TYPE];

/** The query key of an order lookup. */
export const ENTITY_TYPE_REQUEST = { DE_ID: 'de_id', HANDOVER_ID: 'handover_id' } as const;
export type ENTITY_TYPE_REQUEST = (typeof ENTITY_TYPE_REQUEST)[keyof typeof ENTITY_TYPE_REQUEST];

export const HandlerState = {
  HANDOVER_NEW: 'NEW',
  OTP_VERIFIED: 'OTP_VERIFIED',
  /** The order's bill, or one of its bags, was scanned. */
  HANDOVER_BILL_SCANNED: 'SCAN_ORDER_BILL',
  HANDOVER_COMPLETE: 'HANDOVER_COMPLETE',
} as const;
export type HandlerState = (typeof HandlerState)[keyof typeof HandlerState];

export const EHandoverDeIDStates = { TYPE_NORMAL: 'TYPE_NORMAL', TYPE_PRISTINE: 'TYPE_PRISTINE' } as const;
export type EHandoverDeIDStates = (typeof EHandoverDeIDStates)[keyof typeof EHandoverDeIDStates];

export const IHandoverOrderStates = {
  NEW: 'NEW',
  ON_HOLD: 'ON_HOLD',
  ASSIGNED: 'ASSIGNED',
  UN_ASSIGNED: 'UN_ASSIGNED',
  SCHEDULED: 'SCHEDULED',
  PICKING: 'PICKING',
  PICKED: 'PICKED',
  BILL_CONFIRMATION_REQUESTED: 'BILL_CONFIRMATION_REQUESTED',
  DELIVERY_READY: 'DELIVERY_READY',
  COMPLETE: 'COMPLETE',
  UNKNOWN: 'UNKNOWN',
} as const;
export type IHandoverOrderStates = (typeof IHandoverOrderStates)[keyof typeof IHandoverOrderStates];

export interface HandoverScannedText {
  type: SCANNED_TYPE;
  /** As typed or scanned, without the prefix of the QR code; leading zeros stay. */
  value: string;
}

/** An order as the lookup returns it. */
export interface HandoverOrderRow {
  order_id: string;
  pigeon_hole_slot?: string | null;
  bags_count?: number | null;
  handover_state: HandlerState;
  handover_type: EHandoverDeIDStates;
  de_id?: string | number | null;
  packaging_bag_qr_codes?: string[] | null;
  is_bill_generation_disabled?: boolean | null;
}

export interface HandoverOrder {
  order_job_id: string;
  metadata: { pigeon_hole_slot?: string | null; bags_count?: number | null };
  handler_job_id: string;
  handler_state: HandlerState;
  order_state: IHandoverOrderStates;
  handover_type: EHandoverDeIDStates;
  de_id?: string | number | null;
  /** The codes of the order's bags. They are scanned only if it has no printed bill. */
  packaging_bag_qr_codes?: string[] | null;
  /** The order has no printed bill: one of its bags is scanned instead. */
  is_bill_generation_disabled: boolean;
}

/** Why an order can't be handed over. */
export const HandoverIssueType = {
  ORDER_NOT_FOUND: 'ISSUE_TYPE_ORDER_NOT_FOUND_IN_PIGEONHOLE',
  ORDER_NOT_FIT: 'ISSUE_TYPE_ORDER_NOT_FIT_FOR_HANDOVER',
  BILL_NOT_FOUND: 'ISSUE_TYPE_BILL_NOT_FOUND',
  BAG_NOT_FOUND: 'ISSUE_TYPE_PACKAGING_BAG_NOT_FOUND',
  QR_NOT_VISIBLE: 'ISSUE_TYPE_PACKAGING_QR_NOT_VISIBLE',
} as const;
export type HandoverIssueType = (typeof HandoverIssueType)[keyof typeof HandoverIssueType];

export interface HandoverIssueReport {
  issue_type: HandoverIssueType;
  order_id: string;
}

export interface HandoverErrorText {
  TITLE: string;
  DESCRIPTION: string;
}
