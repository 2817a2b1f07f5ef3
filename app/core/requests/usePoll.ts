import { useCallback, useRef } from 'react';
import { type TimerDelay, useInterval, useLatest } from '@/core/utils/timerHooks';

/**
 * Calls `send` every `delay`, the first time one `delay` after it was set. `takeTurn` calls it at once.
 * Neither the poll nor `takeTurn` sends while an answer is still awaited, so that a slow network is not asked
 * twice. `sendNow` always sends: `send`, or another request that is handed to it.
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
