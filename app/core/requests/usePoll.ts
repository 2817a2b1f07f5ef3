import { useCallback, useRef } from 'react';
import { type TimerDelay, useInterval, useLatest } from '@/core/utils/timerHooks';

/**
 * Sends every `delay`, the first time one `delay` after it was set. `takeTurn` does so at once. A turn is left out while
 * an answer is still awaited, so that a slow network is not asked twice. `sendNow` sends whatever is under way; another
 * request may be handed to it, and is awaited like a turn's.
 */
export function usePoll(send: () => Promise<unknown>, delay: TimerDelay) {
  const latest = useLatest(send);
  const awaited = useRef(0);

  const sendNow = useCallback(
    async (sendThis = latest.current) => {
      awaited.current += 1;
      try {
        await sendThis();
      } finally {
        awaited.current -= 1;
      }
    },
    [latest],
  );
  const takeTurn = useCallback(() => {
    if (awaited.current === 0) sendNow();
  }, [sendNow]);

  useInterval(takeTurn, delay);
  return { sendNow, takeTurn };
}
