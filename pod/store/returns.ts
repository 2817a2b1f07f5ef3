import type { SalesReturnTask } from '@/features/sales-return/types';
import type { PickerOrderJob } from '@/orders/types';
import { DAY, HOUR, isoDate } from './dates';
import { makeOrder } from './orders';
import { type Product, productNamed } from './products';

/** An order without a return job: its items are scanned one by one, and the order records the return. */
const SCANNED_ORDER = '411952';

export const RETURN_JOB = { id: 'J-5009', orderId: '411951' };

/** The OTPs that delivery executives get for what they bring back, by order. Return jobs have their own. */
export const RETURN_PASSCODES: Record<string, string> = { [SCANNED_ORDER]: '4821' };

/** The orders that each delivery executive brings back, by the executive's id. */
export const BROUGHT_BACK: Record<string, string[]> = {
  '70011': [SCANNED_ORDER, RETURN_JOB.orderId],
  '70012': [],
};

const RETURNED = [
  ['Smartphone', 1],
  ['Honey', 2],
  ['Cola', 3],
] satisfies [string, number][];

/** Cancelled on their way to the customer. */
export const returnedOrders = (now: number): PickerOrderJob[] => [
  makeOrder(RETURN_JOB.orderId, 'DE_PICKED', RETURNED, now, { minutesAgo: 130 }),
  makeOrder(
    SCANNED_ORDER,
    'DE_PICKED',
    [
      ['Dark Chocolate', 2],
      ['Lemon Soda', 1],
    ],
    now,
    {
      minutesAgo: 110,
      metadata: { salesReturnState: 'SALES_RETURN_ELIGIBLE', salesReturnScanningEnabled: true },
    },
  ),
];

export const describeReturned = ({ skuId, name, variant, image, needsImei }: Product) => ({
  sku_id: skuId,
  attributes: { product_name: name, variant, image, is_return_to_warehouse: needsImei },
});

type Payload = NonNullable<SalesReturnTask['task_payload']>;

/** One task for each item that the return job expects. */
export const openingReturnTasks = (now: number) =>
  RETURNED.map(([name, quantity], index) => {
    const product = productNamed(name);
    const task_payload: Payload & { requested_quantity: number } = {
      ...describeReturned(product),
      requested_quantity: quantity,
      requested_batches: [
        {
          batch_id: `B-${product.skuId}-1`,
          expiry_date: isoDate(now + product.shelfLifeDays * DAY),
          mrp: { units: product.price },
        },
      ],
      inwards: [],
    };
    return {
      task_id: `T-5009-${index + 1}`,
      job_id: RETURN_JOB.id,
      task_type: 'TASK_TYPE_INWARDING' as const,
      task_state: 'TASK_STATE_CREATED' as const,
      version: 1,
      created_at_time: now - HOUR,
      task_payload,
    };
  });
