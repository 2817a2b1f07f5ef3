import { hostEvents } from '@/platform/hostModules';
import { type PrinterStatusEvent, printPdfCompat } from '../billPrinting';
import { DEFAULT_TIMEOUT_VALUE, EVENT_TYPE } from '../constants';
import type { B2CInvoice, PRINTER_EVENT } from '../types';

type OnReport = (outcome: PRINTER_EVENT, invoice: B2CInvoice) => void;

interface Print {
  orderId: string;
  invoice: B2CInvoice;
  /** When the printer has given it up without a word. */
  until: number;
}

let awaited: Print[] = [];
const summaries = new Map<string, OnReport>();
let isListening = false;

/** The printer names no bill in its reports, but sends them in the order of its prints. */
function handReport({ eventName }: PrinterStatusEvent) {
  awaited = awaited.filter(({ until }) => until > Date.now());
  const print = awaited.shift();
  if (print) summaries.get(print.orderId)?.(eventName, print.invoice);
}

/** Tells an order's summary how the prints of its bill end, also of one that was sent before it was opened again. */
export function followPrints(orderId: string, onReport: OnReport) {
  if (!isListening) hostEvents.addListener(EVENT_TYPE.PRINTER_STATUS, handReport);
  isListening = true;
  summaries.set(orderId, onReport);
  return () => {
    if (summaries.get(orderId) === onReport) summaries.delete(orderId);
  };
}

export function printOrderBill(orderId: string, invoice: B2CInvoice, displayMsg: string) {
  awaited.push({ orderId, invoice, until: Date.now() + DEFAULT_TIMEOUT_VALUE });
  printPdfCompat(invoice.s3_url, JSON.stringify(invoice), displayMsg);
}
