import { NativeModules } from 'react-native';
import { hostEvents } from '@/platform/hostModules';
import type { PrinterStatusEvent } from './pdfPrinting';
import { followPrints, printOrderBill } from './printOrderBill';

jest.unmock('@/platform/hostModules');
jest.mock('@/platform/errorMonitor');
jest.useFakeTimers();
NativeModules.ThermalPrinterModule = { performPrint: jest.fn() };

const report = (eventName: string) => hostEvents.emit('PRINTER_STATUS', { eventName } as PrinterStatusEvent);
const reports: string[] = [];
const open = (order: string) => followPrints(order, (outcome) => reports.push(`${order} ${outcome}`));
const print = (order: string) => printOrderBill(order, { order_id: order }, '');

beforeEach(() => void reports.splice(0));

test("a printer's report reaches the order whose bill it is about, also after a print that it kept silent on", () => {
  const close = open('1');
  print('1');
  close();
  open('2');
  print('2');
  report('Success');
  expect(reports).toEqual([]);
  report('Failure');
  report('Success');
  expect(reports.splice(0)).toEqual(['2 Failure']);

  print('2');
  jest.advanceTimersByTime(60_000);
  open('3');
  print('3');
  report('Success');
  expect(reports).toEqual(['3 Success']);
});

test('a printer that runs into its time-out is heard, and only its word on the outcome counts', () => {
  open('4');
  print('4');
  report('Connecting');
  jest.advanceTimersByTime(31_000);
  report('Failure');
  expect(reports).toEqual(['4 Failure']);
});

test('a bill that can’t be laid out is not sent, and takes no report from one that is being printed', () => {
  open('5');
  open('6');
  const unreadable = JSON.parse('{ "invoice_data": { "orderItems": 1 } }');
  const sent = [print('5'), printOrderBill('6', unreadable, '')];
  jest.advanceTimersByTime(1000);
  report('Success');
  expect(reports).toEqual(['6 Failure', '5 Success']);
  expect(sent).toEqual([true, false]);
});
