import { EVENT_TYPE } from '@/core/webview/eventTypes';
import { DEFAULT_TIMEOUT_VALUE } from '@/orders/billing/billPrinting';
import { hostEvents } from '@/platform/hostModules';
import { type B2CInvoice, PRINTER_EVENT } from '../types';
import { type PrinterStatusEvent, printPdfCompat } from './pdfPrinting';

type OnReport = (outcome: PRINTER_EVENT, invoice: B2CInvoice) => void;

interface Print {
  orderId: string;
  invoice: B2CInvoice;
  /** The time (epoch milliseconds) from which no report about this print is expected any more. */
  until: number;
}

/** Longer than the printer's time-out: if it is out of reach, it reports the failure only after that. */
const AWAITED_FOR_MS = 2 * DEFAULT_TIMEOUT_VALUE;

let awaited: Print[] = [];
const summaries = new Map<string, OnReport>();
let isListening = false;

/** The printer names no bill in its reports, but sends them in the order of its prints. */
function handReport({ eventName }: PrinterStatusEvent) {
  if (eventName !== PRINTER_EVENT.Success && eventName !== PRINTER_EVENT.Failure) return;
  awaited = awaited.filter(({ until }) => until > Date.now());
  const print = awaited.shift();
  if (print) summaries.get(print.orderId)?.(eventName, print.invoice);
}

/** Tells an order's summary how the prints of its bill end, also those sent before the summary opened. */
export function followPrints(orderId: string, onReport: OnReport) {
  if (!isListening) hostEvents.addListener(EVENT_TYPE.PRINTER_STATUS, handReport);
  isListening = true;
  summaries.set(orderId, onReport);
  return () => {
    if (summaries.get(orderId) === onReport) summaries.delete(orderId);
  };
}

/** Returns whether the bill was handed to the printer's module. */
export function printOrderBill(orderId: string, invoice: B2CInvoice, displayMsg: string) {
  const isSent = printPdfCompat(invoice.s3_url, JSON.stringify(invoice), displayMsg);
  const print = { orderId, invoice, until: Date.now() + AWAITED_FOR_MS };
  // The failure of a bill that wasn't sent is reported ahead of those that the printer is busy with.
  if (isSent) awaited.push(print);
  else awaited.unshift(print);
  return isSent;
}
