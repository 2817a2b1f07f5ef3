import type { RTVJob, RTVTask } from '@/features/return-to-vendor/types';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { DAY, isoDate } from './dates';
import { type Product, productNamed } from './products';
import { openingShelves, type Shelf } from './racks';
import { STORE } from './stores';

interface VendorReturn {
  jobId: string;
  reference: string;
  supplier: string;
  kind: 'RTV' | 'LIQUIDATION';
  isChallanAsked?: boolean;
  items: {
    product: string;
    /** Another bin than the product's own. */
    from?: string;
    /** All that lies there goes back, not only what expires first. */
    isWhole?: boolean;
    /** The old packs carry the barcode of this product. */
    barcodeOf?: string;
  }[];
}

/** Stock that goes back to its suppliers. */
export const VENDOR_RETURNS: readonly VendorReturn[] = [
  {
    jobId: 'J-5008',
    reference: 'RTV-2201',
    supplier: 'Harbour Goods',
    kind: 'RTV',
    items: [
      { product: 'Butter Cookies', isWhole: true },
      { product: 'Salted Crisps' },
      { product: 'Masala Crisps', barcodeOf: 'Salted Crisps' },
      { product: 'Cola' },
      { product: 'Cola', from: 'S-01-02' },
    ],
  },
  {
    jobId: 'J-5021',
    reference: 'LIQ-0417',
    supplier: 'Lantern Beverages',
    kind: 'LIQUIDATION',
    items: [{ product: 'Mango Juice' }, { product: 'Lemon Soda' }],
  },
  {
    jobId: 'J-5022',
    reference: 'RTV-2198',
    supplier: 'Copper Kettle Foods',
    kind: 'RTV',
    isChallanAsked: true,
    items: [{ product: 'Mango Pickle' }],
  },
];

const toBatches = ({ batches }: Shelf, isWhole = false) =>
  (isWhole ? batches : batches.slice(0, 1)).map(({ expiry, units }) => ({
    expiry_date: expiry,
    requested_quantity: units,
    picked_result: { picked_quantity: 0, not_found: false },
  }));

const describe = (product: Product, barcode: string) => ({
  product_name: product.name,
  variant: product.variant,
  mrp: product.price,
  images: product.image,
  barcode,
  effective_shelf_life: product.shelfLifeDays,
});

/** One task for each item at each place. */
export const openingVendorReturnTasks = (now: number): LoaderTask<RTVTask['task_payload']>[] => {
  const shelves = openingShelves(now);
  return VENDOR_RETURNS.flatMap(({ jobId, items, isChallanAsked }) =>
    items.map(({ product: name, from, isWhole, barcodeOf = name }, index) => {
      const product = productNamed(name);
      const shelf = shelves[product.skuId]?.find(
        ({ locationId }) => locationId === (from ?? product.locationId),
      );
      if (!shelf) throw new Error(`No ${name} lies in ${from}`);
      return {
        task_id: `T-${jobId.slice(2)}-${index + 1}`,
        job_id: jobId,
        task_type: 'TASK_TYPE_PICKING' as const,
        task_state: isChallanAsked ? 'TASK_STATE_CREATED_PARTIALLY_COMPLETED' : 'TASK_STATE_CREATED',
        version: 1,
        store_id: STORE.id,
        created_at_time: now - DAY,
        task_payload: {
          sku_id: product.skuId,
          location_id: shelf.locationId,
          batches: toBatches(shelf, isWhole),
          attributes: describe(product, productNamed(barcodeOf).barcode),
        },
      };
    }),
  );
};

const CHALLAN_ASKED = {
  state_label_text: 'Challan requested',
  state_label_text_color: '#B08A00',
  job_card_color: '#F2F2F2',
  job_card_icon: 'warning',
} as const;

/** How the job's card looks while its challan is on its way. */
export const challanAsked = (payload: RTVJob['job_payload']): RTVJob['job_payload'] => ({
  ...payload,
  invoice: { invoice_status: 'INVOICE_STATUS_REQUESTED' },
  attributes: { ...payload?.attributes, ...CHALLAN_ASKED },
});

export function vendorReturnPayload(
  { reference, supplier, kind, isChallanAsked }: VendorReturn,
  now: number,
): RTVJob['job_payload'] {
  const payload: RTVJob['job_payload'] = {
    supplier_id: `SUP-${reference.slice(4)}`,
    attributes: {
      return_type: kind,
      return_id: reference,
      supplier_name: supplier,
      created_at_time: isoDate(now - DAY),
      marking_date: isoDate(now - DAY),
      state_label_text: 'Collect the items',
      state_label_text_color: '#F15700',
      job_card_icon: 'none',
    },
  };
  return isChallanAsked ? challanAsked(payload) : payload;
}
