import { ScreenNames } from '@/core/navigation/screenNames';
import type { PickerOrderJob } from '@/orders/types';
import { filledText, oneOf, record, text } from '../checks';
import { type CodeGroup, type Domain, refusal, route, success } from '../domain';
import type { Pod } from '../pod';
import { PICKER, pickerHeaders, TASKS, taskHeaders } from '../protocol';
import { type BagName, bagCode, bagNameOf } from '../store/bags';
import { BAGS_OF_412017 } from '../store/orders';
import { activeOrders } from './orders';

interface BagsState {
  /** The order that each tracked bag was given to, by the bag's code. */
  issued: Record<string, string>;
}

/** This bag went out with an order that was delivered, and no handler has scanned it back in. */
const NEVER_SCANNED_BACK = bagCode('reusable', 404);

const isInStore = (pod: Pod, orderId: string) =>
  activeOrders(pod).some(({ orderJobId }) => orderJobId === orderId);

const labels: Record<BagName, string> = {
  small: 'Small compostable bag',
  medium: 'Medium compostable bag',
  large: 'Large compostable bag',
  reusable: 'Reusable bag',
  ice: 'Ice bag',
  gift: 'Gift bag',
  sticker: 'QR sticker',
};

/** Bags of the recommended kinds, and a compostable one in case they are not at hand. */
function bagsFor({ orderJobId, packagingDetails }: PickerOrderJob) {
  const names = (packagingDetails?.packagingRecommendations ?? []).flatMap(({ itemQrPrefixes }) =>
    (itemQrPrefixes ?? []).flatMap((prefix) => bagNameOf(prefix) ?? []),
  );
  return [...names, 'medium' as const].map((name, index) => ({
    text: bagCode(name, (Number(orderJobId) % 10_000) * 10 + index),
    label: index < names.length ? labels[name] : `${labels[name]}, a spare one`,
  }));
}

function codesToPack(pod: Pod): CodeGroup[] {
  const toPack = activeOrders(pod).filter(({ state }) => state === 'PICKED');
  return [
    ...toPack.map((order) => ({
      title: `Bags for order ${order.orderJobId}`,
      about: [order.orderJobId],
      codes: bagsFor(order),
    })),
    {
      title: 'Other bags',
      codes: [{ text: NEVER_SCANNED_BACK, label: 'Reusable bag that never was scanned back in' }],
    },
  ];
}

const codesToReturn = (pod: Pod): CodeGroup => ({
  title: 'Bags that come back',
  screens: [ScreenNames.HANDLER_BAG_SCAN_SCREEN],
  codes: Object.entries(pod.state.bags.issued)
    .filter(([, orderId]) => !isInStore(pod, orderId))
    .map(([text, orderId]) => ({ text, label: `Reusable bag of order ${orderId}` })),
});

/** Reusable bags belong to the store: each one goes with one order at a time. */
export const bags: Domain<BagsState> = {
  opening: () => ({
    issued: {
      [NEVER_SCANNED_BACK]: '411900',
      ...Object.fromEntries(BAGS_OF_412017.map((code) => [code, '412017'])),
    },
  }),
  codes: (pod, worker) => {
    if (worker?.role === 'PICKER' || worker?.role === 'MANAGER') return codesToPack(pod);
    return worker?.role === 'HANDLER' ? [codesToReturn(pod)] : [];
  },

  routes: [
    route('POST', `${PICKER}/api/v1/zuno-picker/assetTracker/issueAsset`, {
      headers: pickerHeaders,
      body: record({
        lpn: filledText,
        spinId: text,
        orderId: filledText,
        packagingContainerType: text,
        packagingContainerSubType: text,
      }),
      answer: ({ pod, body: { lpn, orderId } }) => {
        const { issued } = pod.state.bags;
        const code = lpn.toUpperCase();
        const holder = issued[code];
        if (!bagNameOf(lpn)) return refusal(`There is no bag ${lpn}`);
        if (holder && !isInStore(pod, holder)) return refusal('This bag was not returned', 1, 409);
        if (holder && holder !== orderId) return refusal(`This bag is already used for order ${holder}`);
        issued[code] = orderId;
        return success();
      },
    }),

    route('POST', `${PICKER}/api/v1/zuno-picker/assetTracker/returnAsset`, {
      headers: pickerHeaders,
      body: record({ lpn: filledText, spinId: text, storeId: filledText }),
      answer: ({ pod, body: { lpn } }) => {
        if (!bagNameOf(lpn)) return refusal(`There is no bag ${lpn}`);
        delete pod.state.bags.issued[lpn.toUpperCase()];
        return success();
      },
    }),

    route('POST', `${TASKS}/api/v1/handler/stockAdjustment`, {
      headers: taskHeaders,
      body: record({
        scan_result_text: filledText,
        scan_type: oneOf('SCAN_TYPE_QR_CODE'),
        quantity: oneOf(1),
      }),
      answer: ({ pod, body }) => {
        const { issued } = pod.state.bags;
        const code = body.scan_result_text.toUpperCase();
        const orderId = issued[code];
        if (!bagNameOf(code)) return refusal('');
        if (!orderId) return refusal('This bag is in the store already');
        if (isInStore(pod, orderId)) return refusal(`Order ${orderId} waits in this bag`);
        delete issued[code];
        return success();
      },
    }),
  ],
};
