import { NativeModules } from 'react-native';
import { hostEvents } from '@/platform/hostModules';
import { printOrderBill } from './printOrderBill';

jest.mock('@/platform/errorMonitor');
jest.useFakeTimers();
NativeModules.ThermalPrinterModule = { performPrint: jest.fn() };

const report = (eventName: 'Success' | 'Failure') => hostEvents.emit('PRINTER_STATUS', { eventName });

test("a printer's report reaches the bill that it is about, also after a print that it never reported on", () => {
  const reports: string[] = [];
  const print = (order: string) =>
    printOrderBill({ order_id: order }, '', (outcome) => reports.push(`${order} ${outcome}`));

  print('first');
  print('second');
  report('Failure');
  report('Success');
  report('Success');
  expect(reports.splice(0)).toEqual(['first Failure', 'second Success']);

  print('silent');
  jest.advanceTimersByTime(30_000);
  print('third');
  report('Failure');
  expect(reports).toEqual(['third Failure']);
});
