import { ScreenNames } from '@/core/navigation/screenNames';
import type { EHandoverDeIDStates, HandlerState, HandoverOrderRow } from '@/features/handover/types';
import type { PickerOrderJob } from '@/orders/types';
import { filledText, matching, oneOf, optional, record } from '../checks';
import { type CodeGroup, type Domain, type Reply, refusal, route, success } from '../domain';
import type { Pod } from '../pod';
import { TASKS, taskHeaders } from '../protocol';
import { activeOrders, moveOrder } from './orders';

interface Executive {
  name: string;
  /** What their app shows below its QR code. */
  code: string;
  /** The handler who is serving them. */
  servedBy?: string;
}

interface HandoverState {
  /** The delivery executives at the counter, by their id. */
  executives: Record<string, Executive>;
  /** The id of the executive who takes an order, by the order's id. Without an entry, it is `IN_FRONT`. */
  takenBy: Record<string, string>;
  /**
   * In whose list each order was last shown. An order that somebody else takes now can't be handed over
   * before it is listed again.
   */
  listedFor: Record<string, string>;
  /** Orders whose bill or bag was scanned. */
  scanned: string[];
  /** Why an order could not be handed over, by its id. */
  issues: Record<string, string>;
}

const IN_FRONT = '418273';
const HANDOVER_IN_PROGRESS = 4;
const ALREADY_ASSIGNED = 8;

const bagCodesOf = ({ metadata }: PickerOrderJob) =>
  (metadata?.packagingMetadata?.packagingPickedDetails ?? []).flatMap(({ lpnDetailsList }) =>
    (lpnDetailsList ?? []).flatMap(({ lpn }) => lpn ?? []),
  );

const ordersFor = (pod: Pod, executiveId: string) => {
  const { takenBy, issues } = pod.state.handover;
  return activeOrders(pod).filter(
    ({ orderJobId, state }) =>
      state === 'DELIVERY_READY' && !issues[orderJobId] && (takenBy[orderJobId] ?? IN_FRONT) === executiveId,
  );
};

const toRow = (
  pod: Pod,
  order: PickerOrderJob,
  executiveId: string,
  handoverType: EHandoverDeIDStates,
): HandoverOrderRow => {
  const bagCodes = bagCodesOf(order);
  const state: HandlerState = pod.state.handover.scanned.includes(order.orderJobId)
    ? 'SCAN_ORDER_BILL'
    : 'NEW';
  return {
    order_id: order.orderJobId,
    pigeon_hole_slot: order.pigeonHole?.pigeonHoleNumber,
    bags_count: bagCodes.length || 1,
    handover_state: state,
    handover_type: handoverType,
    de_id: executiveId,
    packaging_bag_qr_codes: bagCodes,
    is_bill_generation_disabled: order.metadata?.billGenerationDisabled === true,
  };
};

const findWaiting = (pod: Pod, id: string) => {
  const { listedFor, takenBy } = pod.state.handover;
  return ordersFor(pod, listedFor[id] ?? takenBy[id] ?? IN_FRONT).find(({ orderJobId }) => orderJobId === id);
};

const refuseGone = (id: string) => refusal(`Order ${id} does not wait for a handover`, ALREADY_ASSIGNED, 400);

const withOrder = (pod: Pod, id: string, answer: (order: PickerOrderJob) => Reply) => {
  const order = findWaiting(pod, id);
  return order ? answer(order) : refuseGone(id);
};

const listOrders = (pod: Pod, executiveId: string) =>
  ordersFor(pod, executiveId)
    .map(({ orderJobId }) => orderJobId)
    .join(', ') || 'no order';

function codes(pod: Pod): CodeGroup[] {
  const { executives } = pod.state.handover;
  return [
    {
      title: 'Delivery executives',
      screens: [ScreenNames.HANDLER_HOME_SCREEN, ScreenNames.DE_SCANNING_SCREEN],
      codes: Object.entries(executives).flatMap(([id, { name, code, servedBy }]) => [
        {
          text: `DE_${id.padStart(8, '0')}`,
          label: `${name}, ${servedBy ? `served by ${servedBy}` : `takes ${listOrders(pod, id)}`}`,
        },
        { text: code, label: `${name}'s handover code` },
      ]),
    },
    ...Object.keys(executives).flatMap((id) =>
      ordersFor(pod, id).map((order) => ({
        title: `Order ${order.orderJobId}`,
        about: [order.orderJobId],
        codes: order.metadata?.billGenerationDisabled
          ? bagCodesOf(order).map((text, index) => ({ text, label: `Bag ${index + 1}` }))
          : [
              {
                text: order.orderJobId,
                label: `Its bill, in pigeon hole ${order.pigeonHole?.pigeonHoleNumber}`,
              },
            ],
      })),
    ),
  ];
}

/** Orders leave the store with delivery executives. */
export const handover: Domain<HandoverState> = {
  opening: () => ({
    executives: {
      [IN_FRONT]: { name: 'Arlo Vink', code: '4821' },
      '10552034': { name: 'Sena Okoro', code: '0397' },
      '20990017': { name: 'Pim Castell', code: '7712', servedBy: 'Robin Hale' },
      '30641188': { name: 'Lotte Maris', code: '5506' },
    },
    takenBy: { '412017': '10552034' },
    listedFor: {},
    scanned: [],
    issues: {},
  }),
  codes: (pod, worker) => (worker?.role === 'HANDLER' ? codes(pod) : []),

  routes: [
    route('GET', `${TASKS}/api/v1/handover/orders`, {
      headers: taskHeaders,
      query: {
        de_id: optional(matching(/^([1-9]\d*)?$/, 'an id without leading zeros')),
        handover_id: optional(filledText),
      },
      answer: ({ pod, query }) => {
        const { executives, listedFor } = pod.state.handover;
        const id =
          query.de_id ?? Object.keys(executives).find((one) => executives[one]?.code === query.handover_id);
        const executive = executives[id ?? ''];
        if (!id || !executive) return refusal('Nobody here has this code', 1, 400);
        if (executive.servedBy) return refusal('Another handler is at it', HANDOVER_IN_PROGRESS, 400);
        const orders = ordersFor(pod, id);
        for (const { orderJobId } of orders) listedFor[orderJobId] = id;
        if (orders.length === 0) return refusal('No orders are left', 1, 404);
        const handoverType = query.de_id ? 'TYPE_PRISTINE' : 'TYPE_NORMAL';
        return success(orders.map((order) => toRow(pod, order, id, handoverType)));
      },
    }),

    route('POST', `${TASKS}/api/v1/handler/scanBill`, {
      headers: taskHeaders,
      body: record({ order_job_id: filledText }),
      answer: ({ pod, body }) =>
        withOrder(pod, body.order_job_id, ({ orderJobId }) => {
          const { scanned } = pod.state.handover;
          if (!scanned.includes(orderJobId)) scanned.push(orderJobId);
          return success();
        }),
    }),

    route('POST', `${TASKS}/api/v1/handover/report/order`, {
      headers: taskHeaders,
      body: record({
        issue_type: oneOf(
          'ISSUE_TYPE_ORDER_NOT_FOUND_IN_PIGEONHOLE',
          'ISSUE_TYPE_ORDER_NOT_FIT_FOR_HANDOVER',
          'ISSUE_TYPE_BILL_NOT_FOUND',
          'ISSUE_TYPE_PACKAGING_BAG_NOT_FOUND',
          'ISSUE_TYPE_PACKAGING_QR_NOT_VISIBLE',
        ),
        order_id: filledText,
      }),
      answer: ({ pod, body }) =>
        withOrder(pod, body.order_id, ({ orderJobId }) => {
          pod.state.handover.issues[orderJobId] = body.issue_type;
          return success();
        }),
    }),

    route('POST', `${TASKS}/api/v1/handler/confirmPickup`, {
      headers: taskHeaders,
      query: { orderIds: matching(/^\w+(,\w+)*$/, 'order ids separated by commas') },
      body: record({}),
      answer: ({ pod, query }) => {
        const ids = query.orderIds.split(',');
        const gone = ids.find((id) => !findWaiting(pod, id));
        if (gone) return refuseGone(gone);
        const unscanned = ids.find((id) => !pod.state.handover.scanned.includes(id));
        if (unscanned) return refusal(`Order ${unscanned} was not scanned`);
        for (const order of activeOrders(pod))
          if (ids.includes(order.orderJobId)) moveOrder(order, 'DELIVERED');
        return success();
      },
    }),
  ],
};
