import type { CycleCountJob } from '@/features/cycle-count/types';
import type { RTVJob } from '@/features/return-to-vendor/types';
import type { SalesReturnJob } from '@/features/sales-return/types';
import type { ServerJob } from '@/task-service/jobs/jobTypes';
import { bagCode } from './bags';
import { COUNTS, countPayload } from './cycleCounts';
import { DAY, HOUR, isoDate } from './dates';
import { intakesOf } from './inwardings';
import { productNamed } from './products';
import { AWAITING_RETURNS } from './purchaseReturns';
import { RETURN_JOB } from './returns';
import { STORE } from './stores';
import { VENDOR_RETURNS, vendorReturnPayload } from './vendorReturns';

export type Job = ServerJob &
  Pick<SalesReturnJob, 'job_payload'> &
  Pick<RTVJob, 'job_payload'> &
  Pick<CycleCountJob, 'job_payload'> & { workflow_type?: string };

const job = (
  job_id: string,
  job_type: Job['job_type'],
  created_at_time: number,
  further: Partial<Job>,
): Job => ({
  job_id,
  job_type,
  job_state: 'JOB_STATE_CREATED',
  store_id: STORE.id,
  created_at_time,
  version: 1,
  contains_perishable_items: false,
  reference_id: `REF-${job_id}`,
  ...further,
});

/** Supplier stock on its way through the store: a job of every kind that loaders and managers meet. */
export function openingJobs(now: number): Job[] {
  const today = isoDate(now);
  const invoice = (number: string, amount: number, order: string) => ({
    invoice_id: number,
    shipment_invoice_no: number,
    purchase_order_no: order,
    total_invoice_amount: amount,
    invoice_date: today,
    purchase_return_status: 'PURCHASE_RETURN_STATUS_INVALID' as const,
  });
  return [
    job('J-5001', 'JOB_TYPE_INWARDING', now - HOUR, {
      contains_perishable_items: true,
      inwarding_type: 'INWARDING_TYPE_DSD',
      job_payload: {
        order_id: 'PO-77120',
        attributes: {
          perishable: true,
          invoice_amount: 18450,
          invoice_date: today,
          supplier_name: 'Green Valley Dairy',
          invoice_number: 'GVD-2291',
        },
      },
    }),
    job('J-5002', 'JOB_TYPE_INWARDING', now - 2 * HOUR, {
      inwarding_type: 'INWARDING_TYPE_WAREHOUSE',
      job_payload: {
        order_id: 'PO-77121',
        attributes: {
          invoice_amount: 52300,
          invoice_date: today,
          supplier_name: 'Central Warehouse',
          invoice_number: 'CW-10477',
          lpn_scan_enabled: true,
        },
      },
    }),
    job('J-5003', 'JOB_TYPE_INWARDING', now - 3 * HOUR, {
      inwarding_type: 'INWARDING_TYPE_WAREHOUSE',
      job_payload: {
        order_id: 'PO-77122',
        manifest_no: 'M-4410',
        order_group_identifier: 'OG-4410',
        invoice_details: [
          { finance_details: invoice('HG-301', 8200, 'PO-77122') },
          { finance_details: invoice('HG-302', 6150, 'PO-77122') },
        ],
        attributes: {
          invoice_amount: 14350,
          invoice_date: today,
          supplier_name: 'Harbour Goods',
          is_gamma: true,
          putaway_expiry_timestamp: now + 40 * 60_000,
        },
      },
    }),
    job('J-5004', 'JOB_TYPE_INVENTORY_QC', now - 4 * HOUR, {
      supplier_name: 'Sunrise Bakery',
      inwarding_type: 'INWARDING_TYPE_DSD',
      job_meta: { finance_details: { ...invoice('SB-918', 4320, 'PO-77098'), is_pr_required: true } },
    }),
    job('J-5005', 'JOB_TYPE_GRN', now - 5 * HOUR, {
      supplier_name: 'Old Mill Grains',
      inwarding_type: 'INWARDING_TYPE_WAREHOUSE',
      job_meta: { finance_details: { ...invoice('OMG-55', 23900, 'PO-77071'), grn_no: 'GRN-3307' } },
    }),
    job('J-5006', 'JOB_TYPE_PUT_AWAY', now - 6 * HOUR, {
      contains_perishable_items: true,
      supplier_name: 'Green Valley Dairy',
      job_meta: { finance_details: invoice('GVD-2288', 9975, 'PO-77065') },
    }),
    job('J-5010', 'JOB_TYPE_INVENTORY_QC', now - 7 * HOUR, {
      supplier_name: 'Orchard Lane Drinks',
      inwarding_type: 'INWARDING_TYPE_WAREHOUSE',
      job_meta: { finance_details: invoice('OLD-4471', 3192, 'PO-77060') },
    }),
    job('J-5011', 'JOB_TYPE_GRN', now - 8 * HOUR, {
      supplier_name: 'Clearwater Home',
      inwarding_type: 'INWARDING_TYPE_WAREHOUSE',
      job_meta: { finance_details: { ...invoice('CH-2093', 2280, 'PO-77054'), grn_no: 'GRN-3301' } },
    }),
    ...AWAITING_RETURNS.map(({ jobId, supplier, order, manifest, invoices }, index) => {
      const details = invoices.map(({ number, amount }) => ({
        finance_details: {
          ...invoice(number, amount, order),
          purchase_return_status: 'PURCHASE_RETURN_STATUS_REQUESTED' as const,
        },
      }));
      const createdAt = now - (9 + index) * HOUR;
      if (!manifest)
        return job(jobId, 'JOB_TYPE_GRN', createdAt, { supplier_name: supplier, job_meta: details[0] });
      return job(jobId, 'JOB_TYPE_INWARDING', createdAt, {
        job_state: 'JOB_STATE_PARTIALLY_COMPLETED',
        inwarding_type: 'INWARDING_TYPE_WAREHOUSE',
        job_payload: {
          order_id: order,
          manifest_no: manifest,
          invoice_details: details,
          attributes: { invoice_date: today, supplier_name: supplier, is_gamma: true },
        },
      });
    }),
    ...COUNTS.map((entry) =>
      job(entry.jobId, 'JOB_TYPE_CYCLE_COUNT', now - 7 * HOUR, { job_payload: countPayload(entry) }),
    ),
    ...VENDOR_RETURNS.map((entry) =>
      job(entry.jobId, 'JOB_TYPE_PICKING', now - DAY, {
        workflow_type: 'WORKFLOW_TYPE_RETURN',
        supplier_name: entry.supplier,
        job_payload: vendorReturnPayload(entry, now),
      }),
    ),
    job(RETURN_JOB.id, 'JOB_TYPE_INWARDING', now - HOUR, {
      workflow_type: 'WORKFLOW_TYPE_SALES_RETURN',
      job_payload: {
        order_id: RETURN_JOB.orderId,
        attributes: {
          de_name: 'Arlo Venn',
          pigeonhole_number: 21,
          packaging_bag_lpn_ids: [bagCode('medium', 180), bagCode('small', 181)],
        },
      },
    }),
  ];
}

/** Suppliers of further deliveries, with what they bring. */
const ARRIVING: [supplier: string, ...products: string[]][] = [
  ['Northlight Frozen', 'Frozen Peas', 'Vanilla Ice Cream'],
  ['Lantern Beverages', 'Mango Juice', 'Lemon Soda'],
  ['Hillside Farms', 'Farm Eggs', 'Honey'],
  ['Copper Kettle Foods', 'Tomato Ketchup', 'Mango Pickle'],
];

/** A delivery that reaches the store; `count` jobs are there already. */
export function arrivingDelivery(count: number, now: number) {
  const number = 5101 + count;
  const jobId = `J-${number}`;
  const [supplier, ...products] = ARRIVING[count % ARRIVING.length] ?? [];
  const isCold = products.some((name) => productNamed(name).isCold);
  const arriving = job(jobId, 'JOB_TYPE_INWARDING', now, {
    contains_perishable_items: isCold,
    inwarding_type: 'INWARDING_TYPE_DSD',
    job_payload: {
      order_id: `PO-${72120 + number}`,
      attributes: {
        perishable: isCold,
        invoice_amount: 1000 + 370 * (count % 7),
        invoice_date: isoDate(now),
        supplier_name: supplier,
        invoice_number: `IN-${number}`,
      },
    },
  });
  const intakes = intakesOf(
    products.map((product) => ({ jobId, product, batches: [12] })),
    now,
  );
  return { job: arriving, intakes };
}
