import type { PickerOrderItem, PickerOrderJob, PickerOrderMetadata } from '@/orders/types';
import { filledText, flag, list, number, oneOf, openRecord, optional, record, text } from '../checks';
import { type Code, type CodeGroup, type Domain, refusal, route, success } from '../domain';
import { pictureAddress } from '../pictures/pictures';
import type { Pod } from '../pod';
import { PICKER, pickerHeaders } from '../protocol';
import { DAY } from '../store/dates';
import { type Line, labelOf, makeOrder, openingOrders, STATE_TITLES, unitLabelOf } from '../store/orders';
import { isPartnerOrder, partnerOrders, pastOrders } from '../store/pastOrders';
import { findBySku } from '../store/products';
import { returnedOrders } from '../store/returns';
import type { Worker } from './people';

interface OrdersState {
  /** Every order, by its id; handed-over ones too. */
  byId: Record<string, PickerOrderJob>;
  /** What pickers took from the shelves: units by order and SKU. */
  picked: Record<string, Record<string, number>>;
}

const GONE = ['DELIVERED', 'DE_PICKED'];

export const activeOrders = (pod: Pod) =>
  Object.values(pod.state.orders.byId).filter(({ state }) => !GONE.includes(state));

export function moveOrder(order: PickerOrderJob, state: PickerOrderJob['state']) {
  order.state = state;
  order.stateDesc = STATE_TITLES[state] ?? state;
}

const isOf = ({ name }: Worker, order: PickerOrderJob | undefined) =>
  order?.acknowledgment?.acknowledgeBy.includes(name) === true;

export const isPicking = (pod: Pod, worker: Worker) =>
  activeOrders(pod).some((order) => order.state === 'PICKING' && isOf(worker, order));

/** How many orders the worker has picked since the pod started. */
export const countPicked = ({ state: { orders } }: Pod, worker: Worker) =>
  Object.keys(orders.picked).filter((id) => isOf(worker, orders.byId[id])).length;

export const noSuchOrder = (id: string) => refusal(`There is no order ${id}`, 1, 404);

/** What was ordered: a product at several places counts once. */
export function itemsOf(order: Pick<PickerOrderJob, 'orderData'>) {
  const lines = (order.orderData ?? []).flatMap(({ items }) => (items ?? []).flatMap((item) => item ?? []));
  return [...new Map(lines.map((item) => [item.itemId, item])).values()];
}

/** Pictures of what was packed. Only partners want them. */
export const attachmentsOf = (pod: Pod, order: PickerOrderJob) =>
  isPartnerOrder(order)
    ? itemsOf(order).flatMap(({ imageIds }) =>
        (imageIds ?? []).map((image) => ({ fileId: pictureAddress(pod, image) })),
      )
    : [];

const itemUpdates = list(
  openRecord({
    itemType: oneOf('SELLABLE_ITEM', 'PACKAGING_ITEM'),
    itemId: optional(text),
    isRemoved: flag,
    pickedQty: optional(number),
  }),
);
type ItemUpdates = ReturnType<typeof itemUpdates.read>;

/** Takes over what was picked; refuses items that the order doesn't have. */
function pickItems(pod: Pod, order: PickerOrderJob, updates: ItemUpdates) {
  const ordered = new Set(itemsOf(order).map(({ itemId }) => itemId));
  const stranger = updates.find(({ itemId = '' }) => !ordered.has(itemId));
  if (stranger) return refusal(`Item ${stranger.itemId} is not part of this order`);
  const units: Record<string, number> = {};
  for (const { itemId = '', isRemoved, pickedQty = 0 } of updates) {
    units[itemId] = (units[itemId] ?? 0) + (isRemoved ? 0 : pickedQty);
  }
  pod.state.orders.picked[order.orderJobId] = units;
  if (order.state !== 'PICKED') moveOrder(order, 'PICKED');
  return success();
}

/** Keeps the bags with the order, where the app and the handover look them up. */
function packOrder(order: PickerOrderJob, updates: ItemUpdates) {
  const packagingPickedDetails = updates.map(({ itemId = '', lpnDetailsList }) => ({
    skuId: itemId,
    lpnDetailsList: Array.isArray(lpnDetailsList) ? lpnDetailsList : [],
  }));
  order.metadata = { ...order.metadata, packagingMetadata: { packagingPickedDetails } };
  return success();
}

/** The two numbers on the box of a phone. */
const IMEIS = ['356938035643809', '356938035643817'].map((text, index) => ({
  text,
  label: `IMEI ${index + 1} of the phone`,
}));

/** The labels of one line: one for all its units, or one for each where units are told apart. */
function lineCodes(
  { metadata }: PickerOrderJob,
  item: PickerOrderItem,
  locationId = '',
  now: number,
): Code[] {
  const product = findBySku(item.itemId);
  if (!product) return [];
  const units = item.availableQuantity ?? item.quantity;
  const label = `${units} × ${product.name}, ${locationId}`;
  if (!metadata?.externalPharmaOrder)
    return [{ text: labelOf(product, now), label }, ...(product.needsImei ? IMEIS : [])];
  return Array.from({ length: units }, (_, unit) => ({
    text: unitLabelOf(product, unit + 1),
    label: `${product.name}, unit ${unit + 1}, ${locationId}`,
  }));
}

/** Labels of fresh goods that the picker is not to take. */
const refusedCodes = (items: PickerOrderItem[], now: number): Code[] =>
  items.flatMap(({ itemId }) => {
    const product = findBySku(itemId);
    if (product?.spType !== 'FnV') return [];
    return [
      { text: labelOf(product, now, now), label: `${product.name}, newer batch` },
      { text: labelOf(product, now, now - 9 * DAY), label: `${product.name}, too old` },
    ];
  });

const TO_PICK = ['PICKING', 'NEW', 'ASSIGNED', 'UN_ASSIGNED', 'ON_HOLD', 'SCHEDULED', 'UPCOMING'];

/** What is to be picked, the orders under way first. */
function itemCodes(pod: Pod, worker: Worker | undefined): CodeGroup[] {
  if (worker?.role !== 'PICKER' && worker?.role !== 'MANAGER') return [];
  const toPick = TO_PICK.flatMap((state) => activeOrders(pod).filter((order) => order.state === state));
  return toPick.map((order) => ({
    title: `Order ${order.orderJobId}`,
    about: [order.orderJobId],
    codes: [
      ...(order.orderData ?? []).flatMap(({ items, locationId }) =>
        (items ?? []).flatMap((item) =>
          item ? lineCodes(order, item, locationId ?? undefined, pod.now()) : [],
        ),
      ),
      ...refusedCodes(itemsOf(order), pod.now()),
    ],
  }));
}

const BASKETS: Line[][] = [
  [
    ['Bananas', 1],
    ['Toned Milk', 2],
  ],
  [
    ['Basmati Rice', 1],
    ['Red Lentils', 2],
    ['Tomatoes', 1],
  ],
  [
    ['Cola', 2],
    ['Salted Crisps', 3],
    ['Vanilla Ice Cream', 1],
  ],
];

function takeOrder(pod: Pod, metadata?: PickerOrderMetadata) {
  const { byId } = pod.state.orders;
  const own = Object.values(byId).filter((order) => !isPartnerOrder(order));
  const id = String(Math.max(...own.map(({ orderJobId }) => Number(orderJobId)), 412000) + 1);
  const basket = BASKETS[Number(id) % BASKETS.length] ?? [];
  byId[id] = makeOrder(id, 'NEW', basket, pod.now(), { minutesAgo: 0, metadata });
  return id;
}

export const orders: Domain<OrdersState> = {
  opening: (now) => ({
    byId: Object.fromEntries(
      [...openingOrders(now), ...returnedOrders(now), ...pastOrders(now), ...partnerOrders(now)].map(
        (order) => [order.orderJobId, order],
      ),
    ),
    picked: {},
  }),
  codes: itemCodes,

  happenings: {
    'New order': (pod) => {
      const id = takeOrder(pod);
      return {
        notification: { title: 'New Order', body: `Order ${id} waits for a picker` },
        data: { order_id: id },
      };
    },
    'New cafe order': (pod) => {
      const id = takeOrder(pod, { cafeOrder: true });
      return {
        data: {
          order_id: `${id}¦CAFE_ORDER`,
          notification: JSON.stringify({ title: 'Cafe Order', body: `Order ${id} came in at the cafe` }),
        },
      };
    },
    'Delayed order': (pod) => {
      const order = activeOrders(pod).find(({ state }) => state === 'PICKED' || state === 'PICKING');
      if (!order) return undefined;
      order.metadata = { ...order.metadata, extremelyDelayed: true };
      return {
        notification: { title: 'Order delayed', body: `Order ${order.orderJobId} is far behind its time` },
        data: {
          type: 'EXTREMELY_DELAYED_ORDER',
          order_id: `${order.orderJobId}¦EXTREMELY_DELAYED_ORDER`,
        },
      };
    },
  },

  routes: [
    route('GET', `${PICKER}/api/v1/zuno-picker/job/{orderJobId}`, {
      headers: pickerHeaders,
      query: { fetchReturnOtp: optional(text) },
      answer: ({ pod, params }) => {
        const order = pod.state.orders.byId[params.orderJobId];
        if (!order) return noSuchOrder(params.orderJobId);
        return success({ ...order, attachments: attachmentsOf(pod, order) });
      },
    }),

    route('POST', `${PICKER}/api/v1/zuno-picker/job/{orderJobId}/ack-order`, {
      headers: pickerHeaders,
      body: record({
        accepted: flag,
        acknowledgeAt: number,
        role: oneOf('PICKER'),
        orderJobId: filledText,
      }),
      answer: ({ pod, params, body, worker }) => {
        const order = pod.state.orders.byId[params.orderJobId];
        if (!order) return noSuchOrder(params.orderJobId);
        if (order.state === 'CANCELLED') return refusal('This order was cancelled');
        if (order.acknowledgment && !isOf(worker, order)) return refusal('Somebody else picks this order');
        order.acknowledgment = {
          acknowledgeBy: `Picker ${worker.name} (${worker.mobile})`,
          acknowledgeAt: body.acknowledgeAt,
        };
        moveOrder(order, 'PICKING');
        return success();
      },
    }),

    route('POST', `${PICKER}/api/v1/zuno-picker/job/{orderJobId}/cancel-order`, {
      headers: pickerHeaders,
      body: record({ reasonId: filledText }),
      answer: ({ pod, params }) => {
        const order = pod.state.orders.byId[params.orderJobId];
        if (!order) return noSuchOrder(params.orderJobId);
        moveOrder(order, 'CANCELLED');
        return success();
      },
    }),

    route('POST', `${PICKER}/api/v1/zuno-picker/job/{orderJobId}/update-items`, {
      headers: pickerHeaders,
      body: itemUpdates,
      answer: ({ pod, params, body }) => {
        const order = pod.state.orders.byId[params.orderJobId];
        if (!order) return noSuchOrder(params.orderJobId);
        if (order.state === 'CANCELLED') return refusal('This order was cancelled');
        const bags = body.filter(({ itemType }) => itemType === 'PACKAGING_ITEM');
        return bags.length === body.length ? packOrder(order, bags) : pickItems(pod, order, body);
      },
    }),
  ],
};
