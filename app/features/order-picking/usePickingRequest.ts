import { type Live, useRequest } from '@/core/requests/useRequest';
import { store } from '@/core/store/store';
import { useRunOnce } from '@/core/utils/timerHooks';
import { setIsLoading } from './usePickerGlobalModel';

let lastTurn = 0;

/**
 * Shows a loader over the picking flow while a request runs. Closing a picking screen hides it early, so the
 * next screen may begin a request while an old one runs. Then only the end of the newest hides the loader.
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

/** The changes that still wait for an answer, by order id. */
const underWay = new Map<string, Promise<unknown>>();

/**
 * Sends a change of an order that is being picked. The picker may leave the order and open it again before
 * the answer comes, so the change is remembered here.
 */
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

/** Shows the loader over an order that is opened while an earlier change of it still waits for its answer. */
export const useEarlierChange = (orderJobId: string) =>
  useRunOnce(() => {
    const change = underWay.get(orderJobId);
    if (change) void coverWhile(() => change);
  });
