import { type Live, useRequest } from '@/core/requests/useRequest';
import { store } from '@/core/store/store';
import { setIsLoading } from './usePickerGlobalModel';

let lastTurn = 0;

/**
 * One request of the picking flow at a time: its screens are covered while it runs, and other presses ignored.
 * A picking screen that is closed uncovers them early; the end of its request then leaves the next one covered.
 */
async function runAlone(send: () => Promise<unknown>) {
  if (store.getState().Picking.isLoading) return;
  lastTurn += 1;
  const turn = lastTurn;
  setIsLoading(true);
  try {
    await send();
  } finally {
    if (turn === lastTurn) setIsLoading(false);
  }
}

/** `useRequest` for what changes an order while it is picked. */
export const usePickingRequest = <Args extends unknown[]>(
  send: (live: Live, ...args: Args) => Promise<unknown>,
  orderJobId: string,
) => useRequest((live, ...args: Args) => runAlone(() => send(live, ...args)), { subject: orderJobId }).run;
