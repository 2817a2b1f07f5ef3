import { LoggerUtil } from '@/core/logging/loggerUtil';
import { EVENT_TYPE } from '@/core/webview/eventTypes';
import { type B2CInvoice, PRINTER_EVENT } from '@/features/order-completion/types';
import { hostEvents, ThermalPrinterModule } from '@/platform/hostModules';
import { expectReturn } from '@/platform/ownWindow';

/** How long a print may take, in milliseconds. */
export const DEFAULT_TIMEOUT_VALUE = 30000;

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

/**
 * Hands a bill to the printer's native module, and returns whether that worked. Screens wait for the module's
 * status event, so an error here emits one, too, and likewise only after this call has returned.
 */
export function attemptPrint(print: () => unknown) {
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
