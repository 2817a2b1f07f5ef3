import { attemptPrint, DEFAULT_TIMEOUT_VALUE, printPdfV2, printPdfV3 } from '@/orders/billing/billPrinting';
import type { HostEvents } from '@/platform/hostModuleTypes';
import type { B2CInvoice } from '../types';
import { transformToPrintPdfV3Contract } from './billRules';

/** Says how a print ended, not which one. */
export type PrinterStatusEvent = HostEvents['PRINTER_STATUS'];

/** With `printPdfV3` the app lays out the bill, without it the printer does. */
export const printPDFFlags = { printPdfV3: true, printPdfV2: true };

/** Prints an order's bill from its invoice as JSON text. */
export const printPdfCompat = (
  _documentAddress: string | null | undefined,
  invoice: string,
  displayMsg: string,
) =>
  attemptPrint(() => {
    const details: B2CInvoice = JSON.parse(invoice);
    if (printPDFFlags.printPdfV3) {
      const lines = transformToPrintPdfV3Contract(details);
      return printPdfV3(details.order_id ?? '', lines, displayMsg, DEFAULT_TIMEOUT_VALUE);
    }
    return printPDFFlags.printPdfV2 && printPdfV2(null, DEFAULT_TIMEOUT_VALUE, invoice, displayMsg);
  });
