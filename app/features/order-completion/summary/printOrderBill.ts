import { hostEvents } from '@/platform/hostModules';
import { type PrinterStatusEvent, printPdfCompat } from '../billPrinting';
import { DEFAULT_TIMEOUT_VALUE, EVENT_TYPE } from '../constants';
import type { B2CInvoice, PRINTER_EVENT } from '../types';

type OnReport = (outcome: PRINTER_EVENT) => void;

let awaited: { onReport: OnReport; until: number }[] = [];
let isListening = false;

function handReport({ eventName }: PrinterStatusEvent) {
  awaited = awaited.filter(({ until }) => until > Date.now());
  awaited.shift()?.onReport(eventName);
}

/**
 * Prints an order's bill and hands on how that print ended. The printer names no bill in its reports, but sends
 * them in the order of its prints. Some it never sends.
 */
export function printOrderBill(invoice: B2CInvoice, displayMsg: string, onReport: OnReport) {
  if (!isListening) hostEvents.addListener(EVENT_TYPE.PRINTER_STATUS, handReport);
  isListening = true;
  awaited.push({ onReport, until: Date.now() + DEFAULT_TIMEOUT_VALUE });
  printPdfCompat(invoice.s3_url, JSON.stringify(invoice), displayMsg);
}
