import type { PickerOrderJob } from '@/features/picking-home/types';
import { filledText, flag, number, oneOf, record } from '../checks';
import { type CodeGroup, type Domain, refusal, route, success } from '../domain';
import type { Pod } from '../pod';
import { PICKER, pickerHeaders } from '../protocol';
import { labelOf, openingOrders, STATE_TITLES } from '../store/orders';
import { findBySku } from '../store/products';
import type { Worker } from './people';

interface OrdersState {
  /** Every order of the day, by its id; handed-over ones too. */
  byId: Record<string, PickerOrderJob>;
}

const GONE = ['DELIVERED', 'DE_PICKED'];

export const activeOrders = (pod: Pod) =>
  Object.values(pod.state.orders.byId).filter(({ state }) => !GONE.includes(state));

/** Moves an order on; its title follows the state. */
export function moveOrder(order: PickerOrderJob, state: PickerOrderJob['state']) {
  order.state = state;
  order.orderJobStatus = state;
  order.stateDesc = STATE_TITLES[state] ?? state;
}

export const isPicking = (pod: Pod, worker: Worker) =>
  activeOrders(pod).some(
    ({ state, acknowledgment }) =>
      state === 'PICKING' && acknowledgment?.acknowledgeBy.includes(worker.name) === true,
  );

const noSuchOrder = (id: string) => refusal(`There is no order ${id}`, 1, 404);

/** The labels of the items that are to be picked, the orders under way first. */
function itemCodes(pod: Pod, worker: Worker | undefined): CodeGroup[] {
  if (worker && worker.role !== 'PICKER' && worker.role !== 'MANAGER') return [];
  const toPick = activeOrders(pod).filter(({ state }) => state === 'PICKING' || state === 'NEW');
  const underWay = toPick.sort((one, other) => other.state.localeCompare(one.state));
  return underWay.map((order) => ({
    title: `Order ${order.orderJobId}`,
    codes: (order.orderData ?? []).flatMap(({ items, locationId }) =>
      items.flatMap((item) => {
        const product = findBySku(item?.skuId ?? '');
        if (!item || !product) return [];
        const label = `${item.quantity} × ${product.name}, ${locationId}`;
        return [{ text: labelOf(product, pod.now()), label }];
      }),
    ),
  }));
}

export const orders: Domain<OrdersState> = {
  opening: (now) => ({
    byId: Object.fromEntries(openingOrders(now).map((order) => [order.orderJobId, order])),
  }),
  codes: itemCodes,

  routes: [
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
  ],
};
