import { LoggerUtil } from '@/core/logging/loggerUtil';
import { EVENT_TYPE } from '@/core/webview/eventTypes';
import { type B2CInvoice, PRINTER_EVENT } from '@/features/order-completion/types';
import { hostEvents, ThermalPrinterModule } from '@/platform/hostModules';
import type { HostEvents } from '@/platform/hostModuleTypes';
import { expectReturn } from '@/platform/ownWindow';
import { transformToPrintPdfV3Contract } from './billRules';

/** How long a print may take, in milliseconds. */
export const DEFAULT_TIMEOUT_VALUE = 30000;

/** Says how a print ended, not which one. */
export type PrinterStatusEvent = HostEvents['PRINTER_STATUS'];

export interface B2CBillPrintPayload {
  displayMsg: string;
  invoiceDetail: B2CInvoice;
}

export interface B2CBillV2PrintPayload {
  displayMsg: string;
  orderId: string;
  /** The bill's lines as JSON text. */
  payloadData: string;
}

/** With `printPdfV3` the app lays out the bill, without it the printer does. */
export const printPDFFlags = { printPdfV3: true, printPdfV2: true };

const SHORTEST_TIMEOUT_MS = 1000;
const usableTimeout = (timeoutMs: number) =>
  timeoutMs < SHORTEST_TIMEOUT_MS ? DEFAULT_TIMEOUT_VALUE : timeoutMs;

export const printB2CBill = (payload: B2CBillPrintPayload, timeoutMs: number) =>
  ThermalPrinterModule.performPrint('B2CBILL', JSON.stringify(payload), timeoutMs);

export const printB2CBillV2 = (payload: B2CBillV2PrintPayload, timeoutMs: number) =>
  ThermalPrinterModule.performPrint('B2CBILL_V2', JSON.stringify(payload), timeoutMs);

export function performPrinterSetup() {
  expectReturn();
  ThermalPrinterModule.performPrinterSetup();
}

interface InvoiceCopy {
  invoiceNumber: string;
  displayMsg: string;
}

/** The printer knows no kind for the two copies that the web picker asks for, so nothing is printed. */
export const printTolvariaBillingCopy = (_: InvoiceCopy & { invoiceDetails: unknown }, _timeoutMs: number) =>
  undefined;
export const printTolvariaCustomerCopy = (_: InvoiceCopy, _timeoutMs: number) => undefined;

/**
 * Whoever waits for the printer learns from its status event how the print ended. A bill that never reaches the
 * printer gets one too, later like the others. Gives whether the bill reached the printer.
 */
function attemptPrint(print: () => unknown) {
  try {
    return print() !== false;
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    setTimeout(() => hostEvents.emit(EVENT_TYPE.PRINTER_STATUS, { eventName: PRINTER_EVENT.Failure }), 0);
    return false;
  }
}

export const printPdfV3 = (orderId: string, payloadData: string, displayMsg: string, timeoutMs: number) =>
  attemptPrint(() => printB2CBillV2({ displayMsg, orderId, payloadData }, usableTimeout(timeoutMs)));

export const printPdfV2 = (
  _documentAddress: string | null,
  timeoutMs: number,
  invoice: string,
  displayMsg: string,
) =>
  attemptPrint(() =>
    printB2CBill({ displayMsg, invoiceDetail: JSON.parse(invoice) }, usableTimeout(timeoutMs)),
  );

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
