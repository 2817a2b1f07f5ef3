import type { PickerOrderJob } from '@/orders/types';
import { DAY, HOUR, MINUTE } from './dates';
import { type Line, makeOrder } from './orders';
import { PRODUCTS } from './products';

const HOW_MANY = 36;

/** The order's lines: a few neighbours on the shelf, the same at every start. */
const linesOf = (index: number): Line[] =>
  Array.from({ length: 1 + (index % 4) }, (_, step) => {
    const product = PRODUCTS[(index * 5 + step) % PRODUCTS.length];
    return [product?.name ?? '', 1 + (step % 3)];
  });

/** What was delivered or cancelled in the last three days. */
export const pastOrders = (now: number): PickerOrderJob[] =>
  Array.from({ length: HOW_MANY }, (_, index) => {
    const isCancelled = index % 9 === 4;
    const age = (index * 3 * DAY) / HOW_MANY + 2 * HOUR;
    return makeOrder(String(411900 - index), isCancelled ? 'DE_PICKED' : 'DELIVERED', linesOf(index), now, {
      minutesAgo: Math.round(age / MINUTE),
      further: {
        billNo: isCancelled ? undefined : `ML-${88100 - index}`,
        acknowledgment: {
          acknowledgeBy: `Picker ${index % 2 ? 'Ivo Lind' : 'Mira Solen'} (9000000001)`,
          acknowledgeAt: now - age + MINUTE,
        },
      },
    });
  });

/** Orders of partner shops have longer numbers than the store's own, and no bill number yet. */
export const partnerOrders = (now: number): PickerOrderJob[] =>
  Array.from({ length: 4 }, (_, index) =>
    makeOrder(String(18804110020 + index), index === 3 ? 'CANCELLED' : 'DELIVERED', linesOf(index + 1), now, {
      minutesAgo: Math.round(((index + 1) * 3 * HOUR) / MINUTE),
      metadata: { charges: { packagingCharge: 12 } },
      further:
        index === 2
          ? { deHandshakes: [{ handshakeStatus: 'DEAL', response: { vendorBillAmount: 250.5 } }] }
          : {},
    }),
  );

export const isPartnerOrder = ({ orderJobId }: PickerOrderJob) => orderJobId.length > 6;
