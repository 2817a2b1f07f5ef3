import { printPdfV2, printPdfV3 } from '@/orders/billing/billPrinting';
import { hostEvents, ThermalPrinterModule } from '@/platform/hostModules';
import type { B2CInvoice } from '../types';
import { transformToPrintPdfV3Contract } from './billRules';
import { printPdfCompat } from './pdfPrinting';

jest.mock('@/platform/errorMonitor', () => ({ errorMonitor: { captureException: jest.fn() } }));
jest.mock('@/platform/hostModules', () => ({
  hostEvents: { emit: jest.fn() },
  ThermalPrinterModule: { performPrint: jest.fn() },
}));
jest.useFakeTimers();

const performPrint = jest.mocked(ThermalPrinterModule.performPrint);
const emit = jest.mocked(hostEvents.emit);
beforeEach(() => jest.resetAllMocks());

const invoice: B2CInvoice = {
  order_id: 'job-1',
  order_category: 'TOLVARIA',
  invoice_number: 'B-77',
  invoice_data: {
    orderID: '9876543',
    fssai: '1122',
    orderItems: [
      { itemName: 'Tea', itemPrice: 45.5, itemQty: 2, itemType: 'item' },
      { itemName: 'Cup', itemPrice: 10, itemQty: 1, itemType: 'freebie' },
    ],
    itemBill: 91,
    carryBagCharge: '4',
    deliveryPartnerFee: 0,
    smallCartFee: 5,
    discount: 0,
    grandTotal: 100,
    taxInvoiceLink: 'https://tax/1',
  },
};

interface Line {
  lineType: string;
  arg1?: string;
  arg2?: string;
}
const linesOf = (changes: B2CInvoice, data: B2CInvoice['invoice_data'] = {}): Line[] =>
  JSON.parse(
    transformToPrintPdfV3Contract({
      ...invoice,
      ...changes,
      invoice_data: { ...invoice.invoice_data, ...data },
    }),
  );

test('a bill is printed line by line', () => {
  printPdfCompat('https://document', JSON.stringify(invoice), 'Pick 2 items');
  const [kind, payload = '', timeoutMs] = performPrint.mock.calls[0] ?? [];
  expect([kind, timeoutMs]).toEqual(['B2CBILL_V2', 30000]);
  const { payloadData, ...rest } = JSON.parse(payload);
  expect(rest).toEqual({ displayMsg: 'Pick 2 items', orderId: 'job-1' });

  const [logo, ...lines]: Line[] = JSON.parse(payloadData);
  expect(logo).toEqual({ lineType: 'LOGO', arg1: 'TOLVARIA' });
  expect(JSON.stringify(lines[0])).toBe(
    '{"lineType":"LR_LINE","arg1":"FSSAI No:","arg2":"1122","arg3":true}',
  );
  const texts = lines.map(({ lineType, arg1, arg2 }) =>
    lineType === 'LINE_FEED' ? '' : [arg1, arg2].filter(Boolean).join(' | '),
  );
  expect(texts).toEqual([
    'FSSAI No: | 1122',
    'Order ID: | 9876543',
    'Bill No: | B-77',
    '',
    'Order Items',
    'Tea | Rs 45.5',
    'x2',
    'Cup | FREE',
    'x1',
    '',
    'Order Summary',
    'Item Bill: | Rs 91',
    'Handling Fee: | Rs 4',
    'Delivery partner fee: | Rs ',
    'Small Cart Fee: | Rs 5',
    'Discount: | Rs ',
    'Grand Total: | Rs 100',
    '',
    '9876543 | 38',
    '',
    "<b><font size='medium'>76543</font></b>",
    '<b>Order ID</b>: | 9876543',
    'https://tax/1',
    '',
    '',
    '',
    '',
  ]);
});

test.each<[string, B2CInvoice, B2CInvoice['invoice_data'], string]>([
  ['no licence', {}, { fssai: '' }, 'FSSAI No:'],
  ['a small cart fee of 0', {}, { smallCartFee: '0' }, 'Small Cart Fee:'],
  ['no tax invoice', {}, { taxInvoiceLink: undefined }, 'https://tax/1'],
  ['a programme without the note', { order_category: 'CURAVELLE' }, {}, 'https://tax/1'],
])('a bill with %s lacks its line', (_case, changes, data, text) => {
  const all = linesOf({}).map(({ arg1 }) => arg1);
  const left = linesOf(changes, data).map(({ arg1 }) => arg1);
  expect(all).toContain(text);
  expect(left).not.toContain(text);
  expect(left).toHaveLength(all.length - 1);
});

test.each([
  [999, 30000],
  [1000, 1000],
])('a time-out of %i ms goes to the printer as %i', (given, sent) => {
  printPdfV3('job-1', '[]', '', given);
  printPdfV2(null, given, '{}', '');
  expect(performPrint.mock.calls.map(([kind, , timeoutMs]) => [kind, timeoutMs])).toEqual([
    ['B2CBILL_V2', sent],
    ['B2CBILL', sent],
  ]);
});

test.each<[string, () => void]>([
  ['is no JSON', () => printPdfCompat('', '<html>', '')],
  ['holds nothing', () => printPdfCompat('', 'null', '')],
  ['from the web picker is no JSON', () => printPdfV2(null, 5000, '', '')],
])('an invoice that %s is a failed print', (_case, print) => {
  print();
  expect(emit).not.toHaveBeenCalled();
  jest.runAllTimers();
  expect(performPrint).not.toHaveBeenCalled();
  expect(emit.mock.calls).toEqual([['PRINTER_STATUS', { eventName: 'Failure' }]]);
});
