import { useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { getShownMessage, takeBack } from '@/components/theme/BottomSnackBar';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import type { TimerDelay } from '@/core/utils/timerHooks';
import type { RequestOutcome } from './deliverAnswer';
import { askAllAgain, keepAsking } from './repetition';
import { usePoll } from './usePoll';
import { type Live, useRequest } from './useRequest';

/** The worker has come to the screen or asked for it anew, a poll or repetition is due, or something was changed. */
export type FetchReason = 'visit' | 'refresh' | 'poll' | 'change';

interface Options {
  /** What the screen is about. Another one is fetched at once, and answers for the one before are dropped. */
  subject?: unknown;
  pollEvery?: TimerDelay;
  /** The page has its own way to say that it `hasFailed`, and to let the worker try again. */
  hasRetry?: boolean;
  /** Coming back to the screen doesn't fetch again what is known. */
  isKept?: boolean;
}

interface Known {
  subject: unknown;
  hasAnswer: boolean;
  /** How the last fetch ended. An unsuccessful poll counts only after a failure. */
  end: 'accepted' | 'refused' | 'failed';
}

const endOf = (outcome: RequestOutcome) => {
  if (outcome) return 'accepted';
  return outcome === false ? 'refused' : 'failed';
};

/**
 * Fetches what a screen shows each time the worker comes to it, and every `pollEvery` while it is in front.
 * Only the answer to the newest request counts. `fetch` resolves with the outcome of its `deliverAnswer`,
 * with `{}` if there is nothing to ask, or with `null` if it can't ask yet.
 *
 * A failed request says nothing about the list, so it is repeated until there is an answer. The page shows
 * `AwaitedData` while `isFirst`, or while `isLoading` if it has nothing else to show, and hands it
 * `tryAgain`. The list shows its spinner while `isRefreshing`. `fetch` itself tells the worker of a failure,
 * but not if its `reason` is "poll", as nobody waits for a poll. A repetition counts as a "poll" too.
 */
export function useFetchOnFocus(
  fetch: (live: Live, reason: FetchReason) => Promise<RequestOutcome>,
  { subject, pollEvery, hasRetry = false, isKept = false }: Options = {},
) {
  const isFocused = useIsFocusedWrapper();
  const [reason, setReason] = useState<FetchReason>('visit');
  const [lastKnown, setKnown] = useState<Known>();
  const known = lastKnown?.subject === subject ? lastKnown : undefined;
  const isFirst = hasRetry ? !known : !known?.hasAnswer;
  const isFailing = known?.end === 'failed';
  /** After a failure a page goes on loading, unless it shows the failure itself. */
  const isAwaited = isFailing && !hasRetry;

  const learn = (wanted: FetchReason, outcome: RequestOutcome) => {
    // An unsuccessful poll changes nothing, except after a failure: then a refusal ends the repetition.
    if (wanted === 'poll' && !outcome && !isFailing) return;
    const end = endOf(outcome);
    const hasAnswer = end !== 'failed' || known?.hasAnswer === true;
    if (end !== known?.end || hasAnswer !== known.hasAnswer) setKnown({ subject, hasAnswer, end });
  };
  const complaint = useRef<object>(undefined);
  const { run, isLoading } = useRequest(
    async (live, wanted: FetchReason) => {
      if (wanted !== 'poll') setReason(wanted);
      // If `fetch` throws, it would throw again: that counts as refused, not as failed, and is not repeated.
      let outcome: RequestOutcome = false;
      const shownBefore = getShownMessage();
      try {
        outcome = await fetch(live, wanted);
      } finally {
        live(learn)(wanted, outcome);
        const shown = getShownMessage();
        // Otherwise "Failed to fetch" would stay over what has been fetched.
        if (outcome) takeBack(complaint.current);
        // After a change the message is about the change, so it stays.
        else if (shown !== shownBefore && wanted !== 'change' && wanted !== 'poll') complaint.current = shown;
      }
    },
    { subject, latest: true, isSilent: (wanted) => wanted === 'poll' },
  );
  const { sendNow, takeTurn } = usePoll(() => run('poll'), isFocused && !isFailing && pollEvery);
  // With `hasRetry` the worker can try again himself, so repetitions may be rarer than polls.
  const longestPause = (!hasRetry && pollEvery) || undefined;
  useEffect(() => {
    if (isFocused && isFailing) return keepAsking(takeTurn, longestPause);
  }, [isFocused, isFailing, takeTurn, longestPause]);
  const tryAgain = useCallback(() => {
    sendNow();
    askAllAgain();
  }, [sendNow]);
  const fetchAgain = useCallback(
    (wanted: FetchReason = 'refresh') => sendNow(() => run(wanted)),
    [sendNow, run],
  );

  // Before anything is drawn, so that no page looks loaded for a moment.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another subject has other contents
  useLayoutEffect(() => {
    if (isFocused && !(isKept && known)) fetchAgain('visit');
  }, [isFocused, subject, fetchAgain]);

  return {
    isFocused,
    isFirst,
    /** While the worker waits for an answer. With `hasRetry`, a failure ends that, too. */
    isLoading: isLoading || isFirst || isAwaited,
    isRefreshing: isLoading && reason === 'refresh',
    hasFailed: known !== undefined && known.end !== 'accepted',
    /** For `AwaitedData`; asks at once. */
    tryAgain: isAwaited ? tryAgain : undefined,
    fetch: fetchAgain,
  };
}
