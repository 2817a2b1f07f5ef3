import { useCallback, useRef } from 'react';
import { type TimerDelay, useInterval, useLatest } from '@/components/theme/timerHooks';

/**
 * Sends every `delay`, the first time one `delay` after it was set. A turn is left out while an answer is still
 * awaited, so that a slow network is not asked twice. The function it gives sends at once, whatever is under way.
 * `onTurn` is for what else is due at every turn, also at one that is left out.
 */
export function usePoll(send: () => Promise<unknown>, delay: TimerDelay, onTurn?: () => void) {
  const latest = useLatest(send);
  const awaited = useRef(0);

  const sendNow = useCallback(async () => {
    awaited.current += 1;
    try {
      await latest.current();
    } finally {
      awaited.current -= 1;
    }
  }, [latest]);

  useInterval(() => {
    if (awaited.current === 0) sendNow();
    onTurn?.();
  }, delay);
  return sendNow;
}
