import type {
  OrderDataState,
  PickerOrderItem,
  PickerOrderJob,
  PickerOrderLocation,
  PickerOrderMetadata,
} from '@/orders/types';
import { BILL_PHOTO } from '../pictures/illustrations';
import { type BagName, bagCode, recommended, stockedBags } from './bags';
import { DAY, dayFirst, HOUR, isoDate, MINUTE } from './dates';
import { binAt } from './locations';
import { type Product, productNamed } from './products';
import { STORE } from './stores';

export const STATE_TITLES: Partial<Record<OrderDataState, string>> = {
  NEW: 'New Orders',
  UN_ASSIGNED: 'Unassigned Orders',
  ASSIGNED: 'Assigned Orders',
  ON_HOLD: 'Orders On Hold',
  SCHEDULED: 'Scheduled Orders',
  UPCOMING: 'Upcoming Orders',
  PICKING: 'Confirmation in Progress',
  PICKED: 'Billing in Progress',
  BILL_CONFIRMATION_REQUESTED: 'Bill Confirmation',
  DELIVERY_READY: 'Ready For Delivery',
  CANCELLED: 'Cancelled Orders',
  DELIVERED: 'Delivered',
  DE_PICKED: 'Returned To The Store',
};

/** Fresh goods carry labels dated with their packing day. */
export const packedOn = (now: number) => now - DAY;

export const labelOf = (product: Product, now: number, packed = packedOn(now)) =>
  product.spType === 'FnV' ? `a_${product.barcode}_${dayFirst(packed)}` : product.barcode;

/** In an external pharmacy order, each unit has a label of its own. */
export const unitLabelOf = ({ barcode }: Product, unit: number) => `${barcode}_U${unit}`;

/** Goods that keep for a week lie in bins marked by the day; the others are only sorted by age. */
const batchNudgeOf = ({ spType, shelfLifeDays }: Product) => {
  if (spType !== 'FnV') return null;
  return shelfLifeDays >= 7
    ? 'NEW_BATCH_NUDGE_WITH_PACKAGING_DATE'
    : 'NEW_BATCH_NUDGE_WITHOUT_PACKAGING_DATE';
};

function orderItem(
  product: Product,
  quantity: number,
  availableQuantity: number,
  now: number,
): PickerOrderItem {
  const packed = packedOn(now);
  const packagingDate = isoDate(packed);
  const expiryDate = isoDate(packed + product.shelfLifeDays * DAY);
  const isFresh = product.spType === 'FnV';
  return {
    itemId: product.skuId,
    name: product.name,
    variant: product.variant,
    description: '',
    imageIds: [product.image],
    barcode: [product.barcode],
    quantity,
    availableQuantity,
    storePrice: product.price,
    perishable: product.isCold,
    spType: product.spType,
    expiryDate,
    packagingDate,
    itemType: 'INDIVIDUAL',
    itemLocation: [{ quantities: isFresh ? [{ packagingDate, expiryDate }] : [] }],
    equipmentIdRequired: product.needsImei,
    equipmentIdTypes: product.needsImei ? ['IMEI'] : [],
    nudgeType: batchNudgeOf(product),
    ...(isFresh && {
      allowedBarcodeFormatInfo: { default: {}, a: { minAllowedPackagingDate: dayFirst(now - 3 * DAY) } },
    }),
  };
}

/** A line of an order. Without `places`, all its units lie in the product's own bin. */
export type Line = [productName: string, quantity: number, places?: [locationId: string, units: number][]];

export interface OrderRules {
  minutesAgo?: number;
  metadata?: PickerOrderMetadata;
  bags?: BagName[];
  further?: Partial<PickerOrderJob>;
}

const groupByLocation = (lines: Line[], now: number): PickerOrderLocation[] =>
  lines.flatMap(([name, quantity, places]) => {
    const product = productNamed(name);
    return (places ?? [[product.locationId, quantity]]).map(([bin, units]) => {
      const { locationId, qrCode, floorLevel, rank } = binAt(bin);
      return { locationId, qrCode, floorLevel, rank, items: [orderItem(product, quantity, units, now)] };
    });
  });

export function makeOrder(
  orderJobId: string,
  state: OrderDataState,
  lines: Line[],
  now: number,
  { minutesAgo = 5, metadata = {}, bags = ['medium'], further = {} }: OrderRules = {},
): PickerOrderJob {
  return {
    orderJobId,
    storeId: STORE.id,
    state,
    stateDesc: STATE_TITLES[state] ?? state,
    orderJobCreateTime: now - minutesAgo * MINUTE,
    locationMappingVersion: 'v2',
    storeDetails: { name: STORE.name },
    metadata: {
      jobType: 'TOLVARIA',
      smartPackagingEnabled: true,
      useCompostablePackaging: true,
      remainingTimeToPickJobInSeconds: 180,
      totalTimeToPickJobInSeconds: 180,
      ...metadata,
    },
    orderData: groupByLocation(lines, now),
    packagingDetails: { packagingRecommendations: recommended(...bags), packagingInventory: stockedBags() },
    deHandshakes: [],
    handshakeRequested: false,
    ...further,
  };
}

const acknowledgedBy = (name: string, at: number): Partial<PickerOrderJob> => ({
  acknowledgment: { acknowledgeBy: `Picker ${name} (9000000001)`, acknowledgeAt: at },
});

/** The bags that were filled for an order. */
const packedIn = (...codes: string[]): PickerOrderMetadata => ({
  packagingMetadata: {
    packagingPickedDetails: [{ skuId: '', lpnDetailsList: codes.map((lpn) => ({ lpn })) }],
  },
});

/** Makes these units of the order one combo offer: the customer gets all of them or none. */
function withCombo(order: PickerOrderJob, comboSkuId: string, parts: Line[]): PickerOrderJob {
  const units = new Map(parts.map(([name, comboQty]) => [productNamed(name).skuId, comboQty]));
  for (const item of (order.orderData ?? []).flatMap(({ items }) => items ?? [])) {
    const comboQty = item && units.get(item.itemId);
    if (!comboQty) continue;
    item.itemType = comboQty < item.quantity ? 'BOTH' : 'COMBO';
    item.combos = [{ comboSkuId, comboQty, qty: 1 }];
  }
  return order;
}

/** Reusable bags, which the domain `bags` records as given out to this order. */
export const BAGS_OF_412017 = [bagCode('reusable', 170), bagCode('reusable', 171)];

/** In the middle of a day: an order in every state before delivery, of every kind that pickers meet. */
export function openingOrders(now: number): PickerOrderJob[] {
  const slot = (from: number) => ({
    slotStartTime: Math.round((now + from) / 1000),
    slotEndTime: Math.round((now + from + HOUR) / 1000),
  });
  return [
    makeOrder(
      '412001',
      'NEW',
      [
        ['Full Cream Milk', 2],
        ['Bananas', 1],
        ['Wholewheat Bread', 1],
      ],
      now,
      {
        minutesAgo: 1,
      },
    ),
    makeOrder(
      '412002',
      'NEW',
      [
        ['Smartphone', 1],
        ['USB-C Cable', 2],
      ],
      now,
      {
        minutesAgo: 2,
        metadata: { invoiceRequiresEquipmentIds: true, vendorVerificationRequired: true },
        further: { orderJobStatus: 'HIGH VALUE' },
      },
    ),
    makeOrder(
      '412003',
      'UN_ASSIGNED',
      [
        ['Basmati Rice', 4],
        ['Spring Water', 12],
        ['Cola', 6],
      ],
      now,
      {
        metadata: { bulkOrder: true },
        bags: ['large', 'large'],
      },
    ),
    makeOrder(
      '412004',
      'ASSIGNED',
      [
        ['Paracetamol', 2],
        ['Honey', 1],
      ],
      now,
      { minutesAgo: 6, metadata: { externalPharmaOrder: true } },
    ),
    makeOrder(
      '412005',
      'PICKING',
      [
        ['Red Apples', 1],
        ['Spinach', 2],
        ['Farm Eggs', 1],
        ['Dark Chocolate', 3],
        ['Frozen Peas', 1],
      ],
      now,
      { minutesAgo: 8, bags: ['medium', 'ice'], further: acknowledgedBy('Mira Solen', now - 6 * MINUTE) },
    ),
    makeOrder(
      '412006',
      'PICKING',
      [
        ['Masala Crisps', 4],
        ['Lemon Soda', 4],
      ],
      now,
      {
        minutesAgo: 11,
        metadata: {
          softSuggestionBeforeItemPickupEnabled: true,
          useReusablePackaging: true,
          useCompostablePackaging: false,
        },
        bags: ['reusable'],
        further: acknowledgedBy('Ivo Lind', now - 9 * MINUTE),
      },
    ),
    makeOrder(
      '412007',
      'ON_HOLD',
      [
        ['Vanilla Ice Cream', 1],
        ['Mango Ice Bar', 6],
      ],
      now,
      {
        minutesAgo: 14,
        metadata: { softSuggestionBeforeItemPickupEnabled: true },
        bags: ['ice'],
      },
    ),
    makeOrder(
      '412008',
      'PICKED',
      [
        ['Ground Coffee', 1],
        ['Toned Milk', 2],
        ['Butter Cookies', 1],
      ],
      now,
      {
        minutesAgo: 16,
        further: acknowledgedBy('Mira Solen', now - 15 * MINUTE),
      },
    ),
    makeOrder(
      '412009',
      'PICKED',
      [
        ['Shampoo', 1],
        ['Toothpaste', 2],
      ],
      now,
      {
        minutesAgo: 58,
        bags: ['reusable'],
        metadata: {
          useReusablePackaging: true,
          useCompostablePackaging: false,
          extremelyDelayed: true,
          orderAssignmentTimestamp: now - 50 * MINUTE,
          pickerDetails: { name: 'Ivo Lind' },
          otpRequired: true,
        },
      },
    ),
    makeOrder(
      '412010',
      'BILL_CONFIRMATION_REQUESTED',
      [
        ['Sunflower Oil', 2],
        ['Wheat Flour', 1],
      ],
      now,
      {
        minutesAgo: 24,
        further: {
          locationMappingVersion: 'v1',
          handshakeRequested: true,
          deHandshakes: [
            { handshakeStatus: 'REQUESTED', request: { requestId: 'HS-412010', billImages: [BILL_PHOTO] } },
          ],
        },
      },
    ),
    makeOrder(
      '412011',
      'DELIVERY_READY',
      [
        ['Oranges', 1],
        ['Plain Curd', 2],
      ],
      now,
      {
        minutesAgo: 27,
        metadata: { otpRequired: true },
        further: { pigeonHole: { pigeonHoleNumber: '14' }, billNo: 'ML-88231' },
      },
    ),
    makeOrder(
      '412012',
      'SCHEDULED',
      [
        ['Green Tea', 1],
        ['Honey', 1],
      ],
      now,
      {
        metadata: { ...slot(2 * HOUR), softSuggestionBeforeItemPickupEnabled: true },
        bags: ['sticker', 'small'],
      },
    ),
    makeOrder(
      '412013',
      'UPCOMING',
      [
        ['Tomatoes', 2],
        ['Coriander', 2],
      ],
      now,
      { metadata: slot(DAY) },
    ),
    makeOrder(
      '412014',
      'CANCELLED',
      [
        ['Paneer', 2],
        ['Cheese Slices', 1],
      ],
      now,
      {
        minutesAgo: 75,
        metadata: { salesReturnState: 'SALES_RETURN_ELIGIBLE', showSalesReturnEligibleTag: true },
      },
    ),
    makeOrder(
      '412015',
      'NEW',
      [
        ['Milk Buns', 2],
        ['Ground Coffee', 1],
      ],
      now,
      {
        minutesAgo: 3,
        metadata: { cafeOrder: true },
        bags: ['small'],
      },
    ),
    makeOrder(
      '412016',
      'DELIVERY_READY',
      [
        ['Dark Chocolate', 2],
        ['Lemon Soda', 6],
      ],
      now,
      {
        minutesAgo: 31,
        metadata: packedIn(bagCode('medium', 160), bagCode('medium', 161)),
        further: { pigeonHole: { pigeonHoleNumber: '33' }, billNo: 'ML-88236' },
      },
    ),
    makeOrder(
      '412017',
      'DELIVERY_READY',
      [
        ['Frozen Peas', 2],
        ['Vanilla Ice Cream', 1],
      ],
      now,
      {
        minutesAgo: 22,
        bags: ['reusable', 'reusable'],
        metadata: { ...packedIn(...BAGS_OF_412017), billGenerationDisabled: true },
        further: { pigeonHole: { pigeonHoleNumber: '58' } },
      },
    ),
    makeOrder(
      '412018',
      'PICKED',
      [
        ['Dark Chocolate', 2],
        ['Honey', 1],
        ['Vanilla Ice Cream', 1],
      ],
      now,
      {
        minutesAgo: 18,
        metadata: { giftBagPackagingEnabled: true },
        bags: ['medium', 'ice', 'gift'],
        further: acknowledgedBy('Mira Solen', now - 17 * MINUTE),
      },
    ),
    withCombo(
      makeOrder(
        '412019',
        'ASSIGNED',
        [
          ['Paneer', 1],
          ['Tomatoes', 3],
        ],
        now,
        { minutesAgo: 4 },
      ),
      'paneer-curry-kit',
      [
        ['Paneer', 1],
        ['Tomatoes', 2],
      ],
    ),
    makeOrder(
      '412020',
      'ASSIGNED',
      [
        [
          'Cola',
          3,
          [
            ['E-01-01', 1],
            ['S-01-02', 2],
          ],
        ],
        ['Salted Crisps', 1],
      ],
      now,
      { minutesAgo: 7 },
    ),
    makeOrder(
      '412021',
      'ASSIGNED',
      [
        ['Butter Cookies', 3, [['C-01-03', 2]]],
        ['Green Tea', 1],
      ],
      now,
      { minutesAgo: 9, further: { locationMappingVersion: 'v1' } },
    ),
  ];
}
