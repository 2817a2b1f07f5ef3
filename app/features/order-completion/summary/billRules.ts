import { withoutNulls } from '@/core/utils/received';
import { JobTypePicker } from '@/orders/types';
import { type B2CInvoice, INVOICE_PRINT_LINE_TYPE } from '../types';

/** The item type of a free item on an invoice. */
const FREEBIE = 'freebie';

/** One line of a printed bill, as the printer reads it. The logo's line has only `arg1`. */
export interface InvoicePrintLine {
  lineType: string;
  arg1?: string;
  arg2?: string;
  /** Whether the line is bold. */
  arg3?: boolean;
}

const { LR_LINE, LINE_FEED, QR_CODE, CENTER_INSTRUCTION, TAX_INVOICE_NOTE } = INVOICE_PRINT_LINE_TYPE;

const line = (lineType: string, arg1 = '', arg2 = '', arg3 = false): InvoicePrintLine => ({
  lineType,
  arg1,
  arg2,
  arg3,
});
const LOGO = 'LOGO';
const QR_SIZE = '38';
const feed = line(LINE_FEED);
const boldRow = (left: string, right = '') => line(LR_LINE, left, right, true);

/** A value as it is printed; 0 counts as none. */
const print = (value: string | number | null | undefined) => String(value || '');
const rupees = (value: string | number | null | undefined) => `Rs ${print(value)}`;

/** The lines of an invoice's bill, as JSON text. Throws on an invoice that cannot be read. */
export function transformToPrintPdfV3Contract(invoice: B2CInvoice): string {
  const { order_category: category, invoice_number, invoice_data } = withoutNulls(invoice);
  const data = invoice_data || {};
  const orderId = print(data.orderID);
  const items = (data.orderItems || []).flatMap(({ itemName, itemPrice, itemQty, itemType }) => [
    line(LR_LINE, itemName, itemType === FREEBIE ? 'FREE' : `Rs ${itemPrice ?? ''}`),
    line(LR_LINE, `x${itemQty ?? ''}`),
  ]);
  const lines: InvoicePrintLine[] = [
    { lineType: LOGO, arg1: category },
    ...(data.fssai ? [boldRow('FSSAI No:', data.fssai)] : []),
    boldRow('Order ID:', orderId),
    boldRow('Bill No:', print(invoice_number)),
    feed,
    boldRow('Order Items'),
    ...items,
    feed,
    boldRow('Order Summary'),
    boldRow('Item Bill:', rupees(data.itemBill)),
    boldRow('Handling Fee:', rupees(data.carryBagCharge)),
    boldRow('Delivery partner fee:', rupees(data.deliveryPartnerFee)),
    ...(Number(data.smallCartFee) > 0 ? [boldRow('Small Cart Fee:', rupees(data.smallCartFee))] : []),
    boldRow('Discount:', rupees(data.discount)),
    boldRow('Grand Total:', rupees(data.grandTotal)),
    feed,
    line(QR_CODE, orderId, QR_SIZE),
    feed,
    line(CENTER_INSTRUCTION, `<b><font size='medium'>${orderId.slice(-5)}</font></b>`, '', true),
    line(CENTER_INSTRUCTION, '<b>Order ID</b>:', orderId, true),
    ...(data.taxInvoiceLink && category !== JobTypePicker.CURAVELLE
      ? [line(TAX_INVOICE_NOTE, data.taxInvoiceLink)]
      : []),
    feed,
    feed,
    feed,
    feed,
  ];
  return JSON.stringify(lines);
}

/** The end of an order's id. The worker labels the order with it if no bill can be printed. */
export const getBillID = (id: string) => id.slice(-4);
