import { OrderDataState } from '@/orders/types';

/** The dialog at the bottom of the order summary. */
export const DialogTypes = {
  CONFIRM_BILL: 'CONFIRM_BILL',
  VERIFY_OTP: 'VERIFY_OTP',
  ADD_BILL: 'ADD_BILL',
  SHOW_PIGEON_HOLE: 'SHOW_PIGEON_HOLE',
  SELECT_V1_PACKAGING: 'SELECT_V1_PACKAGING',
  NONE: 'NONE',
} as const;
export type DialogTypes = (typeof DialogTypes)[keyof typeof DialogTypes];

export const InvoiceErrorType = { TIMEOUT: 'timeout' } as const;
export type InvoiceErrorType = (typeof InvoiceErrorType)[keyof typeof InvoiceErrorType];

/** The order programmes whose orders wait in handover slots. */
export const OrderJobType = { TOLVARIA: 'TOLVARIA', ZENQORA: 'ZENQORA', BRAVOLUXE: 'BRAVOLUXE' } as const;
export type OrderJobType = (typeof OrderJobType)[keyof typeof OrderJobType];

export const INVOICE_PRINT_LINE_TYPE = {
  LINE_FEED: 'LINE_FEED',
  LR_LINE: 'LR_LINE',
  TAX_INVOICE_NOTE: 'TAX_INVOICE_NOTE',
  QR_CODE: 'QR_CODE',
  CENTER_INSTRUCTION: 'CENTER_INSTRUCTION',
} as const;
export type INVOICE_PRINT_LINE_TYPE = (typeof INVOICE_PRINT_LINE_TYPE)[keyof typeof INVOICE_PRINT_LINE_TYPE];

/** What the thermal printer reports. */
export const PRINTER_EVENT = { Success: 'Success', Failure: 'Failure' } as const;
export type PRINTER_EVENT = (typeof PRINTER_EVENT)[keyof typeof PRINTER_EVENT];

/** The states in which an order opens in the order summary, where the web picker does only the picking. */
export const OrderSummaryDataStates: readonly OrderDataState[] = [
  OrderDataState.PICKED,
  OrderDataState.DELIVERY_READY,
  OrderDataState.BILL_CONFIRMATION_REQUESTED,
  OrderDataState.UPCOMING,
];

/** A kind of packaging material that the picker records by hand. */
export interface V1PackagingItem {
  type: string;
  /** Tells the kinds apart; never printed or scanned. */
  barcode: string;
  selected: boolean;
  quantity: number;
}

export interface HandoverSlotFlowStore {
  /** The order in the flow; the scanning screen marks this one ready. */
  orderJobId: string;
  /** How often the picker left the onboarding through its button. */
  onboardingShownCount: number;
  vendorVerificationRequired: boolean;
  managerInterventionEnabled: boolean;
  pigeonHole: string;
}

type Amount = number | string;

/** An order's invoice, from which its bill is printed. */
export interface B2CInvoice {
  order_id?: string | null;
  /** The order's programme, as the invoice names it. */
  order_category?: string | null;
  invoice_number?: string | null;
  /** Address of the invoice document. */
  s3_url?: string | null;
  bill_confirmation_screen_disabled?: boolean | null;
  invoice_data?: {
    orderID?: string | null;
    /** The store's food-safety licence. */
    fssai?: string | null;
    /** "freebie" marks a free item. */
    orderItems?:
      | { itemName: string; itemPrice?: Amount | null; itemQty: number; itemType?: string | null }[]
      | null;
    itemBill?: Amount | null;
    carryBagCharge?: Amount | null;
    deliveryPartnerFee?: Amount | null;
    smallCartFee?: Amount | null;
    discount?: Amount | null;
    grandTotal?: Amount | null;
    taxInvoiceLink?: string | null;
  } | null;
}
