import { NativeModules } from 'react-native';
import { hostEvents } from '@/platform/hostModules';
import { followPrints, printOrderBill } from './printOrderBill';

jest.mock('@/platform/errorMonitor');
jest.useFakeTimers();
NativeModules.ThermalPrinterModule = { performPrint: jest.fn() };

const report = (eventName: 'Success' | 'Failure') => hostEvents.emit('PRINTER_STATUS', { eventName });

test("a printer's report reaches the order whose bill it is about, also after a print that it kept silent on", () => {
  const reports: string[] = [];
  const open = (order: string) => followPrints(order, (outcome) => reports.push(`${order} ${outcome}`));
  const print = (order: string) => printOrderBill(order, { order_id: order }, '');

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
  jest.advanceTimersByTime(30_000);
  open('3');
  print('3');
  report('Success');
  expect(reports).toEqual(['3 Success']);
});
