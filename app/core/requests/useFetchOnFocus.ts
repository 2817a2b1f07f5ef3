import { useCallback, useEffect, useState } from 'react';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import type { TimerDelay } from '@/core/utils/timerHooks';
import { usePoll } from './usePoll';
import { type Live, useRequest } from './useRequest';

/** The worker has come to the screen or asked for it anew, a poll's turn has come, or something was changed. */
export type FetchReason = 'visit' | 'refresh' | 'poll' | 'change';

interface Options {
  /** What the screen is about. Another one is fetched at once, and answers for the one before are dropped. */
  subject?: unknown;
  pollEvery?: TimerDelay;
}

/**
 * Fetches what a screen shows each time the worker comes to it, and every `pollEvery` while it is in front; only the
 * newest answer counts. The page shows its loader while `isFirst`, which ends with the first request however that
 * ends, and the list its spinner while `isRefreshing`. What a failure shows is left to `fetch`, which is told why it
 * runs: nobody waits for a poll.
 */
export function useFetchOnFocus(
  fetch: (live: Live, reason: FetchReason) => Promise<unknown>,
  { subject, pollEvery }: Options = {},
) {
  const isFocused = useIsFocusedWrapper();
  const [reason, setReason] = useState<FetchReason>('visit');
  const { run, isLoading, hasEnded } = useRequest(
    (live, wanted: FetchReason) => {
      setReason(wanted);
      return fetch(live, wanted);
    },
    { subject, latest: true },
  );
  const fetchNow = usePoll(() => run('poll'), isFocused && pollEvery);
  const fetchAgain = useCallback(
    (wanted: FetchReason = 'refresh') => fetchNow(() => run(wanted)),
    [fetchNow, run],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: another subject has other contents
  useEffect(() => {
    if (isFocused) fetchAgain('visit');
  }, [isFocused, subject, fetchAgain]);

  return {
    isFocused,
    isFirst: !hasEnded,
    isLoading: isLoading || !hasEnded,
    isRefreshing: isLoading && reason === 'refresh',
    fetch: fetchAgain,
  };
}
