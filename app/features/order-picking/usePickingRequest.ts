import { type Live, useRequest } from '@/core/requests/useRequest';
import { store } from '@/core/store/store';
import { useRunOnce } from '@/core/utils/timerHooks';
import { setIsLoading } from './usePickerGlobalModel';

let lastTurn = 0;

/**
 * Covers the screens of the picking flow while a request runs. A picking screen that is closed uncovers them early; the
 * end of its request then leaves the next one covered.
 */
export async function coverWhile(send: () => Promise<unknown>) {
  lastTurn += 1;
  const turn = lastTurn;
  setIsLoading(true);
  try {
    await send();
  } finally {
    if (turn === lastTurn) setIsLoading(false);
  }
}

/** One request at a time: other presses are ignored meanwhile. */
async function runAlone(send: () => Promise<unknown>) {
  if (!store.getState().Picking.isLoading) await coverWhile(send);
}

/** By order, its change that is on its way. */
const underWay = new Map<string, Promise<unknown>>();

/** Sends what changes an order while it is picked. The way back stays open, so it may be opened again meanwhile. */
export function changeOrder(orderJobId: string, send: () => Promise<unknown>) {
  const change = send().finally(() => underWay.delete(orderJobId));
  underWay.set(orderJobId, change);
  return change;
}

/** `useRequest` for what changes an order while it is picked. */
export const usePickingRequest = <Args extends unknown[]>(
  send: (live: Live, ...args: Args) => Promise<unknown>,
  orderJobId: string,
) =>
  useRequest((live, ...args: Args) => runAlone(() => changeOrder(orderJobId, () => send(live, ...args))), {
    subject: orderJobId,
  }).run;

/** Covers an order that was left during a change until that has its answer. */
export const useEarlierChange = (orderJobId: string) =>
  useRunOnce(() => {
    const change = underWay.get(orderJobId);
    if (change) void coverWhile(() => change);
  });
