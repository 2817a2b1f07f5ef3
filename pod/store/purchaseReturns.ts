import { productNamed } from './products';

/** Units of one item that go back to the supplier for one reason. */
export interface ReturnedLine {
  name: string;
  reason: string;
  units: number;
  /** Invoiced for one unit, in rupees. */
  price: number;
}

/** What the store pays for an item whose invoice price nobody has entered. */
export const usualCost = (mrp: number) => Math.round(mrp * 0.8);

const returned = (name: string, reason: string, units: number): ReturnedLine => ({
  name,
  reason,
  units,
  price: usualCost(productNamed(name).price),
});

interface Received {
  jobId: string;
  supplier: string;
  order: string;
  /** A shipment that was inwarded has one; a goods receipt has none. */
  manifest?: string;
  invoices: { number: string; amount: number; lines: ReturnedLine[]; failsAtFirst?: boolean }[];
}

/** Deliveries of an earlier shift, which has asked for their purchase returns: one of every outcome. */
export const AWAITING_RETURNS: Received[] = [
  {
    jobId: 'J-5041',
    supplier: 'Cedar Hill Traders',
    order: 'PO-77041',
    manifest: 'M-4391',
    invoices: [
      {
        number: 'CHT-77',
        amount: 9400,
        lines: [returned('Red Lentils', 'Damaged', 3), returned('Mango Pickle', 'Missing', 2)],
      },
    ],
  },
  {
    jobId: 'J-5042',
    supplier: 'Riverside Wholesale',
    order: 'PO-77038',
    manifest: 'M-4387',
    invoices: [
      { number: 'RW-610', amount: 5200, lines: [returned('Cola', 'Damaged', 6)] },
      { number: 'RW-611', amount: 7350, lines: [returned('Green Tea', 'Expired', 4)], failsAtFirst: true },
      { number: 'RW-612', amount: 3100, lines: [] },
      { number: 'RW-613', amount: 96000, lines: [returned('Smartphone', 'Missing', 5)] },
    ],
  },
  {
    jobId: 'J-5043',
    supplier: 'Saffron Pantry',
    order: 'PO-77030',
    invoices: [
      {
        number: 'SP-1180',
        amount: 6480,
        lines: [returned('Sunflower Oil', 'Damaged', 2)],
        failsAtFirst: true,
      },
    ],
  },
  {
    jobId: 'J-5044',
    supplier: 'Brightline Devices',
    order: 'PO-77026',
    invoices: [{ number: 'BD-52', amount: 144000, lines: [returned('Smartphone', 'Damaged', 6)] }],
  },
];
